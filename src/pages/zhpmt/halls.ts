import type { Hall, VectorPlan } from '@/api/records/exhibition'

/** Part of the ids of halls. */
export const HALL = 'exhibitionHall'
/** The whole fair, among its halls. */
export const ALL = 'all'

/** What can be shown, by its key: the fair and, where it has several, its halls. */
export function hallsOf({ svgWidth: width, svgHeight: height, svg_url: url, ...plan }: VectorPlan) {
  const whole: [string, Hall] = [ALL, { title: '全览', width, height, url }]
  const hasHalls = Object.keys(plan.exhibitionAreaList ?? {}).length > 0
  return new Map([whole, ...(hasHalls ? Object.entries(plan.zh_data?.exhibitionAreaList ?? {}) : [])])
}
