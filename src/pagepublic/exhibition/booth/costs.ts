/*
 * Turns the figures of a booth into lines to show, and finds a chosen lot that can still be
 * bought. Both only read what they are given.
 */
import type { BoothDetail, SaleLot } from '@/api/records/exhibition'
import { squareMetres } from '@/components/plan/card'
import { percentOf } from '@/utils/money'

type Costs = Pick<BoothDetail, 'price' | 'cost' | 'ot_price' | 'volume' | 'extra_price_rate' | 'butie_rate'>

/** How the price of a booth is made up. */
export function costLines({ price, cost, ot_price, volume, extra_price_rate, butie_rate }: Costs) {
  const metres = Number(volume)
  // A volume of 0, or one that is no number, leaves the price per square metre out, which avoids
  // dividing by zero. With cost 1000 and volume 3 it reads 333.33.
  const each = metres > 0 ? ` x ¥${(Number(cost) / metres).toFixed(2)}/㎡` : ''
  return [
    { name: '展位面积', note: `（${squareMetres(volume)}${each}）`, amount: `¥${cost ?? 0}` },
    {
      name: 'L型号开口加收',
      note: `（${extra_price_rate || 0}%）`,
      amount: `¥${percentOf(price, extra_price_rate)}`,
    },
    { name: '补贴费用', note: `（${butie_rate || 0}%）`, amount: `-¥${percentOf(ot_price, butie_rate)}` },
  ]
}

/** The lot that was chosen, unless it has been sold. */
export const freeLot = (lots: SaleLot[] | undefined, chosen: string) =>
  lots?.find(({ value, is_sale }) => value === chosen && is_sale !== 1)
