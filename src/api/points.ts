/*
 * Sells points, lists their records, ranks products by them and runs the daily sign-in. A ranking
 * bid takes two calls: integralPayGoodsRankEstimate asks for an estimate, then
 * integralPayGoodsRank posts the bid. Neither keeps the bid, so the caller must pass the same
 * PointsBid fields to both.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { taking, takingList, takingRows } from './readers/fill'
import {
  readEstimate,
  readMonth,
  readOwnProduct,
  readPointsOffer,
  readRankedRow,
  readReport,
  readSigned,
  readSignIn,
} from './readers/points'
import { readBill } from './readers/wallet'
import type { PayReply } from './records/order'
import type {
  OwnProduct,
  PointsBid,
  PointsList,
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

export const integralPayList = () => get<PointsOffer>('/api/svip/pay_point_lst').then(taking(readPointsOffer))
export const integralPay = (data: PointsPurchase) => post<PayReply>('/api/svip/pay_point', data)
/**
 * The rows are typed as wallet bills and use the wallet's readBill, so a change to that reader
 * shows up here too.
 */
export const integralRecordList = (data: Paging & { pm: string }) =>
  get<Listed<Bill>>('/api/user/integral/lst', data).then(takingList(readBill))
export const integralGoodsList = (data: Paging) =>
  get<Listed<OwnProduct>>('/api/svip/product_list', data).then(takingList(readOwnProduct))
export const integralGoodsRanking = (data: { type: PointsList }) =>
  get<RankedRow[]>('/api/svip/point_product_rank', data).then(takingRows(readRankedRow))
/**
 * The product id is a separate argument for the path, while integralPayGoodsRank wants it inside
 * `data` as `product_id`.
 */
export const integralPayGoodsRankEstimate = (data: PointsBid, productId: Id) =>
  get<RankEstimate>(path`/api/svip/product_detail/${productId}`, data).then(taking(readEstimate))
export const integralPayGoodsRank = (data: PointsBid & { product_id: Id }) => post('/api/svip/pay_point_product', data)
export const integralRankingDetail = () => get<RankingReport>('/api/svip/point_baobiao').then(taking(readReport))

// Daily sign-in
export const signInfo = () => get<SignInState>('/api/user/sign/info').then(taking(readSignIn))
/**
 * There is nothing for the caller to choose, so an empty object is sent as data.
 */
export const signCreate = () => post<{ integral: number }>('/api/user/sign/create', {})
export const signList = (data: Paging) =>
  get<Listed<SignInRecord>>('/api/user/sign/lst', data).then(takingList(readSigned))
/**
 * Takes paging like signList, but the answer is typed as a bare array, so takingList would not
 * fit.
 */
export const signMonthList = (data: Paging) =>
  get<SignInMonth[]>('/api/user/sign/month', data).then(takingRows(readMonth))
