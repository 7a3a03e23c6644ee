/** How far the store has come with somebody: 0 not asked, 1 asked, 2 may be phoned, 3 refused, 4 not for now. */
export type InviteStatus = 0 | 1 | 2 | 3 | 4

interface LeadRecord {
  uid: number
  avatar: string
  create_time: string
  invite_status: InviteStatus
  /** The phone number. */
  account: string
}

export interface CartLead extends LeadRecord {
  jiagou_name: string
}
export interface VisitLead extends LeadRecord {
  visit_name: string
  nickname: string
}
export interface SearchLead extends LeadRecord {
  visit_name: string
  /** What was searched for. */
  content: string
}
export interface FanLead extends LeadRecord {
  fans_name: string
}

/** Asks people to let the store contact them. */
export interface LeadInvitation {
  /** 0: the one of this `uid`, 1: everybody. */
  type: number
  uid: number
  invite_status: InviteStatus
}

interface GoodsOfLeads {
  product_id: number
  store_name: string
  /** The people of so many days are counted. */
  days: number
}
/** Goods with the first of those who put them into their cart, or looked at them. */
export interface CartLeads extends GoodsOfLeads {
  thumb_image: string
  count: number
  list: CartLead[]
}
export interface VisitLeads extends GoodsOfLeads {
  image: string
  total: number
  visit_list: VisitLead[]
}

/** Somebody who wants to buy what the store sells. */
export interface Intention {
  avatar: string
  content: string
  phone: string
}
