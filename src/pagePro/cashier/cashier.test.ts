/*
 * Drives the cashier from the choice of a way to pay to the page that follows, against a simulated
 * server and phone. A test usually picks an order of user 1, opens the cashier with that order's
 * ids, and then changes prices, states or answers on the server while the page is open. The orders
 * and people it holds are the server's own records, so a payment can be read from them directly.
 * The later tests deal with lost answers, late answers and changed sums.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open, pageStack, systemBack, topPage } from '@/platform/pages/stack'
import { useVendors } from '@/platform/vendors'
import { changePrice } from '../../../sample/world/sales'
import { answered, arriveAt, createServer, openApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'

// Runs after failed tests too, so a faked clock can't leak into the next one.
afterEach(() => void vi.useRealTimers())

type Order = ReturnType<typeof createServer>['control']['world']['orders'][number]

const button = (name: string) => page.getByRole('button', { name, exact: true })
const way = (name: RegExp) => page.getByRole('radio', { name })

/** The cashier of the buyer's first order of a kind. */
async function openCashier(isKind: (order: Order) => boolean, query: (order: Order) => object, money?: string) {
  // The server is made before the app, so that the wallet is already changed when the page first
  // asks for it.
  const server = createServer()
  const { world } = server.control
  const person = world.people.get(1)!
  if (money) person.user.now_money = money
  // The first match counts, and a test that finds none breaks off at the query below.
  const order = world.orders.find((order) => order.uid === 1 && !order.is_del && isKind(order))!
  const { phone } = await openApp({
    path: `/pagePro/cashier/index?${new URLSearchParams({ ...query(order) })}`,
    user: 1,
    server,
  })
  return { ...server.control, phone, order, person }
}
/**
 * The query carries both the group and the single order, since the group is what gets paid.
 */
const openUnpaid = (money?: string) =>
  openCashier(
    ({ paid }) => paid === 0,
    ({ group_order_id, order_id }) => ({ id: group_order_id, id2: order_id }),
    money,
  )

/**
 * No way is chosen first, so the preselected WeChat payment is used. Its rejection leaves open
 * whether money was taken, and the message confirms that the cashier has noticed this before a
 * test goes on.
 */
async function payUnanswered() {
  useVendors({ wxpay: () => Promise.reject(new Error('timeout')) })
  await button('立即付款').click()
  await expect.element(page.getByText('没有收到支付结果，再次付款前会先核实')).toBeVisible()
}

test('every way to pay has its sign', async () => {
  await openUnpaid()
  await expect.element(way(/对公转账/)).toBeVisible()
  // Decoding rejects for a picture that can't be loaded, so a broken sign fails here. The filter
  // then finds signs that fell back to the substitute picture.
  const signs = [...document.querySelectorAll<HTMLImageElement>('.way img')]
  await Promise.all(signs.map((sign) => sign.decode()))
  expect(signs.filter(({ src }) => src.endsWith('missing.svg'))).toEqual([])
})

// The order costs 2412.00: 20.00 are there and 2392.00 are lacking. A top-up of 5000 makes
// 5020.00, and paying leaves 2608.00.
test('a wallet that holds too little is filled on the way', async () => {
  const { phone, order, person } = await openUnpaid('20.00')
  phone.answers.payment = 'confirm'
  await expect.element(page.getByText('当前余额¥20.00，还差¥2392.00，请先')).toBeVisible()
  await expect.element(way(/账户余额/)).not.toBeInTheDocument()

  await button('充值').click()
  await button('5000 元').click()
  await button('立即支付').click()
  await button('立即付款').last().click()
  await expect.element(page.getByText('恭喜您充值成功！')).toBeVisible()
  await arriveAt('pagePro/cashier/index')
  // The pages of the top-up must be gone from the stack again, or going back from the cashier
  // would lead into them.
  expect(pageStack()).toHaveLength(2)

  await way(/账户余额/).click()
  await button('立即付款').click()
  await arriveAt('pagePro/order/index')
  expect(pageStack()).toHaveLength(1)
  expect(order).toMatchObject({ paid: 1, pay_type: 0 })
  expect(person.user.now_money).toBe('2608.00')
})

test('a transfer is explained once, and goes on where its receipt is taken', async () => {
  const server = createServer()
  const { orders } = server.control.world
  const order = orders.find(({ uid, paid, is_del }) => uid === 1 && !paid && !is_del)!
  // Nothing else was ordered with it.
  order.group_order_id = 1
  await openApp({ path: `/pagePro/cashier/index?id=1&id2=${order.order_id}`, user: 1, server })
  const notice = page.getByRole('dialog', { name: '转账填写必读' })
  await way(/对公转账/).click()
  // Closed unread, it opens again.
  notice.element().parentElement!.click()
  await expect.element(notice).not.toBeInTheDocument()
  await way(/对公转账/).click()
  await button('我已了解').click()
  // Going to another way and back shows that the notice stays away once it has been acknowledged,
  // unlike after the mere closing above.
  await way(/支付宝/).click()
  await way(/对公转账/).click()
  await expect.element(notice).not.toBeInTheDocument()
  await button('立即付款').click()
  await arriveAt('pagePro/orderdetail/index')
  expect(topPage()!.query).toEqual({ order_id: String(order.order_id), payType: 'transfer' })
  expect(pageStack()).toHaveLength(2)
  // Choosing a transfer settles nothing yet; the order stays unpaid while the next page waits for
  // the receipt.
  expect(order.paid).toBe(0)
})

test('a transfer for several stores asks for what the cashier asked for, and pays all of them', async () => {
  const { order, phone, world } = await openUnpaid()
  const together = world.orders.filter(({ group_order_id }) => group_order_id === order.group_order_id)
  // Prices are texts, so they are converted before adding and brought back to two decimals to
  // match the heading.
  const sum = together.reduce((sum, { pay_price }) => sum + Number(pay_price), 0).toFixed(2)
  // With a single order the test would pass without showing anything about several.
  expect(together.length).toBeGreaterThan(1)
  await expect.element(page.getByText(`${together.length}笔订单一起付款`)).toBeVisible()
  await way(/对公转账/).click()
  await button('我已了解').click()
  await button('立即付款').click()
  await arriveAt('pagePro/corporatePayment/index')
  await expect.element(page.getByRole('heading', { name: '待付款', level: 2 })).toHaveTextContent(sum)

  phone.answers.permission = true
  phone.answers.files = [new File(['receipt'], 'receipt.png', { type: 'image/png' })]
  await button('上传转账回执').click()
  await arriveAt('pagePro/order/index')
  // A transfer with its receipt uploaded sets paid to 2, where the other ways set it to 1.
  expect(together.map(({ paid }) => paid)).toEqual(together.map(() => 2))
})

test('what was paid for a fair shows at once', async () => {
  const { phone, order } = await openCashier(
    ({ paid }) => paid === 0,
    ({ group_order_id }) => ({ id: group_order_id, pageType: 'zh' }),
  )
  phone.answers.payment = 'confirm'
  await way(/支付宝/).click()
  await button('立即付款').click()
  await arriveAt('pagePro/orderdetail/index')
  // This kind of cashier gets only the group's id, yet has to lead to the single order's own page
  // and not to the list.
  expect(topPage()!.query).toEqual({ order_id: String(order.order_id) })
  expect(order).toMatchObject({ paid: 1, pay_type: 4 })
})

/**
 * Status 10 alone isn't enough: the time for the balance must have begun as well, so orders whose
 * start is still ahead are passed over.
 */
const openBalance = (money?: string) =>
  openCashier(
    ({ status, presellOrder }) => status === 10 && new Date(presellOrder!.final_start_time).getTime() < Date.now(),
    ({ order_id }) => ({ id: order_id, pageType: 'presell' }),
    money,
  )

test('the balance of a presale is paid by itself', async () => {
  const { phone, order } = await openBalance('5184.00')
  phone.answers.payment = 'confirm'
  // The wallet holds 5184.00, less than the 6480.00 that the order shows in the end. That it can
  // be chosen proves that only the balance is asked for.
  await expect.element(way(/账户余额/)).toBeEnabled()
  await expect.element(way(/对公转账/)).not.toBeInTheDocument()
  await button('立即付款').click()
  await arriveAt('pagePro/order/index')
  expect(order).toMatchObject({ status: 0, pay_price: '6480.00' })
})

test('a balance that could not be paid in time is not taken for a payment whose result got lost', async () => {
  const { order } = await openBalance()
  await payUnanswered()
  // The status leaves 10 while the result is still unknown. Going to another page and back must
  // keep the warning about the missing result, since a balance that ran out of time is no proof of
  // payment.
  order.status = 11
  await open('/pageMine/setting/feedback/index')
  systemBack()
  await expect.element(page.getByText('还没有收到上次支付的结果')).toBeVisible()
})

test('nobody pays another sum than he has seen', async () => {
  const { order, world, person, phone } = await openUnpaid()
  const both = world.orders.filter(({ group_order_id }) => group_order_id === order.group_order_id)
  const money = Number(person.user.now_money)
  await way(/账户余额/).click()
  // The price is given in cents: 500_000 is 5000.00, and with 432.00 for the other order 5432.00
  // is due. The later 600_000 makes it 6432.00 in the same way.
  changePrice(both[0]!, 500_000, 0)
  await button('立即付款').click()
  await expect.element(page.getByText('应付金额有变化，请核对后再付款')).toBeVisible()
  await expect.element(page.getByText('¥5432.00').first()).toBeVisible()
  // The wallet is compared with its state before the tap, as the refusal must come before any
  // money is taken.
  expect(Number(person.user.now_money)).toBe(money)

  // Once more while the provider has the old sum on its screen.
  await way(/支付宝/).click()
  passSecond()
  await button('立即付款').click()
  // No answer is preset here, so the provider's sheet stays open and the price can change
  // underneath it.
  await expect.element(button('确认支付')).toBeVisible()
  changePrice(both[0]!, 600_000, 0)
  await button('确认支付').click()
  await expect.element(page.getByText('¥6432.00').first()).toBeVisible()
  expect(both.map(({ paid }) => paid)).toEqual([0, 0])

  passSecond()
  // From here the sheet confirms by itself, and with no further change of price the same way goes
  // through for both orders.
  phone.answers.payment = 'confirm'
  await button('立即付款').click()
  await arriveAt('pagePro/order/index')
  expect(both.map(({ paid }) => paid)).toEqual([1, 1])
})

test('who has left is not asked to pay, and stays where he is', async () => {
  const { order, fail, mend, phone } = await openUnpaid()
  // Each held request counts this object down, which is why it is reused: the first payment brings
  // it from 2 to 1, the second to 0. Polling the count tells when the request has reached the
  // server.
  const late = { path: '/api/order/pay', held: true, times: 2 }
  fail(late)
  await button('立即付款').click()
  await expect.poll(() => late.times).toBe(1)
  systemBack()
  mend()
  await answered()
  // The answer arrives after the user has left, and must not open the provider's payment sheet on
  // another page.
  expect(phone.shown.screens).toEqual([])

  fail(late)
  await open('/pagePro/cashier/index', { id: order.group_order_id, id2: order.order_id })
  await way(/账户余额/).click()
  await button('立即付款').click()
  await expect.poll(() => late.times).toBe(0)
  systemBack()
  await open('/pagePro/qiugou/qiugouList/index')
  mend()
  // A wallet needs no further consent, so this payment does succeed. The user hears of it, but is
  // not taken away from the page he has opened since.
  await expect.element(page.getByText('支付成功')).toBeVisible()
  expect(topPage()!.route).toBe('pagePro/qiugou/qiugouList/index')
})

test('an order that closes during a payment says so only when the payment fails', async () => {
  await openUnpaid()
  // Only these timers are faked, and they keep running with real time, so the waiting in the
  // assertions still works.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  await button('立即付款').click()
  const closed = page.getByText('订单已关闭')
  await expect.element(page.getByRole('dialog', { name: '微信支付' })).toBeVisible()
  // A whole day ahead is past the deadline. The order's closing must wait until the provider's
  // sheet is cancelled, because the payment could still succeed until then.
  vi.setSystemTime(Date.now() + 86_400_000)
  await expect.element(page.getByRole('timer')).toHaveTextContent('0天0时0分0秒')
  await expect.element(closed).not.toBeInTheDocument()
  await button('取消').click()
  await expect.element(closed).toBeVisible()
  await button('确定').click()
  await arriveAt('pages/index/index')
})

test('a payment whose answer got lost, or that outlived the app, is found and not made again', async () => {
  const { order, fail, person } = await openUnpaid()
  const money = Number(person.user.now_money)
  // The server carries out the payment but its answer never arrives, so order.paid turns 1 while
  // the page is still waiting.
  fail({ path: '/api/order/pay', times: 1, silent: true })
  await way(/账户余额/).click()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  await button('立即付款').click()
  await expect.poll(() => order.paid).toBe(1)
  // Skips the wait for an answer; the app then has to find out by itself that the order is paid.
  vi.advanceTimersByTime(10_000)
  await arriveAt('pagePro/order/index')
  expect(Number(person.user.now_money)).toBeLessThan(money)
})

test('who pays again after a lost answer hears that it was paid, not that nothing is due', async () => {
  const { order } = await openUnpaid()
  await payUnanswered()
  // The lost payment turns out to have succeeded, so the next tap must report that and not start
  // another one.
  order.paid = 1
  passSecond()
  await button('立即付款').click()
  await expect.element(page.getByText('已到账')).toBeVisible()
  await arriveAt('pagePro/order/index')
})
