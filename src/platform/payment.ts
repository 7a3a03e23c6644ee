import { payWay, type PayType } from '@/config/payWays'
import { PhoneError, vendors, type Pay } from './vendors'

/** Pays what the server prepared. Rejects when the user cancels, the provider refuses or there is none. */
export async function requestPayment(type: PayType, config: unknown) {
  const provider = payWay(type)?.provider
  const pay = provider && (vendors()[provider] as Pay<unknown> | undefined)
  if (!pay) throw new PhoneError('没有可用的支付方式')
  await pay(config)
}
