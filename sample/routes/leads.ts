/*
 * Shows a store the people who took an interest in it and lets it invite them, for four reasons:
 * cart, visit, search and fan. Two loops register the routes, since the first two reasons are tied
 * to a product and the others to the store as a whole. Lists and invitations both start from
 * `leadsOf`, so a store invites from the same leads that it is shown.
 */
import type { Context } from 'hono'
import { ok, paged, pageOf } from '../reply'
import type { Routes } from '../server'
import { ownStore, signedIn } from '../session'
import {
  DAYS,
  goodsWithLeads,
  intentionsOf,
  invite,
  isRecent,
  leadRecord,
  leadsOf,
  type Lead,
  type Reason,
} from '../world/leads'
import { demand } from '../world/refusal'

/**
 * The `type` in a request that addresses all the leads instead of a single `uid`.
 */
const EVERYBODY = '1'

/** Whom a store could win as buyers, for its owner. */
export default ((app, world) => {
  // The `!` counts on `ownStore` having let the request through, so call this only behind that
  // guard.
  const ownOf = (context: Context) =>
    world.merchants.find(({ mer_id }) => mer_id === Number(context.req.param('store')))!
  function answerInvite(context: Context, leads: Lead[]) {
    const { type, uid } = context.req.query()
    invite(leads, type === EVERYBODY ? undefined : Number(uid))
    return ok(context, [], '邀请成功')
  }

  // By the names that the server has for the two.
  for (const [name, reason] of Object.entries({ jiagou: 'cart', visit: 'visit' } as const)) {
    app.get(`/api/store/merchant/${name}_product_list/:store`, ownStore, (context) =>
      paged(context, goodsWithLeads(world, ownOf(context), reason)),
    )
    app.get(`/api/store/merchant/${name}_list/:store`, ownStore, (context) => {
      const leads = leadsOf(world, ownOf(context), reason, Number(context.req.query('product_id')))
      return paged(
        context,
        leads.map((lead) => leadRecord(world, lead)),
      )
    })
    /** The goods tell the store. */
    app.get(`/api/store/merchant/${name}_invite`, signedIn, (context) => {
      const id = Number(context.req.query('product_id'))
      const { mer_id } = context.var.person.user
      // The path names no store here, so the product must carry the user's own `mer_id`. Goods of
      // another store are refused as if they did not exist.
      const product = world.products.find((product) => product.product_id === id && product.mer_id === mer_id)
      const store = world.merchants.find((merchant) => merchant.mer_id === mer_id)
      demand(product && store, '商品不存在')
      return answerInvite(context, leadsOf(world, store, reason, id))
    })
  }

  // The key goes into the path and the value to `leadsOf`: `user_list` asks for the reason `fan`.
  for (const [name, reason] of Object.entries({ search: 'search', user: 'fan' } satisfies Record<string, Reason>)) {
    app.get(`/api/store/merchant/${name}_list/:store`, ownStore, (context) => {
      const leads = leadsOf(world, ownOf(context), reason)
      // Only `list` is cut to a page. With 25 leads `count` is 25 on each page, and `count0` is
      // the recent ones among all 25.
      return ok(context, {
        list: pageOf(context, leads).map((lead) => leadRecord(world, lead)),
        count: leads.length,
        count0: leads.filter((lead) => isRecent(world, lead)).length,
        days: DAYS,
      })
    })
    app.get(`/api/store/merchant/${name}_invite/:store`, ownStore, (context) =>
      answerInvite(context, leadsOf(world, ownOf(context), reason)),
    )
  }

  app.get('/api/qiugou/tuisong_msg2', signedIn, (context) => paged(context, intentionsOf(world)))
}) satisfies Routes
