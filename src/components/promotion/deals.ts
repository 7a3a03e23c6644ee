import type { RankedProduct } from '@/api/records/product'
import type { DiscountRow, GroupOffer, LabelledRow } from '@/api/records/promotion'
import type { FlashSaleRow } from '@/api/records/store'
import { accSub } from '@/utils/money'
import { offerRate } from '../variants/prices'

/** Goods of a promotion, as their row shows them. */
export interface Deal {
  /** The number and the way of selling under which they open. */
  product_id: number
  product_type: number
  image: string
  name: string
  /** What speaks for them. */
  note: string
  /** It stands on a bar that shows how much is gone. */
  metered?: boolean
  /** Several buy together. */
  isShared?: boolean
  /** What the price is called. */
  kind?: string
  price?: string
  onRequest?: boolean
  /** What they cost otherwise. */
  former?: string
  action: string
  /** They can't be bought now. */
  dim?: boolean
  /** Nor looked at: their sale has not begun. */
  closed?: boolean
}

const usual = ({
  product_id,
  product_type,
  store_name,
}: Pick<RankedProduct, 'product_id' | 'product_type' | 'store_name'>) => ({
  product_id,
  product_type,
  name: store_name,
})

export const groupDeal = ({ product_group_id, price, buying_count_num, buying_num, product }: GroupOffer): Deal => ({
  product_id: product_group_id,
  product_type: product.product_type,
  image: product.image,
  name: product.store_name,
  note: `${buying_count_num || buying_num}人团 | 已拼${product.sales}${product.unit_name}`,
  isShared: true,
  kind: '拼团价',
  price,
  action: '去拼团',
})

export function discountDeal(row: DiscountRow): Deal {
  const { image, price, product_prefer: offer } = row.product
  const saving =
    offer && `${(offerRate(row.product) / 10).toFixed(1)}折 | 省了¥${Number(accSub(price, offer.price)).toFixed(2)}`
  return { ...usual(row), image, note: saving ?? '', price: offer?.price ?? price, action: '马上抢' }
}

export function labelledDeal(row: LabelledRow): Deal {
  const { image, is_yijia, is_discount, product_prefer } = row.product
  return {
    ...usual(row),
    image,
    note: row.store_info,
    price: (is_discount === 1 && product_prefer?.price) || row.price,
    onRequest: is_yijia === 1,
    action: '马上抢',
  }
}

export const rankedDeal = (row: RankedProduct): Deal => ({
  ...usual(row),
  image: row.image,
  note: `已售${row.sales}件`,
  price: row.price,
  onRequest: row.is_yijia === 1,
  action: '去购买',
})

/** In a round that has not begun, goods only show what is coming. */
export function flashDeal(row: FlashSaleRow, isRunning = true): Deal {
  const isUsedUp = row.can_buy === 0
  return {
    ...usual(row),
    image: row.image,
    note: `已抢${row.sales}件`,
    kind: '秒杀价',
    price: row.price,
    former: row.ot_price,
    action: !isRunning ? '待开始' : isUsedUp ? '今日限购' : '马上抢',
    dim: !isRunning || isUsedUp,
    closed: !isRunning,
  }
}
