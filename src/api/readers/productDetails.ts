/*
 * Completes what the page of a single product needs: the product, its store, its reviews, similar
 * goods and group buys. `product` is the base table; `detail` spreads it and adds what only the
 * page shows, and `readGroup` in turn sends its product through `readDetail`. Smaller tables come
 * from the products module, which has to be loaded first because they are used while the tables
 * here are built.
 */
import type {
  GroupBuy,
  GroupDetail,
  GroupTeam,
  Product,
  ProductDetail,
  ProductStore,
  SalesContact,
  SeckillDetail,
  SimilarProduct,
  Sku,
} from '../records/product'
import type { Review, ReviewCounts, Reviews } from '../records/review'
import { fill, optional, type Empty } from './fill'
import { balance, guarantee, offer, ranked, sending } from './products'

// What the goods that one looks at hold where the server says nothing. Lists do without this.

const sku: Empty<Sku> = {
  sku: '',
  unique: '',
  stock: 0,
  price: '',
  ot_price: '',
  svip_price: '',
  m_svip_price: '',
  image: '',
  bar_code: '',
  is_yijia: 0,
  extension_one: '',
}
/**
 * Fields under `optional` are for what many goods lack: code must check `product_prefer`,
 * `presellOrder` and `seckillActive` before reading into them. `content` and `send_info` are not
 * optional. The three guarantee lists share one row table, so a field added to `guarantee` applies
 * to them all.
 */
export const product: Empty<Product> = {
  product_type: 0,
  type: 0,
  sys_labels: [''],
  image: '',
  slider_image: [],
  video_link: '',
  video_first_url: '',
  store_name: '',
  store_info: '',
  unit_name: '',
  price: '',
  ot_price: '',
  svip_price: '',
  m_svip_price: '',
  svip_image: '',
  m_svip_image: '',
  is_yijia: 0,
  is_discount: 0,
  is_coupon: 0,
  is_group: 0,
  is_seckill: 0,
  is_new: 0,
  is_good: 0,
  stock: 0,
  sales: 0,
  browse: 0,
  once_min_count: 0,
  once_max_count: 0,
  attr: [{ attr_name: '', attr_value: [{ attr: '' }] }],
  new_sku: [sku],
  platform_params: [{ name: '', value: '' }],
  mer_params: [{ name: '', value: '' }],
  content: { content: '' },
  send_region: '',
  send_info: sending,
  send_desc: '',
  is_baoyou: 0,
  baoyou_money: '0',
  guaranteeTemplate: [guarantee],
  guaranteeTemplate_1: [guarantee],
  guaranteeTemplate_2: [guarantee],
  is_exhibition: 0,
  exhibition_name: '',
  is_extension: 0,
  extension_price: '',
  max_extension: '',
  extension_self: 0,
  product_prefer: optional(offer),
  presellOrder: optional(balance),
  seckillActive: optional({ once_pay_num: 0, once_pay_count: 0, all_pay_count: 0 }),
}
const productStore: Empty<ProductStore> = {
  mer_name: '',
  mer_avatar: '',
  category_name: '',
  msvip_image: '',
  service_phone: '',
  care_count: 0,
  product_count: 0,
  care: false,
  recommend: [ranked],
}
const review: Empty<Review> = {
  avatar: '',
  nickname: '',
  create_time: '',
  rate: 0,
  sku: '',
  comment: '',
  pics: [],
  merchant_reply_content: '',
  mer_avatar: '',
}
/**
 * One table serves plain products and flash sales alike. `day_buy_num` and `all_buy_num` belong to
 * flash sales only, so they are optional: a fallback of 0 would put a limit of that name on goods
 * that have none.
 */
const detail: Empty<ProductDetail & Partial<SeckillDetail>> = {
  ...product,
  isRelation: false,
  replayData: { count: 0 },
  merchant: optional(productStore),
  topReply: optional(review),
  day_buy_num: optional(0),
  all_buy_num: optional(0),
}

/**
 * The order of the two spreads matters. The raw record comes first, so fields that only a wider
 * `Detail` has are kept; the completed fields come second and win over raw ones that are null or
 * missing.
 */
export const readDetail = <Detail extends ProductDetail>(record: Detail): Detail => ({
  ...record,
  ...fill<ProductDetail>(record, detail),
})
export const readProduct = (record: Product) => fill(record, product)

const group: Empty<GroupBuy> = {
  price: '',
  buying_count_num: 0,
  once_pay_count: 0,
  pay_count: 0,
  create_time: '',
  end_time: '',
}
const team: Empty<GroupTeam> = {
  initiator: { avatar: '', nickname: '' },
  buying_count_num: 0,
  yet_buying_num: 0,
  end_time: 0,
}
/**
 * The product is left out of the first step and completed by `readDetail`, so that a group buy's
 * product gets the same fallbacks as one opened directly.
 */
export function readGroup(record: GroupDetail): GroupDetail {
  const filled = fill<Omit<GroupDetail, 'product'>>(record, { ...group, groupBuying: [team], buyed_num: 0 })
  // The `&&` passes a missing product on as it is. Without it, `readDetail` would turn nothing
  // into a product made of blanks, and a page could no longer tell the two apart.
  return { ...filled, product: record.product && readDetail(record.product) }
}

const counts: Empty<ReviewCounts> = { count: 0, best: 0, middle: 0, negative: 0 }
export const readReviews = (record: Reviews) => fill(record, { list: [review], count: 0, stat: counts, rate: '' })

const contact: Empty<SalesContact> = { avatar: '', nickname: '', mer_name: '', province: '', phone: '', phone_num: 0 }
const similar: Empty<SimilarProduct> = {
  image: '',
  store_name: '',
  is_yijia: 0,
  price: '',
  unit_name: '',
  sales: 0,
}
export const readSalesContact = (record: SalesContact) => fill(record, contact)
export const readSimilar = (record: SimilarProduct) => fill(record, similar)
