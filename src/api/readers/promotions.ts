/*
 * Completes the records of group offers, discounts, labelled goods, flash sale rounds and teams.
 * The tables borrow `offer` and the full `product` table, so that goods in a promotion get the
 * same fallbacks as elsewhere. Both are read while this module loads.
 */
import type { DiscountRow, FlashSaleRound, GroupOffer, LabelledRow, Team } from '../records/promotion'
import { fill, optional, type Empty } from './fill'
import { product } from './productDetails'
import { offer } from './products'

// What the records of promotions hold where the server says nothing.

const groupOffer: Empty<GroupOffer> = {
  price: '',
  buying_num: 0,
  buying_count_num: 0,
  product: { product_type: 4, image: '', store_name: '', price: '', sales: 0, unit_name: '' },
}
/**
 * `product_prefer` is optional, so a row without an offer keeps none instead of one with blank
 * prices.
 */
const discount: Empty<DiscountRow> = {
  product_type: 0,
  store_name: '',
  product: { image: '', price: '', product_prefer: optional(offer) },
}
const labelled: Empty<LabelledRow> = {
  product_type: 0,
  store_name: '',
  store_info: '',
  price: '',
  product: { image: '', is_yijia: 0, is_discount: 0, product_prefer: optional(offer) },
}
const round: Empty<FlashSaleRound> = { start_time: '', end_time: '', stop: 0, pc_status: 0 }
/**
 * `self` has no fields to complete: only whether it is there tells something. The product's
 * `merchant` is added on top of the shared table, and here needs nothing but `service_phone`.
 */
const team: Empty<Team> = {
  buying_count_num: 0,
  yet_buying_num: 0,
  end_time: 0,
  groupUser: [{ avatar: '' }],
  buyed_num: 0,
  productGroup: { pay_count: 0, once_pay_count: 0 },
  self: optional({}),
  product: { ...product, merchant: optional({ service_phone: '' }) },
}

export const readGroupOffer = (row: GroupOffer) => fill(row, groupOffer)
export const readDiscount = (row: DiscountRow) => fill(row, discount)
export const readLabelled = (row: LabelledRow) => fill(row, labelled)
export const readRounds = (day: { seckillTime: FlashSaleRound[] }) => fill(day, { seckillTime: [round] })
export const readTeam = (record: Team) => fill(record, team)
