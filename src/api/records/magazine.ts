/** What a subscription may cover, paid for with points. */
export interface IssuePackage {
  name: string
  point: number
  /** How many issues. */
  num: number
}

export interface Issue {
  zz_id: number
  zz_name: string
  cover1: string
  /** 1: nobody has to subscribe. */
  is_free: number
  /** What a single issue costs, in points. */
  use_point: number
  /** How often the magazine comes out. */
  fbzq: string
  /** Subscriptions. */
  dy_count: number
  view_count: number
  publisher: string
  fb_date: string
  /** 1: the user may read it. */
  is_dy: number
  /** Where it can be read: a web page. */
  zz_url: string
  tc_id: number
  tc_attr: IssuePackage[]
}

export interface IssuePage {
  /** A small picture of the page. */
  cover: string
  zz_id: number
  zz_article_id: number
}

export interface IssueChapter {
  title: string
  /** Each with the number of its page, from 1. */
  children: { title: string; page: number }[]
}

export interface IssuePages {
  page_list: IssuePage[]
  page_list2: IssueChapter[]
}

export interface IssuePageContent {
  images: { url: string }[]
  video_link: string
  title: string
  /** In HTML. */
  content: string
  products: { product_id: number; product_type: number; image: string; store_name: string }[]
}

export interface SubscriptionRequest {
  tc_id: number
  zz_id: number
  tc_num: number
  /** "2026-03", or empty. */
  start_month: string
  tc_type_name: string
  mobile: string
  address: string
  email: string
  nickname: string
}

export interface SubscribedIssue {
  zz_id: number
  cover1: string
  zz_name: string
  /** "2026-03" */
  fb_date: string
}

export interface SubscriptionRecord {
  tc_order_id: number
  tc_order_sn: string
  /** The issues that have come out, in order. */
  zz_arr: SubscribedIssue[]
  /** The offer, and the package that was chosen. */
  tc_name: string
  tc_type_name: string
  start_month: string
  tc_num: number
  /** How many issues are still to come. */
  res_num: number
  pay_time: string
  point: number
  nickname: string
  mobile: string
  address: string
  email: string
}

export interface MagazineParcel {
  delivery_company: string
  delivery_sn: string
}
