import { onUnmounted, watch } from 'vue'
import { now, phoneTime, present } from '@/platform/clock'
import { changes } from '@/platform/pages/changes'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
import { withoutWord } from '@/services/request'
import { startOfDay } from '@/utils/dates'

/** By then, in ms, prices, sales and states may be others. */
const LONG = 600_000

/**
 * When the user comes back to the page after a long time, to this or from another app, on another day than he left it, or
 * from what is gone and may still show here. What is about the day itself is renewed at midnight, too, `atMidnight` while
 * he looks.
 */
export function onReturn(renew: () => unknown, atMidnight = false) {
  const page = usePage()
  let leftAt = Infinity
  let day = startOfDay(now())
  function look(isStale = false) {
    const before = day
    day = startOfDay(now())
    if (isStale || day !== before) void withoutWord(renew)
  }
  onHide(() => {
    leftAt = phoneTime()
  })
  onUnmounted(
    changes.on('gone', () => {
      if (!isOnTop(page)) leftAt = -Infinity
    }),
  )
  onShow(() => look(phoneTime() - leftAt > LONG))
  if (atMidnight) watch(present, () => isOnTop(page) && look())
}
