/*
 * Checks what purchaseOf hands to the cashier for a fixed package and for a typed amount, which
 * only an is_auto package takes into account.
 */
import { expect, test } from 'vitest'
import { purchaseOf } from './purchase'

const fixed = { group_data_id: 1, value: { price: '50', integral: 500, name: '500积分' } }
const own = { group_data_id: 9, value: { price: '', integral: '', name: '自定义', is_auto: true } }

// Plain division makes 0.7 / 0.1 into 6.999999999999999, hence the row that expects exactly 7.
// "12." passes through Number and comes out as "12".
test.for([
  ['a package is what it is', fixed, '7', 0.1, { id: 1, price: '50', integral: 500 }],
  ['an own amount buys by the rate', own, '100', '0.1', { id: 9, price: '100', integral: 1000 }],
  ['without a tail of its division', own, '0.7', 0.1, { id: 9, price: '0.7', integral: 7 }],
  ['as the number that it is', own, '12.', 0.1, { id: 9, price: '12', integral: 120 }],
  ['nothing buys nothing', own, '', 0.1, undefined],
  ['nor does zero', own, '0.00', 0.1, undefined],
  ['what is no number', own, 'abc', 0.1, undefined],
  ['or points without a price', own, '100', 0, undefined],
] as const)('%s', ([, wanted, typed, rate, purchase]) => {
  expect(purchaseOf(wanted, typed, rate)).toEqual(purchase)
})
