import { SERVER_ZONE } from '@/config/settings'
import { now } from '@/platform/clock'

/** In ms. */
export const DAY = 86_400_000
/** How far the server's zone is ahead of UTC, in ms. */
const SHIFT = -Date.parse(`1970-01-01T00:00:00${SERVER_ZONE}`)

const SERVER_TIME = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?$/
/** As milliseconds, a smaller number would lie in 1973 or before. */
const FIRST_MILLISECONDS = 1e11

/** Reads a time as the server writes it: a date with or without the time of day, in its zone, or seconds, or milliseconds. */
export function toDate(time: string | number) {
  const text = String(time ?? '').trim()
  const [, year, month, ...rest] = SERVER_TIME.exec(text) ?? []
  if (year) {
    const [day = 1, hours = 0, minutes = 0, seconds = 0] = rest.map((part) => Number(part ?? 0))
    return new Date(Date.UTC(Number(year), Number(month) - 1, day, hours, minutes, seconds) - SHIFT)
  }
  if (!/^\d+(\.\d+)?$/.test(text)) return new Date(text)
  return new Date(Number(text) < FIRST_MILLISECONDS ? Number(text) * 1000 : Number(text))
}

/** In ms of the clock; 0 where there is none. */
export const timeOf = (time: string | number | null | undefined) => toDate(time ?? '').getTime() || 0

/** When an end is over, in ms: a day lasts to its midnight. Where there is none, it is no number. */
export function endOf(time: string | number) {
  const end = toDate(time).getTime()
  return startOfDay(end) === end ? end + DAY : end
}

/** The midnight with which the server's day begins, in ms. */
export const startOfDay = (time: number) => time - ((time + SHIFT) % DAY)

/** Whole days from one time to another, below 0 when that has passed. */
export const daysBetween = (from: string | number, to: string | number) =>
  Math.floor((toDate(to).getTime() - toDate(from).getTime()) / DAY)

/** How many times one sleeps until then: 1 for tomorrow at any hour, below 0 for yesterday. */
export const nightsUntil = (time: string | number, from: number) =>
  (startOfDay(toDate(time).getTime()) - startOfDay(from)) / DAY

/** 7 reads 07. */
export const twoDigits = (value: number) => String(value).padStart(2, '0')

/** What the server's calendar and clock show at a time; January is 1. */
export function partsAt(time: number) {
  const date = new Date(time + SHIFT)
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    hours: date.getUTCHours(),
    minutes: date.getUTCMinutes(),
    seconds: date.getUTCSeconds(),
  }
}

export const daysInMonth = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate()

/** The day as the server writes it, "2027-01-31". */
export function dateText(time: Date | number) {
  const { year, month, day } = partsAt(Number(time))
  return [year, month, day].map(twoDigits).join('-')
}

/** The same with the time of day, "2027-01-31 08:05:00". */
export function timeText(time: Date | number) {
  const { hours, minutes, seconds } = partsAt(Number(time))
  return `${dateText(time)} ${[hours, minutes, seconds].map(twoDigits).join(':')}`
}

export function $formatDate(time: string | number) {
  const { year, month, day } = partsAt(toDate(time).getTime())
  return `${year}年${twoDigits(month)}月${twoDigits(day)}日`
}

/** A day of the server as calendars hold it: the midnight with which it begins on this phone. */
export function calendarDay(text: string) {
  const [year = 0, month = 1, day = 1] = text.split(/\D/).map(Number)
  return new Date(year, month - 1, day)
}

/** Such a day as the server writes it. */
export const calendarText = (day: Date) =>
  [day.getFullYear(), day.getMonth() + 1, day.getDate()].map(twoDigits).join('-')

/** The server's present day. */
export const today = () => dateText(now())

/** Stands before a deadline where the phone shows another time than the server, as abroad. */
export const zoneNote = () => (new Date(now()).getTimezoneOffset() * -60_000 === SHIFT ? '' : '北京时间')
