/*
 * Fills the world with talk under posts and articles, and turns it into the records that readers
 * get: articles, threads of replies, users and their followers. Everything works on the shared
 * lists of the world: posts, replies, news, people and followed. The path starts with discuss,
 * which needs posts, news and people to be there already. Replies written later take the same way
 * through addReply, which also refreshes the count on the post or article. A new post has the
 * status 0, and postFor shows it to its author alone until reviewPost sets 1.
 */
import type {
  ArticleDetail,
  CommunityUser,
  FanRow,
  FocusRow,
  LinkableGoods,
  NewPost,
  PostReply,
} from '../../src/api/records/community'
import type { Product } from '../../src/api/records/product'
import { postPicture, productPicture } from '../pictures'
import type { World } from '.'
import { articles, toHtml } from './articles'
import { nameOf, type Person } from './people'
import { isFollowing, postTime, type KeptPost } from './posts'
import { demand } from './refusal'
import { pick } from './rows'
import { TALKS } from './talkedAbout'
import { HOUR, timeText } from './time'
import { topicCalled, topicOf } from './topics'

/**
 * Any type that isn't 0 or undefined makes addReply look among the news instead of the posts.
 */
const ARTICLE = 2
/** Posts have lower numbers. */
const FIRST_ARTICLE = 7000

/** What replies are about: an article has the type 2, a post none. */
export interface Subject {
  id: number
  type?: number
}

export interface KeptReply {
  reply_id: number
  /**
   * Compared by id and type, not by identity, so a new object with the same values finds the same
   * replies.
   */
  about: Subject
  /** The one under which it hangs, 0 for none. */
  pid: number
  uid: number
  /** Who is answered, if that isn't the one above. */
  to?: number
  content: string
  created: number
  /**
   * A fixed number to start from; likes by users of this world are kept in likedBy, and readers
   * see the sum of both.
   */
  likes: number
  likedBy: Set<number>
}

/**
 * Both must be equal, so that a post and an article with the same number don't share replies. For
 * a post the type has to be undefined; a 0 would match nothing written without a type.
 */
const isAbout = (subject: Subject) => (reply: KeptReply) =>
  reply.about.id === subject.id && reply.about.type === subject.type

/**
 * The only way into world.replies here, since it gives the number and keeps the counts right.
 */
function addReply(world: World, reply: Omit<KeptReply, 'reply_id' | 'likedBy'>) {
  const kept: KeptReply = { ...reply, reply_id: world.nextId(), likedBy: new Set() }
  world.replies.push(kept)
  const { id, type } = reply.about
  // Counted after the push, so the new reply is included, and so are those that hang under others.
  const count = world.replies.filter(isAbout(reply.about)).length
  const post = type ? undefined : findPost(world, id)
  if (post) post.count_reply = count
  // Articles that aren't among the news have no count to refresh; articleRecord counts their
  // replies when it is asked.
  const article = type ? world.news.find(({ article_id }) => article_id === id) : undefined
  if (article) article.reply_count = count
  return kept
}

/** The first user's posts that nobody else sees yet, or ever. */
function writeUnapproved(world: World) {
  // Hours before now, what differs between the posts, and the name of the topic, which topicCalled
  // turns into its number.
  const own: [
    ago: number,
    post: Pick<KeptPost, 'title' | 'content' | 'image' | 'status' | 'refusal'>,
    topic: string,
  ][] = [
    [
      6,
      {
        title: '收纳盒换了冷水机，周期从 31 秒到 27 秒',
        content: '听了大家的建议，加了一台 5 匹冷水机，进水 14 度。冷却从 17 秒减到 13 秒，产品没有变形。',
        image: [productPicture('chiller', 5), postPicture(1)],
        status: 0,
        refusal: '',
      },
      '注塑调机',
    ],
    [
      200,
      {
        title: '出一台旧注塑机，八成新',
        content: '160 吨，厂里换大机了，要的加我电话。',
        image: [productPicture('injection-machine', 7)],
        status: -1,
        refusal: '社区不发布买卖信息。出售设备请开通店铺，或在求购大厅联系买家。',
      },
      '维修笔记',
    ],
  ]
  for (const [ago, post, topic] of own) {
    world.posts.push({
      ...post,
      community_id: world.nextId(),
      uid: 1,
      mer_id: 0,
      topic_id: topicCalled(topic),
      video_link: '',
      goods: [],
      created: world.now() - ago * HOUR,
      count_reply: 0,
      visit: 0,
      likes: 0,
      likedBy: new Set(),
    })
  }
  // The posts above were added at the end, whatever their age. The latest must come first, an
  // order that publishPost later keeps by adding at the front.
  world.posts.sort((a, b) => b.created - a.created)
}

/** What the first user likes. */
const LIKED = [455, 460, 462, 466]

/**
 * A line reads "4 text" for a reply of user 4, or "- 7>4 text" for one by user 7 that hangs under
 * the last reply without a dash and answers user 4. The part from ">" on may be missing.
 */
const LINE = /^(-?) ?(\d+)(?:>(\d+))? (.+)$/

/** Lets people talk, and tells how much everybody has written. */
export function discuss(world: World) {
  writeUnapproved(world)
  for (const [number, talk] of Object.entries(TALKS)) {
    const id = Number(number)
    const about: Subject = id > FIRST_ARTICLE ? { id, type: ARTICLE } : { id }
    // Each number in TALKS must belong to a post or to an article among the news; otherwise there
    // is no time to start from and this throws.
    const since = (about.type ? world.news.find((one) => one.article_id === id) : findPost(world, id))!.created
    const lines = talk.trim().split('\n')
    let pid = 0
    lines.forEach((line, place) => {
      const [, nested, uid, to, content] = LINE.exec(line)!
      // Spreads the replies evenly between the subject's own time and now, without touching either
      // end: three lines come after a quarter, a half and three quarters of that time.
      const created = since + ((world.now() - since) * (place + 1)) / (lines.length + 1)
      // Made up from the place in the talk, so they are the same at each start: 0 to 8 for nested
      // replies, 0 to 63 for the others. The second line gets 7 or 37.
      const likes = nested ? (place * 7) % 9 : (place * 37) % 64
      const more = { about, uid: Number(uid), to: to ? Number(to) : undefined, content: content!, created, likes }
      const { reply_id } = addReply(world, { ...more, pid: nested ? pid : 0 })
      // Remembered for the nested lines that follow; a nested reply never becomes the one above
      // others, so threads stay two levels deep.
      if (!nested) pid = reply_id
    })
  }
  for (const id of LIKED) findPost(world, id)!.likedBy.add(1)
  // Posts may bring a count of their own. Where replies exist, addReply has already replaced it;
  // the others are set to 0 here.
  for (const post of world.posts) {
    if (!world.replies.some(isAbout({ id: post.community_id }))) post.count_reply = 0
  }
  for (const { user } of world.people.values()) countPosts(world, user.uid)
}

/**
 * Counts posts of every status, also those that wait or were refused. It must run again whenever a
 * post is added or removed.
 */
function countPosts({ people, posts }: World, uid: number) {
  people.get(uid)!.user.community_num = posts.filter((post) => post.uid === uid).length
}

const findPost = ({ posts }: World, id: number) => posts.find(({ community_id }) => community_id === id)

/** A post that this reader may see: others than its author only once it was approved. */
export function postFor(world: World, id: number, reader?: Person) {
  const post = findPost(world, id)
  demand(post && (post.status === 1 || post.uid === reader?.user.uid), '内容不存在或已删除')
  return post
}

/**
 * Looks among the news first, then among the fixed articles. Those have no stored visits, so a
 * number from 300 to 1199 is derived from the id: 10 gives 300 + 730 = 1030.
 */
export function articleRecord(world: World, id: number): ArticleDetail {
  const news = world.news.find(({ article_id }) => article_id === id)
  const approved = { is_aduit: 1, fail_message: '' }
  if (news) {
    // Raised before the record is made, so the reader's own visit is already in the number. Each
    // call counts as one.
    news.visit += 1
    return {
      ...pick(news, 'article_id', 'title', 'image_input2', 'author', 'avatar', 'reply_count', 'visit'),
      ...approved,
      content: { content: toHtml(news.texts) },
      create_time: timeText(news.created).slice(0, 16),
    }
  }
  const text = articles.get(id)
  demand(text, '文章不存在或已下架')
  const reply_count = world.replies.filter(isAbout({ id, type: ARTICLE })).length
  return {
    ...text,
    ...approved,
    reply_count,
    image_input2: '',
    author: '',
    avatar: '',
    create_time: '',
    visit: 300 + ((id * 73) % 900),
  }
}

/**
 * Calls itself for the replies below. The reader matters only for relevance_id, which is the
 * reply's own number if he likes it and null if not.
 */
function replyRecord(world: World, reply: KeptReply, reader?: Person): PostReply {
  const { user } = world.people.get(reply.uid)!
  return {
    ...pick(reply, 'reply_id', 'pid', 'uid', 'content'),
    author: { nickname: nameOf(user), avatar: user.avatar },
    create_time: postTime(reply.created, world.now()),
    relevance_id: reader && reply.likedBy.has(reader.user.uid) ? reply.reply_id : null,
    count_start: reply.likes + reply.likedBy.size,
    reply: reply.to ? { nickname: nameOf(world.people.get(reply.to)!.user) } : null,
    children: world.replies
      .filter(({ pid }) => pid === reply.reply_id)
      .map((child) => replyRecord(world, child, reader)),
  }
}

/** The latest come first; those that hang under one follow each other. */
export function repliesTo(world: World, subject: Subject, reader?: Person) {
  const all = world.replies.filter(isAbout(subject))
  // Replies are kept in the order in which they were added, so reversing the filtered copy puts
  // the newest on top. Nested ones come with their parents and keep the old order.
  const top = all.filter(({ pid }) => !pid).reverse()
  return { all: all.length, top: top.map((reply) => replyRecord(world, reply, reader)) }
}

export function writeReply(world: World, writer: Person, about: Subject, content: string, answered: number) {
  demand(content.trim(), '请输入内容！')
  // Even the author, who may see his waiting post, can't reply to it before it is approved.
  if (!about.type) demand(postFor(world, about.id, writer).status === 1, '内容审核中，暂不能评论')
  const other = world.replies.find(({ reply_id }) => reply_id === answered)
  // An answered reply must belong to the same subject, or the new one would hang in a thread
  // elsewhere. 0 means that nobody is answered.
  demand(!answered || (other && isAbout(about)(other)), '评论不存在或已删除')
  return addReply(world, {
    about,
    content: content.trim(),
    uid: writer.user.uid,
    created: world.now(),
    likes: 0,
    pid: other ? other.pid || other.reply_id : 0,
    to: other?.pid ? other.uid : undefined,
  })
}

/** Readers outside this world follow those who write much. */
const fansOf = ({ followed, people, posts }: World, uid: number) =>
  [...followed.values()].filter((others) => others.has(uid)).length +
  (uid > 3 && !people.get(uid)!.joined
    ? posts.filter((post) => post.uid === uid).reduce((sum, { likes }) => sum + likes * 2, (uid * 7) % 60)
    : 0)

/**
 * The md5_uid is plain arithmetic on the uid, cut to eight digits: 2 gives 82715822.
 */
export function communityUser(world: World, uid: number, reader?: Person): CommunityUser {
  const person = world.people.get(uid)
  demand(person, '用户不存在或已注销')
  return {
    uid,
    nickname: nameOf(person.user),
    avatar: person.user.avatar,
    md5_uid: String(80_000_000 + uid * 1_357_911).slice(0, 8),
    focus: world.followed.get(uid)?.size ?? 0,
    fans: fansOf(world, uid),
    start: world.posts
      .filter((post) => post.uid === uid)
      .reduce((sum, { likes, likedBy }) => sum + likes + likedBy.size, 0),
    is_fans: isFollowing(world, reader, uid) ? 1 : 0,
  }
}

/**
 * The user must exist in this world; both lists below rely on it.
 */
function known(world: World, uid: number) {
  const { user } = world.people.get(uid)!
  return { uid, nickname: nameOf(user), avatar: user.avatar, count_fans: fansOf(world, uid) }
}

export const followedRows = (world: World, { user }: Person) =>
  [...(world.followed.get(user.uid) ?? [])].map((right_id): FocusRow => ({
    focus: known(world, right_id),
    right_id,
    is_fans: 0,
  }))

/**
 * Only the following side is stored, so finding somebody's fans means going through everybody's
 * set.
 */
export const fanRows = (world: World, { user }: Person) =>
  [...world.followed].flatMap(([uid, others]): FanRow[] =>
    others.has(user.uid) ? [{ fans: known(world, uid), focus: known(world, uid) }] : [],
  )

export function followUser({ followed, people }: World, { user }: Person, uid: number, on: boolean) {
  demand(people.has(uid), '用户不存在或已注销')
  demand(uid !== user.uid, '不能关注自己')
  const others = followed.get(user.uid) ?? new Set()
  // Stores the set again even if it was there, which does no harm; a user who follows for the
  // first time needs it. Following twice or leaving somebody not followed changes nothing.
  followed.set(user.uid, others)
  if (on) others.add(uid)
  else others.delete(uid)
}

export const linkable = (product: Product): LinkableGoods => ({
  ...pick(product, 'image', 'store_name', 'price'),
  spu_id: product.product_id,
  product: pick(product, 'is_yijia'),
})

/**
 * The refusal in publishPost spells this number out in words, so the two change together.
 */
const MOST_GOODS = 5

/** A new post waits for its review. */
export function publishPost(world: World, { user }: Person, post: NewPost) {
  demand(post.title_o && post.content, '请填写标题和正文')
  // A picture is needed in any case; the type "1" does without a video, all others need its link
  // as well.
  demand(post.image?.length && (post.is_type === '1' || post.video_link), '请上传图片或视频')
  demand(post.spu_id.length <= MOST_GOODS, '最多只能选择五个商品')
  demand(!post.topic_id || topicOf(post.topic_id), '话题不存在')
  const community_id = world.nextId()
  world.posts.unshift({
    community_id,
    title: post.title_o,
    content: post.content,
    image: post.image,
    goods: post.spu_id,
    video_link: post.video_link ?? '',
    topic_id: Number(post.topic_id),
    uid: user.uid,
    mer_id: user.mer_id,
    created: world.now(),
    count_reply: 0,
    visit: 0,
    likes: 0,
    likedBy: new Set(),
    status: 0,
    refusal: '',
  })
  countPosts(world, user.uid)
  return community_id
}

export function deletePost(world: World, { user }: Person, id: number) {
  const post = findPost(world, id)
  demand(post, '内容不存在或已删除')
  demand(post.uid === user.uid, '只能删除自己发布的文章')
  // Has to come before countPosts, which reads the list anew.
  world.posts.splice(world.posts.indexOf(post), 1)
  countPosts(world, user.uid)
}

/** Lets a post be seen by everybody, or refuses it when there is a reason. */
export function reviewPost(world: World, id: number, refusal = '') {
  const post = findPost(world, id)
  demand(post, `no post ${id}`)
  // Approving also clears an earlier reason, so status and refusal always fit together.
  Object.assign(post, { status: refusal ? -1 : 1, refusal })
}
