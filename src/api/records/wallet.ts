import type { Id } from '@/services/request'

/** What a user holds; money is a text with two decimals. */
export interface Wallet {
  now_money: string
  /** Commission that may be withdrawn. */
  brokerage_price: string
}

/** An amount that the top-up page offers. */
export interface TopUpQuota {
  id: number
  data: { price: string }
}

/** A movement of money or points. */
export interface Bill {
  title: string
  mark: string
  create_time: string
  /** 0 out, 1 in. */
  pm: number
  number: string
}

/** A paid top-up. */
export interface TopUp {
  pay_price: string
  group_order_sn: string
  /** The account credited. */
  user_phone: string
  /** 1 WeChat Pay, 4 Alipay. */
  pay_type: number
  pay_time: string
}

/** What a payment provider needs: a record for WeChat Pay, a text for Alipay. */
export type PaymentConfig = { timestamp: string; [field: string]: string } | string

export interface PreparedPayment {
  order_id: number
  config: PaymentConfig
  pay_key: string
}

export interface TopUpRequest {
  recharge_id: Id
  price: number
  /** The payment provider. */
  type: string
  return_url: string
}

/** Where a withdrawal goes. "0" is a bank card, "2" Alipay; "3" has its picture only. */
export interface WithdrawalRequest extends Partial<
  Record<'real_name' | 'bank_code' | 'bank_address' | 'bank_name' | 'alipay_code' | 'extract_pic', string>
> {
  extract_type: string
  extract_price: string
  /** 1 takes it from the red envelopes. */
  type?: number
}
