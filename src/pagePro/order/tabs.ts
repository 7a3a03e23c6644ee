import type { OrderCounts } from '@/api/records/user'

interface OrderTab {
  title: string
  /** Sent with the request; the page's query names a tab by it. */
  status: string
  /** The field of the counts that belongs to the tab. */
  type?: keyof OrderCounts
}

export const tabs: OrderTab[] = [
  { title: '全部', status: '-2' },
  { title: '待付款', status: '-3', type: 'noPay' },
  { title: '待发货', status: '0', type: 'noPostage' },
  { title: '待收货', status: '1', type: 'noDeliver' },
  { title: '待评价', status: '2', type: 'noComment' },
  { title: '售后', status: '-1', type: 'shouhou' },
]
/** The place of the tab that lists refunds, not orders. */
export const REFUNDS = 5
