import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { fill, identified, taking, takingList, takingRows } from './readers/fill'
import { readDetail, readProduct, readProductRow, readRanking, readReviews } from './readers/products'
import type { Product, ProductDetail, ProductRow, Ranking } from './records/product'
import type { ReviewCounts, Reviews } from './records/review'
import type { GoodsFilter, GoodsQuery, HotKeyword } from './records/search'

const detail = <Detail>(data: { product_id?: Id; product_type?: Id }) =>
  get<Detail>('/api/store/product/detailinfo', data)
export const detailinfo = (data: { product_id: Id; product_type?: Id }) =>
  detail<ProductDetail>(data)
    .then(identified({ product_id: data.product_id }))
    .then(taking(readDetail))
export const getProductDetail = (productId: Id) =>
  get<Product>(path`/api/store/product/detail/${productId}`)
    .then(identified({ product_id: productId }))
    .then(taking(readProduct))
export const goodsSku = (productId: Id) => get(path`/api/store/product/sku_data/${productId}`)
export const productPlanSku = (productId: Id) => get(path`/api/store/product/detail2/${productId}`)
export const getEvaluateList = (data: Paging & { type: keyof ReviewCounts }, productId: Id) =>
  get<Reviews>(path`/api/store/product/reply/lst/${productId}`, data).then(taking(readReviews))

// Lists and searches
export const searchList = (data: Paging & GoodsFilter) =>
  get<Listed<ProductRow>>('/api/product/spu/lst', data).then(takingList(readProductRow))
export const spulst = searchList
export const searchHotKeyword = () =>
  get<HotKeyword[]>('/api/common/hot_keyword').then(takingRows((word) => fill(word, { keyword: '' })))
export const recommend = (data: Paging & { mer_id: Id }) =>
  get<Listed<ProductRow>>('/api/product/spu/recommend', data).then(takingList(readProductRow))
export const recommendIsGoods = (data: Paging & { cate_pid: Id }) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/is_good', data).then(takingList(readProductRow))
export const hotranking = (data: Partial<Paging> & { keyword?: string; cate_pid?: Id }) =>
  get<Ranking[]>('/api/product/spu/get_hot_ranking', data).then(takingRows(readRanking))
export const hotregio = (data: Paging & { cate_pid: Id; region?: string }) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/region', data).then(takingList(readProductRow))
export const msvip = (data: Paging & Partial<GoodsQuery>) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/msvip', data).then(takingList(readProductRow))
export const svip = (data: Paging) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/svip', data).then(takingList(readProductRow))
