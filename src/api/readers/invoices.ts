/*
 * Reads invoice titles, applications for invoices and the invoice cards of a chat. Two defaults
 * depend on the record itself: the kind of title follows from its tax number, and the sum of a
 * card's line from price and number of pieces. The first is decided before fill runs, the second
 * after it.
 */
import { accMul } from '@/utils/money'
import type { InvoiceCard } from '../records/chat'
import type { InvoiceApplication, InvoicedOrder, InvoiceTitle } from '../records/invoice'
import { fill, optional, type Empty } from './fill'
import { orderProduct, soldProduct } from './orderProducts'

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
const titleLike = (record?: Partial<InvoiceTitle>) => ({
  ...invoiceTitle,
  receipt_title_type: record?.duty_paragraph ? COMPANY : PERSON,
})
/**
 * The guess only counts where receipt_title_type is missing or null; a type that was sent wins,
 * with "2" read as 2.
 */
export const readTitle = (record: InvoiceTitle) => fill(record, titleLike(record))

/**
 * Postage and deductions that are missing show as '0.00', but the sums to pay stay blank, so that
 * an unknown total doesn't look like a free order.
 */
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
/**
 * The pattern is built anew for each record, because the title's default depends on that record's
 * receipt_info.
 */
export const readInvoice = (record: InvoiceApplication) =>
  fill(record, {
    status: 0,
    create_time: '',
    file_url: '',
    receipt_info: optional(titleLike(record.receipt_info)),
    delivery_info: optional({ email: '' }),
    storeOrder: optional(order),
  })

const line = { ...soldProduct, product_price: '' }
export const invoiceCard: Empty<InvoiceCard> = { storeOrder: { order_sn: '', orderProduct: [line] } }
/** Where the order's line has no sum, what one piece cost tells it. */
export function readInvoiceCard(record: InvoiceCard): InvoiceCard {
  // fill has to come first: it makes sure that there is a list to loop over, and it copies the
  // lines, so that the loop below changes the copies and not the answer.
  const card = fill(record, invoiceCard)
  for (const bought of card.storeOrder.orderProduct) {
    const { price } = bought.cart_info.productAttr
    // With price '12.50' and 3 pieces a blank sum becomes '37.50'. A sum sent as 0 is the text '0'
    // by now, which is truthy and stays. Without a price the sum stays blank.
    bought.product_price ||= price && accMul(price, bought.product_num).toFixed(2)
  }
  return card
}
