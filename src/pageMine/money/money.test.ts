/*
 * Covers topping up the wallet and reading its movements. The table tests the amount check alone,
 * then one test pays through the app and looks for the sum in the account, and the last one
 * switches between the lists and their directions.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pageStack } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'
import { topUpPrice } from './moneyPay/amount'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name, exact: true })

// Valid amounts are filled up to two decimals. What `topUpFault` objects to gives undefined, so
// "." never gets as far as becoming NaN.
test.each([
  ['88', '88.00'],
  ['0.5', '0.50'],
  ['', undefined],
  ['.', undefined],
  ['0.00', undefined],
  ['9999999999', undefined],
])('typing "%s" tops up %s', (typed, price) => {
  expect(topUpPrice(typed)).toBe(price)
})

test('a top-up shows in the account and among its movements', async () => {
  const { phone } = await openApp({ path: '/pageMine/money/moneyPay/index', user: 1 })
  phone.answers.payment = 'confirm'
  await button('立即支付').click()
  await expect.element(page.getByText('充值金额不能小于0')).toBeVisible()

  await button('500 元').click()
  // An amount typed by hand has to release the preset chosen before it.
  await page.getByPlaceholder('金额').fill('49.5')
  await expect.element(button('500 元')).toHaveAttribute('aria-pressed', 'false')
  await button('立即支付').click()
  await page.getByRole('radio', { name: '支付宝' }).click()
  await button('立即付款').click()
  await arriveAt('pageMine/money/moneyDetail/index')
  await expect.element(page.getByText('+49.50')).toBeVisible()

  await button('账户充值').click()
  await arriveAt('pageMine/money/moneyPay/index')
  // Going from top-up to account and back must not pile up pages; pushing each visit would leave
  // at least three.
  expect(pageStack()).toHaveLength(2)
  await expect.element(page.getByText('8700.00')).toBeVisible()
})

test('each tab begins with both directions', async () => {
  await openApp({ path: '/pageMine/money/moneyDetail/index', user: 1 })
  const list = page.getByRole('tabpanel').first()
  await tab('收入').click()
  await expect.element(list).not.toHaveTextContent('-502.00')
  await expect.element(list).toHaveTextContent('+420.00')

  await tab('充值记录').click()
  await expect.element(tab('收入')).not.toBeInTheDocument()
  // Changing tabs resets the direction to the first. The list was left holding income only, so it
  // has to load again before -502.00 can reappear.
  await tab('账单明细').click()
  await expect.element(tab('全部')).toHaveAttribute('aria-selected', 'true')
  await expect.element(list).toHaveTextContent('-502.00')
})
