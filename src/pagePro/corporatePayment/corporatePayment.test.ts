/*
 * Checks payment by bank transfer, where the user uploads a receipt and the seller confirms it
 * later. The tests begin with an unpaid order, and set the phone's answers before they press the
 * upload button. Failures are staged on the server: a refusal, an answer that never comes, and a
 * sum that changes under the user's eyes. What counts in the end is the order as the server holds
 * it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { changePrice } from '../../../sample/world/sales'
import { arriveAt, createServer, openApp, restartApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'

const button = (name: string) => page.getByRole('button', { name, exact: true })

async function openTransfer() {
  const server = createServer()
  // Takes an order of user 1 that is neither paid nor deleted. It is the server's own object, so a
  // test can read from it later what the requests have changed.
  const order = server.control.world.orders.find(({ uid, paid, is_del }) => uid === 1 && !paid && !is_del)!
  const app = await openApp({
    path: `/pagePro/corporatePayment/index?order_id=${order.group_order_id}`,
    user: 1,
    server,
  })
  return { ...server.control, app, phone: app.phone, order }
}

test('receipts pay the order, also those of an earlier try', async () => {
  const { phone, order, fail } = await openTransfer()
  phone.answers.permission = true
  phone.answers.files = [new File(['receipt'], 'receipt.png', { type: 'image/png' })]
  // Refuses the payment once, after a receipt has been chosen. The second try must send that
  // receipt along with the new one, which makes two in the order's list.
  fail({ path: '/api/order/pay', times: 1, status: 400, message: '请稍后再试' })
  await button('上传转账回执').click()
  await expect.element(page.getByText('请稍后再试')).toBeVisible()
  passSecond()
  await button('上传转账回执').click()
  await expect.element(page.getByText('提交成功，请等待商家核实')).toBeVisible()
  await arriveAt('pagePro/order/index')
  expect(order.paid).toBe(2)
  expect(order.duigong_pingzheng.split(',')).toHaveLength(2)
})

test('a receipt that got no answer before the app ended has arrived', async () => {
  const { app, phone, order, fail } = await openTransfer()
  phone.answers.permission = true
  phone.answers.files = [new File(['receipt'], 'receipt.png', { type: 'image/png' })]
  fail({ path: '/api/order/pay', times: 1, silent: true })
  await button('上传转账回执').click()
  // The server must have taken the receipt before the app ends; otherwise the restart would find
  // an order that is still unpaid.
  await expect.poll(() => order.paid).toBe(2)
  await restartApp(app)
  await expect.element(page.getByText('提交成功，等待商家核实')).toBeVisible()
  await arriveAt('pagePro/order/index')
})

test('no receipt is taken for another sum than was shown', async () => {
  const { phone, order } = await openTransfer()
  phone.answers.permission = true
  phone.answers.files = [new File(['receipt'], 'receipt.png', { type: 'image/png' })]
  // The page has to show the old sum before the price changes, or there would be no difference to
  // notice.
  await expect.element(button('上传转账回执')).toBeVisible()
  changePrice(order, 150_000_000, 0)
  await button('上传转账回执').click()
  await expect.element(page.getByText('应付金额有变化，请核对后再付款')).toBeVisible()
  // The refusal must leave the order unpaid on the server, whatever the page says.
  expect(order.paid).toBe(0)
})

test('an order is cancelled for the first reason unless another is chosen', async () => {
  const { order } = await openTransfer()
  await button('取消订单').click()
  await button('确定').click()
  await expect.element(page.getByText('取消成功')).toBeVisible()
  await arriveAt('pagePro/order/index')
  expect(order).toMatchObject({ is_del: 1, quxiao_reason: '不想要了' })
})
