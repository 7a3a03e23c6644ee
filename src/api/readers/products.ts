/*
 * Completes goods as lists, rankings and categories show them, and holds the small tables that
 * other readers build on, such as `guarantee`, `offer` and `ranked`. Most readers hand their
 * record straight to `fill`; `readProductRow` first merges the two places where a row may describe
 * its goods, and completes the result afterwards.
 */
import type { Industry } from '../records/content'
import type { Brand, Guarantee, Offer, ProductCategory, ProductRow, RankedProduct, Ranking } from '../records/product'
import { fill, optional, saidOf, type Empty } from './fill'

// What goods hold where the server says nothing.

export const guarantee: Empty<Guarantee> = { guarantee_name: '', guarantee_info: '', image: '' }
export const offer: Empty<Offer> = {
  price: '',
  svip_price: '',
  m_svip_price: '',
  discount_rate: optional(0),
  start_time: 0,
  end_time: 0,
}
/**
 * `sending` and `balance` have no type of their own here, so a key that they lack shows up as an
 * error only where a typed table takes them in.
 */
export const sending = { send_region: '', send_time: '', send_way: '', sned_price: '' }
export const balance = { pay_price: '', final_start_time: '', final_end_time: '' }
export const ranked: Empty<RankedProduct> = {
  product_type: 0,
  image: '',
  store_name: '',
  price: '',
  m_svip_price: '',
  is_yijia: 0,
  sales: 0,
  browse: 0,
}
const row: Empty<ProductRow> = {
  product_type: 0,
  sys_labels: [''],
  image: '',
  store_name: '',
  store_info: '',
  price: '',
  ot_price: '',
  m_svip_price: '',
  sales: 0,
  merchant: optional({ mer_name: '' }),
  svip_price: optional(''),
  product: {
    image: '',
    store_name: '',
    store_info: '',
    price: '',
    svip_price: '',
    m_svip_price: '',
    is_yijia: 0,
    is_discount: 0,
    is_coupon: 0,
    is_group: 0,
    is_seckill: 0,
    send_region: '',
    is_extension: 0,
    extension_price: '',
    extension_self: 0,
    product_prefer: optional(offer),
  },
}

/**
 * Some lists tell about the goods in the row, some in its `product`, and some in both. What members pay counts as the
 * row's own only where the row says so itself.
 */
export function readProductRow(record: ProductRow): ProductRow {
  // Both halves are cut down to what they really say before they are merged; otherwise a blank in
  // one would overwrite a value in the other.
  const { product: inner, ...outer } = record
  const own = Object.fromEntries(saidOf(outer)) as unknown as ProductRow
  const more = Object.fromEntries(saidOf(inner)) as ProductRow['product']
  // Matches both `svip_price` and `m_svip_price`, and keeps only prices above 0. With '8.00' in
  // the row and '9.00' in its `product`, both levels end up with '8.00'; with '0.00' in the row,
  // the inner price stays '9.00'.
  const members = Object.entries(own).filter(([name, price]) => name.endsWith('svip_price') && Number(price) > 0)
  // At the top the row wins over its `product`, and inside `product` it is the other way round.
  // The two member prices are set again from `own` because `...more` would otherwise lift the
  // product's prices into the row; where the row has none they become undefined, and `fill` treats
  // them as unsaid.
  return fill<ProductRow>(
    {
      ...more,
      ...own,
      m_svip_price: own.m_svip_price,
      svip_price: own.svip_price,
      product: { ...own, ...more, ...Object.fromEntries(members) },
    },
    row,
  )
}
export const readRanking = (record: Ranking) => fill(record, { list: [ranked], count: 0 })

export const category: Empty<ProductCategory> = {
  cate_name: '',
  level: 0,
  pic: '',
  // A getter, because the table refers to itself: `category` can't be read yet while its own
  // initializer runs. It also lets one table serve categories at any depth.
  get children(): [Empty<ProductCategory>] {
    return [category]
  },
}
const brand: Empty<Brand> = { brand_name: '', pic: '', product_count: 0 }
const industry: Empty<Industry> = { label: '', children: [{ label: '', value: 0, image: '' }] }
export const readIndustry = (record: Industry) => fill(record, industry)
export const readCategory = (record: ProductCategory) => fill(record, category)
export const readBrand = (record: Brand) => fill(record, brand)
