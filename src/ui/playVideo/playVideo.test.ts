/*
 * Checks the size worked out for a video in a room of 375 by 800, and then the player itself with
 * one video that loads and one that fails.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'
import { placeVideo } from './placeVideo'

// Landscape: 1080 * 375 / 1920 = 210.9375 high. A square counts as not landscape, so it fills the
// height and becomes 800 wide, beyond the room.
test.for([
  ['landscape', { width: 1920, height: 1080 }, { width: 375, height: 210.9375 }],
  ['portrait', { width: 1080, height: 1920 }, { width: 450, height: 800 }],
  ['square', { width: 500, height: 500 }, { width: 800, height: 800 }],
  ['unknown', undefined, { width: 375, height: 800 }],
] as const)('a %s video', ([, video, size]) => {
  expect(placeVideo(video, { width: 375, height: 800 })).toEqual(size)
})

test('a video that cannot be measured takes the place of the one before', async () => {
  await openApp({ path: '/demo/index?show=Video' })
  const film = () => page.getByRole('dialog').element().querySelector('video')
  await page.getByRole('button', { name: '播放视频', exact: true }).click()
  await expect.poll(() => film()?.getAttribute('src')).toMatch(/^data:/)
  await page.getByRole('button', { name: '关闭' }).click()
  // Until the first dialog is gone, `film()` could still find its video.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await page.getByRole('button', { name: '无法播放的视频' }).click()
  await expect.element(page.getByText('视频播放失败')).toBeVisible()
  expect(film()?.getAttribute('src')).toBe('/missing.mp4')
})
