import type { Coupon } from '../records/coupon'
import type { OrderCoupon } from '../records/order'
import type { CouponOffer, UserCoupon } from '../records/search'
import { fill, optional, saidOf, type Empty } from './fill'

// What coupons hold where the server says nothing. Without a least amount they are good for any.

const coupon: Empty<Coupon> = { type: 0, title: '', coupon_price: '', use_min_price: '0', coupon_time: 0, issue: 0 }
const goods = { product_type: 0, image: '', store_name: '', price: '', is_yijia: 0 }
const offer: Empty<CouponOffer> = { ...coupon, ProductLst: [goods] }
const owned = {
  coupon_title: '',
  coupon_price: '',
  use_min_price: '0',
  start_time: '',
  end_time: '',
  coupon: { type: 0 },
}
export const orderCoupon: Empty<OrderCoupon> = { ...owned, checked: false, disabled: false }
const userCoupon: Empty<UserCoupon> = { ...owned, merchant: optional({ mer_avatar: '', mer_name: '' }), status: 0 }

/** Servers tell with a flag whether the user has received it, or with the record of that. */
const withFlag = <Row extends Coupon>(row: Row): Row => {
  const issue: unknown = row?.issue
  return typeof issue === 'object' ? { ...row, issue: Number(saidOf(issue).length > 0) } : row
}
export const readCoupon = (record: Coupon) => fill(withFlag(record), coupon)
export const readCouponOffer = (record: CouponOffer) => fill(withFlag(record), offer)
export const readUserCoupon = (record: UserCoupon) => fill(record, userCoupon)
