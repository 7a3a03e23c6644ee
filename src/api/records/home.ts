/** An advertisement of one of the numbered positions. */
export interface Ad {
  gg_id: number
  /** 3 opens the browser, 66 a mini program, 99 a web page, any other an in-app page. */
  type: number
  url: string
  target_link: string
  target_xcx_link?: string
  /** What the button below it says. */
  remark?: string
  cover?: string
  /** 3 marks a video. */
  ggw_type?: number
  /** The ground behind a banner of the mall. */
  background_color?: string
}

export interface RedEnvelope {
  /** The amount, once this user has claimed it. */
  hongbao?: string
  hongbao_start_time?: string
  hongbao_end_time?: string
}

/** What the timed popups show. */
export interface NoticeData {
  /** Set for a user whose company has a store here. */
  is_ruzhu?: number
  /** Whether the user wants notices; kept on the device. */
  is_tongzhi?: number
  /** Companies that opened a store, the latest first. */
  merchant_list?: { mer_avatar: string; mer_name: string; ruzhu_time: string }[]
  qiugou_list?: PurchaseNotice[]
  community_list?: PostNotice[]
  product_list?: QuoteNotice[]
}

/** Somebody who wants to buy. */
export interface PurchaseNotice {
  qiugou_id: number
  avatar: string
  linker: string
  phone: string
  company: string
  image: string
  title: string
  qiugou_num: string
  content: string
  qiugou_time: string
}

/** A post of the community. */
export interface PostNotice {
  community_id: number
  avatar: string
  nickname: string
  account: string
  mer_name: string
  image: string
  title_o: string
  title: string
  cate_name: string
  price: string
  content: string
  count_reply: number
  visit2: number
  create_time: string
}

/** A product for which quotations can be had. */
export interface QuoteNotice {
  product_id: number
  cate_name: string
  erji_cate_id: number
  is_yijia: number
  m_svip_price: string
  price: string
  thumb_image: string
  mer_phone: string
  /** Who asked last. */
  baojia_data?: { avatar: string; account: string; baojia_time: string }
}

/** An exhibitor who invites the user to a stand. */
export interface Invitation {
  czs_avatar: string
  czs_name: string
}

/** News of a trade fair: an exhibitor has come, or visitors have. */
export interface FairNotice extends Invitation {
  msg_id: number
  /** 1 for an exhibitor. */
  czs_type: number
  zhanhui_name: string
  company_name: string
  czs_id: number
  /** -1 marks an exhibitor without a page. */
  is_platform: number
  product_id: number
}

/** An entry of the home tab's icon menu. */
export interface MenuEntry {
  image: string
  name: string
  /** An in-app path, or "#". */
  url: string
  /** 1 opens a page, 2 switches to a tab. */
  url_type: number
}

export interface HomeBlocks {
  cateinfo: { list: MenuEntry[] }
  group: { list: { image: string }[] }
  seckill: { list: { image: string }[] }
  spec_sub: { list: { image: string }[] }
}

/** What somebody has just done, for the mall's ticker. */
export interface Activity {
  avatar: string
  account: string
  message: string
}

/** The newest version of the app, as the update check hears of it. */
export interface AppRelease {
  version: string
  title: string
  /** What is new. */
  content: string
  download_url: string
  /** 1: the app can't be used without it. */
  is_force: number
}

/** What the server says may be shown. While `status` is true, entries for buying, VIP and advertising are hidden. */
export interface GlobalConfig {
  status?: boolean
  /** "142" while those entries are to be hidden. */
  value?: string
  is_show_hehuo?: string
  is_show_zz?: string
  is_show_zh?: string
  /** The slogan in the home tab's header, and where it leads. */
  youshang_image?: string
  youshang_word?: string
  youshang_url?: string
  [field: string]: unknown
}
