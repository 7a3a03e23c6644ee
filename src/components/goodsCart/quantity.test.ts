/*
 * Checks how many pieces of a cart line can be ordered, with one table for stepping up and down,
 * another for typed text, and a last test for the two purchase limits together. The functions are
 * pure and each line is built afresh, so no test depends on another.
 */
import { expect, test } from 'vitest'
import { fitNumber, isLeast, isMost, refuseMore, refuseNumber } from './quantity'

/**
 * Limits left at 0 count as none: the least is then 1 and the most is the stock.
 */
const goods = (cart_num: number, stock: number, once_min_count = 0, once_max_count = 0) => ({
  cart_num,
  product: { once_min_count, once_max_count },
  ActiveSku: { stock },
})

test.each([
  { line: goods(1, 5), ends: [true, false], refusal: undefined },
  { line: goods(5, 5), ends: [false, true], refusal: '库存不足~~' },
  { line: goods(2, 50, 2, 10), ends: [true, false], refusal: undefined },
  { line: goods(10, 50, 2, 10), ends: [false, true], refusal: '商品数量限购不能多于10' },
  // The stock ends before the limit does.
  { line: goods(5, 5, 0, 10), ends: [false, false], refusal: '库存不足~~' },
])('$line.cart_num of $line.ActiveSku.stock', ({ line, ends, refusal }) => {
  // With a limit of 10 and a stock of 5, isMost compares 5 with 10 alone, while refuseMore goes on
  // to the stock.
  expect([isLeast(line), isMost(line)]).toEqual(ends)
  expect(refuseMore(line)).toBe(refusal)
})

const NO_COUNT = '商品数量不能少于1，且是整数'
// Text that is no number passes through fitNumber, as NaN fails both comparisons; the pattern in
// refuseNumber then turns it down.
test.each([
  ['', '1', undefined],
  ['0', '1', undefined],
  ['6', '5', undefined],
  ['01', '01', NO_COUNT],
  ['1.5', '1.5', NO_COUNT],
  ['abc', 'abc', NO_COUNT],
  ['+3', '+3', undefined],
])('a typed "%s" becomes "%s"', (typed, fitted, refusal) => {
  const line = goods(2, 5)
  expect(fitNumber(typed, line)).toBe(fitted)
  expect(refuseNumber(fitted, line)).toBe(refusal)
})

test('both limits together hold for typed numbers, one alone does not', () => {
  expect(refuseNumber('12', goods(5, 50, 5, 10))).toBe('商品5件起购，最多10件')
  expect(refuseNumber('12', goods(5, 50, 0, 10))).toBeUndefined()
  // 60 breaks the limit too, but the stock of 50 is compared first.
  expect(refuseNumber('60', goods(5, 50, 5, 10))).toBe('库存不足~~')
})
