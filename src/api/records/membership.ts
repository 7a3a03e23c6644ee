import type { Id } from '@/services/request'

/** An application for a store, as it stands in the list of the user's own. */
export interface StoreApplication {
  mer_intention_id: number
  mer_id: number
  mer_name: string
  create_time: string
  /** 0 waits for its review, 1 has passed it, anything else has not. */
  status: number
  /** Why it has not. */
  fail_msg: string
}

/** One application with what was entered, and the way into the web back office. */
export interface StoreApplicationDetail extends StoreApplication {
  merchant_category_ids: string
  images: string[]
  login_url: string
  /** The back office's account and its password. */
  phone: string
  password: string
  /** 4 "标准版", 5 "专业版", 7 "旗舰版". */
  mer_type_id: number
  /** How long the membership runs: for good with level 1, else to the end that belongs to the level. */
  merchantuser: { is_msvip: number; msvip_z_endtime: string; msvip_q_endtime: string } | null
}

/** What an application for a store says. */
export interface StoreApplicationRequest {
  mer_name: string
  /** Ids joined by ",", and their names. */
  merchant_category_ids: string
  merchant_category_name?: string
  images?: string[]
  phone?: string
}

/** The categories that the server offers in its own forms. */
export interface IntentionCategory {
  merchant_category_id: number
  category_name: string
}

/** A store membership that can be bought. */
export interface MembershipPlan {
  group_data_id: number
  value: {
    svip_name: string
    /** Yuan a year; 0 for one that costs nothing. */
    price: number | string
    quanyi_detail: string
    /** The period that a year's price is for, in words. */
    year_desc: string
    /** The edition: "3" or "2", or another. */
    merchant_type: string
  }
}

/** A question to which the server has the answers. */
export interface OptionGroup {
  title: string
  /** 1: several answers may be chosen. */
  is_duoxuan: number
  options: { label: string; value: Id }[]
}
export type OptionGroups = Record<string, OptionGroup>

/** What an applicant for the membership has entered before. */
export interface SavedMembershipForm {
  mer_intention_id: number
  category_ids: number[]
  /** Their names, joined by ",". */
  category_ids_zh: string
  /** The chosen values by the key of their question. */
  mer_select_options: Record<string, Id[]>
  mer_name: string
  name: string
  phone: string
  email: string
  job: string
  mer_address: string
  guanwang: string
}

/** What an applicant for the membership enters. The number is empty in the first application. */
export interface MembershipRequest extends Omit<SavedMembershipForm, 'mer_intention_id'> {
  mer_intention_id: Id
}

export interface MembershipPurchase {
  /** The plan. */
  group_data_id: Id
  /** Who referred the buyer. */
  spread_uid?: string
  phone?: string
  pay_type: string
  return_url: string
}

/** The offer by which new stores are won. */
export interface TrialOffer {
  images: string[]
  price: string
  org_price: string
  title: string
  sales: number
  /** The plan that it sells. */
  group_data_id: number
}

/** What the user has of the buyers' membership, and what it brings. */
export interface SvipState {
  user: {
    /** Above 0 while it runs. */
    is_svip: number
    svip_endtime: string
    svip_save_money: string
  }
  interests: { on_pic: string; name: string }[]
}

export interface SvipPlan {
  group_data_id: number
  value: {
    svip_name: string
    price: number | string
    cost_price: number | string
    /** The plan in Apple's store. */
    product_id: string
  }
}

export interface SvipOrder {
  title: string
  create_time: string
  end_time: string
  pay_type: string
  pay_price: string
  /** 0 is not paid. */
  status: number
}
