/*
 * Cuts whole records down to the rows that lists and other answers show. Nearly all of it rests on
 * `pick`, which copies named fields, while `omit` copies the rest. The product rows carry the same
 * goods in different shapes, since some lists read them from the row and others from a nested
 * object. Store and coupon rows also take an optional person, whose follows or coupons decide one
 * flag; without a person that flag is 0.
 */
import type { Merchant, MerchantRow } from '../../src/api/records/company'
import type { Coupon } from '../../src/api/records/coupon'
import type { FavouriteRow, HistoryRow, Product, ProductRow, RankedProduct } from '../../src/api/records/product'
import type { World } from '.'
import type { CouponOffer } from './coupons'
import type { Person } from './people'

/**
 * A field that the record lacks still becomes a key, holding undefined. Values are taken over by
 * reference, so nested objects stay shared with the record.
 */
export const pick = <Whole, Field extends keyof Whole>(record: Whole, ...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, record[field]])) as Pick<Whole, Field>

/** What the answer leaves out, such as the id by which the record was asked for. */
export const omit = <Whole extends object, Field extends keyof Whole>(record: Whole, ...fields: Field[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field as Field))) as Omit<Whole, Field>

export const productRow = (product: Product): ProductRow => ({
  ...pick(product, 'product_id', 'product_type', 'sys_labels', 'image', 'store_name', 'store_info'),
  ...pick(product, 'price', 'ot_price', 'm_svip_price', 'sales', 'mer_id'),
  product: {
    ...pick(product, 'image', 'store_name', 'store_info', 'price', 'svip_price', 'm_svip_price', 'is_yijia'),
    ...pick(product, 'is_discount', 'product_prefer', 'is_coupon', 'is_group', 'is_seckill', 'send_region'),
    ...pick(product, 'is_extension', 'extension_price', 'extension_self'),
  },
})

/** What all lists say that describe goods in the row itself. */
const TOLD = ['product_id', 'product_type', 'image', 'store_name', 'price', 'm_svip_price'] as const

/** Some lists describe goods only in the row, and some only in its `product`. */
export const flatRow = (product: Product) => pick(product, ...TOLD, 'store_info', 'ot_price', 'svip_price')
export const nestedRow = (product: Product) => ({
  ...pick(product, 'product_id', 'product_type', 'sys_labels'),
  product: pick(product, 'image', 'store_name', 'price', 'is_yijia', 'm_svip_price', 'is_discount', 'product_prefer'),
})

export const rankedProduct = (product: Product): RankedProduct => pick(product, ...TOLD, 'is_yijia', 'sales', 'browse')

export const favouriteRow = (product: Product): FavouriteRow => ({
  type_id: product.product_id,
  spu: pick(product, 'product_id', 'product_type', 'image', 'store_name', 'store_info', 'price', 'is_yijia'),
})

export const historyRow = (product: Product): HistoryRow => ({
  ...pick(product, 'product_id', 'product_type', 'store_name', 'store_info', 'price', 'is_yijia'),
  thumb_image: product.image,
})

const RECOMMENDED = 5
/**
 * The place is `jingying_type` less one: 1 gives '工厂/生产商' and 5 gives '零售商'. A new trade belongs
 * at the end, or the existing numbers change their meaning.
 */
const TRADES = ['工厂/生产商', '品牌营运商', '经销商', '代理商', '零售商']

/**
 * Needs the whole world to count the store's goods. The spread comes first, so that the computed
 * fields win over any of the same name in the merchant.
 */
export function merchantRow({ products }: World, merchant: Merchant, person?: Person): MerchantRow & Merchant {
  // Keeps the order of `products`, so the recommended goods are simply the store's first five,
  // while `product_count` counts them all.
  const own = products.filter(({ mer_id }) => mer_id === merchant.mer_id)
  return {
    ...merchant,
    is_care: person?.follows.includes(merchant.mer_id) ? 1 : 0,
    product_count: own.length,
    recommend: own.slice(0, RECOMMENDED).map(rankedProduct),
    type_name: TRADES[merchant.jingying_type - 1]!,
    region_city: merchant.city,
    mer_phone: merchant.service_phone,
  }
}

/**
 * The underscored names are taken out just so that `coupon` holds what remains; a new internal
 * field of an offer has to be listed here, or it ends up in the answer.
 */
export function couponRow(
  { products: _products, category: _category, forNew: _forNew, ...coupon }: CouponOffer,
  person?: Person,
): Coupon {
  // `issue` is 1 once the person holds this coupon, used or not. Without a person the chain yields
  // undefined, which becomes false and then 0.
  return { ...coupon, issue: Number(person?.coupons.some(({ coupon_id }) => coupon_id === coupon.coupon_id) ?? false) }
}
