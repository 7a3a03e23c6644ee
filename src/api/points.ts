import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { taking } from './readers/fill'
import { readEstimate, readMonths, readPointsOffer, readReport, readSignIn } from './readers/points'
import type { PayReply } from './records/order'
import type {
  OwnProduct,
  PointsOffer,
  PointsPurchase,
  RankedRow,
  RankEstimate,
  RankingReport,
  SignInMonth,
  SignInRecord,
  SignInState,
} from './records/points'
import type { Bill } from './records/wallet'

export const integralPayList = (data?: Params, isLoading?: boolean) =>
  get<PointsOffer>('/api/svip/pay_point_lst', data, isLoading).then(taking(readPointsOffer))
export const integralPay = (data: PointsPurchase) => post<PayReply>('/api/svip/pay_point', data)
export const integralRecordList = (data?: Params) => get<Listed<Bill>>('/api/user/integral/lst', data)
export const integralGoodsList = (data?: Params) => get<Listed<OwnProduct>>('/api/svip/product_list', data)
export const integralGoodsRanking = (data?: Params) => get<RankedRow[]>('/api/svip/point_product_rank', data)
export const integralPayGoodsRankEstimate = (data: Params, productId: Id) =>
  get<RankEstimate>(path`/api/svip/product_detail/${productId}`, data).then(taking(readEstimate))
export const integralPayGoodsRank = (data?: Params) => post('/api/svip/pay_point_product', data)
export const integralRankingDetail = (data?: Params, isLoading?: boolean) =>
  get<RankingReport>('/api/svip/point_baobiao', data, isLoading).then(taking(readReport))

// Daily sign-in
export const signInfo = (data?: Params) => get<SignInState>('/api/user/sign/info', data).then(taking(readSignIn))
export const signCreate = (data?: Params) => post<{ integral: number }>('/api/user/sign/create', data)
export const signList = (data?: Params, isLoading?: boolean) =>
  get<Listed<SignInRecord>>('/api/user/sign/lst', data, isLoading)
export const signMonthList = (data?: Params, isLoading?: boolean) =>
  get<SignInMonth[]>('/api/user/sign/month', data, isLoading).then(taking(readMonths))
