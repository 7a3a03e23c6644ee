import { ref, watch } from 'vue'
import type { Order } from '@/api/records/order'
import { useLeaving } from '@/composables/leaving'
import type { RecordState } from '@/composables/record'
import { $showModal } from '@/services/dialogs'
import { isPaid, isTransferred } from './stage'
import { hasOrder } from './together'

/** For a page whose order the server has closed while the buyer was looking. */
export function useClosedOrder() {
  const { leave } = useLeaving()
  return async () => {
    await $showModal({ content: '订单已关闭', showCancel: false })
    leave()
  }
}

const isSettled = (order: Order) => isPaid(order) || isTransferred(order)

/**
 * The same where orders are paid in one go. Call what it gives when their time is up: it asks the server, unless a
 * payment is under way, which may still go through.
 */
export function useDeadline(due: RecordState<unknown>, group_order_id: string, isPaying = () => false) {
  const closeOrder = useClosedOrder()
  const isUp = ref(false)
  watch(
    () => isUp.value && due.status === 'gone' && !isPaying(),
    async (isGone) => {
      // What was paid on another phone is gone from here, too.
      if (isGone && !(await hasOrder(group_order_id, isSettled))) await closeOrder()
    },
  )
  return () => {
    isUp.value = true
    if (!isPaying()) void due.load()
  }
}
