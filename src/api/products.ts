/*
 * Asks the server for lists of goods and passes each answer through a reader before a caller gets
 * it. Answers typed as Listed go through takingList, which keeps their count beside the rows,
 * while hot keywords and rankings are bare arrays and go through takingRows. The lists of products
 * share readProductRow, so a change there reaches them all at once.
 */
import { get, type Id, type Listed, type Paging } from '@/services/request'
import { fill, takingList, takingRows } from './readers/fill'
import { readProductRow, readRanking } from './readers/products'
import type { ProductRow, Ranking } from './records/product'
import type { GoodsFilter, GoodsQuery, HotKeyword } from './records/search'

export const searchList = (data: Paging & GoodsFilter) =>
  get<Listed<ProductRow>>('/api/product/spu/lst', data).then(takingList(readProductRow))
/**
 * The same function under a second name, so both change together.
 */
export const spulst = searchList
export const searchHotKeyword = () =>
  get<HotKeyword[]>('/api/common/hot_keyword').then(takingRows((word) => fill(word, { keyword: '' })))
export const recommend = (data: Paging & { mer_id: Id }) =>
  get<Listed<ProductRow>>('/api/product/spu/recommend', data).then(takingList(readProductRow))
export const recommendIsGoods = (data: Paging & { cate_pid: Id }) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/is_good', data).then(takingList(readProductRow))
/**
 * Paging may be left out here, unlike in the lists of products.
 */
export const hotranking = (data: Partial<Paging> & { keyword?: string; cate_pid?: Id }) =>
  get<Ranking[]>('/api/product/spu/get_hot_ranking', data).then(takingRows(readRanking))
export const hotregio = (data: Paging & { cate_pid: Id; region?: string }) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/region', data).then(takingList(readProductRow))
export const msvip = (data: Paging & Partial<GoodsQuery>) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/msvip', data).then(takingList(readProductRow))
export const svip = (data: Paging) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/svip', data).then(takingList(readProductRow))
