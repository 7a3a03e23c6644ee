import { storeIntentionPay } from '@/api/membership'
import { useLeaving } from '@/composables/leaving'
import { resolveAddress } from '@/platform/network'
import { relaunch } from '@/platform/pages/stack'
import type { Id } from '@/services/request'
import { $setStorage } from '@/services/storage'

interface Purchase {
  group_data_id: Id
  /** Who referred the buyer. */
  spread_uid?: string
  phone?: string
  pay_type: string
}

/** Has the server prepare the payment of a store membership, or settle one that costs nothing. */
export const payMembership = (purchase: Purchase) =>
  storeIntentionPay({ ...purchase, return_url: resolveAddress('/pageMine/storeApplyHint/index') })

/** What follows once a store membership is settled. */
export function useWelcome() {
  const { leaveWith } = useLeaving()
  return (message: string) =>
    leaveWith(
      message,
      () => $setStorage('spread_uid', ''),
      () => relaunch('/pageMine/storeApplyHint/index'),
    )
}
