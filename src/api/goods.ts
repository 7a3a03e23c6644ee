import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readFreight, readGoods, readManaged, readTemplate } from './readers/goods'
import type {
  BrandName,
  CategoryNode,
  FreightName,
  FreightTemplate,
  GoodsConfig,
  GoodsRecord,
  GoodsTab,
  ManagedGoods,
  SpecificationTemplate,
} from './records/goods'

export const goodsTitle = (merId: Id, _unused?: unknown, data?: Params, isLoading?: boolean) =>
  get<GoodsTab[]>(path`/api/server/${merId}/product/title`, data, isLoading)
export const goodsList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ManagedGoods>>(path`/api/server/${merId}/product/lst`, data, isLoading).then(takingList(readManaged))
export const goodstOffApi = (merId: Id, productId: Id, data: { status: number }, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/status/${productId}`, data, isLoading)
export const goodsDelete = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/delete/${productId}`, data, isLoading)
export const goodsDestory = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/destory/${productId}`, data, isLoading)
export const goodsRestore = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/restore/${productId}`, data, isLoading)
export const goodsDetails = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  get<GoodsRecord>(path`/api/server/${merId}/product/detail/${productId}`, data, isLoading).then(taking(readGoods))
export const goodsCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/create`, data, isLoading)
export const goodsUpdate = (merId: Id, productId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/product/update/${productId}`, data, isLoading)

// What goods are described with
export const goodsConfig = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<GoodsConfig>(path`/api/server/${merId}/product/config`, data, isLoading)
export const goodsCategoryList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/list`, data, isLoading)
export const goodsCategorySelect = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/select`, data, isLoading)
export const goodsBrandList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<BrandName[]>(path`/api/server/${merId}/category/brandlist`, data, isLoading)
export const goodsAttrList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<SpecificationTemplate>>(path`/api/server/${merId}/attr/lst`, data, isLoading).then(
    takingList(readTemplate),
  )
export const goodsSpecificationDetail = (merId: Id, templateId: Id, isLoading?: boolean) =>
  get<SpecificationTemplate>(path`/api/server/${merId}/attr/detail/${templateId}`, undefined, isLoading).then(
    taking(readTemplate),
  )
export const goodsSpecificationCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/create`, data, isLoading)
export const goodsSpecificationUpdate = (merId: Id, templateId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/update/${templateId}`, data, isLoading)
export const goodsSpecificationDel = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/attr/delete`, data, isLoading)

// Freight
export const goodsTemplateList = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FreightName>>(path`/api/server/${merId}/template/lst`, data, isLoading)
export const goodsTemplateDetail = (merId: Id, shippingId: Id, data?: Params, isLoading?: boolean) =>
  get<FreightTemplate>(path`/api/server/${merId}/template/detail/${shippingId}`, data, isLoading).then(
    taking(readFreight),
  )
export const goodsTemplateCreate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/create`, data, isLoading)
export const goodsTemplateUpdate = (merId: Id, shippingId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/update/${shippingId}`, data, isLoading)
export const goodsTemplateDelete = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/server/${merId}/template/delete`, data, isLoading)
