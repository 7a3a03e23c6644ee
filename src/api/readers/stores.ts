/*
 * Completes the records that a store keeps about others: callers, invitations to call, followers
 * and its flash sales. Each reader joins one row type with the table of its fallbacks.
 */
import type { Caller, CallInvitation, FlashSaleRow, Follower } from '../records/store'
import { fill, optional, type Empty } from './fill'

// What the records of a store hold where the server says nothing.

const caller: Empty<Caller> = {
  create_time: '',
  yq_status: -1,
  user: { avatar: '', nickname: '', account: '', phone: '' },
}
/**
 * Here `status` falls back to 0, while a caller's `yq_status` falls back to -1, which keeps "not
 * told" apart from 0.
 */
const invitation: Empty<CallInvitation> = { mer_avatar: '', mer_name: '', yq_time: '', status: 0 }
const follower: Empty<Follower> = {
  avatar: '',
  nickname: '',
  phone: '',
  is_show_yinsi: 0,
  create_time: '',
  focus: optional({}),
}
/**
 * `can_buy` falls back to 1, so goods count as open for buying unless the row says otherwise.
 */
const flashSale: Empty<FlashSaleRow> = {
  product_type: 1,
  image: '',
  store_name: '',
  price: '',
  ot_price: '',
  sales: 0,
  can_buy: 1,
}

export const readCallInvitation = (row: CallInvitation) => fill(row, invitation)
export const readFollower = (row: Follower) => fill(row, follower)
export const readFlashSale = (row: FlashSaleRow) => fill(row, flashSale)
export const readCaller = (row: Caller) => fill(row, caller)
