/*
 * Manages a merchant's goods together with the categories, brands, specification templates and
 * freight templates that describe them. The merchant id is part of each path, so a caller must
 * know it before making any request. Lists pass row by row through a reader; the three detail
 * reads first go through identified with the id asked for, then through their reader. Changes are
 * POSTs whose result is returned untouched, so a screen has to load its list again to show them.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { identified, taking, takingList, takingRows } from './readers/fill'
import {
  readFreight,
  readFreightName,
  readGoods,
  readManaged,
  readName,
  readNode,
  readTab,
  readTemplate,
} from './readers/goods'
import type {
  BrandName,
  CategoryNode,
  FreightName,
  FreightTemplate,
  GoodsConfig,
  GoodsEntry,
  GoodsRecord,
  GoodsTab,
  ManagedGoods,
  SpecificationEntry,
  SpecificationTemplate,
} from './records/goods'

export const goodsTitle = (merId: Id) =>
  get<GoodsTab[]>(path`/api/server/${merId}/product/title`).then(takingRows(readTab))
export const goodsList = (merId: Id, data: Paging & { type: number; keyword: string }) =>
  get<Listed<ManagedGoods>>(path`/api/server/${merId}/product/lst`, data).then(takingList(readManaged))
/**
 * Takes the new status in the data and serves both directions of the switch; the caller chooses
 * the number.
 */
export const goodstOffApi = (merId: Id, productId: Id, data: { status: number }) =>
  post(path`/api/server/${merId}/product/status/${productId}`, data)
/**
 * Delete, destory and restore are separate endpoints with the same two ids and no data. With merId
 * 3 and productId 8 this one posts to /api/server/3/product/delete/8.
 */
export const goodsDelete = (merId: Id, productId: Id) => post(path`/api/server/${merId}/product/delete/${productId}`)
export const goodsDestory = (merId: Id, productId: Id) => post(path`/api/server/${merId}/product/destory/${productId}`)
export const goodsRestore = (merId: Id, productId: Id) => post(path`/api/server/${merId}/product/restore/${productId}`)
/**
 * identified has to run before taking, because it works on the reply that readGoods then turns
 * into the finished record. Swapping the steps would give the reader a reply that identified has
 * not yet handled.
 */
export const goodsDetails = (merId: Id, productId: Id) =>
  get<GoodsRecord>(path`/api/server/${merId}/product/detail/${productId}`)
    .then(identified({ product_id: productId }))
    .then(taking(readGoods))
export const goodsCreate = (merId: Id, data: GoodsEntry) => post(path`/api/server/${merId}/product/create`, data)
/**
 * Sends the same GoodsEntry as goodsCreate, and the product id goes only in the path. GoodsEntry
 * is a different type from the GoodsRecord that goodsDetails yields, so a loaded record has to be
 * turned into an entry before it is saved.
 */
export const goodsUpdate = (merId: Id, productId: Id, data: GoodsEntry) =>
  post(path`/api/server/${merId}/product/update/${productId}`, data)

// What goods are described with
export const goodsConfig = (merId: Id) => get<GoodsConfig>(path`/api/server/${merId}/product/config`)
export const goodsCategoryList = (merId: Id) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/list`).then(takingRows(readNode))
/**
 * Returns the same node type as goodsCategoryList from another endpoint, so both trees depend on
 * readNode.
 */
export const goodsCategorySelect = (merId: Id) =>
  get<CategoryNode[]>(path`/api/server/${merId}/category/select`).then(takingRows(readNode))
export const goodsBrandList = (merId: Id) =>
  get<BrandName[]>(path`/api/server/${merId}/category/brandlist`).then(takingRows(readName))
/**
 * Uses the same readTemplate as the detail call below, so a template has one shape whether it
 * comes from the list or is opened alone.
 */
export const goodsAttrList = (merId: Id, data: Paging & { keyword?: string }) =>
  get<Listed<SpecificationTemplate>>(path`/api/server/${merId}/attr/lst`, data).then(takingList(readTemplate))
/**
 * The template id is passed on under the key attr_template_id, the name the record uses for it,
 * and not as templateId.
 */
export const goodsSpecificationDetail = (merId: Id, templateId: Id) =>
  get<SpecificationTemplate>(path`/api/server/${merId}/attr/detail/${templateId}`)
    .then(identified({ attr_template_id: templateId }))
    .then(taking(readTemplate))
export const goodsSpecificationCreate = (merId: Id, data: SpecificationEntry) =>
  post(path`/api/server/${merId}/attr/create`, data)
export const goodsSpecificationUpdate = (merId: Id, templateId: Id, data: SpecificationEntry) =>
  post(path`/api/server/${merId}/attr/update/${templateId}`, data)
/**
 * Takes an array, so several templates can go in one request; a single one is sent as ids with one
 * element.
 */
export const goodsSpecificationDel = (merId: Id, data: { ids: Id[] }) =>
  post(path`/api/server/${merId}/attr/delete`, data)

// Freight
export const goodsTemplateList = (merId: Id, data: Paging & { name?: string }) =>
  get<Listed<FreightName>>(path`/api/server/${merId}/template/lst`, data).then(takingList(readFreightName))
/**
 * Reads a full FreightTemplate, while goodsTemplateList yields only FreightName rows. An edit form
 * therefore needs this call and cannot be filled from the list.
 */
export const goodsTemplateDetail = (merId: Id, shippingId: Id) =>
  get<FreightTemplate>(path`/api/server/${merId}/template/detail/${shippingId}`)
    .then(identified({ shipping_template_id: shippingId }))
    .then(taking(readFreight))
/**
 * Create and update accept the same FreightTemplate type that the detail read returns, so a loaded
 * template can be edited and sent back without conversion.
 */
export const goodsTemplateCreate = (merId: Id, data: FreightTemplate) =>
  post(path`/api/server/${merId}/template/create`, data)
export const goodsTemplateUpdate = (merId: Id, shippingId: Id, data: FreightTemplate) =>
  post(path`/api/server/${merId}/template/update/${shippingId}`, data)
export const goodsTemplateDelete = (merId: Id, data: { ids: Id[] }) =>
  post(path`/api/server/${merId}/template/delete`, data)
