import type { Sale } from '@/api/records/sale'
import type { Field } from '@/components/form/fields'
import { fromCents, toCents } from '@/utils/money'

/** Nothing is free by a slip: only a typed 0 is. */
const amount = (name: string, label: string, missing: string): Field => ({
  name,
  label,
  kind: 'amount',
  required: true,
  placeholder: missing,
  fault: (text) => (text === '.' ? missing : ''),
})
export const priceFields = [
  amount('total_price', '商品总价(¥)', '请输入价格'),
  amount('pay_postage', '实际支付邮费(¥)', '请输入邮费金额'),
]
export interface Prices {
  total_price: string
  pay_postage: string
}

/** What the buyer has to pay at these prices. */
export function dueOf(order: Pick<Sale, 'coupon_price' | 'integral_price'>, { total_price, pay_postage }: Prices) {
  const due = toCents(total_price) + toCents(pay_postage) - toCents(order.coupon_price) - toCents(order.integral_price)
  return fromCents(due)
}
