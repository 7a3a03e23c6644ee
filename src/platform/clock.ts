import { ref, watch } from 'vue'
import { onVisibility } from './device'
import { perRun } from './run'
import { readStored, writeStored } from './storage'

const SECOND = 1000
const MINUTE = 60_000
/** Under this name the phone keeps how far its clock is off, for the next start. */
const KEPT = 'clockAhead'
const turns = ref(0)
/** By how much the server's clock is ahead of the phone's, in ms. */
const state = perRun(() => ({ ahead: 0 }))

/** The phone's own time in ms, for how long something takes; what the server dates is compared with `now`. */
export const phoneTime = () => Date.now()

/** The time in ms by the server's clock; until it has answered for the first time, by the phone's. */
export const now = () => Date.now() + state.ahead

/** Sets the clock by an answer to what was sent at that time of the phone. One that caches may keep tells an old time. */
export function hearClock(header: Record<string, string>, sent: number) {
  const told = Date.parse(header.date ?? '')
  const isKept = header.age || header['last-modified'] || /max-?age=[1-9]/.test(header['cache-control'] ?? '')
  if (Number.isNaN(told) || isKept) return
  // It was written on the way, in the second that it tells. Within these bounds the clock stays as it is.
  const ahead = Math.min(Math.max(state.ahead, told - Date.now()), told + SECOND - sent)
  const isOther = Math.abs(ahead - state.ahead) > SECOND
  state.ahead = ahead
  if (!isOther) return
  turns.value += 1
  writeStored(KEPT, ahead)
}

/** The same as `now`, for what is shown by it: that is drawn anew with each minute, and when the user comes back. */
export function present() {
  void turns.value
  return now()
}

/** Has what is shown by the time go with it, until the returned function is called. The storage has to be open. */
export function runClock() {
  state.ahead = Number(readStored(KEPT)) || 0
  let timer: ReturnType<typeof setTimeout> | undefined
  const turn = () => {
    turns.value += 1
  }
  function arm() {
    clearTimeout(timer)
    // The server's clock is known to a second. By then its day has begun, too, for whoever asks at midnight.
    timer = setTimeout(turn, MINUTE - (now() % MINUTE) + SECOND)
  }
  // Once the server is heard, its minutes may begin at other seconds than the phone's.
  const unwatch = watch(turns, arm, { flush: 'sync' })
  const stop = onVisibility((visible) => (visible ? turn() : clearTimeout(timer)))
  turn()
  return () => {
    unwatch()
    clearTimeout(timer)
    stop()
  }
}
