import { detailinfo, groupDetail, seckillDetail } from '@/api/mall'
import type { GroupDetail, GroupTeam, ProductDetail, SeckillDetail } from '@/api/records/product'
import { toDate } from '@/utils/common'

/** The ways of selling that have a page of their own, as `type` and `product_type` name them. */
export const FLASH_SALE = 1
export const GROUP_BUY = 4

/** A product as this page sells it. */
export interface Sale {
  product: ProductDetail
  /** How much one order must and may hold, 0 without a limit. */
  once_min_count: number
  once_max_count: number
  /** The most that can be ordered of it, whatever the variant; 0 when that isn't known. */
  maxnumber: number
  /** The user has bought as much as one user may. */
  isLimit: boolean
  /** When the offer begins and ends, in ms; 0 without one. */
  start: number
  end: number
  /** Only for a group buy. */
  groupPrice?: string
  teams?: GroupTeam[]
}

const least = (stock: number, limit: number) => (limit > 0 ? Math.min(stock, limit) : stock)

const timesOf = ({ product_prefer: offer }: ProductDetail) => ({
  start: (offer?.start_time ?? 0) * 1000,
  end: (offer?.end_time ?? 0) * 1000,
})

export function ordinarySale(detail: ProductDetail, now: number): Sale {
  const { once_min_count, once_max_count, stock } = detail
  const { start, end } = timesOf(detail)
  // A discount that is over leaves a product that sells at its price.
  const isOffer = detail.is_discount === 1 && now < end
  return {
    product: { ...detail, is_discount: Number(isOffer) },
    ...{ once_min_count, once_max_count },
    maxnumber: least(stock, once_max_count),
    isLimit: false,
    ...(isOffer ? { start, end } : { start: 0, end: 0 }),
  }
}

export function flashSale(detail: SeckillDetail): Sale {
  const { seckillActive, day_buy_num, all_buy_num } = detail
  return {
    product: detail,
    once_min_count: 0,
    once_max_count: seckillActive.once_pay_num,
    maxnumber: 0,
    isLimit: day_buy_num >= seckillActive.once_pay_count || all_buy_num >= seckillActive.all_pay_count,
    ...timesOf(detail),
  }
}

export function groupSale(detail: GroupDetail): Sale {
  const { product, pay_count, buyed_num, once_pay_count } = detail
  const remaining = Math.max(pay_count - buyed_num, 0)
  const once_max_count = once_pay_count && Math.min(once_pay_count, remaining)
  return {
    product,
    once_min_count: 0,
    once_max_count,
    maxnumber: least(product.stock, once_max_count),
    isLimit: !remaining,
    start: toDate(detail.create_time).getTime(),
    end: toDate(detail.end_time).getTime(),
    groupPrice: detail.price,
    teams: detail.groupBuying,
  }
}

/** Asks for a product in the way that the page's `type` names. */
export async function fetchSale(id: string, type: string): Promise<Sale> {
  if (Number(type) === GROUP_BUY) return groupSale((await groupDetail(id)).data)
  if (Number(type) === FLASH_SALE) return flashSale((await seckillDetail(id)).data)
  return ordinarySale((await detailinfo({ product_id: id, product_type: type })).data, Date.now())
}
