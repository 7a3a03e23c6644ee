import { computed, ref } from 'vue'
import { qiugouList } from '@/api/purchases'
import { provinceList } from '@/api/regions'
import { useLoader } from '@/composables/loader'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'

const ORDERS = [
  { title: '综合', value: '' },
  { title: '最新', value: 'create_time' },
  { title: '浏览', value: 'view_count' },
]
const EVERYWHERE = { title: '全部', value: '' }

/** What everybody wants to buy, and by what it is narrowed. */
export function useHall() {
  const filter = kept('filter', { keyword: '', order_type: '', region: '' }).value
  const regions = ref([EVERYWHERE])
  /** What an unlock costs, and how many requests are the user's own. */
  const point = ref(0)
  const ownCount = ref(0)

  const list = usePagedList(qiugouList, {
    read(data) {
      point.value = data.point ?? point.value
      ownCount.value = data.myqiugoucount ?? ownCount.value
      return data
    },
  })

  /** The list doesn't wait for the provinces, which may fail to come. */
  const fetchRegions = useLoader(async () => {
    if (regions.value.length > 1) return
    const { data } = await provinceList()
    // The server knows them by their names.
    regions.value = [EVERYWHERE, ...data.map(({ label }) => ({ title: label, value: label }))]
  })

  /** What the bar over the list asks. */
  const questions = computed(() => {
    const asked = [
      { field: 'order_type', title: '请选择排序', choices: ORDERS, unchosen: '综合' },
      { field: 'region', title: '请筛选所在地', choices: regions.value, unchosen: '所在地' },
    ] as const
    return asked.map(({ unchosen, ...question }) => {
      const answer = filter[question.field]
      const chosen = question.choices.find(({ value }) => value && value === answer)
      return { ...question, answer, chosen: Boolean(chosen), name: chosen?.title ?? unchosen }
    })
  })

  return {
    filter,
    regions,
    point,
    ownCount,
    list,
    questions,
    load() {
      void fetchRegions()
      return list.load({ ...filter })
    },
    refresh() {
      void fetchRegions()
      return list.refresh({ ...filter })
    },
  }
}
