/*
 * Checks what the row of a fair offers at a fixed moment. Hours relative to that moment become the
 * time texts of a record, from which `fairNotes` picks the action and the days to the opening. The
 * order of its checks matters: a fair that is over comes first, then the exhibitors' window, then
 * the visitors'.
 */
import { expect, test } from 'vitest'
import { timeOf, timeText } from '@/utils/dates'
import { fairNotes } from './fair'

const NOW = timeOf('2026-03-01 09:00')
const at = (hours: number) => timeText(NOW + hours * 3_600_000)

/** In hours from now: when it is open, and when exhibitors and visitors can register. */
type Hours = [from: number, to: number]

// Days are counted by nights: from 09:00, 36 hours lead to 21:00 tomorrow (1), 40 hours to 01:00
// the day after (2). One hour ahead crosses no night but still gives 1. A window that ends at 0 is
// still open.
test.for<
  [open: Hours, exhibitors: Hours, visitors: Hours, what: '展' | '会', action: string | undefined, days?: number]
>([
  [[36, 60], [-9, 9], [-9, 9], '展', '参展报名', 1],
  [[40, 60], [-9, 9], [-9, 9], '展', '参展报名', 2],
  [[1, 60], [-9, 0], [5, 9], '会', '我要报名', 1],
  [[-1, 60], [-9, 9], [-9, 9], '展', '参展报名'],
  [[36, 60], [-9, -1], [-9, 9], '展', '去看看'],
  [[36, 60], [1, 2], [1, 2], '会', undefined],
  [[-60, -1], [-90, -70], [-90, -1], '展', '展会结束'],
  [[-60, -1], [-90, 9], [-90, -1], '会', '会议结束'],
])('open %o, exhibitors %o, visitors %o: %s %s', ([open, exhibitors, visitors, what, action, days]) => {
  const zh_data = {
    kz_start_time: at(open[0]),
    kz_end_time: at(open[1]),
    xg_start_time: at(exhibitors[0]),
    xg_end_time: at(exhibitors[1]),
    bm_start_time: at(visitors[0]),
    bm_end_time: at(visitors[1]),
  }
  const product = { kz_time: '2026-03', butie_rate: 0, send_region: '', zh_data }
  const notes = fairNotes({ product_id: 1, image: '', store_name: '', sales: 0, product }, what, NOW)
  expect(notes.action).toBe(action)
  expect(notes.opens?.days).toBe(days)
})
