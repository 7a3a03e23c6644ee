import type {
  BagExplanation,
  CommissionBill,
  CommissionLevel,
  InvitationPosters,
  LevelState,
  ReferredUser,
  SpreadOrder,
} from '../records/commission'
import type { PartnerOffer } from '../records/partner'
import { fill, type Empty } from './fill'

// What the pages about commissions find where the server says nothing.

const levels: Empty<CommissionLevel[]> = [{ brokerage_name: '', extension_one: 0, extension_two: 0 }]
const posters: Empty<InvitationPosters> = { poster: [{ pic: '' }], qrcode: '', nickname: '', mark: '' }
const explanation: Empty<BagExplanation> = { explain: '', data: [{ img: '', title: '' }] }
const offer: Empty<PartnerOffer> = { images: [], content: [], button_desc: '', reward_money: 0 }
const bill: Empty<CommissionBill> = { title: '', number: '0.00', create_time: '' }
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

/** Those that can be chosen. */
export const readBanks = (record: { name: string }[]) => fill(record, [{ name: '' }])
export const readCommissionBill = (record: CommissionBill) => fill(record, bill)
export const readSpreadOrder = (record: SpreadOrder) => fill(record, order)
export const readReferredUser = (record: ReferredUser) => fill(record, referred)
export const readLevels = (record: CommissionLevel[]) => fill(record, levels)
/** An empty list stands for a user without a level. */
export const readLevelState = (record: LevelState): LevelState => (Array.isArray(record) ? {} : record)
export const readPosters = (record: InvitationPosters) => fill(record, posters)
export const readExplanation = (record: BagExplanation) => fill(record, explanation)
export const readPartnerOffer = (record: PartnerOffer) => fill(record, offer)
