import type { Bill, Wallet } from './wallet'

/** What sharing has earned, with the wallet; money is a text with two decimals. */
export interface CommissionSummary extends Wallet {
  total_brokerage: string
  /** Earned, and not to be withdrawn yet. */
  lock_brokerage: string
  /** The smallest amount that may be withdrawn. */
  user_extract_min: string | number
  /** All that was withdrawn so far. */
  total_extract: string
  /** How many people the user has brought. */
  spread_total: number
}

export interface CommissionBill extends Bill {
  /** 1: from people that the user has brought, 2: from those that they have. Other movements have none. */
  level?: number | string
  /** 0 while it can't be withdrawn yet. */
  is_daozhang: number
}

/** An order that earns the user a commission. */
export interface SpreadOrder {
  order_sn: string
  pay_time: string
  brokerage: string
  user: { avatar: string; nickname: string }
}

/** Somebody whom the user has brought. */
export interface ReferredUser {
  uid: number
  avatar: string
  nickname: string
  spread_time: string
  /** What they have spent, on how many orders. */
  pay_price: string
  pay_count: number
  /** How many they have brought in turn. */
  spread_count: number
}

export interface RankedPromoter {
  uid: number
  avatar: string
  nickname: string
  /** What they have earned. */
  count: string
}

export interface PromoterRanking {
  list: RankedPromoter[]
  count: number
  /** The user's own place, 0 without one. */
  position: number
}

export interface CommissionLevel {
  brokerage_level: number
  brokerage_name: string
  /** By how many per cent both commissions rise. */
  extension_one: string | number
  extension_two: string | number
}

export interface LevelTask {
  name: string
  /** What is asked for, and what is reached. */
  num: string | number
  task: string | number
}

export type NamedLevel = Pick<CommissionLevel, 'brokerage_level' | 'brokerage_name'>

export interface LevelState {
  /** The user's own; the one being worked for; the one after that. */
  brokerage?: NamedLevel | null
  next_brokerage?: NamedLevel | null
  down_brokerage?: NamedLevel | null
  /** By what they count. */
  brokerage_rate?: Record<string, LevelTask> | null
}

export interface PromotedProduct {
  product_id: number
  image: string
  store_name: string
  store_info: string
  price: string
  /** 1: the supplier names the price only when asked. */
  is_yijia: number
  /** What selling one brings. */
  extension: string
}

/** The list numbers the ways otherwise than the request: 0 bank, 1 WeChat, 2 Alipay, 3 the wallet. */
export interface Withdrawal {
  extract_sn: string
  extract_type: number
  /** -1 refused, 0 under review, 1 paid. */
  status: number
  fail_msg: string
  create_time: string
  extract_price: string
}

/** Where the last withdrawal went; its `extract_type` is that of the list. */
export interface PayoutAccount {
  extract_type?: number
  real_name?: string
  bank_name?: string
  bank_code?: string
  bank_address?: string
  alipay_code?: string
  /** The picture of a code to pay to. */
  extract_pic?: string
}

export interface GiftBag {
  product_id: number
  product_type: number
  image: string
  store_name: string
  store_info: string
  price: string
}

export interface BagExplanation {
  /** Rich text. */
  explain: string
  data: { img: string; title: string }[]
}

export interface InvitationPosters {
  poster: { pic: string }[]
  qrcode: string
  nickname: string
  mark: string
}
