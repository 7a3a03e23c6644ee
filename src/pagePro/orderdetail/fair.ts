import type { Order } from '@/api/records/order'
import { daysToOpening } from '@/components/fair/times'
import { firstOf, isSettled, stageOf } from '@/components/order/stage'
import { present } from '@/platform/clock'
import { daysBetween, startOfDay } from '@/utils/dates'

const fourDigits = (days: number) => String(days).padStart(4, '0')

/** How many days a fair is away, or has been open. */
export function fairDays(kz_start_time: string, now = present()) {
  const left = daysToOpening({ kz_start_time }, now)
  if (left) return { label: '距开展', days: fourDigits(left) }
  return { label: '已开展', days: fourDigits(Math.max(daysBetween(kz_start_time, startOfDay(now)), 0) + 1) }
}

/** "2025-05-20~2025-05-22" */
export const fairDates = (
  { kz_start_time, kz_end_time }: { kz_start_time: string; kz_end_time: string },
  joint: string,
) => kz_start_time.slice(0, 10) + joint + kz_end_time.slice(0, 10)

/** Whether a booth is the buyer's: it is sold once it is paid, or the receipt of a transfer is there. */
export const ownsBooth = (order: Order) =>
  Boolean(firstOf(order).czs_id) && (isSettled(order) || stageOf(order) === 'reviewing')

export interface Organiser {
  linker: string
  phone: string
  company: string
}
export interface StandKind {
  title1: string
  title2: string
  wpqd?: { value: string }[]
}

/** A list that the server keeps as JSON text; one that can't be read is empty. */
export function parseList<Entry>(text: string | undefined): Entry[] {
  try {
    const list: unknown = JSON.parse(text ?? '')
    return Array.isArray(list) ? (list as Entry[]) : []
  } catch {
    return []
  }
}
