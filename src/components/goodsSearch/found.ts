import { ref } from 'vue'
import { categoryList } from '@/api/exhibition'
import type { ProductCategory } from '@/api/records/product'
import { latestOnly } from '@/composables/latest'

const BANNER_AFTER = 15
/** An invitation to ask suppliers follows every full page of goods, and a first page that isn't full. */
export const hasBanner = (place: number, count: number) =>
  (place + 1) % BANNER_AFTER === 0 || (count < BANNER_AFTER && place === count - 1)

/** What is searched for without any filter. */
export const noFilter = { cate_id: '', order: '', price_on: '', price_off: '', brand_id: '', is_trader: '' }

/** Categories that a word may have meant. */
export function useMeant(keyword: () => string) {
  const categories = ref<ProductCategory[]>([])
  const find = latestOnly(async () => (await categoryList({ keyword: keyword() })).data ?? [])
  async function suggest() {
    categories.value = (await find()) ?? categories.value
  }
  return {
    categories,
    suggest,
    /** For another word. */
    suggestAnew() {
      categories.value = []
      return suggest()
    },
  }
}
