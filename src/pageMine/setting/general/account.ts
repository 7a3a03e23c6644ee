import { userLogout } from '@/api/user'
import { useSubmit } from '@/composables/submit'
import { BASE_URL, TOKEN_HEADER } from '@/config/settings'
import { $showToast, whileBusy } from '@/platform/messages'
import { sendRequest } from '@/platform/network'
import { clearStored } from '@/platform/storage'
import { vendors } from '@/platform/vendors'
import { $showModal } from '@/services/dialogs'
import { Failure, isSignedOut, type Reply } from '@/services/request'
import { sendOnce } from '@/services/sendOnce'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'

const WARNING =
  '请您务必谨慎操作注销事宜，一旦注销账户，该账户内所有资产及数据将被永久清除且不可恢复。Veltora深感遗憾无法继续为您提供服务，感谢您一直的陪伴。'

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

/** Ends the user's account for good; the app starts as if newly installed. */
export const useCancelling = () =>
  useSubmit(async () => {
    if (!(await $showModal({ title: '注销账户提示', content: WARNING, confirmText: '确认注销' }))) return
    const send = () => sendOnce('closing', useStore().userInfo.uid, userLogout, countClosed)
    if (!(await whileBusy('注销中...', send))) return
    await $showToast('注销成功', { mask: true })
    await clearStored()
    for (const key of SEEN) $setStorage(key, true)
    vendors().restart()
  })
