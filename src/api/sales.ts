/*
 * The store's side of trade: its orders, the refunds asked of it and its figures. The store's id
 * is part of nearly all the paths, and ids enter them through the path tag. Records go through a
 * reader on their way to the caller: taking for one, takingList for pages, takingRows for plain
 * lists and counting for figures. Changes are posts, after which a caller has to read the order or
 * refund again to see its new state.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { identified, taking, takingList, takingRows } from './readers/fill'
import {
  counting,
  readClaim,
  readDay,
  readPeople,
  readPeriod,
  readReview,
  readSale,
  readStatistics,
} from './readers/sales'
import type { DaySales, NamedPeriod, PeopleFigure, Period, PeriodFigure, StoreStatistics } from './records/figures'
import type {
  DeliveryConfig,
  RefundClaim,
  RefundDecision,
  RefundReview,
  Sale,
  SaleFilter,
  Shipment,
  TransferAudit,
  Waybill,
} from './records/sale'
import { namingCarrier } from './refunds'

export const orderList = (merId: Id, data: SaleFilter) =>
  get<Listed<Sale>>(path`/api/admin/${merId}/order_list`, data).then(takingList(readSale))
/**
 * The steps depend on their order. The id asked for is joined first, readSale then works on the
 * record, and namingCarrier comes last, because it tests the delivery_name that readSale leaves.
 * An order whose carrier is given by code costs a second request, for the list of carriers; one
 * with an empty name does not.
 */
export const orderInfo = (merId: Id, orderId: Id) =>
  get<Sale>(path`/api/admin/${merId}/order/${orderId}`)
    .then(identified({ order_id: orderId }))
    .then(taking(readSale))
    .then(namingCarrier((order) => order))
/**
 * The same function under a second name, so a change to orderInfo reaches the delivery page's
 * callers too.
 */
export const orderDeliveryInfo = orderInfo
export const orderUpdataPrice = (
  merId: Id,
  orderId: Id,
  data: { total_price: number; pay_postage: Id; coupon_price: Id },
) => post(path`/api/admin/${merId}/price/${orderId}`, data)
export const orderMark = (merId: Id, orderId: Id, data: { remark: string }) =>
  post(path`/api/admin/${merId}/mark/${orderId}`, data)
export const adminOrderDuigongAduit = (merId: Id, orderId: Id, data: TransferAudit) =>
  post(path`/api/admin/${merId}/duigong_aduit/${orderId}`, data)
export const orderDeliveryConfig = (merId: Id) => get<DeliveryConfig>(path`/api/admin/${merId}/delivery_config`)
/**
 * Needs no store id, unlike its neighbours. The waybills lie one level deeper, in a data field
 * within the reply's own data, and no reader goes over them.
 */
export const exprTemps = (data: { com: string }) => get<{ data: Waybill[] }>('/api/store/expr/temps', data)
export const orderDelivery = (merId: Id, orderId: Id, data: Shipment) =>
  post(path`/api/admin/${merId}/delivery/${orderId}`, data)

// Refunds
export const orderRefundList = (merId: Id, data: SaleFilter) =>
  get<Listed<RefundClaim>>(path`/api/server/${merId}/refund/lst`, data).then(takingList(readClaim))
/**
 * Takes the id from the call, as orderInfo does, before readClaim sees the record.
 */
export const orderRefundDetail = (merId: Id, refundOrderId: Id) =>
  get<RefundClaim>(path`/api/server/${merId}/refund/detail/${refundOrderId}`)
    .then(identified({ refund_order_id: refundOrderId }))
    .then(taking(readClaim))
export const orderRefundInfo = (merId: Id, refundOrderId: Id) =>
  get<RefundReview>(path`/api/server/${merId}/refund/get/${refundOrderId}`).then(taking(readReview))
export const orderRefund = (merId: Id, refundOrderId: Id, data: RefundDecision) =>
  post(path`/api/server/${merId}/refund/status/${refundOrderId}`, data)
export const orderRefundMark = (merId: Id, refundOrderId: Id, data: { mer_mark: string }) =>
  post(path`/api/server/${merId}/refund/mark/${refundOrderId}`, data)

// Figures
export const adminOrderStatistics = (merId: Id) =>
  get<StoreStatistics>(path`/api/admin/${merId}/statistics`).then(counting(readStatistics))
export const statisticsData = (merId: Id) => adminOrderStatistics(merId)
export const payNumber = (merId: Id, data: NamedPeriod) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_number`, data).then(counting(readPeriod))
export const payPrice = (merId: Id, data: NamedPeriod) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_price`, data).then(counting(readPeriod))
/**
 * Gives one row for a day, hence takingRows, where the other figures are single records. Both ends
 * of the period may be left out, and the days come in pages.
 */
export const orderPrice = (merId: Id, data: Paging & Partial<Pick<Period, 'start' | 'stop'>>) =>
  get<DaySales[]>(path`/api/admin/${merId}/order_price`, data).then(takingRows(readDay))
export const phoneNum = (merId: Id, data: NamedPeriod) =>
  get<PeopleFigure>(path`/api/admin/${merId}/phone_num`, data).then(counting(readPeople))
export const visitUser = (merId: Id, data: NamedPeriod) =>
  get<PeopleFigure>(path`/api/admin/${merId}/visit_user`, data).then(counting(readPeople))
