import type { Order } from '@/api/records/order'
import { PAY_WAYS, payWay } from '@/config/payWays'
import { stageOf, type Flags, type Stage } from './stage'

type Payment = Pick<Order, 'pay_price' | 'pay_type'>
const isFree = ({ pay_price }: Payment) => Number(pay_price) <= 0
/** `byTransfer`: the buyer has chosen to pay so, though the order may not tell. */
export const isTransfer = (order: Payment, byTransfer = false) =>
  !isFree(order) && (order.pay_type === PAY_WAYS.duigong.number || (byTransfer && order.pay_type > 1))

/** How a paid order was paid. */
export function payName(order: Payment, byTransfer = false) {
  if (isFree(order)) return '免费'
  return (isTransfer(order, byTransfer) ? PAY_WAYS.duigong : (payWay(order.pay_type) ?? PAY_WAYS.alipay)).paid
}

type Totals = Flags & Pick<Order, 'pay_price'> & Partial<Pick<Order, 'presellOrder'>>

export interface Total {
  label: string
  price?: string
  /** It is not to stand out. */
  isPlain?: boolean
}

const [DUE, PAID] = ['应付款 合计：', '实付款 合计：']
const LABELS: Record<Stage, string> = {
  unpaid: DUE,
  deposit: DUE,
  cancelled: DUE,
  reviewing: PAID,
  rejected: PAID,
  teaming: PAID,
  balance: '待付尾款 合计：',
  lapsed: PAID,
  unshipped: PAID,
  shipped: PAID,
  received: PAID,
  finished: PAID,
  refunded: '合计：',
  unknown: PAID,
}

/** The server may tell apart what waits for its payment. */
const WAITING = -3

/** What the amounts of an order come to. */
export function totalLine(order: Totals, stage = stageOf(order)): Total {
  if (stage === 'unpaid' && order.status === WAITING) return { label: '待付款 合计：', price: order.pay_price }
  const price = stage === 'balance' ? order.presellOrder?.pay_price : order.pay_price
  return { label: LABELS[stage], price, isPlain: stage === 'refunded' }
}

/** Stores and invoices see what has been paid of a presale, not what is still to come. */
export function paidLine(order: Totals) {
  const stage = stageOf(order)
  return totalLine(order, stage === 'balance' ? 'lapsed' : stage)
}
