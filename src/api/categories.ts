/*
 * Requests for product categories, industries and brands. Several addresses give the same category
 * record in different wrappings, and the helper has to fit: takingList where the reply has a
 * `list`, takingRows where it is the array itself.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { fill, taking, takingList, takingRows } from './readers/fill'
import { category, readBrand, readCategory, readIndustry } from './readers/products'
import type { Industry } from './records/content'
import type { Brand, BrandApplication, ProductCategory } from './records/product'

export const getCategoryList = () =>
  get<{ list: ProductCategory[]; hot?: ProductCategory[] }>('/api/store/product/category/lst').then(
    takingList(readCategory),
  )
/**
 * Builds a new object with `hot` alone, so any other field of the reply is dropped before it
 * reaches the caller.
 */
export const shopCategoryList = () =>
  get<{ hot: ProductCategory[] }>('/api/store/product/category/command_cate').then(
    taking(({ hot }) => ({ hot: fill(hot, [category]) })),
  )
export const alllst = () =>
  get<{ list: ProductCategory[] }>('/api/store/product/category/alllst').then(takingList(readCategory))
/**
 * Answers with a bare array, unlike getCategoryList, though the path differs by one digit only.
 */
export const categoryList = (data: { keyword: string }) =>
  get<ProductCategory[]>('/api/store/product/category/lst2', data).then(takingRows(readCategory))
export const categoryNextList = (data: { pid: Id }) =>
  get<ProductCategory[]>('/api/store/product/category/nextlst', data).then(takingRows(readCategory))
/**
 * The same function under a second name; both ask for the children of `pid`.
 */
export const nextlst = categoryNextList
export const categoryRelationList = (data: { keyword: string }) =>
  get<ProductCategory[]>('/api/store/product/category/lst3', data).then(takingRows(readCategory))
export const getCategorylist = () => get<Industry[]>('/api/qiugou/getcategorylist').then(takingRows(readIndustry))

// Brands
export const brandList = (data: { cate_pid: Id; keyword: string }) =>
  get<{ list: Brand[] }>('/api/store/product/brand/lst', data).then(takingList(readBrand))
/**
 * Takes either the is_command flag alone or a search with paging and keyword.
 */
export const brandClassifyList = (data: { is_command: number } | (Paging & { keyword: string })) =>
  get<Listed<Brand>>('/api/store/product/brand/alllst', data).then(takingList(readBrand))
/**
 * No reader here: the brands come grouped by key, and the type admits undefined, so callers must
 * be ready for a key without brands.
 */
export const brandAlphabetList = () => get<Record<string, Brand[] | undefined>>('/api/store/product/brand/alllst2')
export const brandDetail = (brandId: Id) =>
  get<Brand>(path`/api/store/product/brand/detail/${brandId}`).then(taking(readBrand))
export const add_brand = (data: BrandApplication) => post('/api/store/product/brand/add_brand', data)
