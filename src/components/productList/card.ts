import type { Ad } from '@/api/records/home'
import type { ProductRow, RankedProduct } from '@/api/records/product'
import { discountText, isPositive, offerRate } from '../variants/prices'

/**
 * Which list a card stands in: "home" is the home tab's feed, "member" and "vip" list goods by the price that
 * companies and VIPs pay, "store" is a store's own page, and "plain" is any other.
 */
export type CardKind = 'home' | 'search' | 'plain' | 'member' | 'vip' | 'store'

/** Whose price a feed of the home tab is about; everybody's when empty. */
export type FeedStatus = '' | 'msvip' | 'svip'

/** The home tab's feed mixes advertisements and the hot ranking in among the products. */
export type FeedEntry = ProductRow | { banner: Ad[] } | { group: RankedProduct[] }

/** The price for members that the card shows, if the product has one. */
function memberPrice({ product }: ProductRow, kind: CardKind, status: FeedStatus | undefined, isVip: boolean) {
  const company = isPositive(product.m_svip_price) && { price: product.m_svip_price, badge: '/static/company.svg' }
  const vip = isPositive(product.svip_price) && { price: product.svip_price, badge: '/static/vip.svg' }
  const best = isVip ? vip || company : company || vip
  const shown = {
    home: { '': best, msvip: company, svip: vip, none: false as const }[status ?? 'none'],
    search: company,
    store: company,
    plain: best,
    member: company,
    vip,
  }[kind]
  return shown || undefined
}

/** What a product's card says besides its name, description and picture. */
export interface Card {
  hasCoupon: boolean
  /** Such as "8.5折". */
  discount?: string
  labels?: { tag: string; text: string }[]
  /** No price is shown then. */
  onRequest?: boolean
  price: string
  /** The members' price, and the picture that marks whose it is. */
  member?: { price: string; badge: string }
  /** The members' price is the one that counts. */
  isMinor?: boolean
  region?: string
  /** What sharing the product earns. */
  earning?: string
  /** Buying it oneself earns the same. */
  savesToo?: boolean
}

export function describeCard(row: ProductRow, kind: CardKind, status?: FeedStatus, isVip = false): Card {
  const { product } = row
  const card = { hasCoupon: product.is_coupon === 1, price: row.price, member: memberPrice(row, kind, status, isVip) }
  if (kind === 'member' || kind === 'vip') return card

  const offer = product.is_discount === 1 && isPositive(product.product_prefer?.price) && product.product_prefer
  const onRequest = product.is_yijia === 1
  if (kind === 'store') {
    const { member } = card
    return { hasCoupon: false, onRequest, price: offer ? offer.price : row.price, member, isMinor: !!member }
  }
  const reduced = Math.round(Number(row.ot_price) - Number(row.price))
  const earns = product.is_extension === 1 && product.extension_price !== '0.00'
  return {
    ...card,
    discount: offer && !isPositive(row.m_svip_price) ? discountText(offerRate(product)) : '',
    labels: [
      offer && { tag: '促', text: `直降${(Number(product.price) - Number(offer.price)).toFixed(2)}元` },
      product.is_group === 1 && { tag: '99人团', text: `直降${reduced}元` },
      product.is_seckill === 1 && { tag: '秒杀', text: `直降${reduced}元` },
    ].filter((label) => !!label),
    onRequest,
    price: offer ? offer.price : row.price,
    isMinor:
      kind !== 'plain' && (isPositive(product.m_svip_price) || (kind === 'home' && isPositive(product.svip_price))),
    region: kind === 'home' ? product.send_region : '',
    earning: earns ? product.extension_price : '',
    savesToo: earns && product.extension_self === 1,
  }
}
