import { get, type Id, type Listed, type Params, path } from '@/services/request'
import { takingList } from './readers/fill'
import { readCartLeads, readVisitLeads } from './readers/sales'
import type { CartLead, CartLeads, FanLead, Intention, SearchLead, VisitLead, VisitLeads } from './records/lead'

export const clueSearchList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<SearchLead> & { days: number }>(path`/api/store/merchant/search_list/${merId}`, data, isLoading)
export const clueSearchInvite = (merId: Id, data?: Params, isLoading?: boolean) =>
  get(path`/api/store/merchant/search_invite/${merId}`, data, isLoading)
export const clueUserFansList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FanLead> & { count0: number }>(path`/api/store/merchant/user_list/${merId}`, data, isLoading)
export const clueUserFansInvite = (merId: Id, data?: Params, isLoading?: boolean) =>
  get(path`/api/store/merchant/user_invite/${merId}`, data, isLoading)
export const clueAddGoodsVisit = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<VisitLeads>>(path`/api/store/merchant/visit_product_list/${merId}`, data, isLoading).then(
    takingList(readVisitLeads),
  )
export const clueAddGoodsVisitUserList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<VisitLead>>(path`/api/store/merchant/visit_list/${merId}`, data, isLoading)
export const clueAddGoodsVisitUserInvite = (data?: Params, isLoading?: boolean) =>
  get('/api/store/merchant/visit_invite', data, isLoading)
export const clueAddGoodsCard = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CartLeads>>(path`/api/store/merchant/jiagou_product_list/${merId}`, data, isLoading).then(
    takingList(readCartLeads),
  )
export const clueAddGoodsCardUserList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CartLead>>(path`/api/store/merchant/jiagou_list/${merId}`, data, isLoading)
export const clueAddGoodsCardUserInvite = (data?: Params, isLoading?: boolean) =>
  get('/api/store/merchant/jiagou_invite', data, isLoading)
export const userSearch = (data?: Params, isLoading?: boolean) =>
  get<Listed<Intention>>('/api/qiugou/tuisong_msg2', data, isLoading)
