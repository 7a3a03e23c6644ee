import { userLogout } from '@/api/user'
import { BASE_URL, TOKEN_HEADER } from '@/config/settings'
import { $showToast } from '@/platform/messages'
import { sendRequest } from '@/platform/network'
import { perRun } from '@/platform/run'
import { clearStored } from '@/platform/storage'
import { vendors } from '@/platform/vendors'
import { Failure, isSignedOut, type Reply } from '@/services/request'
import { forgetSent, hasHappened, sendOnce } from '@/services/sendOnce'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from './app'

const CLOSING = 'closing'

/** What the user has seen or agreed to on this phone, which outlives the account. */
const SEEN = ['first_flag', 'has_read_privacy', 'android_consent'] as const

/** 1 once the server doesn't know the user any more. Asked like all else, it would have him sign in again. */
async function countClosed() {
  const headers = { [TOKEN_HEADER]: $getStorage('token') }
  const { data } = await sendRequest(`${BASE_URL}/api/user`, { headers }).catch(() => {
    throw new Failure({})
  })
  return Number(isSignedOut(new Failure(data as Reply)))
}

/** Ends the user's account for good. */
export const closeAccount = () => sendOnce(CLOSING, useStore().userInfo.uid, userLogout, countClosed)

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
