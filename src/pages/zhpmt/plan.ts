/*
 * Loads a fair's record and then the drawing of one hall from the address which that record gives.
 * The record's first arrival starts `show`, and later calls of `show` change the hall. While a
 * drawing is on its way `nodes` is undefined, and `failed` is set if it can't be had.
 */
import { computed, ref, shallowRef, toRaw, watch } from 'vue'
import { exhibitorSvgInfo } from '@/api/fairs'
import type { PlanNode } from '@/api/records/exhibition'
import { isWithin } from '@/components/fair/times'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { present } from '@/platform/clock'
import { sendRequest } from '@/platform/network'
import { ALL, hallsOf } from './halls'

async function fetchNodes(address: string) {
  const { statusCode, data } = await sendRequest(address, {})
  // What is thrown here ends up as `failed` in `show`.
  if (statusCode !== 200 || !Array.isArray(data)) throw new Error('no plan')
  return data as PlanNode[]
}

/** A fair's halls and the drawing of the one that is shown: at first that of this title, else the whole fair. */
export function useHalls(id: string, title: string) {
  const plan = useRecord(() => exhibitorSvgInfo({ product_id: id, product_type: 0 }))
  // Computed anew when the record is replaced, but changes inside the raw record go unnoticed.
  const halls = computed(() => (plan.data ? hallsOf(toRaw(plan.data)) : new Map()) as ReturnType<typeof hallsOf>)
  const booths = computed(() => toRaw(plan.data)?.sku ?? {})
  const current = ref(ALL)
  const hall = computed(() => halls.value.get(current.value))
  const isOpen = computed(() => {
    const { xg_start_time = '', xg_end_time = '' } = plan.data ?? {}
    return isWithin(present(), xg_start_time, xg_end_time)
  })

  const nodes = shallowRef<PlanNode[]>()
  const failed = ref(false)
  /** Each is fetched once. */
  const drawings = new Map<string, PlanNode[]>()
  const fetchLatest = latestOnly(async (address: string) => drawings.get(address) ?? (await fetchNodes(address)))

  async function show(key: string) {
    current.value = key
    nodes.value = undefined
    failed.value = false
    // `hall` follows `current`, so it is read only after the key is set. A key that is not in
    // `halls` would throw here.
    const { url } = hall.value!
    if (!url) return
    try {
      const fetched = await fetchLatest(url)
      if (!fetched) return
      drawings.set(url, fetched)
      nodes.value = fetched
    } catch {
      failed.value = true
    }
  }

  // If several halls share the title the last one wins; a title that matches none gives the whole
  // fair.
  const first = () => [...halls.value].findLast(([, hall]) => hall.title === title)?.[0] ?? ALL
  watch(
    () => plan.data,
    () => void show(first()),
    { once: true },
  )

  return { plan, halls, booths, current, hall, isOpen, nodes, failed, show }
}
