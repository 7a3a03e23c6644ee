import type { Product } from '@/api/records/product'
import { partsAt, toDate, twoDigits, zoneNote } from '@/utils/dates'
import { accSub } from '@/utils/money'

/** "3月5日 09:00" */
export function momentOf(moment: string | number) {
  const { month, day, hours, minutes } = partsAt(toDate(moment).getTime())
  return `${month}月${day}日 ${twoDigits(hours)}:${twoDigits(minutes)}`
}

/** What a presale takes now, and what later and when; undefined where the server doesn't tell it. */
export function presaleTerms({ price, presellOrder }: Pick<Product, 'price' | 'presellOrder'>) {
  if (!presellOrder?.final_end_time) return undefined
  const { pay_price, final_start_time, final_end_time } = presellOrder
  return {
    deposit: Number(accSub(price, pay_price)).toFixed(2),
    balance: Number(pay_price).toFixed(2),
    times: zoneNote() + [final_start_time && momentOf(final_start_time), momentOf(final_end_time)].join(' 至 ').trim(),
  }
}
