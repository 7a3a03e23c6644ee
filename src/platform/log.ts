import { IS_DEBUG } from '@/config/settings'

/** For developers only: what the app receives from outside holds personal data. */
export function logDebug(...details: unknown[]) {
  if (IS_DEBUG) console.debug(...details)
}
