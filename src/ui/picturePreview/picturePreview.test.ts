/*
 * Checks that a picture which fails to load is not requested again.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'
import { previewPictures } from '.'

test('a picture that can not be had is asked for once, and said to be missing', async () => {
  await openApp()
  const failed = vi.fn()
  // Error events of pictures don't bubble; only capturing lets the document see them.
  document.addEventListener('error', failed, { capture: true })
  previewPictures(['/storage/none'])
  await expect.element(page.getByText('图片加载失败')).toBeVisible()
  // Leaves time for a second failure.
  await new Promise((resolve) => setTimeout(resolve, 300))
  document.removeEventListener('error', failed, { capture: true })
  expect(failed).toHaveBeenCalledOnce()
})
