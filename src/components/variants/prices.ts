import type { Product } from '@/api/records/product'
import type { User } from '@/api/records/user'
import { present } from '@/platform/clock'
import { percentOf, toCents } from '@/utils/money'

/** Whose price the user pays. */
export type VipStatus = '' | 'svip' | 'msvip'

export type Buyer = Pick<Partial<User>, 'uid' | 'svip_type'>
type Prices = Pick<Product, 'price'> & Partial<Pick<Product, 'svip_price' | 'm_svip_price'>>
export type Priced = Prices &
  Pick<Product, 'product_type'> &
  Partial<Pick<Product, 'is_discount' | 'is_yijia' | 'ot_price' | 'product_prefer' | 'svip_image' | 'm_svip_image'>>

export const isPositive = (price?: string | number | null): price is string | number => Number(price) > 0

/** Flash sales, presales and group buys cost everybody the same. */
const hasMembersPrice = ({ product_type }: Pick<Product, 'product_type'>) => !product_type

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
    return (vipStatusOf(buyer, product) === 'svip' ? svip_price : isPositive(m_svip_price) && m_svip_price) || '0.00'
  }
  const svip = isPositive(svip_price) && product_prefer.svip_price
  const company = isPositive(m_svip_price) && product_prefer.m_svip_price
  return (buyer.svip_type === 1 ? svip || company : company || (buyer.uid && svip)) || '0.00'
}

/** The picture that tells whose the members' price is. */
export const vipImage = (
  status: VipStatus,
  { svip_image, m_svip_image }: Partial<Pick<Product, 'svip_image' | 'm_svip_image'>>,
) => (status === 'svip' ? svip_image : m_svip_image)

const PRICES = { '': 'price', svip: 'svip_price', msvip: 'm_svip_price' } as const

/** Per cent of a price that an offer leaves. Where the server doesn't tell it, the reduced price does. */
export function offerRate(product: Pick<Priced, 'product_prefer'> & Prices, status: VipStatus = ''): number {
  const { product_prefer: offer } = product
  if (isPositive(offer?.discount_rate)) return Number(offer.discount_rate)
  const [usual, reduced] = [product[PRICES[status]], offer?.[PRICES[status]]]
  if (!isPositive(usual) || !isPositive(reduced)) return status ? offerRate(product) : 100
  const rate = (Number(reduced) / Number(usual)) * 100
  // The price that it leaves was rounded.
  return toCents(percentOf(usual, Math.round(rate))) === toCents(reduced) ? Math.round(rate) : rate
}
/** 85 per cent reads "8.5折". */
export const discountText = (rate: number) => `${Number((rate / 10).toFixed(2))}折`

/** What the limited-time discount leaves of each price, while it runs. */
export function runningDiscount(product: Priced, now = present()): Record<VipStatus, number> | undefined {
  const { product_type, is_discount, product_prefer } = product
  const runs =
    !product_type &&
    is_discount === 1 &&
    product_prefer &&
    (product_prefer.start_time || 0) * 1000 <= now &&
    now < (product_prefer.end_time || Infinity) * 1000
  if (!runs) return undefined
  return { '': offerRate(product), svip: offerRate(product, 'svip'), msvip: offerRate(product, 'msvip') }
}

/** What one piece is charged at: members pay their own price, and a discount takes its part of either. */
export function unitPrice(prices: Prices, status: VipStatus, discount?: Record<VipStatus, number>) {
  const paid = isPositive(prices[PRICES[status]]) ? status : ''
  const price = prices[PRICES[paid]]!
  if (!discount) return price
  return percentOf(price, discount[paid])
}
