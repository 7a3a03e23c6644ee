/*
 * Pins down how fill and the helpers around it treat what servers really send: gaps, numbers
 * written as text, dates in several forms, and lists that are not arrays. It begins with plain
 * fields, goes on to optional ones and times, then to whole answers, and ends with the readers of
 * products, coupons and invoice cards, which add steps of their own.
 */
import { expect, test } from 'vitest'
import { known } from '@/services/request'
import { timeOf } from '@/utils/dates'
import type { InvoiceCard } from '../records/chat'
import type { Coupon } from '../records/coupon'
import type { ProductRow } from '../records/product'
import { readCoupon } from './coupons'
import { fill, identified, optional, takingList, takingRows } from './fill'
import { readInvoiceCard } from './invoices'
import { readProductRow } from './products'

test('what the server leaves out or writes otherwise is as the type says', () => {
  const empty = {
    name: '',
    count: 0,
    price: '',
    isOpen: false,
    pictures: [] as [],
    rows: [{ text: '' }] as [{ text: string }],
  }
  // Differs from the pattern in rows: the row there only describes its kind, so a record without
  // rows has none.
  const bare = { name: '', count: 0, price: '', isOpen: false, pictures: [], rows: [] }
  const read = (record: object | null) => fill(record as typeof bare, empty as never)
  expect(read(null)).toEqual(bare)
  expect(read({ name: null, pictures: null, rows: {} })).toEqual(bare)
  // This is 2 to the power of 53 plus 1, which a number cannot hold exactly. It stays text, since
  // converting it would change its last digit.
  expect(read({ count: '9007199254740993' }).count).toBe('9007199254740993')
  // A list where text is promised is joined with commas.
  expect(read({ name: [801, 802] }).name).toBe('801,802')
  expect(read({ name: { first: 'a' }, count: '', price: [], isOpen: [] })).toEqual(bare)
  // The pattern decides, not the look of the value: '3.00' becomes 3 for count, but '12.50' stays
  // text for price. The null row is dropped, and the field more, unknown to the pattern, is kept.
  expect(
    read({ name: 5, count: '3.00', price: '12.50', isOpen: '0', pictures: 'a,b', rows: [null, { more: 1 }] }),
  ).toEqual({
    name: '5',
    count: 3,
    price: '12.50',
    isOpen: false,
    pictures: ['a', 'b'],
    rows: [{ text: '', more: 1 }],
  })
})

test.for([
  [{}, {}],
  [
    { level: '0', offer: { price: 9 } },
    { level: 0, offer: { price: '9' } },
  ],
  [{ level: true, offer: [] }, { level: 1 }],
  [{ level: null, offer: null }, {}],
  [{ level: [], offer: '' }, {}],
  [{ offer: 0 }, {}],
  // It may only tell that there is one.
  [{ offer: {} }, { offer: { price: '' } }],
])('what a record may do without, %o, reads as %o', ([record, read]) => {
  // toEqual treats an undefined field like an absent one, so these cases do not tell the two
  // apart.
  const empty = { level: optional(0), offer: optional({ price: '' }) }
  expect(fill(record as typeof empty, empty)).toEqual(read)
})

/**
 * Worked out with timeOf, which gives milliseconds, rather than written as a fixed number.
 */
const SECONDS = timeOf('2027-01-31 08:05') / 1000
test.for([
  ['2027-01-31 08:05:00', '2027-01-31 08:05:00', SECONDS],
  [SECONDS, '2027-01-31 08:05:00', SECONDS],
  [String(SECONDS), '2027-01-31 08:05:00', SECONDS],
  [SECONDS * 1000, '2027-01-31 08:05:00', SECONDS],
  ['0000-00-00 00:00:00', '', 0],
  ['0', '', 0],
  ['三天内', '三天内', '三天内'],
])('the time %s reads as "%s" where a text is promised, as %s where seconds are', ([time, text, seconds]) => {
  // One value goes under two keys, so each case checks both the text and the seconds.
  const record = { pay_time: time, end_time: time }
  expect(fill(record as object, { pay_time: optional(''), end_time: 0 })).toEqual({ pay_time: text, end_time: seconds })
})

test('a list without rows is an empty one, and a record has the id that was asked for', () => {
  const read = (row: { id: number }) => row
  // Both faults at once: no rows, and a count written as text.
  expect(takingList(read)(known({ list: null as never, count: '3' as never })).data).toEqual({ list: [], count: 3 })
  expect(takingRows(read)(known(null as never)).data).toEqual([])
  // Keys 0 and 2 are what remains of an array with a gap; the rows move together.
  expect(takingRows(read)(known({ 0: { id: 1 }, 2: { id: 3 } } as never)).data).toEqual([{ id: 1 }, { id: 3 }])
  const asked = identified({ order_id: '7' })
  // The id was asked for as the text '7' and comes back as a number.
  expect(asked(known<{ order_id?: number; paid: number }>({ paid: 1 })).data).toEqual({ order_id: 7, paid: 1 })
  // An empty array stands for no record, so it gets no id.
  expect(asked(known([] as never)).data).toBeUndefined()
})

// The price for members may stand in the row, in its product, or in both. When both have one, as
// with 7 and 8, the row's own wins. When only the product has it, the row's own field stays blank.
test.for([
  [{ product: { image: 'a', store_name: 'PP', price: '9.00', m_svip_price: 8 } }, '', '8'],
  [{ image: 'a', store_name: 'PP', price: '9.00', m_svip_price: '8' }, '8', '8'],
  [{ m_svip_price: '7', product: { image: 'a', store_name: 'PP', price: '9.00', m_svip_price: '8' } }, '7', '7'],
])('goods %o read the same, wherever they are described', ([row, own, member]) => {
  const goods = { image: 'a', store_name: 'PP', price: '9.00' }
  expect(readProductRow(row as unknown as ProductRow)).toMatchObject({
    ...goods,
    m_svip_price: own,
    product: { ...goods, m_svip_price: member, is_yijia: 0 },
  })
})

// The record of a receipt counts as 1 whatever its id, so 7 does not become the number received.
test.for([
  [null, 0],
  ['0', 0],
  [[], 0],
  ['1', 1],
  [true, 1],
  [{ coupon_user_id: 7 }, 1],
])('a coupon whose issue is %o has been received %i times', ([issue, received]) => {
  expect(readCoupon({ issue } as unknown as Coupon).issue).toBe(received)
})

test('an invoice card sums up what no line does', () => {
  // Only the second line has a product_price, which is kept. The first is worked out as 2 times
  // 186.00, which gives '372.00'.
  const line = { product_num: 2, cart_info: { productAttr: { price: '186.00' } } }
  const card = { storeOrder: { orderProduct: [line, { ...line, product_price: '300.00' }] } } as InvoiceCard
  const sums = readInvoiceCard(card).storeOrder.orderProduct.map(({ product_price }) => product_price)
  expect(sums).toEqual(['372.00', '300.00'])
})
