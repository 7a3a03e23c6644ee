import { receivenew } from '@/api/coupons'
import type { Coupon } from '@/api/records/coupon'
import { onChange, tellChange } from '@/platform/pages/changes'
import { sendAndRenew } from '@/services/sendAndRenew'

/** Claims coupons, their numbers joined by commas, and tells every open page. Then `renew` reads them again. */
export const claimCoupons = (coupon_ids: string, done: () => unknown, renew: () => unknown) =>
  sendAndRenew(
    () => receivenew({ coupon_ids }),
    () => {
      for (const id of coupon_ids.split(',')) tellChange('coupon', Number(id))
      done()
    },
    renew,
  )

/** Marks these coupons as received, on whichever page that was. */
export function useReceived(coupons: () => Coupon[]) {
  onChange('coupon', (id) => {
    for (const coupon of coupons()) if (coupon.coupon_id === id) coupon.issue = 1
  })
}
