import { ok, paged, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { couponFits, couponOffers, type CouponOffer } from '../world/coupons'
import type { Person } from '../world/people'
import { couponRow, rankedProduct } from '../world/rows'

const SHOWN = 4

export default ((app, world) => {
  let received = 1000

  /** False when the user has it already. */
  function receive({ coupons }: Person, coupon_id: number) {
    if (coupons.some((coupon) => coupon.coupon_id === coupon_id)) return false
    coupons.unshift({ coupon_user_id: ++received, coupon_id, received: world.now() })
    return true
  }

  app.get('/api/coupon/getlst', (context) => {
    const { mer_id: store, type: kind, product } = context.req.query()
    const offers = couponOffers.filter(
      ({ mer_id, type }) => (!store || mer_id === Number(store)) && (!kind || type === Number(kind)),
    )
    /** Some of what it is good for, where the list shows that. */
    const goodsOf = (offer: CouponOffer) =>
      world.products.filter((product) => couponFits(offer, product)).slice(0, SHOWN)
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
    const offers = couponOffers.filter(({ mer_id, type }) => mer_id === store && type === 0)
    return ok(
      context,
      offers.map((offer) => couponRow(offer, context.var.person)),
    )
  })

  app.get('/api/coupon/product', (context) => {
    const ids = (context.req.query('ids') ?? '').split(',').map(Number)
    const products = world.products.filter(({ product_id }) => ids.includes(product_id))
    const offers = couponOffers.filter(
      (offer) => offer.type === 1 && products.some((product) => couponFits(offer, product)),
    )
    return ok(
      context,
      offers.map((offer) => couponRow(offer, context.var.person)),
    )
  })

  app.post('/api/coupon/receive/:id', signedIn, (context) => {
    const id = Number(context.req.param('id'))
    if (!couponOffers.some(({ coupon_id }) => coupon_id === id)) return refuse(context, '优惠券已领完')
    if (!receive(context.var.person, id)) return refuse(context, '您已经领取过该优惠券')
    return ok(context, [], '领取成功')
  })

  app.post('/api/coupon/receivenew', signedIn, async (context) => {
    const { coupon_ids } = await context.req.json<{ coupon_ids: string | number }>()
    for (const id of String(coupon_ids).split(',').map(Number)) {
      if (couponOffers.some(({ coupon_id }) => coupon_id === id)) receive(context.var.person, id)
    }
    return ok(context, [], '领取成功')
  })
}) satisfies Routes
