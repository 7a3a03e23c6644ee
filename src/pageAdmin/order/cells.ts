import type { StoreStatistics } from '@/api/records/figures'
import type { SaleCounts } from '@/api/records/sale'

/** The steps of an order, with the tab of the order list that shows them. */
export const counters: { text: string; count: keyof SaleCounts; tab: number }[] = [
  { text: '待付款', count: 'unpaid', tab: 0 },
  { text: '待发货', count: 'unshipped', tab: 3 },
  { text: '待收货', count: 'untake', tab: 4 },
  { text: '待评价', count: 'unevaluate', tab: 5 },
  { text: '退款', count: 'refund', tab: 7 },
]

const DAYS = { today: '今日', yesterday: '昨日', month: '本月' } as const
type Day = keyof StoreStatistics['data']

/** The figures, with the statistics page that tells more; its `type` names the kind. */
export const cells = (
  [
    ['payPrice', '成交额', '1'],
    ['orderNum', '订单数', '2'],
  ] as const
).flatMap(([value, name, type]) =>
  Object.entries(DAYS).map(([time, day]) => ({ text: day + name, time: time as Day, value, type })),
)
