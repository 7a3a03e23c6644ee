/*
 * Drives the back control through a stack of two pages that show the same thing, then once more
 * from the lower one, which has nothing beneath it and so must lead home.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { open, relaunch, topPage } from '@/platform/pages/stack'
import { openApp } from '../../test/app'

test('the back control leads to the page below, and home where there is none', async () => {
  await openApp()
  await relaunch('/demo/index', { show: 'Countdown' })
  await open('/demo/index', { show: 'Countdown' })
  const back = page.getByRole('button', { name: '返回' })
  await back.click()
  expect(topPage()).toMatchObject({ route: 'demo/index' })
  await back.click()
  await expect.poll(() => topPage()?.route).toBe('pages/index/index')
})
