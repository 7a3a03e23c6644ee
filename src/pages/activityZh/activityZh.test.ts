/*
 * Opens a topic and checks that playing its film puts a single video on the page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

test('the film of a topic plays once, though its slide has a copy', async () => {
  await openApp({ path: '/pages/activityZh/index?id=1064' })
  await page.getByRole('button', { name: '播放视频' }).first().click()
  const films = () => topPage()!.frame!.querySelectorAll('video').length
  // Waits for the first film to appear; the exact count after it would notice a second one in the
  // copied slide.
  await expect.poll(films).toBeGreaterThan(0)
  expect(films()).toBe(1)
})
