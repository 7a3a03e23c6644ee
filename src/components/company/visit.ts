import type { MerchantRow } from '@/api/records/company'
import { useFollow } from '@/composables/follow'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'

/** Has the user follow a store of a list, and leads there. Whoever has left the list meanwhile stays where he is. */
export function useFollowAndVisit(stores: () => MerchantRow[], visit: (store: MerchantRow) => unknown) {
  const page = usePage()
  const { set } = useFollow('store', stores, { quiet: true })
  return async (store: MerchantRow) => {
    if ((store.is_care || (await set(store, true))) && isOnTop(page)) visit(store)
  }
}
