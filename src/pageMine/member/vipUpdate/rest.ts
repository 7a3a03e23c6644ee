import { present } from '@/platform/clock'
import { toDate } from '@/utils/dates'

const HOUR = 3_600_000

/** Whole days, and the hours beyond them, until a membership ends; nothing without an end. */
export function restOf(end: string, now = present()) {
  if (!end) return undefined
  const hours = (toDate(end).getTime() - now) / HOUR
  return { d: Math.floor(hours / 24), h: Math.floor(hours % 24) }
}
