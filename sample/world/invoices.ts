import type { InvoiceApplication, InvoiceTitle, OrderInvoice } from '../../src/api/records/invoice'
import type { World } from '.'
import type { Person } from './people'
import type { PlacedOrder } from './placing'
import { orderRecord } from './records'
import { pick } from './rows'
import { DAY, timeOf, timeText } from './time'

export const askForInvoice = (
  { nextId, now }: Pick<World, 'nextId' | 'now'>,
  receipt_info: InvoiceTitle,
): OrderInvoice => ({ order_receipt_id: nextId(), receipt_info, create_time: timeText(now()) })

/** Stores issue an invoice the day after it was asked for, but not before the goods have arrived. */
export const isIssued = ({ received, receipt }: PlacedOrder, now: number) =>
  received > 0 && now > timeOf(receipt!.create_time!) + DAY

export const invoiceAddress = ({ order_sn }: PlacedOrder) => `/uploads/invoice/${order_sn}.pdf`

export function applicationRecord(world: World, order: PlacedOrder): InvoiceApplication {
  const issued = isIssued(order, world.now())
  const record = orderRecord(world, order)
  const { order_receipt_id, create_time = order.create_time, receipt_info } = order.receipt!
  return {
    order_receipt_id,
    create_time,
    receipt_info,
    mer_id: order.mer_id,
    status: Number(issued),
    file_url: issued ? invoiceAddress(order) : '',
    delivery_info: { email: receipt_info.email },
    storeOrder: {
      ...pick(record, 'order_sn', 'create_time', 'paid', 'pay_time', 'pay_type', 'status', 'orderProduct'),
      ...pick(record, 'total_price', 'pay_postage', 'coupon_price', 'integral_price', 'pay_price'),
    },
  }
}

/** What a user has asked invoices for, the latest first. */
export const invoicedOrders = ({ orders }: World, { user }: Person) =>
  orders
    .filter(({ uid, receipt }) => uid === user.uid && receipt)
    .sort((a, b) => b.receipt!.create_time!.localeCompare(a.receipt!.create_time!))

/** How many days ago the first user asked for the invoice on a product, and on which of the own titles. */
const PAST: [product: number, days: number, title: number][] = [
  [20701, 58, 1],
  [22302, 30, 0],
  [20804, 16, 2],
  [20801, 0.4, 0],
]

export function askForPastInvoices(world: World, { user, invoiceTitles }: Person) {
  for (const [product, days, title] of PAST) {
    const order = world.orders.find(
      ({ uid, received, orderProduct }) =>
        uid === user.uid && received && orderProduct.some(({ product_id }) => product_id === product),
    )!
    order.receipt = askForInvoice({ ...world, now: () => world.now() - days * DAY }, { ...invoiceTitles[title]! })
  }
}
