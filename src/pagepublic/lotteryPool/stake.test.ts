/*
 * Checks the arithmetic of a stake in a pool: the chance it gives, what remains of a typed number,
 * the verdict on it, and the figures of a counter. The functions are pure, so tables of input and
 * result do without an opened app.
 */
import { expect, test } from 'vitest'
import { chanceOf, countUp, judge, settle } from './stake'

// Only whole bets count: 105 is cut to 100, and 100 * 100 / 9000 gives 1.11. A filled pool gives a
// bare 100 without decimals.
test.for([
  [100, '1.11'],
  [100 + 400, '5.56'],
  [105, '1.11'],
  [100 + 8900, '100'],
] as const)('%i points of 9000 win with %s%%', ([points, chance]) => {
  expect(chanceOf(points, 9000, 10)).toBe(chance)
})

// 5 is less than a bet and stays, as more digits may follow; "abc" becomes NaN, which fails the
// same test as 0.
test.for([
  ['25', 10, '20', '下注积分需为10的倍数'],
  ['5', 10, '5', undefined],
  ['0', 10, '', undefined],
  ['abc', 10, '', undefined],
  ['70', 50, '50', '下注积分需为50的倍数'],
] as const)('typing %s with bets of %i leaves %s', ([typed, bet, left, message]) => {
  expect(settle(typed, bet)).toEqual(message ? { typed: left, message } : { typed: left })
})

const SHORT = '当前积分不足哦~'
const FULL = '当前加注积分大于最大可加注积分，请修改积分'
// Staking exactly the room passes, as the comparison is strict. Holding 35 offers 30; holding 7
// offers nothing and counts as poor.
test.for([
  ['a good stake', '50', 1000, 500, { typed: '50', bets: 5 }],
  ['the rest of the pool', '500', 500, 500, { typed: '500', bets: 50 }],
  ['less than a bet', '5', 1000, 500, { typed: '5', message: '请输入10倍数积分' }],
  ['nothing', '', 1000, 500, { typed: '', message: '请输入10倍数积分' }],
  ['more than the user holds', '50', 35, 500, { typed: '30', message: SHORT, isPoor: false }],
  ['more than the user holds, who has next to nothing', '50', 7, 500, { typed: '', message: SHORT, isPoor: true }],
  ['more than the pool takes', '600', 1000, 500, { typed: '500', message: FULL }],
] as const)('%s', ([, typed, held, room, judged]) => {
  expect(judge(typed, { bet: 10, held, room })).toEqual(judged)
})

test('a counter arrives within twenty ticks', () => {
  // 8500 / 20 makes steps of 425: nineteen of them, then the target itself. A distance of 10 would
  // give a step of 0, so it is raised to 1; downwards the loop never runs.
  const far = countUp(0, 8500)
  expect([far.length, far[0], far[18], far.at(-1)]).toEqual([20, 425, 8075, 8500])
  expect(countUp(100, 110)).toEqual([101, 102, 103, 104, 105, 106, 107, 108, 109, 110])
  expect(countUp(500, 0)).toEqual([0])
})
