/*
 * Checks how a rest of time splits into figures, and that a countdown whose end comes under
 * another page tells of it only on return. The clock is faked, so seconds pass by command.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { shownNotice } from '@/platform/messages'
import { back, open } from '@/platform/pages/stack'
import { openApp } from '../../test/app'
import { splitRest } from './countdown'

const SECOND = 1000
const DAY = 86_400 * SECOND

afterEach(() => vi.useRealTimers())

// 59,001 ms round up to 60 s, hence one minute and no seconds. Without days, 86,400 + 3,661 s make
// 25 hours.
test.for([
  [DAY + 3_661_000, true, '1 01 01 01'],
  [DAY + 3_661_000, false, '0 25 01 01'],
  [59_001, true, '0 00 01 00'],
  [-5, true, '0 00 00 00'],
] as const)('%i ms, days apart: %s', ([rest, withDays, text]) => {
  expect(Object.values(splitRest(rest, withDays)).join(' ')).toBe(text)
})

test('a countdown rests under another page, and tells of its end when the user is back', async () => {
  // The faked clock also runs on with real time, so the figures below are matched as ranges.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  await openApp({ path: '/demo/index?show=Countdown' })
  const tenSeconds = page.getByText('请在').nth(1)
  await expect.element(tenSeconds).toHaveTextContent(/分(10|09)秒/)
  vi.advanceTimersByTime(3 * SECOND)
  await expect.element(tenSeconds).toHaveTextContent(/分0[5-7]秒/)

  await open('/pageMine/userAgree/index')
  vi.advanceTimersByTime(10 * SECOND)
  expect(shownNotice()?.title).not.toBe('订单已关闭')
  back()
  await expect.element(page.getByText('订单已关闭')).toBeVisible()
  await expect.element(tenSeconds).toHaveTextContent('0天0时0分0秒')
})
