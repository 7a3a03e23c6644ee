import type { AreaContent, AreaRecord, FairPlan, PlanMark } from '@/api/records/exhibition'

/** The whole fair, or an area of it. */
export interface Area {
  title: string
  no: number
  /** Its plan, empty without one. */
  image: string
  level: number
  /** The area around it; none for the fair and its halls. */
  above?: Area
  inner: Area[]
}

const OVERVIEW = -1

/** The fair as a whole, with its halls in it. */
export function buildAreas({ zh_data, zh_area_select }: FairPlan): Area {
  const grow = (records: AreaRecord[], above?: Area): Area[] =>
    records.map(({ title, no = 0, image = '', level = above ? 3 : 2, children = [] }) => {
      const area: Area = { title, no, image, level, above, inner: [] }
      area.inner = grow(children, area)
      return area
    })
  return { title: '全览', no: OVERVIEW, image: zh_data.pingmian_image, level: 1, inner: grow(zh_area_select ?? []) }
}

export const allAreas = ({ inner }: Area): Area[] => inner.flatMap((area) => [area, ...allAreas(area)])
export const areaOf = (fair: Area, no: number) => allAreas(fair).find((area) => area.no === no)

/** The way from the hall down to an area. */
export const pathTo = (area: Area | undefined): Area[] =>
  area && area.no !== OVERVIEW ? [...pathTo(area.above), area] : []

/** The areas to choose from: those inside the shown one, else those beside it. */
export const choicesAt = (fair: Area, shown: Area) => (shown.inner.length ? shown.inner : (shown.above ?? fair).inner)

/** Booths, or else the areas further in. An empty answer leaves what was known. */
export const marksOf = ({ sku_list, children }: AreaContent, known: PlanMark[] = []): PlanMark[] =>
  sku_list?.length ? sku_list : children?.length ? children.map(({ no, ccords }) => ({ no, ccords })) : known
