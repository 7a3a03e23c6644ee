/*
 * Takes goods through a sample shop server from the cart to payment, shipping, return and
 * commission, and checks money, stock and statuses on the way. Each test calls open(), which gives
 * it a server, a clock and a signed-in user. What users do goes through requests; what happens
 * behind the shop, such as shipping or deciding a refund, mostly goes through control. The
 * server's time stands still until a test moves clock.now, and sums are mostly compared in whole
 * cents.
 */
import { expect, test } from 'vitest'
import type { SpreadOrder } from '../src/api/records/commission'
import type { ExhibitorRow } from '../src/api/records/fair'
import type { CreatedOrder, GroupOrder, Order, OrderPreview, PayReply } from '../src/api/records/order'
import type { Refund, Refundable } from '../src/api/records/refund'
import type { Reviews } from '../src/api/records/review'
import type { Sale } from '../src/api/records/sale'
import type { User } from '../src/api/records/user'
import type { Reply } from '../src/services/request'
import { createServer } from './server'
import { refundOrder } from './world/refunds'
import { timeOf } from './world/time'

const DAY = 86_400_000
const BUYER = 1
const MEMBER = 2
const NEAR = 1
const FAR = 3
const HERS = 4

/** A server with its own time, and a signed-in user's way to it. */
function open(uid = BUYER) {
  // An object, so that the server's now() reads whatever time a test has set since. A copied
  // number would stay at ten o'clock.
  const clock = { now: timeOf('2026-05-20T10:00:00') }
  const server = createServer({ now: () => clock.now })
  const { control } = server
  // Each call opens a session and ties its token to the methods it returns, so one test can act as
  // buyer and as store side by side on the same server.
  const signIn = (uid: number) => {
    const { token } = control.world.signIn(uid)
    const call = async (method: string, path: string, body?: object) => {
      // Without a body this stays undefined, as a GET needs: Request throws when a GET carries
      // one.
      const sent = { method, headers: { 'X-Token': token }, body: body && JSON.stringify(body) }
      const reply = await server.fetch(new Request(`http://sample${path}`, sent))
      return reply.ok ? ((await reply.json()) as Reply) : { status: reply.status, message: '', data: [] }
    }
    // get does not look at the status. A refused read shows only later, when the test misses what
    // it expected in the data; where the HTTP status itself is an error, data is an empty list.
    return {
      get: async <Data>(path: string) => (await call('GET', path)).data as Data,
      post: (path: string, body: object = {}) => call('POST', path, body),
      /** A POST that has to go through. */
      send: async <Data>(path: string, body: object = {}) => {
        // post gives a refusal back to be checked, while send throws the server's message. So a
        // step that merely prepares a test fails where it went wrong.
        const { status, message, data } = await call('POST', path, body)
        if (status !== 200) throw new Error(message)
        return data as Data
      },
    }
  }
  const user = signIn(uid)

  // Puts the goods in the cart and asks what they cost. goods maps a variant to a number of
  // pieces; more changes the request for the whole order, such as address or points; from changes
  // each cart line, such as the sharer it came by. The request is returned as well, because
  // creating the order has to repeat it.
  async function preview(goods: Record<string, number>, more: object = {}, from: object = {}) {
    const cart_id: number[] = []
    for (const [unique, cart_num] of Object.entries(goods)) {
      // The product is the part before the hyphen: '20701-3' is variant 3 of product 20701.
      const [product_id] = unique.split('-')
      const wanted = { product_id, product_attr_unique: unique, cart_num, is_new: 1, product_type: 0, ...from }
      cart_id.push((await user.send<{ cart_id: number }>('/api/user/cart/create', wanted)).cart_id)
    }
    // more comes last, so it can replace the near address and the coupon choice.
    const request = { cart_id, address_id: NEAR, use_coupon: {}, ...more }
    return { request, shown: await user.send<OrderPreview>('/api/v2/order/check', request) }
  }

  /** Orders goods, and gives the orders that came of it. */
  async function order(goods: Record<string, number>, more: object = {}, from: object = {}) {
    const { request, shown } = await preview(goods, more, from)
    // The key of the preview ties the order to the price that was shown, so each order needs a
    // preview of its own.
    const { result } = await user.send<CreatedOrder>('/api/v2/order/create', { ...request, key: shown.key })
    // Two kinds of number: id is the group of orders made by one purchase, which paying and
    // cancelling take; first is a single order, which detail, ship and take use. all is a
    // function, so the orders are read as they are when it is called.
    return { id: result.order_id, first: result.order_id2, shown, all: () => ordersOf(result.order_id) }
  }
  // Status -2 brings cancelled orders too: the test of forgotten orders finds its is_del of '1'
  // through this list.
  const ordersOf = async (group: number) =>
    (await user.get<{ list: Order[] }>('/api/order/list?status=-2&limit=99')).list.filter(
      ({ group_order_id }) => group_order_id === group,
    )
  const detail = (id: number) => user.get<Order>(`/api/order/detail/${id}`)
  const pay = (id: number, type = 'balance') => user.send<PayReply>(`/api/order/pay/${id}`, { type })
  const account = () => user.get<User>('/api/user')
  // Reads the stock from the world directly, across the variants of all products. An unknown
  // variant throws here.
  const stockOf = (unique: string) =>
    control.world.products.flatMap(({ new_sku }) => new_sku).find((sku) => sku.unique === unique)!.stock

  return { clock, control, signIn, user, preview, order, detail, pay, account, stockOf }
}

/**
 * Rounds each price to whole cents before adding. Number('0.29') * 100 is 28.999999999999996,
 * which becomes 29; without the rounding, toBe would fail on such remainders.
 */
const cents = (...texts: string[]) => texts.reduce((sum, text) => sum + Math.round(Number(text) * 100), 0)

// From five stores: with freight and without, two of them with a limited-time offer.
const GOODS = { '20701-3': 1, '21901-9': 3, '22101-4': 7, '21102-2': 1, '21203-1': 1 }

// Each row is a title, the user and the changes to the request. An empty list under a store's
// number takes no coupon there; with use_coupon left as {}, the server picks them itself, as the
// first title says.
test.each([
  ['the best coupons', BUYER, {}],
  ['no coupons, but points', BUYER, { use_coupon: { 0: [], 207: [], 211: [], 212: [] }, use_integral: true }],
  ['coupons, points and a far place', BUYER, { address_id: FAR, use_integral: true }],
  ["a member's prices", MEMBER, { address_id: HERS }],
])('sums add up to the cent: %s', async (_name, uid, choices) => {
  const { order, detail } = open(uid)
  const { shown, all } = await order(GOODS, choices)

  const { jiesuan, order_coupon_price, total_platform_coupon_price } = shown
  // Coupons hang on each store's part of the preview and on the platform's own list. Those marked
  // as checked have to make up exactly the two coupon totals.
  const coupons = [...shown.order.flatMap(({ coupon }) => coupon), ...shown.platformCoupon]
  const used = coupons.filter(({ checked }) => checked).map(({ coupon_price }) => coupon_price)
  expect(cents(order_coupon_price, total_platform_coupon_price)).toBe(cents(...used))
  // Gathers whatever lowers the price. The rule tested is list price plus freight less savings:
  // 100.00 of goods with 10.00 of freight and 15.00 saved has to cost 95.00.
  const saved = cents(
    ...[shown.total_youhui_price, jiesuan.vip_price_discount, jiesuan.xianshi_discount],
    ...[order_coupon_price, total_platform_coupon_price, shown.order_total_integral_price],
  )
  expect(cents(shown.total_shichang_price, shown.order_total_postage) - saved).toBe(cents(shown.order_price))

  const orders = await all()
  expect(orders.length).toBe(shown.order.length)
  // Discounts that span stores are divided among the orders, and the parts must still make up the
  // shown price with no cent lost or added.
  expect(cents(...orders.map(({ pay_price }) => pay_price))).toBe(cents(shown.order_price))
  for (const { order_id } of orders) {
    // The same rule for a single order, whose record has other names for the savings; off collects
    // the fields that are left.
    const { total_shichang_price, pay_postage, pay_price, ...off } = await detail(order_id)
    const saved = cents(off.total_youhui_price, off.coupon_price, off.integral_price, off.discount_price)
    expect(cents(total_shichang_price, pay_postage) - saved).toBe(cents(pay_price))
  }
})

test('an order is made once, at the price that was shown', async () => {
  const { user, preview } = open()
  const { request, shown } = await preview({ '21901-9': 3 })
  // more is spread last, so a call can change the address while keeping the old key.
  const create = (more: object = {}) => user.post('/api/v2/order/create', { ...request, key: shown.key, ...more })
  // A far address changes the price, so the order is refused. That refusal must not use up the
  // key, since the next call succeeds with it; the third is refused because the key has made its
  // order.
  expect((await create({ address_id: FAR })).message).toBe('订单金额有变化，请重新确认')
  expect((await create()).status).toBe(200)
  expect((await create()).status).toBe(400)
})

test('a cancelled or forgotten order gives back stock, coupons and points', async () => {
  const { clock, user, order, account, stockOf } = open()
  const before = await account()
  const stock = stockOf('20701-3')
  // Both rounds compare with the same figures from before, so the cancelled order has to give
  // everything back before the second begins.
  for (const end of ['cancelled', 'forgotten']) {
    const { id, all } = await order({ '20701-3': 2 }, { use_integral: true })
    expect(stockOf('20701-3')).toBe(stock - 2)
    expect((await account()).integral).toBeLessThan(before.integral)
    expect((await account()).total_coupon).toBeLessThan(before.total_coupon)
    if (end === 'cancelled') await user.send(`/api/order/cancel/${id}`, { reason: '不想要了' })
    else clock.now += DAY
    // Nothing runs between moving the clock and this read, so the day that has passed must take
    // effect by the next request.
    expect(await all()).toMatchObject([{ is_del: '1' }])
    expect(await account()).toMatchObject({ integral: before.integral, total_coupon: before.total_coupon })
    expect(stockOf('20701-3')).toBe(stock)
    expect((await user.post(`/api/order/pay/${id}`, { type: 'balance' })).status).toBe(400)
  }
})

test('from the wallet to the review', async () => {
  const { control, user, order, detail, pay, account } = open()
  const money = cents((await account()).now_money)
  const { id, first } = await order({ '21901-9': 3 })
  // A function, because it is tried twice: refused while the goods are not shipped, accepted once
  // they are.
  const take = () => user.post(`/api/order/take/${first}`)

  const { pay_price } = await user.get<GroupOrder>(`/api/order/group_order_detail/${id}`)
  expect((await pay(id)).status).toBe('success')
  expect(cents((await account()).now_money)).toBe(money - cents(pay_price))
  expect((await take()).status).toBe(400)
  control.ship(first)
  expect(await detail(first)).toMatchObject({ status: 1 })
  expect((await take()).status).toBe(200)

  const reviews = () => user.get<Reviews>('/api/store/product/reply/lst/21901?type=negative')
  // Counts are taken before the review, so the test can ask for exactly one more, whatever the
  // sample reviews are.
  const { stat } = await reviews()
  const [line] = (await detail(first)).orderProduct
  const scores = { postage_score: 1, product_score: 1, service_score: 2 }
  // The lines travel as JSON text inside the JSON body, so they are encoded twice. The scores 1, 1
  // and 2 have a mean of 1.33, which the review shows as a rate of 1.5.
  const data_arr = JSON.stringify([{ id: line!.order_product_id, comment: '太小了', pics: [], ...scores }])
  await user.send('/api/reply/replyPiliang', { data_arr })
  expect(await detail(first)).toMatchObject({ status: 3 })
  const after = await reviews()
  expect(after.list[0]).toMatchObject({ comment: '太小了', rate: 1.5, sku: line!.cart_info.productAttr.sku })
  expect(after.stat).toEqual({ ...stat, count: stat.count + 1, negative: stat.negative + 1 })
  expect((await user.post('/api/reply/replyPiliang', { data_arr })).status).toBe(400)
})

test('a provider pays an order that is still open, and only once', async () => {
  const { user, order, detail, pay } = open()
  const { id, first } = await order({ '21901-9': 1 })
  // Starting a payment leaves the order unpaid; it is settled when the provider's config is sent
  // to /sample/pay. Two are started here, so that the second can arrive after the first has paid.
  const { config } = (await pay(id, 'weixin')).result
  const second = (await pay(id, 'alipay')).result.config
  expect(await detail(first)).toMatchObject({ paid: 0 })
  await user.send('/sample/pay', { config })
  expect(await detail(first)).toMatchObject({ paid: 1, pay_type: 1 })
  expect((await user.post('/sample/pay', { config: second })).status).toBe(400)
})

test('goods come back in parts, and the money with them', async () => {
  const { control, user, order, detail, pay, account, stockOf } = open()
  const { id, first, shown } = await order({ '21901-9': 3 })
  await pay(id)
  control.ship(first)
  const money = cents((await account()).now_money)
  const stock = stockOf('21901-9')
  const [line] = (await detail(first)).orderProduct
  const ids = line!.order_product_id
  // Adds up in cents what was refunded, to compare with the price and the wallet at the end.
  let back = 0

  // pieces is how many are left before each return. One goes back per round, so the server has to
  // count down 3, 2, 1.
  for (const pieces of [3, 2, 1]) {
    const { total_refund_price, product } = await user.get<Refundable>(`/api/refund/product/${first}?ids=${ids}`)
    expect(product[0]!.refund_num).toBe(pieces)
    const apply = (refund_price: string) =>
      user.post(`/api/refund/apply/${first}`, { ids, num: 1, refund_type: '2', refund_price, pics: [] })
    // total_refund_price is for all the pieces left, so asking it for one is too much. With a
    // single piece left the two are equal, and the check would fail.
    if (pieces > 1) expect((await apply(total_refund_price)).status).toBe(400)
    // An uneven sum still comes out: of 10.00 for three pieces the first asks 3.33, and the last
    // asks whatever total is left.
    const refund_price = (Number(total_refund_price) / pieces).toFixed(2)
    expect((await apply(refund_price)).status).toBe(200)

    const { list } = await user.get<{ list: Refund[] }>('/api/refund/list?type=1')
    const { refund_order_id: refund } = list[0]!
    const status = async () => (await user.get<Refund>(`/api/refund/detail/${refund}`)).status
    // The order of steps matters: the store agrees (1), the buyer sends the goods back (2), the
    // store receives them (3). Receiving twice throws, or the wallet could be paid twice.
    control.decideRefund(refund)
    expect(await status()).toBe(1)
    await user.send(`/api/refund/back_goods/${refund}`, { delivery_id: 'A1', delivery_type: '蓝雁物流' })
    expect(await status()).toBe(2)
    control.receiveReturn(refund)
    expect(() => control.receiveReturn(refund)).toThrow('退款申请已处理')
    expect(await status()).toBe(3)
    back += cents(refund_price)
  }

  // Freight is not given back, so the refunds make up the order price without it.
  const freight = cents(shown.order_total_postage)
  expect(back).toBe(cents(shown.order_price) - freight)
  expect(cents((await account()).now_money)).toBe(money + back)
  expect(stockOf('21901-9')).toBe(stock + 3)
  expect(await detail(first)).toMatchObject({ status: -1, orderProduct: [{ is_refund: '3', refund_num: 0 }] })
})

test('an order at a changed price is shipped in two parts, and the sums of each add up', async () => {
  const { control, signIn, order, detail, pay } = open()
  const { id, first } = await order({ '20801-1': 2, '20802-1': 4 })
  // This user runs store 208, whose number is in the paths below.
  const store = signIn(MEMBER)
  // The price is changed before payment, so the wallet pays the new one, and both parts of the
  // order must be reckoned from it.
  await store.send(`/api/admin/208/price/${first}`, { total_price: 250.92, pay_postage: '6' })
  await pay(id)
  const whole = await detail(first)
  // One piece of the first line goes into the parcel. The rest stays behind, which makes two
  // orders out of one.
  const split = [{ id: whole.orderProduct[0]!.order_product_id, num: 1 }]
  const parcel = { delivery_type: 1, delivery_name: '1', delivery_id: 'A1', is_split: 1, split }
  await store.send(`/api/admin/208/delivery/${first}`, parcel)

  const { list } = await store.get<{ list: Sale[] }>('/api/admin/208/order_list?page=1&limit=2')
  const sales = await Promise.all(list.map(({ order_id }) => store.get<Sale>(`/api/admin/208/order/${order_id}`)))
  // Both parts keep the old order number as the beginning of theirs, which is how they are found
  // among the two sales listed first.
  const parts = sales.filter(({ order_sn }) => order_sn.startsWith(whole.order_sn))
  expect(parts).toHaveLength(2)
  expect(cents(...parts.map(({ pay_price }) => pay_price))).toBe(cents(whole.pay_price))
  for (const { old_price, change_price, discount_price, coupon_price, pay_postage, pay_price, order_sn } of parts) {
    // The goods come from the world, to work out the old price independently of the sale record:
    // unit price times pieces, line by line.
    const { orderProduct } = control.world.orders.find((order) => order.order_sn === order_sn)!
    const lines = orderProduct.map(({ cart_info, product_num }) => cents(cart_info.productAttr.org_price) * product_num)
    expect(cents(old_price)).toBe(lines.reduce((sum, line) => sum + line, 0))
    // The steps of a changed price: old price less discount is the changed price; that plus
    // freight less coupons is what was paid.
    expect(cents(old_price) - cents(discount_price)).toBe(cents(change_price))
    expect(cents(change_price, pay_postage) - cents(coupon_price)).toBe(cents(pay_price))
  }
})

test('the balance of a presale is due in its window only', async () => {
  const { clock, control, user, order, detail, pay } = open()
  const { id, first, shown } = await order({ '20708-1': 1 })
  const payBalance = () => user.post(`/api/presell/pay/${first}`, { type: 'balance' })
  // The deposit, a fifth of the 1680.00 that the order shows once the balance is paid too.
  expect(shown.order_price).toBe('336.00')
  await pay(id)
  expect((await payBalance()).status).toBe(400)
  // The clock is never set back in this test, so each of the three orders counts its days from its
  // own making: 11 days on, the balance can be paid; 16 days on, it is too late.
  clock.now += 11 * DAY
  expect((await payBalance()).status).toBe(200)
  expect(await detail(first)).toMatchObject({ status: 0, pay_price: '1680.00' })

  // The deposit was paid by the wallet, the balance by Alipay: each gets its own back.
  const other = await order({ '20708-1': 1 })
  await pay(other.id)
  clock.now += 11 * DAY
  const { result } = await user.send<PayReply>(`/api/presell/pay/${other.first}`, { type: 'alipay' })
  await user.send('/sample/pay', { config: result.config })
  // Read from the world as a plain number of yuan, not in cents; hence toBeCloseTo below, which
  // forgives what subtraction leaves behind.
  const money = () => Number(control.world.people.get(1)!.user.now_money)
  const before = money()
  refundOrder(
    control.world,
    control.world.orders.find(({ order_id }) => order_id === other.first)!,
  )
  expect(money() - before).toBeCloseTo(336)

  const late = await order({ '20708-1': 1 })
  await pay(late.id)
  clock.now += 16 * DAY
  expect(await detail(late.first)).toMatchObject({ status: 11 })
})

test('a team that fills up gets its goods; one that does not gets its money', async () => {
  const { clock, control, user, detail, pay } = open()
  // Without a group_buying_id a new team is opened: JSON leaves out a field that is undefined.
  const join = async (group_buying_id?: number) => {
    const goods = { product_id: 22702, product_attr_unique: '22702-1', cart_num: 1, product_type: '4', is_new: 1 }
    const { cart_id } = await user.send<{ cart_id: number }>('/api/user/cart/create', { ...goods, group_buying_id })
    const request = { cart_id: [cart_id], address_id: NEAR }
    const { key, order_price } = await user.send<OrderPreview>('/api/v2/order/check', request)
    expect(order_price).toBe('4980.00')
    return (await user.send<CreatedOrder>('/api/v2/order/create', { ...request, key })).result
  }
  // A team that lacks one member, so that a single payment fills it and the order goes straight to
  // status 0.
  const almost = control.world.teams.find(({ buying_count_num, uids }) => uids.length === buying_count_num - 1)!
  const joined = await join(almost.group_buying_id)
  await pay(joined.order_id)
  expect(await detail(joined.order_id2)).toMatchObject({ status: 0 })

  const opened = await join()
  const { config } = (await pay(opened.order_id, 'alipay')).result
  await user.send('/sample/pay', { config })
  expect(await detail(opened.order_id2)).toMatchObject({ status: 9 })
  // The team just opened has too few members, so its paid order waits at 9. After a day it ends at
  // -1 with the whole price refunded.
  clock.now += DAY
  expect(await detail(opened.order_id2)).toMatchObject({ status: -1, refund_price: '4980.00' })
})

test('a rejected transfer can be mended', async () => {
  const { control, user, order, detail } = open()
  const { id, first } = await order({ '20706-3': 1 })
  // Sent without pay(), which has no room for the picture that proves the transfer.
  await user.send(`/api/order/pay/${id}`, { type: 'duigong', duigong_pingzheng: '/a.png' })
  expect(await detail(first)).toMatchObject({ paid: 2, duigong_aduit: 0, pay_type: 10 })
  control.reviewTransfer(first, false)
  expect(await detail(first)).toMatchObject({ paid: 2, duigong_aduit: 2 })
  // New proof goes in for the same order, which stays at paid 2 after a rejection, so no second
  // order is needed.
  await user.send(`/api/order/duigongUpload/${first}`, { duigong_pingzheng: '/b.png' })
  control.reviewTransfer(first)
  expect(await detail(first)).toMatchObject({ paid: 1, duigong_aduit: 0, duigong_pingzheng: '/b.png' })
})

test("nobody reaches another user's orders", async () => {
  const { order, signIn } = open()
  const { id, first } = await order({ '21901-9': 1 })
  // A valid session of somebody else: the requests name real orders, so signing in alone must not
  // be enough.
  const other = signIn(MEMBER)
  expect((await other.post(`/api/order/pay/${id}`, { type: 'balance' })).status).toBe(400)
  expect((await other.post(`/api/order/cancel/${id}`, {})).status).toBe(400)
  expect((await other.post(`/api/order/express/${first}`)).status).toBe(400)
})

test('who buys by a shared link becomes the sharer’s, who earns by it; both lose what was returned', async () => {
  const { control, user, order, detail, pay, signIn } = open()
  const { people } = control.world
  // The sharer is given with the cart line, not with the order.
  const { id, first } = await order({ '20701-3': 2 }, {}, { spread_uid: MEMBER })
  await pay(id)
  expect(people.get(BUYER)!.spread_uid).toBe(MEMBER)
  const sharer = signIn(MEMBER)
  // The figures hang together: 136.80 and two per cent more is 139.536, shown as 139.54. When one
  // of the two pieces is returned, half of it is left, 69.768, shown as 69.77.
  const earned = async () => (await sharer.get<{ list: SpreadOrder[] }>('/api/user/spread_order')).list[0]!.brokerage
  // Three per cent, and two per cent of that more for the level.
  expect(await earned()).toBe('139.54')

  control.ship(first)
  await user.send(`/api/order/take/${first}`)
  expect(people.get(BUYER)!.bills[0]).toMatchObject({ title: '收货返现', number: '136.80' })
  const [line] = (await detail(first)).orderProduct
  const ids = line!.order_product_id
  const { total_refund_price } = await user.get<Refundable>(`/api/refund/product/${first}?ids=${ids}`)
  expect(total_refund_price).toBe('4273.20')
  // Half of 4273.20, for one of two pieces. With refund_type '1' nothing is sent back, so the
  // decision alone settles it and lowers the commission.
  await user.send(`/api/refund/apply/${first}`, { ids, num: 1, refund_type: '1', refund_price: '2136.60', pics: [] })
  control.decideRefund(control.world.refunds[0]!.refund_order_id)
  expect(await earned()).toBe('69.77')
})

test('a booth belongs to who pays first, and each booth has an exhibitor of its own', async () => {
  const { control, user, preview, pay, signIn } = open()
  const { world } = control
  const isFree = ({ type, company }: (typeof stands)[0]) => type === '标展' && !company
  const stands = world.halls[0]!.stands
  // Booths are sold as variants named after their id, such as 'stand-12', so preview() sends
  // 'stand' as the product.
  const [own, other] = stands.filter(isFree).map(({ id }) => `stand-${id}`) as [string, string]
  const book = async (unique: string) => {
    const { request, shown } = await preview({ [unique]: 1 })
    return (await user.send<CreatedOrder>('/api/v2/order/create', { ...request, key: shown.key })).result.order_id
  }
  world.people.get(BUYER)!.user.now_money = '99999.00'
  // The first booth is ordered twice before anybody pays. Both orders are accepted, because it is
  // the payment that takes a booth.
  const [first, second, late] = [await book(own), await book(other), await book(own)]
  // Lists exhibitors of these two booths alone, so that those already at the fair do not count.
  // The list is empty until the booths are paid.
  const exhibitors = async () =>
    (await signIn(MEMBER).get<{ list: ExhibitorRow[] }>('/api/store/product/czs_lst_page/22600?limit=9999')).list
      .filter(({ svg_id }) => [own, other].includes(`stand-${svg_id}`))
      .map(({ czs_id }) => czs_id)
  expect(await exhibitors()).toEqual([])
  await pay(first)
  await pay(second)
  expect(new Set(await exhibitors()).size).toBe(2)
  expect((await user.post(`/api/order/pay/${late}`, { type: 'balance' })).message).toBe('该展位已售出，请重新选择')
})
