import { platformName } from '@/platform/device'
import { onUnload } from '@/platform/pages/lifecycle'
import { initAliyunPush } from '@/services/aliyunpush'
import { $setStorage } from '@/services/storage'
import { Xinstall } from '@/services/Xinstall'
import { bindReferrer } from '@/store/session'

/** Finds out whose link has brought the user here, and opens the page that it names. */
export function startAttribution() {
  const attribution = new Xinstall(bindReferrer)
  if (platformName() === 'android') attribution.openParamPage()
  attribution.openXinstall()
}

const AFTER = 200

/** For the pages that stand before the home tab: whichever way the user leaves them, the start goes on then. */
export function startOnLeaving() {
  onUnload(() => {
    $setStorage('first_flag', true)
    setTimeout(() => {
      startAttribution()
      initAliyunPush()
    }, AFTER)
  })
}
