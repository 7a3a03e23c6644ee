/*
 * Checks the pure functions behind the page of an order: refunds, status texts, amounts, booths
 * and fair days. orderOf builds a paid, unshipped order from defaults, and a test names only the
 * fields that matter to it. NOW is fixed, so that countdowns and days don't depend on the clock.
 */
import { expect, test } from 'vitest'
import type { Order, OrderProduct } from '@/api/records/order'
import { totalLine } from '@/components/order/totals'
import { timeOf } from '@/utils/dates'
import { amountRows } from './amounts'
import { fairDays, ownsBooth, parseList } from './fair'
import { refundControls, refundToShow } from './refunds'
import { headOf, statusCard } from './status'

const NOW = timeOf('2027-03-10T12:00:00')
/**
 * The id follows from the status, so refunds of different status differ: -1 gives 9 and 3 gives
 * 13.
 */
const refund = (status: number) => ({ refund_order_id: 10 + status, refund_type: 1, status, refund_message: '拍错了' })
const bought = {
  sys_labels: '',
  is_refund: 0,
  refund_num: 5,
  product_num: 5,
  refundOrder: [] as OrderProduct['refundOrder'],
  cart_info: { product: { type: 0 } },
} as OrderProduct
/**
 * The product's fields go in last and through their own argument; an orderProduct given with the
 * order would be overwritten. The spreads are shallow, so a given cart_info replaces the default
 * one whole.
 */
const orderOf = (order: Partial<Order>, product: Partial<OrderProduct> = {}) =>
  ({
    paid: 1,
    status: 0,
    is_del: 0,
    delivery_type: '1',
    cancel_unix: NOW / 1000 + 60,
    refund_status: true,
    pay_price: '100.00',
    send_time: '48小时内',
    refund_price: '0.00',
    ...order,
    orderProduct: [{ ...bought, ...product }],
  }) as Order
const ticket = { cart_info: { product: { type: 1 } } } as Partial<OrderProduct>

// In the last case 3 of 5 pieces can still be refunded, hence 5 - 3 = 2. In the one before, the 1
// can't be pieces, since all 5 are taken; a single refund is in the list.
test.for<[what: string, Order, controls: string]>([
  ['before the dispatch', orderOf({}), '退款申请'],
  ['with the buyer', orderOf({ status: 2 }), '退货退款'],
  ['a service that was used', orderOf({ status: 2, delivery_type: '3' }), '退款申请'],
  ['not paid', orderOf({ paid: 0 }), ''],
  ['free', orderOf({ pay_price: '0.00' }), ''],
  ['a ticket', orderOf({}, { sys_labels: '17' }), ''],
  ['refused', orderOf({}, { refundOrder: [refund(-1)] }), '退款申请 退款被拒绝'],
  // The seller waits for the parcel.
  ['on its way back', orderOf({ status: 2 }, { is_refund: 1, refund_num: 0, refundOrder: [refund(2)] }), '退款中 x 1'],
  ['in part', orderOf({ status: 3 }, { is_refund: 2, refund_num: 3, refundOrder: [refund(3)] }), '已退款 x 2'],
])('refund of goods, %s', ([, order, controls]) => {
  const shown = refundControls(order, order.orderProduct[0]!)
  expect(shown.map(({ text }) => text).join(' ')).toBe(controls)
})

// Status 0 finds the waiting refund although it stands second. With 2, or with none waiting, the
// first entry is expected, so the list has to run from the latest to the oldest.
test('the refund to look at is the one that waits for the seller, else the latest', () => {
  const refundOrder = [refund(-1), refund(0)]
  expect(refundToShow({ status: 0 }, { refundOrder })?.status).toBe(0)
  expect(refundToShow({ status: 2 }, { refundOrder })?.status).toBe(-1)
  expect(refundToShow({ status: 0 }, { refundOrder: [refund(-1)] })?.status).toBe(-1)
})

test.for<[Order, isRunning: boolean, told: string]>([
  [orderOf({ paid: 0 }), true, '等待付款 待付款 100.00 请在{rest}内完成支付'],
  [orderOf({ is_del: 1, paid: 0, quxiao_reason: '不想要了' }), false, '取消订单 合计 100.00 取消订单原因：不想要了'],
  [orderOf({}), true, '已付款,待发货 实付款 100.00 卖家将在下单后48小时内发货'],
  [orderOf({ pay_price: '0.00' }, ticket), true, '已付款,待核销 免费  请您准时到会场核销，出示进场码核验'],
  [orderOf({ paid: 2 }), true, '等待核实 已上传对公转账回执  商户将在{rest}内完成核实'],
  [orderOf({ paid: 2 }), false, '等待核实 已上传对公转账回执  商户正在核实，请耐心等待'],
  [orderOf({ status: -1 }), false, '完成退款 退款金额: 0.00 卖家已完成退款，款项按原路退回'],
  // The parcel's way stands there instead.
  [orderOf({ status: 2 }), true, '已签收,待评价   '],
])('the buyer is told first: %$', ([order, isRunning, told]) => {
  // Missing parts become empty strings but keep their separators. A status without a card
  // therefore ends in three spaces, and {rest} stays unfilled for whoever shows the countdown.
  const { title = '', price = '', lines = [] } = statusCard(order, isRunning, NOW) ?? {}
  expect([headOf(order).title, title, price, lines[0] ?? ''].join(' ')).toBe(told)
})

test.for<[what: string, Partial<Order>]>([
  ['not paid', { paid: 0 }],
  ['cancelled', { paid: 0, is_del: 1 }],
  ['with a transfer under way', { paid: 2 }],
  ['not paid in time', { status: 11 }],
  ['with the balance due', { status: 10 }],
])('the amounts of a presale add up: %s', ([, stage]) => {
  // For an unpaid order 500 - 20 - 380 leaves the deposit of 100. With the balance due, 500 - 20 -
  // 100 leaves 380.
  const amounts = { old_price: '500.00', coupon_price: '20.00', pay_postage: '0.00', discount_price: '0.00' }
  const presellOrder = { pay_price: '380.00', final_start_time: '', final_end_time: '' }
  const order = orderOf({ activity_type: 2, ...amounts, presellOrder, ...stage })
  const sum = amountRows(order).reduce((sum, [label, amount]) => {
    const figure = Number(amount.replace('¥', ''))
    // The deposit already paid is listed without a minus, so its sign is turned here.
    return sum + (label === '已付定金：' ? -figure : figure)
  }, 0)
  expect(sum).toBe(Number(totalLine(order).price))
})

test('a booth is the buyer’s once it is paid, or the receipt of a transfer is there', () => {
  // The order defaults to paid, so {} stands for a paid booth. A transfer counts too, but no
  // longer once duigong_aduit is 2.
  const booths = [{}, { paid: 2 }, { paid: 0 }, { paid: 2, duigong_aduit: 2 }, { paid: 0, is_del: 1 }, { status: -1 }]
  expect(booths.map((order) => ownsBooth(orderOf(order, { czs_id: 1 })))).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ])
})

// Before the start a part of a day counts as a whole one: 4.5 days give 5 and one second gives 1.
// Afterwards 2 days and 3 hours give 2, while 3 hours still give 1.
test.for([
  ['2027-03-15 00:00:00', '距开展 0005'],
  ['2027-03-10 12:00:01', '距开展 0001'],
  ['2027-03-10 09:00:00', '已开展 0001'],
  ['2027-03-08 09:00:00', '已开展 0002'],
])('a fair that begins at %s: %s', ([start, shown]) => {
  const { label, days } = fairDays(start!, NOW)
  expect(`${label} ${days}`).toBe(shown)
})

test('a list that can not be read leaves the rest of the order alone', () => {
  // The text null is valid JSON yet no list, so catching parse errors alone would not be enough.
  expect([parseList('[{"linker":"周敏"}]'), parseList('{oops'), parseList('null'), parseList(undefined)]).toEqual([
    [{ linker: '周敏' }],
    [],
    [],
    [],
  ])
})
