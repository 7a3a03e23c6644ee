import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readFair } from './readers/fairs'
import { readEntries, taking, takingList } from './readers/fill'
import { readPeriod } from './readers/posts'
import type { MerchantRow } from './records/company'
import type { AreaContent, BoothDetail, FairPlan } from './records/exhibition'
import type { Fair, ReviewTopic } from './records/fair'
import type { FairFilter, FairPeriod } from './records/post'

export const zhList = (data: Paging & FairFilter) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh', data).then(takingList(readPeriod))
export const zhList2 = (data: Paging & FairFilter) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh2', data).then(takingList(readPeriod))
export const zhActivityList = (isLoading?: boolean) =>
  get<{ huodong_id: number; image: string }[]>('/api/common/huodong_list', undefined, isLoading).then(
    taking(readEntries),
  )
export const zhProduct = (exhibitionId: Id, isLoading?: boolean) =>
  get<Fair>(path`/api/store/product/zh_data/${exhibitionId}`, undefined, isLoading).then(taking(readFair))
export const getZhDetail = zhProduct
export const zhProductMerchants = (exhibitionId: Id, isLoading?: boolean) =>
  get<Pick<MerchantRow, 'mer_name' | 'mer_avatar'>[]>(
    path`/api/store/product/join_merchants/${exhibitionId}`,
    undefined,
    isLoading,
  )
export const zhAddBrowse = (exhibitionId: Id) => get(path`/api/store/product/add_browse_product/${exhibitionId}`)
export const zhTopicList2 = (exhibitionId: Id, isLoading?: boolean) =>
  get<ReviewTopic[]>(path`/api/store/product/huigu/${exhibitionId}`, undefined, isLoading)
export const getZHId = (_?: undefined, isLoading?: boolean) =>
  get<{ qrcode_zh_id: number }>('/api/common/get_zh_id', undefined, isLoading)

// Floor plans and booths
export const goodsInfo2 = (data: { product_id: Id; product_type: number }, isLoading?: boolean) =>
  get<FairPlan>('/api/store/product/detailinfo2', data, isLoading)
export const zhSkuList = (data: { product_id: Id; no: number; level: number }, isLoading?: boolean) =>
  get<AreaContent>('/api/store/product/zh_sku_list', data, isLoading)
export const skuInfo = (data: { product_id: Id; unique: string }, isLoading?: boolean) =>
  get<BoothDetail>('/api/store/product/zh_one_sku', data, isLoading)
