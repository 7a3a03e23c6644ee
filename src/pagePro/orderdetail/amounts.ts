import type { Order } from '@/api/records/order'
import { isPresale, stageOf, type Stage } from '@/components/order/stage'

type Row = [label: string, amount: string]

/** Only the deposit of a presale counts so long; how the balance is called that is missing in the sum. */
const [LATER, NEVER] = ['预售尾款（稍后支付）：', '预售尾款（未支付）：']
const BALANCES: Record<Stage, string | undefined> = {
  unpaid: undefined,
  deposit: LATER,
  cancelled: NEVER,
  reviewing: LATER,
  rejected: LATER,
  teaming: undefined,
  balance: undefined,
  lapsed: NEVER,
  unshipped: undefined,
  shipped: undefined,
  received: undefined,
  finished: undefined,
  refunded: undefined,
  unknown: undefined,
}

/** How the price came about. */
export function amountRows(order: Order): Row[] {
  const { total_shichang_price, old_price, total_youhui_price, integral, presellOrder } = order
  const isAbove0 = (amount: string) => Number(amount) > 0
  const balance = isPresale(order) && presellOrder && BALANCES[stageOf(order)]
  return [
    ['商品金额：', `¥${isAbove0(total_shichang_price) ? total_shichang_price : old_price}`],
    ...(isAbove0(total_youhui_price) ? [['商品优惠：', `- ¥${total_youhui_price}`] as Row] : []),
    ['运费：', `¥${order.pay_postage}`],
    ['优惠信息：', `-¥${order.coupon_price}`],
    ...(order.is_baoyou === '1' ? [[`全店商品 满${order.baoyou_money}元 包邮`, ''] as Row] : []),
    ...(integral ? [['积分抵扣：', `-¥${order.integral_price}`] as Row] : []),
    ['其它优惠：', `-¥${order.discount_price}`],
    ...(balance ? [[balance, `-¥${presellOrder.pay_price}`] as Row] : []),
    ...(stageOf(order) === 'balance' ? [['已付定金：', `¥${order.pay_price}`] as Row] : []),
  ]
}

/** Which amount stands beside the buttons: what is still to be paid, or what an order that is over came to. */
const AT_FOOT: Record<Stage, 'price' | 'balance' | undefined> = {
  unpaid: 'price',
  deposit: 'price',
  cancelled: undefined,
  reviewing: 'price',
  rejected: 'price',
  teaming: undefined,
  balance: 'balance',
  lapsed: undefined,
  unshipped: undefined,
  shipped: undefined,
  received: undefined,
  finished: 'price',
  refunded: 'price',
  unknown: undefined,
}
export function footerAmount(order: Order) {
  const amount = AT_FOOT[stageOf(order)]
  return amount === 'balance' ? order.presellOrder?.pay_price : amount && order.pay_price
}
