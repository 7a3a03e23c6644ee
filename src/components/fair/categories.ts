import { computed, ref } from 'vue'
import type { CategoryCount } from '@/api/records/fair'
import { latestOnly } from '@/composables/latest'
import type { Reply } from '@/services/request'

export const allOf = (count: number): CategoryCount => ({ cate_name: '全部', category_id: '', czs_count: count })

/** The categories by which a paged list of people or companies can be narrowed. It stands without them. */
export function useCategories(fetch: () => Promise<Reply<CategoryCount[]>>) {
  const fetchLatest = latestOnly(fetch)
  const known = ref<CategoryCount[]>([])
  /** How many the whole list has. */
  const total = ref(0)

  return {
    total,
    categories: computed(() => (total.value ? [allOf(total.value), ...known.value] : [])),
    loadCategories: () =>
      void fetchLatest().then(
        (reply) => reply && (known.value = reply.data),
        () => (known.value = []),
      ),
  }
}
