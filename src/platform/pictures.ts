import { STORED } from '@/config/settings'

const MISSING = '/static/missing.svg'
const RESIZED = '?x-oss-process=image/resize'
/** As many of its own as the sharpest phones have for one pixel of a page. */
const SHARPNESS = 3

/** The address at which the storage gives a picture just large enough to fill a place of so many pixels each way. */
export function pictureFor(address: string | undefined, side: number) {
  // One with a query may be signed, or is made by the storage already.
  if (!address || address.includes('?') || !STORED.some((place) => address.includes(place))) return address
  return `${address}${RESIZED},m_mfit,w_${side * SHARPNESS},h_${side * SHARPNESS}`
}

/** The same for the picture of a person or a company, which not all of them have. */
export const avatarFor = (address: string | undefined, side: number) =>
  pictureFor(address, side) || '/static/img/default-avatar.svg'

/**
 * Puts one placeholder in the place of every picture that can't be had, instead of the browser's broken mark. There are
 * kinds of pictures that the storage can only give as they are.
 */
export function replaceMissingPictures() {
  const replace = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.src.endsWith(MISSING)) return
    const { src } = target
    // By then a page that answers the failure itself has taken the picture away.
    setTimeout(() => {
      if (target.isConnected && target.src === src) target.src = src.includes(RESIZED) ? src.split('?')[0]! : MISSING
    })
  }
  // Errors of pictures don't bubble, but they can be caught on their way down.
  document.addEventListener('error', replace, { capture: true })
  return () => document.removeEventListener('error', replace, { capture: true })
}
