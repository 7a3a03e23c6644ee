/*
 * Follows an invoice application from the user's side: an issued one can only be downloaded, an
 * open one can change its address or be withdrawn. The order list stays open beneath throughout,
 * and its buttons are counted before and after to show that it learns of the withdrawal.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'

const button = (name: string | RegExp) => page.getByRole('button', { name })
const application = (name: string) => page.getByRole('article').filter({ hasText: name }).getByRole('button').first()

test('an invoice goes to another address or is withdrawn while it is not issued', async () => {
  const { server, phone } = await openApp({ path: '/pagePro/order/index', user: 1 })
  const { orders } = server.control.world
  const order = orders.find(({ receipt, received }) => receipt && !received)!
  const withoutInvoice = () => button('更多').elements().length
  // Counting earlier, before the ten orders are there, would make `before` too small.
  await expect.poll(() => topPage()!.frame!.querySelectorAll('[role=tabpanel]:not([inert]) article').length).toBe(10)
  const before = withoutInvoice()
  await open('/pageMine/invoiceRecord/index')
  const name = order.orderProduct[0]!.cart_info.product.store_name

  await application('干燥机').click()
  await expect.element(button('下载发票')).toBeVisible()
  // `query()` looks once without waiting, so it must come after the download button has appeared.
  expect(button('取消开票').query()).toBeNull()
  expect(button('修改邮箱').query()).toBeNull()
  phone.answers.back = true
  await button('下载发票').click()
  await expect.poll(() => phone.shown.screens.at(-1)).toMatchObject({ name: '文档查看器' })
  back()

  await application(name).click()
  await button('修改邮箱').click()
  const field = page.getByRole('textbox', { name: '邮箱' })
  await field.fill('nowhere')
  await button('保存').click()
  await expect.element(page.getByText('请填写正确的邮箱')).toBeVisible()
  // A refused address stays in the field to be corrected.
  await expect.element(field).toHaveValue('nowhere')
  await field.fill('kuaiji@jianguo.example')
  await button('保存').click()
  await expect.element(page.getByText('kuaiji@jianguo.example')).toBeVisible()

  await button('取消开票').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await arriveAt('pageMine/invoiceRecord/index')
  // Looks at the top page only, since the order list beneath may hold the same product name.
  await expect.poll(() => topPage()!.frame!.textContent).not.toContain(name)
  expect(order.receipt).toBeUndefined()
  back()
  await expect.poll(withoutInvoice).toBe(before + 1)
})
