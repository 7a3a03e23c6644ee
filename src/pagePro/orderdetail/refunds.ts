import type { Order, OrderProduct } from '@/api/records/order'
import { isTicket } from '@/components/order/rules'
import { isUnpaid, stageOf, type Stage } from '@/components/order/stage'

/** Opens the refund's own page, or the application for a new one of this kind. */
export interface RefundControl {
  text: string
  apply?: 1 | 2
}

/** From the application until the money is back, with the goods returned in between. */
const isUnderWay = ({ status }: OrderProduct['refundOrder'][0]) => status >= 0 && status <= 2

const MONEY: RefundControl = { text: '退款申请', apply: 1 }
const RETURN: RefundControl = { text: '退货退款', apply: 2 }
const APPLY: Record<Stage, RefundControl | undefined> = {
  unpaid: undefined,
  deposit: undefined,
  cancelled: undefined,
  reviewing: MONEY,
  rejected: MONEY,
  teaming: undefined,
  balance: undefined,
  lapsed: undefined,
  unshipped: MONEY,
  shipped: RETURN,
  received: RETURN,
  finished: undefined,
  refunded: undefined,
  unknown: undefined,
}

/** What can be done about a refund of a product, and how far its refunds have come. */
export function refundControls(order: Order, product: OrderProduct): RefundControl[] {
  const { is_refund, refund_num, refundOrder } = product
  const stage = stageOf(order)
  if (isTicket(product) || isUnpaid(order)) return []

  const controls: RefundControl[] = []
  const apply = stage === 'received' && order.delivery_type === '3' ? MONEY : APPLY[stage]
  const isLeft = (is_refund === 0 && order.refund_status) || refund_num > 0
  if (apply && Number(order.pay_price) > 0 && isLeft) controls.push(apply)
  if (is_refund === 0 && refundOrder[0]?.status === -1) controls.push({ text: '退款被拒绝' })
  if (is_refund === 1) controls.push({ text: `退款中 x ${refundOrder.filter(isUnderWay).length}` })
  if (is_refund >= 2) controls.push({ text: `已退款 x ${product.product_num - refund_num}` })
  return controls
}

/** The refund that the page of refunds is to show: before the dispatch the one that waits for the seller. */
export const refundToShow = ({ status }: Pick<Order, 'status'>, { refundOrder }: Pick<OrderProduct, 'refundOrder'>) =>
  (status === 0 && refundOrder.find((refund) => refund.status === 0)) || refundOrder[0]
