/*
 * Reads orders, refunds, the preview before paying, transfer accounts, carriers and parcel tracks.
 * The patterns for goods, coupons, invoice titles and order products come from neighbouring
 * modules and are nested here, so a change there alters what these readers return. fill walks down
 * the nested patterns, so products inside a refund or a preview are read in the same call.
 */
import type { GroupOrder, Order, OrderPreview, OrderStore, ParcelTrack, TransferAccount } from '../records/order'
import type { Carrier, Refund, Refundable } from '../records/refund'
import type { OrderCounts } from '../records/user'
import { goods, groupBuy } from './cart'
import { orderCoupon } from './coupons'
import { fill, optional, type Empty } from './fill'
import { invoiceTitle } from './invoices'
import { orderProduct } from './orderProducts'
import { balance } from './products'

// What orders and refunds hold where the server says nothing. An amount that is taken off is then none.

const store: Empty<OrderStore> = { mer_name: '', mer_open_receipt: '' }
/**
 * The type of each value decides how a field is read. With false as pattern, 1 and "1" give true
 * and "0" gives false, which as plain text would count as true. With '' as pattern, is_baoyou
 * turns true into '1' and false into ''. A cancel_unix of "1700000000" becomes a number, as its
 * name doesn't mark it as a time. Receipt and presellOrder may be undefined.
 */
export const order: Empty<Order> = {
  status: 0,
  paid: 0,
  is_del: 0,
  activity_type: 0,
  duigong_aduit: 0,
  pay_type: 0,
  cancel_unix: 0,
  is_piliang: 0,
  is_czs: false,
  is_xvni: false,
  refund_status: false,
  group_order_id2: 0,
  order_sn: '',
  create_time: '',
  pay_time: '',
  send_time: '',
  quxiao_reason: '',
  mark: '',
  real_name: '',
  user_phone: '',
  user_address: '',
  delivery_type: '',
  delivery_name: '',
  delivery_id: '',
  duigong_pingzheng: '',
  hetong_url: '',
  pay_price: '',
  total_price: '',
  old_price: '',
  refund_price: '',
  total_shichang_price: '',
  total_youhui_price: '',
  pay_postage: '0.00',
  total_postage: '0.00',
  coupon_price: '0.00',
  discount_price: '0.00',
  integral: 0,
  integral_price: '0.00',
  give_integral: 0,
  total_num: 1,
  is_baoyou: '',
  baoyou_money: '0',
  merchant: store,
  order_extend: [{ key: '', value: '', require: false }],
  gz_list: [{ czs_name: '', company_name: '', qrcode: '', zhanwei_no: '' }],
  orderProduct: [orderProduct],
  receipt: optional({ receipt_info: invoiceTitle, create_time: optional('') }),
  presellOrder: optional(balance),
}
/**
 * Because auto_refund_time begins as 0, it is read as a number: a written date becomes seconds,
 * its timeOf divided by 1000, while "172800" simply becomes 172800. A missing refund_type stays
 * undefined and isn't mistaken for type 0. Pictures sent as one text are split at the commas.
 */
export const refund: Empty<Refund> = {
  refund_order_sn: '',
  create_time: '',
  status_time: '',
  delivery_type: '',
  delivery_id: '',
  refund_type: optional(0),
  status: 0,
  refund_num: 1,
  refund_price: '',
  refund_message: '',
  mark: '',
  fail_message: '',
  auto_refund_time: 0,
  mer_delivery_address: '',
  mer_delivery_user: '',
  phone: '',
  merchant: store,
  pics: [],
  refundProduct: [{ product: orderProduct, send_time: '', is_refund: 0 }],
}
/**
 * There is one entry in order for each store, with its own goods and coupons. The inner order
 * holds the coupon's amount for that store. Entries of list have the fields of goods directly on
 * them, not under cart_info as in an order's products.
 */
const preview: Empty<OrderPreview> = {
  key: '',
  order: [
    {
      mer_name: '',
      is_baoyou: '',
      baoyou_money: '0',
      openReceipt: 0,
      order: { coupon_price: '0.00' },
      coupon: [orderCoupon],
      list: [{ cart_num: 1, product_type: 0, postage_price: '', ...goods, activeSku: groupBuy }],
    },
  ],
  platformCoupon: [orderCoupon],
  usePlatformCouponId: 0,
  openIntegral: false,
  order_price: '',
  total_shichang_price: '',
  total_youhui_price: '',
  order_total_postage: '0.00',
  total_platform_coupon_price: '',
  order_coupon_price: '',
  send_time: '',
  delivery_type: '',
  jiesuan: { total_price: '', vip_price_discount: '', xianshi_discount: '' },
  order_total_integral: 0,
  order_total_integral2: 0,
  order_total_integral_price: '',
  order_total_integral_price2: '0.00',
  order_extend: [{ title: '', value: '', require: false }],
}

/**
 * The order's own id steps in before fill, which would put 0 for a missing group_order_id2. An
 * order with order_id 55 and no group id gets 55. Since ?? only replaces null and undefined, a
 * sent 0 stays 0.
 */
export const readOrder = (record: Order) =>
  fill({ ...record, group_order_id2: record.group_order_id2 ?? record.order_id }, order)
export const readRefund = (record: Refund) => fill(record, refund)
/**
 * The products take the same pattern as those of an order, so code for order lines can show them
 * too.
 */
export const readRefundable = (record: Refundable) => fill(record, { total_refund_price: '', product: [orderProduct] })
export const readPreview = (record: OrderPreview) => fill(record, preview)
const account: Empty<TransferAccount> = {
  duigong_name: '',
  duigong_account: '',
  duigong_bank: '',
  duigong_union: '',
  duigong_shibie: '',
}
const counts: Empty<OrderCounts> = { noPay: 0, noPostage: 0, noDeliver: 0, noComment: 0, shouhou: 0 }
export const readAccount = (record: TransferAccount) => fill(record, account)
export const readCounts = (record: OrderCounts) => fill(record, counts)
/**
 * A value sent as 3 becomes '3', so it has to be compared as text.
 */
export const readCarrier = (record: Carrier) => fill(record, { value: '', label: '' })
export const readGroupOrder = (record: GroupOrder) => fill(record, { pay_price: '', total_price: '', cancel_unix: 0 })
/**
 * A parcel without any news yet has express as [], and a missing order gives blank texts instead
 * of an error.
 */
export const readTrack = (record: ParcelTrack) =>
  fill(record, {
    order: { icon: '', delivery_name: '', delivery_id: '' },
    express: [{ status: '', time: '' }],
  })
