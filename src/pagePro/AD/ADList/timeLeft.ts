import { present } from '@/platform/clock'
import { toDate } from '@/utils/dates'

const HOUR = 3_600_000

/** How long an advertisement still runs, whose last day this is; nothing once that is over. */
export function timeLeft(lastDay: string, now = present()) {
  const hours = (toDate(`${lastDay} 23:59:59`).getTime() - now) / HOUR
  if (!(hours >= 0)) return undefined
  const days = Math.floor(hours / 24)
  return days ? `${days}天` : `${Math.max(Math.floor(hours), 1)}小时`
}
