/*
 * Loads the mall's stores page by page and keeps the filter they are narrowed by. Stores and
 * categories from an earlier start stand in until the first answer comes. Changing the filter and
 * loading go together: choose and reload alter it first, and the request then reads it as it is.
 * Meanwhile a watcher keeps the first unfiltered stores for the next start.
 */
import { computed, ref, watch } from 'vue'
import { merchantList } from '@/api/companies'
import type { MerchantFilter, MerchantRow } from '@/api/records/company'
import { useStoreFilter, type StoreCategory, type StoreFilter } from '@/components/company/filters'
import { usePagedList } from '@/composables/pagedList'
import { scrollPage, usePage } from '@/platform/pages/lifecycle'
import type { Paging } from '@/services/request'

export interface FirstMerchants {
  companyDefaultList: MerchantRow[]
  categoryDefaultList: StoreCategory[]
}

/** The stores of the mall, and what the user narrows them by. */
export function useCompanyList(first: Partial<FirstMerchants>) {
  const page = usePage()
  const { filter, categories, provinces, fetchChoices, clear } = useStoreFilter(first.categoryDefaultList)

  // The choices are asked for along with each list request, so a failed attempt can be made good
  // by the next list.
  const list = usePagedList(
    (params: Paging & MerchantFilter) => {
      fetchChoices()
      return merchantList(params)
    },
    { busy: 'loading-text' },
  )
  list.standIn(first.companyDefaultList ?? [])

  // Empty strings, zero and undefined count as no filter.
  const isFiltered = computed(() => Object.values(filter).some(Boolean))

  /** The first stores without any filter, with which the next start begins. */
  const companyDefaultList = ref(first.companyDefaultList ?? [])
  watch(
    () => list.state.data,
    (rows) => {
      // An empty or filtered list leaves the kept stores alone. With a limit of 10 and 20 rows
      // loaded, the first 10 are kept.
      if (rows.length && !isFiltered.value) companyDefaultList.value = rows.slice(0, list.state.limit)
    },
  )

  // The blanks come first, so a value in the filter under the same key wins.
  const all = () => ({ keyword: '', type_id: '', ...filter })
  const load = () => list.load(all())
  void list.refresh(all())

  return {
    list,
    filter,
    categoryList: categories,
    provinceList: provinces,
    companyDefaultList,
    choose(changed: Partial<StoreFilter>) {
      // Must precede the load, which reads the filter.
      Object.assign(filter, changed)
      scrollPage(page, 0)
      return load()
    },
    /** Begins anew without any filter. */
    reload() {
      clear()
      return load()
    },
  }
}
