/*
 * Works out from a user's membership fields which edition he has and how many goods it allows at a
 * given moment.
 */
import type { User } from '@/api/records/user'
import { toDate } from '@/utils/dates'

const MEMBERS: Record<number, [edition: string, goods: number]> = { 2: ['专业版', 50], 3: ['旗舰版', 100] }

/** How many goods the membership allows. */
export function goodsLimit({ is_msvip = 0, five_endtime }: Partial<User>, now: number) {
  // An end time equal to `now` has already run out.
  const isStandard = is_msvip === 1 && Boolean(five_endtime) && toDate(five_endtime!).getTime() > now
  const [edition, goods] = MEMBERS[is_msvip] ?? (isStandard ? ['标准版', 5] : ['体验版', 1])
  return { edition, goods }
}
