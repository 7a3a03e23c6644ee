import type { LineProduct, LineSku } from '../records/cart'
import type { FairOfOrder, Order, OrderPreview, OrderProduct, OrderStore, ParcelTrack } from '../records/order'
import type { Refund, Refundable } from '../records/refund'
import { fill, type Empty } from './fill'

// What orders and refunds hold where the server says nothing. An amount that is taken off is then none.

const store: Empty<OrderStore> = { mer_name: '', mer_open_receipt: '' }
const goods: { product: Empty<LineProduct>; productAttr: Empty<LineSku> } = {
  product: { type: 0, image: '', store_name: '', unit_name: '', price: '', guaranteeTemplate: [] },
  productAttr: { sku: '', image: '', price: '', ot_price: '', org_price: '', shichang_price: '' },
}
const fair: Empty<FairOfOrder> = {
  zhanhui_name: '',
  zhanhui_name_en: '',
  kz_start_time: '',
  kz_end_time: '',
  zgmc: '',
  zgdz: '',
  zbdw: '',
  zwlx: '',
}
const product: Empty<OrderProduct> = {
  product_type: 0,
  product_num: 1,
  refund_num: 0,
  is_refund: 0,
  sys_labels: '',
  svg_id: '',
  send_time: '',
  guaranteeTemplate: [],
  refundOrder: [{ refund_message: '' }],
  cart_info: goods,
}
const order: Empty<Order> = {
  status: 0,
  paid: 0,
  is_del: 0,
  activity_type: 0,
  duigong_aduit: 0,
  pay_type: 0,
  cancel_unix: 0,
  is_piliang: 0,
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
  baoyou_money: '',
  merchant: store,
  order_extend: [{ key: '', value: '' }],
  gz_list: [{ czs_name: '', company_name: '', qrcode: '', zhanwei_no: '' }],
  orderProduct: [product],
}
const refund: Empty<Refund> = {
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
  refundProduct: [{ product, send_time: '', is_refund: 0 }],
}
const preview: Empty<OrderPreview> = {
  order: [
    {
      mer_name: '',
      is_baoyou: '',
      baoyou_money: '',
      openReceipt: 0,
      order: { coupon_price: '0.00' },
      coupon: [],
      list: [{ cart_num: 1, product_type: 0, postage_price: '', ...goods }],
    },
  ],
  platformCoupon: [],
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
  order_extend: [{ title: '', value: '' }],
}

/** What belongs to some orders only is filled where it is there. */
function readProduct(line: OrderProduct): OrderProduct {
  return { ...line, zh_data: line.zh_data ? fill(line.zh_data, fair) : undefined }
}
export function readOrder(record: Order): Order {
  const { orderProduct, receipt, presellOrder, ...filled } = fill(record, order)
  const balance = { pay_price: '', final_start_time: '', final_end_time: '' }
  return {
    ...filled,
    orderProduct: orderProduct.map(readProduct),
    receipt: receipt ? fill(receipt, { receipt_info: { receipt_title: '' } }) : undefined,
    presellOrder: presellOrder ? fill(presellOrder, balance) : undefined,
  }
}
export const readRefund = (record: Refund) => fill(record, refund)
export const readRefundable = (record: Refundable) => fill(record, { total_refund_price: '', product: [product] })
export const readPreview = (record: OrderPreview) => fill(record, preview)
export const readTrack = (record: ParcelTrack) =>
  fill(record, {
    order: { icon: '', delivery_name: '', delivery_id: '' },
    express: [{ status: '', time: '' }],
  })
