/** Some people get dizzy from what slides, and have told their phone so. */
export const isStill = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches

/** How to scroll where the way there tells the user something. */
export const glide = (): ScrollBehavior => (isStill() ? 'instant' : 'smooth')
