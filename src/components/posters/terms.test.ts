/*
 * Checks which price a poster shows, by laying a few fields at a time over an ordinary product.
 */
import { expect, test } from 'vitest'
import type { Offer } from '@/api/records/product'
import { posterPrice } from './terms'

const offer = { price: '80.00' } as Offer
const product = { image: '', store_name: '', price: '100.00', product_prefer: offer }

// Flags come as numbers or strings, and both count. "0.00" is a price, because a string that isn't
// empty is truthy; only the empty one gives no poster price. An offer that is missing falls back
// to the product's own.
test.each([
  ['an ordinary product', {}, { price: '100.00', onRequest: false }],
  ['a price on request', { is_yijia: '1' }, { price: '100.00', onRequest: true }],
  ['no price, not even on request', { is_yijia: 1, price: '' }, undefined],
  ['a price of zero', { price: '0.00' }, { price: '0.00', onRequest: false }],
  ['an offer', { is_discount: '1' }, { price: '80.00', onRequest: false }],
  ['a group buy by its type', { product_type: 4 }, { price: '80.00', onRequest: false }],
  ['an offer that has ended', { is_discount: 1, product_prefer: undefined }, { price: '100.00', onRequest: false }],
])('the poster of %s', (_name, fields, shown) => {
  expect(posterPrice({ ...product, ...fields } as typeof product)).toEqual(shown)
})
