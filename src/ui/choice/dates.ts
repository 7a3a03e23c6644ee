import { daysInMonth, twoDigits } from '@/utils/dates'

/** How far down a date is chosen. */
export type DateKind = 'year' | 'month' | 'date' | 'minute'

export interface Option {
  text: string
  value: string | number
}

/** What the wheels show, and where they stand. */
export interface Wheels {
  columns: Option[][]
  values: Option['value'][]
}

const KINDS: DateKind[] = ['year', 'month', 'date', 'minute']
const SUFFIXES = ['年', '月', '日', '时', '分']
const FIRST = [0, 1, 1, 0, 0]
const LAST = [9999, 12, 31, 23, 59]

/** Year, month, day, hour and minute of a text that begins with them. */
export const partsOf = (date: string) => (date.match(/\d+/g) ?? []).map(Number)

/** The wheels for a date between two others. What lies beyond them, or doesn't exist, gives way to the nearest. */
export function dateWheels(kind: DateKind, min: number[], max: number[], wanted: number[]): Wheels {
  const count = kind === 'minute' ? 5 : KINDS.indexOf(kind) + 1
  const chosen: number[] = []
  const columns: Option[][] = []
  let isFirst = true
  let isLast = true
  for (let level = 0; level < count; level++) {
    const last = level === 2 ? daysInMonth(chosen[0]!, chosen[1]!) : LAST[level]!
    const from: number = isFirst ? (min[level] ?? FIRST[level]!) : FIRST[level]!
    const to: number = Math.max(from, isLast ? Math.min(max[level] ?? last, last) : last)
    const value = Math.min(Math.max(wanted[level] ?? from, from), to)
    chosen.push(value)
    isFirst &&= value === from
    isLast &&= value === to
    columns.push(
      Array.from({ length: to - from + 1 }, (_, place) => {
        const text = twoDigits(from + place)
        return { text: text + SUFFIXES[level]!, value: text }
      }),
    )
  }
  return { columns, values: chosen.map(twoDigits) }
}

/** As the server writes it: 2026, 2026-03, 2026-03-05 or 2026-03-05 09:30. */
export function chosenDate(values: Option['value'][]) {
  const [date, time] = [values.slice(0, 3).join('-'), values.slice(3).join(':')]
  return time ? `${date} ${time}` : date
}
