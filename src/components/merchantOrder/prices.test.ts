/*
 * Checks which typed prices the form refuses, and the sum that the buyer owes.
 */
import { expect, test } from 'vitest'
import { firstFault, newForm } from '@/components/form/fields'
import { dueOf, priceFields } from './prices'

// A lone point counts as missing, while a typed 0 is a valid price.
test.for([
  ['', '5', '请输入价格'],
  ['.', '5', '请输入价格'],
  ['12.5', '', '请输入邮费金额'],
  ['0', '0', undefined],
  ['12.5', '.5', undefined],
] as const)('a price of "%s" and "%s" for the freight', ([total_price, pay_postage, message]) => {
  expect(firstFault([newForm(priceFields, { total_price, pay_postage })])?.message).toBe(message)
})

test('the amount due follows what is typed', () => {
  const off = { coupon_price: '10.10', integral_price: '0.20' }
  // 100.40 + 8.00 - 10.10 - 0.20 = 98.10, reckoned in cents.
  expect(dueOf(off, { total_price: '100.4', pay_postage: '8' })).toBe('98.10')
})
