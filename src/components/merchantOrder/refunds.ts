import type { RefundClaim } from '@/api/records/sale'

/** What the store does with a refund. "desktop": some steps are taken at a desk only. */
export type RefundAction = 'remark' | 'review' | 'desktop'
interface Button {
  text: string
  action: RefundAction
  isMain?: boolean
}

const REMARK: Button = { text: '订单备注', action: 'remark' }
const NEXT: Record<number, Button[]> = {
  0: [{ text: '立即退款', action: 'review', isMain: true }],
  2: [
    { text: '查看物流', action: 'desktop' },
    { text: '确认收货', action: 'desktop', isMain: true },
  ],
}

/** The buttons of a refund, in the list as on its own page. */
export const refundButtons = ({ status }: Pick<RefundClaim, 'status'>) => [REMARK, ...(NEXT[status] ?? [])]
