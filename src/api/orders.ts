/*
 * Takes an order from its preview through creation and payment to delivery, and also covers
 * cancelling, deleting and payment by transfer. ordercheck returns the preview and ordercreate
 * posts the order; the payment calls need an order id for their path, so they come after creation.
 * Answers with a reader pass through it before the caller sees them, and those that name a carrier
 * do so after reading.
 */
import { get, type Id, type Listed, type Paging, path, post, postToRead } from '@/services/request'
import { identified, taking, takingList } from './readers/fill'
import { readAccount, readCounts, readGroupOrder, readOrder, readPreview, readTrack } from './readers/orders'
import type { FormQuestion } from './records/form'
import type {
  CreatedOrder,
  ExtensionField,
  GroupOrder,
  Order,
  OrderFilter,
  OrderPreview,
  OrderRequest,
  ParcelTrack,
  PaymentRequest,
  PayReply,
  PreviewRequest,
  TransferAccount,
} from './records/order'
import type { OrderCounts } from './records/user'
import { namingCarrier } from './refunds'

export const ordercheck = (data: PreviewRequest) =>
  postToRead<OrderPreview>('/api/v2/order/check', data).then(taking(readPreview))
/**
 * `price` is a string, so an amount held as a number must be converted before the call.
 */
export const orderCouponsList = (data: { cart_id: Id[]; price: string }) => post('/api/v2/order/getOrderCoupons', data)
export const ordercreate = (data: OrderRequest<ExtensionField | FormQuestion>) =>
  post<CreatedOrder>('/api/v2/order/create', data)
export const orderlist = (data: OrderFilter) => get<Listed<Order>>('/api/order/list', data).then(takingList(readOrder))
export const groupOrderList = (data: Paging) => get('/api/order/group_order_list', data)
export const ordernumber = () => get<OrderCounts>('/api/order/number').then(taking(readCounts))
/**
 * The order of these steps matters. `identified` gets the requested id and works on the raw
 * answer, the reader then runs on its result, and namingCarrier comes last because its callback
 * returns the Order that was read.
 */
export const orderdetail = (orderId: Id) =>
  get<Order>(path`/api/order/detail/${orderId}`)
    .then(identified({ order_id: orderId }))
    .then(taking(readOrder))
    .then(namingCarrier((order) => order))
/**
 * A second name for the same function, so both names share the carrier step.
 */
export const getOrderDetail = orderdetail
export const grouporderdetail = (groupOrderId: Id) =>
  get<GroupOrder>(path`/api/order/group_order_detail/${groupOrderId}`)
    .then(identified({ group_order_id: groupOrderId }))
    .then(taking(readGroupOrder))
export const orderMeetingDetail = (data: Record<'product_id' | 'czs_id' | 'czs_card_id', Id>) =>
  get<{ qrcode: string }>('/api/order/verify_code2', data)
export const orderDel = (orderId: Id) => post(path`/api/order/del/${orderId}`)
/**
 * Posts to the cancel path and takes the id of a group order, whereas orderDel takes that of a
 * single order.
 */
export const refundDel = (groupOrderId: Id, data: { reason: string }) =>
  post(path`/api/order/cancel/${groupOrderId}`, data)
export const orderTake = (orderId: Id) => post(path`/api/order/take/${orderId}`)
/**
 * The track holds its order in a nested field, so the callback picks `order` out, where
 * orderdetail returns the whole value.
 */
export const express = (orderId: Id) =>
  postToRead<ParcelTrack>(path`/api/order/express/${orderId}`)
    .then(taking(readTrack))
    .then(namingCarrier(({ order }) => order))
/**
 * `data_arr` is typed as a string, so the caller has to serialise the rows first.
 */
export const replyPiliang = (data: { data_arr: string }) => post('/api/reply/replyPiliang', data)

// Payment
export const orderpay = (orderId: Id, data: PaymentRequest) => post<PayReply>(path`/api/order/pay/${orderId}`, data)
export const orderPresellpay = (orderId: Id, data: PaymentRequest) =>
  post<PayReply>(path`/api/presell/pay/${orderId}`, data)
/**
 * The argument may be left out, and `get` then receives undefined as its data.
 */
export const duigongConfig = (data?: { mer_id?: Id }) =>
  get<TransferAccount>('/api/order/duigong_config', data).then(taking(readAccount))
export const duigongUpload = (orderId: Id, data: { duigong_pingzheng: string }) =>
  post(path`/api/order/duigongUpload/${orderId}`, data)
