import type { Id } from '@/services/request'
import type { Exhibit } from './company'
import type { ExhibitorPlace } from './exhibition'
import type { FormQuestion } from './form'
import type { Post } from './post'

/** What a fair or conference sells to those who come. Money is a text with two decimals. */
export interface Ticket {
  /** Goes into the cart. */
  unique: string
  /** "VIP" */
  tag: string
  /** What it is for. */
  zhanwei_type: string
  /** "1" admits a visitor, others are packages for sponsors. */
  zhanwei_type2: string
  price: string
  /** For who is no member. */
  ot_price: string
  stock: number
  /** How many persons come with one of it. */
  num: number
  /** Contains "menpiao" for a visitor ticket. */
  svg_id: string
}

export interface TicketKind {
  image: string
  tag: string
  desc: string
  stock: number
  svg_id: string
  /** The pages that a server has laid out sell them by category. */
  fenlei_id: number
  list: Ticket[]
}

/** A theme under which people look back on earlier editions. */
export interface ReviewTopic {
  topic_id: number
  topic_name: string
  pic: string
  count_view: number
}

export interface Seat {
  /** Who sits there. */
  name: string
  /** Empty without one. */
  zuowei_no: string
}

/** The seats of a guest: in the hall, at dinner, and the hotel room. */
export interface GuestSeats {
  info1: Seat
  info2: Seat
  info3: Seat
}

export interface SeatRecord extends Pick<GuestSeats, 'info1' | 'info2'> {
  /** The seating plans of the hall and of the dinner. */
  info1_image: string
  info2_image: string
}

/** Somebody whom a fair introduces: a buyer who visits it, or an exhibitor. */
export interface FairGuest {
  czs_avatar: string
  czs_name: string
  phone: string
  company_name: string
  cate_name: string
  product_id: number
}

/** A button of a page that the server has laid out. */
export interface LayoutButton {
  type: string
  title: string
  subTitle?: string
  image?: string
  /** Set for a picture as wide as the page. */
  is_danhang?: number
  beijing_color?: string
  word_color?: string
  word_color2?: string
  tuijian_words?: string
  /** The ground of those words. */
  color?: string
  url?: string
  appurl?: string
  richText_content?: string
}

export interface FairLayout {
  background_color: string
  /** The banner, the way there, the car park, and the foot. */
  image1?: string
  image2?: string
  image3?: string
  image4?: string
  /** Lies behind the buttons. */
  image_middle?: string
  url1?: string
  name1?: string
  /** Set when the buttons are pictures side by side. */
  is_hengban?: number
  button_list: LayoutButton[]
}

export interface SubConference {
  product_id: number
  image: string
  zhanhui_name: string
  kz_start_time: string
  kz_end_time: string
}

export interface Organiser {
  company: string
  phone: string
  linker: string
}

/** A trade fair or a conference. */
export interface Fair {
  product_id: number
  mer_id: number
  store_name: string
  product: {
    /** "16" a conference, "17" a trade fair. */
    sys_labels: string
    slider_image: string[]
    video_link: string
    video_first_url: string
    /** Of a booth or a ticket, "0.00" when it is free. */
    price: string
    /** Those who have registered. */
    sales: number
    /** HTML. */
    content: string
  }
  /** Pictures for the pages of exhibitors that have none of their own. */
  default_background: string[]
  /** 1: the server has laid the page out, as `page_arr` tells. */
  is_page: number
  page_arr?: FairLayout
  zhanhui_name: string
  zhanhui_name_en: string
  /** How often it takes place, 0 when that is not told. */
  zhouqi_id: number
  /** The first and the last day, and from when to when it is open on each. */
  kz_start_time: string
  kz_end_time: string
  kg_start_time: string
  kg_end_time: string
  /** When booths and paid tickets are sold, and when visitors can register. */
  xg_start_time: string
  xg_end_time: string
  bm_start_time: string
  bm_end_time: string
  /** The hall and its address. */
  zgmc: string
  zgdz: string
  latitude: number | string
  longitude: number | string
  /** Pictures of the floor plan, and the whole plan for those who look for a booth. */
  pingmian_image2?: string[]
  pingmian_image: string
  /** Set when booths can be chosen on a plan. */
  svg_url: string
  zh_sku: unknown[]
  /** Pictures of the programme, each with the page of the app that tells more. */
  rc: { image: string; url: string }[]
  /** HTML: the programme, the overview, the plan, the way there, what to know, the dinner, the car park. */
  rc_content: string
  gaikuang_content: string
  pingmian_content: string
  zhinan_content: string
  xvzhi_content: string
  wy_content: string
  tc_content: string
  new_menpiao_sku: TicketKind[]
  /** The same tickets in one list. */
  menpiao_sku: Ticket[]
  /** What it asks of its exhibitors and guests. */
  extend: FormQuestion[]
  /** What it asks when its guests are registered: of each person, and then once for all. */
  form2: FormQuestion[][]
  /** What the signed-in user is there: 1 a guest with a ticket, an exhibitor, and who may invite visitors. */
  is_join: number
  is_czs: number
  can_yq: number
  /** The ticket's code, the guest's seats, and when the room is free. */
  qrcode: string
  zuowei_info: GuestSeats
  ruzhu_time: string
  zbdw: Organiser[]
  xbdw: Organiser[]
  gz_count: number
  gz_list: FairGuest[]
  czs_count: number
  czs_list: FairGuest[]
  /** The user's own picture and booth there. */
  czs_avatar: string
  svg_id: string
  /** 1: the trade magazine has an issue about it. */
  zhzk: number
  cate_names: { cate_name: string; pic: string; store_category_id: number }[]
  huiyi_list: SubConference[]
  choujiang_id: number
  /** The album of its highlights. */
  huaxv_image: string
  huaxv_count: number
  /** What to know about refunds, returns, invoices, admission and fees. */
  tksm: string
  tpmzsm: string
  kpsm: string
  hxsm: string
  fysm: string
  /** The picture over its forms, and notes in HTML. */
  cover: string
  notice: string
}

/** How many take part in a category. */
export interface CategoryCount {
  cate_name: string
  /** Empty for all of them. */
  category_id: number | string
  czs_count: number
}

/** A company at a fair. */
export interface ExhibitorRow extends ExhibitorPlace {
  cate_name: string
  first_zimu: string
  product_id: number
  phone: string
  mer_id: number
  /** 1: it has a store here; -1: it has no page at all. */
  is_platform: number
  is_care: number
}

/** A visitor of a fair, or a guest of a conference. */
export interface VisitorRow {
  czs_avatar: string
  czs_name: string
  /** Set when the name is to be masked. */
  czs_name2: string
  company_name: string
  cate_name: string
  czs_id: number
  mer_id: number
}

/** An entry of a conference's address book. */
export interface GuestRow {
  czs_id: number
  czs_avatar: string
  linker: string
  job: string
  phone: string
  company_name: string
  cate_name: string
  first_zimu: string
  /** 0 without a store. */
  mer_id: number
  is_care: number
}

/** Rows by the first letter of their names, "#" for others. */
export interface LetterBook<Row> {
  count: number
  category_count: CategoryCount[]
  list: Record<string, Row[]>
  /** Those that are recommended. */
  command_list: Row[]
}

/** Somebody whom a store has for questions. */
export interface ServiceContact {
  service_id: number
  avatar: string
  nickname: string
  mer_name: string
  phone: string
  /** How often people have called. */
  phone_num: number
}

/** Somebody for whom the user buys tickets. */
export interface ContactPerson {
  lianxi_id: number
  company_name: string
  company_name_en: string
  linker: string
  linker_en: string
  phone: string
  job: string
  email: string
}

/** What a company shows at a fair, with all that its own page tells. */
export interface FairExhibit extends Omit<Exhibit, 'old_product_id'> {
  image2: string[]
  desc: string
  video: string
  video_first_url: string
  /** HTML. */
  content: string
  czs_id: number
  czs_name: string
}

/** What a company tells of something that it shows at a fair. */
export interface ExhibitRequest extends Pick<
  FairExhibit,
  'store_name' | 'image' | 'desc' | 'price' | 'video' | 'content'
> {
  /** All pictures, joined by ",". */
  image2: string
  product_id: Id
  mer_id: Id
}

/** A company at one fair. */
export interface ExhibitorDetail {
  czs_id: number
  product_id: number
  zhanhui_name: string
  /** The booth, empty without one, and the area where it lies. */
  zhanwei_no: string
  area_no: number
  /** 0 without a store. */
  mer_id: number
  mer_name: string
  mer_address: string
  lat: number | string
  long: number | string
  mer_xiangce?: string[]
  video1: string
  video_first_image1: string
  cate_name: string
  phone: string
  is_care: boolean
  browse: number
  /** HTML. */
  about_us: string
  zhanpin_list: FairExhibit[]
  community_list: { list: Post[] }
}
