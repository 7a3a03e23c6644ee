import { expect, test } from 'vitest'
import { createServer } from './server'
import { commissionSummary, spreadOrders } from './world/commission'
import { rewardPartners } from './world/partners'
import { DAY } from './world/time'

test('what users hold is what they have earned and not withdrawn, and frozen money thaws', async () => {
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
  late = 16 * DAY
  await ask()
  const after = sums()
  expect(after.held).toBeGreaterThan(before.held)
  expect(after.held).toBeCloseTo(after.rest)
  expect(spreadOrders(world, person, '1').length + spreadOrders(world, person, '2').length).toBe(
    spreadOrders(world, person).length,
  )
})

test('a sold membership pays the partner and who recruited him', () => {
  const { world } = createServer().control
  world.people.get(3)!.spread_uid = 2
  world.people.get(2)!.spread_uid = 18
  rewardPartners(world, world.people.get(3)!, 1689_00, '专业版会员')
  expect(world.memberSales.slice(0, 2)).toMatchObject([
    { seller: 18, level: 2, cents: 168_90 },
    { seller: 2, level: 1, cents: 506_70 },
  ])
})
