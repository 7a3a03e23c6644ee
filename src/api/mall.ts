/*
 * Gathers the requests of the shop: cart, orders, payment, refunds, products, coupons, addresses,
 * group buys, favourites and advertising. Some replies go through a reader, while others are
 * returned with a type argument alone, which checks nothing at run time. Most calls take loose
 * Params, so the keys are up to the caller. Several names also exist in the other API modules with
 * stricter arguments or a reader added, so the import path decides which behaviour a screen gets.
 */
import { get, type Id, type Listed, type Params, path, post, postToRead } from '@/services/request'
import { readAdOrders, readAudience, readPosition, readSlots } from './readers/advertising'
import { readExhibit } from './readers/fairs'
import { taking, takingList } from './readers/fill'
import { readOrder, readPreview, readRefund, readRefundable, readTrack } from './readers/orders'
import { readPastActivity } from './readers/posts'
import { readGroupOffer, readTeam } from './readers/promotions'
import type { Address, AddressDetail } from './records/address'
import type { AdAudience, AdOrder, AdPositionDetail, AdSlot } from './records/advertising'
import type { Cart, CartPrices } from './records/cart'
import type { Coupon } from './records/coupon'
import type { AreaContent, BoothDetail, FairPlan } from './records/exhibition'
import type { FairExhibit } from './records/fair'
import type {
  CreatedOrder,
  GroupOrder,
  Order,
  OrderPreview,
  ParcelTrack,
  PayReply,
  TransferAccount,
} from './records/order'
import type { PastActivity } from './records/post'
import type {
  Brand,
  FavouriteRow,
  GroupDetail,
  HistoryRow,
  ProductCategory,
  ProductDetail,
  ProductRow,
  SalesContact,
  SalesStore,
  SeckillDetail,
} from './records/product'
import type { GroupOffer, Team } from './records/promotion'
import type { Carrier, Refund, Refundable } from './records/refund'
import type { Region } from './records/region'
import type { Reviews } from './records/review'
import type { CouponOffer, UserCoupon } from './records/search'

// Cart, order checking and creation
export const cartlst = () => get<Cart>('/api/user/cart/lst')
/** Runs in the background, beside calls whose loading indicator stays. */
export const cartcount = () => get<{ count: number }[]>('/api/user/cart/count', undefined, true)
/**
 * Yields one cart_id, whereas cartagain yields an array of them; code that passes either on to an
 * order check has to allow for that.
 */
export const cartcreate = (data?: Params) => post<{ cart_id: number }>('/api/user/cart/create', data)
/**
 * Changes an existing cart row: the data is required and comes first, and the row's id goes in the
 * path.
 */
export const productOrderNumber = (data: Params, cartId: Id) => post(path`/api/user/cart/change/${cartId}`, data)
export const cartDelete = (data?: Params) => post('/api/user/cart/delete', data)
export const cartagain = (data?: Params) => post<{ cart_id: number[] }>('/api/user/cart/again', data)
/**
 * A POST that only reads prices, so it uses postToRead. That keeps it apart from post, which can
 * refuse a repeat, and prices may be asked for again in quick succession.
 */
export const productOrderDiscount = (data?: Params) => postToRead<CartPrices>('/api/v2/order/check_before', data)
/**
 * Cannot be written as a single chain, because post may return no promise when it refuses a
 * repeated request.
 */
export const ordercheck = (data?: Params) => {
  // Kept in a variable so that it can be tested before it is used.
  const reply = post<OrderPreview>('/api/v2/order/check', data)
  // Without the test, calling then on a refused repeat would throw. With it, the empty result is
  // passed on, so a caller should await this function or test its result before chaining.
  return reply && reply.then(taking(readPreview))
}
export const orderCouponsList = (data?: Params, isLoading?: boolean) =>
  post('/api/v2/order/getOrderCoupons', data, isLoading)
export const ordercreate = (data?: Params) => post<CreatedOrder>('/api/v2/order/create', data)

// Orders, payment and invoices
export const orderlist = (data?: Params) => get<Listed<Order>>('/api/order/list', data).then(takingList(readOrder))
/**
 * Neither typed nor read, unlike orderlist, so rows from here have not been through readOrder.
 */
export const groupOrderList = (data?: Params) => get('/api/order/group_order_list', data)
/**
 * Uses the same readOrder as orderlist, once for the single record, so a change to it shows in
 * both the list and the detail.
 */
export const orderdetail = (orderId: Id) => get<Order>(path`/api/order/detail/${orderId}`).then(taking(readOrder))
/**
 * Takes a group order id, not an order id, and applies no reader. Fields that the server leaves
 * out stay absent.
 */
export const grouporderdetail = (groupOrderId: Id) =>
  get<GroupOrder>(path`/api/order/group_order_detail/${groupOrderId}`)
/**
 * Returns the same PayReply type as orderPresellpay and ggwCreateOrder, so one payment handler can
 * serve the three. For order 15 this posts to /api/order/pay/15, the presell call to
 * /api/presell/pay/15.
 */
export const orderpay = (orderId: Id, data?: Params) => post<PayReply>(path`/api/order/pay/${orderId}`, data)
export const orderPresellpay = (orderId: Id, data?: Params) => post<PayReply>(path`/api/presell/pay/${orderId}`, data)
export const duigongConfig = (data?: Params, isLoading?: boolean) =>
  get<TransferAccount>('/api/order/duigong_config', data, isLoading)
/**
 * The order id comes first and is part of the path; the transfer proof goes in the data.
 */
export const duigongUpload = (orderId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/order/duigongUpload/${orderId}`, data, isLoading)
export const orderDel = (orderId: Id) => post(path`/api/order/del/${orderId}`)
/**
 * Cancels by group order id through the order endpoint. It does not take a refund id; withdrawing
 * a refund is done by refundCancel.
 */
export const refundDel = (groupOrderId: Id, data?: Params) => post(path`/api/order/cancel/${groupOrderId}`, data)
export const orderTake = (orderId: Id) => post(path`/api/order/take/${orderId}`)
/**
 * The explicit undefined holds the place of the data, so that isLoading lands in the third
 * argument. The reply is read as one whole ParcelTrack.
 */
export const express = (orderId: Id, isLoading?: boolean) =>
  postToRead<ParcelTrack>(path`/api/order/express/${orderId}`, undefined, isLoading).then(taking(readTrack))
/**
 * invoices.ts has the same name and endpoint but demands an InvoiceTitle; here any Params are
 * accepted.
 */
export const applyInvoiceApi = (orderId: Id, data?: Params) => post(path`/api/order/receipt/${orderId}`, data)
export const orderMeetingDetail = (data?: Params, isLoading?: boolean) =>
  get<{ qrcode: string }>('/api/order/verify_code2', data, isLoading)
export const replyPiliang = (data?: Params) => post('/api/reply/replyPiliang', data)

// Refunds and return deliveries
export const getRefundGoods = (data: Params, orderId: Id) =>
  get<Refundable>(path`/api/refund/product/${orderId}`, data).then(taking(readRefundable))
/**
 * Data first, order id second, as in getRefundGoods. The calls further down take a refund order id
 * instead, and the type Id will not catch a mix-up.
 */
export const refundApply = (data: Params, orderId: Id) => post(path`/api/refund/apply/${orderId}`, data)
export const orderRefundList = (data?: Params) =>
  get<Listed<Refund>>('/api/refund/list', data).then(takingList(readRefund))
/**
 * Sends an empty object as its data instead of leaving it out. The id is that of the refund, and
 * readRefund is shared with the list.
 */
export const refundDetail = (refundOrderId: Id) =>
  get<Refund>(path`/api/refund/detail/${refundOrderId}`, {}).then(taking(readRefund))
export const refundCancel = (refundOrderId: Id) => post(path`/api/refund/cancel/${refundOrderId}`, {})
export const expressList = () => get<Carrier[]>('/api/common/express')
/**
 * The return delivery belongs to a refund, so the path takes the refund order id and not the order
 * id.
 */
export const submitExpress = (data: Params, refundOrderId: Id) =>
  post(path`/api/refund/back_goods/${refundOrderId}`, data)

// Products, their variants and evaluations
export const spulst = (data?: Params) => get<Listed<ProductRow>>('/api/product/spu/lst', data)
/**
 * Typed as a ProductDetail, although exhibitorSvgInfo in fairs.ts calls the same endpoint and
 * reads the reply as a VectorPlan. Which of the two comes back depends on the data sent.
 */
export const detailinfo = (data?: Params, isLoading?: boolean) =>
  get<ProductDetail>('/api/store/product/detailinfo', data, isLoading)
/**
 * No reader runs here, while the function of this name in fairs.ts applies readPlan. The same
 * holds for zhSkuList and skuInfo below, so moving an import between the modules changes what a
 * screen receives.
 */
export const goodsInfo2 = (data?: Params, isLoading?: boolean) =>
  get<FairPlan>('/api/store/product/detailinfo2', data, isLoading)
export const zhSkuList = (data?: Params, isLoading?: boolean) =>
  get<AreaContent>('/api/store/product/zh_sku_list', data, isLoading)
export const skuInfo = (data?: Params, isLoading?: boolean) =>
  get<BoothDetail>('/api/store/product/zh_one_sku', data, isLoading)
/**
 * Returns an untyped reply; the undefined keeps the data slot empty so that isLoading is not sent
 * as data.
 */
export const goodsSku = (productId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/sku_data/${productId}`, undefined, isLoading)
export const productPlanSku = (productId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/detail2/${productId}`, undefined, isLoading)
/**
 * The filter is required and comes before the product id, the reverse of the order in orderpay.
 */
export const getEvaluateList = (data: Params, productId: Id) =>
  get<Reviews>(path`/api/store/product/reply/lst/${productId}`, data)
export const addVisit = (data?: Params, isLoading?: boolean) => post('/api/common/visit', data, isLoading)

// Coupons
export const receivenew = (data?: Params) => post('/api/coupon/receivenew', data)
/**
 * Claims one coupon by an id in the path, whereas receivenew sends its choice in the data.
 */
export const oneReceive = (couponId: Id) => post(path`/api/coupon/receive/${couponId}`)
/**
 * Gives a bare array, as couponproduct does. The lists couponUserList and couponAllList are Listed
 * pages with other row types, so they need different handling.
 */
export const couponstore = (merId: Id) => get<Coupon[]>(path`/api/coupon/store/${merId}`)
export const couponUserList = (data?: Params) => get<Listed<UserCoupon>>('/api/coupon/list', data)
export const couponproduct = (data?: Params) => get<Coupon[]>('/api/coupon/product', data)
export const couponAllList = (data?: Params) => get<Listed<CouponOffer>>('/api/coupon/getlst', data)
/**
 * The coupon comes beside the page of products, so one request fills both the header and the list.
 */
export const couponGoodsList = (data?: Params) =>
  get<Listed<ProductRow> & { coupon: Coupon }>('/api/product/spu/coupon_product', data)

// Categories, brands and regions
export const getCategoryList = (data?: Params, isLoading?: boolean) =>
  get<{ list: ProductCategory[]; hot?: ProductCategory[] }>('/api/store/product/category/lst', data, isLoading)
/**
 * The type promises only hot, with no list; in getCategoryList it is the other way round, with hot
 * optional and list certain.
 */
export const shopCategoryList = (isLoading?: boolean) =>
  get<{ hot: ProductCategory[] }>('/api/store/product/category/command_cate', undefined, isLoading)
export const brandDetail = (brandId: Id) => get<Brand>(path`/api/store/product/brand/detail/${brandId}`)
export const brandClassifyList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Brand>>('/api/store/product/brand/alllst', data, isLoading)
/**
 * The undefined in the record type means a key may have no brands, so a lookup must be tested
 * before its array is used.
 */
export const brandAlphabetList = (isLoading?: boolean) =>
  get<Record<string, Brand[] | undefined>>('/api/store/product/brand/alllst2', undefined, isLoading)
/**
 * Answers for one parent id at a time, so going down a level takes another call with the chosen
 * region's id.
 */
export const getCityV2 = (parentId: Id) => get<Region[]>(path`/api/v2/system/city/lst/${parentId}`)

// Addresses
export const addresscreate = (data?: Params) => post('/api/user/address/create', data)
export const addressDetail = (addressId: Id) => get<AddressDetail>(path`/api/user/address/detail/${addressId}`)
/**
 * The reply is an object with a list, not a Listed page, so paging code written for the other
 * lists does not fit.
 */
export const addresslst = (data?: Params, isLoading?: boolean) =>
  get<{ list: Address[] }>('/api/user/address/lst', data, isLoading)
export const addressDelete = (addressId: Id) => post(path`/api/user/address/delete/${addressId}`)

// Group buys and flash sales
export const groupList = (data?: Params) =>
  get<Listed<GroupOffer>>('/api/store/product/group/lst', data).then(takingList(readGroupOffer))
export const groupDetail = (productGroupId: Id) =>
  get<GroupDetail>(path`/api/store/product/group/detail/${productGroupId}`)
/**
 * Takes the id of a group-buying team, while groupDetail takes that of the product offer. Both are
 * of type Id, so the compiler will not notice if they are swapped.
 */
export const groupInfo = (groupBuyingId: Id) =>
  get<Team>(path`/api/store/product/group/get/${groupBuyingId}`).then(taking(readTeam))
export const groupCancel = (data?: Params) => post('/api/store/product/group/cancel', data)
export const seckillDetail = (productId: Id) => get<SeckillDetail>(path`/api/store/product/seckill/detail/${productId}`)

// Favourites and browsing history
export const collectGoodsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FavouriteRow>>('/api/user/relation/product/lst', data, isLoading)
/**
 * favourites.ts calls this endpoint too and passes rows through readVisited; here they arrive
 * without a reader.
 */
export const browseGoodsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<HistoryRow>>('/api/user/search_product_list', data, isLoading)
/**
 * Accepts any Params, where favourites.ts fixes type as the string '1'; a caller here must supply
 * the right form itself.
 */
export const collectDeleteGoods = (data?: Params, isLoading?: boolean) =>
  post('/api/user/relation/lst/delete', data, isLoading)
export const goodsRelationCreate = (data?: Params, isLoading?: boolean) =>
  post('/api/user/relation/create', data, isLoading)
export const goodsRelationDelete = (data?: Params, isLoading?: boolean) =>
  post('/api/user/relation/delete', data, isLoading)

// Exhibition goods, sales contacts and topics
export const ZhanpinGoodsList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FairExhibit>>(path`/api/store/product/zhanpin_list/${exhibitionId}`, data, isLoading).then(
    takingList(readExhibit),
  )
export const createZhanpinGoods = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/create_zhanpin', data, isLoading)
/** Contacts for type 1; for the others `SalesStore` or `SimilarProduct`. */
export const lianxiSales = <Row = SalesContact>(data?: Params, isLoading?: boolean) =>
  get<Listed<Row>>('/api/user/lianxi_sales', data, isLoading)
/** A GET that counts a call to a sales contact. */
export const lianxiSalesPhone = (serviceId: Id, isLoading?: boolean) =>
  get(path`/api/user/add_phone/${serviceId}`, undefined, isLoading)
/**
 * The row type is fixed as SalesStore, whereas lianxiSales lets the caller name it.
 */
export const lianxiSalesGongchang = (data?: Params, isLoading?: boolean) =>
  get<Listed<SalesStore>>('/api/user/gongchang', data, isLoading)
export const tuijian_merchant = (data?: Params, isLoading?: boolean) =>
  get<Listed<SalesStore>>('/api/article/tuijian_merchant', data, isLoading)
/**
 * Although typed for past activities, the reply is a normal page, so takingList applies
 * readPastActivity to its rows.
 */
export const zhuantiList = (data?: Params, isLoading?: boolean) =>
  get<Listed<PastActivity>>('/api/community/category/zhuanti_list', data, isLoading).then(takingList(readPastActivity))

// Advertising slots
export const ggwListInfo = (isLoading?: boolean) =>
  get<{ list: AdSlot[] }>('/api/svip/pay_ggw_lst', undefined, isLoading).then(taking(readSlots))
/**
 * Reads the reply as one record holding uv_data, so it uses taking even though the path resembles
 * a list.
 */
export const ggwListInfo2 = (ggwId: Id, isLoading?: boolean) =>
  get<{ uv_data: AdAudience }>(path`/api/svip/pay_ggw_lst2/${ggwId}`, undefined, isLoading).then(taking(readAudience))
export const ggwDetail = (ggwId: Id, isLoading?: boolean) =>
  get<AdPositionDetail>(path`/api/svip/ggw_detail/${ggwId}`, undefined, isLoading).then(taking(readPosition))
/**
 * Creating an advertising order already returns a PayReply, so there is no separate pay request
 * for it among these calls.
 */
export const ggwCreateOrder = (data?: Params, isLoading?: boolean) =>
  post<PayReply>('/api/svip/createGgwOrder', data, isLoading)
/**
 * Uses taking and not takingList because the reply is an object with only a list. readAdOrders
 * therefore receives the whole object and must handle the rows itself.
 */
export const ggwOrderList = (data?: Params, isLoading?: boolean) =>
  get<{ list: AdOrder[] }>('/api/user/gg_order/lst', data, isLoading).then(taking(readAdOrders))
