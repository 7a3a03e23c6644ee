/** How the header looks while the page is scrolled by so many px; lengths are in the design's units. */
export function headerFade(scrolled: number) {
  if (scrolled <= 10) return { opacity: 1, top: 88, left: 0 }
  if (scrolled <= 88) return { opacity: 1 - scrolled / 100, top: 88 - scrolled, left: scrolled / 1.5 }
  return { opacity: 0, top: 0, left: 65 }
}
