import { qiugouInfo } from '@/api/purchases'
import type { PurchaseDetail } from '@/api/records/purchase'
import { useLeaving } from '@/composables/leaving'
import { useRecord } from '@/composables/record'
import { onChange } from '@/platform/pages/changes'
import { onLoad, onShow } from '@/platform/pages/lifecycle'
import { askToSignIn, Failure } from '@/services/request'
import { $getStorage } from '@/services/storage'

/** What the server says to a guest; spelled as it does. */
const GUEST = '请先登陆!'

/**
 * The purchase request that a page is about. A guest signs in first; one who would rather not leaves the page. `take` may
 * refuse it for what the page does.
 */
export function usePurchase(id: string, take: (purchase: PurchaseDetail) => void = () => {}) {
  const record = useRecord(async () => {
    const reply = await qiugouInfo(id)
    if (reply.data) take(reply.data)
    return reply
  })
  const { leave } = useLeaving()
  let isGuest = false

  async function load() {
    isGuest = false
    try {
      await record.load()
    } catch (error) {
      isGuest = error instanceof Failure && error.message === GUEST
      if (!isGuest) throw error
      askToSignIn()
    }
  }
  onLoad(load)
  onChange('session', load)
  onShow(() => void (isGuest && !$getStorage('token') && leave()))

  return { record, load }
}
