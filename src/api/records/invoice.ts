import type { Order } from './order'

/** Who an invoice is made out to. */
export interface InvoiceTitle {
  user_receipt_id: number
  /** 1 a person, 2 a company. */
  receipt_title_type: number
  receipt_title: string
  /** 0 a person's, 1 an ordinary VAT invoice, 2 a special VAT invoice. */
  receipt_type: number
  email: string
  /** 1 for the default title. */
  is_default: number
  /** The tax number and the rest belong to companies. */
  duty_paragraph: string
  address: string
  tel: string
  bank_name: string
  bank_code: string
}

/** A title as it is saved; the empty fields are sent too. */
export type InvoiceTitleRequest = Omit<InvoiceTitle, 'user_receipt_id'>

/** The invoice that was asked for with an order. */
export interface OrderInvoice {
  order_receipt_id: number
  receipt_info: InvoiceTitle
  create_time?: string
}

/** The order that an invoice is for. */
export type InvoicedOrder = Pick<
  Order,
  | 'order_sn'
  | 'create_time'
  | 'paid'
  | 'pay_time'
  | 'pay_type'
  | 'total_price'
  | 'pay_postage'
  | 'coupon_price'
  | 'integral_price'
  | 'pay_price'
  | 'status'
  | 'orderProduct'
>

/** What the user asked an invoice for, and whether the store has issued it. */
export interface InvoiceApplication {
  order_receipt_id: number
  mer_id: number
  /** 0 not issued yet. */
  status: number
  create_time: string
  /** The invoice as a file, empty while there is none. */
  file_url: string
  receipt_info?: InvoiceTitle
  /** Where the invoice is sent. */
  delivery_info?: { email: string }
  storeOrder?: InvoicedOrder
}
