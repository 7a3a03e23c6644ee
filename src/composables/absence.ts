import { phoneTime } from '@/platform/clock'
import { onHide, onShow } from '@/platform/pages/lifecycle'

/** By then, in ms, prices, sales and states may be others. */
const LONG = 600_000

/** When the user comes back to the page after a long time, to this or from another app. */
export function onReturn(renew: () => unknown) {
  let leftAt = Infinity
  onHide(() => {
    leftAt = phoneTime()
  })
  onShow(() => {
    if (phoneTime() - leftAt > LONG) void renew()
  })
}
