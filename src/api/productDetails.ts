/*
 * Loads a product with its details, variants and reviews. Both detail calls give the requested
 * product id to `identified` before the reader runs, so the reader works on that step's result.
 */
import { get, type Id, type Paging, path } from '@/services/request'
import { identified, taking } from './readers/fill'
import { readDetail, readProduct, readReviews } from './readers/productDetails'
import type { Product, ProductDetail } from './records/product'
import type { ReviewCounts, Reviews } from './records/review'

/**
 * `product_type` goes to the server but not to `identified`, which gets the product id alone.
 */
export const detailinfo = (data: { product_id: Id; product_type?: Id }) =>
  get<ProductDetail>('/api/store/product/detailinfo', data)
    .then(identified({ product_id: data.product_id }))
    .then(taking(readDetail))
export const getProductDetail = (productId: Id) =>
  get<Product>(path`/api/store/product/detail/${productId}`)
    .then(identified({ product_id: productId }))
    .then(taking(readProduct))
export const goodsSku = (productId: Id) => get(path`/api/store/product/sku_data/${productId}`)
export const productPlanSku = (productId: Id) => get(path`/api/store/product/detail2/${productId}`)
/**
 * `type` must be a key of ReviewCounts, so renaming a count there also changes which filters
 * compile.
 */
export const getEvaluateList = (data: Paging & { type: keyof ReviewCounts }, productId: Id) =>
  get<Reviews>(path`/api/store/product/reply/lst/${productId}`, data).then(taking(readReviews))
