/*
 * Tests the red envelope: claiming it, failures on the way, and the automatic move to the wallet.
 * The claim tests let the app open the envelope by itself at the start, while the timing test
 * opens it directly with a sum already won and moves a fake clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open, systemBack, topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'

const ENVELOPE = 'pages/red-envelope/index'
const CLAIM = '/api/user/get_hongbao'
const claim = page.getByRole('button', { name: '開' })
const won = page.getByText('恭喜您获得')

async function openEnvelope() {
  const server = createServer()
  // Must come before the app starts, since the envelope is expected without any tap.
  server.control.startRedEnvelope('8.88')
  await openApp({ server, user: 1 })
  await arriveAt(ENVELOPE)
  return server.control
}

// Runs after a failed test too, so fake timers don't leak into the next one.
afterEach(() => void vi.useRealTimers())

test('a claim that fails shows no win', async () => {
  const control = await openEnvelope()
  control.fail({ path: CLAIM, times: 1, status: 400, message: '稍后再试' })
  await claim.click()
  await expect.element(page.getByText('稍后再试')).toBeVisible()
  await expect.element(claim).toBeVisible()
  // Looks at once, without waiting: the failure is already on screen, and no win may stand beside
  // it.
  expect(won.query()).toBeNull()
  await claim.click()
  await expect.element(page.getByText('8.88')).toBeVisible()
})

test('a win whose answer was lost is found again', async () => {
  const control = await openEnvelope()
  // The server already counts user 1 as having claimed, as after a lost answer. The tap must still
  // show the sum.
  control.world.settings.redEnvelope!.claimed.add(1)
  await claim.click()
  await expect.element(page.getByText('8.88')).toBeVisible()
})

test('the wallet follows after 19 seconds, but not while the user shares, or once he has closed the page', async () => {
  // Only these are faked; other timers and animation frames keep running.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  await openApp({ user: 1 })
  await open(`/${ENVELOPE}`, { money: 5 })
  await expect.element(page.getByText('20秒后')).toBeVisible()
  // 18,900 ms is just short of the limit, and the next 100 ms complete the 19,000.
  await vi.advanceTimersByTimeAsync(18_900)
  expect(topPage()!.route).toBe(ENVELOPE)
  await vi.advanceTimersByTimeAsync(100)
  await arriveAt('pageMine/money/moneyDetail/index')

  await openApp({ user: 1 })
  await open(`/${ENVELOPE}`, { money: 5 })
  await page.getByRole('button', { name: '分享给朋友' }).click()
  await expect.element(page.getByRole('dialog', { name: '分享给好友' })).toBeVisible()
  // Well past the 19 seconds, yet the open share dialog holds the page.
  await vi.advanceTimersByTimeAsync(30_000)
  expect(topPage()!.route).toBe(ENVELOPE)
  // Closes only the dialog; the envelope is still there to be closed by its own button.
  systemBack()
  await page.getByRole('button', { name: '关闭' }).click()
  await vi.advanceTimersByTimeAsync(19_000)
  expect(topPage()!.route).toBe('pages/index/index')
})
