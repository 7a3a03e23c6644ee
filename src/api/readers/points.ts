/*
 * Gives records about points, rankings and sign-ins a fallback for the fields that an answer
 * leaves out. The tables are built once, when the module loads, and a reader only pairs one record
 * type with its table and hands both to `fill`. In a table, a one-element array describes the rows
 * of a list, and `optional` marks what may stay absent. `signed` serves twice: for a sign-in on
 * its own and for the rows of a month.
 */
import type {
  OwnProduct,
  PointsOffer,
  RankedRow,
  RankEstimate,
  RankingReport,
  SignInMonth,
  SignInRecord,
  SignInState,
} from '../records/points'
import { fill, optional, type Empty } from './fill'

// What the pages about points find where the server says nothing.

const offer: Empty<PointsOffer> = {
  list: [{ value: { price: '', integral: '', name: '', is_auto: optional(false) } }],
  rate: 0,
}
const estimate: Empty<RankEstimate> = { index_point: 0, cate_point: 0, search_point: 0, yugu: optional(0) }
const report: Empty<RankingReport> = {
  index_count: 0,
  cate_count: 0,
  search_count: 0,
  index_point_avg: '0',
  cate_point_avg: '0',
  search_point_avg: '0',
}
const signIn: Empty<SignInState> = {
  userInfo: { avatar: '', integral: 0 },
  title: [{ value: { sign_day: '', sign_integral: 0 } }],
  sign_num: 0,
  is_sign: 0,
  count: 0,
}
const signed: Empty<SignInRecord> = { title: '', create_time: '', number: '0' }
const month: Empty<SignInMonth> = { month: '', list: [signed] }

export const readPointsOffer = (record: PointsOffer) => fill(record, offer)
export const readEstimate = (record: RankEstimate) => fill(record, estimate)
export const readReport = (record: RankingReport) => fill(record, report)
export const readSignIn = (record: SignInState) => fill(record, signIn)
export const readSigned = (row: SignInRecord) => fill(row, signed)
export const readMonth = (row: SignInMonth) => fill(row, month)
/**
 * The image falls back to a local picture rather than to empty text, so that a row without one
 * still has something to show.
 */
export const readOwnProduct = (row: OwnProduct) =>
  fill(row, { image: '/static/missing.svg', store_name: '', price: '' })
export const readRankedRow = (row: RankedRow) =>
  fill(row, { image: '/static/missing.svg', store_name: '', zhishu: 0, no: 0 })
