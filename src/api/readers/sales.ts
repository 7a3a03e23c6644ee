/*
 * Completes what a store sees of its own business: orders, refund claims, leads and figures. Most
 * readers are one call of `fill`; `readSale` goes back to the raw record afterwards to settle the
 * refunds of each line. Fields shared by several records are kept in `lead`, `day` and `turnover`.
 * `counting` wraps a reader so that it works on the data of a reply and keeps the rest of the
 * reply.
 */
import type { Reply } from '@/services/request'
import type { DaySales, PeopleFigure, PeriodFigure, StoreFigures, StoreStatistics } from '../records/figures'
import type { CartLead, CartLeads, FanLead, Intention, SearchLead, VisitLead, VisitLeads } from '../records/lead'
import type { RefundClaim, RefundReview, Sale, SaleCounts } from '../records/sale'
import { fill, optional, type Empty } from './fill'
import { soldProduct } from './orderProducts'

// What a store's orders, leads and figures hold where the server says nothing.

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
  pay_type: 0,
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
  duigong_pingzheng: [],
  user: optional({ nickname: '' }),
  orderProduct: [soldProduct],
}
/**
 * The claim and its product lines count one piece where no number is told, since a claim for 0
 * pieces would make no sense. `soldProduct` is the same table that the lines of a sale use.
 */
const claim: Empty<RefundClaim> = {
  refund_order_sn: '',
  create_time: '',
  status: 0,
  refund_num: 1,
  refund_price: '',
  refund_message: '',
  mark: '',
  mer_mark: '',
  pics: [],
  refundProduct: [{ refund_num: 1, product: soldProduct }],
}

/**
 * `refund_num` depends on another field of the same line, which a fixed table can't express, so it
 * is set in a second pass after `fill`.
 */
export function readSale(record: Sale): Sale {
  // The raw lines are looked up by their place in the filled list, so both lists must keep the
  // same order and length. A line of 3 pieces without a `refund_num` gets 3, the full number; a
  // `refund_num` of 0 stays 0, because `??` replaces only null and undefined.
  const filled = fill(record, sale)
  return {
    ...filled,
    // Where nothing is said about refunds, there are none.
    orderProduct: filled.orderProduct.map((line, place) => ({
      ...line,
      refund_num: record.orderProduct[place]?.refund_num ?? line.product_num,
    })),
  }
}
const review: Empty<RefundReview> = {
  refund_type: 1,
  total_price: '',
  total_postage: '0.00',
  total_num: 1,
  refund_price: '',
  refund_num: 1,
}
export const readReview = (record: RefundReview) => fill(record, review)
export const readClaim = (record: RefundClaim) => fill(record, claim)

/**
 * Spread into the tables of cart, visit, search and fan leads, which then add only what names the
 * lead or its goods. A field added here must exist in all four records.
 */
const lead = { avatar: '', create_time: '', invite_status: 0, account: '' } as const
const cartLead: Empty<CartLead> = { ...lead, jiagou_name: '' }
const visitLead: Empty<VisitLead> = { ...lead, nickname: '', visit_name: '' }
export const readCartLead = (record: CartLead) => fill(record, cartLead)
export const readVisitLead = (record: VisitLead) => fill(record, visitLead)
export const readSearchLead = (record: SearchLead) => fill(record, { ...lead, visit_name: '', content: '' })
export const readFanLead = (record: FanLead) => fill(record, { ...lead, fans_name: '' })
export const readIntention = (record: Intention) => fill(record, { avatar: '', content: '', phone: '' })
export const readCartLeads = (record: CartLeads) =>
  fill(record, { thumb_image: '', store_name: '', days: 0, count: 0, list: [cartLead] })
/**
 * The counterpart of `readCartLeads`, but with other names: the rows are in `visit_list` and their
 * number is in `total`.
 */
export const readVisitLeads = (record: VisitLeads) =>
  fill(record, {
    image: '',
    store_name: '',
    days: 0,
    total: 0,
    visit_list: [visitLead],
  })

/**
 * Used for both spans of time, so they always have the same fields. The turnover is a text, '0',
 * while the other figures are numbers.
 */
const day = { visitUser: 0, phone_num: 0, payOrderNum: 0, payOrderPrice: '0' }
export const readFigures = (record: StoreFigures) =>
  fill(record, {
    lately30: day,
    yesterday: day,
    order_data: { unpaid: 0, unshipped: 0, unevaluate: 0, refunding: 0 },
  })
const counts: Empty<SaleCounts> = {
  unpaid: 0,
  verify: 0,
  duigong: 0,
  unshipped: 0,
  untake: 0,
  unevaluate: 0,
  complete: 0,
  refunding: 0,
  refund: 0,
}
/**
 * One object describes today, yesterday and the month, so a field added here appears in all three.
 */
const turnover = { payPrice: '0', orderNum: 0 }
export const readStatistics = (record: StoreStatistics) =>
  fill(record, { order: counts, data: { today: turnover, yesterday: turnover, month: turnover } })
/**
 * The chart keeps its times and numbers in two parallel lists, while `list` pairs each time with
 * its number.
 */
export const readPeople = (record: PeopleFigure) =>
  fill(record, { chart: { time: [], num: [], num_sum: 0 }, list: [{ time: '', num: 0 }] })

export const readDay = (record: DaySales) => fill(record, { day: '', total: 0, pay_price: '0.00' })
/**
 * `increase_time_status` falls back to 1, not to 0 as most figures here do; code that compares it
 * with 0 takes a silent answer for the other case.
 */
export const readPeriod = (record: PeriodFigure) =>
  fill(record, {
    time: '0',
    growth_rate: '0',
    increase_time: '0',
    increase_time_status: 1,
    chart2: { time: [], num: [] },
  })

/** For figures: where there is no record, there is nothing to count. */
export const counting =
  <Data>(read: (data: Data) => Data) =>
  (reply: Reply<Data>): Reply<Data> => ({ ...reply, data: read(reply.data) })
