import type { FairRow, FairTimes } from '@/api/records/post'
import { toDate } from '@/utils/common'

export const fairTabs = [
  { labels: '17', type: 1, what: '展' },
  { labels: '17', type: 2, what: '展' },
  { labels: '16', type: undefined, what: '会' },
] as const

/** "国外" stands for every region outside. */
export const ABROAD = '国外'

const DAY = 86_400_000

/** 1 or more while a time is still to come, 0 or less once it has passed. */
export const daysUntil = (time: string, now: number) => Math.floor((toDate(time).getTime() - now) / DAY) + 1

const isOpen = (from: string, to: string, now: number) => now >= toDate(from).getTime() && now <= toDate(to).getTime()

export interface FairNotes {
  /** "2026-03-05 至 03-08" */
  dates?: string
  /** What one can do about it now. */
  action?: string
  /** In how many days it opens. */
  opens?: { word: string; days: number }
  isOver?: boolean
}

export const datesOf = ({ kz_start_time, kz_end_time }: FairTimes) =>
  `${kz_start_time.slice(0, 10)} 至 ${kz_end_time.slice(5, 10)}`

/** What the row of a fair says besides its name and place. "会" marks a conference. */
export function fairNotes({ product }: FairRow, what: '展' | '会', now = Date.now()): FairNotes {
  const times = product?.zh_data
  if (!times) return {}
  const dates = datesOf(times)
  if (daysUntil(times.kz_end_time, now) <= 0) {
    return { dates, action: what === '展' ? '展会结束' : '会议结束', isOver: true }
  }
  if (isOpen(times.xg_start_time, times.xg_end_time, now)) {
    const days = daysUntil(times.kz_start_time, now)
    return {
      dates,
      action: what === '展' ? '参展报名' : '我要报名',
      opens: days > 0 ? { word: `距开${what}`, days } : undefined,
    }
  }
  return { dates, action: isOpen(times.bm_start_time, times.bm_end_time, now) ? '去看看' : undefined }
}
