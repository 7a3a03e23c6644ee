import type { RefundClaim, Sale } from '@/api/records/sale'
import { PRESALE } from '@/components/variants/goods'
import { UNPAID, UNSHIPPED, VERIFY } from './tabs'

/** By which offer an order came. */
export const OFFERS: Record<number, string> = { 1: '秒杀', 2: '预售', 3: '助力', 4: '拼团', 10: '套餐' }

/** "open" leads to the order or refund itself. */
export type SaleAction = 'price' | 'remark' | 'ship' | 'open'
export type RefundAction = 'remark' | 'review' | 'desktop' | 'open'
interface Button<Action> {
  text: string
  action: Action
  isMain?: boolean
}

const REMARK = { text: '订单备注', action: 'remark' } as const

/** What can be done with an order under a tab. */
export function saleButtons({ activity_type, order_type }: Sale, tab: number): Button<SaleAction>[] {
  const isVerified = tab === VERIFY || (tab === UNSHIPPED && order_type === 1)
  return [
    ...(tab === UNPAID && activity_type !== PRESALE ? [{ text: '一键改价', action: 'price' } as const] : []),
    REMARK,
    ...(tab === UNSHIPPED && order_type === 0 ? [{ text: '去发货', action: 'ship', isMain: true } as const] : []),
    ...(isVerified ? [{ text: '去核销', action: 'open', isMain: true } as const] : []),
  ]
}

const NEXT: Record<number, Button<RefundAction>[]> = {
  0: [{ text: '立即退款', action: 'review', isMain: true }],
  2: [
    { text: '查看物流', action: 'desktop' },
    { text: '确认收货', action: 'desktop', isMain: true },
  ],
}
export const refundButtons = ({ status }: RefundClaim): Button<RefundAction>[] => [REMARK, ...(NEXT[status] ?? [])]

/** Stands across a refund. */
export const STAMPS: Record<number, string> = { [-1]: '已拒绝', 0: '退款中', 1: '退货中', 2: '退货中', 3: '已退款' }
