import { STORED } from '@/config/settings'
import { lineBack } from './network'

/** The drawing that stands for a missing picture; the build puts it in. */
declare const MISSING_PICTURE: string
const MISSING = `data:image/svg+xml,${encodeURIComponent(MISSING_PICTURE)}`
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

/** The storage can't make every kind of picture smaller. */
const whole = (address: string) => address.split('?')[0]!

/** What was to be seen in the places that show the placeholder. */
const wanted = new WeakMap<HTMLImageElement, string>()

/** Puts the picture in its place after all, if it can be had by now. */
function restore(place: HTMLImageElement) {
  const address = wanted.get(place)
  if (!address || place.src !== MISSING) return
  const picture = new Image()
  picture.onload = () => {
    if (place.src === MISSING && wanted.get(place) === address) place.src = picture.src
  }
  picture.onerror = () => {
    if (picture.src.includes(RESIZED)) picture.src = whole(address)
  }
  picture.src = address
}

/** For a page that reads again. */
export const restorePictures = () => document.querySelectorAll('img').forEach(restore)

/**
 * Puts one placeholder in the place of every picture that can't be had, instead of the browser's broken mark, until the
 * line is back.
 */
export function replaceMissingPictures() {
  const replace = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.src === MISSING) return
    const { src } = target
    // By then a page that answers the failure itself has taken the picture away.
    setTimeout(() => {
      if (!target.isConnected || target.src !== src) return
      if (!wanted.get(target)?.startsWith(src)) wanted.set(target, src)
      if (src.includes(RESIZED)) return void (target.src = whole(src))
      target.src = MISSING
      void lineBack().then(() => restore(target))
    })
  }
  // Errors of pictures don't bubble, but they can be caught on their way down.
  document.addEventListener('error', replace, { capture: true })
  return () => document.removeEventListener('error', replace, { capture: true })
}
