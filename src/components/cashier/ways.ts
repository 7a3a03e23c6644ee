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
