/*
 * Fills the gaps in posts, articles, replies, authors and the goods a post can link to. Replies
 * nest, so their pattern refers to itself. The detail of a post extends the pattern of posts in
 * lists, and thus follows any change made there.
 */
import type {
  ArticleDetail,
  CommunityUser,
  FanRow,
  FocusRow,
  LinkableGoods,
  PostReply,
  ReplyList,
} from '../records/community'
import type { PostDetail } from '../records/post'
import { fill, optional, type Empty } from './fill'
import { post } from './posts'

// What replies, authors and their readers hold where the server says nothing.

const reply: Empty<PostReply> = {
  uid: 0,
  pid: 0,
  author: optional({ nickname: '', avatar: '' }),
  content: '',
  create_time: '',
  count_start: 0,
  reply: optional({ nickname: '' }),
  // A getter, because reply does not exist yet while its own literal is being built: a plain
  // property would throw a ReferenceError. The pattern has no end, so it must only be followed as
  // deep as the record has rows.
  get children(): [Empty<PostReply>] {
    return [reply]
  },
}
const postDetail: Empty<PostDetail> = {
  ...post,
  video_first_link: '',
  status: 1,
  refusal: '',
  is_ruzhu: 0,
}
const article: Empty<ArticleDetail> = {
  title: '',
  image_input2: '',
  topic: optional({ topic_name: '' }),
  author: '',
  avatar: '',
  create_time: '',
  is_aduit: 1,
  fail_message: '',
  content: { content: '' },
  reply_count: 0,
  visit: 0,
}
const user: Empty<CommunityUser> = { nickname: '', avatar: '', md5_uid: '', focus: 0, fans: 0, start: 0, is_fans: 0 }
const known = optional({ nickname: '', avatar: '', count_fans: 0 })
const goods: Empty<LinkableGoods> = { image: '', store_name: '', price: '', product: { is_yijia: 0 } }

export const readPostDetail = (record: PostDetail) => fill(record, postDetail)
/**
 * Only null or undefined makes all fall back on count: with count 5 and no all it is 5, but an all
 * of 0 stays 0.
 */
export const readReplies = ({ list, count, all }: ReplyList): ReplyList => ({
  count,
  all: all ?? count,
  list: fill(list, [reply]),
})
export const readArticleDetail = (record: ArticleDetail) => fill(record, article)
export const readCommunityUser = (record: CommunityUser) => fill(record, user)
export const readFocus = (row: FocusRow) => fill(row, { is_fans: false, focus: known })
export const readFan = (row: FanRow) => fill(row, { fans: known, focus: known })
export const readGoods = (row: LinkableGoods) => fill(row, goods)
