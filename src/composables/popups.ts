import { shallowReactive, watch } from 'vue'
import { isAsking, shownNotice } from '@/platform/messages'
import { topPage } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'

/** Whether the user is at something that nothing may interrupt that comes by itself. */
export function isUserBusy() {
  const page = topPage()
  return !page || page.entry.meta.isUndisturbed || page.look.locks > 0 || isAsking() || Boolean(shownNotice()?.mask)
}

const turn = shallowReactive(perRun(() => ({ isTaken: false })))
/** What has been shown lies over the page by then, in ms, if its code was there. */
const OPENING = 300

/**
 * Shows what comes by itself whenever it is due and nothing lies over the page: several come one after the other. What is
 * shown is due no longer.
 */
export function whenFree(isDue: () => unknown, show: () => unknown) {
  return watch(
    () => Boolean(isDue()) && !turn.isTaken && !isUserBusy(),
    (isFree) => {
      if (!isFree) return
      turn.isTaken = true
      setTimeout(() => {
        turn.isTaken = false
      }, OPENING)
      show()
    },
    { immediate: true },
  )
}
