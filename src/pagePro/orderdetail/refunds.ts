import type { Order, OrderProduct } from '@/api/records/order'
import { isTicket } from '@/components/order/rules'

/** Opens the refund's own page, or the application for a new one of this kind. */
export interface RefundControl {
  text: string
  apply?: 1 | 2
}

/** From the application until the money is back, with the goods returned in between. */
const isUnderWay = ({ status }: OrderProduct['refundOrder'][0]) => status >= 0 && status <= 2

/** What can be done about a refund of a product, and how far its refunds have come. */
export function refundControls(order: Order, product: OrderProduct, now = Date.now()): RefundControl[] {
  const { status, paid, delivery_type } = order
  const { is_refund, refund_num, refundOrder } = product
  const isShipped = status === 1 || status === 2
  const isInTime = isShipped && Math.floor(now / 1000) <= order.cancel_unix
  if (isTicket(product) || (paid === 0 && !isInTime)) return []

  const controls: RefundControl[] = []
  if (Number(order.pay_price) > 0 && ((is_refund === 0 && order.refund_status) || refund_num > 0)) {
    const wasDelivered = delivery_type !== '3'
    if (status === 0 || (status === 2 && !wasDelivered)) controls.push({ text: '退款申请', apply: 1 })
    else if (isShipped) controls.push({ text: '退货退款', apply: 2 })
  }
  if (is_refund === 0 && refundOrder[0]?.status === -1) controls.push({ text: '退款被拒绝' })
  if (is_refund === 1) controls.push({ text: `退款中 x ${refundOrder.filter(isUnderWay).length}` })
  if (is_refund >= 2) controls.push({ text: `已退款 x ${product.product_num - refund_num}` })
  return controls
}

/** The refund that the page of refunds is to show: before the dispatch the one that waits for the seller. */
export const refundToShow = ({ status }: Pick<Order, 'status'>, { refundOrder }: Pick<OrderProduct, 'refundOrder'>) =>
  (status === 0 && refundOrder.find((refund) => refund.status === 0)) || refundOrder[0]
