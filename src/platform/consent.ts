import { platformName } from './device'
import { whenStored } from './storage'

/**
 * Starts what may only run with the user's consent. Android asks for it before the first page; iOS asks on the home
 * tab, so there it may still be missing, and the start waits for it.
 */
export function afterConsent(start: () => void) {
  if (platformName() === 'ios') whenStored('has_read_privacy', start)
  else start()
}
