import type { Id } from '@/services/request'

export interface PostAuthor {
  uid: number
  nickname: string
  /** Empty for the picture that stands for everybody without one. */
  avatar: string
  /** The author's store, 0 without one. */
  mer_id?: number
  /** The phone number of somebody who writes for their company. */
  account?: string
}

/** What posts are about. */
export interface Topic {
  topic_id: number
  topic_name: string
  pic: string
  /** How many posts there are about it. */
  count_use: number
}

export interface TopicCategory {
  store_category_id: number
  cate_name: string
  children: Topic[]
}

/** A product that a post shows; without `spu` it is no longer sold. */
export interface LinkedGoods {
  spu?: {
    product_id: number
    product_type: number
    image: string
    store_name: string
    price: string
    /** "16" marks a conference, "17" a trade fair. */
    sys_labels: string[]
    /** 1: the price is given on request. */
    product: { is_yijia: number }
  }
}

/** Which posts a list shows. */
export interface PostFilter {
  mer_id?: Id
  topic_id?: Id
  category_id?: number
  /** "1": only hot topics. */
  is_hot_topic?: string
  order?: string
  keyword?: string
}

/** A row of every list of posts. */
export interface Post {
  community_id: number
  /** Set for a post that stands for a purchase request. */
  qiugou_id?: number
  author?: PostAuthor
  /** Whether the signed-in user follows the author. */
  is_fans: boolean | number
  create_time: string
  topic?: Pick<Topic, 'topic_id' | 'topic_name'>
  title: string
  /** The title on the cards of a topic's videos. */
  title_o: string
  content: string
  /** The first picture of a video post is its cover. */
  image: string[]
  video_link: string
  relevance: LinkedGoods[]
  /** Null while the signed-in user has not liked it. */
  relevance_id: number | null
  count_start: number
  count_reply: number
  /** How often it was shared; not every list tells. */
  count_share?: number
  visit: number
}

/** A post on its own page. */
export interface PostDetail extends Post {
  video_first_link: string
  /** 1 approved, 0 waiting for review, -1 refused, for the reason given. */
  status: number
  refusal: string
  /** 1: the author's company has a store here. */
  is_ruzhu: number
  /** Above 0: the exhibitor to whom the text leads. */
  tiaozhuan_id: number
}

export interface ArticleCategory {
  article_category_id: number
  title: string
}

/** A row of the news and of the interviews. */
export interface ArticleRow {
  article_id: number
  title: string
  synopsis: string
  image_input: string
  /** The wide picture. */
  image_input2: string
  /** Empty for the platform's own. */
  author: string
  avatar: string
  create_time: string
  reply_count: number
  visit: number
}

/** A trade fair or a conference in the list of a period. */
export interface FairRow {
  product_id: number
  image: string
  store_name: string
  /** How often it was looked at. */
  sales: number
  /** One of the fairs that everybody talks about. */
  is_rezhan?: boolean
  /** A page of the mini program that shows it. */
  xcx_url?: string
  /** 1: it has a web page of its own, and that is `out_url`. */
  is_out_url?: number
  out_url?: string
  product: {
    /** "2026-03" */
    kz_time: string
    /** Per cent of the booth that is paid back. */
    butie_rate: number
    send_region: string
    zh_data?: FairTimes
  }
}

/** When a fair is open, and when exhibitors and visitors can register. */
export interface FairTimes {
  kz_start_time: string
  kz_end_time: string
  xg_start_time: string
  xg_end_time: string
  bm_start_time: string
  bm_end_time: string
}

/** Which fairs and conferences a list shows; where nothing is chosen the text is empty. */
export interface FairFilter extends Record<'sys_labels' | 'region_name' | 'kz_time' | 'is_pass', string> {
  keyword?: string
}

export interface FairPeriod {
  title: string
  /** 1 when it is over. */
  is_pass: number
  list: FairRow[]
}

/** An issue of the trade magazine, as the lists show it. */
export interface MagazineRow {
  zz_id: number
  zz_name: string
  cover1: string
  /** What is in it. */
  jcyl: string
  view_count: number
  /** 1: the signed-in user has subscribed. */
  is_dy: number
  mer_id: number
}

/** What the server shows of a topic: its own page, made of blocks. */
export interface TopicActivity {
  title_o: string
  images: string[]
  video_link: string
  first_video_link: string
  /** The topic of its posts. */
  activity_id: number
  activity_image: string
  /** In-app paths behind the picture and the button. */
  huodong_url: string
  link_list: { id: number; image: string }[]
  button_desc: string
  button_url: string
}

/** An earlier topic; its page goes by `group_data_id`. */
export interface PastActivity {
  data: { group_data_id: number; images: string[]; browse: number; title_o: string }
}

/** What the server recommends in passing: 1 an article, 3 a purchase request, any other a post. */
export interface PushedCard {
  id: number
  type: number
  avatar: string
  author: string
  title: string
}
