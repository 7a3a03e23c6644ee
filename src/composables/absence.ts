import { watch } from 'vue'
import { now, phoneTime, present } from '@/platform/clock'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
import { startOfDay } from '@/utils/dates'

/** By then, in ms, prices, sales and states may be others. */
const LONG = 600_000

/**
 * When the user comes back to the page after a long time, to this or from another app, or on another day than he left it.
 * What is about the day itself is renewed at midnight, too, `atMidnight` while he looks.
 */
export function onReturn(renew: () => unknown, atMidnight = false) {
  const page = usePage()
  let leftAt = Infinity
  let day = startOfDay(now())
  function look(isStale = false) {
    const before = day
    day = startOfDay(now())
    if (isStale || day !== before) void renew()
  }
  onHide(() => {
    leftAt = phoneTime()
  })
  onShow(() => look(phoneTime() - leftAt > LONG))
  if (atMidnight) watch(present, () => isOnTop(page) && look())
}
