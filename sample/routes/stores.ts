/*
 * Answers with the lists around a store. Categories, recommended goods and factories are open to
 * guests; followers and callers pass ownStore, and call invitations need a signed-in user. The
 * lists are worked out from the world on each request, so they follow its changes without a copy
 * to keep in step.
 */
import type { Context } from 'hono'
import type { Merchant } from '../../src/api/records/company'
import type { Follower } from '../../src/api/records/store'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { ownStore, signedIn } from '../session'
import { storeCategories } from '../world/albums'
import { callersOf, callInvitationsOf, inviteCaller } from '../world/callers'
import { liesIn, topOf } from '../world/categories'
import { salesStore } from '../world/contacts'
import { leadsOf } from '../world/leads'
import { nameOf } from '../world/people'
import { nestedRow, omit, pick } from '../world/rows'
import { timeText } from '../world/time'

/** Of its goods a store recommends so many. */
const RECOMMENDED = 8
/** So many factories may be asked to quote. */
const FACTORIES = 13

/** What a store offers on its own page, and what its owner learns about those who call and follow it. */
export default ((app, world) => {
  // A missing id becomes NaN, which equals no mer_id, so the list is empty. The filter makes a new
  // array, which lets the caller sort it without reordering world.products.
  const goodsOf = (store?: string) => world.products.filter(({ mer_id }) => mer_id === Number(store))

  app.get('/api/store/merchant/category/lst/:id', (context) =>
    ok(context, storeCategories(world.products, Number(context.req.param('id')))),
  )

  app.get('/api/product/spu/recommend', (context) => {
    // Sales decide only between equals: goods with is_good 1 and 5 sales come before goods with
    // is_good 0 and 900 sales.
    const goods = goodsOf(context.req.query('mer_id')).sort((a, b) => b.is_good - a.is_good || b.sales - a.sales)
    return paged(context, goods.slice(0, RECOMMENDED).map(nestedRow))
  })

  /** Factories that could quote for goods of a category. */
  function answerFactories(context: Context, category = 1) {
    // A store appears here once for each matching product; the repeats don't matter, since the
    // list is only searched.
    const sellers = world.products.filter(({ cate_id }) => liesIn(cate_id, topOf(category))).map(({ mer_id }) => mer_id)
    // A number serves both uses below: 0 and 1 as a filter, and their difference as the sort
    // order. Stores that tie keep their order in world.merchants, as sort is stable.
    const isSeller = ({ mer_id }: Merchant) => Number(sellers.includes(mer_id))
    // Those who make such goods, then others who make something.
    const factories = world.merchants
      .filter((store) => isSeller(store) || store.jingying_type === 1)
      .sort((a, b) => isSeller(b) - isSeller(a))
    // The cut comes before the paging, so all pages together hold at most 13 stores. The phone is
    // dropped because these routes ask for no sign-in.
    return paged(
      context,
      factories.slice(0, FACTORIES).map((store) => omit(salesStore(world, store), 'phone')),
    )
  }
  app.get('/api/user/gongchang', (context) => {
    const id = Number(context.req.query('product_id'))
    // An unknown product gives undefined, which makes the default category 1 apply.
    return answerFactories(context, world.products.find(({ product_id }) => product_id === id)?.cate_id)
  })
  app.get('/api/article/tuijian_merchant', (context) =>
    answerFactories(context, Number(context.req.query('cate_id')) || undefined),
  )

  app.get('/api/store/merchant/merchant_userlist/:store', ownStore, (context) => {
    const store = world.merchants.find(({ mer_id }) => mer_id === Number(context.req.param('store')))!
    const known = leadsOf(world, store, 'fan')
    // Followers who are already among the leads are left out, so nobody is listed twice and a lead
    // keeps its own time. The others get the present time.
    const users = [...world.people.values()]
      .filter(({ user, follows }) => follows.includes(store.mer_id) && !known.some(({ uid }) => uid === user.uid))
      .map(({ user: { uid } }) => ({ uid, time: world.now() }))
    return paged(
      context,
      [...users, ...known].map(({ uid, time }): Follower => {
        // Every uid from the leads must exist in world.people, or reading the user throws.
        const { user } = world.people.get(uid)!
        return {
          ...pick(user, 'avatar', 'is_show_yinsi'),
          nickname: nameOf(user),
          create_time: timeText(time),
          phone: user.is_show_yinsi === 2 ? user.phone : '',
          focus: user.nickname ? { uid } : null,
        }
      }),
    )
  })

  app.get('/api/store/merchant/merchant_phone_lst/:store', ownStore, (context) =>
    paged(context, callersOf(world, Number(context.req.param('store')))),
  )
  app.get('/api/store/product/phone_yq', signedIn, (context) => {
    inviteCaller(world, context.var.person, Number(context.req.query('uid')))
    return ok(context, [], '邀请成功')
  })
  app.get('/api/store/product/my_yq3', signedIn, (context) =>
    paged(context, callInvitationsOf(world, context.var.person)),
  )
}) satisfies Routes
