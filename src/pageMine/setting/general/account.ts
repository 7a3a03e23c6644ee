import { userLogout } from '@/api/user'
import { useSubmit } from '@/composables/submit'
import { BASE_URL, TOKEN_HEADER } from '@/config/settings'
import { whileBusy } from '@/platform/messages'
import { sendRequest } from '@/platform/network'
import { $showModal } from '@/services/dialogs'
import { Failure, isSignedOut, type Reply } from '@/services/request'
import { sendOnce } from '@/services/sendOnce'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { CLOSING, forgetUser } from '@/store/closing'

const WARNING =
  '请您务必谨慎操作注销事宜，一旦注销账户，该账户内所有资产及数据将被永久清除且不可恢复。Veltora深感遗憾无法继续为您提供服务，感谢您一直的陪伴。'

/** 1 once the server doesn't know the user any more. Asked like all else, it would have him sign in again. */
async function countClosed() {
  const headers = { [TOKEN_HEADER]: $getStorage('token') }
  const { data } = await sendRequest(`${BASE_URL}/api/user`, { headers }).catch(() => {
    throw new Failure({})
  })
  return Number(isSignedOut(new Failure(data as Reply)))
}

const closeAccount = () => sendOnce(CLOSING, useStore().userInfo.uid, userLogout, countClosed)

/** Ends the user's account for good, once he has agreed. */
export const useCancelling = () =>
  useSubmit(async () => {
    if (!(await $showModal({ title: '注销账户提示', content: WARNING, confirmText: '确认注销' }))) return
    if (await whileBusy('注销中...', closeAccount)) await forgetUser()
  })
