import { computed, ref } from 'vue'
import { brandList, categoryNextList } from '@/api/categories'
import type { Brand, ProductCategory, ProductRow } from '@/api/records/product'
import type { GoodsQuery } from '@/api/records/search'
import { latestOnly } from '@/composables/latest'
import { useLoader } from '@/composables/loader'
import { usePagedList } from '@/composables/pagedList'
import { $showToast } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import type { Listed, Paging, Reply } from '@/services/request'
import { unsorted, type Sorting } from './sorting'

export type FetchGoods = (query: GoodsQuery) => Promise<Reply<Listed<ProductRow>>> | false

/** The category that a page was opened with. Level 1 offers tabs and tiles below it, level 2 tiles, others nothing. */
export interface OpenedCategory {
  id: string
  level?: string
}

const PAGE = 15
type Tile = Pick<ProductCategory, 'store_category_id' | 'cate_name' | 'pic'>

/** Goods by a word, a category, an order and a few filters. */
export function useGoodsSearch(fetch: FetchGoods, word: string, opened: OpenedCategory, toTop: () => void) {
  const list = usePagedList<Listed<ProductRow>, ProductRow, Omit<GoodsQuery, keyof Paging>>(fetch, { limit: PAGE })

  const keyword = kept('keyword', word)
  const sorting = kept<Sorting>('sorting', unsorted)
  const unfiltered = { price_on: '', price_off: '', region_name: '', brand_id: '' as string | number, storeType: 0 }
  const filter = kept('filter', { ...unfiltered }).value
  const isFiltered = kept('isFiltered', false)

  const tabs = ref<Tile[]>([])
  const tab = kept('tab', 0)
  const tiles = ref<Tile[]>([])
  /** What the tiles lie below. */
  const parent = computed(() => tabs.value[tab.value]?.store_category_id ?? opened.id)
  const category = kept<string | number>('category', opened.id)

  function wanted() {
    const { price_on, price_off, region_name, brand_id, storeType } = filter
    // Also what was chosen and left without a word goes out.
    isFiltered.value = Boolean(price_on || price_off || region_name || brand_id || storeType)
    return {
      keyword: keyword.value,
      cate_pid: category.value,
      order: sorting.value.order,
      price_on,
      price_off,
      brand_id,
      region_name,
    }
  }
  const load = () => list.load(wanted())
  function reload() {
    toTop()
    return load()
  }
  function clearFilter() {
    Object.assign(filter, unfiltered)
    isFiltered.value = false
  }
  function startAnew() {
    sorting.value = unsorted
    clearFilter()
  }

  const childrenOf = latestOnly(async (pid: string | number) => (await categoryNextList({ pid })).data)
  const openTiles = useLoader(async (pid: string | number) => {
    const found = await childrenOf(pid)
    // The user may have turned to the tab without tiles.
    if (found && pid === parent.value) tiles.value = found
  })
  const openTabs = useLoader(async () => {
    const found = await childrenOf(opened.id)
    if (!found) return
    tabs.value = [{ store_category_id: Number(opened.id), cate_name: '全部', pic: '' }, ...found]
    // After a restart one of them may be open.
    if (tab.value) void openTiles(parent.value)
  })
  function openCategories() {
    if (opened.level === '1' && !tabs.value.length) void openTabs()
    else if (opened.level === '2' || tab.value) void openTiles(parent.value)
  }

  const brands = ref<Brand[]>([])

  return {
    list,
    keyword,
    sorting,
    filter,
    isFiltered,
    tabs,
    tab,
    tiles,
    category,
    brands,
    clearFilter,

    init() {
      openCategories()
      return load()
    },
    /** By the word and the filters as they stand by now, sent or not. */
    refresh() {
      openCategories()
      return list.refresh(wanted())
    },
    search() {
      startAnew()
      return reload()
    },
    sort(next: Sorting) {
      if (next.order === sorting.value.order && next.row === sorting.value.row) return undefined
      sorting.value = next
      return reload()
    },
    chooseTab(place: number) {
      if (place === tab.value) return undefined
      tab.value = place
      category.value = parent.value
      tiles.value = []
      if (place) void openTiles(parent.value)
      startAnew()
      return load()
    },
    /** A second tap gives the whole category back. */
    chooseTile({ store_category_id }: Tile) {
      category.value = store_category_id === category.value ? parent.value : store_category_id
      startAnew()
      return reload()
    },
    async fetchBrands() {
      brands.value = (await brandList({ cate_pid: '', keyword: '' })).data.list
    },
    /** False when the prices can't be. */
    applyFilter() {
      const { price_on, price_off } = filter
      if (price_off !== '' && Number(price_off) < Number(price_on)) {
        void $showToast('最低价不能大于最高价')
        return false
      }
      void reload()
      return true
    },
  }
}

export type GoodsSearchState = ReturnType<typeof useGoodsSearch>
