/*
 * Shows a merchant who has searched, followed, visited or added goods to a cart, and invites those
 * people. Visits and cart additions come in two steps: first a list of products, then the users
 * for one product_id. Each request is a GET, the invitations too, so calling an invite twice sends
 * two requests. Lists go through a row reader, and invitation replies are returned unread.
 */
import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { takingList } from './readers/fill'
import {
  readCartLead,
  readCartLeads,
  readFanLead,
  readIntention,
  readSearchLead,
  readVisitLead,
  readVisitLeads,
} from './readers/sales'
import type {
  CartLead,
  CartLeads,
  FanLead,
  Intention,
  LeadInvitation,
  SearchLead,
  VisitLead,
  VisitLeads,
} from './records/lead'

/**
 * The days number is typed on the page beside the rows, so it does not belong in readSearchLead.
 * The same goes for count0 in clueUserFansList.
 */
export const clueSearchList = (merId: Id, data: Paging) =>
  get<Listed<SearchLead> & { days: number }>(path`/api/store/merchant/search_list/${merId}`, data).then(
    takingList(readSearchLead),
  )
export const clueSearchInvite = (merId: Id, data: LeadInvitation) =>
  get(path`/api/store/merchant/search_invite/${merId}`, data)
export const clueUserFansList = (merId: Id, data: Paging) =>
  get<Listed<FanLead> & { count0: number }>(path`/api/store/merchant/user_list/${merId}`, data).then(
    takingList(readFanLead),
  )
export const clueUserFansInvite = (merId: Id, data: LeadInvitation) =>
  get(path`/api/store/merchant/user_invite/${merId}`, data)
/**
 * First step: groups of visits by product. The product_id picked from a row then goes to
 * clueAddGoodsVisitUserList.
 */
export const clueAddGoodsVisit = (merId: Id, data: Paging) =>
  get<Listed<VisitLeads>>(path`/api/store/merchant/visit_product_list/${merId}`, data).then(takingList(readVisitLeads))
export const clueAddGoodsVisitUserList = (merId: Id, data: Paging & { product_id: number }) =>
  get<Listed<VisitLead>>(path`/api/store/merchant/visit_list/${merId}`, data).then(takingList(readVisitLead))
/**
 * Has no merId, unlike clueSearchInvite, and requires product_id in the data instead. The cart
 * invitation below follows the same rule.
 */
export const clueAddGoodsVisitUserInvite = (data: LeadInvitation & { product_id: number }) =>
  get('/api/store/merchant/visit_invite', data)
export const clueAddGoodsCard = (merId: Id, data: Paging) =>
  get<Listed<CartLeads>>(path`/api/store/merchant/jiagou_product_list/${merId}`, data).then(takingList(readCartLeads))
/**
 * Second step after clueAddGoodsCard: readCartLead handles one user, whereas readCartLeads handles
 * one product's group.
 */
export const clueAddGoodsCardUserList = (merId: Id, data: Paging & { product_id: number }) =>
  get<Listed<CartLead>>(path`/api/store/merchant/jiagou_list/${merId}`, data).then(takingList(readCartLead))
export const clueAddGoodsCardUserInvite = (data: LeadInvitation & { product_id: number }) =>
  get('/api/store/merchant/jiagou_invite', data)
export const userSearch = (data: Paging) =>
  get<Listed<Intention>>('/api/qiugou/tuisong_msg2', data).then(takingList(readIntention))
