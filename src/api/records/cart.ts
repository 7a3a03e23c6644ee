import type { Id } from '@/services/request'
import type { Product, Sku } from './product'

/** A product as carts and orders show it. Money is a text with two decimals. */
export interface LineProduct extends Pick<
  Product,
  'type' | 'image' | 'store_name' | 'unit_name' | 'once_min_count' | 'once_max_count' | 'guaranteeTemplate'
> {
  /** What one piece costs this buyer. */
  price: string
  /** How and when it is sent; not every list tells. */
  send_info?: Product['send_info']
}

/** The chosen variant of a line. */
export interface LineSku extends Pick<Sku, 'sku' | 'image'> {
  /** What one piece costs this buyer. */
  price: string
  /** The market price; where an answer has no `price`, what one piece costs. */
  ot_price: string
  /** The price before discounts. */
  org_price: string
  /** The market price, "0.00" without one. */
  shichang_price: string
}

/** The group buy by which a line is bought. */
export interface LineGroupBuy {
  active_price: string
  product_group_id: number
}

export interface CartLine {
  cart_id: number
  cart_num: number
  product_id: number
  product_type: number
  product: LineProduct
  productAttr?: LineSku
  ActiveSku: { stock: number }
}

/** The lines of one store. */
export interface CartStore {
  mer_id: number
  mer_name: string
  /** How many coupons it has to claim. */
  hasCoupon: number
  list: CartLine[]
}

export interface Cart {
  list: CartStore[]
  /** What can't be bought any more. */
  fail: CartLine[]
}

/** What the selected lines cost. */
export interface CartPrices {
  total_price: string
  xianshi_discount: string
  vip_price_discount: string
  platform_coupon_price: string
  merchant_coupon_price: string
  final_price: string
}

/** Goods on their way into the cart, or into an order of their own. */
export interface CartAddition {
  product_id: Id
  /** The key of the chosen variant. */
  product_attr_unique: string
  cart_num: number
  product_type: Id
  /** 1: ordered at once, and never seen in the cart. */
  is_new: number
  /** The team that is joined. */
  group_buying_id?: Id
  /** Whose link has led here. */
  spread_uid?: Id
}

/** The lines that are priced, joined by commas; the rest is left to the server. */
export interface CartPriceRequest extends Record<'address_id' | 'takes' | 'use_coupon' | 'use_integral', ''> {
  cart_id: string
}
