import type { Id } from '@/services/request'
import type { Product, ProductStore } from './product'
import type { GroupBuyRow } from './store'

/** To what a list of flash sales or group buys is narrowed. */
export interface DealFilter {
  keyword?: string
  store_category_id?: Id
  mer_id?: Id
}

/** A part of the day in which flash sales run. */
export interface FlashSaleRound {
  /** Times of the clock, such as "10:00". */
  start_time: string
  end_time: string
  /** Its end, in seconds. */
  stop: number
  /** 1 while it runs. */
  pc_status: number
}

/** Goods that cost less for some days. */
export interface DiscountRow extends Pick<Product, 'product_id' | 'product_type' | 'store_name'> {
  product: Pick<Product, 'image' | 'price' | 'product_prefer'>
}

/** Goods that carry a label. */
export interface LabelledRow extends Pick<
  Product,
  'product_id' | 'product_type' | 'store_name' | 'store_info' | 'price'
> {
  product: Pick<Product, 'image' | 'is_yijia' | 'is_discount' | 'product_prefer'>
}

/** Goods that cost less for a team of buyers. */
export interface GroupOffer extends GroupBuyRow {
  product_id: number
  /** The same as `buying_num`. */
  buying_count_num: number
  product: GroupBuyRow['product'] & Pick<Product, 'price'>
}

/** Buyers who wait for others, and what they buy. */
export interface Team {
  group_buying_id: number
  product_group_id: number
  product_id: number
  /** How many members it needs, and how many it has. */
  buying_count_num: number
  yet_buying_num: number
  /** In seconds. */
  end_time: number
  groupUser: { avatar: string }[]
  /** The signed-in user, if they are in it. */
  self?: { uid: number } | null
  /** How much they have bought of it. */
  buyed_num: number
  productGroup: { pay_count: number; once_pay_count: number }
  /** At the team's price. */
  product: Product & { merchant?: Pick<ProductStore, 'mer_id' | 'service_phone'> }
}
