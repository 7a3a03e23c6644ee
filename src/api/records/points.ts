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
