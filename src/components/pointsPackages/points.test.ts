/*
 * Follows a top-up through the whole app: a refused amount, a valid one that opens the cashier,
 * and the payment that returns to the page with more points.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../test/app'

test('an own amount leads to the cashier, and the points that come back show', async () => {
  const { server, phone } = await openApp({ path: '/demo/index?show=Points', user: 1 })
  const buy = page.getByRole('button', { name: '立即充值' })
  const amount = page.getByRole('textbox', { name: '金额' })
  await amount.fill('abc')
  await buy.click()
  await expect.element(page.getByText('充值金额不能小于0')).toBeVisible()

  await amount.fill('0.7')
  await buy.click()
  await arriveAt('pageMine/integral/integralCashier/index')
  expect(topPage()!.query).toMatchObject({ id: '6', price: '0.7', integral: '7' })

  const { user } = server.control.world.people.get(1)!
  // Kept as a number before the payment, so that the sum below doesn't depend on later changes to
  // the user.
  const before = user.integral
  phone.answers.payment = 'confirm'
  await page.getByRole('button', { name: '立即付款' }).click()
  await arriveAt('demo/index')
  // Polled, because the store may catch up only after the page has arrived.
  await expect.poll(() => useStore().userInfo.integral).toBe(before + 7)
})
