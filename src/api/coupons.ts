/*
 * Lists coupons, finds the goods a coupon covers and claims coupons for the user. Replies pass
 * through one of three coupon readers according to their row type, and goods rows through
 * readProductRow. Claims go out by post, with no reader.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { readCoupon, readCouponOffer, readUserCoupon } from './readers/coupons'
import { taking, takingList, takingRows } from './readers/fill'
import { readProductRow } from './readers/products'
import type { Coupon } from './records/coupon'
import type { ProductRow } from './records/product'
import type { CouponOffer, GoodsQuery, UserCoupon } from './records/search'

export const couponAllList = (data: Paging & { mer_id?: Id; product?: number; type?: string }) =>
  get<Listed<CouponOffer>>('/api/coupon/getlst', data).then(takingList(readCouponOffer))
export const companyCouponList = couponAllList
/**
 * Selects by store id in the address; couponproduct sends ids as data instead. Both yield rows
 * read by readCoupon.
 */
export const couponstore = (merId: Id) => get<Coupon[]>(path`/api/coupon/store/${merId}`).then(takingRows(readCoupon))
export const couponproduct = (data: { ids: Id }) =>
  get<Coupon[]>('/api/coupon/product', data).then(takingRows(readCoupon))
export const couponUserList = (data: Paging & { statusTag: string }) =>
  get<Listed<UserCoupon>>('/api/coupon/list', data).then(takingList(readUserCoupon))
/**
 * Two steps are needed because the reply holds goods rows and a coupon beside them. The first
 * reads the rows; the second keeps that result through the spread and replaces coupon. readCoupon
 * is called without a prior check, so it receives whatever stands there.
 */
export const couponGoodsList = (data: GoodsQuery & { coupon_id: Id }) =>
  get<Listed<ProductRow> & { coupon: Coupon }>('/api/product/spu/coupon_product', data)
    .then(takingList(readProductRow))
    .then(taking((found) => ({ ...found, coupon: readCoupon(found.coupon) })))
/**
 * Takes the ids as one string in the body, while oneReceive puts a single id into the address.
 */
export const receivenew = (data: { coupon_ids: string }) => post('/api/coupon/receivenew', data)
export const oneReceive = (couponId: Id) => post(path`/api/coupon/receive/${couponId}`)
