/*
 * Describes the lines of carts and orders with their prices, and fills carts and price sums by
 * these patterns. The patterns build on each other, so a change to lineProduct or lineSku also
 * reaches the exported goods.
 */
import type { Cart, CartLine, CartPrices, LineProduct, LineSku } from '../records/cart'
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
/**
 * Here productAttr must be present, while in the cart's own line it is optional.
 */
export const goods = { product: lineProduct, productAttr: lineSku }
export const groupBuy = optional({ active_price: '' })

/**
 * A line without a number counts as one piece, not zero.
 */
const line: Empty<CartLine> = {
  cart_num: 1,
  product_type: 0,
  product: lineProduct,
  productAttr: optional(lineSku),
  ActiveSku: { stock: 0 },
}
/**
 * Lines under fail are read by the same pattern as those under list.
 */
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
