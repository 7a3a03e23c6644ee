import type { CartLine } from '@/api/records/cart'

type Goods = Pick<CartLine, 'cart_num' | 'ActiveSku'> & {
  /** 0 stands for no limit. */
  product: Pick<CartLine['product'], 'once_min_count' | 'once_max_count'>
}

export const isLeast = ({ cart_num, product }: Goods) => cart_num <= (product.once_min_count || 1)
export const isMost = ({ cart_num, product, ActiveSku }: Goods) =>
  cart_num >= (product.once_max_count || ActiveSku.stock)

/** One piece less, or as many as there are left. */
export const lower = ({ cart_num, ActiveSku: { stock } }: Goods) => Math.min(cart_num - 1, stock)

/** Why a line can't be ordered, from the server's reason. */
export const describeFault = ({ cart_num, ActiveSku: { stock } }: Goods, refusal: string) =>
  cart_num > stock ? `库存只剩${stock}件，请修改数量` : refusal

const SOLD_OUT = '库存不足~~'

/** Why there can't be one more of it. */
export function refuseMore({ cart_num, product: { once_max_count }, ActiveSku }: Goods) {
  if (once_max_count && cart_num >= once_max_count) return `商品数量限购不能多于${once_max_count}`
  return cart_num >= ActiveSku.stock ? SOLD_OUT : undefined
}

/** What becomes of a typed number when its field is left. */
export function fitNumber(text: string, { ActiveSku: { stock } }: Goods) {
  if (Number(text) > stock) return String(stock)
  return Number(text) <= 0 ? '1' : text
}

/** Why a typed number can't be taken. */
export function refuseNumber(text: string, { product: { once_min_count, once_max_count }, ActiveSku }: Goods) {
  const count = Number(text)
  if (!/^\+?[1-9]\d*$/.test(text)) return '商品数量不能少于1，且是整数'
  if (count > ActiveSku.stock) return SOLD_OUT
  const isOutside = once_min_count && once_max_count && (count < once_min_count || count > once_max_count)
  return isOutside ? `商品${once_min_count}件起购，最多${once_max_count}件` : undefined
}
