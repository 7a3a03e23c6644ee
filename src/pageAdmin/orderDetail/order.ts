/*
 * Turns an order into what its page shows: a title, rows of labels and values, the payment and the
 * buttons. The functions only read the order and keep nothing between calls. Most decisions are
 * lookups: the stage of an order picks its title, and what it waits for picks its last button.
 */
import type { Sale } from '@/api/records/sale'
import { REMARK } from '@/components/merchantOrder/steps'
import type { ActionButton } from '@/components/order/buttons'
import { isPaid, isTransferred, isUnpaid, stageOf, waitOf, type Stage, type Wait } from '@/components/order/stage'
import { isTransfer, payName } from '@/components/order/totals'

const OTHER = '订单详情'
/**
 * The type demands an entry for each stage, so a new one doesn't compile until it has a title
 * here.
 */
const TITLES: Record<Stage, string> = {
  unpaid: '待付款',
  deposit: '待付款',
  cancelled: OTHER,
  reviewing: OTHER,
  rejected: OTHER,
  teaming: OTHER,
  balance: OTHER,
  lapsed: OTHER,
  unshipped: '待发货',
  shipped: '待收货',
  received: '待评价',
  finished: '已完成',
  refunded: OTHER,
  unknown: OTHER,
}
/** Where an order stands. */
export const titleOf = (order: Sale) => TITLES[stageOf(order)]

export type Row = [label: string, value: string]

const CARRIED = ['快递公司：', '快递单号：']
const BROUGHT = ['送货人：', '送货人电话：']
/**
 * The keys are values of `delivery_type`; 1 and 4 read the same.
 */
const WAYS: Record<string, [way: string, labels: string[]]> = {
  1: ['快递', CARRIED],
  2: ['送货', BROUGHT],
  4: ['快递', CARRIED],
}
const NOTHING_SENT = '3'

/** How it was sent; the last row can be copied. */
export function deliveryRows({ delivery_type, delivery_name, delivery_id, order_type }: Sale): Row[] {
  // The type is compared as text, and an order of another type than 0 has no rows even if a name
  // and a number are filled in.
  if (!delivery_type || delivery_type === NOTHING_SENT || order_type !== 0) return []
  // A way that isn't in the table gets empty texts instead of failing; its first row then has no
  // value and is dropped below.
  const [way, labels] = WAYS[delivery_type] ?? ['', ['', '']]
  const rows: Row[] = [
    ['配送方式：', way],
    [labels[0]!, delivery_name],
    [labels[1]!, delivery_id],
  ]
  // A row without a value goes with its label: way 1 with a name but no number leaves two rows.
  return rows.filter(([, value]) => value)
}

/**
 * The changed price and the points have rows only when the order has them. The others stay even at
 * nothing, so a coupon of 0 reads "-¥0".
 */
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
  if (isPaid(order)) return payName(order)
  return isTransferred(order) ? undefined : '未支付'
}

export type Step = 'price' | 'voucher' | 'remark' | 'desktop' | 'ship' | 'audit'
type Button = ActionButton<Step>

const VERIFY: Button = { text: '去核销', action: 'desktop' }
const VERIFIED = 1

/** What comes next for an order, in the store's hands. */
const NEXT: Record<Wait, Button | undefined> = {
  payment: undefined,
  review: { text: '对公审核', action: 'audit', isMain: true },
  team: undefined,
  balance: undefined,
  shipment: { text: '去发货', action: 'ship', isMain: true },
  nothing: undefined,
}

/** What the store can do with an order now. */
export function buttonsOf(order: Sale): Button[] {
  const wait = waitOf(order)
  // An order of this type is verified instead of shipped, even while its team is incomplete. One
  // whose transfer is under review still gets the button for that from the table.
  const isVerified = order.order_type === VERIFIED && (wait === 'shipment' || wait === 'team')
  const next = isVerified ? VERIFY : NEXT[wait]
  return [
    // What is left of a presale would not follow.
    ...(stageOf(order) === 'unpaid' ? [{ text: '一键改价', action: 'price', isMain: true } as const] : []),
    ...(isTransfer(order) ? [{ text: '转账凭证', action: 'voucher' } as const] : []),
    REMARK,
    ...(String(order.pay_type) === 'offline' && isUnpaid(order)
      ? [{ text: '确认付款', action: 'desktop' } as const]
      : []),
    ...(next ? [next] : []),
  ]
}
