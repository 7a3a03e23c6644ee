/** A place in the app that shows advertisements, with the positions that can be booked there. */
export interface AdSlot {
  ggw_id: number
  image: string
  name: string
  remark: string
  /** For a week. */
  price: string
  sku_data: AdPosition[]
}

export interface AdPosition {
  ggw_id: number
  name: string
  /** Empty where that of the slot says enough. */
  image: string
  value: string
}

export interface AdPositionDetail {
  /** For a week, as the position's `value`. */
  price2: string
  date_arr: AdDay[]
}

export interface AdDay {
  date: string
  price: string
  /** Anything but 0: somebody else has booked it. */
  is_sale: number
  /** Set where the day costs less than others. */
  is_ext?: number
}

/** Who has seen a slot: a number for each day of the month, and their sums. */
export interface AdAudience {
  date: string[]
  pv: number[]
  uv: number[]
  pv_sum: number
  uv_sum: number
}

export interface AdOrder {
  image: string
  title: string
  pay_time: string
  order_info?: { start_date: string; end_date: string; gg_name: string }
}
