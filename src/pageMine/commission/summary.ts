import { shallowRef } from 'vue'
import { moneyInfo } from '@/api/commission'
import type { CommissionSummary } from '@/api/records/commission'
import { latestOnly } from '@/composables/latest'
import { useLoader } from '@/composables/loader'
import { onShow } from '@/platform/pages/lifecycle'
import { useStore } from '@/store/app'

/** Stands in the place of a figure that is not known. */
export const UNKNOWN = '--'

/** What the user has earned and holds, fresh whenever the page shows: it may have changed on the pages above. */
export function useSummary() {
  const store = useStore()
  const summary = shallowRef<Partial<CommissionSummary>>({})
  const fetch = latestOnly(moneyInfo)
  const load = useLoader(async () => {
    // A guest who comes back from there is not asked to sign in again.
    if (!store.vuex_token) return
    const reply = await fetch()
    if (reply) summary.value = reply.data ?? {}
  })
  onShow(load)
  return { summary, load }
}
