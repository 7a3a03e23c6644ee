/*
 * Follows the advertisement at the start: it closes after five seconds or when skipped, and holds
 * back the red envelope until then. Faked time lets the tests stop just before and just after the
 * moment it closes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pageStack } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'

// Only time-outs and the date are faked; intervals and animation frames go on in real time.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }))
afterEach(() => void vi.useRealTimers())

/**
 * The second part of a route serves as its short name: "pages/shop/index" becomes "shop".
 */
const routes = () => pageStack().map(({ route }) => route.split('/')[1])

async function openSplash(prepare?: (control: ReturnType<typeof createServer>['control']) => void) {
  const server = createServer()
  server.control.showSplash()
  // Has to happen before the app opens, so that it meets the prepared server from its first
  // request.
  prepare?.(server.control)
  await openApp({ server })
  await expect.poll(() => routes()).toContain('SplashAd')
}

test('the advertisement leaves by itself after five seconds', async () => {
  await openSplash()
  await vi.advanceTimersByTimeAsync(4900)
  expect(routes()).toEqual(['index', 'SplashAd'])
  await vi.advanceTimersByTimeAsync(100)
  expect(routes()).toEqual(['index'])
})

test('once skipped, it closes no other page later', async () => {
  await openSplash()
  await vi.advanceTimersByTimeAsync(2000)
  await page.getByRole('button', { name: '跳过 3s' }).click()
  await page.getByRole('tab', { name: '商城' }).click()
  await arriveAt('pages/shop/index')
  // Well past the five seconds: a timer left running after the skip would close the shop page.
  await vi.advanceTimersByTimeAsync(10_000)
  expect(routes()).toEqual(['shop'])
})

test('the red envelope waits until it has gone', async () => {
  await openSplash(({ startRedEnvelope }) => startRedEnvelope())
  await vi.advanceTimersByTimeAsync(4900)
  expect(routes()).toEqual(['index', 'SplashAd'])
  await vi.advanceTimersByTimeAsync(100)
  await expect.poll(() => routes()).toEqual(['index', 'red-envelope'])
})
