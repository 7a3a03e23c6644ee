/*
 * Calls for a buyer's refunds: what can be returned, the request, the list, one refund, its
 * withdrawal and the parcel sent back. Replies with records pass through a reader before the
 * caller gets them, and the posts answer as they are. namingCarrier is a further step for such a
 * chain, which turns a carrier's code into a name with the help of expressList.
 */
import { get, type Id, type Listed, path, post, type Reply, withoutWord } from '@/services/request'
import { identified, taking, takingList, takingRows } from './readers/fill'
import { readCarrier, readRefund, readRefundable } from './readers/orders'
import type { OrderFilter } from './records/order'
import type { Carrier, Refund, Refundable, RefundRequest, ReturnParcel } from './records/refund'

export const getRefundGoods = (data: { ids: string; type: string }, orderId: Id) =>
  get<Refundable>(path`/api/refund/product/${orderId}`, data).then(taking(readRefundable))
export const refundApply = (data: RefundRequest, orderId: Id) => post(path`/api/refund/apply/${orderId}`, data)
export const orderRefundList = (data: OrderFilter) =>
  get<Listed<Refund>>('/api/refund/list', data).then(takingList(readRefund))
export const refundDetail = (refundOrderId: Id) =>
  get<Refund>(path`/api/refund/detail/${refundOrderId}`)
    .then(identified({ refund_order_id: refundOrderId }))
    .then(taking(readRefund))
export const refundCancel = (refundOrderId: Id) => post(path`/api/refund/cancel/${refundOrderId}`, {})
export const expressList = () => get<Carrier[]>('/api/common/express').then(takingRows(readCarrier))
/**
 * ASCII letters, digits, "_" and "-" make a code, so "shunfeng" is looked up, while "顺丰速运" or an
 * empty name costs no request.
 */
const isCode = (carrier: string) => /^[\w-]+$/.test(carrier)
/** A store tells the carrier by its code, which some servers give back in place of the name. */
export const namingCarrier =
  <Data>(parcelIn: (data: Data) => { delivery_name: string }) =>
  async (reply: Reply<Data>): Promise<Reply<Data>> => {
    const parcel = reply.data && parcelIn(reply.data)
    if (!parcel || !isCode(parcel.delivery_name)) return reply
    // When the carriers cannot be read, the code stays as the name, and the order still arrives.
    const carriers = await withoutWord(expressList).catch(() => undefined)
    parcel.delivery_name =
      carriers?.data.find(({ value }) => value === parcel.delivery_name)?.label ?? parcel.delivery_name
    return reply
  }
export const submitExpress = (data: ReturnParcel, refundOrderId: Id) =>
  post(path`/api/refund/back_goods/${refundOrderId}`, data)
