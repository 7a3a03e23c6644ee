/*
 * Serves the discovery pages: posts of members, news articles, the calendar of fairs and a few
 * activities. Posts pass through one filter for approval and one helper that builds the page for
 * the person who asks. Fairs all come from findFairs, which reads the query and builds the
 * calendar for the current time; the lists of coming and of past fairs then group them by month,
 * and the list of hot ones stays flat.
 */
import type { Context } from 'hono'
import type { FairPeriod, PastActivity, TopicCategory } from '../../src/api/records/post'
import { chipPicture } from '../pictures'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { activities } from '../world/activities'
import { createFairCalendar, isAbroad, type FairEvent } from '../world/fairCalendar'
import { FAIR } from '../world/fairs'
import { articleRow, newsCategories } from '../world/news'
import { isFollowing, postRow, type KeptPost } from '../world/posts'
import { demand } from '../world/refusal'
import { fairRow } from '../world/search'
import { dateText } from '../world/time'
import { topicCategories, topicOf } from '../world/topics'
import { holds } from '../world/words'

const words = ['机械手', '缩水', '华东国际塑料工业展', '再生料', '节能改造', '换模', '热流道', '展位', 'ABS', '调机']

/** What people of the trade write, read and visit: the feeds of the discovery pages. */
export default ((app, world) => {
  // filter() makes a new array, so the sorting by visits further down does not reorder
  // world.posts.
  const approved = () => world.posts.filter(({ status }) => status === 1)
  const about = (post: KeptPost) =>
    `${post.title}${post.content}${topicOf(post.topic_id)?.topic_name}${world.people.get(post.uid)!.user.nickname}`
  const postPage = (context: Context, posts: KeptPost[]) =>
    paged(
      context,
      posts.map((post) => postRow(world, post, context.var.person)),
    )

  app.get('/api/community/lst', (context) => {
    const { keyword = '', topic_id, mer_id, is_hot_topic, order } = context.req.query()
    // A topic_id or mer_id that is missing, 0 or no number does not narrow the list. Any text in
    // is_hot_topic does, even '0'.
    const found = approved().filter(
      (post) =>
        holds(about(post), keyword) &&
        (!Number(topic_id) || post.topic_id === Number(topic_id)) &&
        (!Number(mer_id) || post.mer_id === Number(mer_id)) &&
        (!is_hot_topic || post.isHot),
    )
    return postPage(context, order === 'visit' ? found.sort((a, b) => b.visit - a.visit) : found)
  })

  app.get('/api/community/focuslst', signedIn, (context) => {
    const { keyword = '' } = context.req.query()
    return postPage(
      context,
      approved().filter((post) => isFollowing(world, context.var.person, post.uid) && holds(about(post), keyword)),
    )
  })

  app.post('/api/community/start/:id', signedIn, async (context) => {
    const post = world.posts.find(({ community_id }) => community_id === Number(context.req.param('id')))
    demand(post, '内容不存在或已删除')
    const { status } = await context.req.json<{ status: number | string }>()
    // Number() makes the text '0' count as 0, so it takes the like away. likedBy holds a person
    // once, so liking twice changes nothing.
    if (Number(status)) post.likedBy.add(context.var.person.user.uid)
    else post.likedBy.delete(context.var.person.user.uid)
    return ok(context, [], Number(status) ? '点赞成功' : '取消点赞')
  })

  app.get('/api/community/category/lst', (context) => {
    // Counts approved posts only, so the number agrees with what the topic's list can show.
    const used = (id: number) => approved().filter(({ topic_id }) => topic_id === id).length
    const categories = topicCategories.map((category): TopicCategory => ({
      ...category,
      children: category.children.map((topic) => ({ ...topic, count_use: used(topic.topic_id) })),
    }))
    return ok(context, categories)
  })

  app.get('/api/common/commuunity/hot_keyword', (context) =>
    ok(
      context,
      words.map((keyword, place) => ({ group_data_id: place + 1, keyword })),
    ),
  )

  const { news } = world
  app.get('/api/article/category/lst', (context) => ok(context, newsCategories))
  app.get('/api/article/lst/:category', (context) => {
    const { title = '', cids, is_command } = context.req.query()
    const category = Number(context.req.param('category'))
    // cids goes before the category in the path: '3,5' gives [3, 5]. Without it a category of 0
    // stands for all of them.
    const wanted = cids
      ? cids.split(',').map(Number)
      : category
        ? [category]
        : newsCategories.map((one) => one.article_category_id)
    // A missing is_command lists all articles, '1' the chosen ones and any other text those not
    // chosen. The !! turns a missing isChosen into false for the comparison.
    const found = news.filter(
      (article) =>
        wanted.includes(article.category) &&
        holds(`${article.title}${article.synopsis}`, title) &&
        (!is_command || !!article.isChosen === (is_command === '1')),
    )
    return paged(context, found.map(articleRow))
  })

  const isPast = ({ end }: FairEvent) => end < world.now()
  function findFairs(context: Context, past: boolean) {
    const { sys_labels = FAIR.label, region_name = '', kz_time = '', keyword = '' } = context.req.query()
    // Drops one 省 or 市 at the end, so 浙江省 is looked for as 浙江.
    const region = region_name.replace(/[省市]$/, '')
    // Under the default label, fairs abroad appear only when the region is 国外. An empty region or
    // month narrows nothing, since every text includes the empty one. A fair that ends at this
    // very moment is not yet past.
    return createFairCalendar(world.now()).filter(
      (fair) =>
        fair.label === sys_labels &&
        isPast(fair) === past &&
        (region === '国外' || fair.label !== FAIR.label ? true : !isAbroad(fair)) &&
        fair.product.send_region.includes(region) &&
        fair.product.kz_time.includes(kz_time) &&
        holds(`${fair.store_name}${fair.product.send_region}`, keyword),
    )
  }
  for (const [path, past] of [
    ['/api/product/spu/lst_zh2', false],
    ['/api/product/spu/lst_zh', true],
  ] as const) {
    app.get(path, (context) => {
      const found = findFairs(context, past)
      // The months come from the start dates, while the fairs are put into them by kz_time, so
      // kz_time has to be the year and month of the start, as in 2025-03. That month gets the
      // title 2025年3月, as Number() drops the leading zero.
      const months = [...new Set(found.map(({ start }) => dateText(start).slice(0, 7)))]
      // Turns the calendar's order around for past fairs; the fairs within a month keep theirs.
      if (past) months.reverse()
      const periods = months.map((month): FairPeriod => ({
        title: `${month.slice(0, 4)}年${Number(month.slice(5))}月`,
        is_pass: Number(past),
        list: found.filter(({ product }) => product.kz_time === month).map(fairRow),
      }))
      // A page counts months and not fairs, so a month is never split over two pages.
      return paged(context, periods)
    })
  }
  // The same list as that of the goods, when it is asked for fairs.
  app.get('/api/product/spu/lst', (context, next) => {
    // The goods have a route on the same path, which steps aside for exactly the value that this
    // one takes. The two conditions have to stay opposites, whichever is registered first.
    if (context.req.query('is_zh') !== '1') return next()
    return paged(
      context,
      findFairs(context, false)
        .filter(({ is_rezhan }) => is_rezhan)
        .map(fairRow),
    )
  })
  app.get('/api/store/product/add_browse_product/:id', (context) => ok(context))

  app.get('/api/common/huodong_list', (context) =>
    ok(
      context,
      [...activities]
        .filter(([, { isPast }]) => !isPast)
        .map(([huodong_id, { title_o }]) => ({ huodong_id, image: chipPicture(huodong_id, title_o.slice(0, 5)) })),
    ),
  )
  app.get('/api/community/category/zhuanti_list', (context) =>
    paged(
      context,
      [...activities].flatMap(([group_data_id, { isPast, images, browse, title_o }]): PastActivity[] =>
        isPast ? [{ data: { group_data_id, images, browse, title_o } }] : [],
      ),
    ),
  )
}) satisfies Routes
