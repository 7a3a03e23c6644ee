import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readEntries, taking } from './readers/fill'
import type { PresaleCard } from './records/chat'
import type { VectorPlan } from './records/exhibition'
import type { Product, ProductDetail, ProductRow, Ranking } from './records/product'
import type { ReviewCounts, Reviews } from './records/review'
import type { EverythingFound, GoodsFilter, GoodsQuery, HotKeyword } from './records/search'

const detail = <Detail>(data: { product_id?: Id; product_type?: Id }, isLoading?: boolean) =>
  get<Detail>('/api/store/product/detailinfo', data, isLoading)
export const detailinfo = detail<ProductDetail>
/** A trade fair's detail is its floor plan. */
export const exhibitorSvgInfo = detail<VectorPlan>
export const getProductDetail = (productId: Id, _?: undefined, isLoading?: boolean) =>
  get<Product>(path`/api/store/product/detail/${productId}`, undefined, isLoading)
export const getPresellProductDetail = (presellId: Id, _?: undefined, isLoading?: boolean) =>
  get<PresaleCard>(path`/api/store/product/presell/detail/${presellId}`, undefined, isLoading)
export const goodsSku = (productId: Id) => get(path`/api/store/product/sku_data/${productId}`)
export const productPlanSku = (productId: Id) => get(path`/api/store/product/detail2/${productId}`)
export const getEvaluateList = (data: Paging & { type: keyof ReviewCounts }, productId: Id) =>
  get<Reviews>(path`/api/store/product/reply/lst/${productId}`, data)

// Lists and searches
/** Goods, or trade fairs where they are asked for. */
export const searchList = <Row = ProductRow>(data: Paging & GoodsFilter) =>
  get<Listed<Row>>('/api/product/spu/lst', data)
export const spulst = searchList<ProductRow>
export const allSearchList = (data: Paging & { keyword: string }) =>
  get<EverythingFound>('/api/product/spu/alllist', data)
export const searchHotKeyword = (_?: undefined, isLoading?: boolean) =>
  get<HotKeyword[]>('/api/common/hot_keyword', undefined, isLoading).then(taking(readEntries))
export const recommend = (data: Paging & { mer_id: Id }) => get<Listed<ProductRow>>('/api/product/spu/recommend', data)
export const recommendIsGoods = (data: Paging & { cate_pid: Id }, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/is_good', data, isLoading)
export const hotranking = (data: Partial<Paging> & { keyword?: string; cate_pid?: Id }, isLoading?: boolean) =>
  get<Ranking[]>('/api/product/spu/get_hot_ranking', data, isLoading)
export const hotregio = (data: Paging & { cate_pid: Id; region?: string }) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/region', data)
export const msvip = (data: Paging & Partial<GoodsQuery>) => get<Listed<ProductRow>>('/api/product/spu/hot/msvip', data)
export const svip = (data: Paging) => get<Listed<ProductRow>>('/api/product/spu/hot/svip', data)
