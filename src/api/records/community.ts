import type { Article } from './content'
import type { PostAuthor, Topic } from './post'

/** What somebody says about a post, an article, or another reply. */
export interface PostReply {
  reply_id: number
  /** The reply under which it hangs; 0 for one that hangs under none. */
  pid: number
  uid: number
  author?: Pick<PostAuthor, 'nickname' | 'avatar'>
  content: string
  create_time: string
  /** Null while the signed-in user has not liked it. */
  relevance_id: number | null
  count_start: number
  /** Who is answered, if that isn't the one above. */
  reply?: Pick<PostAuthor, 'nickname'> | null
  children: PostReply[]
}

export interface ReplyList {
  list: PostReply[]
  /** Those that hang under none, by which the pages go. */
  count: number
  /** All, those under others too. */
  all: number
}

/** An article on its own page. */
export interface ArticleDetail extends Article {
  /** The wide picture. */
  image_input2: string
  topic?: Pick<Topic, 'topic_name'>
  /** Empty for the platform's own. */
  author: string
  avatar: string
  create_time: string
  /** 1 approved, 0 waiting for review, -1 refused, for the reason given. */
  is_aduit: number
  fail_message: string
  reply_count: number
  visit: number
}

export interface CommunityUser {
  uid: number
  nickname: string
  avatar: string
  /** The number by which the community knows the user. */
  md5_uid: string
  /** How many people they follow, how many follow them, and how often their posts were liked. */
  focus: number
  fans: number
  start: number
  is_fans: boolean | number
}

interface KnownUser {
  uid: number
  nickname: string
  avatar: string
  count_fans: number
}

/** Whom the signed-in user follows; without `focus` that one has left. */
export interface FocusRow {
  focus?: KnownUser | null
  right_id: number
  /** Not set while the user follows them. */
  is_fans: boolean | number
}

/** Who follows the signed-in user. */
export interface FanRow {
  fans?: Pick<KnownUser, 'nickname' | 'avatar'> | null
  focus?: Pick<KnownUser, 'uid' | 'count_fans'> | null
}

/** A product that the author of a post can show in it. */
export interface LinkableGoods {
  spu_id: number
  image: string
  store_name: string
  price: string
  /** 1: the price is given on request. */
  product: { is_yijia: number }
}

export interface NewPost {
  title_o: string
  content: string
  /** Of pictures, or of a video. */
  is_type: '1' | '2'
  /** The pictures, or the video's cover. */
  image: string[]
  video_link?: string
  spu_id: number[]
  /** The empty text for none. */
  topic_id: number | ''
}
