import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import type { Industry } from './records/content'
import type { Brand, ProductCategory } from './records/product'

export const getCategoryList = (data?: Params, isLoading?: boolean) =>
  get<{ list: ProductCategory[]; hot?: ProductCategory[] }>('/api/store/product/category/lst', data, isLoading)
export const shopCategoryList = (isLoading?: boolean) =>
  get<{ hot: ProductCategory[] }>('/api/store/product/category/command_cate', undefined, isLoading)
export const alllst = (data?: Params) => get<{ list: ProductCategory[] }>('/api/store/product/category/alllst', data)
export const categoryList = (data?: Params, isLoading?: boolean) =>
  get<ProductCategory[]>('/api/store/product/category/lst2', data, isLoading)
export const categoryNextList = (data?: Params) => get<ProductCategory[]>('/api/store/product/category/nextlst', data)
export const nextlst = categoryNextList
export const categoryRelationList = (data?: Params) => get<ProductCategory[]>('/api/store/product/category/lst3', data)
export const getCategorylist = (data?: Params, isLoading?: boolean) =>
  get<Industry[]>('/api/qiugou/getcategorylist', data, isLoading)

// Brands
export const brandList = (data?: Params) => get<{ list: Brand[] }>('/api/store/product/brand/lst', data)
export const brandClassifyList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Brand>>('/api/store/product/brand/alllst', data, isLoading)
export const brandAlphabetList = (isLoading?: boolean) =>
  get<Record<string, Brand[] | undefined>>('/api/store/product/brand/alllst2', undefined, isLoading)
export const brandDetail = (brandId: Id) => get<Brand>(path`/api/store/product/brand/detail/${brandId}`)
export const add_brand = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/brand/add_brand', data, isLoading)
