import type { Merchant } from '../../../src/api/records/company'
import type { GroupBuy } from '../../../src/api/records/product'
import { DAY, midnight, timeText } from '../time'
import { auxiliaries } from './auxiliaries'
import { deals } from './deals'
import { fairs } from './fairs'
import { machines } from './machines'
import { materials } from './materials'
import { moulds } from './moulds'
import { packaging } from './packaging'
import { parts } from './parts'
import { createProduct, money } from './product'

const stock = { ...machines, ...auxiliaries, ...moulds, ...materials, ...parts, ...packaging, ...deals, ...fairs }

export function createProducts(merchants: Merchant[], now: number) {
  const turns = new Map<string, number>()
  const products = Object.entries(stock).map(([number, goods]) => {
    const turn = turns.get(goods.picture) ?? 0
    turns.set(goods.picture, turn + 1)
    const merchant = merchants.find(({ mer_id }) => number.startsWith(String(mer_id)))!
    return createProduct(Number(number), goods, merchant, turn, now)
  })
  // The first product of each store, then the second: so every list shows the whole trade.
  return products.sort((a, b) => (a.product_id % 100) - (b.product_id % 100))
}

/** A group buy has the number of its product, so that every list leads to it. */
export const createGroupBuys = (now: number) =>
  Object.entries(stock).flatMap(([number, { groupBuy }]): GroupBuy[] =>
    groupBuy
      ? [
          {
            ...groupBuy,
            product_group_id: Number(number),
            price: money(groupBuy.price),
            create_time: timeText(midnight(now) - 2 * DAY),
            end_time: timeText(midnight(now) + 5 * DAY),
          },
        ]
      : [],
  )
