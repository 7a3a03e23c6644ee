import { get, type Id, type Listed, type Params, path } from '@/services/request'
import type { ChatMessage, ChatStore, FairCard, InvoiceCard, PresaleCard } from './records/chat'
import type { Order } from './records/order'
import type { GroupDetail, Product, SeckillDetail } from './records/product'
import type { Refund } from './records/refund'
import type { User } from './records/user'

export const serviceUserList = (merId: Id, isLoading?: boolean) =>
  get(path`/api/service/user_list/${merId}`, undefined, isLoading)
export const serviceList = (isLoading?: boolean) => get('/api/service/list', undefined, isLoading)
/** Page 1 is the newest; the rows of a page are the oldest first. */
export const getChatRecord = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/history/${merId}`, data, isLoading)
/** The user comes first here, the store first in the path. */
export const getMerHistory = (uid: Id, merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/mer_history/${merId}/${uid}`, data, isLoading)

// What a chat offers as a card
export const getProductDetail = (productId: Id, data?: Params, isLoading?: boolean) =>
  get<Product>(path`/api/store/product/detail/${productId}`, data, isLoading)
export const getPresellProductDetail = (presellId: Id, data?: Params, isLoading?: boolean) =>
  get<PresaleCard>(path`/api/store/product/presell/detail/${presellId}`, data, isLoading)
/** The same request as companyDetail. */
export const getStoreDetail = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<ChatStore>(path`/api/store/merchant/detail/${merId}`, data, isLoading)
export const getCombinationDetail = (productGroupId: Id, data?: Params, isLoading?: boolean) =>
  get<GroupDetail>(path`/api/store/product/group/detail/${productGroupId}`, data, isLoading)
export const getSeckillDetail = (productId: Id, isLoading?: boolean) =>
  get<SeckillDetail>(path`/api/store/product/seckill/detail/${productId}`, undefined, isLoading)
export const getReceiptDetail = (invoiceId: Id, isLoading?: boolean) =>
  get<InvoiceCard>(path`/api/user/receipt/order/${invoiceId}`, undefined, isLoading)
export const getZhDetail = (exhibitionId: Id, isLoading?: boolean) =>
  get<FairCard>(path`/api/store/product/zh_data/${exhibitionId}`, undefined, isLoading)
export const getOrderDetail = (orderId: Id, isLoading?: boolean) =>
  get<Order>(path`/api/order/detail/${orderId}`, undefined, isLoading)
export const refundDetail = (refundOrderId: Id, isLoading?: boolean) =>
  get<Refund>(path`/api/refund/detail/${refundOrderId}`, undefined, isLoading)
export const getUserInfo = (isLoading?: boolean) => get<User>('/api/user', undefined, isLoading)
