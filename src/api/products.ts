import { get, type Id, type Listed, type Params, path } from '@/services/request'
import { readEntries, taking } from './readers/fill'
import type { PresaleCard } from './records/chat'
import type { VectorPlan } from './records/exhibition'
import type { Product, ProductDetail, ProductRow, Ranking } from './records/product'
import type { Reviews } from './records/review'
import type { EverythingFound, HotKeyword } from './records/search'

const detail = <Detail>(data: { product_id?: Id; product_type?: Id }, isLoading?: boolean) =>
  get<Detail>('/api/store/product/detailinfo', data, isLoading)
export const detailinfo = detail<ProductDetail>
/** A trade fair's detail is its floor plan. */
export const exhibitorSvgInfo = detail<VectorPlan>
export const getProductDetail = (productId: Id, data?: Params, isLoading?: boolean) =>
  get<Product>(path`/api/store/product/detail/${productId}`, data, isLoading)
export const getPresellProductDetail = (presellId: Id, data?: Params, isLoading?: boolean) =>
  get<PresaleCard>(path`/api/store/product/presell/detail/${presellId}`, data, isLoading)
export const goodsSku = (productId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/sku_data/${productId}`, undefined, isLoading)
export const productPlanSku = (productId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/detail2/${productId}`, undefined, isLoading)
export const getEvaluateList = (data: Params, productId: Id) =>
  get<Reviews>(path`/api/store/product/reply/lst/${productId}`, data)

// Lists and searches
/** Goods, or trade fairs where they are asked for. */
export const searchList = <Row = ProductRow>(data?: Params) => get<Listed<Row>>('/api/product/spu/lst', data)
export const spulst = searchList<ProductRow>
export const allSearchList = (data?: Params) => get<EverythingFound>('/api/product/spu/alllist', data)
export const searchHotKeyword = (data?: Params, isLoading?: boolean) =>
  get<HotKeyword[]>('/api/common/hot_keyword', data, isLoading).then(taking(readEntries))
export const recommend = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/recommend', data, isLoading)
export const recommendIsGoods = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/is_good', data, isLoading)
export const hotranking = (data?: Params, isLoading?: boolean) =>
  get<Ranking[]>('/api/product/spu/get_hot_ranking', data, isLoading)
export const hotregio = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/region', data, isLoading)
export const msvip = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/msvip', data, isLoading)
export const svip = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/svip', data, isLoading)
