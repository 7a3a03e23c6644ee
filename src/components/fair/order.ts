import type { CreatedOrder } from '@/api/records/order'
import { redirect, relaunch } from '@/platform/pages/stack'
import type { Reply } from '@/services/request'

/** Leads on from an order of tickets or booths: to the cashier, or to the order when there was nothing to pay. */
export const followOrder = ({ message, data }: Reply<CreatedOrder>) =>
  message === '支付成功'
    ? relaunch('/pagePro/orderdetail/index', { order_id: data.result.order_id2 })
    : redirect('/pagePro/cashier/index', { id: data.result.order_id, id2: data.result.order_id2, pageType: 'zh' })
