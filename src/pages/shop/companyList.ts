import { computed, reactive, ref, watch } from 'vue'
import { categoryList as fetchCategories, merchantList, provinceList as fetchProvinces } from '@/api/company'
import type { MerchantCategory, MerchantRow } from '@/api/records/company'
import { usePagedList } from '@/composables/pagedList'
import { scrollPage, usePage } from '@/platform/pages/lifecycle'

export interface Choice {
  title: string
  value: string | number
}

export const sortType: Choice[] = [
  { title: '综合', value: '' },
  { title: '评分', value: 'rate' },
  { title: '新品', value: 'is_new' },
  { title: '销量', value: 'sales' },
]
export const facturer: Choice[] = [
  { title: '全部', value: '' },
  { title: '工厂/生产商', value: '1' },
  { title: '品牌营运商', value: '2' },
  { title: '经销商', value: '3' },
  { title: '代理商', value: '4' },
  { title: '零售商', value: '5' },
]

const UNFILTERED = { order: '', category_id: '', jingying_type: '', province_id: '' }
export type Filter = Record<keyof typeof UNFILTERED, Choice['value']>

export interface FirstMerchants {
  companyDefaultList: MerchantRow[]
  categoryDefaultList: (MerchantCategory | { category_name: string; merchant_category_id: '' })[]
}

/** The stores of the mall, and what the user narrows them by. */
export function useCompanyList(first: Partial<FirstMerchants>) {
  const page = usePage()

  const categoryList = ref(first.categoryDefaultList ?? [])
  async function getAllCategory() {
    const { data } = await fetchCategories(true)
    categoryList.value = [{ category_name: '全部', merchant_category_id: '' }, ...data.list]
  }
  const provinceList = ref<Choice[]>([])
  async function getProvinceList() {
    const { data } = await fetchProvinces(true)
    provinceList.value = [{ title: '全部', value: '' }, ...data.map(({ label, value }) => ({ title: label, value }))]
  }

  const list = usePagedList(
    (params) => {
      // Once is enough, unless that has failed.
      if (!provinceList.value.length) {
        void getProvinceList()
        void getAllCategory()
      }
      return merchantList(params)
    },
    { indicator: 'always' },
  )

  const filter = reactive<Filter>({ ...UNFILTERED })
  const isFiltered = computed(() => Object.values(filter).some(Boolean))

  /** The first stores without any filter, which stand in until they have come again. */
  const companyDefaultList = ref(first.companyDefaultList ?? [])
  watch(
    () => list.state.data,
    (rows) => {
      if (rows.length && !isFiltered.value) companyDefaultList.value = rows.slice(0, list.state.limit)
    },
  )
  const rows = computed(() =>
    list.state.data.length || list.state.loadingStatus || isFiltered.value ? list.state.data : companyDefaultList.value,
  )

  const load = () => list.load({ keyword: '', type_id: '', ...filter })
  void load()

  return {
    list,
    rows,
    filter,
    categoryList,
    provinceList,
    companyDefaultList,
    choose(changed: Partial<Filter>) {
      Object.assign(filter, changed)
      scrollPage(page, 0)
      return load()
    },
    /** Begins anew without any filter. */
    reload() {
      Object.assign(filter, UNFILTERED)
      return load()
    },
  }
}
