/*
 * Checks the range that two taps give, and its length with both ends counted: 2027-03-15 to
 * 2027-04-01 is 17 days of March and one of April, 18.
 */
import { expect, test } from 'vitest'
import { daysIn, rangeTo } from './days'

const closed = ['2027-03-14', '2027-04-02']

test.for([
  ['a first tap', '2027-03-10', undefined, ['2027-03-10', '2027-03-10'], 1],
  ['a later day', '2027-03-13', '2027-03-10', ['2027-03-10', '2027-03-13'], 4],
  ['an earlier day', '2027-02-27', '2027-03-01', ['2027-02-27', '2027-03-01'], 3],
  ['a day beyond a closed one', '2027-03-15', '2027-03-10', ['2027-03-15', '2027-03-15'], 1],
  ['the day after one that has been closed since', '2027-03-15', '2027-03-14', ['2027-03-15', '2027-03-15'], 1],
  ['the day between two closed ones', '2027-04-01', '2027-03-15', ['2027-03-15', '2027-04-01'], 18],
] as const)('%s', ([, day, began, range, count]) => {
  expect(rangeTo(day, began, closed)).toEqual(range)
  // Copied, as the table's constant tuples are read-only and `DayRange` is not.
  expect(daysIn([...range])).toBe(count)
})
