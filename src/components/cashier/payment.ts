import type { PaymentConfig } from '@/api/records/wallet'
import type { RecordState } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { hideLoading, showLoading, $showToast } from '@/platform/messages'
import { isOnTop, onShow, usePage } from '@/platform/pages/lifecycle'
import { requestPayment } from '@/platform/vendors'
import { $getStorage } from '@/services/storage'
import { refreshUser } from '@/store/session'
import { isSeen, type Due } from './due'
import { faultOf, useProvider } from './provider'

export interface Payment {
  due: RecordState<Due>
  /**
   * Has the server prepare the payment and gives what the provider needs of its reply; true when that has paid already,
   * nothing when nothing is to be paid here.
   */
  order: (type: string) => Promise<PaymentConfig | boolean | void>
  /** What follows a payment; until it has ended the button stays busy. */
  paid: () => unknown
}

/** Pays once the user has agreed to the sum. Who has left, or is about to, is not asked to pay. */
export function usePayment({ due, order, paid }: Payment, isLeaving: () => boolean) {
  const page = usePage()
  const isHere = () => isOnTop(page) && !isLeaving()
  const askProvider = useProvider()
  const isDue = () => isSeen(() => due.data?.price, due.load)

  function waitFor<Result>(step: () => Promise<Result>) {
    showLoading('支付中...')
    return step().finally(hideLoading)
  }

  async function pay(type: string) {
    const prepared = await waitFor(() => order(type))
    if (!prepared || prepared === true) return prepared
    if (!isHere()) return false
    try {
      await askProvider(() => requestPayment(type as 'weixin' | 'alipay', prepared))
      return true
    } catch (error) {
      void $showToast(faultOf(error))
      return false
    }
  }

  const { busy, submit } = useSubmit(async (type: string) => {
    if (!(await waitFor(isDue)) || !isHere()) return
    let isPaid
    try {
      isPaid = await pay(type)
    } finally {
      if ($getStorage('token')) void refreshUser()
      // It may be paid or closed elsewhere by now, and after a lost answer it may be paid here.
      if (!isPaid && isOnTop(page)) void isDue()
    }
    if (isPaid) await paid()
  }, 1000)
  // While a payment is under way, its end tells what is due.
  onShow(() => void (due.data && !busy.value && isDue()))

  return { busy, submit }
}
