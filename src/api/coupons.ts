import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import type { Coupon } from './records/coupon'
import type { ProductRow } from './records/product'
import type { CouponOffer, GoodsQuery, UserCoupon } from './records/search'

export const couponAllList = (data: Paging & { mer_id?: Id; product?: number; type?: string }) =>
  get<Listed<CouponOffer>>('/api/coupon/getlst', data)
export const companyCouponList = couponAllList
export const couponstore = (merId: Id) => get<Coupon[]>(path`/api/coupon/store/${merId}`)
export const couponproduct = (data: { ids: Id }) => get<Coupon[]>('/api/coupon/product', data)
export const couponUserList = (data: Paging & { statusTag: string }) =>
  get<Listed<UserCoupon>>('/api/coupon/list', data)
export const couponGoodsList = (data: GoodsQuery & { coupon_id: Id }) =>
  get<Listed<ProductRow> & { coupon: Coupon }>('/api/product/spu/coupon_product', data)
export const receivenew = (data: { coupon_ids: string }) => post('/api/coupon/receivenew', data)
export const oneReceive = (couponId: Id) => post(path`/api/coupon/receive/${couponId}`)
