/*
 * Fills the gaps in records about advertising places, their audience and their orders, so that
 * pages need not check each field. A list's single row is a pattern for the rows that come, not a
 * default row: an answer without a list reads as an empty one.
 */
import type { AdAudience, AdOrder, AdPositionDetail, AdSlot } from '../records/advertising'
import { fill, optional, type Empty } from './fill'

// What advertising places hold where the server says nothing.

const slots: Empty<{ list: AdSlot[] }> = {
  list: [{ image: '', name: '', remark: '', price: '', sku_data: [{ name: '', image: '', value: '' }] }],
}
const position: Empty<AdPositionDetail> = { price2: '', date_arr: [{ date: '', price: '', is_sale: 0, is_ext: 0 }] }
const audience: Empty<{ uv_data: AdAudience }> = { uv_data: { date: [], pv: [], uv: [], pv_sum: 0, uv_sum: 0 } }
/**
 * An order without order_info stays without it, instead of getting one with blank dates.
 */
const order: Empty<AdOrder> = {
  image: '',
  title: '',
  pay_time: '',
  order_info: optional({ start_date: '', end_date: '', gg_name: '' }),
}

export const readSlots = (record: { list: AdSlot[] }) => fill(record, slots)
export const readPosition = (record: AdPositionDetail) => fill(record, position)
export const readAudience = (record: { uv_data: AdAudience }) => fill(record, audience)
export const readAdOrder = (record: AdOrder) => fill(record, order)
