import { ref } from 'vue'
import { qiugouUnlock } from '@/api/purchases'
import { usePointsPackages } from '@/components/pointsPackages/points'
import { showLoading } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { $showModal } from '@/services/dialogs'
import { $checkLogin } from '@/services/request'
import { useStore } from '@/store/app'
import { refreshUser } from '@/store/session'
import { unlockQuestion } from './rules'

/** Has the server show who wants to buy, if the user agrees to what that costs. All open pages hear of it. */
export async function unlockPurchase(id: number, content: string) {
  if (!(await $showModal({ title: '解锁求购', content }))) return false
  showLoading('解锁中...')
  await qiugouUnlock(id)
  tellChange('unlocked', id)
  void refreshUser()
  return true
}

/**
 * Unlocks requests for a store member's free unlocks or for points; whoever has too few is offered more. `chosen` is the
 * package of points that is marked at first.
 */
export function useUnlock(chosen?: number) {
  const points = usePointsPackages({ chosen })
  const needed = ref(0)
  const isShort = ref(false)

  async function unlock(id: number, price: number) {
    if (!$checkLogin()) return false
    const question = unlockQuestion(useStore().userInfo, price)
    if (question) return unlockPurchase(id, question)
    needed.value = price
    isShort.value = true
    return false
  }

  return { points, needed, isShort, unlock }
}
