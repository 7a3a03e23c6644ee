import type { Reply } from '@/services/request'
import type { LineProduct, LineSku } from '../records/cart'
import type { PeopleFigure, PeriodFigure, StoreFigures, StoreStatistics } from '../records/figures'
import type { CartLeads, VisitLeads } from '../records/lead'
import type { RefundClaim, Sale, SoldProduct } from '../records/sale'
import { fill, type Empty } from './fill'

// What a store's orders, leads and figures hold where the server says nothing.

const product: Empty<SoldProduct> = {
  product_type: 0,
  product_num: 1,
  refund_num: 0,
  is_refund: 0,
  cart_info: {
    product: { image: '', store_name: '' } satisfies Empty<LineProduct>,
    productAttr: { sku: '', price: '', ot_price: '' } satisfies Empty<LineSku>,
  },
}
const sale: Empty<Sale> = {
  status: 0,
  paid: 0,
  is_del: 0,
  activity_type: 0,
  order_type: 0,
  is_virtual: 0,
  refunding: 0,
  order_sn: '',
  create_time: '',
  pay_time: '',
  remark: '',
  is_change: 0,
  change_price: '',
  pay_price: '',
  total_price: '',
  old_price: '',
  pay_postage: '0.00',
  total_num: 1,
  coupon_price: '0.00',
  discount_price: '0.00',
  integral: 0,
  integral_price: '0.00',
  give_integral: 0,
  real_name: '',
  user_phone: '',
  user_address: '',
  delivery_type: '',
  delivery_name: '',
  delivery_id: '',
}
const claim: Empty<RefundClaim> = {
  status: 0,
  refund_num: 1,
  refund_price: '',
  refund_message: '',
  mark: '',
  mer_mark: '',
  pics: [],
  refundProduct: [{ refund_num: 1, product }],
}

/** Some answers have the pictures joined by commas. */
const picturesOf = (pictures: unknown) =>
  (Array.isArray(pictures) ? pictures : String(pictures ?? '').split(',')).filter(Boolean) as string[]

export const readSale = (record: Sale): Sale => ({
  ...fill(record, { ...sale, orderProduct: [] }),
  // Where nothing is said about refunds, there are none.
  orderProduct: (record.orderProduct ?? [])
    .filter(Boolean)
    .map((line) => fill(line, { ...product, refund_num: line.product_num ?? 1 })),
  duigong_pingzheng: picturesOf(record.duigong_pingzheng),
})
export const readClaim = (record: RefundClaim) => fill(record, claim)

const lead = { avatar: '', create_time: '', invite_status: 0, account: '' } as const
export const readCartLeads = (record: CartLeads) =>
  fill(record, { thumb_image: '', store_name: '', days: 0, count: 0, list: [{ ...lead, jiagou_name: '' }] })
export const readVisitLeads = (record: VisitLeads) =>
  fill(record, { image: '', store_name: '', days: 0, total: 0, visit_list: [{ ...lead, visit_name: '' }] })

const day = { visitUser: 0, phone_num: 0, payOrderNum: 0, payOrderPrice: '0' }
export const readFigures = (record: StoreFigures) =>
  fill(record, {
    lately30: day,
    yesterday: day,
    order_data: { unpaid: 0, unshipped: 0, unevaluate: 0, refunding: 0 },
  })
const turnover = { payPrice: '0', orderNum: 0 }
export const readStatistics = (record: StoreStatistics) =>
  fill(record, { order: {}, data: { today: turnover, yesterday: turnover, month: turnover } })
export const readPeople = (record: PeopleFigure) =>
  fill(record, { chart: { time: [], num: [], num_sum: 0 }, list: [{ time: '', num: 0 }] })

export const readPeriod = (record: PeriodFigure) =>
  fill(record, { time: 0, growth_rate: 0, increase_time: 0, increase_time_status: 1, chart2: { time: [], num: [] } })

/** For figures: where there is no record, there is nothing to count. */
export const counting =
  <Data>(read: (data: Data) => Data) =>
  (reply: Reply<Data>): Reply<Data> => ({ ...reply, data: read(reply.data) })
/** Lists that come without a count of their own. */
export const takingRows = <Row>(reply: Reply<Row[]>): Reply<Row[]> => ({
  ...reply,
  data: Array.isArray(reply.data) ? reply.data.filter(Boolean) : [],
})
