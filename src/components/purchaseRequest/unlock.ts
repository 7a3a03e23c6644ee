import { ref } from 'vue'
import { qiugouInfo, qiugouUnlock } from '@/api/purchases'
import { usePointsPackages } from '@/components/pointsPackages/points'
import { whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { $showModal } from '@/services/dialogs'
import { $checkLogin } from '@/services/request'
import { sendOnce, takeSent } from '@/services/sendOnce'
import { useStore } from '@/store/app'
import { refreshUser } from '@/store/session'
import { unlockQuestion } from './rules'

/**
 * Has the server show who wants to buy, if the user agrees to what that costs. Who has paid already without hearing of it
 * isn't asked again. All open pages hear of it.
 */
async function unlockOnce(id: number, agrees: () => boolean | Promise<boolean>) {
  const name = `unlock ${id}`
  const isUnlocked = async () => (await qiugouInfo(id)).data.unlockInfo.length
  if (!(await takeSent(name, '', isUnlocked).catch(() => undefined))) {
    if (!(await agrees())) return false
    if (!(await whileBusy('解锁中...', () => sendOnce(name, '', () => qiugouUnlock(id), isUnlocked)))) return false
  }
  tellChange('unlocked', id)
  void refreshUser()
  return true
}

const agreesTo = (content: string) => $showModal({ title: '解锁求购', content })
export const unlockPurchase = (id: number, content: string) => unlockOnce(id, () => agreesTo(content))

/**
 * Unlocks requests for a store member's free unlocks or for points; whoever has too few is offered more. `chosen` is the
 * package of points that is marked at first.
 */
export function useUnlock(chosen?: number) {
  const points = usePointsPackages({ chosen })
  const needed = ref(0)
  const isShort = ref(false)

  const unlock = async (id: number, price: number) =>
    $checkLogin() &&
    unlockOnce(id, () => {
      const question = unlockQuestion(useStore().userInfo, price)
      if (question) return agreesTo(question)
      needed.value = price
      isShort.value = true
      return false
    })

  return { points, needed, isShort, unlock }
}
