import { ref } from 'vue'
import { onVisibility } from './device'
import { perRun } from './run'

const SECOND = 1000
const MINUTE = 60_000
const turns = ref(0)
/** By how much the server's clock is ahead of the phone's, in ms. */
const state = perRun(() => ({ ahead: 0 }))

/** The phone's own time in ms, for how long something takes; what the server dates is compared with `now`. */
export const phoneTime = () => Date.now()

/** The time in ms by the server's clock; until it has answered, by the phone's. */
export const now = () => Date.now() + state.ahead

/** Sets the clock by an answer to what was sent at that time of the phone. An answer out of a cache tells an old time. */
export function hearClock({ date, age, 'cache-control': cached = '' }: Record<string, string>, sent: number) {
  const told = Date.parse(date ?? '')
  if (Number.isNaN(told) || age || /max-age=[1-9]/.test(cached)) return
  // It was written on the way, in the second that it tells. Within these bounds the clock stays as it is.
  const ahead = Math.min(Math.max(state.ahead, told - Date.now()), told + SECOND - sent)
  const isOther = Math.abs(ahead - state.ahead) > SECOND
  state.ahead = ahead
  if (isOther) turns.value += 1
}

/** The same as `now`, for what is shown by it: that is drawn anew with each minute, and when the user comes back. */
export function present() {
  void turns.value
  return now()
}

/** Has what is shown by the time go with it, until the returned function is called. */
export function runClock() {
  let timer: ReturnType<typeof setTimeout> | undefined
  function turn() {
    turns.value += 1
    clearTimeout(timer)
    timer = setTimeout(turn, MINUTE - (now() % MINUTE))
  }
  const stop = onVisibility((visible) => (visible ? turn() : clearTimeout(timer)))
  turn()
  return () => {
    clearTimeout(timer)
    stop()
  }
}
