import { computed } from 'vue'
import type { PaymentConfig } from '@/api/records/wallet'
import type { RecordState } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import type { PayType } from '@/config/payWays'
import { $showToast, whileBusy } from '@/platform/messages'
import { isOnTop, onShow, usePage } from '@/platform/pages/lifecycle'
import { requestPayment } from '@/platform/payment'
import { PhoneError } from '@/platform/vendors'
import { isUnanswered, PAYING, sendOnce, takeSent, type Grown } from '@/services/sendOnce'
import { $getStorage } from '@/services/storage'
import { refreshUser } from '@/store/session'
import { renewSum, type Due } from './due'
import { faultOf, useProvider } from './provider'

export interface Payment {
  due: RecordState<Due>
  /** What is paid, all that makes it the same again, and a number that only this payment raises: see `sendOnce`. */
  act: { name: string; what?: unknown; grown: Grown }
  /**
   * Has the server prepare the payment and gives what the provider needs of its reply; true when that has paid already,
   * nothing when nothing is to be paid here.
   */
  order: (type: string) => Promise<PaymentConfig | boolean | void>
  /** What follows a payment; until it has ended the button stays busy. */
  paid: () => unknown
}

/** Pays once the user has agreed to the sum. Who has left, or is about to, is not asked to pay. */
export function usePayment({ due, act, order, paid }: Payment, isLeaving: () => boolean) {
  const page = usePage()
  const isHere = () => isOnTop(page) && !isLeaving()
  const askProvider = useProvider()
  const renew = () => renewSum(() => due.data?.price, due.load)

  async function pay(type: PayType) {
    const prepared = await whileBusy('支付中...', () => order(type))
    if (!prepared || prepared === true) return Boolean(prepared)
    if (!isHere()) return false
    await askProvider(() => requestPayment(type, prepared))
    return true
  }

  const isOpen = () => isUnanswered(act.name, act.what)
  /**
   * Ends an earlier payment whose result never came, if it has arrived, and goes on from it. Who has opened the cashier
   * anew may want to pay once more, unless nothing is due.
   */
  async function finishEarlier() {
    const found = await whileBusy(PAYING.looking, () => takeSent(act.name, act.what, act.grown)).catch(() => undefined)
    if (!found) return false
    void refreshUser()
    if (!found.isOwn) await due.load().catch(() => {})
    if (!found.isOwn && due.status !== 'gone') await $showToast('上次支付已到账')
    else {
      await $showToast('已到账')
      await paid()
    }
    return true
  }

  const { busy, submit } = useSubmit(async (type: PayType) => {
    // What is paid is no longer due, so that comes first.
    if (isLooking.value || (isOpen() && (await finishEarlier()))) return
    if (!(await whileBusy('支付中...', renew)) || !isHere()) return
    let isPaid
    try {
      isPaid = Boolean(await sendOnce(act.name, act.what, () => pay(type), act.grown, PAYING))
    } catch (error) {
      if (!(error instanceof PhoneError)) throw error
      void $showToast(faultOf(error))
    } finally {
      if ($getStorage('token')) void refreshUser()
      // It may be paid or closed elsewhere by now.
      if (!isPaid && isOnTop(page)) void renew()
    }
    if (isPaid) await paid()
  }, 1000)

  /** Who comes back to a payment whose result never came learns first what became of it. */
  const { busy: isLooking, submit: lookBack } = useSubmit(async () => {
    if (!(await finishEarlier()) && isOpen()) void $showToast('还没有收到上次支付的结果')
  })
  // While a payment is under way, its end tells what is due.
  onShow(() => {
    if (busy.value || isLooking.value) return
    if (isOpen()) void lookBack()
    else if (due.data) void renew()
  })

  return { busy: computed(() => busy.value || isLooking.value), submit }
}
