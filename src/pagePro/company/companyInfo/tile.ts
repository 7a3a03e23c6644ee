import type { ProductRow } from '@/api/records/product'

/** A company's goods at the price that counts now. */
export function tileOf({ product }: Pick<ProductRow, 'product'>) {
  const { image, store_name, is_yijia, is_discount, product_prefer } = product
  const offer = is_discount === 1 ? product_prefer?.price : undefined
  return { image, store_name, is_yijia, price: offer ?? product.price }
}
