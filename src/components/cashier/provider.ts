import { onBackPress } from '@/platform/pages/lifecycle'
import { Cancelled, PhoneError } from '@/platform/vendors'

/**
 * Has a provider take a payment on a screen of its own. The page below stays, whatever the phone's back key does there:
 * who pays is to see the result.
 */
export function useProvider() {
  let isAsked = false
  onBackPress(() => isAsked)

  return async <Paid>(pay: () => Promise<Paid>) => {
    isAsked = true
    return pay().finally(() => {
      isAsked = false
    })
  }
}

/** Why nothing was paid, as far as anybody knows. */
export function faultOf(error: unknown) {
  if (error instanceof Cancelled) return '取消支付'
  return error instanceof PhoneError ? `支付失败：${error.message}` : '没有收到支付结果，请核实后再付款'
}
