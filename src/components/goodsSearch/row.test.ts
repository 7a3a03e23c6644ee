/*
 * Checks what a goods row says under the options of different lists, and how repeated taps on the
 * price change the order. The table names a list by its key in `rows`, so the real options are
 * tested along with describeRow. Each case states only the fields it is about, and toMatchObject
 * ignores the others.
 */
import { expect, test } from 'vitest'
import { readProductRow } from '@/api/readers/products'
import type { ProductRow } from '@/api/records/product'
import { describeRow, rows } from './row'
import { nextByPrice, unsorted } from './sorting'

/**
 * The price for companies exists on the row and on the product: the row's one suppresses the
 * badge, the product's one is what gets shown. Cases therefore set one or the other.
 */
const goods = (product: Partial<ProductRow['product']> = {}, row: Partial<ProductRow> = {}) =>
  readProductRow({
    price: '100.00',
    ot_price: '130.60',
    m_svip_price: '0.00',
    sales: 12,
    ...row,
    product: { price: '100.00', m_svip_price: '0.00', is_discount: 0, is_yijia: 0, ...product },
  } as ProductRow)
const offer = {
  is_discount: 1,
  product_prefer: { price: '87.00', svip_price: '', m_svip_price: '', discount_rate: 87, start_time: 0, end_time: 0 },
}
/**
 * The saving is the product's ordinary price less the offer's, 100.00 - 87.00 = 13.00, and the
 * ordinary price becomes the struck one.
 */
const reduced = { badge: '8.7折', price: '87.00', saving: '直降13.00元', former: '100.00' }

// Against the market the saving is rounded to whole yuan: 130.60 - 100.00 = 30.60 gives 31. The
// colon after 热卖 also differs between lists, full-width for "result" and half-width for "search",
// so the expected texts must keep it.
test.for<[what: string, ProductRow, keyof typeof rows, object]>([
  ['a plain price', goods(), 'search', { price: '100.00', saving: undefined, former: undefined, sales: '热卖: 12' }],
  ['an offer', goods(offer), 'search', reduced],
  [
    'an offer of goods with a price for companies',
    goods(offer, { m_svip_price: '80.00' }),
    'coupon',
    { ...reduced, badge: undefined },
  ],
  ['what companies pay', goods({ m_svip_price: '80.00' }), 'search', { company: '80.00' }],
  ['which other lists leave out', goods({ m_svip_price: '80.00' }), 'brand', { company: undefined }],
  [
    'a price on request',
    goods({ ...offer, is_yijia: 1, m_svip_price: '80.00' }),
    'search',
    { onRequest: true, company: undefined },
  ],
  ['what is saved against the market', goods({ is_extension: 1 }), 'result', { saving: '直降31元', sales: '热卖：12' }],
  [
    'three prices for anybody',
    goods({ svip_price: '95.00' }),
    'vip',
    { price: '100.00', former: '130.60', member: { price: '95.00' } },
  ],
  [
    'an offer that the server left out',
    goods({ is_discount: 1, product_prefer: undefined }),
    'search',
    { price: '100.00', badge: undefined },
  ],
  ['goods without a record', goods(undefined, { product: undefined }), 'search', { price: '100.00' }],
])('%s', ([, row, kind, expected]) => expect(describeRow(row, rows[kind])).toMatchObject(expected))

test('prices sort up, down, and not at all', () => {
  const first = nextByPrice(unsorted)
  // Starting from unsorted, the three entries stand for one, two and three taps; the third arrives
  // back at the empty order.
  const orders = [first, nextByPrice(first), nextByPrice(nextByPrice(first))].map(({ order }) => order)
  expect(orders).toEqual(['price_asc', 'price_desc', ''])
})
