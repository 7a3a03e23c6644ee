/*
 * Plays partner commission, the bond between a user and who brought him, and red envelopes against
 * a sample server's world held in memory. Each test makes its own server, changes the world
 * through the functions under test, then compares sums, bonds or bills before and after. The first
 * one also moves the server's clock; the others work on the world directly.
 */
import { expect, test } from 'vitest'
import { createServer } from './server'
import { commissionBills, commissionSummary, spreadOrders } from './world/commission'
import { bring, memberJoined, register } from './world/consequences'
import { receiveRedEnvelope, reviewWithdrawal, withdraw } from './world/payouts'
import { DAY } from './world/time'

test('what users hold is what they have earned and not withdrawn, and frozen money thaws', async () => {
  // The clock given to the server reads this variable at each call, so raising it moves the
  // server's time without waiting.
  let late = 0
  const { control, fetch } = createServer({ now: () => Date.now() + late })
  const { world } = control
  const person = world.people.get(1)!
  const ask = () => fetch(new Request('http://sample/api/user/brokerage/all'))
  await ask()
  const sums = () => {
    const { total_brokerage, lock_brokerage, total_extract, brokerage_price } = commissionSummary(world, person)
    const [earned, locked, paid] = [total_brokerage, lock_brokerage, total_extract].map(Number)
    return { locked, held: Number(brokerage_price), rest: earned! - locked! - paid! }
  }
  const before = sums()
  expect(before.locked).toBeGreaterThan(0)
  expect(before.held).toBeCloseTo(before.rest)
  // Sixteen days on, locked money has to have moved into what is held, while held still equals
  // earned less locked less paid.
  late = 16 * DAY
  await ask()
  const after = sums()
  expect(after.held).toBeGreaterThan(before.held)
  expect(after.held).toBeCloseTo(after.rest)
  expect(spreadOrders(world, person, '1').length + spreadOrders(world, person, '2').length).toBe(
    spreadOrders(world, person).length,
  )
})

/**
 * In cents: 168900 is 1689.00, of which the partner's 506.7 is 30% and the recruiter's 168.9 is
 * 10%.
 */
const PLAN = { name: '专业版会员', cents: 1689_00 }

test('a sold membership pays the partner and who recruited him, but nobody for what was bought before', () => {
  const { world } = createServer().control
  const [buyer, partner, recruiter] = [3, 2, 18].map((uid) => world.people.get(uid)!)
  const earned = (person = partner) => Number(commissionSummary(world, person!).total_brokerage)
  // Bought before anybody brought the buyer, so this sale must stay out of the sums taken next.
  memberJoined(world, buyer!, { ...PLAN, sharer: 0 })
  const before = [earned(), earned(recruiter)]
  bring(world, buyer!, 2)
  partner!.spread_uid = 18
  // Somebody new has come to the app by a partner's link.
  expect(earned()).toBeCloseTo(before[0]! + 5)
  memberJoined(world, buyer!, { ...PLAN, sharer: 0 })
  expect(earned()).toBeCloseTo(before[0]! + 5 + 506.7)
  expect(earned(recruiter)).toBeCloseTo(before[1]! + 168.9)
})

test('people are brought once, and nobody brings who has brought him', () => {
  const { world } = createServer().control
  const [own, other] = [register(world, '13912345671'), register(world, '13912345672')]
  bring(world, own, own.user.uid)
  expect(own.spread_uid).toBe(0)
  bring(world, own, other.user.uid)
  // The bond with the other user is already set, so this second one must not replace it.
  bring(world, own, 2)
  bring(world, other, own.user.uid)
  expect([own.spread_uid, other.spread_uid]).toEqual([other.user.uid, 0])
  expect(other.user.integral).toBe(100)
  expect(own.coupons).toHaveLength(2)
})

test('a red envelope can be withdrawn whatever it holds, and a refused withdrawal comes back', () => {
  const { world } = createServer().control
  const person = world.people.get(1)!
  const { now_money } = person.user
  receiveRedEnvelope(world, person, 888)
  withdraw(world, person, { extract_type: 3, extract_pic: '/code.png', extract_price: '8.88', type: 1 })
  expect(person.user).toMatchObject({ now_money, hongbao: '0.00' })
  reviewWithdrawal(world, world.promotion.withdrawals[0]!.extract_sn, '收款码已过期')
  expect(person.user.hongbao).toBe('8.88')
  // The refused withdrawal leaves a single bill, with the amount coming in.
  expect(commissionBills(world, person, '5').map(({ pm, number }) => [pm, number])).toEqual([[1, '8.88']])
})
