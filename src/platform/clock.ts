import { ref } from 'vue'
import { onVisibility } from './device'

const MINUTE = 60_000
const turns = ref(0)

/** The time in ms, for what is shown by it: that is drawn anew with each minute, and when the user comes back. */
export function present() {
  void turns.value
  return Date.now()
}

/** Has what is shown by the time go with it, until the returned function is called. */
export function runClock() {
  let timer: ReturnType<typeof setTimeout> | undefined
  function turn() {
    turns.value += 1
    clearTimeout(timer)
    timer = setTimeout(turn, MINUTE - (Date.now() % MINUTE))
  }
  const stop = onVisibility((visible) => (visible ? turn() : clearTimeout(timer)))
  turn()
  return () => {
    clearTimeout(timer)
    stop()
  }
}
