import { parsePath } from '@/platform/pages/paths'
import { hookOpening, open } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { markToday, todaysMarks } from '@/utils/dayRecord'
import { $getStorage } from '@/utils/storage'

const POPUP = 'pages/corporate-members-popup/index'
const WAIT = 20_000

/** Pages that the popup must not interrupt. */
const EXCLUDED = [
  'pages/firstStart/index',
  'pagepublic/exhibition/menpiaoBuy/index',
  POPUP,
  'pages/normalLogin/normalLogin',
  'pages/red-envelope/index',
]

const state = perRun(() => ({ timer: undefined as ReturnType<typeof setTimeout> | undefined }))

/** Opens the corporate-members popup once a day, 20 seconds after the last page was opened. */
export function installMembersPopup() {
  hookOpening((path) => {
    clearTimeout(state.timer)
    const marks = todaysMarks()
    const isMerchant = ($getStorage<{ is_ruzhu?: unknown }>('globalNoticeData') || {}).is_ruzhu
    if (
      isMerchant ||
      EXCLUDED.includes(parsePath(path).route) ||
      marks.corporateMembersPopup ||
      marks.buyerPopup ||
      $getStorage('isShowRedEnvelope')
    )
      return
    const timer = setTimeout(() => {
      // The app may have begun another run meanwhile.
      if (state.timer === timer && markToday('corporateMembersPopup', 1)) void open(`/${POPUP}`)
    }, WAIT)
    state.timer = timer
  })
}
