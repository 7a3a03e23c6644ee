import { perRun } from './run'

export type PlatformName = 'android' | 'ios'

/** App-wide data that every page and module reaches. The launch fills in `platform`, push registration `deviceId`. */
export const globalData = perRun(() => ({ platform: '' as PlatformName | '', deviceId: '' }))

const chosen = perRun(() => ({ platform: undefined as PlatformName | undefined }))

/** Makes the app take this device for another one; the vendors' stand-ins then answer as that phone would. */
export function pretendPlatform(name: PlatformName | undefined) {
  chosen.platform = name
}

export function platformName(): PlatformName {
  return chosen.platform ?? (/iPhone|iPad|iPod/.test(navigator.userAgent) ? 'ios' : 'android')
}

/** By this the server recognises a phone that has followed a shared link in its browser. */
export function deviceInfo() {
  const ua = navigator.userAgent
  const [, osVersion = ''] = /OS ([\d_]+)/.exec(ua) ?? []
  const [deviceName = ''] = /iPhone|iPad|iPod/.exec(ua) ?? []
  return { osName: platformName(), osVersion: osVersion.replaceAll('_', '.'), deviceName, ua }
}

/** The app stands in a column that is never wider than this, also on a desk. */
const WIDEST = 480
/** The design measures the column's width as this many units. */
const UNITS = 750

export const windowInfo = () => ({
  windowWidth: Math.min(window.innerWidth, WIDEST),
  windowHeight: window.innerHeight,
})

/** The screen's own pixels for each px. */
export const pixelRatio = () => window.devicePixelRatio

/** How much of the screen's upper end belongs to the phone, in px. */
export function statusBarHeight() {
  const probe = document.createElement('div')
  probe.style.cssText = 'position:fixed;visibility:hidden;height:var(--status-bar)'
  document.body.append(probe)
  const { height } = probe.getBoundingClientRect()
  probe.remove()
  return height
}

export const unitsToPx = (units: number) => (units * windowInfo().windowWidth) / UNITS

export function lockPortrait() {
  const orientation = screen.orientation as ScreenOrientation & { lock?: (to: string) => Promise<void> }
  // Browsers lock only a full-screen page; elsewhere the phone's own setting rules.
  orientation?.lock?.('portrait-primary').catch(() => {})
}

export async function copyText(text: string) {
  try {
    return await navigator.clipboard.writeText(text)
  } catch {
    // Without encryption there is no clipboard, and many web views refuse it. What is selected may still be copied.
  }
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  if (!copied) throw new Error('复制失败，请重试')
}

/** Puts the soft keyboard away. */
export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}

/** Tells when the app comes to the front or leaves it. */
export function onVisibility(changed: (visible: boolean) => void) {
  const report = () => changed(document.visibilityState === 'visible')
  document.addEventListener('visibilitychange', report)
  return () => document.removeEventListener('visibilitychange', report)
}

/** Resolves once the user has the app before him. */
export const whenVisible = () =>
  new Promise<void>((resolve) => {
    if (!document.hidden) return resolve()
    const stop = onVisibility((visible) => {
      if (!visible) return
      stop()
      resolve()
    })
  })

/** Lets promises fail quietly where their failure has been dealt with already. */
export function ignoreRejections(isKnown: (reason: unknown) => boolean) {
  const listen = (event: PromiseRejectionEvent) => {
    if (!isKnown(event.reason)) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  window.addEventListener('unhandledrejection', listen, { capture: true })
  return () => window.removeEventListener('unhandledrejection', listen, { capture: true })
}

export function checkOrientation() {
  const { windowWidth, windowHeight } = windowInfo()
  if (windowWidth > windowHeight) setTimeout(lockPortrait, 500)
}
