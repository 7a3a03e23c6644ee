/*
 * Checks how later flash sale rounds announce themselves, and how the page moves from one round to
 * the next. The page tests set a fake clock before the app opens, so its countdown runs on that
 * clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { timeOf } from '@/utils/dates'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { beginning } from './rounds'

afterEach(() => void vi.useRealTimers())

const HOUR = 3_600_000
const PATH = '/pagePro/seckilllist/index'
const tab = (name: string | RegExp) => page.getByRole('tab', { name })
const goods = (name: RegExp) => page.getByRole('button', { name })

function setClock(time: string) {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  vi.setSystemTime(timeOf(`2027-01-05 ${time}`))
}

// From 10:00 on the 5th, 30 hours lead to 16:00 on the 6th, one day on, and 60 to 22:00 on the
// 7th, two days on.
test.for([
  [-1, '即将开始'],
  [5, '即将开始'],
  [30, '明天开抢'],
  [60, '2天后开抢'],
] as const)('a round that ends in %i hours reads %s', ([hours, text]) => {
  const now = timeOf('2027-01-05T10:00')
  expect(beginning({ stop: (now + hours * HOUR) / 1000 }, now)).toBe(text)
})

test('goods of the next round can be bought once the present one has ended', async () => {
  setClock('11:59:50')
  await openApp({ path: PATH })
  await expect.element(goods(/缠绕膜.*马上抢/)).toBeEnabled()
  await tab('12:00-14:00 即将开始').click()
  await expect.element(goods(/白色母.*待开始/)).toBeDisabled()
  // Ten seconds from 11:59:50 reach noon exactly, the end of the first round.
  vi.advanceTimersByTime(10_000)
  await expect.element(page.getByRole('alertdialog').getByText('活动已结束')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  // It is still the chosen one, though it comes first by now.
  await expect.element(tab(/^12:00-14:00 距结束 0[12]:/)).toHaveAttribute('aria-selected', 'true')
  await goods(/白色母.*马上抢/).click()
  await arriveAt('pagePro/detail/index')
  expect(topPage()!.query).toEqual({ id: '21731', type: '1', product_id: '21731' })
})

test('a phone whose clock is ahead shows the round that the server has', async () => {
  setClock('12:10')
  // The server's clock reads 11:10, so 50 minutes remain; by the phone's 12:10 this round would be
  // over.
  await openApp({ path: PATH, server: createServer({ now: () => Date.now() - HOUR }) })
  await expect.element(tab(/^10:00-12:00 距结束 00:(50|49):/)).toBeVisible()
})
