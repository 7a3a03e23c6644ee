export interface Review {
  reply_id: number
  avatar: string
  nickname: string
  create_time: string
  /** 0 to 5 in halves. */
  rate: number
  /** The bought variant. */
  sku: string
  comment: string
  pics: string[]
  merchant_reply_content: string
  mer_avatar: string
}

/** How many reviews of each kind a product has. */
export interface ReviewCounts {
  count: number
  best: number
  middle: number
  negative: number
}

export interface Reviews {
  list: Review[]
  /** Of the kind that was asked for. */
  count: number
  stat: ReviewCounts
  /** The share of good ones, such as "96%". */
  rate: string
}

/** What a buyer says of one line of an order. Scores go from 1 to 5. */
export interface ReviewRequest {
  /** The line. */
  id: number
  comment: string
  postage_score: number
  product_score: number
  service_score: number
  pics: string[]
}
