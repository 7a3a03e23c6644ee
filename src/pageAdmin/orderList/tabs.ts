/*
 * Describes the tabs of the order list: their titles, what is asked of the server for each, and
 * which count belongs to them.
 */
import type { SaleCounts } from '@/api/records/sale'

/** Pages name a tab by its place. */
export const tabs: { title: string; status: string; count: keyof SaleCounts; is_verify?: number }[] = [
  { title: '待付款', status: '1', count: 'unpaid' },
  { title: '待核销', status: 'verify', count: 'verify', is_verify: 1 },
  { title: '对公审核', status: '10', count: 'duigong' },
  { title: '待发货', status: '2', count: 'unshipped' },
  { title: '待收货', status: '3', count: 'untake' },
  { title: '待评价', status: '4', count: 'unevaluate' },
  { title: '已完成', status: '5', count: 'complete' },
  { title: '退款', status: '6', count: 'refunding' },
]
/**
 * These are places in the list above, so they must follow when a tab is added or moved.
 */
export const [UNPAID, VERIFY, UNSHIPPED, REFUNDS] = [0, 1, 3, 7] as const
