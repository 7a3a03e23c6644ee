import type { Ref } from 'vue'
import { phoneTime } from '@/platform/clock'
import { $showToast } from '@/platform/messages'
import { touches } from '@/platform/pages/taps'

/** What follows a wrong character within this time, in ms, belongs to the same wrong number: 1.5 pieces are not 15. */
const MOMENT = 1000
let refused = -Infinity

/**
 * For the `input` event of a field: gives the number that stands in it now, as a text. What is none is refused, and what
 * was there before stays.
 */
const typed =
  (number: RegExp, hint: string) =>
  (event: Event, before: string | number): string => {
    const field = event.target as HTMLInputElement
    const isKey = (event as InputEvent).data?.length === 1
    const text = field.value.trim().replace(/^0+(?=\d)/, '')
    const isLate = isKey && phoneTime() - refused < MOMENT
    const isWrong = isLate || !number.test(text)
    refused = isWrong && isKey ? phoneTime() : -Infinity
    if (isWrong) void $showToast(hint)
    const now = isWrong ? String(before) : text
    if (field.value !== now) field.value = now
    return now
  }

export const typedAmount = typed(/^\d*\.?\d{0,2}$/, '请输入数字，最多两位小数')
export const typedCount = typed(/^\d*$/, '请输入整数')
export const typedNumber = typed(/^\d*\.?\d*$/, '请输入数字')

interface Corrected {
  typed: string
  /** Why it is another sum than before. */
  message?: string
}

/**
 * A typed sum that is corrected where it can't be had, once the user is done typing. What he has sent is what he has
 * seen: the tap that ends his typing with another sum only tells him so, and the next one sends it.
 */
export function settledAmount(typed: Ref<string>, correct: (typed: string) => Corrected) {
  let changedBy: number | undefined
  function settle() {
    const { typed: next, message } = correct(typed.value)
    const isOther = Number(next) !== Number(typed.value)
    typed.value = next
    if (isOther && message) void $showToast(message)
    return isOther
  }
  return {
    /** For the field's `blur` event. */
    settle() {
      if (settle()) changedBy = touches()
    },
    /** The same as he goes to send it. False where he hasn't seen the sum that stands there by now. */
    settleToSend() {
      const isNew = settle() || changedBy === touches()
      changedBy = undefined
      return !isNew
    },
  }
}

/** No more than there is; a sum that reaches it is written as it is. */
export const atMost = (typed: string, most: string, says: string): Corrected =>
  Number(typed) >= Number(most) ? { typed: most, message: `${says} ¥${most}` } : { typed }

const MOST_TOP_UP = 1_000_000

/** Why this sum, in yuan, can't be topped up; empty when it can. */
export function topUpFault(yuan: string) {
  if (!(Number(yuan) > 0)) return '充值金额不能小于0'
  return Number(yuan) > MOST_TOP_UP ? `单次最多充值 ¥${MOST_TOP_UP}` : ''
}
