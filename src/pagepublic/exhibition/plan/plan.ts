import { computed, reactive, ref, shallowReactive, shallowRef, watch } from 'vue'
import { goodsInfo2, zhSkuList } from '@/api/fairs'
import type { PlanMark } from '@/api/records/exhibition'
import { createPictures, type PlanPicture } from '@/components/plan/pictures'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { allAreas, areaOf, buildAreas, marksOf, type Area } from './areas'

interface Start {
  /** The number of the area to show first, and a booth to point out. */
  area?: string
  svgId?: string
}

/** A fair's areas with what lies in them. One is shown, and one of its booths may be chosen. */
export function usePlan(id: string, { area = '', svgId = '' }: Start) {
  const fair = useRecord(() => goodsInfo2({ product_id: id, product_type: 0 }))
  const whole = computed(() => fair.data && buildAreas(fair.data))

  const shown = shallowRef<Area>()
  /** The id of a booth. */
  const chosen = ref('')
  /** By the area's number. They are many, so only whole lists are watched. */
  const contents = shallowReactive(new Map<number, PlanMark[]>())
  const marks = computed(() => contents.get(shown.value?.no ?? 0) ?? [])

  const loadPicture = createPictures()
  const picture = shallowRef<PlanPicture>()
  const state = reactive({ hasNoPicture: false, hasNoBooths: false })
  /** The plan may stand before it is known what is on it. */
  const isComing = computed(() => !!picture.value && !contents.has(shown.value!.no) && !state.hasNoBooths)

  /** An area that the user has left by now changes nothing any more. */
  const fetchMarks = latestOnly(async ({ no, level }: Area) => (await zhSkuList({ product_id: id, no, level })).data)
  async function load(area: Area) {
    state.hasNoBooths = false
    try {
      const content = await fetchMarks(area)
      if (content) contents.set(area.no, marksOf(content, contents.get(area.no)))
    } catch {
      state.hasNoBooths = true
    }
  }

  async function draw(area: Area) {
    const loaded = await loadPicture(area.image)
    if (shown.value !== area) return
    picture.value = loaded
    state.hasNoPicture = !loaded
  }

  async function show(area: Area) {
    if (area === shown.value) return
    shown.value = area
    chosen.value = ''
    picture.value = undefined
    state.hasNoPicture = !area.image
    if (area.image) await Promise.all([draw(area), load(area)])
  }

  /** Points out a booth: in the areas that are known already, else in the first that has it. */
  async function locate(svgId: string) {
    const fair = whole.value!
    const hasIt = (area: Area) => contents.get(area.no)?.some(({ svg_id }) => svg_id === svgId)
    const areas = [fair, ...allAreas(fair).filter(({ image }) => image)]
    const start = shown.value
    let found = areas.find(hasIt)
    for (const area of areas) {
      if (found) break
      if (contents.has(area.no)) continue
      await load(area)
      // The user has gone on to look for himself.
      if (shown.value !== start) return
      if (hasIt(area)) found = area
    }
    if (!found) return
    await show(found)
    if (shown.value === found) chosen.value = svgId
  }

  let isOpen = false
  async function open(fair: Area) {
    for (const { image } of [fair, ...allAreas(fair)]) void loadPicture(image)
    const wanted = areaOf(fair, parseInt(area))
    await show(wanted?.image ? wanted : fair)
    if (svgId) await locate(svgId)
    isOpen = true
  }
  watch(whole, (fair) => fair && open(fair), { once: true })

  return {
    fair,
    whole,
    shown,
    marks,
    chosen,
    picture,
    state,
    isComing,
    show,
    /** Others may have bought a booth meanwhile. */
    refresh: () => isOpen && shown.value?.image && load(shown.value),
    retry: () => shown.value && (picture.value ? load(shown.value) : draw(shown.value)),
  }
}
