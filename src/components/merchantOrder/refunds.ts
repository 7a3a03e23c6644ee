import type { RefundClaim } from '@/api/records/sale'
import type { ActionButton } from '../order/buttons'
import { REMARK } from './steps'

/** What the store does with a refund. "desktop": some steps are taken at a desk only. */
export type RefundAction = 'remark' | 'review' | 'desktop'

const NEXT: Record<number, ActionButton<RefundAction>[]> = {
  0: [{ text: '立即退款', action: 'review', isMain: true }],
  2: [
    { text: '查看物流', action: 'desktop' },
    { text: '确认收货', action: 'desktop', isMain: true },
  ],
}

/** The buttons of a refund, in the list as on its own page. */
export const refundButtons = ({ status }: Pick<RefundClaim, 'status'>): ActionButton<RefundAction>[] => [
  REMARK,
  ...(NEXT[status] ?? []),
]
