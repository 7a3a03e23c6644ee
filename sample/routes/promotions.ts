/*
 * Answers the visitor's questions about goods on special offer, reading them from the shared
 * `world` and writing nothing to it in these handlers. The product lists go through `find`, which
 * narrows the goods by kind, keyword, shop and category; the handler then shapes the rows and
 * `paged` sends them. The page of one team starts from the team instead, and takes its product and
 * offer from there. What depends on the person, such as whether they may still buy, falls back to
 * a neutral answer when nobody is signed in.
 */
import type { Product } from '../../src/api/records/product'
import type { DiscountRow, GroupOffer, LabelledRow } from '../../src/api/records/promotion'
import type { FlashSaleRow } from '../../src/api/records/store'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { categories, liesIn } from '../world/categories'
import { productDetail } from '../world/details'
import { boughtOf, FLASH_SALE, GROUP_BUY, groupBuyOf, limitsOf, ORDINARY } from '../world/offers'
import { demand } from '../world/refusal'
import { announcedRounds } from '../world/rounds'
import { pick } from '../world/rows'
import { shownTeamGoods } from '../world/shown'
import { seconds } from '../world/time'
import { holds } from '../world/words'

/** The labels that goods carry, by their numbers. */
const LABELS: Record<string, (product: Product) => number> = {
  // The flags are numbers, so a label counts as carried when its reader returns something other
  // than 0.
  1: ({ is_new }) => is_new,
  2: ({ is_good }) => is_good,
  3: ({ is_coupon }) => is_coupon,
}

/** Goods that cost less: for some hours, for some days, or for a team of buyers. */
export default ((app, world) => {
  /** Goods that are sold in one way, as a list asks for them. */
  function find(type: number, query: Record<string, string>) {
    // A missing category becomes NaN and an empty one or '0' becomes 0; both are falsy, so the
    // category test below is then skipped.
    const { keyword = '', mer_id, store_category_id, cate_pid } = query
    const category = Number(store_category_id ?? cate_pid)
    return world.products.filter(
      (product) =>
        product.product_type === type &&
        holds(product.store_name, keyword) &&
        (!mer_id || product.mer_id === Number(mer_id)) &&
        (!category || liesIn(product.cate_id, category)),
    )
  }

  app.get('/api/store/product/category/alllst', (context) =>
    ok(context, { list: categories.map((category) => pick(category, 'store_category_id', 'cate_name')) }),
  )

  // `announcedRounds` also yields the start of each round; the app gets only the `round` part.
  app.get('/api/store/product/seckill/select', (context) =>
    ok(context, { seckillTime: announcedRounds(world.now()).map(({ round }) => round) }),
  )
  app.get('/api/store/product/seckill/lst', (context) => {
    const { start_time, end_time } = context.req.query()
    const { person } = context.var
    const now = seconds(world.now())
    // Both times must equal the query's text exactly. Without such a round `later` stays
    // undefined, `coming` is empty, and the goods of now are shown.
    const later = announcedRounds(world.now()).find(
      ({ round }) => !round.pc_status && round.start_time === start_time && round.end_time === end_time,
    )
    const goods = find(FLASH_SALE, context.req.query())
    // `seconds` brings the round's start to the unit of the sale's own times; comparing the raw
    // value would match nothing.
    const coming = goods.filter(({ product_prefer }) => later && product_prefer!.start_time === seconds(later.start))
    // The start belongs to the sale and the end does not: one from 100 to 200 runs at 100 and 199
    // but not at 200, so back-to-back sales do not overlap.
    const running = goods.filter(({ product_prefer: sale }) => sale!.start_time <= now && now < sale!.end_time)
    // A round without goods of its own goes on with those of now.
    const found = coming.length ? coming : running
    // Visitors who are not signed in get `can_buy` 1, since there is no person whose purchases
    // could be counted against the limit.
    return paged(
      context,
      found.map((product): FlashSaleRow => ({
        ...pick(product, 'product_id', 'product_type', 'image', 'store_name', 'price', 'ot_price', 'sales'),
        can_buy: !person || limitsOf(world, person, product).left > 0 ? 1 : 0,
      })),
    )
  })

  app.get('/api/store/product/group/lst', (context) =>
    paged(
      context,
      find(GROUP_BUY, context.req.query()).map((product): GroupOffer => {
        // This relies on an offer existing for every product of this kind. Its price replaces the
        // product's own, both in the row and in the nested product.
        const { product_group_id, price, buying_count_num } = groupBuyOf(world, product)!
        return {
          product_group_id,
          product_id: product.product_id,
          price,
          buying_count_num,
          buying_num: buying_count_num,
          product: { ...pick(product, 'product_type', 'image', 'store_name', 'sales', 'unit_name'), price },
        }
      }),
    ),
  )

  app.get('/api/store/product/group/get/:id', (context) => {
    // An id that is no number becomes NaN, equals no team's number, and is refused like an unknown
    // one.
    const team = world.teams.find(({ group_buying_id }) => group_buying_id === Number(context.req.param('id')))
    demand(team, '拼团不存在或已取消')
    const { person } = context.var
    const { group_buying_id, product_group_id, buying_count_num, uids, end } = team
    // A team's `product_group_id` is used as a product number too, which is why it is passed here
    // and returned again as `product_id`.
    const product = productDetail(world, product_group_id, GROUP_BUY, person)
    const { price, once_pay_count, pay_count } = groupBuyOf(world, product)!
    // Undefined without a session; `self` is then null and `buyed_num` 0, with no lookup of
    // purchases.
    const uid = person?.user.uid
    return ok(context, {
      group_buying_id,
      product_group_id,
      product_id: product_group_id,
      buying_count_num,
      yet_buying_num: uids.length,
      end_time: seconds(end),
      groupUser: uids.map((uid) => pick(world.people.get(uid)!.user, 'avatar')),
      self: uid !== undefined && uids.includes(uid) ? { uid } : null,
      buyed_num: uid === undefined ? 0 : boughtOf(world, uid, product),
      productGroup: { once_pay_count, pay_count },
      product: { ...shownTeamGoods(product), price },
    })
  })

  app.get('/api/product/spu/hot/xianshi', (context) =>
    paged(
      context,
      find(ORDINARY, context.req.query())
        .filter(({ is_discount }) => is_discount)
        .map((product): DiscountRow => ({
          ...pick(product, 'product_id', 'product_type', 'store_name'),
          product: pick(product, 'image', 'price', 'product_prefer'),
        })),
    ),
  )

  app.get('/api/product/spu/labels', (context) => {
    // An empty `labels` falls back to '2' as a missing one does. With '1,3' a product passes if
    // `is_new` or `is_coupon` is set; a number that `LABELS` lacks matches nothing.
    const asked = (context.req.query('labels') || '2').split(',')
    return paged(
      context,
      find(ORDINARY, context.req.query())
        .filter((product) => asked.some((label) => LABELS[label]?.(product)))
        .map((product): LabelledRow => ({
          ...pick(product, 'product_id', 'product_type', 'store_name', 'store_info', 'price'),
          product: pick(product, 'image', 'is_yijia', 'is_discount', 'product_prefer'),
        })),
    )
  })
}) satisfies Routes
