import { merchantList } from '@/api/companies'
import type { MerchantFilter } from '@/api/records/company'
import { useStoreFilter, type StoreFilter } from '@/components/company/filters'
import { useAds } from '@/composables/ads'
import { usePagedList } from '@/composables/pagedList'
import { kept, scrollPage, usePage } from '@/platform/pages/lifecycle'
import type { Paging } from '@/services/request'

/** The library and the hot list: what each is ordered by, and where its advertisements come from. */
const LISTS = [
  { order: '', adPosition: 13 },
  { order: 'sales', adPosition: 14 },
]

/** Two lists of the same stores. One filter serves both, and begins anew with each turn to the other list. */
export function useDirectory() {
  const page = usePage()
  const current = kept('list', 0)
  const { filter, categories, provinces, fetchChoices, clear } = useStoreFilter()

  const { ads, areComing, load: showAds } = useAds(() => LISTS[current.value]!.adPosition)

  const lists = LISTS.map(() =>
    usePagedList((params: Paging & MerchantFilter) => {
      fetchChoices()
      return merchantList(params)
    }),
  )
  /** The filter that each list's rows were asked for with; empty when they are to be fetched anew. */
  const asked = LISTS.map(() => '')
  function ask(how: 'load' | 'refresh') {
    const wanted = { keyword: '', type_id: '', ...filter }
    asked[current.value] = JSON.stringify(filter)
    return lists[current.value]![how](wanted)
  }
  const unfilter = () => Object.assign(clear(), { order: LISTS[current.value]!.order })

  void ask('load')
  void showAds()

  return {
    current,
    filter,
    categories,
    provinces,
    ads,
    areComing,
    lists,
    turnTo(place: number) {
      if (place === current.value) return
      current.value = place
      unfilter()
      void showAds()
      scrollPage(page, 0)
      if (asked[place] !== JSON.stringify(filter)) void ask('load')
    },
    choose(changed: Partial<StoreFilter>) {
      Object.assign(filter, changed)
      asked.fill('')
      return ask('load')
    },
    /** Begins anew without any filter; the rows stay until then. */
    refresh() {
      unfilter()
      asked.fill('')
      return ask('refresh')
    },
  }
}
