import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { taking } from './readers/fill'
import { readApplication, readPlans, readQuestions, readSavedForm, readSvip, readSvipPlans } from './readers/membership'
import type {
  IntentionCategory,
  MembershipPlan,
  OptionGroups,
  SavedMembershipForm,
  StoreApplication,
  StoreApplicationDetail,
  SvipOrder,
  SvipPlan,
  SvipState,
} from './records/membership'
import type { PayReply } from './records/order'
import type { ProductRow } from './records/product'

export const storeIntention = () => get<IntentionCategory[]>('/api/intention/cate')
export const storeIntentionApply = (data?: Params) => post<{ mer_id: number }>('/api/intention/create', data)
export const storeIntentionList = (data?: Params) => get<Listed<StoreApplication>>('/api/intention/lst', data)
export const storeIntentionDetail = (intentionId: Id) =>
  get<StoreApplicationDetail>(path`/api/intention/detail/${intentionId}`).then(taking(readApplication))

// Memberships of stores
export const payMsvipLst = (data?: Params) =>
  get<{ list: MembershipPlan[] }>('/api/svip/pay_msvip_lst', data).then(taking(readPlans))
export const merSelectValues = (data?: Params) =>
  get<OptionGroups>('/api/user/v2/mer_select_values', data).then(taking(readQuestions))
export const storeIntentionInfoSubmit = (data?: Params) => post('/api/user/v2/submit_merchant', data)
export const storeIntentionInfoQuery = (data?: Params) =>
  get<Partial<SavedMembershipForm>>('/api/user/v2/submit_detail', data).then(taking(readSavedForm))
export const storeIntentionPay = (data?: Params) => post<PayReply>('/api/svip/pay_msvip', data)

// Memberships of users
export const vipUserInfo = (isLoading?: boolean) =>
  get<SvipState>('/api/svip/user_info', undefined, isLoading).then(taking(readSvip))
export const vipPayList = (isLoading?: boolean) =>
  get<{ list: SvipPlan[] }>('/api/svip/pay_lst', undefined, isLoading).then(taking(readSvipPlans))
export const vipGoodsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/svip/product_lst', data, isLoading)
export const vipPay = (data: { return_url: string; pay_type: string }, planId: Id, isLoading?: boolean) =>
  post<PayReply>(path`/api/svip/pay/${planId}`, data, isLoading)
export const vipIosPay = (data: { receipt: string; order_id: Id }, isLoading?: boolean) =>
  post('/api/svip/verify_receipt', data, isLoading)
export const moneyIosPay = vipIosPay
export const vipRecordList = (data?: Params, isLoading?: boolean) =>
  get<Listed<SvipOrder>>('/api/user/svip_order/lst', data, isLoading)
