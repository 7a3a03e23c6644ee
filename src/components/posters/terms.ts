import type { Product } from '@/api/records/product'

export type PosterProduct = Pick<Product, 'image' | 'store_name' | 'price'> &
  Partial<Pick<Product, 'is_yijia' | 'is_discount' | 'product_type' | 'product_prefer'>>

/** The price on a product's poster; undefined when the product has none. Groups always buy at the price itself. */
export function posterPrice(product: PosterProduct, isGroup = false) {
  const { price, is_yijia, is_discount, product_type, product_prefer } = product
  if (!price) return undefined
  if (isGroup) return { price }
  const hasOffer = Number(is_discount) === 1 || product_type === 4
  return { price: (hasOffer && product_prefer?.price) || price, onRequest: Number(is_yijia) === 1 }
}
