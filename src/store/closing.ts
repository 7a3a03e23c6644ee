import { $showToast } from '@/platform/messages'
import { perRun } from '@/platform/run'
import { clearStored } from '@/platform/storage'
import { vendors } from '@/platform/vendors'
import { forgetSent, hasHappened } from '@/services/sentNotes'
import { $setStorage } from '@/services/storage'
import { useStore } from './app'

/** The name under which `sendOnce` closes the account. */
export const CLOSING = 'closing'

/** What the user has seen or agreed to on this phone, which outlives the account. */
const SEEN = ['first_flag', 'has_read_privacy', 'android_consent'] as const

const run = perRun(() => ({ farewell: undefined as Promise<void> | undefined }))

/** After that, the app starts as if newly installed. */
export function forgetUser() {
  run.farewell ??= (async () => {
    await $showToast('注销成功', { mask: true })
    await clearStored()
    for (const key of SEEN) $setStorage(key, true)
    vendors().restart()
  })()
  return run.farewell
}

/** A closing that never reached the server must not be taken for the reason when the session ends later. */
export const accountLives = () => forgetSent(CLOSING)

/** For a session that is over: true where its user has closed the account and no answer has told so. He is forgotten then. */
export function endsByClosing() {
  const isClosed = hasHappened(CLOSING, useStore().userInfo.uid, 1)
  if (isClosed) void forgetUser()
  return isClosed
}
