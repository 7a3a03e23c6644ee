import type { PurchaseRow } from '@/api/records/purchase'
import type { User } from '@/api/records/user'

/** What a request's row leads to: the buyer may change it, others see who it is, or unlock that first. */
export const actionOf = ({ uid, is_jiesuo }: Pick<PurchaseRow, 'uid' | 'is_jiesuo'>, ownUid?: number) =>
  uid === ownUid ? 'edit' : is_jiesuo === 1 ? 'contact' : 'unlock'

/** Before everybody sees a request it is under review, and in the end it is over. */
export const stampOf = ({ status }: Pick<PurchaseRow, 'status'>) =>
  status === 0 ? 'review' : status === 2 ? 'over' : undefined

export const UNDER_REVIEW = '平台正在审核中，请等待审核过后再解锁该线索'

/** What an unlock will cost this user, as he is asked. Nothing when he has too few points. */
export function unlockQuestion({ is_msvip = 0, free_unlock_num = 0, integral = 0 }: Partial<User>, price: number) {
  if (is_msvip > 0 && free_unlock_num > 0) {
    return `需要消耗本月赠送的1条解锁权益（本月还剩${free_unlock_num}条）`
  }
  return integral < price ? undefined : pointsQuestion(price)
}

export const pointsQuestion = (price: number) => `花费${price}积分解锁本条求购信息，解锁后可直接拨打求购者电话`
