import { computed, ref } from 'vue'
import { getCategorylist } from '@/api/categories'
import type { Industry } from '@/api/records/content'
import { showLoading } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { question } from '@/platform/pages/questions'
import type { Id } from '@/services/request'

/** Branches of the industries, in the order in which the server lists them. */
export interface IndustryChoice {
  values: number[]
  labels: string[]
}

/** The industries with their branches, of which the user chooses any number; `start` are chosen already. */
export function useIndustries(start: Id[] = []) {
  const groups = ref<Industry[]>([])
  const ids = kept('industries', start.map(Number))
  const chosen = computed({
    get: (): ReadonlySet<number> => new Set(ids.value),
    set: (values) => (ids.value = [...values]),
  })
  const failed = ref(false)

  const choice = computed((): IndustryChoice => {
    const branches = groups.value.flatMap(({ children }) => children).filter(({ value }) => chosen.value.has(value))
    return { values: branches.map(({ value }) => value), labels: branches.map(({ label }) => label) }
  })

  async function load() {
    failed.value = false
    showLoading('')
    try {
      groups.value = (await getCategorylist()).data
    } catch (error) {
      failed.value = true
      throw error
    }
  }

  return { groups, chosen, failed, choice, load }
}

export type Industries = ReturnType<typeof useIndustries>

export interface IndustryQuestion {
  /** The picker's title. */
  title: string
  /** What is chosen already. */
  values?: Id[]
  /** Keeps the choice as the user's own interests too. */
  submit?: 'savehobby'
}

export const whichIndustries = question<IndustryChoice, IndustryQuestion>('/pages/category/index')
