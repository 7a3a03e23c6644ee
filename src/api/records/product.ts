import type { Merchant } from './company'
import type { Order } from './order'
import type { Review } from './review'

/** A category of the mall. The tree has three levels. */
export interface ProductCategory {
  store_category_id: number
  cate_name: string
  /** 1 for the top level. */
  level: number
  pic: string
  children: ProductCategory[]
}

export interface Brand {
  brand_id: number
  brand_name: string
  pic: string
  /** How many of its goods are on sale. */
  product_count: number
}

/** What a supplier tells to have a brand shown. */
export interface BrandApplication {
  brand_category_id: number[]
  brand_name: string
  /** Its logo. */
  pic: string[]
  company: string
  linker: string
  mobile: string
}

export interface Parameter {
  name: string
  value: string
}

export interface OptionGroup {
  attr_name: string
  attr_value: { attr: string }[]
}

/** One combination of options that can be bought. */
export interface Sku {
  /** The option texts in the order of the groups, joined by commas; empty for a product without groups. */
  sku: string
  unique: string
  stock: number
  price: string
  /** The market price. */
  ot_price: string
  svip_price: string
  m_svip_price: string
  image: string
  bar_code: string
  /** 1: the price is given on request. */
  is_yijia: number
  /** What a promoter earns by it. */
  extension_one: string
}

export interface Guarantee {
  guarantee_name: string
  guarantee_info: string
  image: string
}

/** A limited-time offer; times are in seconds. */
export interface Offer {
  price: string
  svip_price: string
  m_svip_price: string
  /** Per cent of the ordinary price: 85 is "8.5折". */
  discount_rate?: number
  start_time: number
  end_time: number
}

/** What one user may buy of a flash sale. */
export interface SeckillActive {
  active_id: number
  /** In one order. */
  once_pay_num: number
  /** In one day. */
  once_pay_count: number
  /** In the whole sale. */
  all_pay_count: number
}

/** The terms of a group buy. */
export interface GroupBuy {
  product_group_id: number
  price: string
  /** How many members a team needs. */
  buying_count_num: number
  /** How much one user may buy in one order, and in all. */
  once_pay_count: number
  pay_count: number
  create_time: string
  end_time: string
}

/** A product with all that is the same for everybody. Money is a text with two decimals. */
export interface Product {
  product_id: number
  /** 0 ordinary, 1 flash sale, 2 presale, 4 group buy. */
  product_type: number
  /** 0 goods that are delivered, 1 and 2 tickets and services. */
  type: number
  /** "16" marks a conference and "17" a trade fair sold as a product. */
  sys_labels: string[]
  mer_id: number
  cate_id: number
  image: string
  slider_image: string[]
  video_link: string
  video_first_url: string
  store_name: string
  store_info: string
  unit_name: string
  price: string
  /** The market price. */
  ot_price: string
  /** The prices for the two kinds of members, "0.00" without one. */
  svip_price: string
  m_svip_price: string
  svip_image: string
  m_svip_image: string
  /** 1: the price is given on request. */
  is_yijia: number
  is_discount: number
  product_prefer?: Offer
  is_coupon: number
  is_group: number
  is_seckill: number
  seckillActive?: SeckillActive
  is_new: number
  is_good: number
  stock: number
  sales: number
  browse: number
  /** The balance of a presale and when it can be paid, for one piece that is ordered now. */
  presellOrder?: Order['presellOrder']
  /** How many one order must and may hold, 0 without a limit. */
  once_min_count: number
  once_max_count: number
  attr: OptionGroup[]
  new_sku: Sku[]
  platform_params: Parameter[]
  mer_params: Parameter[]
  /** The description in HTML. */
  content: { content: string }
  send_region: string
  send_info: { send_region: string; send_time: string; send_way: string; sned_price: string }
  send_desc: string
  /** 1: the store delivers free above `baoyou_money`. */
  is_baoyou: number
  baoyou_money: string
  guaranteeTemplate: Guarantee[]
  guaranteeTemplate_1: Guarantee[]
  guaranteeTemplate_2: Guarantee[]
  is_exhibition: number
  exhibition_name: string
  /** 1: sharing it earns a commission, and `extension_self` 1: so does buying it oneself. */
  is_extension: number
  extension_price: string
  max_extension: string
  extension_self: number
}

/** The store of a product, as its page shows it. */
export interface ProductStore extends Pick<
  Merchant,
  'mer_id' | 'mer_name' | 'mer_avatar' | 'category_name' | 'msvip_image' | 'service_phone' | 'care_count'
> {
  product_count: number
  /** The signed-in user follows it. */
  care: boolean
  recommend: RankedProduct[]
}

/** A product with all that its page shows. */
export interface ProductDetail extends Product {
  merchant: ProductStore
  /** Among the signed-in user's favourites. */
  isRelation: boolean
  topReply?: Review
  replayData: { count: number }
}

/** A flash sale, with what the signed-in user has bought of it. */
export interface SeckillDetail extends ProductDetail {
  seckillActive: SeckillActive
  day_buy_num: number
  all_buy_num: number
}

/** Buyers who wait for others. */
export interface GroupTeam {
  group_buying_id: number
  initiator: { avatar: string; nickname: string }
  buying_count_num: number
  yet_buying_num: number
  /** In seconds. */
  end_time: number
}

/** A group buy, with what the signed-in user has bought of it. */
export interface GroupDetail extends GroupBuy {
  product: ProductDetail
  groupBuying: GroupTeam[]
  buyed_num: number
}

/** Somebody to ask about a product. */
export interface SalesContact {
  service_id: number
  avatar: string
  nickname: string
  /** The store, 0 for a guide of the platform. */
  mer_id: number
  mer_name: string
  province: string
  phone: string
  /** How many users this contact has served. */
  phone_num: number
}

/** A store that sells goods like this one. */
export interface SalesStore extends Pick<Merchant, 'mer_id' | 'mer_name' | 'mer_avatar' | 'type_id'> {
  phone: string
  phone_num: number
  browse: number
}

/** Goods like this one, as the contact panel shows them. */
export type SimilarProduct = Pick<
  Product,
  'product_id' | 'image' | 'store_name' | 'is_yijia' | 'price' | 'unit_name' | 'sales'
>

/** A row of the product lists. */
export interface ProductRow extends Pick<
  Product,
  | 'product_id'
  | 'product_type'
  | 'sys_labels'
  | 'image'
  | 'store_name'
  | 'store_info'
  | 'price'
  | 'ot_price'
  | 'm_svip_price'
  | 'sales'
> {
  merchant?: Pick<Merchant, 'mer_id' | 'mer_name'>
  mer_id?: number
  /** Told where goods are listed by what VIPs pay. */
  svip_price?: string
  product: Pick<
    Product,
    | 'image'
    | 'store_name'
    | 'store_info'
    | 'price'
    | 'svip_price'
    | 'm_svip_price'
    | 'is_yijia'
    | 'is_discount'
    | 'product_prefer'
    | 'is_coupon'
    | 'is_group'
    | 'is_seckill'
    | 'send_region'
    | 'is_extension'
    | 'extension_price'
    | 'extension_self'
  >
}

/** A product of a hot ranking, or one that a store recommends. */
export type RankedProduct = Pick<
  Product,
  'product_id' | 'product_type' | 'image' | 'store_name' | 'price' | 'm_svip_price' | 'is_yijia' | 'sales' | 'browse'
>

export interface Ranking {
  list: RankedProduct[]
  count: number
}

export interface FavouriteRow {
  /** Removes the favourite. */
  type_id: number
  spu: Pick<Product, 'product_id' | 'product_type' | 'image' | 'store_name' | 'store_info' | 'price' | 'is_yijia'>
}

export interface HistoryRow extends Pick<
  Product,
  'product_id' | 'product_type' | 'store_name' | 'store_info' | 'price' | 'is_yijia'
> {
  thumb_image: string
}
