import { PAY_WAYS, payWay, type PayType } from '@/config/payWays'
import { vendors } from '@/platform/vendors'

/** A way to pay. */
export interface PayWay {
  type: PayType
  name: string
  /** Behind the name, in small letters. */
  note?: string
  disabled?: boolean
}

export const offer = (type: PayType, more: Pick<PayWay, 'note' | 'disabled'> = {}): PayWay => ({
  type,
  name: PAY_WAYS[type].offered,
  ...more,
})

/** What every cashier offers. */
export const ONLINE = [offer('weixin'), offer('alipay')]

/** Whether this phone has what the way needs. */
export function isAvailable({ type }: PayWay) {
  const provider = payWay(type)?.provider
  return !provider || vendors()[provider] !== undefined
}
