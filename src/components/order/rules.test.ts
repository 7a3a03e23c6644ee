/*
 * Checks the order rules on hand-made orders: the buttons a buyer gets, the notes about the goods,
 * and whether there is an invoice to ask for or a foot to the page. All cases but the one with a
 * sparse server record start from the same paid, unshipped order and change the fields that move
 * it elsewhere. Where a presale's window matters, a fixed time is handed in, so that the outcome
 * doesn't hang on the day of the run.
 */
import { expect, test } from 'vitest'
import { readOrder } from '@/api/readers/orders'
import type { Order, OrderProduct } from '@/api/records/order'
import { timeOf } from '@/utils/dates'
import { canAskForInvoice, cardButtons, cardOf, footerButtons, isFooter, productNotes } from './rules'

/**
 * Handed to the rules as `now`, in place of the clock's time; the presale windows below are laid
 * around it.
 */
const NOW = timeOf('2027-03-10T12:00:00')
/**
 * With `paid` 1 and `status` 0 its stage is `unshipped`.
 */
const paid = {
  paid: 1,
  status: 0,
  is_del: 0,
  activity_type: 0,
  duigong_aduit: 0,
  pay_type: 1,
  hetong_url: '',
  merchant: { mer_id: 1, mer_name: '', mer_open_receipt: '1' },
} as Order
const goods = { product_type: 0, sys_labels: '', is_refund: 0, send_time: '48小时内发出' } as OrderProduct
/**
 * The spreads are shallow: an override such as `merchant` replaces the whole object and has to
 * bring along the fields it keeps.
 */
const orderOf = (order: Partial<Order>, product: Partial<OrderProduct> = {}): Order => ({
  ...paid,
  ...order,
  orderProduct: [{ ...goods, ...product }],
})

/** A presale of which the balance can be paid between these days of the month. */
const presale = (from: string, to: string) => ({
  activity_type: 2,
  presellOrder: {
    pay_price: '300.00',
    final_start_time: `2027-03-${from} 10:00:00`,
    final_end_time: `2027-03-${to} 10:00:00`,
  },
})
/**
 * Seen from noon on the 10th, this window opens in 22 hours, the next one opened two hours ago,
 * and the third closed on the 5th.
 */
const ahead = presale('11', '15')
const open = presale('10', '15')
const over = presale('01', '05')
const conference = { sys_labels: '16' }
const fair = { sys_labels: '17' }
const groupBuy = { product_type: 4 }
/**
 * With `paid` 2 the stage hangs on `duigong_aduit`: 0 gives `reviewing`, 2 gives `rejected`.
 */
const transfer = { paid: 2, pay_type: 10 }

// The list's text is the card's status, a colon and the button texts in their order; nothing after
// the colon means no buttons. Flags that come as texts pass because '1' finds the same entry of
// the stage table as 1.
test.for<[what: string, Order, inList: string, ownPage: string]>([
  [
    'flags that come as texts',
    orderOf({ status: '1', paid: '1', is_del: '0' } as object),
    '待收货：再来一单 查看物流 确认收货',
    '查看物流 确认收货',
  ],
  ['not paid', orderOf({ paid: 0 }), '待付款：取消订单 立即付款', '取消订单 立即付款'],
  ['deposit not paid', orderOf({ paid: 0, ...ahead }), '待付定金：取消订单 立即付定金', '取消订单 立即付定金'],
  ['cancelled', orderOf({ paid: 0, is_del: 1 }), '取消交易：删除订单 重新购买', '删除订单 重新购买'],
  ['transfer under review', orderOf(transfer), '待审核：再来一单 查看转账回执', '查看转账回执'],
  ['transfer rejected', orderOf({ ...transfer, duigong_aduit: 2 }), '审核失败：上传凭证', '重新上传'],
  ['to be shipped', orderOf({}), '待发货：再来一单 催发货', '催发货'],
  ['shipped', orderOf({ status: 1 }), '待收货：再来一单 查看物流 确认收货', '查看物流 确认收货'],
  ['received', orderOf({ status: 2 }), '待评价：再来一单 立即评价', '立即评价'],
  ['reviewed', orderOf({ status: 3 }), '已完成：再来一单', '查看物流'],
  ['refunded', orderOf({ status: -1 }), '已退款：再来一单', '重新购买'],
  ['conference', orderOf({}, conference), '待发货：回到会议 催发货', '回到会议 催发货'],
  ['stand', orderOf({ hetong_url: '/c.pdf' }, fair), '待发货：回到展会 催发货', '下载合同 回到展会 催发货'],
  ['used ticket', orderOf({ status: 2 }, fair), '待评价：回到展会 立即评价', '回到展会 立即评价'],
  ['waiting for its team', orderOf({ status: 9 }, groupBuy), '等待成团：取消拼团 查看拼团', '取消拼团 查看拼团'],
  ['flash sale', orderOf({ status: 1 }, { product_type: 1 }), '待收货：查看物流 确认收货', '查看物流 确认收货'],
  ['balance later', orderOf({ status: 10, ...ahead }), '已付定金：待付尾款', '待付尾款'],
  ['balance now', orderOf({ status: 10, ...open }), '已付定金：付尾款', '立即付尾款'],
  ['balance too late', orderOf({ status: 10, ...over }), '已付定金：', ''],
  ['balance missed', orderOf({ status: 11, ...over }), '超时关闭：', ''],
  ['balance paid', orderOf({ ...open }), '待发货：催发货', '催发货'],
])('%s: what the buyer can do', ([, order, inList, ownPage]) => {
  const texts = (buttons: { text: string }[]) => buttons.map(({ text }) => text).join(' ')
  expect(`${cardOf(order).status}：${texts(cardButtons(order, NOW))}`).toBe(inList)
  expect(texts(footerButtons(order, false, NOW))).toBe(ownPage)
})

test('who pays by transfer uploads a receipt instead', () => {
  expect(footerButtons(orderOf({ paid: 0 }), true).at(-1)).toMatchObject({ action: 'sendReceipt' })
})

// In the last row the stage alone would give the delivery note; a presale whose transfer is under
// review gets the balance note instead.
test.for<[Order, notes: string]>([
  [orderOf({}), '48小时内发出'],
  [orderOf({ status: 2 }, { is_refund: 2 }), '部分退款'],
  [orderOf({ status: 10, ...ahead }), '北京时间03月11日 10:00:00开始支付尾款 ￥300.00'],
  [orderOf({ status: 11, ...over }), '预售商品超出付尾款时间，自动关闭且不退款'],
  // Its balance was paid in time.
  [orderOf({ status: 1, ...over }), ''],
  // Nothing is sent before the balance has come.
  [orderOf({ ...transfer, ...ahead }), '北京时间03月11日 10:00:00开始支付尾款 ￥300.00'],
])('the list says of goods: %$', ([order, notes]) => {
  expect(productNotes(order, order.orderProduct[0]!, NOW).join()).toBe(notes)
})

test('an order of which the server tells little stands all the same', () => {
  const order = readOrder({ order_id: 1, orderProduct: null, merchant: null, gz_list: [null] } as unknown as Order)
  expect(order).toMatchObject({ orderProduct: [], gz_list: [], merchant: { mer_name: '' }, coupon_price: '0.00' })
  expect(cardButtons(order, NOW).map(({ text }) => text)).toEqual(['取消订单', '立即付款'])
  // Without goods `firstOf` fills in an ordinary product, so `isFooter` can still ask whether it
  // is an offer.
  expect([canAskForInvoice(order), isFooter(order)]).toEqual([false, true])
})

test('an invoice can be asked for once, and while something is left of the order', () => {
  // Each order after the first fails a single condition, so a condition that gets lost shows as a
  // true in its place.
  const cases = [
    orderOf({}),
    orderOf({ paid: 2 }),
    orderOf({ is_del: 1 }),
    orderOf({ receipt: {} as Order['receipt'] }),
    orderOf({ merchant: { ...paid.merchant, mer_open_receipt: '0' } }),
    orderOf({ status: -1 }),
    orderOf({}, { is_refund: 1 }),
  ]
  expect(cases.map(canAskForInvoice)).toEqual([true, false, false, false, false, false, false])
  // `orderOf` makes one product, so the second is put in by hand; a single one with `is_refund` 0
  // is enough.
  const refundedInPart = { ...orderOf({}), orderProduct: [{ ...goods, is_refund: 3 }, goods] }
  expect(canAskForInvoice(refundedInPart)).toBe(true)
})

test('the orders of offers lose their foot when they are over', () => {
  const cases = [orderOf({ status: 3 }), orderOf({ status: 9 }, groupBuy), orderOf({ status: 3 }, groupBuy)]
  expect(cases.map(isFooter)).toEqual([true, true, false])
})
