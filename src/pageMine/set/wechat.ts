/*
 * Binds or unbinds WeChat depending on whether the user has a `wechat_user_id`. Either way the
 * user confirms first, the server is asked next, and the user's data in the app is patched last,
 * so a failed request leaves it as it was.
 */
import { unbindWxQq, wxcodeloginBind } from '@/api/signIn'
import { useSubmit } from '@/composables/submit'
import { logDebug } from '@/platform/log'
import { $showToast, whileBusy } from '@/platform/messages'
import { vendors } from '@/platform/vendors'
import { $showModal } from '@/services/dialogs'
import { useStore } from '@/store/app'
import { followUser } from '@/store/session'

async function unbind() {
  if (!(await $showModal({ title: '解绑微信', content: '是否确定解绑微信？' }))) return
  const patchUser = followUser()
  await whileBusy('解绑中...', () => unbindWxQq({ type: 'wx' }))
  patchUser({ wechat_user_id: '' })
  void $showToast('解绑成功')
}

async function bind() {
  if (!(await $showModal({ title: '绑定微信', content: '是否确定绑定微信？' }))) return
  const { wechatAccount } = vendors()
  if (!wechatAccount) return void $showToast('没有微信登录授权服务')
  // Who refuses in WeChat knows why nothing happens.
  const account = await wechatAccount.signIn().catch(logDebug)
  if (!account) return
  // Both are read after the stay in WeChat, right before the request, so the code is sent with the
  // uid signed in at that moment.
  const patchUser = followUser()
  const { uid } = useStore().userInfo
  const reply = await whileBusy('绑定中...', () => wxcodeloginBind({ code: account.code, uid }))
  if (reply) patchUser(reply.data.user)
}

/** Binds a WeChat account to the signed-in user, or lets go of the one that is. */
export const useWeChat = () => useSubmit(() => (useStore().userInfo.wechat_user_id ? unbind() : bind()))
