/*
 * Serves posts, articles, replies, likes and follows, as well as the products that a post can link
 * to. Reading is open to visitors, for whom context.var.person may be undefined; writing and
 * personal lists need signedIn. Replies hang on a subject, an id with an optional type, so the
 * same routes work for more than one kind of content. Likes are kept as user ids in the likedBy
 * set of a post or reply, and that set is also what the list of liked posts is drawn from.
 */
import type { Context } from 'hono'
import type { NewPost } from '../../src/api/records/community'
import type { Post } from '../../src/api/records/post'
import { ok, paged, pageOf } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import {
  articleRecord,
  communityUser,
  deletePost,
  fanRows,
  followedRows,
  followUser,
  linkable,
  postFor,
  publishPost,
  repliesTo,
  writeReply,
  type Subject,
} from '../world/community'
import type { Person } from '../world/people'
import { postRecord, postRow } from '../world/posts'
import { demand } from '../world/refusal'
import { pick } from '../world/rows'
import { holds } from '../world/words'

/**
 * An id that isn't a number becomes NaN, which equals no id, so a search with it finds nothing.
 */
const idOf = (context: Context) => Number(context.req.param('id'))
/**
 * Clients send the status in several forms: true, 1 and "1" mean on, while 0, "0", "true" and a
 * missing status mean off.
 */
const isOn = (status: unknown) => status === true || Number(status) === 1

/** An author's own page shows little of each post. */
const postCard = (post: Post) => pick(post, 'community_id', 'image', 'title', 'author', 'relevance_id', 'count_start')

/** Posts and articles to read, what is said about them, and the people who write. */
export default ((app, world) => {
  app.get('/api/community/show/:id', (context) => {
    const post = postFor(world, idOf(context), context.var.person)
    // Only a post with status 1 counts its visits. The visit is added before the record is built
    // from the post.
    if (post.status === 1) post.visit += 1
    return ok(context, postRecord(world, post, context.var.person))
  })
  app.get('/api/article/detail/:id', (context) => ok(context, articleRecord(world, idOf(context))))

  // Names what a reply is about. A type that is missing, 0 or not a number becomes undefined, and
  // the like route below has to reduce its type in the same way, or the two would not match.
  const about = (context: Context, type?: unknown): Subject => ({ id: idOf(context), type: Number(type) || undefined })
  app.get('/api/community/:id/reply', (context) => {
    const { all, top } = repliesTo(world, about(context, context.req.query('type')), context.var.person)
    // The count covers the whole of top, while the list is one page of it; all is passed on as
    // repliesTo gives it.
    return ok(context, { list: pageOf(context, top), count: top.length, all })
  })
  app.post('/api/community/reply/create/:id', signedIn, async (context) => {
    const { content, reply_id, type } = await context.req.json()
    writeReply(world, context.var.person, about(context, type), String(content), Number(reply_id))
    return ok(context, [], '评论成功')
  })
  app.post('/api/community/reply/start/:id', signedIn, async (context) => {
    const { status, type } = await context.req.json()
    // The id in this path is the reply's own, not that of the post. The type must match as well,
    // with undefined standing for none.
    const reply = world.replies.find(
      ({ reply_id, about }) => reply_id === idOf(context) && about.type === (Number(type) || undefined),
    )
    demand(reply, '评论不存在或已删除')
    const { uid } = context.var.person.user
    // likedBy is a set, so a second like changes nothing, and neither does taking back a like that
    // was not given.
    if (isOn(status)) reply.likedBy.add(uid)
    else reply.likedBy.delete(uid)
    return ok(context, [], isOn(status) ? '点赞成功' : '取消点赞')
  })

  app.get('/api/community/user/info/:id', (context) =>
    ok(context, communityUser(world, idOf(context), context.var.person)),
  )
  app.get('/api/community/user/community/:id', (context) => {
    const { person } = context.var
    // Authors see their own posts in every status, others only those with status 1. For a visitor
    // the right side is undefined, so nothing counts as their own.
    const isOwn = idOf(context) === person?.user.uid
    const posts = world.posts.filter(({ uid, status }) => uid === idOf(context) && (isOwn || status === 1))
    return paged(
      context,
      posts.map((post) => postCard(postRow(world, post, person))),
    )
  })
  app.get('/api/community/start/lst', signedIn, (context) => {
    const { person } = context.var
    const posts = world.posts.filter(({ likedBy }) => likedBy.has(person.user.uid))
    return paged(
      context,
      posts.map((post) => postCard(postRow(world, post, person))),
    )
  })
  app.get('/api/community/focus/lst', signedIn, (context) => paged(context, followedRows(world, context.var.person)))
  app.get('/api/community/fans/lst', signedIn, (context) => paged(context, fanRows(world, context.var.person)))
  app.post('/api/community/fans/:id', signedIn, async (context) => {
    const { status } = await context.req.json()
    // The path names the user to follow, and the status decides between following and stopping.
    followUser(world, context.var.person, idOf(context), isOn(status))
    return ok(context, [], isOn(status) ? '关注成功' : '取消关注')
  })

  app.post('/api/community/create', signedIn, async (context) => {
    const community_id = publishPost(world, context.var.person, await context.req.json<NewPost>())
    return ok(context, { community_id }, '发布成功')
  })
  app.post('/api/community/delete/:id', signedIn, (context) => {
    deletePost(world, context.var.person, idOf(context))
    return ok(context, [], '删除成功')
  })

  // Gives one product id for each line of the user's paid orders, so a product bought twice
  // appears twice; the loop below sorts that out.
  const bought = ({ user }: Person) =>
    world.orders
      .filter(({ uid, paid }) => uid === user.uid && paid)
      .flatMap(({ orderProduct }) => orderProduct.map(({ product_id }) => product_id))
  // Each row pairs a part of the path with the function that finds the product ids for it, so
  // another source takes only one more row.
  const linkables: [path: string, ids: (person: Person) => number[]][] = [
    ['pay', bought],
    ['rela', ({ favourites }) => favourites],
    ['hist', ({ visited }) => visited],
  ]
  for (const [name, ids] of linkables) {
    app.get(`/api/community/${name}_product/lst`, signedIn, (context) => {
      const keyword = context.req.query('keyword') ?? ''
      // The Set drops repeated ids and keeps the order in which they first appear. An id without a
      // product turns into an empty list and vanishes: 5, 9, 5 without a product 9 leaves product
      // 5 alone.
      const known = [...new Set(ids(context.var.person))].flatMap(
        (id) => world.products.find(({ product_id }) => product_id === id) ?? [],
      )
      // The keyword is applied before paging, so that pages are cut from the matches only.
      return paged(context, known.filter(({ store_name }) => holds(store_name, keyword)).map(linkable))
    })
  }
}) satisfies Routes
