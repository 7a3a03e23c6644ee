import { vendors } from '@/platform/vendors'

/** A way to pay. */
export interface PayWay {
  /** As the server names it. */
  type: string
  name: string
  /** Behind the name, in small letters. */
  note?: string
  disabled?: boolean
}

/** What every cashier offers. */
export const ONLINE: PayWay[] = [
  { type: 'weixin', name: '微信支付' },
  { type: 'alipay', name: '支付宝' },
]

/** Whether this phone has what the way needs. */
export function isAvailable({ type }: PayWay) {
  const { wxpay, alipay } = vendors()
  const providers: Record<string, unknown> = { weixin: wxpay, alipay }
  return !(type in providers) || providers[type] !== undefined
}
