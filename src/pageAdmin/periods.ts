import type { Period } from '@/api/records/figures'
import type { DayRange } from '@/ui/calendar/days'
import { dateText, toDate } from '@/utils/dates'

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
export function lastDays(now = new Date()): DayRange {
  const first = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 29)
  return [dateText(first), dateText(now)]
}

/** From the beginning of a day to the end of another, in the phone's own time. */
function span(first: Date, last: Date): Period {
  const end = new Date(last.getFullYear(), last.getMonth(), last.getDate() + 1)
  return { start: first.getTime() / 1000, stop: end.getTime() / 1000 - 1, month: 0 }
}

/** The days of a period; those of the user's own are today until there is a choice. */
export function periodOf(type: PeriodType, range?: DayRange, now = new Date()): Period {
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()]
  const today = new Date(year, month, day)
  const before = (days: number) => new Date(year, month, day - days)
  switch (type) {
    case 'yesterday':
      return span(before(1), before(1))
    case 'seven':
      return span(before(6), today)
    case 'month':
      return { ...span(new Date(year, month, 1), new Date(year, month + 1, 0)), month: 1 }
    case 'custom':
      return range ? span(toDate(range[0]), toDate(range[1])) : span(today, today)
    default:
      return span(today, today)
  }
}
