import { ref } from 'vue'
import { usePagedList } from '@/composables/pagedList'
import { onChange } from '@/platform/pages/changes'
import { useQuery } from '@/platform/pages/lifecycle'
import type { Listed, Paging, Reply } from '@/services/request'

/** A list for each tab, whose `type` goes with every request. The page's query may name the tab to begin with. */
export function useTabs<Row>(
  tabs: { title: string; type: string }[],
  fetch: (type: string, paging: Paging) => Promise<Reply<Listed<Row>>>,
) {
  const asked = Number(useQuery<'/pageMine/commission/commissionDetail/index'>().tabIndex)
  const current = ref(tabs[asked] ? asked : 0)
  const lists = tabs.map(({ type }) => usePagedList((paging: Paging) => fetch(type, paging)))
  onChange('session', () => lists[current.value]!.load())
  return { current, lists, titles: tabs.map(({ title }) => title) }
}
