import type { Product } from '@/api/records/product'
import type { User } from '@/api/records/user'
import { accSub } from '@/utils/common'
import { FLASH_SALE, GROUP_BUY } from './sale'

/** Whose price the user pays. */
export type VipStatus = '' | 'svip' | 'msvip'

type Buyer = Pick<Partial<User>, 'uid' | 'svip_type'>
type Prices = Pick<Product, 'price' | 'svip_price' | 'm_svip_price'>
type Priced = Prices &
  Pick<
    Product,
    'product_type' | 'is_discount' | 'is_yijia' | 'ot_price' | 'product_prefer' | 'svip_image' | 'm_svip_image'
  >

const isPositive = (price?: string | number) => Number(price) > 0

/** Flash sales and group buys cost everybody the same. */
const hasMembersPrice = ({ product_type }: Priced) => product_type !== FLASH_SALE && product_type !== GROUP_BUY

export function vipStatusOf({ svip_type }: Buyer, product: Priced): VipStatus {
  if (!hasMembersPrice(product)) return ''
  if (svip_type === 1 && isPositive(product.svip_price)) return 'svip'
  return svip_type === 2 && isPositive(product.m_svip_price) ? 'msvip' : ''
}

/** The members' price that is shown to a user, member or not; "0.00" without one. */
export function discountPrice(buyer: Buyer, product: Priced) {
  const { svip_price, m_svip_price, is_discount, product_prefer } = product
  if (!hasMembersPrice(product)) return '0.00'
  if (is_discount !== 1 || !product_prefer) {
    return vipStatusOf(buyer, product) === 'svip' ? svip_price : isPositive(m_svip_price) ? m_svip_price : '0.00'
  }
  const svip = isPositive(svip_price) && product_prefer.svip_price
  const company = isPositive(m_svip_price) && product_prefer.m_svip_price
  return (buyer.svip_type === 1 ? svip || company : company || (buyer.uid && svip)) || '0.00'
}

/** The picture that tells whose the members' price is. */
export const vipImage = (
  status: VipStatus,
  { svip_image, m_svip_image }: Pick<Product, 'svip_image' | 'm_svip_image'>,
) => (status === 'svip' ? svip_image : m_svip_image)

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
  const offer = (kind: OfferPrice['kind'], now: string, usual: string) => ({
    ...{ kind, usual },
    price: Number(now).toFixed(2),
    saving: Number(accSub(usual, now)).toFixed(2),
  })
  if (product_type === FLASH_SALE) return offer('flash', price, ot_price)
  if (product_type === GROUP_BUY) return offer('group', groupPrice, price)
  const isDiscount = product_type === 0 && product.is_discount === 1 && product.is_yijia !== 1
  return isDiscount ? offer('discount', product_prefer!.price, price) : undefined
}

/** What one piece costs this user, of the chosen SKU or, before that, of the product. */
export function unitPrice({ price, svip_price, m_svip_price }: Prices, status: VipStatus) {
  const member = { '': '', svip: svip_price, msvip: m_svip_price }[status]
  return isPositive(member) ? member : price
}
