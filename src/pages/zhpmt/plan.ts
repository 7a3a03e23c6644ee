import { computed, reactive, ref, shallowRef, toRaw } from 'vue'
import { exhibitorSvgInfo } from '@/api/exhibition'
import type { PlanNode } from '@/api/records/exhibition'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { sendRequest } from '@/platform/network'
import { toDate } from '@/utils/common'
import { ALL, hallsOf } from './halls'

async function fetchNodes(address: string) {
  const { statusCode, data } = await sendRequest(address, {})
  if (statusCode !== 200 || !Array.isArray(data)) throw new Error('no plan')
  return data as PlanNode[]
}

/** A fair's halls and the drawing of the one that is shown. */
export function useHalls(id: string) {
  const plan = useRecord(() => exhibitorSvgInfo({ product_id: id, product_type: 0 }, true))
  const halls = computed(() => (plan.data ? hallsOf(toRaw(plan.data)) : new Map()) as ReturnType<typeof hallsOf>)
  const booths = computed(() => toRaw(plan.data)?.sku ?? {})
  const current = ref(ALL)
  const hall = computed(() => halls.value.get(current.value))
  const isOpen = computed(() => {
    const { xg_start_time, xg_end_time } = plan.data ?? {}
    if (!xg_start_time || !xg_end_time) return false
    return toDate(xg_start_time).getTime() <= Date.now() && Date.now() <= toDate(xg_end_time).getTime()
  })

  const nodes = shallowRef<PlanNode[]>()
  const state = reactive({ failed: false })
  /** Each is fetched once. */
  const drawings = new Map<string, PlanNode[]>()
  const fetchLatest = latestOnly(async (address: string) => drawings.get(address) ?? (await fetchNodes(address)))

  async function show(key: string) {
    current.value = key
    nodes.value = undefined
    state.failed = false
    const { url } = hall.value!
    try {
      const fetched = await fetchLatest(url)
      if (!fetched) return
      drawings.set(url, fetched)
      nodes.value = fetched
    } catch {
      state.failed = true
    }
  }

  async function load(area: string) {
    await plan.load()
    if (!plan.data) return
    const wanted = area && [...halls.value].findLast(([, { title }]) => title === area)?.[0]
    await show(wanted || ALL)
  }

  return { plan, halls, booths, current, hall, isOpen, nodes, state, show, load }
}
