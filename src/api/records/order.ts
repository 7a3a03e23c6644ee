import type { Id } from '@/services/request'
import type { Address } from './address'
import type { LineGroupBuy, LineProduct, LineSku } from './cart'
import type { Coupon } from './coupon'
import type { InvoiceTitle, OrderInvoice } from './invoice'
import type { Guarantee } from './product'
import type { PaymentConfig } from './wallet'

/** A coupon of the user, as an order may use it. */
export interface OrderCoupon {
  coupon_user_id: number
  /** 0 for the platform. */
  mer_id: number
  coupon_title: string
  coupon_price: string
  use_min_price: string
  start_time: string
  end_time: string
  coupon: Pick<Coupon, 'type'>
  /** Applied in this preview. */
  checked: boolean
  /** The order doesn't reach its least amount. */
  disabled: boolean
}

/** Which coupons an order uses, by store; "0" is the platform. A store that isn't named gets the best one. */
export type CouponChoice = Record<string, number | number[]>

export interface PreviewLine {
  cart_num: number
  product_type: number
  /** The freight that this line adds. */
  postage_price: string
  product: LineProduct
  productAttr: LineSku
  activeSku?: LineGroupBuy
}

export interface PreviewStore {
  mer_id: number
  mer_name: string
  /** Its coupons for this order. */
  coupon: OrderCoupon[]
  /** What they save. */
  order: { coupon_price: string }
  /** "1": the store ships free above `baoyou_money`. */
  is_baoyou: string
  baoyou_money: string
  /** 1: the store issues invoices. */
  openReceipt: number
  list: PreviewLine[]
}

/** A question that the buyer of tickets or services answers. */
export interface ExtensionField {
  title: string
  require: boolean
  value: string
}

/** An order with its price, before it is made. Money is a text with two decimals. */
export interface OrderPreview {
  /** Goes back with the order: it is made as it was previewed under this key. */
  key: string
  order: PreviewStore[]
  platformCoupon: OrderCoupon[]
  /** 0 without one. */
  usePlatformCouponId: number
  total_platform_coupon_price: string
  /** The amount to pay. */
  order_price: string
  /** By market prices, and what the stores' own prices save against them. */
  total_shichang_price: string
  total_youhui_price: string
  order_total_postage: string
  order_coupon_price: string
  jiesuan: { total_price: string; vip_price_discount: string; xianshi_discount: string }
  /** Points may be used. */
  openIntegral: boolean
  /** The points used, and their value. */
  order_total_integral: number
  order_total_integral_price: string
  /** The points held, and the most that they could save. */
  order_total_integral2: number
  order_total_integral_price2: string
  send_time: string
  delivery_type: string
  order_extend: ExtensionField[]
}

/** Which orders or refunds a list shows. */
export interface OrderFilter {
  page?: number
  limit?: number
  /** The tab; refunds have a type instead. */
  status?: string
  type?: number
  keyword?: string
}

/** What an order is previewed with. */
export interface PreviewRequest {
  cart_id: Id[]
  address_id?: number | ''
  use_coupon?: CouponChoice
  use_integral?: boolean
  takes?: number[]
}

/** What ordercreate takes. */
export interface OrderRequest<Question = ExtensionField> extends Omit<PreviewRequest, 'takes'> {
  key: string
  order_type?: string
  pay_type?: string
  /** The buyer's remark for each store. */
  mark?: Record<string, string>
  /** The invoice title for each store that shall issue an invoice. */
  receipt_data?: Record<string, InvoiceTitle>
  extend?: Question[]
  /** Those who come, for a ticket that admits several. */
  form3?: { name?: string; companyName?: string }[]
  post?: Address | ''
  /** Whose link has led here. */
  spread_uid?: string
}

/** A payment through a provider, or the receipt of a transfer. */
export type PaymentRequest = { type: string; return_url: string } | { type: 'duigong'; duigong_pingzheng: string }

export interface CreatedOrder {
  /** `order_id` is the combined order, `order_id2` the first store's order in it. */
  result: { order_id: number; order_id2: number }
}

/** All that is paid in one go: one order for every store. */
export interface GroupOrder {
  group_order_id: number
  pay_price: string
  total_price: string
  /** When it closes unpaid, in seconds. */
  cancel_unix: number
}

/** The answer to a payment. A balance payment is done when `status` is "success"; the others need the provider. */
export interface PayReply {
  status: string
  result: { order_id: number; config?: PaymentConfig; pay_key?: string }
}

export interface OrderStore {
  mer_id: number
  mer_name: string
  /** "1": the store issues invoices. */
  mer_open_receipt: string
}

/** The fair or conference to which a ticket or stand belongs. */
export interface FairOfOrder {
  zhanhui_name: string
  zhanhui_name_en: string
  kz_start_time: string
  kz_end_time: string
  /** The hall and its address. */
  zgmc: string
  zgdz: string
  latitude: number
  longitude: number
  /** Square metres, and how many exhibitors are expected. */
  zhmj: number
  zwsl: number
  /** JSON text of the organisers: a list of `linker`, `phone`, `company`. */
  zbdw: string
  /** JSON text of the kinds of stands: a list of `title1`, `title2` and `wpqd`, a list of `value`. */
  zwlx: string
}

export interface OrderProduct {
  order_id: number
  order_product_id: number
  product_id: number
  /** 0 ordinary, 1 flash sale, 2 presale, 4 group buy. */
  product_type: number
  product_num: number
  /** The SKU's key. */
  product_sku: string
  /** "16" a conference ticket, "17" a ticket or stand of a fair. */
  sys_labels: string
  /** The stand on the floor plan; contains "menpiao" for a visitor ticket. */
  svg_id: string
  isMenpiao: boolean
  czs_id: number
  /** The group buy's team. */
  activity_id: number
  send_time: string
  guaranteeTemplate: Guarantee[]
  zh_data?: FairOfOrder
  cart_info: { product: LineProduct; productAttr: LineSku; activeSku?: LineGroupBuy }
  /** How many pieces may still be refunded. */
  refund_num: number
  /** 0 none, 1 under way, 2 in part, 3 all of it. */
  is_refund: number
  /** The latest first. */
  refundOrder: { refund_order_id: number; refund_type: number; status: number; refund_message: string }[]
}

/** Admits one person. */
export interface Pass {
  /** The holder. */
  czs_name: string
  company_name: string
  qrcode: string
  /** The stand, empty for a visitor. */
  zhanwei_no: string
}

/** One store's part of what was ordered. Money is a text with two decimals. */
export interface Order {
  order_id: number
  /** What is paid and cancelled together. */
  group_order_id: number
  /** The order's own id once more. */
  group_order_id2: number
  order_sn: string
  mer_id: number
  merchant: OrderStore
  /**
   * 0 to be shipped, 1 shipped, 2 received, 3 reviewed, -1 refunded, 9 the team isn't complete, 10 the balance of a
   * presale is open, 11 it was not paid in time.
   */
  status: number
  /** 0 no, 1 yes, 2 a transfer is under review. */
  paid: number
  /** 1: cancelled. */
  is_del: number
  /** Until when it can be paid, a transfer is reviewed, or goods can be returned, in seconds. */
  cancel_unix: number
  create_time: string
  pay_time: string
  /** 0 balance, 1 WeChat Pay, 4 Alipay, 10 transfer. */
  pay_type: number
  quxiao_reason: string
  mark: string
  real_name: string
  user_phone: string
  user_address: string
  /** Nothing is shipped. */
  is_xvni: boolean
  /** "3": nothing is shipped. */
  delivery_type: string
  delivery_name: string
  delivery_id: string
  send_time: string
  /** 2 a presale. */
  activity_type: number
  /** The balance of a presale and when it can be paid. */
  presellOrder?: { pay_price: string; final_start_time: string; final_end_time: string }
  /** 2: the transfer was rejected. */
  duigong_aduit: number
  /** The transfer's receipts, joined by commas. */
  duigong_pingzheng: string
  order_extend: { key: string; value: string; require: boolean }[]
  receipt?: OrderInvoice
  /** A contract to download, empty without one. */
  hetong_url: string
  gz_list: Pass[]
  /** An exhibitor's order, for which further passes can be had; 0 until somebody has asked for them. */
  is_czs: boolean
  is_piliang: number
  total_num: number
  /** The amount to pay, or paid. */
  pay_price: string
  total_price: string
  old_price: string
  total_shichang_price: string
  total_youhui_price: string
  pay_postage: string
  total_postage: string
  coupon_price: string
  /** Saved as a member or by a limited-time offer. */
  discount_price: string
  integral: number
  integral_price: string
  /** The points that it brings. */
  give_integral: number
  is_baoyou: string
  baoyou_money: string
  /** Goods of it may be refunded. */
  refund_status: boolean
  refund_price: string
  orderProduct: OrderProduct[]
}

/** The account that takes corporate transfers. */
export interface TransferAccount {
  duigong_name: string
  duigong_account: string
  duigong_bank: string
  duigong_union: string
  /** Tells the transfer's order. */
  duigong_shibie: string
}

/** A parcel's way, the latest event first. */
export interface ParcelTrack {
  order: { icon: string; delivery_name: string; delivery_id: string }
  express: { status: string; time: string }[]
}
