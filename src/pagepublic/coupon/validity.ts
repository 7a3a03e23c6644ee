import type { UserCoupon } from '@/api/records/search'
import { daysBetween } from '@/utils/dates'

/** For how many whole days it holds, and until when. */
export const validity = ({ start_time, end_time }: Pick<UserCoupon, 'start_time' | 'end_time'>) => ({
  days: Math.max(daysBetween(start_time, end_time), 0),
  end: end_time?.slice(0, 10) ?? '',
})
