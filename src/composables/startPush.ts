import { onUnload } from '@/platform/pages/lifecycle'
import { initAliyunPush } from '@/services/aliyunpush'

const DELAY = 200

/** For the pages that stand before the home tab: push starts when the user has left them. */
export function startPushOnLeaving() {
  onUnload(() => void setTimeout(initAliyunPush, DELAY))
}
