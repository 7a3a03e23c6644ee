import type { ChatEntry, ChatMessage, Feedback, PresaleCard, SystemNotice } from '../records/chat'
import { fill, optional, type Empty } from './fill'
import { invoiceCard, readInvoiceCard } from './invoices'
import { order, refund } from './orders'

// What messages and their cards hold where the server says nothing.

const priced = { image: '', store_name: '', price: '', is_yijia: 0 }
const presale: Empty<PresaleCard> = { price: '', store_name: '', product: { image: '' } }
const person = optional({ avatar: '' })
const message: Empty<ChatMessage> = {
  msn: '',
  msn_type: 1,
  send_type: 1,
  send_time: 0,
  create_time: '',
  user: person,
  service: person,
  // It has the card of its own kind only.
  product: optional({ ...priced, product_type: 0 }),
  orderInfo: optional(order),
  refundOrder: optional(refund),
  presell: optional(presale),
  productGroup: optional({ product: priced }),
  productSeckill: optional({ product: priced }),
  productZh: optional({ zhanhui_name: '', product: { slider_image: [] } }),
  StoreOrderReceipt: optional(invoiceCard),
}
const entry: Empty<ChatEntry> = {
  merchant: optional({ mer_avatar: '', mer_name: '' }),
  user: optional({ avatar: '', nickname: '' }),
  last: optional({ msn: '', msn_type: 1, create_time: '' }),
  num: 0,
}

/** The same list gives notices and, when asked, the user's feedback. */
const notice: Empty<SystemNotice & Feedback> = {
  title: '',
  content: '',
  create_time: '',
  is_read: 0,
  url: '',
  images: [],
  reply: '',
}

export const readNotice = <Row>(row: Row) => fill(row as SystemNotice & Feedback, notice) as Row
export const readPresale = (record: PresaleCard) => fill(record, presale)

export const readMessage = (record: ChatMessage) => {
  const { StoreOrderReceipt: invoice, ...filled } = fill(record, message)
  return { ...filled, ...(invoice && { StoreOrderReceipt: readInvoiceCard(invoice) }) }
}

/** What the socket tells of a conversation. */
export const readEntry = (record: ChatEntry) => fill(record, entry)
