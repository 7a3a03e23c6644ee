import type { Product } from '@/api/records/product'
import { FLASH_SALE, GROUP_BUY } from '@/components/variants/goods'
import { zoneNote } from '@/utils/dates'
import { momentOf } from './presale'

/** What a button does: buy at once, put into the cart, ask the seller. Without a purpose it only tells something. */
export type Purpose = 'buy' | 'cart' | 'ask'

export interface BuyButton {
  text: string
  purpose?: Purpose
}

interface Situation {
  /** The way in which it is sold. */
  kind: number
  product: Pick<Product, 'stock' | 'is_yijia' | 'type'>
  isLimit: boolean
  /** When its offer begins, in ms, if that is still to come. */
  opens?: number
}

const GONE: BuyButton = { text: '下架了' }
const LIMITED: BuyButton = { text: '商品已限购' }
const ASK: BuyButton = { text: '联系客服', purpose: 'ask' }
const OFFERS: Record<number, string> = { [FLASH_SALE]: '立即秒杀', [GROUP_BUY]: '立即开团' }

/** Why an offer can't be taken. */
function hindrance({ kind, isLimit, opens }: Situation): BuyButton | undefined {
  if (!OFFERS[kind]) return undefined
  if (opens) return { text: `${zoneNote()}${momentOf(opens)} 开抢` }
  return isLimit ? LIMITED : undefined
}

/** The buttons at the foot of the page. */
export function pageButtons(situation: Situation): BuyButton[] {
  const { kind, product } = situation
  if (product.stock === 0) return [GONE]
  if (product.is_yijia === 1) return [ASK]
  const buy: BuyButton = { text: '立即购买', purpose: 'buy' }
  if (product.type === 1 || product.type === 2) return [buy]
  const offer = OFFERS[kind]
  if (offer) return [hindrance(situation) ?? { ...buy, text: offer }]
  return [{ text: '加入购物车', purpose: 'cart' }, buy]
}

/** The button that confirms a variant; `onRequest` tells whether that one has no price. */
export function sureButton(situation: Situation, onRequest: boolean): BuyButton {
  if (situation.product.stock === 0) return GONE
  if (onRequest) return ASK
  return hindrance(situation) ?? { text: '确定', purpose: 'buy' }
}
