export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR
/** The server stands in China, and writes all times as they are there. */
const SHIFT = 8 * HOUR

/** 7 reads 07. */
export const two = (value: number) => String(value).padStart(2, '0')

/** "2024-05-20 10:00:00", the way in which the server writes times. */
export const timeText = (time: number) => new Date(time + SHIFT).toISOString().slice(0, 19).replace('T', ' ')

/** "2024-05-20" */
export const dateText = (time: number) => timeText(time).slice(0, 10)

/** The beginning of that day. */
export const midnight = (time: number) => time - ((time + SHIFT) % DAY)

/** Sunday is 0. */
export const weekday = (time: number) => new Date(time + SHIFT).getUTCDay()

/** Reads such a text, or a day. */
export const timeOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}${text.length > 10 ? '' : 'T00:00'}+08:00`)

/** Deadlines are told in seconds. */
export const seconds = (time: number) => Math.floor(time / 1000)
