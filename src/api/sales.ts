import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { counting, readClaim, readPeople, readPeriod, readSale, readStatistics, takingRows } from './readers/sales'
import type { DaySales, PeopleFigure, PeriodFigure, StoreStatistics } from './records/figures'
import type { DeliveryConfig, RefundClaim, RefundReview, Sale, Shipment, Waybill } from './records/sale'

export const orderList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<Sale>>(path`/api/admin/${merId}/order_list`, data, isLoading).then(takingList(readSale))
export const orderInfo = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  get<Sale>(path`/api/admin/${merId}/order/${orderId}`, data, isLoading).then(taking(readSale))
export const orderDeliveryInfo = orderInfo
export const orderUpdataPrice = (
  merId: Id,
  orderId: Id,
  data: { total_price: number; pay_postage: Id; coupon_price: Id },
  isLoading?: boolean,
) => post(path`/api/admin/${merId}/price/${orderId}`, data, isLoading)
export const orderMark = (merId: Id, orderId: Id, data: { remark: string }, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/mark/${orderId}`, data, isLoading)
export const adminOrderDuigongAduit = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/duigong_aduit/${orderId}`, data, isLoading)
export const orderDeliveryConfig = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<DeliveryConfig>(path`/api/admin/${merId}/delivery_config`, data, isLoading)
export const exprTemps = (data?: Params, isLoading?: boolean) =>
  get<{ data: Waybill[] }>('/api/store/expr/temps', data, isLoading)
export const orderDelivery = (merId: Id, orderId: Id, data: Shipment, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/delivery/${orderId}`, data, isLoading)

// Refunds
export const orderRefundList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<RefundClaim>>(path`/api/server/${merId}/refund/lst`, data, isLoading).then(takingList(readClaim))
export const orderRefundDetail = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  get<RefundClaim>(path`/api/server/${merId}/refund/detail/${refundOrderId}`, data, isLoading).then(taking(readClaim))
export const orderRefundInfo = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  get<RefundReview>(path`/api/server/${merId}/refund/get/${refundOrderId}`, data, isLoading)
export const orderRefund = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/refund/status/${refundOrderId}`, data, isLoading)
export const orderRefundMark = (merId: Id, refundOrderId: Id, data: { mer_mark: string }, isLoading?: boolean) =>
  post(path`/api/server/${merId}/refund/mark/${refundOrderId}`, data, isLoading)

// Figures
export const adminOrderStatistics = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<StoreStatistics>(path`/api/admin/${merId}/statistics`, data, isLoading).then(counting(readStatistics))
export const statisticsData = (merId: Id, isLoading?: boolean) => adminOrderStatistics(merId, undefined, isLoading)
export const payNumber = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_number`, data, isLoading).then(counting(readPeriod))
export const payPrice = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_price`, data, isLoading).then(counting(readPeriod))
export const orderPrice = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<DaySales[]>(path`/api/admin/${merId}/order_price`, data, isLoading).then(takingRows)
export const phoneNum = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeopleFigure>(path`/api/admin/${merId}/phone_num`, data, isLoading).then(counting(readPeople))
export const visitUser = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeopleFigure>(path`/api/admin/${merId}/visit_user`, data, isLoading).then(counting(readPeople))
