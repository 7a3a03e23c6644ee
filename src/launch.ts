import { shallowRef } from 'vue'
import { newAdposition } from '@/api/advertising'
import { get_hongbaoinfo } from '@/api/home'
import { rowsOf } from '@/api/readers/fill'
import type { RedEnvelope } from '@/api/records/home'
import { authLogin } from '@/api/signIn'
import { isUserBusy, whenFree } from '@/composables/popups'
import { startAttribution } from '@/composables/startUp'
import { ENTRY_PAGE } from '@/config/app'
import { ONE_CLICK_KEYS, IS_DEBUG } from '@/config/settings'
import { events } from '@/platform/bus'
import { now } from '@/platform/clock'
import { globalData, platformName } from '@/platform/device'
import { whileBusy } from '@/platform/messages'
import { followPage, open, prepare, relaunch, topPage } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { initAliyunPush, onDeviceRegistered } from '@/services/aliyunpush'
import { renewDay } from '@/services/dayRecord'
import { $showModal } from '@/services/dialogs'
import { $push } from '@/services/push'
import { followSession, withoutWord } from '@/services/request'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { dropOldThings } from '@/store/belongings'
import { refreshConfig } from '@/store/config'
import { bindDevice, resumeSession, startSession } from '@/store/session'
import { toDate } from '@/utils/dates'

const SPLASH = 36
/** What has popped up in the run before may do so again. */
const OF_ONE_RUN = ['isShowRedEnvelope', 'isShowNoticePopup', 'isExhibitorPopup', 'isBuyerListsPopup'] as const

/**
 * Everything that one start of the app sets going. It runs to its end before the first page loads; what the server
 * answers comes later, in any order, but what it opens waits for the first page and lies over that. Who returns to what
 * was open is not met by advertisements.
 */
export function launch(query: { account?: string; pwd?: string }, firstPage: Promise<void>, isReturn = false) {
  globalData.platform = platformName()
  keepUser()
  onDeviceRegistered(bindDevice)
  $push.init(firstPage)
  const splash = showSplash(firstPage, isReturn)
  for (const key of OF_ONE_RUN) $removeStorage(key)
  void refreshConfig()
  const { account, pwd } = query
  if (account) void firstPage.then(() => signInFromLink(account, pwd))
  listenToSocket()
  resumeSession()
  const oneClick = vendors().oneClick
  if (globalData.platform === 'android') oneClick?.setLoggerEnable(IS_DEBUG)
  oneClick?.setAuthSDKInfo(ONE_CLICK_KEYS[globalData.platform])
  if (!isReturn) void showRedEnvelope(splash)
  renewDay()
  dropOldThings()
}

/** What an earlier version of the app has stored of the user is read like an answer. */
function keepUser() {
  const store = useStore()
  if (store.userInfo.uid) store.SET_USER_INFO(store.userInfo)
}

/**
 * Shows the advertisement of the day over the first page, unless the user has gone on by then. Where neither that nor the
 * guide goes before, attribution and push start at once.
 */
async function showSplash(firstPage: Promise<void>, isReturn: boolean) {
  const [isOnFirst, [ad]] = await Promise.all([firstPage.then(followPage), splashAds()])
  if (ad) $setStorage('SplashAd', ad)
  if (topPage()?.route === 'pages/firstStart/index') return
  const isWelcome = ad && !isReturn && $getStorage('first_flag') && (await prepare('/pages/SplashAd/index'))
  if (isWelcome && isOnFirst() && !isUserBusy() && (await open('/pages/SplashAd/index'))) return
  startAttribution()
  if ($push.isCheckOpen()) initAliyunPush()
}

const splashAds = () =>
  withoutWord(() => newAdposition(SPLASH)).then(
    ({ data }) => data,
    () => [],
  )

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

interface SocketMessage {
  type: string
  data: { noread_count?: number; data?: unknown[]; count?: number }
}

/** Keeps the unread counters right on every connection of the run. */
function listenToSocket() {
  const store = useStore()
  events.on('WS_OPEN', () => {
    for (const type of ['tuisong_msg', 'system_kefu_count', 'mer_kefu_count']) store.socket?.send({ type, data: 1 })
  })
  events.on<SocketMessage>('WS_MESSAGE', ({ type, data }) => {
    if (type === 'tuisong_msg') store.msgCount = Number(data.noread_count ?? 0)
    else if (type === 'xuanfu_msg') store.articlePush = rowsOf(data.data)
    else if (type === 'system_kefu_count') store.platformServiceMsgNum = Number(data.count ?? 0)
    else if (type === 'mer_kefu_count') store.merServiceMsgNum = Number(data.count ?? 0)
  })
}

/** Shows the red envelope of a running campaign as soon as the user is on a tab with nothing over it. */
async function showRedEnvelope(splash: Promise<void>) {
  const isCurrent = followSession()
  const { data } = await withoutWord(get_hongbaoinfo)
  await splash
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
