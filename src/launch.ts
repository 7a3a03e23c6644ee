import { newAdposition } from '@/api/advertising'
import { get_hongbaoinfo } from '@/api/promotions'
import { authLogin } from '@/api/signIn'
import { ENTRY_PAGE } from '@/config/app'
import { ONE_CLICK_KEYS, IS_DEBUG } from '@/config/settings'
import { events } from '@/platform/bus'
import { globalData, platformName } from '@/platform/device'
import { open, relaunch } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { initAliyunPush, onDeviceRegistered } from '@/services/aliyunpush'
import { renewDay } from '@/services/dayRecord'
import { $showModal } from '@/services/dialogs'
import { $push } from '@/services/push'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'
import { Xinstall } from '@/services/Xinstall'
import { useStore } from '@/store/app'
import { readConfig } from '@/store/config'
import { bindDevice, bindReferrer, resumeSession, startSession } from '@/store/session'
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
  onDeviceRegistered(bindDevice)
  followAttribution()
  $push.init(firstPage)
  void showSplash(firstPage, isReturn)
  for (const key of OF_ONE_RUN) $removeStorage(key)
  void readConfig()
  const { account, pwd } = query
  if (account) void firstPage.then(() => signInFromLink(account, pwd))
  listenToSocket()
  resumeSession()
  const oneClick = vendors().oneClick
  if (globalData.platform === 'android') oneClick?.setLoggerEnable(IS_DEBUG)
  oneClick?.setAuthSDKInfo(ONE_CLICK_KEYS[globalData.platform])
  if (!isReturn) void showRedEnvelope(firstPage)
  renewDay()
}

/** Whoever commits that attribution may start, gets it started. */
function followAttribution() {
  const store = useStore()
  store.$onAction(({ name, args: [status], after }) => {
    if (name !== 'SET_INITXINSTALL' || status === 'success') return
    after(() => {
      const attribution = new Xinstall(bindReferrer)
      if (globalData.platform === 'android') attribution.openParamPage()
      attribution.openXinstall()
      store.SET_INITXINSTALL('success')
    })
  })
}

/** Shows the advertisement of the day; without one, attribution and push may start at once. */
async function showSplash(firstPage: Promise<void>, isReturn: boolean) {
  const store = useStore()
  const { data } = await newAdposition(SPLASH, undefined, true)
  await firstPage
  const isFirstRun = !$getStorage('first_flag')
  const [ad] = isReturn ? [] : (data ?? [])
  if (ad) {
    $setStorage('SplashAd', ad)
    if (!isFirstRun) void open('/pages/SplashAd/index')
  } else if (!isFirstRun) {
    store.SET_INITXINSTALL('loading')
    if ($push.isCheckOpen()) initAliyunPush()
  }
}

/**
 * A link may carry an account, but nobody is signed in by a link without having agreed. That leads home, since on the page
 * that the link names, the user might pay or write for somebody else.
 */
export async function signInFromLink(account: string, password?: string) {
  const { phone } = useStore().userInfo
  const question = phone
    ? `当前账号 ${phone} 将退出，并使用账号 ${account} 登录，是否继续？`
    : `是否使用账号 ${account} 登录？`
  if (!(await $showModal({ content: question, ofApp: true }))) return
  const reply = await authLogin({ account, password, isApp: '1' })
  if (!reply) return
  startSession(reply.data.token, reply.data.user)
  await relaunch(ENTRY_PAGE)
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
    if (type === 'tuisong_msg') store.msgCount = data.noread_count ?? 0
    else if (type === 'xuanfu_msg') store.articlePush = data.data ?? []
    else if (type === 'system_kefu_count') store.platformServiceMsgNum = data.count ?? 0
    else if (type === 'mer_kefu_count') store.merServiceMsgNum = data.count ?? 0
  })
}

async function showRedEnvelope(firstPage: Promise<void>) {
  const { data } = await get_hongbaoinfo(undefined, true)
  await firstPage
  const now = Date.now()
  const { hongbao_start_time: start, hongbao_end_time: end } = data
  if (!start || !end || now <= toDate(start).getTime() || now >= toDate(end).getTime()) return
  if (data.hongbao && data.hongbao === $getStorage('seenRedEnvelope')) return
  $setStorage('isShowRedEnvelope', 1)
  void open('/pages/red-envelope/index', { money: data.hongbao ?? 0 })
}
