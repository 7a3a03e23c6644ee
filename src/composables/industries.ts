import { computed } from 'vue'
import { getCategorylist } from '@/api/categories'
import { kept } from '@/platform/pages/lifecycle'
import type { Id } from '@/services/request'
import { useRecord } from './record'

/** Branches of the industries, in the order in which the server lists them. */
export interface IndustryChoice {
  values: number[]
  labels: string[]
}

/** The industries with their branches, of which the user chooses any number; `start` are chosen already. */
export function useIndustries(start: Id[] = []) {
  const groups = useRecord(getCategorylist)
  const ids = kept('industries', start.map(Number))
  const chosen = computed({
    get: (): ReadonlySet<number> => new Set(ids.value),
    set: (values) => (ids.value = [...values]),
  })

  const choice = computed((): IndustryChoice => {
    const branches = (groups.data ?? [])
      .flatMap(({ children }) => children)
      .filter(({ value }) => chosen.value.has(value))
    return { values: branches.map(({ value }) => value), labels: branches.map(({ label }) => label) }
  })

  return { groups, chosen, choice }
}

export type Industries = ReturnType<typeof useIndustries>
