import { noPrice } from '@/api/readers/goods'
import type { Attribute, GoodsExtras, GoodsForm, GoodsRecord, PriceRow } from '@/api/records/goods'
import type { Id } from '@/services/request'
import type { Company } from './draft'

export const SINGLE = '0'
export const SEVERAL = '1'

/** What a row says whose page has been filled in. */
export const PRICED = '点击修改价格'
const SPECIFIED = '点击修改规格'

export const newGoods = (): GoodsForm => ({
  imageList: [],
  specification: '',
  image: '',
  slider_image: [],
  store_name: '',
  store_info: '',
  keyword: '',
  brand_id: '',
  brand_name: '',
  cate_id: '',
  cate_name: '',
  mer_cate_id: '',
  mer_cate_name: '',
  unit_name: '',
  spec_type: SINGLE,
  attr: [],
  specifica: '',
  setSpecificaValue: '',
  setSpecificaValue2: '',
  delivery_way: [],
  delivery_free: '1',
  temp_id: '',
  tempName: '',
})

export const newExtras = (): GoodsExtras => ({ is_good: 0, is_gift_bag: 0, sort: '', once_count: '', video_link: '' })

/** Takes those fields of a record that the model has too. */
const pickLike = <Model extends object>(model: Model, record: object): Model =>
  Object.fromEntries(
    Object.entries(model).map(([name, empty]) => [name, (record as Record<string, unknown>)[name] ?? empty]),
  ) as Model

/** A product of the store, as the form holds it. */
export function goodsFrom(record: GoodsRecord): GoodsForm {
  const { product_id, image, slider_image, attr, storeCategory, merCateId, brand, temp } = record
  return {
    ...pickLike(newGoods(), record),
    product_id,
    imageList: [image, ...slider_image].filter(Boolean),
    cate_name: storeCategory?.cate_name ?? '',
    mer_cate_name: merCateId.map(({ category }) => category?.cate_name).join(),
    brand_name: brand?.brand_name ?? '',
    tempName: temp?.name ?? '',
    spec_type: String(record.spec_type),
    specifica: attr.length ? SPECIFIED : '',
    delivery_way: record.delivery_way.map(String),
    delivery_free: String(record.delivery_free),
  }
}
export const extrasFrom = (record: GoodsRecord): GoodsExtras => pickLike(newExtras(), record)

/** The first picture stands for the goods. */
export const withPictures = (imageList: string[]) => {
  const [image = '', ...slider_image] = imageList
  return { imageList, image, slider_image }
}

export const WAYS = [
  { value: '1', text: '到店核销' },
  { value: '2', text: '快递配送' },
]

/** All that the store allows, unless some of them were chosen before. */
export function deliveryWays(chosen: string[], allowed: Id[]) {
  const ways = allowed.map(String)
  const kept = chosen.filter((way) => ways.includes(way))
  return kept.length ? kept : ways
}

const isPriced = ({ is_yijia, price }: PriceRow) => is_yijia === 1 || Number(price) > 0

/** What they cost: one price, or from the least to the most. */
export function priceLine(rows: PriceRow[]) {
  const prices = rows.filter(({ is_yijia }) => is_yijia !== 1).map(({ price }) => Number(price))
  if (!prices.length) return '欢迎询价'
  return [...new Set([Math.min(...prices), Math.max(...prices)])].map((price) => `¥${price.toFixed(2)}`).join('-')
}

/** What keeps the goods from the next step. The company counts where a store is opened with them. */
export function faultOf(goods: GoodsForm, prices: PriceRow[], company?: Company) {
  const checks: [isGood: unknown, message: string][] = [
    [!company || company.mer_name.trim(), '请输入公司名称'],
    [!company || company.merchant_category_ids, '请选择主营分类'],
    [prices.length && prices.every(isPriced), '商品价格不能为空'],
    [goods.delivery_way.length, '请选择送货方式'],
    [goods.image, '请选择主图'],
    [goods.store_name.trim(), '请输入商品名'],
    [goods.cate_id, '请选择商品分类'],
  ]
  return checks.find(([isGood]) => !isGood)?.[1] ?? ''
}

export interface PriceField {
  name: 'price' | 'cost' | 'ot_price' | 'stock' | 'bar_code'
  label: string
  placeholder?: string
  note?: string
}

export const newPrice = (): PriceRow => ({ ...noPrice, extension_one: '', extension_two: '' })
/** The only price of goods, without what belongs to a combination. */
export const singlePrice = (kept?: PriceRow) => pickLike(newPrice(), kept ?? {})

const variantOf = ({ detail = {} }: PriceRow) => Object.values(detail).join()
/** How many pieces there are, by variant. */
export const stocksOf = (rows: PriceRow[]) =>
  Object.fromEntries(rows.map((row) => [variantOf(row), Number(row.stock)] as const))

/** Goods go on selling while their store changes them: only a stock that was entered takes the place of what is left. */
export const renewStocks = (rows: PriceRow[], before: Record<string, number>, now: Record<string, number>) =>
  rows.map((row) => {
    const variant = variantOf(row)
    const isEntered = Number(row.stock) !== before[variant]
    return isEntered ? row : { ...row, stock: now[variant] ?? row.stock }
  })

/** A price for every way of taking one value from each attribute; the last attribute changes fastest. */
export function combine(attributes: Attribute[]): PriceRow[] {
  if (!attributes.length) return []
  let combinations: (readonly [name: string, value: string])[][] = [[]]
  for (const { value: name, detail } of attributes) {
    combinations = combinations.flatMap((pairs) => detail.map((value) => [...pairs, [name, value] as const]))
  }
  return combinations.map((pairs) => {
    const detail = Object.fromEntries(pairs)
    return {
      is_yijia: 0,
      image: '',
      price: 0,
      cost: 0,
      ot_price: 0,
      stock: 0,
      bar_code: '',
      weight: 0,
      volume: 0,
      brokerage: 0,
      brokerage_two: 0,
      detail,
      ...Object.fromEntries(Object.values(detail).map((value, place) => [`value${place}`, value])),
    }
  })
}

/** Writes into the chosen prices what was filled in for all of them. */
export function applyToAll(rows: PriceRow[], batch: PriceRow) {
  const filled = Object.fromEntries(Object.entries(batch).filter(([, value]) => value !== ''))
  for (const row of rows) Object.assign(row, filled)
}
