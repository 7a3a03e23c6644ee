import { receivenew } from '@/api/coupons'
import { tellChange } from '@/platform/pages/changes'

/** Claims coupons, their numbers joined by commas, and tells every open page. False for a second tap. */
export async function claimCoupons(coupon_ids: string) {
  if (!(await receivenew({ coupon_ids }))) return false
  for (const id of coupon_ids.split(',')) tellChange('coupon', Number(id))
  return true
}
