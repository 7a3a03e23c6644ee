/*
 * Lists the coupons a person is offered, narrowed by store, kind or product, and hands them out.
 * Each route starts from offersFor, which takes the person into account, and the lists turn what
 * is left into rows with couponRow. Receiving needs a signed-in person and works on the same
 * offers, so a coupon that is not offered cannot be received here.
 */
import { ok, paged, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { couponFits, offersFor, receiveCoupon, type CouponOffer } from '../world/coupons'
import { couponRow, rankedProduct } from '../world/rows'

const SHOWN = 4

export default ((app, world) => {
  app.get('/api/coupon/getlst', (context) => {
    const { mer_id: store, type: kind, product } = context.req.query()
    // A missing or empty parameter leaves its condition open. The text '0' is not empty, so type=0
    // still filters and keeps the offers of type 0.
    const offers = offersFor(world, context.var.person).filter(
      ({ mer_id, type }) => (!store || mer_id === Number(store)) && (!kind || type === Number(kind)),
    )
    /** Some of what it is good for, where the list shows that. */
    const goodsOf = (offer: CouponOffer) =>
      world.products.filter((product) => couponFits(offer, product)).slice(0, SHOWN)
    // The product parameter is a mere switch: with any text in it, each offer brings up to four
    // products it fits, otherwise an empty list.
    return paged(
      context,
      offers.map((offer) => ({
        ...couponRow(offer, context.var.person),
        ProductLst: product ? goodsOf(offer).map(rankedProduct) : [],
      })),
    )
  })

  app.get('/api/coupon/store/:merId', (context) => {
    const store = Number(context.req.param('merId'))
    const offers = offersFor(world, context.var.person).filter(({ mer_id, type }) => mer_id === store && type === 0)
    return ok(
      context,
      offers.map((offer) => couponRow(offer, context.var.person)),
    )
  })

  app.get('/api/coupon/product', (context) => {
    // "3,8" becomes [3, 8]. Without ids the list is [0], not empty, because Number('') is 0.
    const ids = (context.req.query('ids') ?? '').split(',').map(Number)
    const products = world.products.filter(({ product_id }) => ids.includes(product_id))
    const offers = offersFor(world, context.var.person).filter(
      (offer) => offer.type === 1 && products.some((product) => couponFits(offer, product)),
    )
    return ok(
      context,
      offers.map((offer) => couponRow(offer, context.var.person)),
    )
  })

  app.post('/api/coupon/receive/:id', signedIn, (context) => {
    const { person } = context.var
    const id = Number(context.req.param('id'))
    // Checked before receiving, so that a coupon not on offer and one the person already has get
    // different messages.
    const isOffered = offersFor(world, person).some(({ coupon_id }) => coupon_id === id)
    if (!isOffered) return refuse(context, '优惠券已领完')
    if (!receiveCoupon(world, person, id)) return refuse(context, '您已经领取过该优惠券')
    return ok(context, [], '领取成功')
  })

  app.post('/api/coupon/receivenew', signedIn, async (context) => {
    const { coupon_ids } = await context.req.json<{ coupon_ids: string | number }>()
    const { person } = context.var
    const ids = String(coupon_ids).split(',').map(Number)
    // Going through the offers instead of the ids skips numbers that are not offered, and an id
    // sent twice is not received twice for it.
    for (const { coupon_id } of offersFor(world, person)) {
      if (ids.includes(coupon_id)) receiveCoupon(world, person, coupon_id)
    }
    return ok(context, [], '领取成功')
  })
}) satisfies Routes
