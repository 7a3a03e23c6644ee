export interface Coupon {
  coupon_id: number
  /** The store that gives it, 0 for the platform. */
  mer_id: number
  /** 0 for a whole store, 1 for products, 10 for everything, 11 for a category, 12 for several stores. */
  type: number
  title: string
  coupon_price: string
  use_min_price: string
  /** For how many days it holds after it was received. */
  coupon_time: number
  /** 1 once this user has received it. */
  issue: number
}
