import { ref } from 'vue'
import { categoryList } from '@/api/companies'
import type { MerchantCategory } from '@/api/records/company'
import { provinceList } from '@/api/regions'
import { kept } from '@/platform/pages/lifecycle'

export interface Choice {
  title: string
  value: string | number
}

const sortType: Choice[] = [
  { title: '综合', value: '' },
  { title: '评分', value: 'rate' },
  { title: '新品', value: 'is_new' },
  { title: '销量', value: 'sales' },
]
const seller: Choice[] = [
  { title: '全部', value: '' },
  { title: '工厂/生产商', value: '1' },
  { title: '品牌营运商', value: '2' },
  { title: '经销商', value: '3' },
  { title: '代理商', value: '4' },
  { title: '零售商', value: '5' },
]

const UNFILTERED = { order: '', category_id: '', jingying_type: '', province_id: '' }
export type StoreFilter = Record<keyof typeof UNFILTERED, Choice['value']>
export type StoreCategory = Pick<MerchantCategory, 'category_name'> &
  Partial<Pick<MerchantCategory, 'merchant_count'>> & { merchant_category_id: number | '' }

/** One of the questions beside the categories. */
export interface FilterKind {
  field: keyof StoreFilter
  title: string
  choices: Choice[]
  /** What the button says while nothing is chosen. */
  name?: string
}
export const filterKinds = (provinces: Choice[]): FilterKind[] => [
  { field: 'order', title: '请选择排序', choices: sortType },
  { field: 'jingying_type', title: '请选择厂商', choices: seller, name: '厂商' },
  { field: 'province_id', title: '请筛选厂企所在地', choices: provinces, name: '所在地' },
]

/** What a list of stores is narrowed by, and what there is to choose from. */
export function useStoreFilter(known: StoreCategory[] = []) {
  const filter = kept<StoreFilter>('storeFilter', { ...UNFILTERED }).value
  const categories = ref(known)
  const provinces = ref<Choice[]>([])
  /** The known ones may be those of an earlier run. */
  let hasCategories = false

  async function fetchCategories() {
    const { data } = await categoryList()
    hasCategories = true
    categories.value = [{ category_name: '全部', merchant_category_id: '' }, ...data.list]
  }
  async function fetchProvinces() {
    const { data } = await provinceList()
    provinces.value = [{ title: '全部', value: '' }, ...data.map(({ label, value }) => ({ title: label, value }))]
  }

  return {
    filter,
    categories,
    provinces,
    /** Once is enough, unless that has failed. */
    fetchChoices() {
      if (!provinces.value.length) void fetchProvinces()
      if (!hasCategories) void fetchCategories()
    },
    clear: () => Object.assign(filter, UNFILTERED),
  }
}
