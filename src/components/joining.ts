import { storeIntentionApply, storeIntentionPay } from '@/api/membership'
import type { MembershipPurchase, StoreApplicationRequest } from '@/api/records/membership'
import { user } from '@/api/user'
import { useLeaving } from '@/composables/leaving'
import { whileBusy } from '@/platform/messages'
import { addressFor } from '@/platform/pages/address'
import { relaunch } from '@/platform/pages/stack'
import { sendOnce, type Grown } from '@/services/sendOnce'
import { $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { timeOf } from '@/utils/dates'

/** Has the server prepare the payment of a store membership, or settle one that costs nothing. */
export const payMembership = (purchase: Omit<MembershipPurchase, 'return_url'>) =>
  storeIntentionPay({ ...purchase, return_url: addressFor('/pageMine/storeApplyHint/index') })

/** Rises with each store membership, as a longer or a better one begins. */
const memberships: Grown = async () => {
  const { is_msvip, msvip_z_endtime, msvip_q_endtime } = (await user()).data
  return is_msvip + timeOf(msvip_z_endtime) + timeOf(msvip_q_endtime)
}
/** Paying one, for `sendOnce`. */
export const joining = (planId: string | number) => ({ name: 'membership', what: String(planId), grown: memberships })

/** Opens the user's store and gives its number, also where it was opened before without his hearing of it. */
export async function applyForStore(application: Omit<StoreApplicationRequest, 'phone'>) {
  const { phone } = useStore().userInfo
  const send = () => storeIntentionApply({ ...application, phone })
  const sent = await whileBusy('提交中...', () =>
    sendOnce('store', application, send, async () => (await user()).data.mer_id),
  )
  return sent?.answer?.data.mer_id ?? sent?.grown
}

/** Settles a membership that costs nothing. */
export const joinFree = (purchase: Omit<MembershipPurchase, 'return_url' | 'pay_type'>) => {
  const { name, what, grown } = joining(purchase.group_data_id)
  return sendOnce(name, what, () => payMembership({ ...purchase, pay_type: 'weixin' }), grown)
}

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
