import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readSeller } from './readers/companies'
import { readService } from './readers/fairs'
import { takingList, takingRows } from './readers/fill'
import { readSalesContact, readSimilar } from './readers/productDetails'
import { readCallInvitation, readCaller } from './readers/stores'
import type { ServiceContact } from './records/fair'
import type { SalesContact, SalesStore } from './records/product'
import type { Caller, CallInvitation } from './records/store'

export const kefuList = (data: { mer_id: Id }) =>
  get<ServiceContact[]>('/api/store/product/kefu_list', data).then(takingRows(readService))
const FOUND: Record<number, unknown> = { 1: readSalesContact, 2: readSeller, 3: readSimilar }
/** Contacts for type 1; for the others `SalesStore` or `SimilarProduct`. */
export const lianxiSales = <Row = SalesContact>(data: Partial<Paging> & { product_id: Id; type: number }) =>
  get<Listed<Row>>('/api/user/lianxi_sales', data).then(takingList(FOUND[data.type] as (row: Row) => Row))
/** A GET that counts a call to a sales contact. */
export const lianxiSalesPhone = (serviceId: Id) => get(path`/api/user/add_phone/${serviceId}`)
export const lianxiSalesGongchang = (data: Paging & { product_id: Id }) =>
  get<Listed<SalesStore>>('/api/user/gongchang', data).then(takingList(readSeller))
export const PrivacyNumber = (data: { phone: string; phone_2: string }) =>
  get<{ return_number: string }>('/api/common/bind_yinsi', data)

// Calls to a store, and its invitations to call back
export const merchantPhoneList = (data: Paging, merId: Id) =>
  get<Listed<Caller>>(path`/api/store/merchant/merchant_phone_lst/${merId}`, data).then(takingList(readCaller))
/** A GET that invites a user to call the store back. */
export const phoneYq = (data: { uid: Id }) => get('/api/store/product/phone_yq', data)
export const phoneYqMy = (data: Paging) =>
  get<Listed<CallInvitation>>('/api/store/product/my_yq3', data).then(takingList(readCallInvitation))
