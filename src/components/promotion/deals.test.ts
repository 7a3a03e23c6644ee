/*
 * Turns hand-made rows into deals and compares only the fields that a case names. Small builders
 * lay a case's fields over the shared goods and run the real mapping functions while the table is
 * put together, so each test body gets a finished deal. The half-day windows are checked apart, as
 * they shape a query and not a deal.
 */
import { expect, test } from 'vitest'
import type { DiscountRow, GroupOffer, LabelledRow } from '@/api/records/promotion'
import { timeOf } from '@/utils/dates'
import { discountDeal, flashDeal, groupDeal, labelledDeal, type Deal } from './deals'
import { halfDay } from './promotions'

const goods = { product_id: 7, product_type: 0, store_name: '冷水机', store_info: '省电三成', price: '100.00' }
const offer = { discount_rate: 85, price: '85.00' }
/**
 * The price stands inside the product too, because discountDeal reads it there, whereas
 * labelledDeal falls back to the row's own.
 */
const discounted = (product: object) =>
  discountDeal({ ...goods, product: { image: '', price: '100.00', ...product } } as DiscountRow)
const labelled = (product: object) => labelledDeal({ ...goods, product } as LabelledRow)
/**
 * An omitted isRunning takes flashDeal's default of true, so flash(0) is a used-up allowance in a
 * running round.
 */
const flash = (can_buy: number, isRunning?: boolean) =>
  flashDeal({ ...goods, image: '', ot_price: '', sales: 0, can_buy }, isRunning)

test.for<[what: string, deal: Deal, said: Partial<Deal>]>([
  [
    'an offer tells what it saves',
    discounted({ product_prefer: offer }),
    { note: '8.5折 | 省了¥15.00', price: '85.00' },
  ],
  ['an offer that is over', discounted({}), { note: '', price: '100.00' }],
  ['a label does not hide an offer', labelled({ is_discount: 1, product_prefer: offer }), { price: '85.00' }],
  ['an offer that does not hold', labelled({ is_discount: 0, product_prefer: offer }), { price: '100.00' }],
  ['a price on request', labelled({ is_yijia: 1 }), { onRequest: true }],
  ['a flash sale', flash(1), { action: '马上抢', dim: false, closed: false }],
  ['what the user has had today can still be looked at', flash(0), { action: '今日限购', dim: true, closed: false }],
  ['what is coming cannot', flash(1, false), { action: '待开始', dim: true, closed: true }],
])('%s', ([, deal, said]) => expect(deal).toMatchObject(said))

test('a group buy goes by its own number, and by either name for its size', () => {
  const product = { product_type: 4, store_name: '瓶盖', sales: 12, unit_name: '箱' }
  // Without buying_count_num the size falls back to buying_num, hence 3人团.
  const row = { product_group_id: 9, product_id: 7, buying_num: 3, product } as GroupOffer
  expect(groupDeal(row)).toMatchObject({ product_id: 9, product_type: 4, note: '3人团 | 已拼12箱' })
})

// Noon itself belongs to the second half: hour 11 is below 12, hour 12 is not.
test.for([
  ['11:59', '0:00', '12:00'],
  ['12:00', '12:00', '24:00'],
] as const)('at %s flash sales are searched for from %s to %s', ([now, start_time, end_time]) => {
  expect(halfDay(timeOf(`2027-01-01 ${now}`))).toEqual({ start_time, end_time })
})
