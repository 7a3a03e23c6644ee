import type { AdPositionDetail } from '@/api/records/advertising'
import { daysIn, type DayRange } from '@/ui/calendar/days'
import { fromCents, toCents } from '@/utils/money'

/** What an advertisement costs on these days. Each has its price; where the server tells none, the position has one. */
export function costOf({ date_arr, price2 }: AdPositionDetail, range: DayRange) {
  const [start, end] = range
  const days = date_arr.filter(({ date, price }) => price && start <= date && date <= end)
  if (days.length < daysIn(range)) return price2
  return fromCents(days.reduce((cents, { price }) => cents + toCents(price), 0))
}
