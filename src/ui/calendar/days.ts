import { nightsUntil, toDate } from '@/utils/dates'

/** What the calendar shows of one day. */
export interface DayMark {
  /** As "2027-01-31". */
  date: string
  /** Can't be chosen, nor lie within a range. */
  closed?: boolean
  /** A word over the number, and its colour. */
  mark?: string
  color?: string
  /** Stands under the number. */
  price?: string
}

/** The first and the last day, the same for a single one. */
export type DayRange = [start: string, end: string]

/** How many days a range has, both ends counted. */
export const daysIn = ([start, end]: DayRange) => nightsUntil(end, toDate(start).getTime()) + 1

/** A second tap ends the range that the first began, on either side of it, unless a closed day lies in it. */
export function rangeTo(day: string, began: string | undefined, closed: Iterable<string>): DayRange {
  if (!began) return [day, day]
  const range: DayRange = began < day ? [began, day] : [day, began]
  return [...closed].some((date) => range[0] <= date && date <= range[1]) ? [day, day] : range
}
