/*
 * Drives the list of orders in the browser: taking delivery, cancelling, asking for an invoice,
 * searching, and renewing rows that have changed elsewhere. The function start opens the page for
 * user 1 and finds an order in the server's world that suits the test. That order is the server's
 * own object, so a test can alter it as if by another hand, or read from it what the page's
 * requests have done. After such an alteration, tellChange or a return to the page sets off the
 * renewal.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@/api/records/order'
import { tellChange } from '@/platform/pages/changes'
import { back, open, topPage } from '@/platform/pages/stack'
import { restBeforeTaps } from '@/platform/pages/taps'
import { answered, arriveAt, drawn, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'
import { draw } from '../../../test/swipe'

const LIST = '/pagePro/order/index'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const tab = (name: RegExp) => page.getByRole('tab', { name })
/**
 * Panels of the tabs that are not shown are inert, so only the rows of the current one are
 * counted.
 */
const rows = () => document.querySelectorAll('section[role=tabpanel]:not([inert]) article').length

/**
 * The path chooses the tab by its type, and isWanted chooses the order; the first match of user 1
 * is taken, and undefined slips through the assertion if there is none.
 */
async function start(
  path: string,
  isWanted: (order: Pick<Order, 'status' | 'paid' | 'is_del' | 'receipt'>) => boolean,
) {
  const { server } = await openApp({ path, user: 1 })
  return { server, order: server.control.world.orders.find((order) => order.uid === 1 && isWanted(order))! }
}

test('a buyer takes delivery and finds the order among those to review', async () => {
  const { order } = await start(`${LIST}?type=1`, ({ status }) => status === 1)
  await expect.element(tab(/待收货/)).toHaveAttribute('aria-selected', 'true')
  await button('确认收货').click()
  await button('确定').click()
  await expect.element(page.getByText('收货成功')).toBeVisible()
  await expect.element(page.getByText('这里没有订单哦')).toBeVisible()
  expect(order.status).toBe(2)

  // The number is part of the tab's name, so this waits until the counts have been read again, not
  // just the rows.
  await tab(/待评价 ?7/).click()
  await expect.element(button(order.orderProduct[0]!.cart_info.product.store_name)).toBeVisible()
})

test('an order is cancelled with a reason, and not without one', async () => {
  const { server, order } = await start(`${LIST}?type=-3`, ({ paid, is_del }) => paid === 0 && !is_del)
  // The other store's order goes with it, which is said first.
  await button('取消订单').first().click()
  await expect.element(page.getByText('以下2笔订单为同一次提交，将一并取消')).toBeVisible()
  await button('确定').click()
  await expect.element(page.getByText('请选择原因')).toBeVisible()
  expect(order.is_del).toBe(0)
  await page.getByRole('radio', { name: '商品降价' }).click()
  // With a 502 the page can't know whether the order was cancelled, so the dialog closes. The
  // refusal with status 400 further down is a clear answer, so there the dialog stays open for
  // another try.
  server.control.fail({ path: '/api/order/cancel', http: 502, times: 1 })
  await button('确定').click()
  // After a lost answer the list tells how things stand.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  await button('取消订单').first().click()
  await page.getByRole('radio', { name: '商品降价' }).click()
  server.control.fail({ path: '/api/order/cancel', status: 400, message: '系统繁忙', times: 1 })
  await button('确定').click()
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  // The reason stands for another try.
  await button('确定').click()
  await expect.element(page.getByText('取消成功')).toBeVisible()
  expect(order).toMatchObject({ is_del: 1, quxiao_reason: '商品降价' })
})

test('what changes elsewhere changes its card, and leaves the others in their place', async () => {
  const { server, order } = await start(LIST, ({ status }) => status === 1)
  const cards = () => [...document.querySelectorAll('section[role=tabpanel]:not([inert]) section')]
  await expect.poll(() => cards().length).toBe(10)
  // Bringing the last card into view makes the list fetch its second page, so the renewal has to
  // cover 20 cards, not 10.
  cards().at(-1)!.scrollIntoView()
  await expect.poll(() => cards().length).toBe(20)
  const before = cards()
  const place = before.findIndex((card) => card.textContent.includes('待收货'))
  server.control.world.orders.find(({ order_id }) => order_id === order.order_id)!.status = 3
  // Altering the world tells the page nothing; this call does.
  tellChange('orders')
  await expect.poll(() => cards()[place]!.textContent).toContain('已完成')
  // Cards are compared as elements, not by their text. With place 3, the fourth entry must be
  // false and the rest true: one card is built anew, the others keep their nodes.
  expect(cards().map((card, at) => card === before[at])).toEqual(before.map((_, at) => at !== place))
})

test('a guest who goes back at once is not led to the sign-in by what the page would have asked next', async () => {
  const { server } = await openApp()
  server.control.fail({ path: '/api/order', delay: 100 })
  await open(LIST)
  // The page has to be on screen before it is left, while the delayed answer is still on its way.
  await drawn()
  back()
  // Waiting for the outstanding answers gives a wrong turn to the sign-in time to happen before
  // the route is checked.
  await answered()
  expect(topPage()?.route).toBe('pages/index/index')
})

test('what others have done meanwhile shows on coming back, also under the tabs beside', async () => {
  const { server, order } = await start(`${LIST}?type=-3`, ({ paid, is_del }) => paid === 0 && !is_del)
  await expect.poll(rows).toBe(2)
  await tab(/待发货/).click()
  await expect.poll(rows).toBe(5)
  await open('/pages/version/index')
  // Two things change while another page is on top: one order leaves 待发货, so 5 rows become 4, and
  // the unpaid order under the tab beside gets a new price.
  server.control.ship(
    server.control.world.orders.find(({ uid, status, paid }) => uid === 1 && !status && paid === 1)!.order_id,
  )
  order.pay_price = '5.00'
  // Listening starts just before the return, so earlier requests don't count.
  const asked = listenTo(server)
  back()
  await expect.poll(rows).toBe(4)
  await expect.element(tab(/待发货 ?4/)).toBeVisible()
  // Requests for another number of rows are set aside. Of the lists, only the shown one is read
  // again at once; toMatchObject also compares the length, so a second request would fail here.
  expect(asked('/api/order/list').filter(({ limit }) => limit === '10')).toMatchObject([{ status: '0' }])
  const panes = topPage()!.frame!.querySelector('.panes')!
  // Imitates a swipe by one pane to the left, from 待发货 to 待付款, where the new price must appear.
  panes.dispatchEvent(new Event('touchstart'))
  panes.scrollBy({ left: -panes.clientWidth, behavior: 'instant' })
  await expect.element(page.getByText('合计：¥5')).toBeVisible()

  // A renewal that nobody asked for must fail quietly: no dialog comes up and the old rows stay.
  server.control.fail({ path: '/api/order/list', status: 500 })
  await open('/pages/version/index')
  back()
  await answered()
  expect(page.getByRole('alertdialog').query()).toBeNull()
  expect(rows()).toBe(2)
})

test('a row that goes from under the finger leaves neither the list pulled down nor its tap to the next one', async () => {
  const { server, order } = await start(`${LIST}?type=0`, ({ status, paid }) => status === 0 && paid === 1)
  await expect.poll(rows).toBe(5)
  const frame = topPage()!.frame!
  const pulled = () => frame.querySelector('[role=tabpanel]:not([inert]) [role=status]')
  // Pulls the first row down by 30 without letting go; the function returned ends the touch later,
  // after that row is gone.
  const lift = draw(frame.querySelector('[role=tabpanel]:not([inert]) article')!, 0, 30)
  await expect.poll(pulled).not.toBeNull()
  server.control.ship(order.order_id)
  // Set before the change, so that the tap below surely falls into the rest after it and is
  // swallowed instead of reaching the row that moved up.
  restBeforeTaps(60_000)
  tellChange('orders')
  await expect.poll(rows).toBe(4)
  lift()
  await expect.poll(pulled).toBeNull()
  await button('催发货').first().click()
  await answered()
  expect(page.getByText('已提醒卖家抓紧时间发货，请耐心等待').query()).toBeNull()
})

test('only a title that was asked for here becomes an invoice', async () => {
  const { server, order } = await start(`${LIST}?type=1`, ({ status }) => status === 1)
  const title = server.control.world.people.get(1)!.invoiceTitles[0]!
  await button('更多').click()
  await button('开具发票').click()
  await arriveAt('pagePro/chooseinvoice/index')
  // Leaving the choice of titles without a pick must not ask for an invoice, which the missing
  // receipt shows.
  back()
  await button('更多').click()
  expect(order.receipt).toBeUndefined()

  await button('开具发票').click()
  await page.getByText(title.receipt_title).click()
  await expect.element(page.getByText('已成功申请开票，请等待商家跟进')).toBeVisible()
  expect(order.receipt).toMatchObject({ receipt_info: { receipt_title: title.receipt_title } })
  await expect.element(button('更多')).not.toBeInTheDocument()
})

test('a search holds for every tab; a word that is only typed holds for none', async () => {
  await start(LIST, () => true)
  await expect.poll(rows).toBe(10)
  const field = page.getByPlaceholder('搜索订单/商品名/店铺')
  await field.fill('梅川')
  // Typing alone sends nothing: the 10 rows stay until the button is pressed.
  expect(rows()).toBe(10)
  await button('搜索').click()
  await expect.poll(rows).toBe(4)
  await tab(/待评价/).click()
  await expect.poll(rows).toBe(4)
  await tab(/待付款/).click()
  await expect.element(page.getByText('这里没有订单哦')).toBeVisible()

  // Nor does one that was taken out of the field again.
  await button('清除').click()
  await tab(/待发货/).click()
  await expect.poll(rows).toBe(5)
  await tab(/待付款/).click()
  await expect.poll(rows).toBe(2)
})
