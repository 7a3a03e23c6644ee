import type { SalesStore } from '@/api/records/product'

const MOST = 10

/**
 * Ticks new factories as long as fewer than ten are chosen. What the user has seen before stays as he left it, also when
 * it is fetched again.
 */
export function preselect(chosen: Set<number>, seen: Set<number>, factories: Pick<SalesStore, 'mer_id'>[]) {
  for (const { mer_id } of factories) {
    if (!mer_id || seen.has(mer_id)) continue
    seen.add(mer_id)
    if (chosen.size < MOST) chosen.add(mer_id)
  }
}
