import { shallowRef } from 'vue'
import { get_hongbaoinfo } from '@/api/home'
import type { RedEnvelope } from '@/api/records/home'
import { authLogin } from '@/api/signIn'
import { whenFree } from '@/composables/popups'
import { ENTRY_PAGE } from '@/config/app'
import { now } from '@/platform/clock'
import { whileBusy } from '@/platform/messages'
import { open, prepare, relaunch, topPage } from '@/platform/pages/stack'
import { $showModal } from '@/services/dialogs'
import { followSession, withoutWord } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { startSession } from '@/store/session'
import { toDate } from '@/utils/dates'

/** Anybody makes links: any other text in the question would pass for the app's own words. */
const ACCOUNT = /^[\w.@+-]+$/

/**
 * A link may carry an account, but nobody is signed in by a link without having agreed. That leads home, since on the page
 * that the link names, the user might pay or write for somebody else.
 */
export async function signInFromLink(account: string, password?: string) {
  if (!ACCOUNT.test(account)) return
  const { phone } = useStore().userInfo
  const question = phone
    ? `当前账号 ${phone} 将退出，并使用账号 ${account} 登录，是否继续？`
    : `是否使用账号 ${account} 登录？`
  if (!(await $showModal({ content: question, ofApp: true }))) return
  const signIn = async () => {
    const reply = await authLogin({ account, password, isApp: '1' })
    if (!reply) return
    startSession(reply.data.token, reply.data.user)
    await relaunch(ENTRY_PAGE)
  }
  await whileBusy('登录中...', signIn, { ofApp: true })
}

/** Shows the red envelope of a running campaign as soon as the user is on a tab with nothing over it. */
export async function showRedEnvelope() {
  const isCurrent = followSession()
  const { data } = await withoutWord(get_hongbaoinfo)
  const isSeen = data?.hongbao && String(data.hongbao) === String($getStorage('seenRedEnvelope'))
  if (!data || isSeen || !isRunning(data)) return
  if (!(await prepare('/pages/red-envelope/index'))) return
  const campaign = shallowRef<RedEnvelope | undefined>(data)
  whenFree(
    () => campaign.value && topPage()?.entry.meta.isTabBar,
    () => {
      campaign.value = undefined
      if (!isRunning(data)) return
      $setStorage('isShowRedEnvelope', 1)
      // What somebody has won is nothing to the next user.
      void open('/pages/red-envelope/index', { money: (isCurrent() && data.hongbao) || 0 })
    },
  )
}

function isRunning({ hongbao_start_time: start, hongbao_end_time: end }: RedEnvelope) {
  return Boolean(start && end) && toDate(start!).getTime() < now() && now() < toDate(end!).getTime()
}
