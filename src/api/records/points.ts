/** Points that can be bought for money. */
export interface PointsPackage {
  group_data_id: number
  value: {
    /** In yuan. */
    price: string
    /** How many points that buys. */
    integral: string | number
    name: string
    /** The user types the amount. */
    is_auto?: boolean
  }
}

export interface PointsOffer {
  list: PointsPackage[]
  /** What one point costs. */
  rate: string | number
}

/** The lists of the shop in which points raise a product, as the server names them. */
export type PointsList = 'index_point' | 'cate_point' | 'search_point'

/** Points that raise a product in one of them; both are empty while none is chosen. */
export interface PointsBid {
  add_point: string
  type: PointsList | ''
}

/** A product that points have raised in one of them. */
export interface RankedRow {
  product_id: number
  image: string
  store_name: string
  /** The points that it carries there. */
  zhishu: number
  /** Its place. */
  no: number
}

/** One of the user's own products. */
export interface OwnProduct {
  product_id: number
  image: string
  store_name: string
  price: string
}

/** How many products take part in each list. */
export interface RankEstimate extends Record<PointsList, number> {
  /** The place that the points would bring. */
  yugu?: number
}

/** What raising products brings: how many take part in each list, and the points that they carry on average. */
export interface RankingReport {
  index_count: number
  cate_count: number
  search_count: number
  index_point_avg: string
  cate_point_avg: string
  search_point_avg: string
}

/** Where the user stands with the daily sign-in. */
export interface SignInState {
  userInfo: { avatar: string; integral: number }
  /** The days of a streak, and what each brings. */
  title: { value: { sign_day: string; sign_integral: number } }[]
  /** The day reached, counted from 1; 0 before the first. */
  sign_num: number
  /** 1 once it is done for today. */
  is_sign: number
  /** The days of all time. */
  count: number
}

export interface SignInRecord {
  title: string
  create_time: string
  number: string
}

export interface SignInMonth {
  month: string
  list: SignInRecord[]
}

export interface PointsPurchase {
  /** The package. */
  group_data_id: string
  price?: number | string
  integral: string
  pay_type: string
  return_url: string
}
