import type { Listed } from '@/services/request'
import type { MerchantRow } from './company'
import type { Coupon } from './coupon'
import type { OrderCoupon } from './order'
import type { FairRow, Post } from './post'
import type { Product, ProductRow } from './product'
import type { PurchaseList } from './purchase'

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
