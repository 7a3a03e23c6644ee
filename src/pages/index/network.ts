import { useTimer } from '@/composables/timer'
import { onShow } from '@/platform/pages/lifecycle'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/services/checkPermission'

const RETRIES = 5
const PAUSE = 1000

/** Waits a few seconds for the network, and tries again when the user comes back to the page. */
export function useNetwork(found: () => void, gaveUp: () => void) {
  const { start } = useTimer()
  let hasGivenUp = false

  function waitForNetwork(attempt = 0) {
    if (vendors().isOnline()) {
      found()
    } else if (attempt < RETRIES) {
      start(() => waitForNetwork(attempt + 1), PAUSE)
    } else {
      hasGivenUp = true
      gaveUp()
      void $checkPermision('network', '网络')
    }
  }

  onShow(() => {
    if (!hasGivenUp) return
    hasGivenUp = false
    waitForNetwork()
  })

  return { waitForNetwork }
}
