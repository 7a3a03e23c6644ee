import { readStored, writeStored } from './storage'

const KEY = 'has_read_privacy'
/** Android phones have it from a prompt of their own. */
const OLD_KEY = 'android_consent'

/** Whether the user has agreed to the terms and the privacy policy. Until then the app does nothing but ask. */
export const hasConsent = () => readStored(KEY) === true || readStored(OLD_KEY) === true
export const giveConsent = () => writeStored(KEY, true)
