import type { RankedProduct } from './product'

export interface MerchantCategory {
  merchant_category_id: number
  category_name: string
  merchant_count: number
}

/** A store, with all that is the same for everybody. */
export interface Merchant {
  mer_id: number
  mer_name: string
  mer_avatar: string
  mer_info: string
  mer_address: string
  service_phone: string
  category_id: number
  category_name: string
  /** The membership: 4 "标准版", 5 "专业版", 7 "旗舰版", 0 none. */
  type_id: number
  /** The picture of its badge, empty without one. */
  msvip_image: string
  /** 1 factory, 2 brand, 3 dealer, 4 agent, 5 retailer. */
  jingying_type: number
  province_id: number
  city: string
  /** The buyers' score, up to 5. */
  service_score: number
  /** When the company was founded. */
  chengli_time: string
  mini_banner: string
  video1: string
  visit_num: number
  /** Its followers. */
  care_count: number
}

/** A row of the store lists. */
export interface MerchantRow extends Merchant {
  /** 1 when the signed-in user follows it. */
  is_care: number
  product_count: number
  recommend: RankedProduct[]
}
