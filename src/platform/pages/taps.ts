import { perRun } from '../run'

/** In ms. Whoever taps sooner after something has come or gone, means what was there before. */
const REST = 400

const state = perRun(() => ({
  rest: REST,
  /** In the time of events. */
  restsAt: 0,
  /** What stays in its place meanwhile. */
  steady: '',
}))

/** Tests that tap faster than people do give 0. */
export function restBeforeTaps(time: number) {
  state.rest = time
}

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

/** Keeps all taps from the app that come before what they hit has come to rest. Scrolling is free at once. */
export function guardTaps() {
  let beganEarly = false
  let passed = 0
  const isEarly = ({ timeStamp, target }: Event) =>
    timeStamp < state.restsAt && !(state.steady && (target as Element).closest(state.steady))

  function judge(event: Event) {
    // What the app itself clicks is no tap.
    if (!event.isTrusted) return
    if (event.type === 'pointerdown') {
      beganEarly = isEarly(event)
      return
    }
    // A tap on a label goes on as a tap on its control.
    if (event.timeStamp === passed) return
    if (beganEarly || isEarly(event)) {
      event.preventDefault()
      event.stopPropagation()
    } else if (event.type === 'click') passed = event.timeStamp
    if (event.type === 'click') beganEarly = false
  }

  const names = ['pointerdown', 'mousedown', 'click']
  for (const name of names) window.addEventListener(name, judge, true)
  return () => {
    for (const name of names) window.removeEventListener(name, judge, true)
  }
}
