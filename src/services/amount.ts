import { $showToast } from '@/platform/messages'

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
    const isLate = isKey && Date.now() - refused < MOMENT
    const isWrong = isLate || !number.test(text)
    refused = isWrong && isKey ? Date.now() : -Infinity
    if (isWrong) void $showToast(hint)
    const now = isWrong ? String(before) : text
    if (field.value !== now) field.value = now
    return now
  }

export const typedAmount = typed(/^\d*\.?\d{0,2}$/, '请输入数字，最多两位小数')
export const typedCount = typed(/^\d*$/, '请输入整数')
export const typedNumber = typed(/^\d*\.?\d*$/, '请输入数字')
