import type { Team } from '@/api/records/promotion'
import { GROUP_BUY, groupLimits } from '@/components/variants/goods'

/** A team that waits for others shows something else to its own members. */
export type TeamState = 'own' | 'open' | 'full' | 'ended'

export const seatsLeft = ({ buying_count_num, yet_buying_num }: Team) => Math.max(buying_count_num - yet_buying_num, 0)

export function stateOf(team: Team, uid: number | undefined, now: number): TeamState {
  if (!seatsLeft(team)) return 'full'
  if (now >= team.end_time * 1000) return 'ended'
  return uid && String(team.self?.uid) === String(uid) ? 'own' : 'open'
}

/** What the variant sheet is told of a team's goods. */
export const goodsOf = ({ product, productGroup, buyed_num }: Team) => ({
  product: { ...product, product_type: GROUP_BUY },
  ...groupLimits({ ...productGroup, buyed_num }, product.stock),
})
