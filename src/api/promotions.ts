/*
 * Fetches flash sales, discounts, labelled goods and group buys, and cancels a group buy. Lists
 * are read row by row through takingList, whereas a single record goes through taking. The three
 * requests for one record by its id first pass identified, so that the record carries the id it
 * was asked for even if the server left it out.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { identified, taking, takingList } from './readers/fill'
import { readDetail, readGroup } from './readers/productDetails'
import { readDiscount, readGroupOffer, readLabelled, readRounds, readTeam } from './readers/promotions'
import { readFlashSale } from './readers/stores'
import type { GroupDetail, SeckillDetail } from './records/product'
import type { DealFilter, DiscountRow, FlashSaleRound, GroupOffer, LabelledRow, Team } from './records/promotion'
import type { FlashSaleRow } from './records/store'

export const seckillselect = () =>
  get<{ seckillTime: FlashSaleRound[] }>('/api/store/product/seckill/select').then(taking(readRounds))
export const seckilllst = (data: Paging & DealFilter & { start_time?: string; end_time?: string }) =>
  get<Listed<FlashSaleRow>>('/api/store/product/seckill/lst', data).then(takingList(readFlashSale))
/**
 * Shares the function above, so a filter added there is accepted here too.
 */
export const companySeckillList = seckilllst
/**
 * The order matters: identified adds product_id to the raw answer, and only then does readDetail
 * see it. Swapped, the reader would work on a record that may have no id.
 */
export const seckillDetail = (productId: Id) =>
  get<SeckillDetail>(path`/api/store/product/seckill/detail/${productId}`)
    .then(identified({ product_id: productId }))
    .then(taking(readDetail))
export const getSeckillDetail = seckillDetail
export const hotxianshi = (data: Paging & { keyword?: string; cate_pid?: Id }) =>
  get<Listed<DiscountRow>>('/api/product/spu/hot/xianshi', data).then(takingList(readDiscount))
/**
 * The labels come as the server gives them, without a reader to fill gaps.
 */
export const shopAllLabel = () => get('/api/product/spu/all_labels')
export const spuLabelsList = (data: Paging & { keyword?: string; cate_pid?: Id; labels?: string }) =>
  get<Listed<LabelledRow>>('/api/product/spu/labels', data).then(takingList(readLabelled))

// Group buys
export const grouplst = (data: Paging & DealFilter) =>
  get<Listed<GroupOffer>>('/api/store/product/group/lst', data).then(takingList(readGroupOffer))
export const groupList = grouplst
export const companyGroupList = grouplst
/**
 * Follows the same two steps as seckillDetail, with the id under product_group_id.
 */
export const groupDetail = (productGroupId: Id) =>
  get<GroupDetail>(path`/api/store/product/group/detail/${productGroupId}`)
    .then(identified({ product_group_id: productGroupId }))
    .then(taking(readGroup))
export const getCombinationDetail = (productGroupId: Id) => groupDetail(productGroupId)
export const groupInfo = (groupBuyingId: Id) =>
  get<Team>(path`/api/store/product/group/get/${groupBuyingId}`)
    .then(identified({ group_buying_id: groupBuyingId }))
    .then(taking(readTeam))
export const groupCancel = (data: { group_buying_id: Id }) => post('/api/store/product/group/cancel', data)
