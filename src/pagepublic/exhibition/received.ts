import type { FairInvitation } from '@/api/records/pass'
import { present } from '@/platform/clock'
import { $formatDate, toDate } from '@/utils/dates'

/** How far an invitation to a fair has come. */
export const [OPEN, ACCEPTED, REFUSED] = [0, 1, 2]

/** "03月12日"; the empty text for no time. */
export const monthDay = (time: string) => (Number.isNaN(toDate(time).getTime()) ? '' : $formatDate(time).slice(5))

/** What stands above the invitations to one fair; undefined where the row before is to the same. */
export function fairAbove(rows: FairInvitation[], place: number) {
  const row = rows[place]
  if (!row || rows[place - 1]?.zhanhui_name === row.zhanhui_name) return undefined
  const { zhanhui_name: name, kz_start_time, kz_end_time } = row
  const first = monthDay(kz_start_time) && $formatDate(kz_start_time)
  return { name, time: [first, monthDay(kz_end_time)].filter(Boolean).join(' ~ ') }
}

/** Until the day before a fair begins its plan leads to the booth. */
export const hasBegun = ({ kz_start_time }: Pick<FairInvitation, 'kz_start_time'>, now = present()) =>
  toDate(kz_start_time).getTime() <= now
