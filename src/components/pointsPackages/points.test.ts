import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refreshUser } from '@/store/session'
import { back, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'

test('an own amount leads to the cashier, and the points that come back show', async () => {
  const { server } = await openApp({ path: '/demo/index?show=Points', user: 1 })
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
  user.integral += 7
  back()
  await refreshUser()
  await expect.element(page.getByText(String(user.integral)).first()).toBeVisible()
})
