import type { ChosenStore } from '@/composables/questions'

const MOST = 10

/**
 * Ticks new factories as long as fewer than ten are chosen. What the user has seen before stays as he left it, also when
 * it is fetched again.
 */
export function preselect(chosen: Map<number, ChosenStore>, seen: Set<number>, factories: ChosenStore[]) {
  for (const { mer_id, mer_name } of factories) {
    if (!mer_id || seen.has(mer_id)) continue
    seen.add(mer_id)
    if (chosen.size < MOST) chosen.set(mer_id, { mer_id, mer_name })
  }
}
