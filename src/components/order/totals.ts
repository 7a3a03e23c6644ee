import type { Order } from '@/api/records/order'
import { BALANCE_OPEN } from './rules'

const PAY_TYPES: Record<number, string> = { 0: '余额支付', 1: '微信支付', 10: '对公转账' }

/** How a paid order was paid. */
export function payName({ pay_price, pay_type }: Pick<Order, 'pay_price' | 'pay_type'>, byTransfer = false) {
  if (Number(pay_price) <= 0) return '免费'
  const name = PAY_TYPES[pay_type]
  return byTransfer && pay_type > 1 ? PAY_TYPES[10]! : (name ?? '支付宝支付')
}

type Totals = Pick<Order, 'paid' | 'status' | 'pay_price'> & Partial<Pick<Order, 'is_del' | 'presellOrder'>>

export interface Total {
  label: string
  price?: string
  /** It is not to stand out. */
  isPlain?: boolean
}

/** What the amounts of an order come to. */
export function totalLine({ is_del, paid, status, pay_price, presellOrder }: Totals): Total | undefined {
  if (is_del === 1 || (status === 0 && paid === 0)) return { label: '应付款 合计：', price: pay_price }
  if (status === -3) return { label: '待付款 合计：', price: pay_price }
  if (status === BALANCE_OPEN) return { label: '待付尾款 合计：', price: presellOrder?.pay_price }
  if (status >= 0) return { label: '实付款 合计：', price: pay_price }
  return status === -1 ? { label: '合计：', price: pay_price, isPlain: true } : undefined
}
