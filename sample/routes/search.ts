/*
 * Answers the search page and what surrounds it: suggested categories, brands, coupons, documents
 * and a few drawn pictures. The search over everything does no searching itself; it asks the app's
 * own list routes through `found` and bundles their answers, so it follows their filters and row
 * shapes. The category and brand handlers look through the world and fixed tables directly.
 * Documents are known by their place in `documents`, which the list and the download check must
 * count alike.
 */
import type { Context } from 'hono'
import { renderSVG } from 'uqr'
import type { Brand, Product, ProductCategory } from '../../src/api/records/product'
import type { DocumentRow } from '../../src/api/records/search'
import { writePdf } from '../pdf'
import { bannerPicture, drawPicture } from '../pictures'
import { drawing, ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { brandsOf, brandTile } from '../world/brands'
import { allCategories } from '../world/categories'
import { FAIR } from '../world/fairs'
import { letterOf } from '../world/letters'
import { demand } from '../world/refusal'
import { omit, pick } from '../world/rows'
import { documents, hotKeywords, userCoupons } from '../world/search'
import { DAY, timeText } from '../world/time'
import { holds } from '../world/words'

/** Which categories a search result suggests, and how many rows each of its blocks shows. */
const SUGGESTED = 8
/**
 * The order of the keys matters: the answers are taken apart by position in `alllist`, so a new
 * entry or a swap must be repeated there.
 */
const SHOWN = { '/api/product/spu/lst': 3, '/api/store/merchant/lst': 3, '/api/qiugou/lst': 3, '/api/community/lst': 2 }
/**
 * Fairs come from the product list as well, narrowed by their label. The limit is text because it
 * goes into a query.
 */
const FAIRS = { limit: '4', sys_labels: FAIR.label }

/** Searching everywhere, finding a category or a brand, the user's coupons, and documents to download. */
export default ((app, world) => {
  app.get('/api/common/hot_keyword', (context) => ok(context, hotKeywords))

  /** What another list answers to the same visitor. */
  async function found(context: Context, path: string, more: Record<string, string>) {
    // `more` is spread last, so what a caller passes wins over the keyword and page set here.
    const query = new URLSearchParams({ keyword: context.req.query('keyword') ?? '', page: '1', ...more })
    // The visitor's token goes along, so the inner list answers for the same person, for instance
    // in what it shows as unlocked.
    const headers = { 'X-Token': context.req.header('X-Token') ?? '' }
    const address = new URL(`${path}?${query}`, context.req.url)
    // `app.request` runs the route inside the app without going over the network.
    const { data } = (await (await app.request(address.href, { headers })).json()) as { data: object }
    // The defaults stand wherever the answer brings no `list` or `count`, so the page gets both
    // for each block.
    return { list: [], count: 0, ...data }
  }
  app.get('/api/product/spu/alllist', async (context) => {
    // Answers keep the order of the calls, whichever finishes first: the four lists of `SHOWN`,
    // then the fairs.
    const [product_list, merchant_list, qiugou_list, article_list, zh_list] = await Promise.all([
      ...Object.entries(SHOWN).map(([path, limit]) => found(context, path, { limit: String(limit) })),
      found(context, '/api/product/spu/lst', FAIRS),
    ])
    return ok(context, { product_list, merchant_list, qiugou_list, article_list, zh_list })
  })

  const named = (keyword: string) => allCategories.filter(({ cate_name }) => holds(cate_name, keyword))
  /** The categories that a word names, and those of the goods that it finds. */
  app.get('/api/store/product/category/lst2', (context) => {
    const { keyword = '' } = context.req.query()
    if (!keyword) return ok(context, [])
    // Dropping the last two digits leads from a product's category to the one above it: 10203 /
    // 100 is 102.03, so 102.
    const middle = ({ cate_id }: Product) => Math.floor(cate_id / 100)
    const ids = new Set(world.products.filter(({ store_name }) => holds(store_name, keyword)).map(middle))
    const ofGoods = allCategories.filter(({ store_category_id }) => ids.has(store_category_id))
    const second = named(keyword).filter(({ level }) => level === 2)
    // Both lists hold the same objects from `allCategories`, so the set removes a category found
    // both ways. Those named by the word stand first and survive the cut to `SUGGESTED`.
    const found = [...new Set<ProductCategory>([...second, ...ofGoods])].slice(0, SUGGESTED)
    return ok(
      context,
      found.map((category) => pick(category, 'store_category_id', 'cate_name')),
    )
  })
  app.get('/api/store/product/category/lst3', (context) => {
    const { keyword = '' } = context.req.query()
    // The top level is left out here, while `lst2` takes only the second level by name.
    const found = keyword ? named(keyword).filter(({ level }) => level > 1) : []
    return ok(
      context,
      found.map((category) => pick(category, 'store_category_id', 'cate_name', 'level')),
    )
  })

  app.get('/api/store/product/brand/alllst', (context) => {
    const { keyword, is_command } = context.req.query()
    const brands = brandsOf(world).map(brandTile)
    // This shortcut is decided before the keyword, which it ignores.
    if (is_command) return ok(context, { list: brands.slice(0, 6), count: 6 })
    return paged(context, keyword ? brands.filter(({ brand_name }) => holds(brand_name, keyword)) : [])
  })
  app.get('/api/store/product/brand/alllst2', (context) => {
    const byLetter: Record<string, Pick<Brand, 'pic'>[]> = {}
    // The first brand of a letter creates that letter's list; letters without brands do not
    // appear.
    for (const brand of brandsOf(world).map(brandTile)) (byLetter[letterOf(brand.brand_name)] ??= []).push(brand)
    return ok(context, byLetter)
  })

  app.get('/api/coupon/list', signedIn, (context) => {
    // Only '2' asks for coupons whose status is not 0. Other values, or none, ask for those with
    // status 0.
    const isUsable = context.req.query('statusTag') !== '2'
    return paged(
      context,
      userCoupons(world, context.var.person)
        .filter(({ status }) => isUsable === !status)
        .map((coupon) => omit(coupon, 'coupon_user_id')),
    )
  })

  // Numbers start at 1, and the dates are counted back from now, so they move along with the
  // clock.
  app.get('/api/common/file_list', (context) =>
    paged(
      context,
      documents.map(({ title, file, days }, place): DocumentRow => ({
        group_data_id: place + 1,
        title,
        create_time: timeText(world.now() - days * DAY),
        url: `${new URL(context.req.url).origin}/uploads/documents/${file}`,
      })),
    ),
  )
  app.get('/api/user/v2/is_download', signedIn, (context) => {
    // Undoes the + 1 of the list: file 1 is `documents[0]`. A number outside the list finds
    // nothing and is refused.
    const document = documents[Number(context.req.query('file_id')) - 1]
    demand(document, '资料不存在或已下架')
    // The answer is 0 only for a members' document and a user without `is_msvip`.
    return ok(context, { can_download: document.forMembers && !context.var.person.user.is_msvip ? 0 : 1 })
  })
  app.get('/uploads/documents/:file', (context) => {
    // The name is only compared with the known documents; the PDF is written anew from the title
    // at each request.
    const document = documents.find(({ file }) => file === context.req.param('file'))
    return document ? context.body(writePdf(document.title, ['示例资料'])) : context.notFound()
  })
  // A QR code that leads to a page of the app on the same origin that served the picture.
  app.get('/uploads/def/downloads-code.svg', (context) =>
    drawing(context, renderSVG(`${new URL(context.req.url).origin}/#/pageMine/storeVIPInfo/index`)),
  )
  for (const [number, title, text] of [
    [2, '塑料人的采购助手', '找设备 找原料 找工厂'],
    [1, '源头工厂直接报价', '每一家都核验过执照'],
    [3, '展会门票一站办好', '选展位 领证件 约客户'],
  ] as const) {
    // `bannerPicture` gives an address with a query. Its two halves are what `drawPicture` takes,
    // so the banner is drawn here under a fixed name, at each request.
    const [path, query] = bannerPicture(number, title, text).split('?')
    const picture = () => drawPicture(path!, new URLSearchParams(query))!
    app.get(`/uploads/def/${number}.png`, (context) => drawing(context, picture()))
  }
}) satisfies Routes
