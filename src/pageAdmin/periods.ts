import type { Period } from '@/api/records/figures'
import { now } from '@/platform/clock'
import type { DayRange } from '@/ui/calendar/days'
import { DAY, dateText, daysInMonth, endOf, partsAt, toDate } from '@/utils/dates'

/** The periods of the statistics, named as pages and the server name them. */
export const periods = [
  { type: 'today', title: '今天', prefix: '今日' },
  { type: 'yesterday', title: '昨天', prefix: '昨日' },
  { type: 'seven', title: '最近7天', prefix: '七日' },
  { type: 'month', title: '本月', prefix: '本月' },
  { type: 'custom', title: '自定义', prefix: '自定义' },
] as const
export type PeriodType = (typeof periods)[number]['type']

/** What `LATELY` stands for. */
export const lastDays = (time = now()): DayRange => [dateText(time - 29 * DAY), dateText(time)]

/** From the beginning of a day to the end of another. */
const span = (first: string, last: string): Period => ({
  start: toDate(first).getTime() / 1000,
  stop: endOf(last) / 1000 - 1,
  month: 0,
})

/** The days of a period; those of the user's own are today until there is a choice. */
export function periodOf(type: PeriodType, range?: DayRange, time = now()): Period {
  const before = (days: number) => dateText(time - days * DAY)
  const today = before(0)
  switch (type) {
    case 'yesterday':
      return span(before(1), before(1))
    case 'seven':
      return span(before(6), today)
    case 'month': {
      const { year, month } = partsAt(time)
      return { ...span(`${year}-${month}-1`, `${year}-${month}-${daysInMonth(year, month)}`), month: 1 }
    }
    case 'custom':
      return range ? span(...range) : span(today, today)
    default:
      return span(today, today)
  }
}
