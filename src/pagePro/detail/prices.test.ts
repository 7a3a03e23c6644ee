/*
 * Checks the reckoning behind the product page without opening it: what each buyer sees and is
 * charged, what an offer saves, how much one may buy, the terms of a presale and the texts of the
 * buttons. Tables of cases vary one plain product. The functions that depend on the time get `NOW`
 * passed in, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import type { GroupDetail, Offer, ProductDetail, SeckillDetail } from '@/api/records/product'
import { discountPrice, runningDiscount, unitPrice, vipStatusOf } from '@/components/variants/prices'
import { timeOf } from '@/utils/dates'
import { pageButtons, sureButton } from './buttons'
import { presaleTerms } from './presale'
import { offerPrice } from './prices'
import { flashSale, groupSale, ordinarySale } from './sale'

/**
 * In ms, while the offers carry seconds; hence `NOW / 1000` wherever one is built.
 */
const NOW = timeOf('2027-03-01T12:00:00')
/**
 * The prices all differ, so a result shows which of them was picked.
 */
const plain = {
  product_type: 0,
  price: '100.00',
  ot_price: '130.00',
  svip_price: '90.00',
  m_svip_price: '80.00',
  stock: 20,
} as ProductDetail
/**
 * Deliberately not 70% of the members' usual prices, which would be 63.00 and 56.00, so a price
 * told by the offer can be kept apart from one reckoned by its rate.
 */
const members = { svip_price: '65.00', m_svip_price: '60.00' }
/**
 * Both times are in seconds; an `end` of 0 means that the discount has no end.
 */
const offer = (end: number, start_time = 0) => ({
  is_discount: 1,
  product_prefer: { ...members, price: '70.00', discount_rate: 70, start_time, end_time: end } as Offer,
})
const running = offer(NOW / 1000 + 60)
const unrated = {
  ...running,
  product_prefer: { ...running.product_prefer, discount_rate: undefined } as unknown as Offer,
}

// `seen` joins the membership status, the price from `discountPrice` and the price charged;
// without a status it begins with a blank. With a running discount a VIP is shown the offer's
// 65.00 but charged 90.00 × 70% = 63.00; without a rate the offer's 65.00 is charged. Half a cent
// goes up: 10.05 × 70% = 7.035 gives 7.04. Before the discount begins, the charge stays at 80.00.
// In a group buy or a presale a membership changes nothing.
test.for<[who: string, svip_type: number | undefined, product: Partial<ProductDetail>, seen: string]>([
  ['a guest', undefined, {}, ' 80.00 100.00'],
  ['a user without a membership', 0, {}, ' 80.00 100.00'],
  ['a VIP', 1, {}, 'svip 90.00 90.00'],
  ['a VIP, of goods with a price for companies only,', 1, { svip_price: '0.00' }, ' 80.00 100.00'],
  ['a company', 2, {}, 'msvip 80.00 80.00'],
  ['a company, of goods for which it pays no less,', 2, { m_svip_price: '0.00' }, ' 0.00 100.00'],
  ['a guest, with a discount,', undefined, running, ' 60.00 70.00'],
  ['a VIP, with a discount,', 1, running, 'svip 65.00 63.00'],
  ['a company, with a discount,', 2, running, 'msvip 60.00 56.00'],
  ['a guest, with a discount of which only prices are told,', undefined, unrated, ' 60.00 70.00'],
  ['a VIP, with such a discount,', 1, unrated, 'svip 65.00 65.00'],
  ['a company, before a discount,', 2, offer(NOW / 1000 + 60, NOW / 1000 + 1), 'msvip 60.00 80.00'],
  ['a company, of a broken price with a discount,', 2, { ...running, m_svip_price: '10.05' }, 'msvip 60.00 7.04'],
  ['a company, with a discount without an end,', 2, offer(0), 'msvip 60.00 56.00'],
  ['a company, in a group,', 2, { product_type: 4 }, ' 0.00 100.00'],
  ['a company, in a presale,', 2, { product_type: 2 }, ' 0.00 100.00'],
])('%s sees its own price, and what it is charged', ([, svip_type, fields, seen]) => {
  // A guest has no `uid` at all, whereas a user without a membership has one and `svip_type` 0.
  const buyer = svip_type === undefined ? {} : { uid: 1, svip_type }
  const product = { ...plain, ...fields }
  const status = vipStatusOf(buyer, product)
  expect(
    [status, discountPrice(buyer, product), unitPrice(product, status, runningDiscount(product, NOW))].join(' '),
  ).toBe(seen)
})

test.for<[what: string, ProductDetail, offer: object | undefined]>([
  ['a discount', { ...plain, ...running }, { kind: 'discount', price: '70.00', usual: '100.00', saving: '30.00' }],
  [
    'a discount without an end',
    { ...plain, ...offer(0) },
    { kind: 'discount', price: '70.00', usual: '100.00', saving: '30.00' },
  ],
  ['a discount that is over', { ...plain, ...offer(NOW / 1000 - 1) }, undefined],
  ['a discount on a price that is told on request', { ...plain, ...running, is_yijia: 1 }, undefined],
  ['a flash sale', { ...plain, product_type: 1 }, { kind: 'flash', price: '100.00', usual: '130.00', saving: '30.00' }],
  ['a group buy', { ...plain, product_type: 4 }, { kind: 'group', price: '88.80', usual: '100.00', saving: '11.20' }],
])('%s', ([, detail, expected]) => {
  // `offerPrice` doesn't look at the time. An ordinary product has to pass through `ordinarySale`
  // first, which clears `is_discount` once the offer is over; flash sales and group buys are told
  // by their type.
  const product = detail.product_type ? detail : ordinarySale(detail, NOW).product
  expect(offerPrice(product, '88.8')).toEqual(expected)
})

/**
 * In the table below, `pay_count` is what one user may buy in total, `buyed_num` what he has
 * bought, and `once_pay_count` what he may take at once.
 */
const group = (pay_count: number, buyed_num: number, once_pay_count: number, stock = 20) =>
  groupSale({
    pay_count,
    buyed_num,
    once_pay_count,
    product: { ...plain, stock },
    create_time: '2027-02-01 00:00:00',
    end_time: '2027-04-01 00:00:00',
  } as GroupDetail)
/**
 * Two at once, three a day and five in total.
 */
const flash = (day_buy_num: number, all_buy_num: number) =>
  flashSale({
    ...plain,
    day_buy_num,
    all_buy_num,
    seckillActive: { active_id: 1, once_pay_num: 2, once_pay_count: 3, all_pay_count: 5 },
  } as SeckillDetail)

// Expected are the least, the most, `maxnumber` and `isLimit`. With 5 allowed and 2 bought, 3 are
// left, which a limit of 2 at once lowers to 2 and a limit of 0 leaves alone. When all 5 are
// bought the most is 0, which elsewhere means no limit, so `isLimit` has to stop the sale. A flash
// sale is closed by either limit: 3 of 3 today, or 5 of 5 in total.
test.for([
  [ordinarySale({ ...plain, once_min_count: 2, once_max_count: 5 }, NOW), [2, 5, 5, false]],
  [ordinarySale({ ...plain, once_min_count: 0, once_max_count: 0 }, NOW), [0, 0, 20, false]],
  [group(5, 5, 1), [0, 0, 20, true]],
  [group(5, 2, 10, 1), [0, 3, 1, false]],
  [group(5, 2, 2), [0, 2, 2, false]],
  [group(5, 2, 0), [0, 3, 3, false]],
  [flash(0, 4), [0, 2, 0, false]],
  [flash(3, 3), [0, 2, 0, true]],
  [flash(1, 5), [0, 2, 0, true]],
] as const)('how much one may buy, case %#', ([sale, expected]) => {
  expect([sale.once_min_count, sale.once_max_count, sale.maxnumber, sale.isLimit]).toEqual(expected)
})

test('a flash sale is one whichever way it was asked for', () => {
  // Without `seckillActive` nothing is known of earlier purchases, so the sale counts as not used
  // up.
  const sale = flashSale({ ...plain, ...offer(NOW / 1000 + 60), product_type: 1 })
  expect(sale).toMatchObject({ kind: 1, end: NOW + 60_000, isLimit: false })
})

test('a presale says what is due now, and what later', () => {
  const presellOrder = {
    pay_price: '79.5',
    final_start_time: '2027-03-05 09:00:00',
    final_end_time: '2027-03-10 09:00:00',
  }
  // `pay_price` is the later part, so the deposit is the rest: 100.00 − 79.50 = 20.50.
  const terms = { deposit: '20.50', balance: '79.50', times: '北京时间3月5日 09:00 至 3月10日 09:00' }
  expect(presaleTerms({ ...plain, presellOrder })).toEqual(terms)
  // An empty start leaves " 至 3月10日 09:00" after joining, and trimming takes the leading blank
  // away.
  const unbegun = { ...presellOrder, final_start_time: '' }
  expect(presaleTerms({ ...plain, presellOrder: unbegun })).toEqual({ ...terms, times: '北京时间至 3月10日 09:00' })
  expect(presaleTerms(plain)).toBeUndefined()
})

const SOON = timeOf('2027-03-05T09:00:00')
// The rows also fix which state wins: no stock comes before a price on request, and that before a
// used-up limit. A beginning still to come changes the buttons of a flash sale, but not those of
// an ordinary product.
test.for<
  [kind: number, fields: Partial<ProductDetail>, isLimit: boolean, buttons: string, sure: string, opens?: number]
>([
  [0, {}, false, '加入购物车 立即购买', '确定'],
  [4, {}, false, '立即开团', '确定'],
  [0, { type: 2 }, false, '立即购买', '确定'],
  [1, {}, true, '商品已限购', '商品已限购'],
  [1, {}, false, '北京时间3月5日 09:00 开抢', '北京时间3月5日 09:00 开抢', SOON],
  [0, {}, false, '加入购物车 立即购买', '确定', SOON],
  [4, { is_yijia: 1 }, true, '联系客服', '联系客服'],
  [4, { is_yijia: 1, stock: 0 }, false, '下架了', '下架了'],
])('buttons, case %#', ([kind, fields, isLimit, buttons, sure, opens]) => {
  const situation = { kind, product: { ...plain, ...fields }, isLimit, opens }
  const texts = pageButtons(situation).map(({ text }) => text)
  expect(texts.join(' ')).toBe(buttons)
  expect(sureButton(situation, fields.is_yijia === 1).text).toBe(sure)
})
