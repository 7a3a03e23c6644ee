import type { World } from '.'
import { groupBuyOf } from './offers'
import type { PlacedOrder, PlacedProduct } from './placing'
import { demand } from './refusal'
import { DAY } from './time'

/** Buyers who get a product at its group price once they are enough. */
export interface Team {
  group_buying_id: number
  product_group_id: number
  buying_count_num: number
  /** In ms. */
  end: number
  /** The members; the first has opened it. */
  uids: number[]
}

const TEAM_TIME = DAY

export const isOpen = (team: Team, now: number) => now < team.end && team.uids.length < team.buying_count_num

/** The paid orders that wait for their team. */
export const waitingOrders = ({ orders }: World, { group_buying_id }: Team) =>
  orders.filter(({ status, orderProduct }) => status === 9 && orderProduct[0]!.activity_id === group_buying_id)

/** A paid order joins its team, or opens one; when the team is complete, all its orders go on. */
export function joinTeam(world: World, order: PlacedOrder) {
  const [line] = order.orderProduct as [PlacedProduct]
  let team = world.teams.find(({ group_buying_id }) => group_buying_id === line.activity_id)
  if (!team || !isOpen(team, world.now())) {
    const { product_group_id, buying_count_num } = groupBuyOf(world, line)!
    const group_buying_id = world.nextId()
    team = { group_buying_id, product_group_id, buying_count_num, end: world.now() + TEAM_TIME, uids: [] }
    world.teams.push(team)
  }
  line.activity_id = team.group_buying_id
  team.uids.push(order.uid)
  order.status = 9
  if (!isOpen(team, world.now())) for (const waiting of waitingOrders(world, team)) waiting.status = 0
}

/** Takes a user out of a team that isn't complete, and gives the order that waited for it. */
export function leaveTeam(world: World, uid: number, id: number) {
  const team = world.teams.find(({ group_buying_id }) => group_buying_id === id)
  const order = team && waitingOrders(world, team).find((order) => order.uid === uid)
  demand(order, '拼团已结束，不能取消')
  team!.uids = team!.uids.filter((member) => member !== uid)
  if (!team!.uids.length) world.teams.splice(world.teams.indexOf(team!), 1)
  return order
}
