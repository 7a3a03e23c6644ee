/*
 * Serves what a promoter needs: commission bills, referred users, rankings, levels, payouts,
 * products to promote, gift bags and invitation posters. Most handlers are thin and pass the
 * person and a query value to world/commission or world/payouts, then page the result. The
 * products and gift bags are put together here from world.products for each request, so changes to
 * a product show up at once. The levels, rules, banks and gift bags can be read without signing
 * in.
 */
import type { BagExplanation, GiftBag, InvitationPosters, PromotedProduct } from '../../src/api/records/commission'
import type { Product } from '../../src/api/records/product'
import { categoryPicture, posterPicture } from '../pictures'
import { ok, paged, pageOf } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import {
  commissionBills,
  GIFT_BAGS,
  levels,
  levelState,
  promoterRanking,
  referredUsers,
  RULES,
  spreadOrders,
} from '../world/commission'
import { banks, lastAccount, withdraw, withdrawalsOf, type PayoutRequest } from '../world/payouts'
import { nameOf } from '../world/people'
import { pick } from '../world/rows'

/**
 * Built once, when the module loads. The five titles take the category pictures 9 to 13, as place
 * counts from 0.
 */
const explanation: BagExplanation = {
  explain: `<h3>怎么开通</h3><p>购买任意一款礼包，付款后自动开通分销权限，长期有效。</p>
<h3>怎么赚佣金</h3><p>把商品或海报分享给同行，对方下单并确认收货后，佣金记到您的账户。</p>
<h3>什么时候能提现</h3><p>佣金到账后冻结 15 天，解冻后随时可以提现。</p>`,
  data: ['正品货源', '高额佣金', '一键分享', '随时提现', '专属客服'].map((title, place) => ({
    img: categoryPicture(place + 9),
    title,
  })),
}

export default ((app, world) => {
  app.get('/api/user/brokerage_list', signedIn, (context) =>
    paged(context, commissionBills(world, context.var.person, context.req.query('brokerage_type'))),
  )
  app.get('/api/user/spread_order', signedIn, (context) =>
    paged(context, spreadOrders(world, context.var.person, context.req.query('time_type'))),
  )
  // Without a level in the query, referredUsers gets 0.
  app.get('/api/user/spread_list', signedIn, (context) =>
    paged(context, referredUsers(world, context.var.person, Number(context.req.query('level') ?? 0))),
  )
  app.get('/api/user/brokerage_top', signedIn, (context) => {
    // The ranking holds more than its list, so paged doesn't fit: the other fields are passed on
    // whole, and only the list is replaced by the page asked for.
    const ranking = promoterRanking(world, context.var.person, context.req.query('type'))
    return ok(context, { ...ranking, list: pageOf(context, ranking.list) })
  })

  app.get('/api/user/brokerage/all', (context) => ok(context, levels))
  app.get('/api/user/brokerage/info', signedIn, (context) => ok(context, levelState(world, context.var.person)))
  app.get('/api/agreement/sys_brokerage', (context) => ok(context, { sys_brokerage: RULES }))

  app.get('/api/user/extract/banklst', (context) => ok(context, banks))
  app.get('/api/user/extract/history_bank', signedIn, (context) => ok(context, lastAccount(world, context.var.person)))
  app.get('/api/user/extract/lst', signedIn, (context) => paged(context, withdrawalsOf(world, context.var.person)))
  app.post('/api/user/extract/create', signedIn, async (context) => {
    withdraw(world, context.var.person, await context.req.json<PayoutRequest>())
    return ok(context)
  })

  // Lists the products that can be promoted, in the order asked for. Each order gives a number to
  // sort upwards by, so what should fall is negated: sales of 5 and 20 become -5 and -20, and the
  // 20 comes first. Prices rise from the cheapest.
  const promoted = (order = 'extension') => {
    const orders: Record<string, (row: Product) => number> = {
      extension: ({ max_extension }) => -Number(max_extension),
      price: ({ price }) => Number(price),
      sales: ({ sales }) => -sales,
    }
    // An order that isn't listed, such as 'newest', falls back to the highest commission first, as
    // does a missing one.
    const rank = orders[order] ?? orders.extension!
    // filter makes a new array, so the sorting below doesn't reorder world.products for everybody
    // else.
    return world.products
      .filter(({ is_extension }) => is_extension === 1)
      .sort((a, b) => rank(a) - rank(b))
      .map((product): PromotedProduct => ({
        ...pick(product, 'product_id', 'image', 'store_name', 'store_info', 'price', 'is_yijia'),
        extension: product.max_extension,
      }))
  }
  // Two paths give the same answer, so they are registered together.
  for (const path of ['/api/user/spread_product', '/api/user/spread_product2']) {
    app.get(path, signedIn, (context) => paged(context, promoted(context.req.query('order_type'))))
  }

  // The bags keep the order of GIFT_BAGS. An id without a product gives an empty list, which
  // flatMap drops, so the result can be shorter than GIFT_BAGS.
  const bags = () =>
    GIFT_BAGS.flatMap((id): GiftBag[] => {
      const product = world.products.find(({ product_id }) => product_id === id)
      return product ? [pick(product, 'product_id', 'product_type', 'image', 'store_name', 'store_info', 'price')] : []
    })
  app.get('/api/store/product/bag/explain', (context) => ok(context, explanation))
  // The first three bags of that order are the recommended ones; fewer are no problem for slice.
  app.get('/api/product/spu/bag/recommend', (context) => ok(context, { list: bags().slice(0, 3) }))
  app.get('/api/product/spu/bag', (context) => paged(context, bags()))

  app.get('/api/user/v2/spread_image', signedIn, (context) => {
    const { user } = context.var.person
    // The path is resolved against the request's own address, so the invitation leads to the host
    // that the client called. For uid 7 it ends in /share/pages/index/index?uid=7, and nothing of
    // the request's own path or query remains.
    const invitation = new URL(`/share/pages/index/index?uid=${user.uid}`, context.req.url).href
    // The invitation is encoded because it has a query itself; its ? and = must reach the QR
    // picture as part of the one text parameter.
    const posters: InvitationPosters = {
      poster: [1, 2, 3].map((number) => ({ pic: posterPicture(number) })),
      qrcode: `/pictures/qr.svg?text=${encodeURIComponent(invitation)}`,
      nickname: nameOf(user),
      mark: '邀请您来Veltora，找设备 比价格 看展会',
    }
    return ok(context, posters)
  })
}) satisfies Routes
