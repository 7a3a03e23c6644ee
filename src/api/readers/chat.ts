import type { CardRecords, ChatMessage, FairCard, Feedback, PresaleCard, SystemNotice } from '../records/chat'
import { fill, type Empty } from './fill'
import { readInvoiceCard } from './invoices'
import { readOrder, readRefund } from './orders'

// What messages and their cards hold where the server says nothing.

const priced = { image: '', store_name: '', price: '', is_yijia: 0 }
const message: Empty<ChatMessage> = { msn: '', msn_type: 1, send_type: 1, send_time: 0, create_time: '' }
const presale: Empty<PresaleCard> = { price: '', store_name: '', product: { image: '' } }
const fair: Empty<FairCard> = { zhanhui_name: '', product: { slider_image: [] } }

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

/** A message has the card of its own kind only. */
const readers: { [Card in keyof CardRecords]-?: (record: NonNullable<CardRecords[Card]>) => CardRecords[Card] } = {
  product: (record) => fill(record, { ...priced, product_type: 0 }),
  orderInfo: (record) => readOrder(record as Parameters<typeof readOrder>[0]),
  refundOrder: (record) => readRefund(record as Parameters<typeof readRefund>[0]),
  presell: readPresale,
  productGroup: (record) => fill(record, { product: priced }),
  productSeckill: (record) => fill(record, { product: priced }),
  productZh: (record) => fill(record, fair),
  StoreOrderReceipt: readInvoiceCard,
}
export function readMessage(record: ChatMessage): ChatMessage {
  const cards = Object.entries(readers).flatMap(([name, read]) => {
    const card = record[name as keyof CardRecords]
    return card ? [[name, (read as (card: unknown) => unknown)(card)]] : []
  })
  return { ...fill(record, message), ...(Object.fromEntries(cards) as CardRecords) }
}
