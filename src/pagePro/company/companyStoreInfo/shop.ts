/*
 * Gathers the data of one store for its page: the store itself, its categories, and a paged list
 * for each kind of offer. The requests are all bound to the id given at the start, so another
 * store needs another call. The caller runs load for the store and its categories, while the lists
 * are loaded apart from that. Claiming a coupon works on the same coupon list that the page shows.
 */
import { companyCommunity } from '@/api/community'
import { companyCategoryList } from '@/api/companies'
import { companyCouponList } from '@/api/coupons'
import { recommend, spulst } from '@/api/products'
import { companyGroupList, companySeckillList } from '@/api/promotions'
import type { Coupon } from '@/api/records/coupon'
import { fetchCompany } from '@/components/company/detail'
import { claimCoupons, useReceived } from '@/components/coupon/claim'
import { usePagedList } from '@/composables/pagedList'
import { useRecord } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { $showToast } from '@/platform/messages'
import type { Paging } from '@/services/request'

/** A store with all that it offers; what stands in a tab is fetched once the user turns to it. */
export function useShop(mer_id: string) {
  const shop = useRecord(() => fetchCompany(mer_id))
  const categories = useRecord(() => companyCategoryList(mer_id))

  // The id is written after the paging, so it wins over a mer_id that might come with it.
  const own = (paging: Paging) => ({ ...paging, mer_id })
  const lists = {
    goods: usePagedList((paging) => spulst(own(paging)), { limit: 20 }),
    recommended: usePagedList((paging) => recommend(own(paging)), { limit: 20 }),
    sales: usePagedList((paging) => companySeckillList(own(paging))),
    groups: usePagedList((paging) => companyGroupList(own(paging))),
    coupons: usePagedList((paging) => companyCouponList(own(paging)), { limit: 20 }),
    news: usePagedList((paging) => companyCommunity(own(paging)), { limit: 5 }),
  }

  // Passed as a function, so that the rows are read when needed and not just once, while the list
  // is still empty.
  useReceived(() => lists.coupons.state.data)
  const { submit: claim } = useSubmit(({ coupon_id }: Coupon) =>
    claimCoupons(String(coupon_id), () => void $showToast('领取成功'), lists.coupons.renew),
  )

  return {
    shop,
    categories,
    lists,
    claim,
    // Asks for both at once and resolves when both are done. The lists are not part of it.
    load: () => Promise.all([shop.load(), categories.load()]),
  }
}
