import { useLeaving } from '@/composables/leaving'
import { $showModal } from '@/services/dialogs'

/** For a page whose order runs out of time while the buyer is looking. */
export function useClosedOrder() {
  const { leave } = useLeaving()
  return async () => {
    await $showModal({ content: '订单已关闭', showCancel: false })
    leave()
  }
}
