import type { Sale, SoldProduct } from '@/api/records/sale'
import { BALANCE_OPEN, TRANSFER } from '@/components/order/rules'
import { payName, totalLine } from '@/components/order/totals'
import { GROUP_BUY } from '@/components/variants/goods'

const TITLES: Record<number, string> = { 1: '待收货', 2: '待评价', 3: '已完成' }
const UNSHIPPED = ['待付款', '待发货']

/** Where an order stands. */
export const titleOf = ({ status, paid }: Sale) => (status === 0 ? UNSHIPPED[paid] : TITLES[status]) ?? '订单详情'

/** What one piece was offered for. */
export const priceOf = ({ product_type, cart_info: { activeSku, productAttr } }: SoldProduct) =>
  (product_type === GROUP_BUY && activeSku?.active_price) || productAttr.ot_price

export type Row = [label: string, value: string]

const CARRIED = ['快递公司：', '快递单号：']
const BROUGHT = ['送货人：', '送货人电话：']
const WAYS: Record<string, [way: string, labels: string[]]> = {
  1: ['快递', CARRIED],
  2: ['送货', BROUGHT],
  4: ['快递', CARRIED],
}
const NOTHING_SENT = '3'

/** How it was sent; the last row can be copied. */
export function deliveryRows({ delivery_type, delivery_name, delivery_id, order_type }: Sale): Row[] {
  if (!delivery_type || delivery_type === NOTHING_SENT || order_type !== 0) return []
  const [way, labels] = WAYS[delivery_type] ?? ['', ['', '']]
  const rows: Row[] = [
    ['配送方式：', way],
    [labels[0]!, delivery_name],
    [labels[1]!, delivery_id],
  ]
  return rows.filter(([, value]) => value)
}

export const sumRows = (order: Sale): Row[] => [
  ['商品金额：', `¥${order.old_price}`],
  ...(order.is_change ? [['改价后金额：', `¥${order.change_price}`] as Row] : []),
  ['运费：', `¥${order.pay_postage}`],
  ['优惠信息：', `-¥${order.coupon_price}`],
  ...(order.integral ? [['积分抵扣：', `-¥${order.integral_price}`] as Row] : []),
  ['其它优惠：', `-¥${order.discount_price}`],
]

/** How it was paid; a transfer that hasn't been checked yet doesn't count. */
export function paymentOf(order: Sale) {
  if (order.paid === 2) return undefined
  return order.paid ? payName(order) : '未支付'
}

/** The store sees what has been paid of a presale, not what is still to come. */
export const totalOf = (order: Sale) =>
  totalLine({ ...order, status: order.status === BALANCE_OPEN ? 9 : order.status })

export type Step = 'price' | 'voucher' | 'remark' | 'desktop' | 'ship' | 'audit'
interface Button {
  text: string
  action: Step
  isMain?: boolean
}

/** What the store can do with an order now. */
export function buttonsOf({ paid, status, order_type, pay_type }: Sale): Button[] {
  const isTransfer = pay_type === TRANSFER
  const steps: [isOffered: boolean, button: Button][] = [
    [paid === 0, { text: '一键改价', action: 'price', isMain: true }],
    [isTransfer, { text: '转账凭证', action: 'voucher' }],
    [true, { text: '订单备注', action: 'remark' }],
    [String(pay_type) === 'offline' && paid === 0, { text: '确认付款', action: 'desktop' }],
    [paid === 1 && status === 0 && order_type === 0, { text: '去发货', action: 'ship', isMain: true }],
    [paid === 2 && status === 0 && isTransfer, { text: '对公审核', action: 'audit', isMain: true }],
    [paid === 1 && (status === 0 || status === 9) && order_type === 1, { text: '去核销', action: 'desktop' }],
  ]
  return steps.flatMap(([isOffered, button]) => (isOffered ? [button] : []))
}
