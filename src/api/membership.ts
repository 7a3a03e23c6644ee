/*
 * Sends the requests for store applications, store memberships and user memberships. The gets pass
 * their answer through a reader before the caller sees it: `taking` wraps a reader for one object,
 * `takingRows` for a bare array and `takingList` for a paged list, so the wrapper has to match the
 * answer's shape. `then` is given no rejection handler, so a failed request skips the reader and
 * reaches the caller as a rejection. The posts have no reader, and their answers arrive as `post`
 * resolves them.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { taking, takingList, takingRows } from './readers/fill'
import {
  readApplication,
  readIntentionCategory,
  readListedApplication,
  readPlans,
  readQuestions,
  readSavedForm,
  readSvip,
  readSvipOrder,
  readSvipPlans,
} from './readers/membership'
import { readProductRow } from './readers/products'
import type {
  IntentionCategory,
  MembershipPlan,
  MembershipPurchase,
  MembershipRequest,
  OptionGroups,
  SavedMembershipForm,
  StoreApplication,
  StoreApplicationDetail,
  StoreApplicationRequest,
  SvipOrder,
  SvipPlan,
  SvipState,
} from './records/membership'
import type { PayReply } from './records/order'
import type { ProductRow } from './records/product'
import type { GoodsQuery } from './records/search'

export const storeIntention = () =>
  get<IntentionCategory[]>('/api/intention/cate').then(takingRows(readIntentionCategory))
export const storeIntentionApply = (data: StoreApplicationRequest) =>
  post<{ mer_id: number }>('/api/intention/create', data)
export const storeIntentionList = (data: Paging) =>
  get<Listed<StoreApplication>>('/api/intention/lst', data).then(takingList(readListedApplication))
export const storeIntentionDetail = (intentionId: Id) =>
  get<StoreApplicationDetail>(path`/api/intention/detail/${intentionId}`).then(taking(readApplication))

// Memberships of stores
export const payMsvipLst = () => get<{ list: MembershipPlan[] }>('/api/svip/pay_msvip_lst').then(taking(readPlans))
export const merSelectValues = () => get<OptionGroups>('/api/user/v2/mer_select_values').then(taking(readQuestions))
export const storeIntentionInfoSubmit = (data: MembershipRequest) => post('/api/user/v2/submit_merchant', data)
/**
 * Partial says that saved fields may be absent, so the answer has to go through readSavedForm
 * before a page relies on it.
 */
export const storeIntentionInfoQuery = () =>
  get<Partial<SavedMembershipForm>>('/api/user/v2/submit_detail').then(taking(readSavedForm))
export const storeIntentionPay = (data: MembershipPurchase) => post<PayReply>('/api/svip/pay_msvip', data)

// Memberships of users
export const vipUserInfo = () => get<SvipState>('/api/svip/user_info').then(taking(readSvip))
export const vipPayList = () => get<{ list: SvipPlan[] }>('/api/svip/pay_lst').then(taking(readSvipPlans))
export const vipGoodsList = (data: Paging & Partial<GoodsQuery>) =>
  get<Listed<ProductRow>>('/api/svip/product_lst', data).then(takingList(readProductRow))
/**
 * The plan id is the second argument and goes into the path, while `return_url` and `pay_type`
 * travel as data.
 */
export const vipPay = (data: { return_url: string; pay_type: string }, planId: Id) =>
  post<PayReply>(path`/api/svip/pay/${planId}`, data)
export const vipIosPay = (data: { receipt: string; order_id: Id }) => post('/api/svip/verify_receipt', data)
/**
 * The same function under a second name, so a change to the path or arguments of vipIosPay reaches
 * these callers too.
 */
export const moneyIosPay = vipIosPay
export const vipRecordList = (data: Paging) =>
  get<Listed<SvipOrder>>('/api/user/svip_order/lst', data).then(takingList(readSvipOrder))
