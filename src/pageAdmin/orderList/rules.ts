import type { Sale } from '@/api/records/sale'
import { REMARK } from '@/components/merchantOrder/steps'
import type { ActionButton } from '@/components/order/buttons'
import { isPresale } from '@/components/order/stage'
import { UNPAID, UNSHIPPED, VERIFY } from './tabs'

/** By which offer an order came. */
export const OFFERS: Record<number, string> = { 1: '秒杀', 2: '预售', 3: '助力', 4: '拼团', 10: '套餐' }

/** "open" leads to the order itself. */
export type SaleAction = 'price' | 'remark' | 'ship' | 'open'

/** What can be done with an order under a tab. */
export function saleButtons(order: Sale, tab: number): ActionButton<SaleAction>[] {
  const isShipped = order.order_type === 0
  const isVerified = tab === VERIFY || (tab === UNSHIPPED && !isShipped)
  return [
    ...(tab === UNPAID && !isPresale(order) ? [{ text: '一键改价', action: 'price' } as const] : []),
    REMARK,
    ...(tab === UNSHIPPED && isShipped ? [{ text: '去发货', action: 'ship', isMain: true } as const] : []),
    ...(isVerified ? [{ text: '去核销', action: 'open', isMain: true } as const] : []),
  ]
}

/** Stands across a refund. */
export const STAMPS: Record<number, string> = { [-1]: '已拒绝', 0: '退款中', 1: '退货中', 2: '退货中', 3: '已退款' }
