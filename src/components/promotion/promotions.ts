import { hotranking } from '@/api/products'
import { grouplst, hotxianshi, seckilllst, spuLabelsList } from '@/api/promotions'
import type { PagePath } from '@/config/pages'
import { now } from '@/platform/clock'
import type { Id, Listed, Paging, Reply } from '@/services/request'
import { partsAt } from '@/utils/dates'
import { discountDeal, flashDeal, groupDeal, labelledDeal, rankedDeal, type Deal } from './deals'

/** To which goods a promotion is narrowed. */
export interface PromotionFilter {
  keyword?: string
  /** The category, under the name that the server takes it. */
  cate_pid?: Id
  store_category_id?: Id
  labels?: string
}
type Find = (query: Paging & PromotionFilter) => Promise<Reply<Listed<Deal>>>

export interface Promotion {
  find: Find
  /** How many rows a search shows at most. */
  most: number
  /** A search asks for what the mall has at the same time, not after the promotion's answer. */
  together?: boolean
}

/** What the list of a promotion needs beyond its goods. */
export interface PromotionList extends Promotion {
  searchPage: PagePath
  /** Under which name the server takes a category, and what it is told at first and for "推荐". */
  categoryKey: 'cate_pid' | 'store_category_id'
  first: string | number
  recommended: string
}

const finding =
  <Row>(ask: (query: Paging & PromotionFilter) => Promise<Reply<Listed<Row>>>, describe: (row: Row) => Deal): Find =>
  async (query) => {
    const reply = await ask(query)
    return { ...reply, data: { ...reply.data, list: reply.data.list.map((row) => describe(row)) } }
  }

export const groupBuys: PromotionList = {
  find: finding(grouplst, groupDeal),
  most: 999,
  together: true,
  searchPage: '/pagePro/groupSearch/index',
  categoryKey: 'store_category_id',
  first: '',
  recommended: '',
}

export const limitedOffers: PromotionList = {
  find: finding(hotxianshi, discountDeal),
  most: 999,
  searchPage: '/pagePro/limitedSearch/index',
  categoryKey: 'cate_pid',
  first: 0,
  recommended: '',
}

export const labelledGoods: PromotionList = {
  find: finding(spuLabelsList, labelledDeal),
  most: 30,
  searchPage: '/pagePro/labelSearch/index',
  categoryKey: 'cate_pid',
  first: 0,
  recommended: '',
}

/** Of several rankings the first counts. */
async function firstRanking(query: Paging & PromotionFilter) {
  const reply = await hotranking(query)
  return { ...reply, data: reply.data[0] ?? { list: [], count: 0 } }
}
export const hotGoods: PromotionList = {
  find: finding(firstRanking, rankedDeal),
  most: 20,
  searchPage: '/pagePro/rankingSearch/index',
  categoryKey: 'cate_pid',
  first: 0,
  recommended: '0',
}

const NOON = 12
/** Flash sales are searched for by half days. */
export const halfDay = (time: number) =>
  partsAt(time).hours < NOON ? { start_time: '0:00', end_time: '12:00' } : { start_time: '12:00', end_time: '24:00' }

export const flashSales: Promotion = {
  find: finding((query) => seckilllst({ ...query, ...halfDay(now()) }), flashDeal),
  most: 999,
}

/** Where the advertisements of a list of labelled goods stand, by the kind that its page is told. */
export const labelAds = (type: string) => ({ 3: 21, 4: 20 })[type] ?? 19
