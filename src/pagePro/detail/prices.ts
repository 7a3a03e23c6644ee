import { GROUP_BUY, FLASH_SALE } from '@/components/variants/goods'
import type { Priced } from '@/components/variants/prices'
import { accSub } from '@/utils/money'

/** An offer that the page counts down to the end of. */
export interface OfferPrice {
  kind: 'discount' | 'flash' | 'group'
  price: string
  /** What it costs otherwise, and what the offer saves. */
  usual: string
  saving: string
}

/** The product's offer, if it is sold by one. */
export function offerPrice(product: Priced, groupPrice = '0.00'): OfferPrice | undefined {
  const { product_type, price, ot_price, product_prefer } = product
  const offer = (kind: OfferPrice['kind'], now: string, usual = now) => ({
    kind,
    usual,
    price: Number(now).toFixed(2),
    saving: Number(accSub(usual, now)).toFixed(2),
  })
  if (product_type === FLASH_SALE) return offer('flash', price, ot_price)
  if (product_type === GROUP_BUY) return offer('group', groupPrice, price)
  const isDiscount = product_type === 0 && product.is_discount === 1 && product.is_yijia !== 1
  return isDiscount && product_prefer ? offer('discount', product_prefer.price, price) : undefined
}
