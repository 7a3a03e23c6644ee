import type { Ref } from 'vue'
import { useTimer } from '@/composables/timer'
import { isAsking } from '@/platform/messages'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'

/** Shows a popup in its time, which begins again while anything lies over the page. */
export function usePopupTimer(isShown: Ref<boolean>) {
  const page = usePage()
  const { start, stop } = useTimer()
  const isFree = () => isOnTop(page) && page.look.locks <= Number(isShown.value) && !isAsking()

  return {
    start(show: () => void, delay: number) {
      const due = () => (isFree() ? show() : start(due, delay))
      start(due, delay)
    },
    stop,
  }
}
