import { computed, onBeforeUnmount, ref } from 'vue'
import { now } from '@/platform/clock'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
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

/**
 * Counts down to a time of the clock. It rests while the page is covered and then shows the true rest; an end that
 * came meanwhile is told when the page shows again.
 */
export function useCountdown(ended?: () => void) {
  const page = usePage()
  const rest = ref(0)
  let until = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick() {
    clearTimeout(timer)
    if (!until) return
    rest.value = Math.max(until - now(), 0)
    if (rest.value > 0) {
      // Up to the moment when the figure of the seconds changes.
      timer = setTimeout(tick, rest.value % SECOND || SECOND)
    } else {
      until = 0
      ended?.()
    }
  }
  function stop() {
    clearTimeout(timer)
    until = 0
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
