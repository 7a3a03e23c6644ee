import type { Product, ProductDetail } from '@/api/records/product'

/** The ways of selling that have a page of their own, as `type` and `product_type` name them. */
export const FLASH_SALE = 1
export const PRESALE = 2
export const GROUP_BUY = 4

/** What the variant sheet shows of a product. A group buy's own page knows only the first of these fields. */
export type SpecifiedProduct = Pick<
  ProductDetail,
  'product_id' | 'product_type' | 'image' | 'price' | 'stock' | 'attr' | 'new_sku' | 'is_yijia'
> &
  Partial<
    Pick<
      Product,
      | 'is_extension'
      | 'max_extension'
      | 'unit_name'
      | 'ot_price'
      | 'svip_price'
      | 'm_svip_price'
      | 'svip_image'
      | 'm_svip_image'
      | 'is_discount'
      | 'product_prefer'
    >
  >

/** Goods of which the buyer chooses a variant and a quantity. */
export interface Choosable {
  product: SpecifiedProduct
  /** How much one order must and may hold, 0 without a limit. */
  once_min_count: number
  once_max_count: number
  /** The most that can be ordered of it, whatever the variant; 0 when that isn't known. */
  maxnumber: number
  /** What it costs in a team, whose product may have its usual price. */
  groupPrice?: string
}

/** What a group buy still lets one user buy. */
export function groupLimits(
  { pay_count, buyed_num, once_pay_count }: { pay_count: number; buyed_num: number; once_pay_count: number },
  stock: number,
) {
  const left = Math.max(pay_count - buyed_num, 0)
  const once_max_count = once_pay_count ? Math.min(once_pay_count, left) : left
  return {
    once_min_count: 0,
    once_max_count,
    maxnumber: Math.min(stock, once_max_count || stock),
    /** The user has bought as much as one user may. */
    isLimit: !left,
  }
}
