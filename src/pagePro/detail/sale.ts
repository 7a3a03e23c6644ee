import { detailinfo } from '@/api/productDetails'
import { groupDetail, seckillDetail } from '@/api/promotions'
import type { GroupDetail, GroupTeam, ProductDetail, SeckillDetail } from '@/api/records/product'
import { FLASH_SALE, GROUP_BUY, groupLimits, type Choosable } from '@/components/variants/goods'
import { now } from '@/platform/clock'
import { refusal, type Reply } from '@/services/request'
import { toDate } from '@/utils/dates'

/** A product as this page sells it. */
export interface Sale extends Choosable {
  product: ProductDetail
  /** The way in which it is sold here. */
  kind: number
  /** The user has bought as much as one user may. */
  isLimit: boolean
  /** When the offer begins and ends, in ms; 0 without one. */
  start: number
  end: number
  /** Only for a group buy. */
  teams?: GroupTeam[]
}

function complete<Detail extends ProductDetail>(detail: Detail | undefined): Detail {
  if (!detail) throw refusal('商品不存在或已下架')
  const { attr, new_sku, svip_price, m_svip_price } = detail
  const [size, ...others] = new_sku
  if (!size || others.length || attr.length) return detail
  // Members pay what the only size costs them.
  return { ...detail, svip_price: size.svip_price || svip_price, m_svip_price: size.m_svip_price || m_svip_price }
}

const timesOf = ({ product_prefer: offer }: ProductDetail) => ({
  start: (offer?.start_time ?? 0) * 1000,
  end: (offer?.end_time ?? 0) * 1000,
})

export function ordinarySale(detail: ProductDetail, now: number): Sale {
  const { once_min_count, once_max_count, stock } = detail
  const { start, end } = timesOf(detail)
  // A discount that is over leaves a product that sells at its price. Not every one has an end.
  const isOffer = detail.is_discount === 1 && (!end || now < end)
  // Asked for by itself, the product of a group buy is sold to single buyers.
  const kind = detail.product_type === GROUP_BUY ? 0 : detail.product_type
  return {
    kind,
    product: { ...detail, product_type: kind, is_discount: Number(isOffer) },
    once_min_count,
    once_max_count,
    maxnumber: once_max_count > 0 ? Math.min(stock, once_max_count) : stock,
    isLimit: false,
    ...(isOffer ? { start, end } : { start: 0, end: 0 }),
  }
}

/** What the user has bought of it is known only where the flash sale itself was asked for. */
export function flashSale(detail: ProductDetail & Partial<SeckillDetail>): Sale {
  const { seckillActive: limits, day_buy_num = 0, all_buy_num = 0 } = detail
  return {
    kind: FLASH_SALE,
    product: detail,
    once_min_count: 0,
    once_max_count: limits?.once_pay_num ?? 0,
    maxnumber: 0,
    isLimit: !!limits && (day_buy_num >= limits.once_pay_count || all_buy_num >= limits.all_pay_count),
    ...timesOf(detail),
  }
}

export const groupSale = (detail: GroupDetail): Sale => ({
  kind: GROUP_BUY,
  product: detail.product,
  ...groupLimits(detail, detail.product.stock),
  start: toDate(detail.create_time).getTime(),
  end: toDate(detail.end_time).getTime(),
  groupPrice: detail.price,
  teams: detail.groupBuying ?? [],
})

/** Asks for a product in the way that the page's `type` names; how it is sold then, its record tells. */
export async function fetchSale(id: string, type: string): Promise<Reply<Sale>> {
  if (Number(type) === GROUP_BUY) {
    const reply = await groupDetail(id)
    return { ...reply, data: groupSale({ ...reply.data, product: complete(reply.data.product) }) }
  }
  const isFlashSale = Number(type) === FLASH_SALE
  const reply = await (isFlashSale ? seckillDetail(id) : detailinfo({ product_id: id, product_type: type }))
  const detail = complete(reply.data)
  const isFlash = isFlashSale || detail.product_type === FLASH_SALE
  return { ...reply, data: isFlash ? flashSale(detail) : ordinarySale(detail, now()) }
}
