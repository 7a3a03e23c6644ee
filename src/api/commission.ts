/*
 * Requests for commission, promotion, gift bags and partners. Each GET hands its reply to the
 * reader for its record, so pages get read data and not the raw reply. Lists with paging use
 * takingList; summaries and rankings are one record and use taking, even where the request itself
 * has paging.
 */
import { get, type Id, type Listed, type Paging, post } from '@/services/request'
import {
  readCommissionBill,
  readExplanation,
  readBag,
  readLevel,
  readPartners,
  readPromoted,
  readPromoters,
  readSummary,
  readTerms,
  readLevelState,
  readReferredUser,
  readSpreadOrder,
} from './readers/commission'
import { taking, takingList, takingRows } from './readers/fill'
import type {
  BagExplanation,
  CommissionBill,
  CommissionLevel,
  CommissionSummary,
  GiftBag,
  LevelState,
  PromotedProduct,
  PromoterRanking,
  ReferredUser,
  SpreadOrder,
} from './records/commission'
import type { PartnerApplication, PartnerRanking } from './records/partner'

export const moneyInfo = () => get<CommissionSummary>('/api/user/spread_info').then(taking(readSummary))
export const brokerageList = (data: Paging & { brokerage_type: string }) =>
  get<Listed<CommissionBill>>('/api/user/brokerage_list', data).then(takingList(readCommissionBill))
/**
 * Paged like the lists, but the reply is one ranking record, hence taking.
 */
export const brokerageRankingList = (data: Paging & { type: string }) =>
  get<PromoterRanking>('/api/user/brokerage_top', data).then(taking(readPromoters))
/**
 * All levels as a bare array; brokerageInfo below gives the single record of the user's state
 * instead.
 */
export const brokerageInfoAll = () => get<CommissionLevel[]>('/api/user/brokerage/all').then(takingRows(readLevel))
export const brokerageInfo = () => get<LevelState>('/api/user/brokerage/info').then(taking(readLevelState))
/**
 * The text sits in the field sys_brokerage of the reply, not in the reply itself.
 */
export const brokerageAgreement = () =>
  get<{ sys_brokerage: string }>('/api/agreement/sys_brokerage').then(taking(readTerms))
export const spreadOrderList = (data: Paging & { time_type: string }) =>
  get<Listed<SpreadOrder>>('/api/user/spread_order', data).then(takingList(readSpreadOrder))
export const spreadList = (data: Paging & { level: string }) =>
  get<Listed<ReferredUser>>('/api/user/spread_list', data).then(takingList(readReferredUser))
export const spreadProductList = (data: Paging & { order_type: string }) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product', data).then(takingList(readPromoted))
/**
 * Same query and reader as spreadProductList; only the address differs, so a change to
 * readPromoted reaches both.
 */
export const spreadProductList2 = (data: Paging & { order_type: string }) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product2', data).then(takingList(readPromoted))

// Gift bags and partners
export const bagExplain = () => get<BagExplanation>('/api/store/product/bag/explain').then(taking(readExplanation))
/**
 * Takes no paging, yet its reply has a list like that of bagList, and both share readBag.
 */
export const bagRecommend = () => get<{ list: GiftBag[] }>('/api/product/spu/bag/recommend').then(takingList(readBag))
export const bagList = (data: Paging) => get<Listed<GiftBag>>('/api/product/spu/bag', data).then(takingList(readBag))
/**
 * The application may be left out, and then the post goes without a body of data.
 */
export const applyMsvipSpread = (data?: PartnerApplication) => post('/api/user/apply_msvip_spread', data)
/**
 * Needs a uid beside the paging, and gives one record with the ranking in it.
 */
export const msvipSpreadRank = (data: Paging & { uid: Id }) =>
  get<PartnerRanking>('/api/user/msvip_spread_rank2', data).then(taking(readPartners))
