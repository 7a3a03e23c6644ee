import { ref } from 'vue'
import { useTimer } from '@/composables/timer'
import { phoneTime } from '@/platform/clock'
import { planRun, REST } from './run'

/** The light that runs around the wheel. It ends with the page. */
export function useWheel() {
  const lit = ref(0)
  const { start } = useTimer()
  let last: number | undefined

  return {
    /** The cell that is lit, from 1; 0 for none. */
    lit,
    /** Resolves once the result may show. */
    run(stop: number) {
      const began = phoneTime()
      const steps = planRun(stop, last)
      last = stop
      return new Promise<void>((resolve) => {
        const wait = (at: number, then: () => void) => start(then, Math.max(began + at - phoneTime(), 0))
        const light = (place: number) => {
          lit.value = steps[place]!.cell
          const next = steps[place + 1]
          if (next) wait(next.at, () => light(place + 1))
          else wait(steps[place]!.at + REST, resolve)
        }
        light(0)
      })
    },
  }
}
