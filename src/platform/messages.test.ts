import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../test/app'
import { $showToast } from './messages'

test('a message stands in the middle, and with a mask it takes all taps but those on the bar', async () => {
  await openApp()
  void $showToast('提交成功', { mask: true })
  const notice = page.getByRole('status').filter({ hasText: '提交成功' })
  await expect.element(notice).toBeVisible()
  const { top, bottom } = notice.element().getBoundingClientRect()
  expect(Math.abs((top + bottom) / 2 - innerHeight / 2)).toBeLessThan(2)
  const isFree = (height: number) => !document.elementFromPoint(innerWidth / 2, height)?.closest('.cover')
  expect([20, 60, innerHeight - 20].map(isFree)).toEqual([true, false, false])
})
