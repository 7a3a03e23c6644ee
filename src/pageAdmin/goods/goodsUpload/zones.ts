import { rowsOf } from '@/api/readers/fill'
import { readFreight } from '@/api/readers/goods'
import type { FreeZone, FreightTemplate, FreightZone } from '@/api/records/goods'
import type { Region } from '@/api/records/region'

export type Zone = FreightZone | FreeZone

/** What is entered for each region that has a freight of its own. */
export interface ZoneKind {
  title: string
  addText: string
  /** The regions' row. */
  regions: string
  fields: { name: string; label: string; placeholder: string; /** Less than that can't be meant. */ least?: number }[]
  /** The first one stands for the whole country. */
  hasDefault?: boolean
  create: (isFirst: boolean) => Zone
}

/** In a list of regions, something empty stands for the whole country. */
const WHOLE = { names: [[]] as never[][], ids: [0] }

export const DELIVERY: ZoneKind = {
  title: '配送区域及运费',
  addText: '添加配送区域及运费',
  regions: '配送区域',
  hasDefault: true,
  fields: [
    { name: 'first', label: '首件', placeholder: '请填写首件数量' },
    { name: 'first_price', label: '运费', placeholder: '请填写运费金额' },
    { name: 'continue', label: '续件', placeholder: '请填写续件数量', least: 0.1 },
    { name: 'continue_price', label: '续费', placeholder: '请填写续费金额' },
  ],
  create: (isFirst) => ({
    ...(isFirst ? { title: '默认运费', label: '全国' } : { title: '指定区域运费' }),
    city_name: isFirst ? WHOLE.names : [],
    city_id: isFirst ? WHOLE.ids : [],
    first: 1,
    first_price: 0,
    continue: 1,
    continue_price: 0,
  }),
}

export const FREE: ZoneKind = {
  title: '指定包邮区域',
  addText: '添加指定包邮区域',
  regions: '选择地区',
  fields: [
    { name: 'number', label: '最低限购数', placeholder: '请填写最低限购数' },
    { name: 'price', label: '最低购买金额', placeholder: '请填最低购买金额' },
  ],
  create: () => ({ city_name: [], city_id: [], number: 0, price: 0 }),
}

type Names = Zone['city_name'] | undefined
const entriesOf = (names: Names) => (typeof names === 'string' ? [] : rowsOf(names))
export const regionsOf = (names: Names) => entriesOf(names).filter((region): region is Region => 'id' in Object(region))
export const namesOf = (names: Names) =>
  typeof names === 'string'
    ? names
    : regionsOf(names)
        .map(({ name }) => name)
        .join()

/** The ids belong to the names, of which one that is empty stands for all. */
const idsOf = (names: Names) =>
  entriesOf(names).some((region) => (region as never[]).length === 0) ? WHOLE.ids : regionsOf(names).map(({ id }) => id)

/** What a record holds where the server has said nothing yet. */
export const newFreight = () => ({ ...readFreight({} as FreightTemplate), undelives: { city_id: [] } })

/** The server leaves out the ids of the regions that it names. */
export function withIds(template: FreightTemplate): FreightTemplate {
  const complete = <Own extends Partial<Zone>>(zone: Own) =>
    (Array.isArray(zone.city_id) && zone.city_id.length) || typeof zone.city_name === 'string'
      ? zone
      : { ...zone, city_id: idsOf(zone.city_name) }
  const { undelives } = template
  return {
    ...template,
    region: template.region.map(complete),
    free: template.free.map(complete),
    undelives: namesOf(undelives.city_name) ? complete(undelives) : { ...undelives, city_id: WHOLE.ids },
  }
}

/** What the merchant has to enter before the template can be saved. */
export function freightFault({ name, info, region, appoint, free, undelivery, undelives }: FreightTemplate) {
  if (!name) return '请输入模板名称'
  if (!info) return '请输入运费说明'
  if (!region.length) return '请编辑配送区域及运费'
  if (appoint === 1 && !free.length) return '请编辑包邮区域'
  if (Number(undelivery) === 1 && !namesOf(undelives.city_name)) return '请编辑不包邮区域'
  return ''
}
