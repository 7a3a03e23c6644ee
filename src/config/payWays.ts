/** How the app speaks of a way to pay. */
interface Wording {
  name: string
  /** What a cashier calls it, and what a paid order does. */
  offered: string
  paid: string
  /** That of a paid order. */
  number?: number
  /** The phone's service that takes the money. */
  provider?: 'wxpay' | 'alipay'
}

/** The ways to pay, as the server calls them. On an iPhone the App Store takes the money for a membership. */
export const PAY_WAYS = {
  weixin: { name: '微信', offered: '微信支付', paid: '微信支付', number: 1, provider: 'wxpay' },
  alipay: { name: '支付宝', offered: '支付宝', paid: '支付宝支付', number: 4, provider: 'alipay' },
  applepay: { name: 'Apple', offered: 'Apple', paid: 'Apple' },
  balance: { name: '余额', offered: '账户余额', paid: '余额支付', number: 0 },
  duigong: { name: '对公转账', offered: '对公转账', paid: '对公转账', number: 10 },
} satisfies Record<string, Wording>

export type PayType = keyof typeof PAY_WAYS

/** Finds a way by what the server calls it, or by its number. */
export const payWay = (key: string | number): Wording | undefined =>
  Object.entries<Wording>(PAY_WAYS).find(([type, { number }]) => [type, number?.toString()].includes(String(key)))?.[1]
