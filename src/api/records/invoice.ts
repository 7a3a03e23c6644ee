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

/** The invoice that was asked for with an order. */
export interface OrderInvoice {
  order_receipt_id: number
  receipt_info: InvoiceTitle
}
