const SERVER_TIME = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?$/
/** As milliseconds, a smaller number would lie in 1973 or before. */
const FIRST_MILLISECONDS = 1e11

/** Reads a time as the server writes it: a local date with or without the time of day, or seconds, or milliseconds. */
export function toDate(time: string | number) {
  const text = String(time ?? '').trim()
  const [, year, month, ...rest] = SERVER_TIME.exec(text) ?? []
  if (year) {
    const [day = 1, hours = 0, minutes = 0, seconds = 0] = rest.map((part) => Number(part ?? 0))
    return new Date(Number(year), Number(month) - 1, day, hours, minutes, seconds)
  }
  if (!/^\d+(\.\d+)?$/.test(text)) return new Date(text)
  return new Date(Number(text) < FIRST_MILLISECONDS ? Number(text) * 1000 : Number(text))
}

/** In ms of the clock; 0 where there is none. */
export const timeOf = (time: string | number | null | undefined) => toDate(time ?? '').getTime() || 0

/** Whole days from one time to another, below 0 when that has passed. */
export const daysBetween = (from: string | number, to: string | number) =>
  Math.floor((toDate(to).getTime() - toDate(from).getTime()) / 86_400_000)

/** 7 reads 07. */
export const twoDigits = (value: number) => String(value).padStart(2, '0')

/** The day as the server writes it, "2027-01-31", in the phone's own time. */
export const dateText = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-')

/** The same with the time of day, "2027-01-31 08:05:00". */
export const timeText = (date: Date) =>
  `${dateText(date)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`

export function $formatDate(time: string | number) {
  const date = toDate(time)
  return `${date.getFullYear()}年${twoDigits(date.getMonth() + 1)}月${twoDigits(date.getDate())}日`
}
