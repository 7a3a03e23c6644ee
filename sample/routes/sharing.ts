/*
 * Supplies the title, text and picture for a shared page, and redirects shared links into the app.
 * `share_config` picks a function from `ownTexts` by the kind of page; it looks up the thing by
 * number and shapes its words with `texts`. Where that yields nothing, general texts take over.
 * The redirect is separate: it only rebuilds the address, and notes the opening of an article on
 * the way.
 */
import type { ShareConfig } from '../../src/api/records/content'
import { ok } from '../reply'
import type { Routes } from '../server'
import { articleOpened } from '../world/consequences'
import { shareTexts } from '../world/content'
import { isConference, type FairEvent } from '../world/fairCalendar'
import { albumsOf } from '../world/highlights'
import { createIssues } from '../world/magazine'
import { eventOf } from '../world/tickets'

/**
 * An empty picture falls back to the default one just as a missing one does.
 */
const texts = (share_title: string, share_title_o: string, share_content: string, picture?: string): ShareConfig => ({
  share_title,
  share_title_o,
  share_content,
  share_tupian: picture || shareTexts.default!.share_tupian,
})

/** What pages say about themselves when somebody shares them, and where such a link leads. */
export default ((app, world) => {
  // Undefined for an unknown product, which lets `share_config` fall back to the general texts.
  const product = (id: number) => {
    const found = world.products.find(({ product_id }) => product_id === id)
    return found && texts(found.store_name, `${found.store_name} ￥${found.price}`, found.store_info, found.image)
  }
  const store = (id: number) => {
    const found = world.merchants.find(({ mer_id }) => mer_id === id)
    return found && texts(found.mer_name, `${found.mer_name}，${found.category_name}`, found.mer_info, found.mer_avatar)
  }
  // Takes the ending of the title first and gives back the lookup, so a fair's page and its list
  // of exhibitors share the rest.
  const fair = (list: (event: FairEvent) => string) => (id: number) => {
    const event = eventOf(world, id)
    const title = event.store_name + list(event)
    return texts(title, title, `${event.product.send_region} ${event.product.kz_time}`, event.image)
  }

  /** What tells about the one thing that a page shows, by the kind of page; undefined where it is gone. */
  const ownTexts: Record<string, (id: number) => ShareConfig | undefined> = {
    product,
    companyGoods: product,
    merchant: store,
    merchant2: store,
    zh: fair(() => ''),
    exhibitor: fair((event) => (isConference(event) ? ' 参会名单' : ' 参展商名单')),
    // A request may have no description, so a general sentence takes its place; the first picture
    // is used.
    qiugou(id) {
      const found = world.purchases.find(({ qiugou_id }) => qiugou_id === id)
      if (!found) return undefined
      const { title, qiugou_num, content, image } = found
      return texts(
        `求购：${title}`,
        `求购 ${title} ${qiugou_num}`,
        content || '有货的老板，点开直接联系买家。',
        image[0],
      )
    },
    // The issues are worked out from the current time at each request, so the same number must
    // come out again for a link to find its issue.
    zz(id) {
      const found = createIssues(world.now()).find(({ zz_id }) => zz_id === id)
      return found && texts(found.zz_name, found.zz_name, found.jcyl, found.cover1)
    },
    huaxu(id) {
      const found = albumsOf(world).find(({ product_id }) => product_id === id)
      if (!found) return undefined
      const { zhanhui_name, image_count, image } = found
      const content = '开幕、展台、新品、论坛，都在这一册。'
      return texts(`${zhanhui_name} 现场花絮`, `${image_count}张照片，看看有没有您`, content, image)
    },
    // Only the first 60 characters of a post serve as its description.
    community(id) {
      const found = world.posts.find(({ community_id }) => community_id === id)
      return found && texts(found.title, found.title, found.content.slice(0, 60), found.image[0])
    },
    article(id) {
      const found = world.news.find(({ article_id }) => article_id === id)
      return found && texts(found.title, found.title, found.synopsis, found.image_input)
    },
  }

  app.get('/api/common/share_config', (context) => {
    const { type = '', id } = context.req.query()
    // Three steps: the thing's own texts, then those for the kind of page, then the default. A
    // request to buy that is gone thus gets `shareTexts.qiugou` if there is one.
    return ok(context, ownTexts[type]?.(Number(id)) ?? shareTexts[type] ?? shareTexts.default)
  })

  /**
   * The page behind a shared link leads straight into the app. Pages that ask for nothing are told themselves who shared
   * them; for others the phone's attribution service learns it.
   */
  app.get('/share/pages/:kind/index', (context) => {
    // `spread_uid` takes over `uid` when missing, so `uid` has to be unpacked before it.
    const { shareParams = '', id, uid = '', spread_uid = uid } = context.req.query()
    if (context.req.param('kind') === 'communityArticleInfo') articleOpened(world, Number(uid), Number(id))
    // `encodeURI` leaves '/', '?', '&' and '=' as they are, so the page's own query survives.
    const path = `#${encodeURI(shareParams)}`
    // Without a `uid` this is the empty text, and the address gets no query for the sharer.
    const sharer = uid && `?${new URLSearchParams({ uid, spread_uid })}`
    // With uid 7, 'pages/a' leads to '/#pages/a?uid=7&spread_uid=7', where the page itself reads
    // the sharer. 'pages/a?id=3' already has a query, so the sharer goes before the hash:
    // '/?uid=7&spread_uid=7#pages/a?id=3'.
    return context.redirect(shareParams && !shareParams.includes('?') ? `/${path}${sharer}` : `/${sharer}${path}`)
  })
}) satisfies Routes
