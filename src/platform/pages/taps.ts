import { perRun } from '../run'

/** In ms. Whoever taps sooner after something has come or gone, means what was there before. */
const REST = 400

const state = perRun(() => ({
  rest: REST,
  /** In the time of events. */
  restsAt: 0,
  /** What stays in its place meanwhile. */
  steady: '',
  touches: 0,
  tapped: undefined as HTMLElement | undefined,
}))

/** Tests that tap faster than people do give 0. */
export function restBeforeTaps(time: number) {
  state.rest = time
}

/** So long, in ms, a second tap is only the echo of the first. */
export const tapRest = () => state.rest

/** Tells that something has come or gone under the finger: a page, a sheet, a dialog. */
export function unsettle(steady = '') {
  const { rest } = state
  const begin = () => {
    state.restsAt = rest && performance.now() + rest
  }
  state.steady = steady
  begin()
  // Drawing can take long, so the time counts from when it is seen.
  requestAnimationFrame(begin)
}

/** Counts the touches, to tell one from the next. */
export const touches = () => state.touches

/** What was tapped last, by a finger, a key or a screen reader. */
export const lastTapped = () => state.tapped

interface Touch {
  x: number
  y: number
  time: number
  control: HTMLElement
}

function touchOf({ clientX: x, clientY: y, timeStamp: time, target }: MouseEvent): Touch {
  const element = target as HTMLElement
  return { x, y, time, control: element.closest('a, button, input, label, select, textarea') ?? element }
}

/** In px. So near to a control, the browser counts a touch on nothing as one on it. */
const REACH = 32

/**
 * Whether another control lies by now where an earlier touch was, or near it where the touched one is gone. One beside
 * it is what the finger means.
 */
function hasChanged({ control }: Touch, earlier: Touch) {
  if (control === earlier.control) return false
  const { left, right, top, bottom } = control.getBoundingClientRect()
  const reach = earlier.control.isConnected ? 0 : REACH
  const { x, y } = earlier
  return left - reach <= x && x <= right + reach && top - reach <= y && y <= bottom + reach
}

/**
 * Keeps all taps from the app that the finger did not mean: those that come before what they hit has come to rest, and
 * those that hit something else than the finger, or the tap right before, went down on. Scrolling is free at once.
 */
export function guardTaps() {
  let began: Touch | undefined
  let last: Touch | undefined
  let isMeant = true
  let passed = 0
  const isEarly = ({ timeStamp, target }: Event) =>
    timeStamp < state.restsAt && !(state.steady && (target as Element).closest(state.steady))
  const isEcho = (touch: Touch) => !!last && touch.time - last.time < state.rest && hasChanged(touch, last)

  function judge(event: MouseEvent) {
    // What the app itself clicks is no tap.
    if (!event.isTrusted) return
    const touch = touchOf(event)
    if (event.type === 'click') state.tapped = touch.control
    if (event.type === 'pointerdown') {
      state.touches += 1
      began = touch
      isMeant = !isEarly(event) && !isEcho(touch)
      return
    }
    // Keys and screen readers click without a finger; a tap on a label goes on as a tap on its control.
    if (!event.detail || event.timeStamp === passed) return
    const counts = isMeant && !isEarly(event) && !(began && hasChanged(touch, began))
    if (!counts) {
      event.preventDefault()
      event.stopPropagation()
    }
    if (event.type !== 'click') return
    if (counts) {
      passed = event.timeStamp
      last = touch
    } else if (last) last.time = event.timeStamp
  }

  const names = ['pointerdown', 'mousedown', 'click'] as const
  for (const name of names) window.addEventListener(name, judge, true)
  return () => {
    for (const name of names) window.removeEventListener(name, judge, true)
  }
}
