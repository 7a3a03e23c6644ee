/*
 * Runs the whole app on a demo page and goes through one round of picking a coupon: open, choose,
 * confirm, open again.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

test('answers with the coupon chosen, and keeps the choice for the next time', async () => {
  await openApp({ path: '/demo/index?show=FormRow' })
  const open = page.getByRole('button', { name: '平台优惠券' })
  const coupon = (name: string) => page.getByRole('radio', { name })
  await open.click()
  await expect.element(coupon('通用券')).toHaveAttribute('aria-checked', 'true')
  // The order doesn't reach its least amount.
  await expect.element(coupon('整机抵用券')).not.toBeInTheDocument()
  await coupon('跨店满减').click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('选择了 14')).toBeVisible()
  // Only a second opening shows that the choice was kept: without that, 通用券 would be checked as at
  // first.
  await open.click()
  await expect.element(coupon('跨店满减')).toHaveAttribute('aria-checked', 'true')
})
