import type { PayReply } from '../../src/api/records/order'
import type { PointsOffer } from '../../src/api/records/points'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { toCents } from '../world/money'
import { preparePayment } from '../world/payments'
import { demand } from '../world/refusal'
import { movePoints } from '../world/wallet'

/** A point costs ten cents; whoever buys many gets some for nothing. */
const POINT = 10
const PACKAGES: [yuan: number, points: number][] = [
  [10, 100],
  [50, 500],
  [100, 1050],
  [500, 5500],
  [1000, 12_000],
]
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
    const [yuan, points] = PACKAGES[id - 1] ?? []
    demand(yuan || id === OWN_AMOUNT, '充值套餐不存在')
    const cents = toCents(yuan ?? price)
    demand(cents > 0, '充值金额不能小于0')
    const order_id = world.nextId()
    const prepared = preparePayment(world, pay_type, cents, () =>
      movePoints(world, person, points ?? Math.floor(cents / POINT), '积分充值', `订单 JF${order_id}`),
    )
    const payment: PayReply = { status: pay_type, result: { order_id, ...prepared } }
    return ok(context, payment)
  })
}) satisfies Routes
