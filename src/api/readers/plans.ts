/*
 * Reads the plans of a fair: areas within areas, marks on a plan, halls, and booths with their
 * details. fill handles the fixed fields. What it can't describe by one pattern, namely outlines
 * of several shapes, areas of any depth and records with free keys, is passed through it unread
 * and then replaced by small readers of its own. The exported functions put both together.
 */
import type {
  AreaContent,
  AreaRecord,
  Booth,
  BoothDetail,
  Exhibitor,
  FairPlan,
  Hall,
  Outline,
  PlanMark,
  SaleLot,
  VectorPlan,
} from '../records/exhibition'
import { fill, optional, type Empty } from './fill'

// What plans and their booths hold where the server says nothing.

const exhibitor: Empty<Exhibitor> = {
  czs_name: '',
  svg_id: '',
  phone: '',
  category_name: '',
  is_platform: 0,
  mer_id: 0,
  is_care: 0,
}
const lot: Empty<SaleLot> = { name: '', value: '', unit_price: '0.00', is_sale: 0, czs_info: optional(exhibitor) }
/**
 * A missing stock is 0 here but 1 in the pattern for details, so the two readers give different
 * answers for a row that says nothing about it.
 */
const booth: Empty<Booth> = {
  unique: '',
  svg_id: '',
  sku_name3: '',
  sku: '',
  price: '0.00',
  volume: 0,
  unit_price: '0.00',
  volume_unit: '0',
  stock: 0,
  is_sale: 0,
  zhanwei_type: '',
  zhanwei_type2: '',
  extra_price_rate: 0,
  is_butie: 0,
  thumb_image: '',
  area_no: '',
  sale_zuhe: optional([lot]),
  czs_info: optional(exhibitor),
}
const detail: Empty<BoothDetail> = {
  unique: '',
  image: '/static/missing.svg',
  svg_id: '',
  sku_name3: '',
  price: '0.00',
  volume: 0,
  cost: '0.00',
  ot_price: '0.00',
  zhanwei_type2: '',
  extra_price_rate: 0,
  butie_rate: 0,
  shengshi_rate: 0,
  zhanwei_peitao: '',
  // Only a booth that is known to be sold can't be bought.
  stock: 1,
  sale_zuhe: optional([lot]),
}
const hall: Empty<Hall> = { title: '', width: 0, height: 0, url: '' }
/**
 * The key has to equal the type inside, as readOutline picks the pattern by the outline's type.
 * The mapped type makes the compiler ask for a pattern when a new shape is added.
 */
const outlines: { [Type in Outline['type']]: Empty<Extract<Outline, { type: Type }>> } = {
  rect: { type: 'rect', x: 0, y: 0, w: 0, h: 0 },
  circle: { type: 'circle', cx: 0, cy: 0, r: 0 },
  polygon: { type: 'polygon', points: [{ x: 0, y: 0 }] },
}
/**
 * The bare [] leaves the children unread, as readArea goes through them itself. The outline is
 * left out, since its pattern depends on its type.
 */
const area: Empty<Omit<AreaRecord, 'ccords'>> = {
  title: '',
  no: 0,
  image: '',
  pid: optional(0),
  level: optional(0),
  children: optional([] as never),
}
const days = { kz_start_time: '', kz_end_time: '' }
const plan: Empty<FairPlan> = {
  store_name: '',
  zh_data: { ...days, pingmian_image: '' },
  zh_area_select: [area as Empty<AreaRecord>],
}
/**
 * The keys of sku and of the hall lists aren't known beforehand, so {} only ensures a record or,
 * if optional, allows undefined. Their values are read in readVectorPlan.
 */
const vectorPlan: Empty<VectorPlan> = {
  store_name: '',
  zh_data: { ...days, exhibitionAreaList: optional({}) },
  exhibitionAreaList: optional({}),
  svgWidth: 0,
  svgHeight: 0,
  svg_url: '',
  xg_start_time: '',
  xg_end_time: '',
  sku: {},
}

/**
 * Keeps the keys and reads each value; a missing record gives {}.
 */
const readEach = <Value>(record: Record<string, Value> | undefined, read: (value: Value) => Value) =>
  Object.fromEntries(Object.entries(record ?? {}).map(([key, value]) => [key, read(value)]))

const readBooth = (row: Booth) => fill(row, booth)
export const readBoothDetail = (record: BoothDetail) => fill(record, detail)

/**
 * A missing outline or one of an unknown type gives undefined, as there is no pattern to read it
 * by. Coordinates become numbers: a circle with cx '5' gets 5, and its missing r is 0.
 */
const readOutline = (outline: Outline | undefined) =>
  outline && outline.type in outlines ? (fill(outline, outlines[outline.type]) as Outline) : undefined

type Mark = Pick<PlanMark, 'no' | 'is_zhanwei' | 'is_company_logo'>
/** A plan shows more than booths. */
function readMark(row: PlanMark): PlanMark {
  // The flag has to be read as a number before it is tested, since the text "0" would count as
  // true.
  const mark = fill<Mark>(row, { no: 0, is_zhanwei: 0, is_company_logo: 0 })
  // Only booths get the defaults of a booth. The outline comes last so that it replaces the raw
  // one copied by the spread.
  return { ...(mark.is_zhanwei ? readBooth(mark as Booth) : mark), ccords: readOutline(row.ccords) }
}
function readArea(record: AreaRecord): AreaRecord {
  const filled = fill<Omit<AreaRecord, 'ccords'>>(record, area)
  // The children are read by this same function until an area has none, where ?. ends the descent.
  // fill has dropped null entries before, so record.ccords can be read without a check.
  return { ...filled, ccords: readOutline(record.ccords), children: filled.children?.map(readArea) }
}
export function readAreaContent(record: AreaContent): AreaContent {
  const { sku_list, children } = fill(record, { sku_list: optional([] as never), children: optional([] as never) })
  // Only these two fields are handed on. A list that wasn't sent stays undefined, which differs
  // from an empty one.
  return { sku_list: sku_list?.map(readMark), children: children?.map(readArea) }
}

export function readPlan(record: FairPlan): FairPlan {
  const filled = fill(record, plan)
  // No ?. is needed, as zh_area_select isn't optional in the pattern and is a list after fill.
  return { ...filled, zh_area_select: filled.zh_area_select.map(readArea) }
}
export function readVectorPlan(record: VectorPlan): VectorPlan {
  // Both are taken out because their values still have to be read; the rest is finished.
  const { zh_data, sku, ...filled } = fill(record, vectorPlan)
  const halls = readEach(zh_data.exhibitionAreaList, (row) => fill(row, hall))
  // The halls go in after the spread of zh_data, or the unread ones would win.
  return { ...filled, zh_data: { ...zh_data, exhibitionAreaList: halls }, sku: readEach(sku, readBooth) }
}
