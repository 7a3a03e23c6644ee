/*
 * Gives each tab a paged list of its own, while one keyword serves them all. The keyword is read
 * when a list asks for a page, so a search has to set it before it loads. The counts come by a
 * separate request and are joined to the titles by the key that each tab names.
 */
import { computed, ref } from 'vue'
import type { RefundClaim, Sale, SaleCounts } from '@/api/records/sale'
import { adminOrderStatistics, orderList, orderRefundList } from '@/api/sales'
import { renewOrders } from '@/components/order/changes'
import { renewTabs } from '@/components/order/tabs'
import { latestOnly } from '@/composables/latest'
import { useLoader } from '@/composables/loader'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'
import type { Id, Listed } from '@/services/request'
import { REFUNDS, tabs } from './tabs'

/** The lists under the tabs, the search that holds for all of them, and the tabs' counts. */
export function useSaleLists(store: Id, first: number) {
  // A place that no tab has falls back to the first tab.
  const current = ref(tabs[first] ? first : 0)
  const keyword = kept('keyword', '')
  const filter = () => ({ keyword: keyword.value })
  const lists = tabs.map(({ status, is_verify }, place) =>
    usePagedList<Listed<Sale | RefundClaim>, Sale | RefundClaim, ReturnType<typeof filter>>(
      (asked) => {
        // What the list asks for comes last, so it wins over a parameter of the same name.
        const params = { store_name: '', status, is_verify, ...asked }
        return place === REFUNDS ? orderRefundList(store, params) : orderList(store, params)
      },
      { filter },
    ),
  )
  const shown = () => lists[current.value]!

  const counts = ref<Partial<SaleCounts>>({})
  const fetchCounts = latestOnly(() => adminOrderStatistics(store))
  const count = useLoader(async () => {
    // Without a result the former counts stay.
    counts.value = (await fetchCounts())?.data.order ?? counts.value
  })

  function renew() {
    renewTabs(lists, shown)
    void count()
  }
  renewOrders(renew)

  return {
    current,
    keyword,
    lists,
    titles: computed(() =>
      tabs.map(({ title, count }) => ({ title, num: counts.value[count] ? String(counts.value[count]) : undefined })),
    ),
    count,
    search(word: string) {
      keyword.value = word
      // The results of the former word are wrong under each tab, so all lists are reset, but only
      // the one in view is loaded at once.
      for (const list of lists) list.reset()
      return shown().load()
    },
    pull: () => Promise.all([shown().refresh(), count()]),
    renew,
  }
}
