import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import type { Industry } from './records/content'
import type { Brand, BrandApplication, ProductCategory } from './records/product'

export const getCategoryList = (_?: undefined, isLoading?: boolean) =>
  get<{ list: ProductCategory[]; hot?: ProductCategory[] }>('/api/store/product/category/lst', undefined, isLoading)
export const shopCategoryList = (isLoading?: boolean) =>
  get<{ hot: ProductCategory[] }>('/api/store/product/category/command_cate', undefined, isLoading)
export const alllst = () => get<{ list: ProductCategory[] }>('/api/store/product/category/alllst')
export const categoryList = (data: { keyword: string }) =>
  get<ProductCategory[]>('/api/store/product/category/lst2', data)
export const categoryNextList = (data: { pid: Id }) =>
  get<ProductCategory[]>('/api/store/product/category/nextlst', data)
export const nextlst = categoryNextList
export const categoryRelationList = (data: { keyword: string }) =>
  get<ProductCategory[]>('/api/store/product/category/lst3', data)
export const getCategorylist = () => get<Industry[]>('/api/qiugou/getcategorylist')

// Brands
export const brandList = (data: { cate_pid: Id; keyword: string }) =>
  get<{ list: Brand[] }>('/api/store/product/brand/lst', data)
export const brandClassifyList = (data: { is_command: number } | (Paging & { keyword: string })) =>
  get<Listed<Brand>>('/api/store/product/brand/alllst', data)
export const brandAlphabetList = () => get<Record<string, Brand[] | undefined>>('/api/store/product/brand/alllst2')
export const brandDetail = (brandId: Id) => get<Brand>(path`/api/store/product/brand/detail/${brandId}`)
export const add_brand = (data: BrandApplication) => post('/api/store/product/brand/add_brand', data)
