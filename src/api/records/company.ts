import type { Id } from '@/services/request'
import type { Product, RankedProduct } from './product'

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

/** Which stores a list shows; where nothing is chosen the text is empty. */
export interface MerchantFilter extends Partial<
  Record<'order' | 'category_id' | 'type_id' | 'jingying_type' | 'province_id' | 'is_best', Id>
> {
  keyword?: string
}

/** A row of the store lists. */
export interface MerchantRow extends Omit<
  Merchant,
  | ('mer_address' | 'service_phone' | 'category_id' | 'type_id' | 'jingying_type' | 'province_id' | 'city')
  | ('service_score' | 'care_count')
> {
  /** 1 when the signed-in user follows it. */
  is_care: number
  product_count: number
  recommend: RankedProduct[]
  /** What kind of business it is. */
  type_name: string
  region_city: string
  mer_phone: string
}

/** Goods that a company recommends on its own pages. */
export type RecommendedProduct = Pick<
  Product,
  'product_id' | 'product_type' | 'image' | 'store_name' | 'store_info' | 'price' | 'is_yijia' | 'sys_labels'
>

/** A company as its own pages show it. */
export interface CompanyDetail extends Omit<
  Merchant,
  'category_id' | 'category_name' | 'jingying_type' | 'province_id' | 'city' | 'visit_num'
> {
  /** The name for narrow places. */
  thumb_mer_name: string
  category_name: { category_name: string } | null
  type_name: { mer_type_id: number; type_name: string } | null
  /** Whether the signed-in user follows it. */
  care: boolean
  latitude: string
  longitude: string
  /** When it opens and closes. */
  mer_take_time: string[]
  /** The album and the video of the company, then those of its store. */
  mer_xiangce: string[]
  video_first_image1: string
  mer_xiangce2: string[]
  video2: string
  video_first_image2: string
  all_recommend2: RecommendedProduct[]
  /** What only the store's owner edits: its text in HTML, and the ids and names of its trades, joined by ",". */
  about_us?: string
  category_ids?: string
  category_names?: string
  /** 0 until the owner has told about the store, and while it has no goods. */
  is_zhuangxiu?: number
  is_product?: number
}

/** What a company tells about itself when it opens a store, and later. */
export interface ProfileRequest {
  mer_name: string
  mer_avatar?: string
  /** Ids joined by ",". */
  category_ids: string
  mer_xiangce: string[]
  mini_banner?: string
  video1: string
  chengli_time: string
  mer_info: string
}

export interface CompanyMember {
  avatar: string
  nickname: string
  province: string
  phone: string
  /** Whom the store's poster names. */
  user: CardOwner
}
export interface CardOwner {
  nickname: string
  account: string
}

/** What a company tells about itself. */
export interface AboutCompany {
  /** HTML. */
  about_us: string
  members: CompanyMember[]
  /** Its milestones. */
  lichengs: { image: string; title: string; title2: string; start_time: string; end_time: string }[]
  /** Its videos. */
  shixiangs: { video_first_url: string; title: string; title2: string; video: string }[]
}

/** What is on record about a company. */
export interface CompanyRecords {
  dangan: { name: string; value: string }[]
  brands: { list: { pic: string }[] }
  /** 1: its figures may be seen. */
  mer_data_show: number
  jy_data: { phone_num: number; visit_user_num: number; order_num: number; visit_num: number }
}

/** What a company shows at a fair. */
export interface Exhibit {
  image: string
  store_name: string
  price: string
  is_yijia: number
  /** The same in the mall, 0 without it. */
  old_product_id: number
}

/** A picture whose characters the visitor has to type. */
export interface CertificateCaptcha {
  key: string
  captcha: string
}
