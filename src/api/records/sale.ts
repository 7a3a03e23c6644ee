import type { Paging } from '@/services/request'
import type { Order, OrderProduct } from './order'
import type { Refund } from './refund'

// A store's orders, as its owner sees them. Money is a text with two decimals.

export type SoldProduct = Pick<
  OrderProduct,
  'order_product_id' | 'product_type' | 'product_num' | 'refund_num' | 'is_refund' | 'cart_info'
>

/** Which orders or refunds a list shows. */
export interface SaleFilter extends Paging {
  store_name: string
  /** The tab. */
  status: string
  keyword: string
  is_verify?: number
}

type Known =
  | ('order_id' | 'order_sn' | 'create_time' | 'status' | 'paid' | 'is_del' | 'activity_type')
  | ('pay_type' | 'pay_time' | 'pay_price' | 'total_price' | 'old_price' | 'pay_postage' | 'total_num')
  | ('coupon_price' | 'integral' | 'integral_price' | 'discount_price' | 'give_integral')
  | ('real_name' | 'user_phone' | 'user_address' | 'delivery_type' | 'delivery_name' | 'delivery_id')

export interface Sale extends Pick<Order, Known> {
  /** 1: it is verified instead of shipped. */
  order_type: number
  /** 1: nothing of it can be put into a parcel. */
  is_virtual: number
  /** Above 0 while a refund is under way. */
  refunding: number
  /** The store's own note. */
  remark: string
  /** Set once the store has changed the price, and the goods' amount since. */
  is_change: number
  change_price: string
  /** The pictures that prove a transfer. */
  duigong_pingzheng: string[]
  user?: { nickname: string }
  orderProduct: SoldProduct[]
}

type KnownOfRefund =
  | ('refund_order_id' | 'refund_order_sn' | 'create_time' | 'status')
  | ('refund_price' | 'refund_num' | 'refund_message' | 'mark' | 'pics')

export interface RefundClaim extends Pick<Refund, KnownOfRefund> {
  /** The store's own note. */
  mer_mark: string
  refundProduct: { refund_num: number; product: SoldProduct }[]
}

/** What is asked for, beside what was paid. */
export interface RefundReview {
  /** 2: the goods come back. */
  refund_type: number
  total_price: string
  total_postage: string
  total_num: number
  refund_price: string
  refund_num: number
}

/** What the store decides, and where the goods come back to. */
export interface RefundDecision extends Partial<
  Record<'mer_delivery_user' | 'mer_delivery_address' | 'phone', string>
> {
  /** 1 agrees, -1 refuses. */
  status: number
  /** Why it refuses. */
  fail_message: string
}

/** Whether the money of a corporate transfer has come: "1" yes, "2" no. */
export interface TransferAudit {
  duigong_aduit: string
  remark: string
}

/** How many orders stand at each step, by the keys of the tabs. */
export interface SaleCounts {
  unpaid: number
  verify: number
  duigong: number
  unshipped: number
  untake: number
  unevaluate: number
  complete: number
  refunding: number
  refund: number
}

export interface DeliveryConfig {
  /** 1: electronic waybills. */
  tarvo_serve_dump: number
  /** 1: delivery within the city. */
  delivery_status: number
}

/** A waybill that the carrier prints. */
export interface Waybill {
  temp_id: string
  title: string
  /** What it looks like. */
  pic: string
}

export interface Shipment {
  /** 1 carrier, 2 the store's own people, 3 nothing to carry, 4 electronic waybill, 5 within the city. */
  delivery_type: number
  remark?: string
  is_split: number
  split: { id: number; num: number }[]
  delivery_name?: string
  delivery_id?: string
  from_name?: string
  from_tel?: string
  from_addr?: string
  temp_id?: string
  station_id?: string
  cargo_weight?: string
  mark?: string
}
