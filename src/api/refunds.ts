import { get, type Id, type Listed, path, post } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readRefund, readRefundable } from './readers/orders'
import type { OrderFilter } from './records/order'
import type { Carrier, Refund, Refundable, RefundRequest, ReturnParcel } from './records/refund'

export const getRefundGoods = (data: { ids: string; type: string }, orderId: Id) =>
  get<Refundable>(path`/api/refund/product/${orderId}`, data).then(taking(readRefundable))
export const refundApply = (data: RefundRequest, orderId: Id) => post(path`/api/refund/apply/${orderId}`, data)
export const orderRefundList = (data: OrderFilter) =>
  get<Listed<Refund>>('/api/refund/list', data).then(takingList(readRefund))
export const refundDetail = (refundOrderId: Id, isLoading?: boolean) =>
  get<Refund>(path`/api/refund/detail/${refundOrderId}`, undefined, isLoading).then(taking(readRefund))
export const refundCancel = (refundOrderId: Id) => post(path`/api/refund/cancel/${refundOrderId}`, {})
export const expressList = () => get<Carrier[]>('/api/common/express')
export const submitExpress = (data: ReturnParcel, refundOrderId: Id) =>
  post(path`/api/refund/back_goods/${refundOrderId}`, data)
