/*
 * Drives the order page in a running app against a simulated server and checks what the buyer sees
 * as an order changes. Each test picks an order by its state with `start`, which opens the list
 * and hands back `show`; only `show` puts the detail page on top. Whatever the page is to find,
 * such as a deadline, a failing request or the phone's answers, is mostly arranged between the
 * two. The orders are the server's own objects, so writing to one changes the next answer, and
 * reading one shows what the page has sent.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@/api/records/order'
import { back, open, topPage } from '@/platform/pages/stack'
import { toDate } from '@/utils/dates'
import { arriveAt, createServer, openApp } from '../../../test/app'

// Runs after a failed test too, so that a stopped or shifted clock can't leak into the next one.
afterEach(() => void vi.useRealTimers())

const button = (name: string) => page.getByRole('button', { name, exact: true })
const heading = (name: string) => page.getByRole('heading', { name })
/**
 * A locator searches only when it is used, so this one can be made before there is a dialog.
 */
const closed = page.getByRole('alertdialog').getByText('订单已关闭')

/** Opens one of the first user's orders, over the list of all. */
async function start(
  isWanted: (order: Omit<Order, 'merchant' | 'orderProduct' | 'refund_status'>) => boolean,
  server = createServer(),
) {
  // The first match wins. If none fits, `order` is undefined in spite of the `!`, and the test
  // breaks at its first use.
  const order = server.control.world.orders.find((order) => order.uid === 1 && isWanted(order))!
  const app = await openApp({ path: '/pagePro/order/index', user: 1, server })
  const show = () => open('/pagePro/orderdetail/index', { order_id: order.order_id })
  return { ...app, order, show }
}
const isAhead = (balance: Order['presellOrder']) => toDate(balance!.final_start_time).getTime() > Date.now()
/**
 * `cancel_unix` counts seconds, which `useOrder` multiplies by 1000. Rounding down puts the
 * deadline up to one second early, never late.
 */
const endIn = (seconds: number) => Math.floor(Date.now() / 1000) + seconds

test('an order that is not paid in time closes its page; other deadlines close none', async () => {
  // Only timeouts and the date are faked, and they still move with real time, so requests and
  // polling go on between the jumps.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  const { order, server, show } = await start(({ paid, is_del }) => paid === 0 && !is_del)
  order.cancel_unix = endIn(60)
  await show()
  await expect.element(heading('等待付款')).toBeVisible()
  await expect.element(button('立即付款').last()).toBeVisible()
  // The jump reaches the deadline: the countdown reads the order again, and the dialog comes
  // because the order was unpaid and is now cancelled.
  vi.advanceTimersByTime(60_000)
  await expect.element(closed).toBeVisible()
  await button('确定').click()
  await expect.poll(() => topPage()?.route).toBe('pagePro/order/index')

  const shipped = server.control.world.orders.find(({ uid, status }) => uid === 1 && status === 1)!
  shipped.cancel_unix = endIn(60)
  await open('/pagePro/orderdetail/index', { order_id: shipped.order_id })
  await expect.element(heading('已发货,待收货')).toBeVisible()
  await expect.element(page.getByText('卖家已发货')).toBeVisible()
  // Changed before the jump, so that the reading at the deadline finds the new state.
  shipped.status = 2
  vi.advanceTimersByTime(60_000)
  await expect.element(heading('已签收,待评价')).toBeVisible()
  // The new heading proves that the second reading is through; before that, a missing dialog would
  // prove nothing.
  await expect.element(closed).not.toBeInTheDocument()
})

test('only the server closes an order: not a clock that is set ahead, nor before it has answered', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  // How far the device runs ahead. The server subtracts it, so its own time doesn't jump when the
  // device's does.
  let ahead = 0
  const { order, server, show } = await start(
    ({ paid, is_del }) => paid === 0 && !is_del,
    createServer({ now: () => Date.now() - ahead }),
  )
  order.cancel_unix = endIn(300)
  await show()
  await expect.element(heading('等待付款')).toBeVisible()
  ahead = 600_000
  vi.setSystemTime(Date.now() + ahead)
  vi.advanceTimersByTime(3000)
  // By the device's clock the deadline passed five minutes ago. The timer must still count by the
  // server: 300 seconds less the 3 advanced leaves four minutes and some seconds.
  await expect.element(page.getByRole('timer')).toHaveTextContent(/^0天00时04分/)

  // The first reading at the deadline fails, so the dialog can only come from a later attempt.
  server.control.fail({ path: '/api/order/detail', http: 502, times: 1 })
  vi.advanceTimersByTime(300_000)
  await expect.element(closed).toBeVisible()
})

test('the balance of a presale can be paid as soon as it is due, by whoever waits for it', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  const { order, show } = await start(({ status, presellOrder }) => status === 10 && isAhead(presellOrder))
  // Thirty seconds before the balance opens; the jump of 60 seconds below ends thirty seconds
  // after it.
  vi.setSystemTime(toDate(order.presellOrder!.final_start_time).getTime() - 30_000)
  await show()
  await expect.element(page.getByText(/^尾款将在.*开启支付$/)).toBeVisible()
  await expect.element(button('立即付尾款')).not.toBeInTheDocument()
  vi.advanceTimersByTime(60_000)
  await expect.element(button('立即付尾款')).toBeVisible()
})

test('a cancelled order leaves its page, and the list knows', async () => {
  const { order, show } = await start(({ paid, is_del }) => paid === 0 && !is_del)
  await show()
  await button('取消订单').last().click()
  await button('确定').click()
  await arriveAt('pagePro/order/index')
  // No reason was picked in the dialog, so this is the one it sends unasked.
  expect(order).toMatchObject({ is_del: 1, quxiao_reason: '不想要了' })
  await expect.element(page.getByText('取消交易').first()).toBeVisible()
})

test('an order is read again when one comes back to it', async () => {
  const { order, server, show } = await start(({ paid, status, is_xvni }) => paid === 1 && status === 0 && !is_xvni)
  await show()
  await expect.element(heading('已付款,待发货')).toBeVisible()
  await open('/pages/version/index')
  // Shipped while another page covers the order, so only a new reading on return can show it.
  server.control.ship(order.order_id)
  back()
  await expect.element(heading('已发货,待收货')).toBeVisible()
})

test('a transfer without the account to which it goes says so, and fetches it again', async () => {
  const { server, show } = await start(({ paid }) => paid === 2)
  // The order itself loads; only the account's request fails, and just once, so that the reload
  // succeeds.
  server.control.fail({ path: '/api/order/duigong_config', http: 502, times: 1 })
  await show()
  await page.getByRole('button', { name: /重新加载/ }).click()
  await expect.element(page.getByText('汇款识别号：')).toBeVisible()
})

test('a rejected receipt is replaced', async () => {
  const { order, phone, show } = await start(({ duigong_aduit }) => duigong_aduit === 2)
  phone.answers.permission = true
  phone.answers.files = [new File(['receipt'], 'receipt.png', { type: 'image/png' })]
  await show()
  await button('重新上传').click()
  await expect.element(button('查看转账回执')).toBeVisible()
  // The pattern allows no comma: the new receipt has taken the old one's place and was not
  // appended to it.
  expect(order).toMatchObject({ duigong_aduit: 0, duigong_pingzheng: expect.stringMatching(/^[^,]+\.png$/) })
})

test('a ticket shows every pass that is complete', async () => {
  const { order, show } = await start(({ gz_list, hetong_url }) => gz_list.length === 2 && !hetong_url)
  // Two faulty passes lead the list. The one without a code is dropped before anything is fetched,
  // the other once its picture yields no code, so two of four remain.
  order.gz_list = [
    { ...order.gz_list[0]!, czs_name: '没有码', qrcode: '' },
    { ...order.gz_list[0]!, czs_name: '坏的码', qrcode: '/pictures/nothing' },
    ...order.gz_list,
  ]
  await show()
  const poster = page.getByRole('dialog', { name: '海报' })
  await expect.element(poster.getByText('陈小兵')).toBeVisible()
  expect(poster.element().querySelectorAll('article')).toHaveLength(2)
})

test('a pass whose code got lost on the way is told, and comes when it is asked for', async () => {
  const { server, show } = await start(({ gz_list, hetong_url }) => gz_list.length === 2 && !hetong_url)
  server.control.fail({ path: '/pictures/qr', http: 502, times: 1 })
  await show()
  await expect.element(page.getByText('部分进场码加载失败，请稍后再试')).toBeVisible()
  const poster = page.getByRole('dialog', { name: '海报' })
  expect(poster.element().querySelectorAll('article')).toHaveLength(1)
  // A click near the corner, beside the pass, closes the poster.
  await poster.click({ position: { x: 5, y: 5 } })
  // The code that arrived is still in the `codes` map of `usePasses`, so only the lost one is
  // fetched again.
  await button('进场码').click()
  await expect.poll(() => poster.query()?.querySelectorAll('article')).toHaveLength(2)
})
