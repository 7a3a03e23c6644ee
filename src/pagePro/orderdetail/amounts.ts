import type { Order } from '@/api/records/order'
import { BALANCE_OPEN } from '@/components/order/rules'

/** How the price came about: label and amount. */
export function amountRows(order: Order): [label: string, amount: string][] {
  const { total_shichang_price, old_price, total_youhui_price, integral } = order
  const isAbove0 = (amount: string) => Number(amount) > 0
  return [
    ['商品金额：', `¥${isAbove0(total_shichang_price) ? total_shichang_price : old_price}`],
    ...(isAbove0(total_youhui_price) ? [['商品优惠：', `- ¥${total_youhui_price}`] as [string, string]] : []),
    ['运费：', `¥${order.pay_postage}`],
    ['优惠信息：', `-¥${order.coupon_price}`],
    ...(order.is_baoyou === '1' ? [[`全店商品 满${order.baoyou_money}元 包邮`, ''] as [string, string]] : []),
    ...(integral ? [['积分抵扣：', `-¥${order.integral_price}`] as [string, string]] : []),
    ['其它优惠：', `-¥${order.discount_price}`],
    ...(order.status === BALANCE_OPEN ? [['已付定金：', `¥${order.pay_price}`] as [string, string]] : []),
  ]
}

/** The amount beside the buttons, where one is still to be paid or the order is over. */
export function footerAmount({ is_del, paid, status, pay_price, presellOrder }: Order) {
  if (status === BALANCE_OPEN) return paid === 1 && is_del === 0 ? presellOrder?.pay_price : undefined
  if (status === 0) return is_del === 0 && paid !== 1 ? pay_price : undefined
  return status === 3 || status === -1 ? pay_price : undefined
}
