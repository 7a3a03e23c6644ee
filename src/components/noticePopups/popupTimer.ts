import type { Ref } from 'vue'
import { useTimer } from '@/composables/timer'
import { isAsking } from '@/platform/messages'
import { usePage } from '@/platform/pages/lifecycle'

/** Shows a popup in its time, which begins again while the user has something else open over the page. */
export function usePopupTimer(isShown: Ref<boolean>) {
  const page = usePage()
  const { start, stop } = useTimer()
  const isFree = () => page.look.locks <= Number(isShown.value) && !isAsking()

  return {
    start(show: () => void, delay: number) {
      const due = () => (isFree() ? show() : start(due, delay))
      start(due, delay)
    },
    stop,
  }
}
