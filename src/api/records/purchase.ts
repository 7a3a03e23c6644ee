import type { Listed } from '@/services/request'

/** What somebody wants to buy, as lists show it. */
export interface PurchaseRow {
  qiugou_id: number
  /** Who does. */
  uid: number
  image: string[]
  title: string
  cate_name: string
  qiugou_num: string
  content: string
  phone: string
  /** 1 once the signed-in user may see who it is. */
  is_jiesuo: number
  /** 0 while the platform reviews it, 2 once it is over; anything else is open to suppliers. */
  status: number
  /** 2 once it is over, in the list of the user's own. */
  qiugou_status2: number
  /** How often suppliers have called the buyer, and how often the signed-in user has. */
  count_phone: number
  count_phone2: number
}

/** To which requests their list is narrowed. */
export interface PurchaseFilter {
  keyword?: string
  order_type?: string
  region?: string
  /** 1: only those that the signed-in user has unlocked. */
  is_phone?: number
}

export interface PurchaseList extends Listed<PurchaseRow> {
  /** The points that it costs to see who wants to buy. */
  point?: number
  /** How many requests the signed-in user has posted. */
  myqiugoucount?: number
}

/** What a form asks for, and a request keeps. */
export interface PurchaseAnswers {
  title: string
  category_id: string | number
  qiugou_num: string
  content: string
  company: string
  /** Names from the province down, joined by "-". */
  address: string
  linker: string
  /** The country's code of the phone number. */
  area_no: string
  phone: string
  email: string
  end_time: string
  image: string[]
  video_link: string
}

/** What is sent of a form. The empty fields are those of an uploader that keeps its files under other names. */
export interface PurchaseRequest extends PurchaseAnswers {
  img: ''
  first_video_image: ''
}

/** What a product's page asks factories for. */
export interface QuoteRequest extends Pick<
  PurchaseAnswers,
  'title' | 'category_id' | 'qiugou_num' | 'content' | 'linker' | 'area_no' | 'phone'
> {
  /** The stores that shall answer, joined by ","; the platform chooses when there are none. */
  mer_id_str?: string
}

export interface PurchaseDetail extends Omit<PurchaseRow, keyof PurchaseAnswers>, PurchaseAnswers {
  create_time: string
  userInfo?: { uid: number; avatar: string; nickname: string }
  /** Whether the signed-in user follows the buyer. */
  is_fans: number
  /** Filled once the signed-in user has unlocked it. */
  unlockInfo: { is_shoucang: number }[]
  /** How many users keep it. */
  count_shoucang: number
  /** What it costs to see who wants to buy. */
  need_points: number
}

/** What the offer to post purchase requests says about itself. */
export interface PurchaseOffer {
  title_o: string
  images: string[]
  title: string
  /** How many requests have been posted. */
  sales: number
  /** Pictures. */
  content: string[]
  button_desc: string
  /** An in-app path. */
  app_button_url: string
}
