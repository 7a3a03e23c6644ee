/*
 * Drives the order page in a browser against a simulated server whose world the tests read and
 * change directly. Most tests start with open(), which puts a user's cart on the page and hands
 * back that world together with the orders made since. The price is read off the page as text and
 * compared with what the created orders charge, so page and server have to agree. Delays and
 * failures are planted through server.control before the tap that is to meet them. Where timing
 * matters the timers are faked, and they have to be faked before the request in question goes out.
 * The rules for delivery and for ticket questions are checked without a page.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, type Locator } from 'vitest/browser'
import type { PreviewStore } from '@/api/records/order'
import { firstFault, newForm } from '@/components/form/fields'
import { shownDialog } from '@/platform/messages'
import { open as openPage, systemBack, topPage } from '@/platform/pages/stack'
import { addToCart } from '../../../sample/world/cart'
import { deliver } from '../../../sample/world/sales'
import { arriveAt, createServer, openApp, restartApp } from '../../../test/app'
import { deliveryOf } from './amounts'
import { extensionFields } from './extension'

const PATH = '/pagePro/write/index'
const CHECK = '/api/v2/order/check'
const CREATE = '/api/v2/order/create'

const button = (name: string | RegExp) => page.getByRole('button', { name })
const submit = button('提交订单')
/** Also below the loading indicator, as a tap just before it. */
const press = (control: Locator) => (control.element() as HTMLElement).click()
const points = page.getByRole('switch', { name: '积分抵扣' })
const total = () => page.getByText('合计:')
/**
 * Takes the first run of digits and dots, so a total of ¥12.50 gives '12.50'. It stays a string
 * because the tests compare it with toFixed(2). Without a digit the match is null and this throws,
 * which is why open() waits for the total first.
 */
const shown = () =>
  total()
    .element()
    .textContent!.match(/[\d.]+/)![0]

/** The buyer's cart is about to be ordered. */
async function open(user = 1) {
  const server = createServer()
  const { world } = server.control
  const buyer = world.people.get(user)!
  // Throws if a cart line names a unit that no product has, so the cart must fit the products of
  // the world.
  const stockOf = (unique: string) =>
    world.products.flatMap(({ new_sku }) => new_sku).find((sku) => sku.unique === unique)!.stock
  // Lines with a stock of 0 are dropped, because the test wants a cart that can be ordered as a
  // whole.
  buyer.cart = buyer.cart.filter(({ product_attr_unique }) => stockOf(product_attr_unique))
  const cart_id = buyer.cart.map(({ cart_id }) => cart_id).join()
  // Has to be taken before the app opens. It holds the order objects themselves, so orders()
  // recognises later ones by identity.
  const earlier = new Set(world.orders)
  // The home tab has shown its advertisement already.
  const stored = { showActivityAd: true, openActivityAdTime: 1e15 }
  const app = await openApp({ server, user, stored, path: `${PATH}?cart_id=${cart_id}` })
  await expect.element(total()).toBeVisible()
  /** What was ordered, one order a store. */
  const orders = () => world.orders.filter((order) => !earlier.has(order))
  // Adding amounts as numbers can leave a tiny binary remainder, so callers round with toFixed(2)
  // before comparing.
  const paid = () => orders().reduce((sum, { pay_price }) => sum + Number(pay_price), 0)
  return { app, server, world, buyer, orders, paid }
}

test('it goes to the default address, wherever that stands in the list', async () => {
  const server = createServer()
  const { fetch } = server
  // Lets every request through to the real handler and changes just the address list. The original
  // fetch was taken out beforehand; calling server.fetch in here would call this function again
  // without end.
  server.fetch = async (request) => {
    const reply = await fetch(request)
    if (!request.url.includes('/api/user/address/lst')) return reply
    const answer = (await reply.json()) as { data: { list: object[] } }
    answer.data.list.reverse()
    // A response body can be read only once, so the changed answer goes out in a new response.
    return Response.json(answer)
  }
  const [line] = server.control.world.people.get(1)!.cart
  await openApp({ server, user: 1, path: `${PATH}?cart_id=${line!.cart_id}` })
  await expect.element(button(/^默认/)).toBeVisible()
})

test('the order holds what was chosen, at the price that was shown', async () => {
  const { orders, paid } = await open()
  const first = shown()

  await button(/新茸路/).click()
  await expect.element(page.getByRole('radio', { name: /新茸路/ })).toHaveAttribute('aria-checked', 'true')
  await page.getByRole('radio', { name: /丝路/ }).click()
  await expect.element(button(/丝路/)).toBeVisible()
  // The new address brings a new price a little later. Going on at once could read the old one.
  await expect.poll(shown).not.toBe(first)
  const store = page.getByRole('region', { name: '上海梅川塑机配件有限公司' })
  await store.getByRole('button', { name: '发票' }).click()
  await page.getByRole('radio', { name: '余姚市建国模具加工店' }).click()
  await expect.element(store).toHaveTextContent('余姚市建国模具加工店')
  await store.getByRole('textbox').fill('请走南门')

  await store.getByRole('button', { name: '商户优惠信息' }).click()
  const coupon = page.getByRole('checkbox', { name: '梅川配件店铺券' })
  const sure = button(/已选优惠总额/)
  await expect.element(sure).toHaveTextContent('¥35.00')
  // The coupon is already counted when the list opens, so this click takes it off: ¥35.00 falls to
  // ¥15.00.
  await coupon.click()
  await expect.element(sure).toHaveTextContent('¥15.00')
  await sure.click()
  await expect.element(store.getByRole('button', { name: '商户优惠信息' })).toHaveTextContent('¥15.00')
  await points.click()
  // Shows that the price with points has arrived. Only then is the price read that the orders must
  // add up to.
  await expect.element(page.getByText('用了')).toBeVisible()
  const price = shown()
  await submit.click()

  await arriveAt('pagePro/cashier/index')
  const made = orders()
  expect(topPage()!.query).toEqual({ id: String(made[0]!.group_order_id), id2: String(made[0]!.order_id) })
  expect(paid().toFixed(2)).toBe(price)
  expect(made.every(({ user_address }) => user_address.includes('丝路'))).toBe(true)
  // The pattern for coupon_price refuses anything that begins with 35, so an order that still held
  // the coupon taken off above would fail here.
  expect(made.find(({ mer_id }) => mer_id === 208)).toMatchObject({
    mark: '请走南门',
    coupon_price: expect.stringMatching(/^(?!35)/),
    receipt: { receipt_info: { receipt_title: '余姚市建国模具加工店' } },
  })
  // The title was chosen for one store, so the orders of other stores must carry no receipt.
  expect(made.filter(({ receipt }) => receipt)).toHaveLength(1)
})

test('a late price never replaces the latest, and nothing can be ordered while one is out', async () => {
  const { server, orders, paid } = await open()
  const first = shown()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // The first price is answered after 900 ms and the second after 300, so the older answer comes
  // in last.
  server.control.fail({ path: CHECK, times: 1, delay: 900 })
  server.control.fail({ path: CHECK, times: 1, delay: 300 })
  await points.click()
  // Both taps on submit fall while a price is still out, and neither may make an order.
  press(submit)
  press(points)
  press(submit)
  // At 400 ms the second answer is in and the first is not. The next step, to 1400 ms, lets the
  // outdated one arrive as well.
  await vi.advanceTimersByTimeAsync(400)
  await expect.element(points).toHaveAttribute('aria-checked', 'false')
  await vi.advanceTimersByTimeAsync(1000)
  vi.useRealTimers()
  // Points went on and off again, so the price must be the one from the start. Had the late answer
  // won, the price with points would show.
  expect(shown()).toBe(first)
  expect(orders()).toEqual([])
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  expect(paid().toFixed(2)).toBe(first)
})

test('when a price has changed meanwhile, the buyer sees the new one before anything is ordered', async () => {
  const { world, buyer, orders, paid } = await open()
  const first = shown()
  const { product_id } = buyer.cart[0]!
  // Changes the price on the server alone. The page still shows the old one until it asks again.
  for (const sku of world.products.find((product) => product.product_id === product_id)!.new_sku) sku.price = '1.00'
  await submit.click()
  await expect.element(page.getByText('订单金额有变化，请重新确认')).toBeVisible()
  await expect.poll(shown).not.toBe(first)
  expect(orders()).toEqual([])
  const price = shown()
  // The first tap brought only the message and the new price. It takes this second tap to order at
  // that price.
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  expect(paid().toFixed(2)).toBe(price)
})

test('an address that was edited meanwhile shows, and is priced, as it is now', async () => {
  const { buyer } = await open()
  const first = shown()
  await button(/新茸路/).click()
  await arriveAt('pagePro/chooseaddress/index')
  const [near, , far] = buyer.addresses
  // The nearer address takes over the area of the third one on the server, while the page below
  // still holds the old text.
  near!.area = far!.area
  // Goes back without choosing anything, so the page has to fetch the address anew by itself.
  systemBack()
  await expect.element(button(/新疆/)).toBeVisible()
  await expect.poll(shown).not.toBe(first)
})

test('an address that was deleted meanwhile gives way to another one', async () => {
  const { buyer, orders } = await open()
  // Removes the address the page is showing, without the page being told.
  buyer.addresses.shift()
  await submit.click()
  await expect.element(page.getByText('收货地址有变化，请重新确认')).toBeVisible()
  await expect.element(button(/新茸路/)).not.toBeInTheDocument()
  expect(orders()).toEqual([])
})

test('two taps make one order; whoever leaves meanwhile stays where he went', async () => {
  const { server, orders } = await open()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  server.control.fail({ path: CREATE, delay: 3000 })
  await submit.click()
  press(submit)
  // The order exists although the faked clock hasn't moved, so the delay holds back the answer and
  // not the making of the order.
  await expect.poll(() => orders().length).toBeGreaterThan(0)
  systemBack()
  // Passes the 3000 ms, so the answer arrives when the page has already been left. It must not
  // pull the user to the cashier.
  await vi.advanceTimersByTimeAsync(4000)
  vi.useRealTimers()
  expect(topPage()!.route).toBe('pages/index/index')
  // One submission makes an order for each store, all under one group. A second submission would
  // bring a second group number.
  expect(new Set(orders().map(({ group_order_id }) => group_order_id)).size).toBe(1)
})

test('goods that are gone lead to the orders, a lost network to another try', async () => {
  const { server, buyer } = await open()
  server.control.fail({ path: CHECK, http: 502, times: 1 })
  await points.click()
  await button(/重新加载/).click()
  // The choice of points has outlived the failed request: loading again brings the price with
  // points.
  await expect.element(page.getByText('用了')).toBeVisible()
  // Empties the cart on the server, so the next price request concerns goods that are no longer
  // there.
  buyer.cart = []
  await points.click()
  await arriveAt('pagePro/order/index')
})

test('presale goods beside others: each is paid by its own kind, and the sums agree', async () => {
  const server = createServer()
  const { world } = server.control
  const buyer = world.people.get(1)!
  const cart_id = [20708, 20704].map((product_id) => {
    const { new_sku, product_type } = world.products.find((product) => product.product_id === product_id)!
    const goods = { product_id, product_attr_unique: new_sku[0]!.unique, cart_num: 1, is_new: 1, product_type }
    // The numbers of the new lines go straight into the path, so the goods already in the buyer's
    // cart stay out of this order.
    return addToCart(world, buyer, goods).cart_id
  })
  const earlier = new Set(world.orders)
  await openApp({ server, user: 1, path: `${PATH}?cart_id=${cart_id.join()}` })
  const later = page.getByText('预售尾款（稍后支付）').first()
  await expect.element(later).toBeVisible()
  const price = shown()
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  const made = world.orders.filter((order) => !earlier.has(order))
  // Picks the two orders by their kind, so the test doesn't depend on which was made first.
  const [presale, ordinary] = [2, 0].map((type) => made.find(({ activity_type }) => activity_type === type)!)
  expect(made).toHaveLength(2)
  expect(ordinary!.presellOrder).toBeUndefined()
  // The total on the page covers what is due now. The rest of the presale price stands in
  // presellOrder and is looked for separately below.
  expect((Number(presale!.pay_price) + Number(ordinary!.pay_price)).toFixed(2)).toBe(price)
  await expect.element(page.getByText(`尾款¥${presale!.presellOrder!.pay_price}`)).toBeVisible()
})

test('a chosen invoice title can be taken back', async () => {
  const { orders } = await open()
  const invoice = page.getByRole('region').first().getByRole('button', { name: '发票' })
  await invoice.click()
  // Going without an invoice is offered only once a title has been chosen; before that there is
  // nothing to take back.
  expect(page.getByRole('radio', { name: '不开发票' }).query()).toBeNull()
  await page.getByRole('radio', { name: '余姚市建国模具加工店' }).click()
  await expect.element(invoice).toHaveTextContent('余姚市建国模具加工店')
  await invoice.click()
  await page.getByRole('radio', { name: '不开发票' }).click()
  await expect.element(invoice).toHaveTextContent('不开发票')
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  expect(orders().some(({ receipt }) => receipt)).toBe(false)
})

test('an invoice is made out to the chosen title as it reads by then, and to none that was deleted', async () => {
  const { buyer, orders } = await open()
  const invoice = page.getByRole('region').first().getByRole('button', { name: '发票' })
  await invoice.click()
  await page.getByRole('radio', { name: '余姚市建国模具加工店' }).click()
  await invoice.click()
  // Renames the title on the server while the list of titles is open. Leaving without a choice
  // must still bring the new name to the page.
  buyer.invoiceTitles.find(({ receipt_title }) => receipt_title === '余姚市建国模具加工店')!.receipt_title =
    '建国模具厂'
  systemBack()
  await expect.element(invoice).toHaveTextContent('建国模具厂')
  // Now the chosen title is gone altogether. The order must go through all the same, just without
  // a receipt.
  buyer.invoiceTitles = []
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  expect(orders().some(({ receipt }) => receipt)).toBe(false)
})

test('what the app asks ahead of an order fails without a word', async () => {
  const { server } = await open()
  server.control.fail({ path: '/api/order/list', status: 500, times: 1 })
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  expect(shownDialog()).toBeUndefined()
})

test('how goods are sent is what they say themselves, or else the whole order', () => {
  const sent = { delivery_type: '快递', send_time: '3天内发出' }
  const storeWith = (send_way: string) =>
    ({ list: [{ product: { send_info: { send_way, send_time: '' } } }] }) as unknown as PreviewStore
  // Goods that say nothing take both values from the whole order. With a way of their own only
  // delivery_type changes; their empty send_time still gives way to '3天内发出'.
  expect(deliveryOf(storeWith(''), sent)).toEqual(sent)
  expect(deliveryOf(storeWith('专车物流'), sent)).toEqual({ ...sent, delivery_type: '专车物流' })
})

const answer = (title: string, value: string, require = false) => ({ title, value, require })
// Each row gives the answers and the expected fault, as the name of the field and the message. The
// name is the position of the question: in the second row the empty company is optional, so the
// fault is '1', the required name, and the bad phone number after it goes unmentioned. An empty
// phone number passes, while an empty identity number is a fault even when it isn't required.
test.each([
  ['all is well', [answer('姓名', '王', true), answer('公司', '')], undefined],
  [
    'the first fault counts',
    [answer('公司', ''), answer('姓名', '', true), answer('手机号', 'x')],
    ['1', '请填写姓名'],
  ],
  ['a phone number of letters', [answer('联系电话', '138a')], ['0', '请填写正确联系电话']],
  ['a mobile number that is none', [answer('手机号', '12')], ['0', '请填写正确手机号']],
  ['a landline', [answer('联系电话', '02158881234')], undefined],
  ['no phone number at all', [answer('联系电话', '')], undefined],
  ['no identity number at all', [answer('身份证件号码', '')], ['0', '请填写正确身份证件号码']],
  ['an identity number', [answer('身份证件号码', '11010519491231002X')], undefined],
])('what a ticket asks for: %s', (_name, questions, expected) => {
  const fault = firstFault([newForm(extensionFields(questions))])
  expect(fault && [fault.field.name, fault.message]).toEqual(expected)
})

test('an order that got no answer before the app ended is opened, though its goods have left the cart', async () => {
  const { app, server, orders } = await open()
  // The server makes the order but never answers, so the app ends without knowing how it went.
  server.control.fail({ path: CREATE, silent: true, times: 1 })
  await submit.click()
  await expect.poll(() => orders().length).toBeGreaterThan(0)
  const count = orders().length
  await restartApp(app)
  await arriveAt('pagePro/orderdetail/index')
  expect(orders().map(({ order_id }) => String(order_id))).toContain(topPage()!.query.order_id)
  // After the restart the order is found and opened, not submitted once more.
  expect(orders()).toHaveLength(count)
})

/** The order never arrives, and the app gives up on it. */
async function lose({ control }: ReturnType<typeof createServer>) {
  control.fail({ path: CREATE, http: 502, times: 1 })
  // Date is faked along with the timers, so both tell the same time. shouldAdvanceTime keeps the
  // clock running with real time, and the test can still jump ahead.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  // The callers go on with the faked clock after this function, so it is put back only when their
  // test ends.
  onTestFinished(() => void vi.useRealTimers())
  await submit.click()
  await expect.element(page.getByText('正在确认是否已提交...')).toBeVisible()
  await vi.advanceTimersByTimeAsync(6000)
  await expect.element(page.getByText('没有收到结果，再次提交前会先核实')).toBeVisible()
}

test('a lost order holds up none of other goods, and is not proven by one of its goods alone', async () => {
  const { server, world, buyer, orders } = await open()
  await lose(server)
  // One of the goods from the lost order, put in the cart again as a line of its own.
  const goods = { ...buyer.cart[0]!, is_new: 1, product_type: 0 }
  await openPage(PATH, { cart_id: addToCart(world, buyer, goods).cart_id })
  await expect.element(submit).not.toHaveClass('dim')
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  // Just the new order exists, which shows that the lost one never reached the server.
  expect(orders()).toHaveLength(1)

  systemBack()
  await submit.click()
  // The order just made holds one of the lost goods but not all of them. That proves nothing, so
  // the page asks before submitting again.
  await expect.element(page.getByText('上次提交可能已成功，仍要再次提交吗？')).toBeVisible()
})

test('a part of an older order that is shipped meanwhile is not the new one', async () => {
  const { server, world, orders } = await open()
  // The first line needs more than one piece, so that one can be shipped and the rest stay behind.
  const older = world.orders.find(
    ({ uid, paid, status, orderProduct }) =>
      uid === 1 && paid === 1 && status === 0 && orderProduct[0]!.product_num > 1,
  )!
  await lose(server)
  const split = [{ id: older.orderProduct[0]!.order_product_id, num: 1 }]
  deliver(world, older, { delivery_type: 3, is_split: 1, split, remark: '' })
  // Shipping a part creates an order in the world, though nothing was submitted. The page must not
  // take it for the lost one.
  expect(orders()).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(30_000)
  await submit.click()
  await arriveAt('pagePro/cashier/index')
  // More than the split-off part is there now, so the submission did go out again.
  expect(orders().length).toBeGreaterThan(1)
})
