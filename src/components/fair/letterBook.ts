import { computed } from 'vue'
import type { CategoryCount, LetterBook } from '@/api/records/fair'
import { onReturn } from '@/composables/absence'
import { useRecord } from '@/composables/record'
import { kept } from '@/platform/pages/lifecycle'
import type { Reply } from '@/services/request'
import type { LetterGroup } from '@/ui/LetterIndex.vue'
import { allOf } from './categories'

interface Row {
  cate_name: string
  first_zimu: string
}

/** The rows of a book under their letters, the recommended ones first; those of one category when it is given. */
export function groupsOf<Entry extends Row>(book: LetterBook<Entry>, category?: CategoryCount): LetterGroup<Entry>[] {
  if (!category?.category_id) {
    const all = Object.entries(book.list).map(([letter, rows]) => ({ letter, rows }))
    return book.command_list.length ? [{ letter: '热', title: '热门展商', rows: book.command_list }, ...all] : all
  }
  const groups = new Map<string, Entry[]>()
  for (const row of Object.values(book.list).flat()) {
    if (!row.cate_name.includes(category.cate_name)) continue
    groups.set(row.first_zimu, [...(groups.get(row.first_zimu) ?? []), row])
  }
  return [...groups].map(([letter, rows]) => ({ letter, rows }))
}

/** Who takes part, by letters: all that a word finds, and of them those of the chosen category. */
export function useLetterBook<Entry extends Row>(
  fetch: (keyword: string) => Promise<Reply<LetterBook<Entry>>>,
  start = '',
) {
  const keyword = kept('keyword', start)
  const chosen = kept<CategoryCount['category_id']>('category', '')
  const book = useRecord(() => fetch(keyword.value))
  onReturn(book.load)
  const categories = computed(() => (book.data ? [allOf(book.data.count), ...book.data.category_count] : []))
  const groups = computed(() =>
    book.data
      ? groupsOf(
          book.data as LetterBook<Entry>,
          categories.value.find(({ category_id }) => category_id === chosen.value),
        )
      : [],
  )

  function search(word = keyword.value) {
    keyword.value = word
    chosen.value = ''
    // What another word has found is no answer.
    book.data = undefined
    return book.load()
  }
  return { keyword, chosen, book, categories, groups, search }
}
