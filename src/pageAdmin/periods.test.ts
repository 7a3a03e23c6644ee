/*
 * Computes periods at fixed moments and compares their first and last seconds, so that the results
 * don't depend on the day of the run. The rows cross the ends of months and years, and one falls
 * in a leap year.
 */
import { expect, test } from 'vitest'
import { timeOf, timeText } from '@/utils/dates'
import { periodOf, type PeriodType } from './periods'

/**
 * Periods count in seconds, the date helper in milliseconds.
 */
const text = (seconds: number) => timeText(seconds * 1000)

test.for<[PeriodType, now: string, start: string, stop: string, range?: [string, string]]>([
  ['today', '2026-03-10T15:00', '2026-03-10', '2026-03-10'],
  ['yesterday', '2026-03-01T00:00', '2026-02-28', '2026-02-28'],
  ['seven', '2026-03-10T15:00', '2026-03-04', '2026-03-10'],
  ['month', '2026-12-31T23:59', '2026-12-01', '2026-12-31'],
  ['month', '2028-02-05T08:00', '2028-02-01', '2028-02-29'],
  ['custom', '2026-03-10T15:00', '2026-03-10', '2026-03-10'],
  ['custom', '2026-03-10T15:00', '2025-12-30', '2026-01-02', ['2025-12-30', '2026-01-02']],
])('%s at %s', ([type, now, start, stop, range]) => {
  const period = periodOf(type, range, timeOf(now))
  expect([text(period.start), text(period.stop)]).toEqual([`${start} 00:00:00`, `${stop} 23:59:59`])
  expect(period.month).toBe(type === 'month' ? 1 : 0)
})
