/*
 * Checks the helpers for lists, money, addresses, dates and identity numbers by plain calls with
 * fixed values. Nothing is shared between the tests but two constants, and the list test builds a
 * new state for each row because $list changes the state it is given.
 */
import { expect, test } from 'vitest'
import { toDate } from '@/utils/dates'
import { inGroups, $list, type PagedState } from '@/utils/lists'
import { accAdd, accDiv, accMul, accSub } from '@/utils/money'
import { $authPhone, $getUrlParams, $idCard } from '@/utils/texts'

const rows = (count: number) => Array.from({ length: count }, (_, place) => place)

// Page 1 replaces what was there: 5 rows before and 10 new leave 10. Later pages append. With a
// total, 10 and 10 of 20 end the list; without one, 4 rows under the limit of 10 do.
test.each([
  // page, rows before, rows that come, total, status afterwards
  [1, 0, 0, 25, 'noData'],
  [1, 5, 10, 25, ''],
  [2, 10, 10, 20, 'list-no'],
  [2, 10, 10, 25, ''],
  [2, 10, 4, undefined, 'list-no'],
  [3, 20, 0, undefined, 'loading'],
] as const)('page %i with %i rows there and %i new of %s is "%s"', (page, before, fresh, total, status) => {
  const state: PagedState<number> = { page, limit: 10, data: rows(before), loadingStatus: 'loading' }
  $list(rows(fresh), state, total)
  expect(state.loadingStatus).toBe(status)
  expect(state.data).toHaveLength(page === 1 ? fresh : before + fresh)
})

test('decimals add up as on paper', () => {
  expect(accAdd(0.1, 0.2)).toBe(0.3)
  expect(accAdd(4.35, 0.01)).toBe(4.36)
  expect(accSub(0.3, 0.1)).toBe('0.2')
  // The difference is a text that keeps the longer decimals, so 12.50 less 2 ends in a zero; sums,
  // products and quotients are numbers.
  expect(accSub('12.50', 2)).toBe('10.50')
  expect(accMul(1.1, 3)).toBe(3.3)
  expect(accDiv('0.3', 0.1)).toBe(3)
})

test('groups hold all entries in their order', () => {
  expect(inGroups([1, 2, 3, 4, 5, 6, 7], 3)).toEqual([[1, 2, 3], [4, 5, 6], [7]])
  expect(inGroups([], 3)).toEqual([])
})

test('a link gives its query as it stands there', () => {
  // Each piece is split at every "=" and its first two parts are taken, so y loses "=3", and z has
  // no value.
  expect($getUrlParams('/a?x=1&y=2=3&z')).toEqual({ x: '1', y: '2', z: undefined })
  expect($getUrlParams('/a')).toEqual({})
})

const MAY = Date.parse('2024-05-01T09:05+08:00')
// Times without a zone count as +08:00, wherever the test runs. Seconds and milliseconds give the
// same moment, as number or text.
test.each([
  ['2024-05-01 09:05:00', MAY],
  ['2024-5-1 9:05', MAY],
  ['2024/05/01 09:05:00', MAY],
  ['2024-05-01T09:05:00', MAY],
  ['2024-05-01', Date.parse('2024-05-01T00:00+08:00')],
  [new Date(MAY).toISOString(), MAY],
  [MAY, MAY],
  [MAY / 1000, MAY],
  [String(MAY / 1000), MAY],
  ['', NaN],
])('the server’s time %s is the server’s own', (time, expected) => {
  // toBe compares with Object.is, so the NaN of the empty text matches.
  expect(toDate(time).getTime()).toBe(expected)
})

test('identity numbers need a date of birth, phone numbers digits', () => {
  // The second number fails for its month 13, the third for its leading 0.
  expect(['11010519491231002X', '110105194913310021', '01010519491231002X'].map($idCard)).toEqual([true, false, false])
  expect(['', '138', '13a'].map($authPhone)).toEqual([true, true, false])
})
