import { qiugouInfo } from '@/api/purchases'
import type { PurchaseDetail } from '@/api/records/purchase'
import { tellWhenGone } from '@/composables/gone'
import { useLeaving } from '@/composables/leaving'
import { useRecord } from '@/composables/record'
import { onChange } from '@/platform/pages/changes'
import { isOnTop, onLoad, onShow, usePage } from '@/platform/pages/lifecycle'
import { askToSignIn } from '@/services/request'
import { says } from '@/services/sentences'
import { $getStorage } from '@/services/storage'
import { stampOf } from './rules'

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
  tellWhenGone(() => record.data && stampOf(record.data) === 'over')
  const page = usePage()
  const { leave } = useLeaving()
  let isGuest = false

  async function load() {
    isGuest = false
    try {
      await record.load()
    } catch (error) {
      isGuest = says(error, 'guestOfPurchase')
      if (!isGuest) throw error
      if (isOnTop(page)) askToSignIn()
    }
  }
  onLoad(load)
  onChange('session', load)
  onShow(() => void (isGuest && !$getStorage('token') && leave()))

  return { record, load }
}
