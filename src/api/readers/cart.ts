import type { Cart, CartLine, CartPrices, LineProduct, LineSku } from '../records/cart'
import type { FairOfOrder, OrderProduct } from '../records/order'
import { fill, optional, type Empty } from './fill'
import { guarantee, sending } from './products'

// What the lines of carts and orders hold where the server says nothing.

const lineProduct: Empty<LineProduct> = {
  type: 0,
  image: '',
  store_name: '',
  unit_name: '',
  price: '',
  once_min_count: 0,
  once_max_count: 0,
  guaranteeTemplate: [guarantee],
  send_info: optional(sending),
}
const lineSku: Empty<LineSku> = {
  sku: '',
  image: '',
  price: '',
  ot_price: '',
  org_price: '',
  shichang_price: '',
}
export const goods = { product: lineProduct, productAttr: lineSku }
export const groupBuy = optional({ active_price: '' })

const fair: Empty<FairOfOrder> = {
  zhanhui_name: '',
  zhanhui_name_en: '',
  kz_start_time: '',
  kz_end_time: '',
  zgmc: '',
  zgdz: '',
  latitude: 0,
  longitude: 0,
  zhmj: 0,
  zwsl: 0,
  zbdw: '',
  zwlx: '',
}
export const orderProduct: Empty<OrderProduct> = {
  product_type: 0,
  product_num: 1,
  product_sku: '',
  isMenpiao: false,
  refund_num: 0,
  is_refund: 0,
  sys_labels: '',
  svg_id: '',
  send_time: '',
  guaranteeTemplate: [guarantee],
  refundOrder: [{ refund_type: 0, status: 0, refund_message: '' }],
  cart_info: { ...goods, activeSku: groupBuy },
  zh_data: optional(fair),
}

const line: Empty<CartLine> = {
  cart_num: 1,
  product_type: 0,
  product: lineProduct,
  productAttr: optional(lineSku),
  ActiveSku: { stock: 0 },
}
const cart: Empty<Cart> = { list: [{ mer_name: '', hasCoupon: 0, list: [line] }], fail: [line] }
const prices: Empty<CartPrices> = {
  total_price: '0.00',
  xianshi_discount: '0.00',
  vip_price_discount: '0.00',
  platform_coupon_price: '0.00',
  merchant_coupon_price: '0.00',
  final_price: '0.00',
}
export const readCart = (record: Cart) => fill(record, cart)
export const readPrices = (record: CartPrices) => fill(record, prices)
