import type { FairRow } from '@/api/records/post'
import { present } from '@/platform/clock'
import { endOf } from '@/utils/dates'
import { CONFERENCE, TRADE_FAIR } from '../fair/kinds'
import { datesOf, daysToOpening, isWithin } from '../fair/times'

export const fairTabs = [
  { labels: TRADE_FAIR, isAbroad: false, what: '展' },
  { labels: TRADE_FAIR, isAbroad: true, what: '展' },
  { labels: CONFERENCE, isAbroad: false, what: '会' },
] as const

/** "国外" stands for every region outside. */
export const ABROAD = '国外'

interface FairNotes {
  /** "2026-03-05 至 03-08" */
  dates?: string
  /** What one can do about it now. */
  action?: string
  /** In how many days it opens. */
  opens?: { word: string; days: number }
  isOver?: boolean
}

/** What the row of a fair says besides its name and place. "会" marks a conference. */
export function fairNotes({ product }: FairRow, what: '展' | '会', now = present()): FairNotes {
  const times = product?.zh_data
  if (!times) return {}
  const dates = datesOf(times)
  if (endOf(times.kz_end_time) < now) {
    return { dates, action: what === '展' ? '展会结束' : '会议结束', isOver: true }
  }
  if (isWithin(now, times.xg_start_time, times.xg_end_time)) {
    const days = daysToOpening(times, now)
    return {
      dates,
      action: what === '展' ? '参展报名' : '我要报名',
      opens: days > 0 ? { word: `距开${what}`, days } : undefined,
    }
  }
  return { dates, action: isWithin(now, times.bm_start_time, times.bm_end_time) ? '去看看' : undefined }
}
