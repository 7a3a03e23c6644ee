import { ref, type Ref } from 'vue'
import { categoryList } from '@/api/categories'
import type { ProductCategory } from '@/api/records/product'
import type { GoodsFilter } from '@/api/records/search'
import { latestOnly } from '@/composables/latest'
import type { usePagedList } from '@/composables/pagedList'
import { keepWord, SEARCHED } from '@/services/searchHistory'

const BANNER_AFTER = 15
/** An invitation to ask suppliers follows every full page of goods, and a first page that isn't full. */
export const hasBanner = (place: number, count: number) =>
  (place + 1) % BANNER_AFTER === 0 || (count < BANNER_AFTER && place === count - 1)

/** What is searched for without any filter. */
export const noFilter: GoodsFilter = {
  cate_id: '',
  order: '',
  price_on: '',
  price_off: '',
  brand_id: '',
  is_trader: '',
}

type WordList = Pick<ReturnType<typeof usePagedList>, 'reset' | 'load' | 'expire' | 'refresh'>

/**
 * Searches several lists for one word; those that aren't shown follow once the user turns to them. The word is what
 * the lists are about: the field may hold the next one already.
 */
export function useWordSearch(word: Ref<string>, lists: WordList[], current: Ref<number>) {
  /** Categories that the word may have meant. */
  const categories = ref<ProductCategory[]>([])
  const find = latestOnly(async () => (await categoryList({ keyword: word.value })).data)
  async function suggest() {
    categories.value = (await find()) ?? categories.value
  }
  void suggest()

  return {
    categories,
    search(next: string) {
      keepWord(SEARCHED, next, true)
      word.value = next
      categories.value = []
      void suggest()
      for (const list of lists) list.reset()
      void lists[current.value]!.load()
    },
    refresh() {
      void suggest()
      for (const [place, list] of lists.entries()) if (place !== current.value) list.expire()
      return lists[current.value]!.refresh()
    },
  }
}
