/*
 * Fills the gaps in records about commissions, levels, promoters, gift bags and partners. Patterns
 * for bills and summaries extend those of the wallet, so a field added there appears here as well.
 * Sums are kept as text with their decimals, while counts are numbers. The reader of level states
 * needs a second pass, because the keys of its tasks are not known beforehand.
 */
import type {
  BagExplanation,
  CommissionBill,
  CommissionLevel,
  CommissionSummary,
  GiftBag,
  InvitationPosters,
  LevelState,
  LevelTask,
  PromotedProduct,
  PromoterRanking,
  ReferredUser,
  SpreadOrder,
} from '../records/commission'
import type { PartnerOffer, PartnerRanking, RankedPartner } from '../records/partner'
import { fill, optional, type Empty } from './fill'
import { bill, wallet } from './wallet'

// What the pages about commissions find where the server says nothing.

const level: Empty<CommissionLevel> = { brokerage_level: 0, brokerage_name: '', extension_one: 0, extension_two: 0 }
const posters: Empty<InvitationPosters> = { poster: [{ pic: '' }], qrcode: '', nickname: '', mark: '' }
const explanation: Empty<BagExplanation> = { explain: '', data: [{ img: '', title: '' }] }
const offer: Empty<PartnerOffer> = { images: [], content: [], button_desc: '', reward_money: '0' }
/**
 * The level is optional, so a bill without one differs from a bill of level 0. A missing
 * is_daozhang reads as 1, not 0.
 */
const commissionBill: Empty<CommissionBill> = { ...bill, level: optional(0), is_daozhang: 1 }
const summary: Empty<CommissionSummary> = {
  ...wallet,
  total_brokerage: '0.00',
  lock_brokerage: '0.00',
  user_extract_min: '0',
  total_extract: '0.00',
  spread_total: 0,
}
const order: Empty<SpreadOrder> = {
  order_sn: '',
  pay_time: '',
  brokerage: '0.00',
  user: { avatar: '', nickname: '' },
}

const referred: Empty<ReferredUser> = {
  avatar: '',
  nickname: '',
  spread_time: '',
  pay_price: '0.00',
  pay_count: 0,
  spread_count: 0,
}
/**
 * Goods without a picture get a local placeholder, so an image element has something to load.
 */
const goods = { image: '/static/missing.svg', store_name: '', store_info: '', price: '' }
const promoted: Empty<PromotedProduct> = { ...goods, is_yijia: 0, extension: '0' }
const bag: Empty<GiftBag> = { ...goods, product_type: 0 }
const promoters: Empty<PromoterRanking> = { list: [{ avatar: '', nickname: '', count: '0' }], count: 0, position: 0 }
const partner: Empty<RankedPartner> = {
  account: '',
  avatar: '',
  msvip_brokerage_num: 0,
  msvip_brokerage_price: '0.00',
}
/**
 * A user with no place in the ranking has no my at all, rather than a blank partner.
 */
const partners: Empty<PartnerRanking> = { list: [partner], count: 0, my: optional(partner) }

export const readSummary = (record: CommissionSummary) => fill(record, summary)
export const readPromoted = (row: PromotedProduct) => fill(row, promoted)
export const readBag = (row: GiftBag) => fill(row, bag)
export const readPromoters = (record: PromoterRanking) => fill(record, promoters)
export const readPartners = (record: PartnerRanking) => fill(record, partners)
export const readTerms = (record: { sys_brokerage: string }) => fill(record, { sys_brokerage: '' })
export const readCommissionBill = (record: CommissionBill) => fill(record, commissionBill)
export const readSpreadOrder = (record: SpreadOrder) => fill(record, order)
export const readReferredUser = (record: ReferredUser) => fill(record, referred)
export const readLevel = (row: CommissionLevel) => fill(row, level)
/**
 * Shared by the three levels of a state. As it is optional, an absent level stays absent and is
 * not mistaken for level 0.
 */
const named = optional({ brokerage_level: 0, brokerage_name: '' })
const task: Empty<LevelTask> = { name: '', num: '0', task: '0' }
/**
 * The first fill settles the levels and leaves the tasks as they came, since an empty pattern
 * names no fields. Then each task is filled under its own key: { a: { name: 'A', num: 3 } }
 * becomes { a: { name: 'A', num: '3', task: '0' } }. Without brokerage_rate the result is an empty
 * record, so callers can go through it without a check.
 */
export function readLevelState(record: LevelState): LevelState {
  const state = { brokerage: named, next_brokerage: named, down_brokerage: named, brokerage_rate: optional({}) }
  const { brokerage_rate, ...levels } = fill(record, state)
  const tasks = Object.entries(brokerage_rate ?? {}).map(([kind, row]) => [kind, fill(row, task)])
  return { ...levels, brokerage_rate: Object.fromEntries(tasks) as LevelState['brokerage_rate'] }
}
export const readPosters = (record: InvitationPosters) => fill(record, posters)
export const readExplanation = (record: BagExplanation) => fill(record, explanation)
export const readPartnerOffer = (record: PartnerOffer) => fill(record, offer)
