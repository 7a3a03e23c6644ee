import type { OrderProduct, OrderStore } from './order'

/**
 * The steps of a refund: 0 the seller decides, 1 the buyer sends the goods back, 2 the seller receives them, 3 done,
 * -1 refused, -2 withdrawn. A refund without return goes from 0 to the end.
 */
export type RefundStatus = 0 | 1 | 2 | 3 | -1 | -2

export interface Refund {
  refund_order_id: number
  refund_order_sn: string
  order_id: number
  mer_id: number
  merchant: OrderStore
  /** 1 refund only, 2 return and refund. Not every answer tells. */
  refund_type?: number
  status: RefundStatus
  refund_num: number
  refund_price: string
  refund_message: string
  /** The buyer's note and pictures. */
  mark: string
  pics: string[]
  create_time: string
  /** When it ended. */
  status_time: string
  /** Why the seller refused. */
  fail_message: string
  /** When the server takes the present step by itself, in seconds. */
  auto_refund_time: number
  /** Where the goods go back to. */
  mer_delivery_address: string
  mer_delivery_user: string
  phone: string
  /** The carrier and number of the parcel that goes back. */
  delivery_type: string
  delivery_id: string
  refundProduct: { product: OrderProduct; send_time: string; is_refund: number }[]
}

/** What may be refunded of an order. */
export interface Refundable {
  total_refund_price: string
  product: OrderProduct[]
}

export interface Carrier {
  value: string
  label: string
}

export interface RefundRequest {
  type: string
  /** "1" refund only, "2" return and refund. */
  refund_type: string
  num: number
  /** The order products, joined by commas. */
  ids: string
  refund_message?: string
  mark: string
  refund_price: string
  pics: string[]
}

/** The parcel that brings goods back. */
export interface ReturnParcel extends Record<
  'delivery_type' | 'delivery_id' | 'delivery_phone' | 'delivery_mark',
  string
> {
  delivery_pics: string[]
}
