import type { PayReply } from '../../src/api/records/order'
import type { PaymentConfig } from '../../src/api/records/wallet'
import type { World } from '.'
import { toText } from './money'
import type { Person } from './people'
import { demand } from './refusal'
import { moveMoney } from './wallet'

/** How orders name the ways to pay. */
export const PAY_TYPES = { balance: 0, weixin: 1, alipay: 4, duigong: 10 }
export type PayType = keyof typeof PAY_TYPES

/** Prepares what the provider needs to take an amount for an order; `paid` runs once it says that it has. */
export function preparePayment(world: World, order_id: number, provider: string, cents: number, paid: () => void) {
  demand(provider === 'weixin' || provider === 'alipay', '请选择支付方式')
  const pay_key = `VTP${world.nextId()}`
  world.payments.set(pay_key, paid)
  const amount = toText(cents)
  const config: PaymentConfig =
    provider === 'weixin'
      ? {
          appid: 'sample',
          partnerid: 'sample',
          prepayid: pay_key,
          package: 'Sign=WXPay',
          noncestr: crypto.randomUUID(),
          timestamp: String(Math.floor(world.now() / 1000)),
          sign: 'sample',
          amount,
        }
      : String(new URLSearchParams({ app_id: 'sample', out_trade_no: pay_key, total_amount: amount, sign: 'sample' }))
  return { order_id, config, pay_key }
}

/** Takes what is due for an order: from the wallet at once, or through a provider, unless that has changed by then. */
export function payFor(
  world: World,
  person: Person,
  type: PayType,
  due: () => number,
  order: { order_id: number; order_sn: string },
  paid: () => void,
): PayReply {
  const { order_id } = order
  const cents = due()
  if (type !== 'balance') {
    const settle = () => {
      demand(due() === cents, '订单金额有变化，请重新支付')
      paid()
    }
    return { status: type, result: preparePayment(world, order_id, type, cents, settle) }
  }
  moveMoney(world, person, -cents, 1, '购买商品', `订单 ${order.order_sn}`)
  paid()
  return { status: 'success', result: { order_id } }
}

/** The provider tells of a payment, by what it was given. */
export function settlePayment({ payments }: World, config: PaymentConfig) {
  const key = typeof config === 'string' ? new URLSearchParams(config).get('out_trade_no') : config.prepayid
  const paid = payments.get(key ?? '')
  demand(paid, '支付订单不存在')
  payments.delete(key!)
  paid()
}
