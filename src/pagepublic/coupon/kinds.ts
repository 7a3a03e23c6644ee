import type { UserCoupon } from '@/api/records/search'
import { daysBetween } from '@/utils/common'

const KINDS: Record<number, string> = { 0: '店铺券', 1: '商品券', 10: '通用券', 11: '品类券', 12: '跨店券' }

/** What a coupon is good for. */
export const kindName = (type: number | undefined, other: string) => KINDS[type ?? -1] ?? other

/** For how many whole days it holds, and until when. */
export const validity = ({ start_time, end_time }: Pick<UserCoupon, 'start_time' | 'end_time'>) => ({
  days: Math.max(daysBetween(start_time, end_time), 0),
  end: end_time?.slice(0, 10) ?? '',
})
