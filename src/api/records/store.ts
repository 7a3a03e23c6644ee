import type { Product, ProductRow } from './product'

/** Goods of a store with everything that their album shows. */
export interface AlbumRow extends ProductRow {
  product: ProductRow['product'] & Partial<Pick<Product, 'slider_image' | 'video_link' | 'video_first_url'>>
}

export interface FlashSaleRow extends Pick<
  Product,
  'product_id' | 'product_type' | 'image' | 'store_name' | 'price' | 'ot_price' | 'sales'
> {
  /** 0: this user may buy no more of it today. */
  can_buy: number
}

export interface GroupBuyRow {
  product_group_id: number
  price: string
  /** How many members a team needs. */
  buying_num: number
  product: Pick<Product, 'product_type' | 'image' | 'store_name' | 'sales' | 'unit_name'>
}

/** Somebody who wanted to phone a store. */
export interface Caller {
  uid: number
  create_time: string
  /** -1 not asked yet, 0 asked to talk, 1 agreed, 2 refused. */
  yq_status: number
  user: { avatar: string; nickname: string; account: string; phone: string }
}

/** A store asks the user to talk. */
export interface CallInvitation {
  yq_id: number
  mer_avatar: string
  mer_name: string
  yq_time: string
  /** 0 waits for an answer, 1 accepted, 2 refused. */
  status: number
}

export interface Follower {
  avatar: string
  nickname: string
  phone: string
  /** 2: the store may see and dial the number. */
  is_show_yinsi: number
  create_time: string
  /** The follower among those who write posts. */
  focus?: { uid: number } | null
}
