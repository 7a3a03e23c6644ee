import type { Product } from '../../src/api/records/product'
import type { World } from '.'
import { sum, toCents, toText } from './money'
import type { Person } from './people'
import type { Wanted } from './prices'
import { demand } from './refusal'
import { roundStart } from './rounds'
import { midnight, seconds, timeOf } from './time'

/** The ways in which a product is sold, as `product_type` names them. */
export const ORDINARY = 0
export const FLASH_SALE = 1
export const PRESALE = 2
export const GROUP_BUY = 4

export const groupBuyOf = ({ groupBuys }: World, { product_id }: Pick<Product, 'product_id'>) =>
  groupBuys.find(({ product_group_id }) => product_group_id === product_id)

/** A product as it is sold in the way that was asked for. In a team, its SKUs cost less; a flash sale ends with its round. */
export function offered(world: World, product: Product, asked: number): Product {
  if (product.product_type === FLASH_SALE) {
    const sale = product.product_prefer!
    const round = seconds(roundStart(Math.max(world.now(), sale.start_time * 1000), 1))
    return { ...product, product_prefer: { ...sale, end_time: Math.min(sale.end_time, round) } }
  }
  if (product.product_type !== GROUP_BUY) return product
  if (asked !== GROUP_BUY) return { ...product, product_type: ORDINARY }
  const saved = toCents(product.price) - toCents(groupBuyOf(world, product)!.price)
  const new_sku = product.new_sku.map((sku) => ({
    ...sku,
    price: toText(toCents(sku.price) - saved),
    ot_price: sku.price,
  }))
  return { ...product, new_sku }
}

/** How many pieces a user has bought in this way, since a time. */
export const boughtOf = ({ orders }: World, uid: number, { product_id, product_type }: Product, since = 0) =>
  sum(
    orders.filter((order) => order.uid === uid && !order.is_del && order.status >= 0 && order.created >= since),
    ({ orderProduct }) =>
      sum(orderProduct, (line) =>
        line.product_id === product_id && line.product_type === product_type ? line.product_num : 0,
      ),
  )

/** The most pieces that one order may hold, and that this user may still buy; an offer may set a limit to either. */
export function limitsOf(world: World, { user: { uid } }: Person, product: Product) {
  const bought = boughtOf(world, uid, product)
  if (product.product_type === FLASH_SALE) {
    const { once_pay_num, once_pay_count, all_pay_count } = product.seckillActive!
    const today = boughtOf(world, uid, product, midnight(world.now()))
    return { once: once_pay_num, left: Math.min(once_pay_count - today, all_pay_count - bought) }
  }
  if (product.product_type === GROUP_BUY) {
    const { once_pay_count, pay_count } = groupBuyOf(world, product)!
    return { once: once_pay_count, left: pay_count - bought }
  }
  return { once: product.once_max_count, left: Infinity }
}

const hasBegun = (world: World, product: Product) =>
  product.product_type !== FLASH_SALE || world.now() >= product.product_prefer!.start_time * 1000

const isOver = (world: World, product: Product) =>
  (product.product_type === FLASH_SALE && world.now() >= product.product_prefer!.end_time * 1000) ||
  (product.product_type === GROUP_BUY && world.now() >= timeOf(groupBuyOf(world, product)!.end_time))

/** Refuses what can't be ordered: the wrong number of pieces, or goods that aren't for sale. */
export function checkGoods(world: World, person: Person, { product, sku, cart_num }: Omit<Wanted, 'cart_id'>) {
  const { once, left } = limitsOf(world, person, product)
  const { once_min_count, unit_name } = product
  demand(!sku.is_yijia, '该商品请联系商家询价')
  demand(hasBegun(world, product), '活动还没有开始')
  demand(!isOver(world, product), '活动已结束')
  demand(Number.isInteger(cart_num) && cart_num > 0, '商品数量不正确')
  demand(cart_num <= sku.stock, '库存不足~~')
  demand(cart_num >= once_min_count, `该商品${once_min_count}${unit_name}起购`)
  demand(cart_num <= left, '您已达到限购数量')
  demand(!once || cart_num <= once, `该商品每单限购${once}${unit_name}`)
}
