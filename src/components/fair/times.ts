import type { Fair } from '@/api/records/fair'
import { present } from '@/platform/clock'
import { daysBetween, endOf, $formatDate, nightsUntil, toDate } from '@/utils/dates'

type FairDates = Pick<
  Fair,
  'kz_start_time' | 'kz_end_time' | 'xg_start_time' | 'xg_end_time' | 'bm_start_time' | 'bm_end_time'
>

/** In how many days a fair opens: 1 for tomorrow, and until the doors are open; 0 from then on, or if it isn't known. */
export function daysToOpening({ kz_start_time }: Pick<Fair, 'kz_start_time'>, now: number) {
  const isAhead = now < toDate(kz_start_time).getTime()
  return isAhead ? Math.max(nightsUntil(kz_start_time, now), 1) : 0
}

/** Both ends count; a window without one is closed. */
export const isWithin = (now: number, from: string, to: string) => toDate(from).getTime() <= now && now <= endOf(to)

/** "2026-03-05 至 03-08" */
export const datesOf = ({ kz_start_time, kz_end_time }: Pick<Fair, 'kz_start_time' | 'kz_end_time'>) =>
  `${kz_start_time.slice(0, 10)} 至 ${kz_end_time.slice(5, 10)}`

/** Where a fair stands in time. */
export function timesOf(fair: FairDates, now = present()) {
  const [start, end] = [toDate(fair.kz_start_time).getTime(), toDate(fair.kz_end_time).getTime()]
  const days = nightsUntil(end, start) + 1
  const first = $formatDate(start)
  return {
    /** "2025年03月12日 ~ 03月14日"; the empty text when they are not known. */
    dates: Number.isNaN(end - start) ? '' : days === 1 ? first : `${first} ~ ${$formatDate(end).slice(5)}`,
    days,
    /** At least 1 until it ends, 0 for a day after that, and then fewer. */
    daysLeft: daysBetween(now, endOf(fair.kz_end_time)) + 1,
    /** Booths, paid tickets and packages for sponsors are sold. */
    isSelling: isWithin(now, fair.xg_start_time, fair.xg_end_time),
    /** Visitors can register. */
    isRegistering: isWithin(now, fair.bm_start_time, fair.bm_end_time),
  }
}

export type FairTimes = ReturnType<typeof timesOf>

const CYCLES: Record<number, string> = {
  871: '一年一届',
  872: '一年两届',
  873: '一年三届',
  1077: '两年一届',
  1078: '三年一届',
}
export const cycleOf = ({ zhouqi_id }: Pick<Fair, 'zhouqi_id'>) => CYCLES[zhouqi_id] ?? ''
