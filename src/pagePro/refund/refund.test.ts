/*
 * Checks the refund arithmetic on its own, then drives the refund pages in a browser against a
 * sample server. A page test picks an order or refund of user 1 straight from the server's
 * `world`, opens the app at a path, clicks through it, and compares both what the page shows and
 * what the records hold. New applications are expected at the front of `world.refunds`, which is
 * why index 0 is read after submitting. Failures are arranged through `fail` before the click that
 * should meet them, and tests that depend on waiting replace the timers.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, pageStack } from '@/platform/pages/stack'
import { applyForRefund } from '../../../sample/world/refunds'
import { arriveAt, createServer, openApp, restartApp } from '../../../test/app'
import { isPrice, shareOf } from './amount'

afterEach(() => void vi.useRealTimers())

const ORDER = 'pagePro/orderdetail/index'
const REFUND = 'pagePro/refundDetail/index'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const amount = page.getByPlaceholder('请输入金额')

test.each([
  ['all of it', 3, '100.00'],
  ['two of three', 2, '66.67'],
  ['one of three', 1, '33.33'],
])('%s', (_, count, share) => {
  expect(shareOf('100.00', count, 3)).toBe(share)
})

// The empty string has its own row because Number('') is 0, which would otherwise pass as a free
// refund of '0.00'. '五元' becomes NaN, which is neither above nor equal to 0.
test.each([
  ['0.01', '5.00', true],
  ['0', '5.00', false],
  ['0', '0.00', true],
  ['', '0.00', false],
  ['-1', '5.00', false],
  ['五元', '5.00', false],
])('%j of %s can be asked for: %s', (price, total, can) => expect(isPrice(price, total)).toBe(can))

test('a part of the goods is applied for with its share of the money', async () => {
  const server = createServer()
  const { world } = server.control
  const order = world.orders.find(({ uid, status }) => uid === 1 && status === 1)!
  const { cost, postage, product_num, order_product_id } = order.orderProduct[0]!
  // The world keeps cents and the page shows yuan, hence the division by 100. Freight is left out
  // of the shared sum, so with every piece chosen the amount is cost less postage.
  const share = (count: number) => (((cost - postage) / 100 / product_num) * count).toFixed(2)
  await openApp({ path: `/${ORDER}?order_id=${order.order_id}`, user: 1, server })

  await button('退货退款').click()
  await expect.element(amount).toHaveValue(share(product_num))
  await button('减少').click()
  await expect.element(amount).toHaveValue(share(product_num - 1))
  await button('退货退款原因').click()
  await page.getByRole('radio', { name: '与描述不符' }).click()
  await button('确定').click()
  // A third decimal is not taken, so the field keeps the share it had. Too large a sum can be
  // typed, but submitting it only names the limit and puts the share back; nothing reaches the
  // server until the second click.
  await amount.fill('12.345')
  await expect.element(amount).toHaveValue(share(product_num - 1))
  await amount.fill('999999')
  await button('提交申请').click()
  await expect.element(page.getByText(`最多可退 ¥${share(product_num - 1)}`)).toBeVisible()
  await expect.element(amount).toHaveValue(share(product_num - 1))
  expect(world.refunds[0]).not.toMatchObject({ order_product_id })
  await button('提交申请').click()
  await expect.element(button('退款中 x 1')).toBeVisible()
  expect(world.refunds[0]).toMatchObject({
    order_product_id,
    refund_type: 2,
    refund_num: product_num - 1,
    refund_price: share(product_num - 1),
    refund_message: '与描述不符',
  })
})

test('one of several pieces is given back once, also when the app ends before the answer', async () => {
  const server = createServer()
  const { world, fail } = server.control
  const lines = world.orders.filter(({ uid }) => uid === 1).flatMap(({ orderProduct }) => orderProduct)
  const line = lines.find(({ product_num }) => product_num === 8)
  const { order_id, order_product_id, product_num } = line!
  const before = world.refunds.length
  const path = `/pagePro/refund/index?orderId=${order_id}&goodsId=${order_product_id}`
  const app = await openApp({ path, user: 1, server })
  await expect.element(amount).toBeVisible()
  // Starts from all 8 pieces, so seven clicks leave 1.
  for (let count = product_num; count > 1; count -= 1) await button('减少').click()
  // The server carries out this request but the page gets no answer, as the poll below shows by
  // counting one more refund. Submitting again after the restart must find that refund instead of
  // adding another.
  fail({ path: '/api/refund/apply', silent: true, times: 1 })
  await button('提交申请').click()
  await expect.poll(() => world.refunds.length).toBe(before + 1)

  await restartApp(app)
  await button('提交申请').click()
  await expect.element(page.getByText('提交成功')).toBeVisible()
  expect(world.refunds.length).toBe(before + 1)
  expect(world.refunds[0]).toMatchObject({ order_product_id, refund_num: 1 })
})

test('an application that never arrived is not proven by one for the same goods of another order', async () => {
  const server = createServer()
  const { world, fail } = server.control
  const order = world.orders.find(({ uid, status }) => uid === 1 && status === 1)!
  const [line] = order.orderProduct
  // Copies the order with the same goods under other ids, so only the order and line ids can tell
  // the two applications apart.
  const other = { ...order, order_id: 1, orderProduct: [{ ...line!, order_product_id: 2 }] }
  world.orders.push(other)
  const path = `/pagePro/refund/index?orderId=${order.order_id}&goodsId=${line!.order_product_id}`
  await openApp({ path, user: 1, server })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  fail({ path: '/api/refund/apply', http: 502, times: 1 })
  await button('提交申请').click()
  await expect.element(page.getByText('正在确认是否已提交...')).toBeVisible()
  const request = {
    num: line!.product_num,
    refund_price: '1',
    refund_type: '1',
    type: '1',
    ids: '2',
    refund_message: '',
    mark: '',
    pics: [],
  }
  // Puts the other order's refund at the front while the page is still confirming. If the page
  // took it for its own, the last check would find order_id 1 there.
  applyForRefund(world, other, other.orderProduct[0]!, request)
  await vi.advanceTimersByTimeAsync(40_000)
  await button('提交申请').click()
  await expect.poll(() => world.refunds[0]).toMatchObject({ order_id: order.order_id })
})

test('goods go back with a parcel, whatever the link says about the kind', async () => {
  const server = createServer()
  const refund = server.control.world.refunds.find(({ uid, status }) => uid === 1 && status === 1)!
  await openApp({ path: `/${REFUND}?refundOrderId=${refund.refund_order_id}&type=1`, user: 1, server })
  // The spaces, inner one included, are gone from the stored number: ' SQ 100 ' becomes 'SQ100'.
  await page.getByPlaceholder('请输入物流单号').fill(' SQ 100 ')
  await button('提交').click()
  await expect.element(page.getByText('请选择物流公司').last()).toBeVisible()
  expect(refund.status).toBe(1)
  await button('物流公司').click()
  await page.getByRole('radio', { name: '石桥快运' }).click()
  await button('确定').click()
  await button('提交').click()
  // This title exists only among the states of a return, so it shows that `type=1` in the link did
  // not decide the kind.
  await expect.element(page.getByText('等待卖家收货')).toBeVisible()
  expect(refund).toMatchObject({ status: 2, delivery_type: '石桥快运', delivery_id: 'SQ100' })
  await expect.element(button('取消申请')).not.toBeInTheDocument()
})

/** The page of a refund that waits for the seller, over that of its order. */
async function openWaiting() {
  const server = createServer()
  const { world } = server.control
  const refund = world.refunds.find(({ uid, status }) => uid === 1 && status === 0)!
  // Opened through the order, so that going back from the refund has a page to land on. `refund`
  // is the server's own record and shows later changes of status.
  await openApp({ path: `/${ORDER}?order_id=${refund.order_id}`, user: 1, server })
  await button('退款中 x 1').click()
  await expect.element(page.getByText('状态：退款申请中')).toBeVisible()
  return { ...server.control, refund }
}

test('a step that runs out of time leads to the next one', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  const { refund } = await openWaiting()
  // Moving the clock fires no timers, so it stops 2 seconds short of the deadline; advancing by 3
  // seconds then runs the countdown past it.
  vi.setSystemTime(refund.auto_refund_time * 1000 - 2000)
  vi.advanceTimersByTime(3000)
  await expect.element(page.getByText('状态：退款完成')).toBeVisible()
  await arriveAt(REFUND)
})

test('whoever leaves while a withdrawal is confirmed stays where they went', async () => {
  const { refund } = await openWaiting()
  await button('取消申请').click()
  await button('确定').click()
  await expect.element(page.getByText('取消成功')).toBeVisible()
  // Leaves while the success message still shows. A step back made by the page afterwards would
  // also take the order off the stack, which the last line rules out.
  back()
  await expect.element(button('退款申请')).toBeVisible()
  expect(refund.status).toBe(-2)
  await expect.element(page.getByText('取消成功')).not.toBeInTheDocument()
  expect(pageStack().map(({ route }) => route)).toEqual(['pages/index/index', ORDER])
})
