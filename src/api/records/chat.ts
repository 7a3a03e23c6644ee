import type { Merchant } from './company'
import type { Order, OrderProduct } from './order'
import type { Product } from './product'
import type { Refund } from './refund'
import type { User } from './user'

/**
 * 1 text, 2 emoji, 3 picture, 100 a message was taken back. The others are cards: 4 product, 5 order, 6 refund,
 * 7 presale, 8 group buy, 10 flash sale, 11 trade fair, 12 invoice application.
 */
export type MessageKind = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 10 | 11 | 12 | 100

type PricedProduct = Pick<Product, 'image' | 'store_name' | 'price'> & Partial<Pick<Product, 'is_yijia'>>

export interface PresaleCard {
  product_presell_id: number
  price: string
  store_name: string
  product: Pick<Product, 'image'>
}

export interface FairCard {
  product_id: number
  zhanhui_name: string
  product: Pick<Product, 'slider_image'>
}

export interface InvoiceCard {
  order_receipt_id: number
  storeOrder: {
    order_sn: string
    orderProduct: (Pick<OrderProduct, 'product_num' | 'cart_info'> & { product_price: string })[]
  }
}

/** What a card stands for; the server fills in the one that belongs to the message. */
export interface CardRecords {
  product?: PricedProduct & Pick<Product, 'product_id' | 'product_type'>
  orderInfo?: Pick<Order, 'order_id' | 'order_sn' | 'mer_id' | 'total_num' | 'pay_price' | 'orderProduct'>
  refundOrder?: Pick<Refund, 'refund_order_id' | 'refund_order_sn' | 'refund_num' | 'refund_price' | 'refundProduct'>
  presell?: PresaleCard
  productGroup?: { product_group_id: number; product: PricedProduct }
  productSeckill?: { product_id: number; product: PricedProduct }
  productZh?: FairCard
  StoreOrderReceipt?: InvoiceCard
}

export interface ChatMessage extends CardRecords {
  service_log_id: number
  /** The text, the emoji's name, the picture's address, or the id of what the card or the notice is about. */
  msn: string | number
  msn_type: MessageKind
  /** 0 the user, 1 the customer service of the store or the platform. */
  send_type: 0 | 1
  /** In seconds. */
  send_time: number
  create_time: string
  user?: Pick<User, 'uid' | 'avatar'>
  service?: { avatar: string }
}

/** An entry of the list of conversations. */
export interface ChatEntry {
  /** The store, 0 for the platform. */
  mer_id: number
  merchant?: Pick<Merchant, 'mer_avatar' | 'mer_name'>
  user?: Pick<User, 'uid' | 'avatar' | 'nickname'>
  last?: Pick<ChatMessage, 'msn' | 'msn_type' | 'create_time'>
  /** Unread messages. */
  num: number
}

/** The other side of a chat, as the user sees it. */
export type ChatStore = Partial<Pick<Merchant, 'mer_id' | 'mer_name' | 'mer_avatar' | 'service_phone'>>

/** A notice of the server to one user. */
export interface SystemNotice {
  msg_id: number
  title: string
  content: string
  create_time: string
  is_read: 0 | 1
  /** An in-app page to open, empty without one. */
  url: string
}

/** What a user has told the platform, with its answer. */
export interface Feedback {
  content: string
  images: string[]
  reply: string
}
