/*
 * Sells points and lets members spend them on raising a product in the rankings, and also serves
 * the daily sign-in. The table of packages feeds both the offer that is shown and the price that
 * is charged, so the two agree. A purchase goes through preparePayment, which gets the adding of
 * points as a callback. The other routes turn the request's values into numbers and leave the work
 * to the world's points functions.
 */
import type { PayReply } from '../../src/api/records/order'
import type { PointsOffer } from '../../src/api/records/points'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { toCents } from '../world/money'
import { preparePayment } from '../world/payments'
import {
  estimateRank,
  isPointsList,
  ownProducts,
  raiseProduct,
  rankingOf,
  rankingReport,
  signInMonths,
  signInRecords,
  signInState,
  signInToday,
} from '../world/points'
import { demand } from '../world/refusal'
import { movePoints } from '../world/wallet'

/** A point costs ten cents; whoever buys many gets some for nothing. */
const POINT = 10
/**
 * The place in this table gives the package its id, counted from 1, so a changed order changes
 * what an id buys. At ten cents a point 100 yuan would bring 1000 points; the third package gives
 * 1050.
 */
const PACKAGES: [yuan: number, points: number][] = [
  [10, 100],
  [50, 500],
  [100, 1050],
  [500, 5500],
  [1000, 12_000],
]
/**
 * Has to differ from the ids of the packages, which are 1 to 5, or the buyer's own amount would be
 * taken for a package.
 */
const OWN_AMOUNT = 6

const offer: PointsOffer = {
  rate: String(POINT / 100),
  list: [
    ...PACKAGES.map(([yuan, points], place) => ({
      group_data_id: place + 1,
      value: { price: String(yuan), integral: points, name: `${points}积分` },
    })),
    { group_data_id: OWN_AMOUNT, value: { price: '', integral: '', name: '自定义金额', is_auto: true } },
  ],
}

export default ((app, world) => {
  app.get('/api/svip/pay_point_lst', (context) => ok(context, offer))

  /** What it costs and how many points it brings, the package decides, whatever the request says. */
  app.post('/api/svip/pay_point', signedIn, async (context) => {
    type Purchase = { group_data_id: string | number; price: string | number; pay_type: string }
    const { group_data_id, price, pay_type } = await context.req.json<Purchase>()
    const { person } = context.var
    const id = Number(group_data_id)
    // Id 3 reads index 2, so 100 yuan and 1050 points. Id 6, like an unknown id, finds nothing and
    // leaves both undefined; the next line lets only the 6 through.
    const [yuan, points] = PACKAGES[id - 1] ?? []
    demand(yuan || id === OWN_AMOUNT, '充值套餐不存在')
    // The request's price counts only for an own amount: 25 yuan are 2500 cents, and 2500 / 10
    // brings 250 points.
    const cents = toCents(yuan ?? price)
    demand(cents > 0, '充值金额不能小于0')
    // Drawn before the payment is prepared, as both the payment and the text of the points entry
    // carry it.
    const order_id = world.nextId()
    const result = preparePayment(world, order_id, pay_type, cents, () =>
      movePoints(world, person, points ?? cents / POINT, '积分充值', `订单 JF${order_id}`),
    )
    return ok(context, { status: pay_type, result } satisfies PayReply)
  })

  app.get('/api/svip/product_list', signedIn, (context) => paged(context, ownProducts(world, context.var.person)))
  app.get('/api/svip/point_product_rank', signedIn, (context) => {
    const type = context.req.query('type')
    // An unknown type gets an empty list and not an error.
    return ok(context, isPointsList(type) ? rankingOf(world, context.var.person, type) : [])
  })
  app.get('/api/svip/point_baobiao', (context) => ok(context, rankingReport(world)))
  app.get('/api/svip/product_detail/:id', signedIn, (context) => {
    const { type = '', add_point } = context.req.query()
    const id = Number(context.req.param('id'))
    return ok(context, estimateRank(world, context.var.person, id, type, Number(add_point)))
  })
  app.post('/api/svip/pay_point_product', signedIn, async (context) => {
    type Wanted = { product_id: string | number; type: string; add_point: string | number }
    const { product_id, type, add_point } = await context.req.json<Wanted>()
    raiseProduct(world, context.var.person, Number(product_id), type, Number(add_point))
    return ok(context)
  })

  app.get('/api/user/sign/info', signedIn, (context) => ok(context, signInState(world, context.var.person)))
  app.post('/api/user/sign/create', signedIn, (context) => ok(context, signInToday(world, context.var.person)))
  app.get('/api/user/sign/lst', signedIn, (context) => paged(context, signInRecords(context.var.person)))
  app.get('/api/user/sign/month', signedIn, (context) => ok(context, signInMonths(context.var.person)))
}) satisfies Routes
