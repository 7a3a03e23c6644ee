import { storeIntentionPay } from '@/api/membership'
import type { MembershipPurchase } from '@/api/records/membership'
import { useLeaving } from '@/composables/leaving'
import { resolveAddress } from '@/platform/network'
import { relaunch } from '@/platform/pages/stack'
import { $setStorage } from '@/services/storage'

/** Has the server prepare the payment of a store membership, or settle one that costs nothing. */
export const payMembership = (purchase: Omit<MembershipPurchase, 'return_url'>) =>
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
