const MISSING = '/static/missing.svg'

/** Puts one placeholder in the place of every picture that can't be had, instead of the browser's broken mark. */
export function replaceMissingPictures() {
  const replace = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.src.endsWith(MISSING)) return
    const { src } = target
    // By then a page that answers the failure itself has taken the picture away.
    setTimeout(() => {
      if (target.isConnected && target.src === src) target.src = MISSING
    })
  }
  // Errors of pictures don't bubble, but they can be caught on their way down.
  document.addEventListener('error', replace, { capture: true })
  return () => document.removeEventListener('error', replace, { capture: true })
}
