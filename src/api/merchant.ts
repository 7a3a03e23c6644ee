/*
 * Sends the requests for running a store: its orders and figures, refunds, products with their
 * specification and freight templates, and sales leads. Where a function takes `merId`, the id
 * goes into the path, while `data` and `isLoading` are forwarded unchanged to `get` or `post`.
 * Some gets pass their answer through a reader, with `counting` wrapping the readers of figures;
 * the others return what `get` resolves, so their type parameter is a compile-time claim that
 * nothing here checks. No state is kept between calls, so a page that changes an order or product
 * must fetch it again to show the result.
 */
import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readFreight, readGoods, readManaged, readTemplate } from './readers/goods'
import {
  counting,
  readCartLeads,
  readClaim,
  readPeople,
  readPeriod,
  readSale,
  readStatistics,
  readVisitLeads,
  takingRows,
} from './readers/sales'
import type { DaySales, PeopleFigure, PeriodFigure, StoreStatistics } from './records/figures'
import type {
  BrandName,
  CategoryNode,
  FreightName,
  FreightTemplate,
  GoodsConfig,
  GoodsRecord,
  GoodsTab,
  ManagedGoods,
  SpecificationTemplate,
} from './records/goods'
import type { CartLead, CartLeads, FanLead, Intention, SearchLead, VisitLead, VisitLeads } from './records/lead'
import type { DeliveryConfig, RefundClaim, RefundReview, Sale, Waybill } from './records/sale'

// Orders, statistics and delivery
export const statisticsData = (merId: Id, isLoading?: boolean) =>
  get<StoreStatistics>(path`/api/admin/${merId}/statistics`, undefined, isLoading).then(counting(readStatistics))
/** The same path as statisticsData, for the counts on the order list's tabs. */
export const adminOrderStatistics = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<StoreStatistics>(path`/api/admin/${merId}/statistics`, data, isLoading).then(counting(readStatistics))
/**
 * readSale also serves orderInfo and orderDeliveryInfo, so a change to it affects list rows and
 * single orders alike.
 */
export const orderList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<Sale>>(path`/api/admin/${merId}/order_list`, data, isLoading).then(takingList(readSale))
export const orderInfo = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  get<Sale>(path`/api/admin/${merId}/order/${orderId}`, data, isLoading).then(taking(readSale))
/** The same request as orderInfo, for the delivery page. */
export const orderDeliveryInfo = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  get<Sale>(path`/api/admin/${merId}/order/${orderId}`, data, isLoading).then(taking(readSale))
/**
 * The path names the store and the order, so the values to change must be in `data`. That
 * parameter is optional, so the compiler accepts a call that leaves it out.
 */
export const orderUpdataPrice = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/price/${orderId}`, data, isLoading)
export const orderMark = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/mark/${orderId}`, data, isLoading)
/**
 * The spelling `duigong_aduit` is part of the path sent to the server, so changing it here alone
 * would post to a different address.
 */
export const adminOrderDuigongAduit = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/duigong_aduit/${orderId}`, data, isLoading)
/**
 * No reader runs here: the caller gets the delivery settings as `get` resolves them.
 */
export const orderDeliveryConfig = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<DeliveryConfig>(path`/api/admin/${merId}/delivery_config`, data, isLoading)
/**
 * Takes no store id, so `data` comes first. The typed answer holds its rows under a `data` key of
 * its own, and a caller reaches the Waybill array through that key.
 */
export const exprTemps = (data?: Params, isLoading?: boolean) =>
  get<{ data: Waybill[] }>('/api/store/expr/temps', data, isLoading)
export const orderDelivery = (merId: Id, orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/admin/${merId}/delivery/${orderId}`, data, isLoading)
/**
 * Shares counting(readPeriod) with payPrice, so both resolve to a PeriodFigure and a page can
 * treat the two alike.
 */
export const payNumber = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_number`, data, isLoading).then(counting(readPeriod))
export const payPrice = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeriodFigure>(path`/api/admin/${merId}/pay_price`, data, isLoading).then(counting(readPeriod))
/**
 * This takingRows comes from ./readers/sales and is handed to `then` itself, so it receives the
 * answer directly. The takingRows of ./readers/fill is called with a row reader first, as in the
 * membership requests, and the two can't be exchanged: imported here, that one would be given the
 * answer in the place of its reader.
 */
export const orderPrice = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<DaySales[]>(path`/api/admin/${merId}/order_price`, data, isLoading).then(takingRows)
/**
 * visitUser uses the same readPeople, so a change to that reader alters both figures.
 */
export const phoneNum = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeopleFigure>(path`/api/admin/${merId}/phone_num`, data, isLoading).then(counting(readPeople))
export const visitUser = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<PeopleFigure>(path`/api/admin/${merId}/visit_user`, data, isLoading).then(counting(readPeople))

// Refunds
export const orderRefundList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<RefundClaim>>(path`/api/server/${merId}/refund/lst`, data, isLoading).then(takingList(readClaim))
/**
 * Resolves to the same shape as one row of orderRefundList, because both go through readClaim.
 */
export const orderRefundDetail = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  get<RefundClaim>(path`/api/server/${merId}/refund/detail/${refundOrderId}`, data, isLoading).then(taking(readClaim))
/**
 * Asks a different path from orderRefundDetail and promises a RefundReview instead of a
 * RefundClaim, so neither answer can stand in for the other. This one has no reader.
 */
export const orderRefundInfo = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  get<RefundReview>(path`/api/server/${merId}/refund/get/${refundOrderId}`, data, isLoading)
/**
 * The path identifies the store and the refund but not the decision, which has to be in `data`.
 */
export const orderRefund = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/refund/status/${refundOrderId}`, data, isLoading)
export const orderRefundMark = (merId: Id, refundOrderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/refund/mark/${refundOrderId}`, data, isLoading)

// Products
export const goodsTitle = (merId: Id, _unused?: unknown, data?: Params, isLoading?: boolean) =>
  get<GoodsTab[]>(path`/api/server/${merId}/product/title`, data, isLoading)
/**
 * `data` is the second argument here but the third in goodsTitle, which ignores its second:
 * goodsTitle(5, { type: 1 }) leaves `data` undefined, while goodsTitle(5, undefined, { type: 1 })
 * sends it.
 */
export const goodsList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ManagedGoods>>(path`/api/server/${merId}/product/lst`, data, isLoading).then(takingList(readManaged))
/**
 * The new status must come in `data`, as the path carries just the store and product ids.
 */
export const goodstOffApi = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/status/${productId}`, data, isLoading)
/**
 * Takes the same arguments as goodsDestory and goodsRestore but posts to its own path, so the
 * compiler won't notice if one is called in place of another.
 */
export const goodsDelete = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/delete/${productId}`, data, isLoading)
/**
 * As with `duigong_aduit`, the spelling `destory` in the path is what the server is sent, so
 * renaming the function must leave the path alone.
 */
export const goodsDestory = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/destory/${productId}`, data, isLoading)
export const goodsRestore = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/restore/${productId}`, data, isLoading)
export const goodsConfig = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<GoodsConfig>(path`/api/server/${merId}/product/config`, data, isLoading)
/**
 * Promises the same CategoryNode array as goodsCategorySelect but from another path, so swapping
 * the two calls raises no type error.
 */
export const goodsCategoryList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/list`, data, isLoading)
export const goodsCategorySelect = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/select`, data, isLoading)
export const goodsBrandList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<BrandName[]>(path`/api/server/${merId}/category/brandlist`, data, isLoading)
/**
 * Goes through readGoods to a GoodsRecord, a different type from the ManagedGoods rows of
 * goodsList, so a list row can't be used in its place.
 */
export const goodsDetails = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  get<GoodsRecord>(path`/api/server/${merId}/product/detail/${productId}`, data, isLoading).then(taking(readGoods))
export const goodsCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/create`, data, isLoading)
/**
 * The product id sits between the store id and the record, so `data` is third here and second in
 * goodsCreate.
 */
export const goodsUpdate = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/update/${productId}`, data, isLoading)
/**
 * The rows go through the same readTemplate as the single template of goodsSpecificationDetail, so
 * callers meet one shape in both.
 */
export const goodsAttrList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<SpecificationTemplate>>(path`/api/server/${merId}/attr/lst`, data, isLoading).then(
    takingList(readTemplate),
  )
/**
 * Has no `data` parameter, so `isLoading` is third instead of fourth. The explicit undefined fills
 * the data position of `get`; without it the flag would be passed as request data.
 */
export const goodsSpecificationDetail = (merId: Id, templateId: Id, isLoading?: boolean) =>
  get<SpecificationTemplate>(path`/api/server/${merId}/attr/detail/${templateId}`, undefined, isLoading).then(
    taking(readTemplate),
  )
export const goodsSpecificationCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/create`, data, isLoading)
export const goodsSpecificationUpdate = (merId: Id, templateId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/update/${templateId}`, data, isLoading)
/**
 * No template id is in the path, so `data` must say what to delete.
 */
export const goodsSpecificationDel = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/delete`, data, isLoading)
/**
 * Gives FreightName rows with no reader. The FreightTemplate itself comes from
 * goodsTemplateDetail, by shipping id.
 */
export const goodsTemplateList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FreightName>>(path`/api/server/${merId}/template/lst`, data, isLoading)
export const goodsTemplateDetail = (merId: Id, shippingId: Id, data?: Params, isLoading?: boolean) =>
  get<FreightTemplate>(path`/api/server/${merId}/template/detail/${shippingId}`, data, isLoading).then(
    taking(readFreight),
  )
export const goodsTemplateCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/create`, data, isLoading)
export const goodsTemplateUpdate = (merId: Id, shippingId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/update/${shippingId}`, data, isLoading)
/**
 * Unlike goodsTemplateUpdate, which has the shipping id in its path, this needs `data` to say what
 * to delete.
 */
export const goodsTemplateDelete = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/delete`, data, isLoading)

// Sales leads and user search
export const clueSearchList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<SearchLead> & { days: number }>(path`/api/store/merchant/search_list/${merId}`, data, isLoading)
/**
 * Goes out through `get`, as the three other invite calls do, so the path and not the method tells
 * it apart from the list requests.
 */
export const clueSearchInvite = (merId: Id, data?: Params, isLoading?: boolean) =>
  get(path`/api/store/merchant/search_invite/${merId}`, data, isLoading)
/**
 * The answer carries `count0` beside the fields of the list. With no takingList step, that number
 * reaches the caller together with the rows.
 */
export const clueUserFansList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FanLead> & { count0: number }>(path`/api/store/merchant/user_list/${merId}`, data, isLoading)
export const clueUserFansInvite = (merId: Id, data?: Params, isLoading?: boolean) =>
  get(path`/api/store/merchant/user_invite/${merId}`, data, isLoading)
/**
 * Resolves to VisitLeads rows through a reader, while clueAddGoodsVisitUserList gives VisitLead
 * rows without one. The type names differ by one letter, so check which of the two a page needs.
 */
export const clueAddGoodsVisit = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<VisitLeads>>(path`/api/store/merchant/visit_product_list/${merId}`, data, isLoading).then(
    takingList(readVisitLeads),
  )
export const clueAddGoodsVisitUserList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<VisitLead>>(path`/api/store/merchant/visit_list/${merId}`, data, isLoading)
/**
 * Takes no store id, unlike clueSearchInvite and clueUserFansInvite. `data` is therefore the first
 * argument, and whatever identifies the invitation has to be in it.
 */
export const clueAddGoodsVisitUserInvite = (data?: Params, isLoading?: boolean) =>
  get('/api/store/merchant/visit_invite', data, isLoading)
/**
 * Pairs with clueAddGoodsCardUserList as the visit lists do: this call gives CartLeads through
 * readCartLeads, the other gives CartLead rows without a reader.
 */
export const clueAddGoodsCard = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CartLeads>>(path`/api/store/merchant/jiagou_product_list/${merId}`, data, isLoading).then(
    takingList(readCartLeads),
  )
export const clueAddGoodsCardUserList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CartLead>>(path`/api/store/merchant/jiagou_list/${merId}`, data, isLoading)
export const clueAddGoodsCardUserInvite = (data?: Params, isLoading?: boolean) =>
  get('/api/store/merchant/jiagou_invite', data, isLoading)
/**
 * Calls `tuisong_msg2`, a separate path from the `tuisong_msg` behind msgList, and its rows are
 * Intention, not notices.
 */
export const userSearch = (data?: Params, isLoading?: boolean) =>
  get<Listed<Intention>>('/api/qiugou/tuisong_msg2', data, isLoading)
