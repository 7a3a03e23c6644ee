/** What the partners' programme says about itself. */
export interface PartnerOffer {
  images: string[]
  content: string[]
  button_desc: string
  /** In yuan, for each person who installs the app. */
  reward_money: string | number
}

export interface RankedPartner {
  /** A phone number; it is only shown masked. */
  account: string
  avatar: string
  msvip_brokerage_num: number
  msvip_brokerage_price: string
}

export interface PartnerRanking {
  list: RankedPartner[]
  count: number
  /** The user's own row; its account is empty without one. */
  my?: RankedPartner | null
}

export interface PartnerApplication {
  hangye: string
  company_name: string
  job: string
  phone: string
  name: string
  email: string
}
