/*
 * Loads trade fairs: their lists, details, merchants and topics, and the floor plans and booths
 * that belong to them. Replies are passed to a reader suited to the record before callers see
 * them, except in zhAddBrowse and getZHId, which return the result of get directly. A fair's id
 * travels either in the path or as product_id in the data, depending on the endpoint. Nothing is
 * remembered between calls.
 */
import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readFair, readJoined, readReviewTopic } from './readers/fairs'
import { identified, taking, takingList, takingRows } from './readers/fill'
import { readAreaContent, readBoothDetail, readPlan, readVectorPlan } from './readers/plans'
import { readPeriod } from './readers/posts'
import type { MerchantRow } from './records/company'
import type { AreaContent, BoothDetail, FairPlan, VectorPlan } from './records/exhibition'
import type { Fair, ReviewTopic } from './records/fair'
import type { FairFilter, FairPeriod } from './records/post'

/**
 * Shares its filter and reader with zhList2 and differs only in the endpoint, so a change to
 * readPeriod affects both lists.
 */
export const zhList = (data: Paging & FairFilter) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh', data).then(takingList(readPeriod))
export const zhList2 = (data: Paging & FairFilter) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh2', data).then(takingList(readPeriod))
/**
 * takingRows gets no reader here, so no row reader supplies defaults for huodong_id or image.
 */
export const zhActivityList = () =>
  get<{ huodong_id: number; image: string }[]>('/api/common/huodong_list').then(takingRows())
/**
 * The order of the two steps matters: identified works on the reply with the id that was asked
 * for, and only then does readFair turn it into a Fair. For exhibitionId 12 the request goes to
 * /api/store/product/zh_data/12 and identified receives product_id 12.
 */
export const zhProduct = (exhibitionId: Id) =>
  get<Fair>(path`/api/store/product/zh_data/${exhibitionId}`)
    .then(identified({ product_id: exhibitionId }))
    .then(taking(readFair))
/**
 * The same function under a second name, so any change to zhProduct changes this too.
 */
export const getZhDetail = zhProduct
/**
 * The type promises just mer_name and mer_avatar; a screen that needs more of MerchantRow must
 * widen both the Pick and readJoined.
 */
export const zhProductMerchants = (exhibitionId: Id) =>
  get<Pick<MerchantRow, 'mer_name' | 'mer_avatar'>[]>(path`/api/store/product/join_merchants/${exhibitionId}`).then(
    takingRows(readJoined),
  )
/**
 * A GET called for its effect: the reply is neither typed nor read.
 */
export const zhAddBrowse = (exhibitionId: Id) => get(path`/api/store/product/add_browse_product/${exhibitionId}`)
export const zhTopicList2 = (exhibitionId: Id) =>
  get<ReviewTopic[]>(path`/api/store/product/huigu/${exhibitionId}`).then(takingRows(readReviewTopic))
export const getZHId = () => get<{ qrcode_zh_id: number }>('/api/common/get_zh_id')

// Floor plans and booths
export const goodsInfo2 = (data: { product_id: Id; product_type: number }) =>
  get<FairPlan>('/api/store/product/detailinfo2', data).then(taking(readPlan))
/**
 * mall.ts has a namesake for this endpoint that applies no reader, so the import path decides
 * whether readAreaContent runs.
 */
export const zhSkuList = (data: { product_id: Id; no: number; level: number }) =>
  get<AreaContent>('/api/store/product/zh_sku_list', data).then(taking(readAreaContent))
export const skuInfo = (data: { product_id: Id; unique: string }) =>
  get<BoothDetail>('/api/store/product/zh_one_sku', data).then(taking(readBoothDetail))
/** A trade fair's detail is its floor plan. */
export const exhibitorSvgInfo = (data: { product_id: Id; product_type: number }) =>
  get<VectorPlan>('/api/store/product/detailinfo', data).then(taking(readVectorPlan))
