import { isUserBusy } from '@/composables/popups'
import { whenVisible } from '@/platform/device'
import { parsePath } from '@/platform/pages/paths'
import { hookOpening, open, pageEntry, prepare } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { markToday, todaysMarks } from '@/services/dayRecord'
import { $getStorage } from '@/services/storage'

const POPUP = '/pages/corporate-members-popup/index'
const SECOND = 1000
const WAIT = 20

const state = perRun(() => ({ timer: undefined as ReturnType<typeof setTimeout> | undefined }))

function isWanted() {
  const marks = todaysMarks()
  const isMerchant = ($getStorage<{ is_ruzhu?: unknown }>('globalNoticeData') || {}).is_ruzhu
  return !isMerchant && !marks.corporateMembersPopup && !marks.buyerPopup && !$getStorage('isShowRedEnvelope')
}

/**
 * Opens the corporate-members popup once a day, after the user has looked for 20 seconds at the last page that was
 * opened, unless memberships are hidden.
 */
export function installMembersPopup(hidesSelling: () => boolean) {
  function wait(seconds: number) {
    const timer = setTimeout(async () => {
      // A phone lets time pass while the app is in the back.
      const rest = seconds - Number(!document.hidden)
      await whenVisible()
      // Another page may have been opened meanwhile, or the app have begun another run.
      if (state.timer !== timer) return
      if (rest) return wait(rest)
      if (hidesSelling() || !isWanted() || !(await prepare(POPUP))) return
      if (state.timer === timer && !isUserBusy() && markToday('corporateMembersPopup', 1)) void open(POPUP)
    }, SECOND)
    state.timer = timer
  }
  hookOpening((path) => {
    clearTimeout(state.timer)
    state.timer = undefined
    // Whoever has just signed in or paid doesn't meet it on the way back either.
    if (!pageEntry(parsePath(path).route)?.meta.isUndisturbed) wait(WAIT)
  })
}
