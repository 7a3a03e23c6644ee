import type { Id, Listed, Paging } from '@/services/request'
import type { MerchantRow } from './company'
import type { Coupon } from './coupon'
import type { OrderCoupon } from './order'
import type { FairRow, Post } from './post'
import type { Product, ProductRow } from './product'
import type { PurchaseList } from './purchase'

/** What a search for goods asks; where nothing is chosen the text is empty. */
export interface GoodsQuery extends Paging {
  keyword: string
  cate_pid: Id
  order: '' | 'rate' | 'is_new' | 'sales' | 'price_asc' | 'price_desc'
  price_on: string
  price_off: string
  brand_id: Id
  region_name: string
}

/** To what a list of goods is narrowed. */
export interface GoodsFilter extends Partial<Omit<GoodsQuery, keyof Paging>> {
  cate_id?: string
  is_trader?: string
  mer_id?: Id
  /** Goods that are like this one. */
  product_id?: Id
  product_type?: Id
  /** "17" finds trade fairs, of which the others tell more. */
  sys_labels?: string
  is_zh?: number
  is_pass?: number
  hot_type?: string
}

/** What everybody searches for. */
export interface HotKeyword {
  group_data_id: number
  keyword: string
}

/** A trade fair, as a search finds it. */
export interface FoundFair extends Pick<FairRow, 'product_id' | 'image' | 'store_name' | 'sales'> {
  product?: Pick<FairRow['product'], 'send_region' | 'zh_data'>
}

/** What one word finds everywhere: the first rows of each kind. */
export interface EverythingFound {
  product_list: Listed<ProductRow>
  merchant_list: Listed<MerchantRow>
  qiugou_list: PurchaseList
  article_list: Listed<Post>
  zh_list: Listed<FoundFair>
}

/** A coupon on offer, with goods that it is good for. */
export interface CouponOffer extends Coupon {
  ProductLst: Pick<Product, 'product_id' | 'product_type' | 'image' | 'store_name' | 'price' | 'is_yijia'>[]
}

/** A coupon that the signed-in user has received. */
export interface UserCoupon extends Omit<OrderCoupon, 'checked' | 'disabled'> {
  coupon_id: number
  /** Who gives it; left out for the platform. */
  merchant?: { mer_avatar: string; mer_name: string }
  /** 0 can be used, 1 was used, 2 has expired. */
  status: number
}

/** A document that users may download, as far as the server lets them. */
export interface DocumentRow {
  group_data_id: number
  title: string
  create_time: string
  url: string
}
