/*
 * Answers requests about a user's money: commission, top-ups, bills and points. A top-up is
 * prepared by the recharge route, credited and recorded in topUps by the payment's callback, and
 * then read by the status route.
 */
import type { PreparedPayment, TopUp, TopUpQuota } from '../../src/api/records/wallet'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { commissionSummary } from '../world/commission'
import { toCents, toText } from '../world/money'
import { PAY_TYPES, preparePayment, type PayType } from '../world/payments'
import { demand } from '../world/refusal'
import { omit } from '../world/rows'
import { timeText } from '../world/time'
import { moveMoney } from '../world/wallet'

const quotas = [100, 200, 500, 1000, 2000, 5000].map((price, place): TopUpQuota => ({
  id: place + 1,
  data: { price: String(price) },
}))

export default ((app, world) => {
  const topUps = new Map<number, TopUp>()
  /** "0" out, "1" in, both without one. */
  const goes =
    (way = '') =>
    (bill: { pm: number }) =>
      !way || bill.pm === Number(way)

  app.get('/api/user/spread_info', signedIn, (context) => ok(context, commissionSummary(world, context.var.person)))

  app.get('/api/common/recharge_quota', (context) => ok(context, { recharge_quota: quotas }))

  app.post('/api/user/recharge', signedIn, async (context) => {
    type Recharge = { recharge_id: string | number; price: string | number; type: PayType }
    const { recharge_id, price, type } = await context.req.json<Recharge>()
    const { person } = context.var
    const quota = quotas.find(({ id }) => id === Number(recharge_id))
    // A known quota outweighs the price sent along: recharge_id 2 means 200 whatever price says.
    // Without a matching quota the user's own price counts.
    const cents = toCents(quota?.data.price ?? price)
    // Checked before an order id is taken or a payment prepared, so a zero or negative amount
    // leaves no trace.
    demand(cents > 0, '请输入正确的充值金额')
    const order_id = world.nextId()
    // The callback holds everything that depends on the payment. Until it runs, the wallet is
    // unchanged and the status route finds nothing under this order_id.
    const payment = preparePayment(world, order_id, type, cents, () => {
      moveMoney(world, person, cents, 2, '账户充值', type === 'weixin' ? '微信支付' : '支付宝')
      topUps.set(order_id, {
        pay_price: toText(cents),
        group_order_sn: `CZ${order_id}`,
        user_phone: person.user.phone,
        pay_type: PAY_TYPES[type],
        pay_time: timeText(world.now()),
      })
    })
    return ok(context, payment satisfies PreparedPayment)
  })

  app.get('/api/order/status/:id', signedIn, (context) => {
    const topUp = topUps.get(Number(context.req.param('id')))
    // An order not yet paid and one of another user get the same refusal.
    demand(topUp?.user_phone === context.var.person.user.phone, '充值订单不存在')
    return ok(context, topUp)
  })

  app.get('/api/user/bill', signedIn, (context) => {
    const { type, pm } = context.req.query()
    // No type, or type 0, keeps every kind. The kind serves this filter and is left out of the
    // answer.
    const bills = context.var.person.bills.filter(({ kind }) => !Number(type) || kind === Number(type))
    return paged(
      context,
      bills.filter(goes(pm)).map((bill) => omit(bill, 'kind')),
    )
  })

  app.get('/api/user/integral/lst', signedIn, (context) =>
    paged(context, context.var.person.pointBills.filter(goes(context.req.query('pm')))),
  )
}) satisfies Routes
