import { accMul } from '@/utils/money'
import type { InvoiceCard } from '../records/chat'
import type { InvoiceApplication, InvoicedOrder, InvoiceTitle } from '../records/invoice'
import { goods, orderProduct } from './cart'
import { fill, type Empty } from './fill'

// What invoices hold where the server says nothing.

export const invoiceTitle: Empty<InvoiceTitle> = {
  receipt_title_type: 1,
  receipt_title: '',
  receipt_type: 0,
  email: '',
  is_default: 0,
  duty_paragraph: '',
  address: '',
  tel: '',
  bank_name: '',
  bank_code: '',
}

const COMPANY = 2
const PERSON = 1
/** Only companies have a tax number. */
export const readTitle = (record: InvoiceTitle) =>
  fill(record, { ...invoiceTitle, receipt_title_type: record.duty_paragraph ? COMPANY : PERSON })

const order: Empty<InvoicedOrder> = {
  order_sn: '',
  create_time: '',
  paid: 0,
  pay_time: '',
  pay_type: 0,
  total_price: '',
  pay_postage: '0.00',
  coupon_price: '0.00',
  integral_price: '0.00',
  pay_price: '',
  status: 0,
  orderProduct: [orderProduct],
}
export function readInvoice(record: InvoiceApplication): InvoiceApplication {
  const { receipt_info, delivery_info, storeOrder } = record
  return {
    ...fill(record, { status: 0, create_time: '', file_url: '' }),
    receipt_info: receipt_info && readTitle(receipt_info),
    delivery_info: delivery_info && fill(delivery_info, { email: '' }),
    storeOrder: storeOrder && fill(storeOrder, order),
  }
}

const line = { product_num: 1, product_price: '', cart_info: goods }
/** Where the order's line has no sum, what one piece cost tells it. */
export function readInvoiceCard(record: InvoiceCard): InvoiceCard {
  const card = fill(record, { storeOrder: { order_sn: '', orderProduct: [line] } })
  for (const bought of card.storeOrder.orderProduct) {
    const { price } = bought.cart_info.productAttr
    bought.product_price ||= price && accMul(price, bought.product_num).toFixed(2)
  }
  return card
}
