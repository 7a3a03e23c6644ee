import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import type { Coupon } from './records/coupon'
import type { ProductRow } from './records/product'
import type { CouponOffer, UserCoupon } from './records/search'

export const couponAllList = (data?: Params, isLoading?: boolean) =>
  get<Listed<CouponOffer>>('/api/coupon/getlst', data, isLoading)
export const companyCouponList = couponAllList
export const couponstore = (merId: Id) => get<Coupon[]>(path`/api/coupon/store/${merId}`)
export const couponproduct = (data?: Params) => get<Coupon[]>('/api/coupon/product', data)
export const couponUserList = (data?: Params) => get<Listed<UserCoupon>>('/api/coupon/list', data)
export const couponGoodsList = (data?: Params) =>
  get<Listed<ProductRow> & { coupon: Coupon }>('/api/product/spu/coupon_product', data)
export const receivenew = (data: { coupon_ids: string }) => post('/api/coupon/receivenew', data)
export const oneReceive = (couponId: Id) => post(path`/api/coupon/receive/${couponId}`)
