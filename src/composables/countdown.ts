import { computed, onBeforeUnmount, ref } from 'vue'
import { now } from '@/platform/clock'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
import { withoutWord } from '@/services/request'
import { twoDigits as two } from '@/utils/dates'

const SECOND = 1000

/** Splits a rest of time; without a field for days its hours go beyond 24. */
export function splitRest(rest: number, withDays = true) {
  const seconds = Math.max(Math.ceil(rest / SECOND), 0)
  const days = withDays ? Math.floor(seconds / 86_400) : 0
  return {
    days,
    hours: two(Math.floor(seconds / 3600) - days * 24),
    minutes: two(Math.floor(seconds / 60) % 60),
    seconds: two(seconds % 60),
  }
}

/** An end that the server sets is also the server's to tell, which may be late: after so long it is asked again. */
export const ASKING = [2, 5, 10].map((seconds) => seconds * SECOND)

/**
 * Counts down to a time of the clock. It rests while the page is covered and then shows the true rest; an end that
 * came meanwhile is told when the page shows again. With `again` it is told once more after each of these, in ms, until
 * another time is set; should the clock be put back by then, the count goes on.
 */
export function useCountdown(ended?: () => unknown, again: number[] = []) {
  const page = usePage()
  const rest = ref(0)
  let until = 0
  let told = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick() {
    clearTimeout(timer)
    if (!until) return
    rest.value = Math.max(until - now(), 0)
    if (rest.value > 0) {
      // Up to the moment when the figure of the seconds changes.
      timer = setTimeout(tick, rest.value % SECOND || SECOND)
    } else {
      const wait = again[told]
      told += 1
      if (wait) timer = setTimeout(tick, wait)
      else until = 0
      // Nobody has asked for what this may ask, so its failure says nothing.
      void (again.length ? withoutWord(() => ended?.()) : ended?.())
    }
  }
  function stop() {
    clearTimeout(timer)
    until = 0
    told = 0
    rest.value = 0
  }

  onShow(tick)
  onHide(() => clearTimeout(timer))
  onBeforeUnmount(stop)

  return {
    rest,
    running: computed(() => rest.value > 0),
    /** Starts towards a time in ms of the clock. False, and no end is told, when that time has passed already. */
    start(deadline: number) {
      if (until && deadline === until) return true
      stop()
      rest.value = Math.max(deadline - now(), 0)
      if (!rest.value) return false
      until = deadline
      if (isOnTop(page)) tick()
      return true
    },
    stop,
  }
}
