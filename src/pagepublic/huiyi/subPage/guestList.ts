import { categoryCount, exhibitorListPage } from '@/api/exhibitors'
import { exhibitorList3 } from '@/api/invitations'
import type { CategoryCount, ExhibitorRow, VisitorRow } from '@/api/records/fair'
import { useCategories } from '@/components/fair/categories'
import { COMPANIES, type VISITORS } from '@/components/fair/kinds'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'
import type { Listed, Paging, Reply } from '@/services/request'

export type GuestRow = ExhibitorRow | VisitorRow
interface Filter {
  keyword: string
  category_id: CategoryCount['category_id']
}

/** One of the lists of who takes part, with a search and categories of its own. */
export function useGuestList(id: string, czs_type: typeof COMPANIES | typeof VISITORS) {
  const keyword = kept('keyword', '')
  const chosen = kept<CategoryCount['category_id']>('category', '')

  const fetch = (filter: Filter & Paging) =>
    (czs_type === COMPANIES
      ? exhibitorListPage(id, { ...filter, czs_type })
      : exhibitorList3({ ...filter, product_id: id, czs_type, is_yq: 0, can_yq: 0, is_czs: 0 })) as Promise<
      Reply<Listed<GuestRow>>
    >
  const list = usePagedList<Listed<GuestRow>, GuestRow, Filter>(fetch)

  const { total, categories, loadCategories } = useCategories(() =>
    categoryCount({ product_id: id, czs_type, keyword: keyword.value, is_yq: '' }),
  )
  /** The list tells how many there are, unless it shows only a category by now. */
  async function countAll() {
    const all = { keyword: keyword.value, category_id: '', page: 1, limit: 1 } as const
    total.value = chosen.value ? (await fetch(all)).data.count : list.state.count
  }
  /** Begins anew, with another word if one is given. */
  async function search(word = keyword.value) {
    keyword.value = word
    chosen.value = ''
    loadCategories()
    await list.load({ keyword: word, category_id: '' })
    await countAll()
  }

  function choose(category: CategoryCount['category_id']) {
    chosen.value = category
    return list.load({ keyword: keyword.value, category_id: category })
  }

  return {
    keyword,
    chosen,
    categories,
    /** As lists with tabs want it: fetched when the user first turns to it. Who asks again wants the categories too. */
    list: {
      ...list,
      load: () => search(),
      show: async () => {
        if (list.state.page > 1 || list.state.refreshing) return
        const before = chosen.value
        await search()
        if (before) await choose(before)
      },
    },
    search,
    choose,
    /** Pulled down, it forgets the word, and counts anew. */
    async pull() {
      keyword.value = ''
      loadCategories()
      await list.refresh({ keyword: '', category_id: chosen.value })
      await countAll()
    },
  }
}
