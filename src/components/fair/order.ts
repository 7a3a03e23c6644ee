import type { CreatedOrder } from '@/api/records/order'
import { redirect, relaunch } from '@/platform/pages/stack'
import type { Reply } from '@/services/request'
import { says } from '@/services/sentences'

/** Leads on from an order of tickets or booths: to the cashier, or to the order when there was nothing to pay. */
export const followOrder = (reply: Reply<CreatedOrder>) => {
  const { order_id: id, order_id2: id2 } = reply.data.result
  return says(reply, 'paid')
    ? relaunch('/pagePro/orderdetail/index', { order_id: id2 })
    : redirect('/pagePro/cashier/index', { id, id2, pageType: 'zh' })
}
