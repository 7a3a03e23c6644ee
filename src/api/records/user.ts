import type { Address } from './address'

/** The signed-in user, as the server sends it. */
export interface User {
  uid: number
  phone: string
  nickname: string
  real_name?: string
  company?: string
  avatar: string
  /** 1 man, 2 woman, 0 not told. */
  sex: number
  birthday: string
  /** The user's own store, 0 without one. */
  mer_id: number
  /** Above 0 for a member with store rights; 1 is for good. */
  is_msvip: number
  msvip_z_endtime: string
  /** The same for members of level 3. */
  msvip_q_endtime?: string
  /** What memberships have saved so far. */
  svip_save_money?: string
  /** How many purchase requests a store member may still unlock this month without points. */
  free_unlock_num?: number
  /** The end of the standard edition for members of level 1; 0 or nothing for those who never had it. */
  five_endtime?: string | number
  /** Whose prices apply: 1 `svip_price`, 2 `m_svip_price`. */
  svip_type: number
  integral: number
  /** The same for the lottery's wheel, which takes its price from it. */
  total_integral?: number
  now_money: string
  /** Red-envelope money that can be withdrawn. */
  hongbao?: string
  /** The chosen industry categories, joined by commas; empty when none were ever chosen. */
  cate_ids: string
  /** The bound WeChat account, empty without one. */
  wechat_user_id?: string | number
  /** 1: earns commissions. */
  is_promoter: number
  /** 1: partner of a city. */
  is_msvip_spread: number
  /** 1: wants notices. */
  is_tongzhi: number
  /** 2: the followed stores see the user among their fans. */
  is_show_yinsi: number
  brokerage_price: string
  /** How many products are being promoted. */
  spread_products: number
  community_num: number
  total_coupon: number
  total_collect_product: number
  /** How often suppliers have called about the user's purchase requests. */
  qiugou_phone_num: number
  default_address?: Address
}

/** What every successful sign-in answers. */
export interface SignedIn {
  token: string
  user: User
}

/** A WeChat account: signed in when a phone number is bound to it, else to be bound. */
export interface WeChatSignIn extends Partial<SignedIn> {
  is_bind: number
  unionid: string
}

/** The puzzle, solved already, that each text message costs. */
export interface Captcha {
  token: string
  point: { x: number; y: number }
}

/** The numbers on the order entries. */
export interface OrderCounts {
  noPay: number
  noPostage: number
  noDeliver: number
  noComment: number
  shouhou: number
}

/** Binds a phone number to an account at WeChat or QQ. */
export type PhoneBinding = Record<'open_id' | 'phone' | 'sms_code', string>

export interface ProfileChange extends Partial<Record<'nickname' | 'avatar' | 'sex' | 'birthday', string>> {
  is_show_yinsi?: number
}
