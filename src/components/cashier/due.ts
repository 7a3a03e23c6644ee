import { useRecord } from '@/composables/record'
import { $showToast } from '@/platform/messages'
import { known, refusal } from '@/services/request'

/** What a cashier asks for. */
export interface Due {
  price: string
}

/** For a cashier that knows nothing but an amount, which the server tells wherever it can. Nobody pays a wrong one. */
export const useDue = (find: () => Promise<string | number | undefined>) =>
  useRecord<Due>(async () => {
    const price = await find()
    if (!(Number(price) > 0)) throw refusal('支付金额有误，请返回重新选择')
    return known({ price: String(price) })
  })

/**
 * Reads again what a page asks for. False, and said, when that is another sum than the user has seen: nobody is to pay
 * that.
 */
export async function renewSum(sum: () => string | undefined, load: () => Promise<unknown>) {
  const seen = sum()
  await load()
  const now = sum()
  // Where nothing is due any more, the server says why.
  const isSame = !seen || !now || now === seen
  if (!isSame) void $showToast('应付金额有变化，请核对后再付款')
  return isSame
}
