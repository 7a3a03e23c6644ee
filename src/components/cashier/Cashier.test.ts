/*
 * Checks the cashier from the choice of a provider to the result: payments that succeed, are
 * cancelled, fail or go unheard, and the ways to leave. useVendors replaces the providers' payment
 * functions, so a test decides how and when a payment ends. The last test goes further and pays on
 * the test server, where the end of a membership shows whether money was taken.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open, systemBack, topPage } from '@/platform/pages/stack'
import { readStored } from '@/platform/storage'
import { Cancelled, PhoneError, useVendors } from '@/platform/vendors'
import { arriveAt, openApp, restartApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('pays the way that was chosen, and again after a cancelled payment', async () => {
  await openApp({ path: '/demo/index?show=Cashier' })
  // The first payment is cancelled and later ones succeed, so the same cashier has to allow a
  // second try.
  const alipay = vi.fn().mockRejectedValueOnce(new Cancelled('用户取消支付')).mockResolvedValue(undefined)
  useVendors({ alipay })
  await page.getByRole('radio', { name: '支付宝' }).click()
  await button('立即付款').click()
  await expect.element(page.getByText('取消支付')).toBeVisible()
  passSecond()
  await button('立即付款').click()
  await expect.element(page.getByText('支付成功')).toBeVisible()
  expect(alipay).toHaveBeenLastCalledWith('total_amount=12800.50')
})

// An error from the provider is a definite failure and is shown with its reason. Any other error
// leaves open whether money has moved, so the user is told of a check before the next payment.
test.each([
  [new PhoneError('付款账户余额不足'), '支付失败：付款账户余额不足'],
  [new Error('timeout'), '没有收到支付结果，再次付款前会先核实'],
])('%s is no cancellation', async (error, said) => {
  await openApp({ path: '/demo/index?show=Cashier' })
  useVendors({ wxpay: () => Promise.reject(error) })
  await button('立即付款').click()
  await expect.element(page.getByText(said)).toBeVisible()
})

test('who pays sees the result, whatever the back key does meanwhile', async () => {
  await openApp()
  // Does nothing until the provider is called and puts its resolve here. The wait for that call
  // below therefore has to come before confirm.
  let confirm = () => {}
  const wxpay = vi.fn(() => new Promise<void>((resolve) => (confirm = resolve)))
  // A provider that is undefined is not offered at all.
  useVendors({ wxpay, alipay: undefined })
  await open('/demo/index', { show: 'Cashier' })
  await expect.element(page.getByRole('radio', { name: '微信支付' })).toBeVisible()
  await expect.element(page.getByRole('radio', { name: '支付宝' })).not.toBeInTheDocument()
  await button('立即付款').click()
  await expect.poll(() => wxpay.mock.calls.length).toBe(1)
  // The app was opened on its first page, so there is a page to go back to, and staying proves
  // that the key is held off during a payment.
  systemBack()
  expect(topPage()?.route).toBe('demo/index')
  confirm()
  await expect.element(page.getByText('支付成功')).toBeVisible()
})

test('only who says so leaves the cashier', async () => {
  await openApp({ path: '/demo/index?show=Cashier' })
  const leaving = page.getByRole('dialog', { name: '确认离开收银台吗？' })
  await expect.element(button('立即付款')).toBeVisible()
  const back = button('返回').last()
  await back.click()
  await button('继续支付').click()
  await expect.element(leaving).not.toBeInTheDocument()
  await back.click()
  await expect.element(leaving).toBeVisible()
  // With the question open, the back key closes just the question and counts as staying.
  systemBack()
  await expect.element(leaving).not.toBeInTheDocument()
  expect(topPage()?.route).toBe('demo/index')
  await back.click()
  await button('确认离开').click()
  expect(topPage()?.route).toBe('pages/index/index')
})

test('a payment whose result never came leads on when it is found, but not who wants to pay anew', async () => {
  let app = await openApp({ user: 2 })
  const { people } = app.server.control.world
  // Read from the server's world at each call, as a payment moves this date.
  const ends = () => people.get(2)!.user.msvip_z_endtime
  async function payUnheard() {
    await open('/pageMine/storecashier/index', { id: 1062, price: 1 })
    const before = ends()
    app.phone.answers.payment = 'confirm'
    // The server carries out the payment but its answer is lost, once. The membership's end moves
    // while the app still waits.
    app.server.control.fail({ path: '/sample/pay', silent: true, times: 1 })
    await button('立即付款').click()
    await expect.poll(ends).not.toBe(before)
  }
  await payUnheard()
  const paidUntil = ends()
  app = await restartApp(app)
  await expect.element(page.getByText('已到账')).toBeVisible()
  await arriveAt('pageMine/storeApplyHint/index')
  // The same end as before the restart: the payment was found again, not made twice.
  expect(ends()).toBe(paidUntil)

  await payUnheard()
  // Carries over just the note of the request under way, so the app opens on its first page and
  // the user goes to the cashier himself. There he is told that the last payment arrived, but
  // stays and can pay anew.
  await openApp({ user: 2, server: app.server, stored: { beingSent: readStored('beingSent') } })
  await open('/pageMine/storecashier/index', { id: 1062, price: 1 })
  await expect.element(page.getByText('上次支付已到账')).toBeVisible()
  expect(topPage()?.route).toBe('pageMine/storecashier/index')
  await expect.element(button('立即付款')).toBeVisible()
})
