/*
 * Completes posts, news, fairs, magazine issues and topic activities, so that pages can read their
 * fields without checking each one. Every reader passes its row to `fill` with a table of
 * fallbacks; small tables stand inside the reader, larger ones above. Tables nest: `goods` is part
 * of `post`, `fairTimes` is part of `fair`, and `fair` also describes the rows of a period. `post`
 * and `fairTimes` are exported, so a change to them reaches beyond the readers here.
 */
import type {
  ArticleCategory,
  ArticleRow,
  FairPeriod,
  FairRow,
  FairTimes,
  LinkedGoods,
  MagazineRow,
  PastActivity,
  Post,
  TopicActivity,
  TopicCategory,
} from '../records/post'
import { fill, optional, type Empty } from './fill'

// What posts, news, fairs and issues hold where the server says nothing.

/** Some of the goods that a post mentions may be gone. */
const goods: Empty<NonNullable<LinkedGoods['spu']>> = {
  product_type: 0,
  image: '',
  store_name: '',
  price: '',
  sys_labels: [''],
  product: { is_yijia: 0 },
}
/**
 * Counters such as `visit` start at 0, but `count_share` is optional, which keeps "not told" apart
 * from "shared 0 times". `author` and `topic` are optional as a whole; when there is an author,
 * its `account` may still be missing.
 */
export const post: Empty<Post> = {
  is_fans: 0,
  title: '',
  title_o: '',
  content: '',
  image: [],
  video_link: '',
  create_time: '',
  relevance: [{ spu: optional(goods) }],
  count_start: 0,
  count_reply: 0,
  visit: 0,
  author: optional({ nickname: '', avatar: '', account: optional('') }),
  count_share: optional(0),
  topic: optional({ topic_name: '' }),
}
const article: Empty<ArticleRow> = {
  title: '',
  synopsis: '',
  image_input: '',
  image_input2: '',
  author: '',
  avatar: '',
  create_time: '',
  reply_count: 0,
  visit: 0,
}
export const fairTimes: Empty<FairTimes> = {
  kz_start_time: '',
  kz_end_time: '',
  xg_start_time: '',
  xg_end_time: '',
  bm_start_time: '',
  bm_end_time: '',
}
/**
 * `product` is required here, while its `zh_data` is optional: code that reads the times has to
 * check for `zh_data` first.
 */
const fair: Empty<FairRow> = {
  image: '',
  store_name: '',
  sales: 0,
  is_rezhan: optional(false),
  xcx_url: optional(''),
  is_out_url: optional(0),
  out_url: optional(''),
  product: { kz_time: '', butie_rate: 0, send_region: '', zh_data: optional(fairTimes) },
}
const issue: Empty<MagazineRow> = { zz_name: '', cover1: '', jcyl: '', view_count: 0, is_dy: 0 }
const category: Empty<TopicCategory> = {
  cate_name: '',
  children: [{ topic_name: '', pic: '/static/missing.svg', count_use: 0 }],
}
const activity: Empty<TopicActivity> = {
  title_o: '',
  images: [],
  video_link: '',
  first_video_link: '',
  activity_image: '',
  huodong_url: '',
  link_list: [{ image: '' }],
  button_desc: '',
  button_url: '',
}
const past: Empty<PastActivity> = { data: { images: [], browse: 0, title_o: '' } }

export const readPost = (row: Post) => fill(row, post)
export const readArticle = (row: ArticleRow) => fill(row, article)
export const readFairRow = (row: FairRow) => fill(row, fair)
export const readPeriod = (row: FairPeriod) => fill(row, { title: '', is_pass: 0, list: [fair] })
export const readIssue = (row: MagazineRow) => fill(row, issue)
export const readTopics = (row: TopicCategory) => fill(row, category)
export const readArticleCategory = (row: ArticleCategory) => fill(row, { title: '' })
export const readActivity = (record: TopicActivity) => fill(record, activity)
export const readPastActivity = (row: PastActivity) => fill(row, past)
