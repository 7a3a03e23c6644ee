import { newAdposition } from '@/api/advertising'
import { rowsOf } from '@/api/readers/fill'
import { isUserBusy } from '@/composables/popups'
import { startAttribution } from '@/composables/startUp'
import { ONE_CLICK_KEYS, IS_DEBUG } from '@/config/settings'
import { events } from '@/platform/bus'
import { fetchLater } from '@/platform/code'
import { globalData, platformName } from '@/platform/device'
import { followPage, open, prepare, topPage } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { initAliyunPush, onDeviceRegistered } from '@/services/aliyunpush'
import { renewDay } from '@/services/dayRecord'
import { $push } from '@/services/push'
import { withoutWord } from '@/services/request'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { dropOldThings } from '@/store/belongings'
import { refreshConfig } from '@/store/config'
import { bindDevice, resumeSession } from '@/store/session'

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
  if (!isReturn) void splash.then(later).then(({ showRedEnvelope }) => showRedEnvelope())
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

/** What few starts need, and none at once. */
const later = () => fetchLater(() => import('./afterLaunch'))
export const signInFromLink = async (account: string, password?: string) =>
  (await later()).signInFromLink(account, password)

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
