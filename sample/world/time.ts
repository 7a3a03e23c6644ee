export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** 7 reads 07. */
export const two = (value: number) => String(value).padStart(2, '0')

/** "2024-05-20", in local time. */
export function dateText(time: number) {
  const date = new Date(time)
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}

/** "2024-05-20 10:00:00", the way in which the server writes times. */
export function timeText(time: number) {
  const date = new Date(time)
  return `${dateText(time)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`
}

/** The beginning of that day, in local time. */
export const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** Reads such a text. */
export const timeOf = (text: string) => Date.parse(text.replace(' ', 'T'))

/** Deadlines are told in seconds. */
export const seconds = (time: number) => Math.floor(time / 1000)
