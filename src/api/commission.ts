import { get, type Id, type Listed, type Paging, post } from '@/services/request'
import {
  readCommissionBill,
  readExplanation,
  readLevels,
  readLevelState,
  readReferredUser,
  readSpreadOrder,
} from './readers/commission'
import { taking, takingList } from './readers/fill'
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

export const moneyInfo = (isLoading?: boolean) => get<CommissionSummary>('/api/user/spread_info', undefined, isLoading)
export const brokerageList = (data: Paging & { brokerage_type: string }, isLoading?: boolean) =>
  get<Listed<CommissionBill>>('/api/user/brokerage_list', data, isLoading).then(takingList(readCommissionBill))
export const brokerageRankingList = (data: Paging & { type: string }, isLoading?: boolean) =>
  get<PromoterRanking>('/api/user/brokerage_top', data, isLoading)
export const brokerageInfoAll = (isLoading?: boolean) =>
  get<CommissionLevel[]>('/api/user/brokerage/all', undefined, isLoading).then(taking(readLevels))
export const brokerageInfo = (isLoading?: boolean) =>
  get<LevelState>('/api/user/brokerage/info', undefined, isLoading).then(taking(readLevelState))
export const brokerageAgreement = (isLoading?: boolean) =>
  get<{ sys_brokerage: string }>('/api/agreement/sys_brokerage', undefined, isLoading)
export const spreadOrderList = (data: Paging & { time_type: string }, isLoading?: boolean) =>
  get<Listed<SpreadOrder>>('/api/user/spread_order', data, isLoading).then(takingList(readSpreadOrder))
export const spreadList = (data: Paging & { level: string }, isLoading?: boolean) =>
  get<Listed<ReferredUser>>('/api/user/spread_list', data, isLoading).then(takingList(readReferredUser))
export const spreadProductList = (data: Paging & { order_type: string }, isLoading?: boolean) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product', data, isLoading)
export const spreadProductList2 = (data: Paging & { order_type: string }, isLoading?: boolean) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product2', data, isLoading)

// Gift bags and partners
export const bagExplain = (isLoading?: boolean) =>
  get<BagExplanation>('/api/store/product/bag/explain', undefined, isLoading).then(taking(readExplanation))
export const bagRecommend = (isLoading?: boolean) =>
  get<{ list: GiftBag[] }>('/api/product/spu/bag/recommend', undefined, isLoading)
export const bagList = (data: Paging, isLoading?: boolean) =>
  get<Listed<GiftBag>>('/api/product/spu/bag', data, isLoading)
export const applyMsvipSpread = (data?: PartnerApplication) => post('/api/user/apply_msvip_spread', data)
export const msvipSpreadRank = (data: Paging & { uid: Id }, isLoading?: boolean) =>
  get<PartnerRanking>('/api/user/msvip_spread_rank2', data, isLoading)
