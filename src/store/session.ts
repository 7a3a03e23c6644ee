import { getNoticeList } from '@/api/home'
import { readUser } from '@/api/readers/user'
import type { NoticeData } from '@/api/records/home'
import type { User } from '@/api/records/user'
import { bindCid, bindUserSpread, user } from '@/api/user'
import { globalData } from '@/platform/device'
import { tellChange } from '@/platform/pages/changes'
import { pageStack, renewPages } from '@/platform/pages/stack'
import { ChatSocket } from '@/services/chat'
import { Failure, followSession, tellFailure, withoutWord } from '@/services/request'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'
import { useStore } from './app'
import { leaveThings, returnThings } from './belongings'
import { accountLives } from './closing'

const pagesAbove = () => pageStack().filter(({ entry }) => !entry.meta.isTabBar)

/**
 * Everything that a successful sign-in sets up. Whoever signs the user in decides where to go next. The same user finds
 * the pages of an expired session again; anybody else goes back to the tabs.
 */
export function startSession(token: string, user: User) {
  if (!token || !user?.uid) {
    const failure = new Failure({ status: 200, message: '登录失败，请重试' })
    tellFailure(failure)
    throw failure
  }
  const store = useStore()
  const { uid } = readUser(user)
  if (store.userInfo.uid && store.userInfo.uid !== uid) endSession()
  if (returnThings(uid!)) for (const page of pagesAbove()) page.skipped = false
  store.SET_TOKEN(token)
  store.SET_USER_INFO(user)
  // The tab below keeps its place, as the user may be about to return there.
  renewPages(() => false)
  tellChange('session')
  void bindWaitingReferrer()
  resumeSession()
  bindDevice()
}

/** What a session needs while the app runs, also one of an earlier run. */
export function resumeSession() {
  const store = useStore()
  if (!$getStorage('token')) return
  store.socket?.close()
  // The client reads the token when it is made.
  store.socket = new ChatSocket('user')
  store.socket.initWebSocket()
  void store.cartnumber()
  void readNotices()
}

/** Signs the user out on this device. What they had open shows to nobody else. */
export function endSession() {
  const store = useStore()
  const { uid } = store.userInfo
  store.socket?.close()
  for (const page of pagesAbove()) page.skipped = true
  // They still keep what they show for him, so this comes first.
  renewPages(({ entry }) => entry.meta.isTabBar === true)
  store.$patch((state) => {
    Object.assign(state, {
      userInfo: {},
      socket: null,
      number: '',
      msgCount: 0,
      platformServiceMsgNum: 0,
      merServiceMsgNum: 0,
      exhibitorPushArr: '',
    })
  })
  $removeStorage('token')
  $removeStorage('userInfo')
  if (uid) leaveThings(uid)
}

/** What the timed popups show. Whether the user wants notices is decided on the device, so it stays. */
async function readNotices() {
  const isCurrent = followSession()
  const { data } = await getNoticeList()
  if (!isCurrent()) return
  const { is_tongzhi } = $getStorage<NoticeData>('globalNoticeData') || {}
  $setStorage('globalNoticeData', is_tongzhi === undefined ? data : { ...data, is_tongzhi })
}

/** Reads the signed-in user's record anew; none when somebody else, or nobody, is signed in by then. */
export async function refreshUser() {
  const isCurrent = followSession()
  const { data } = await user()
  if (!isCurrent()) return undefined
  accountLives()
  useStore().SET_USER_INFO(data)
  return data
}

/** For who sends a change: gives a function that puts it into the record of the user signed in now, and of nobody else. */
export function followUser() {
  const store = useStore()
  const isCurrent = followSession()
  return (fields: Partial<User>) => {
    if (isCurrent()) store.SET_USER_INFO({ ...store.userInfo, ...fields })
  }
}

const WAITING_REFERRER = 'bindSpreadUid'

/** Whoever shared the link that led here brought this user: that is told at once, or after the next sign-in. */
export function bindReferrer(uid: string | number) {
  if ($getStorage('token')) void withoutWord(() => bindUserSpread({ spread_spid: uid }))
  else $setStorage(WAITING_REFERRER, uid)
}

/** Binds the user who shared the link by which this one came, once somebody is signed in. */
async function bindWaitingReferrer() {
  const uid = $getStorage(WAITING_REFERRER)
  if (!uid) return
  const isCurrent = followSession()
  const bound = await withoutWord(() => bindUserSpread({ spread_spid: uid }))
  if (bound && isCurrent()) $removeStorage(WAITING_REFERRER)
}

/** Lets the push service reach this user on this device. */
export function bindDevice() {
  if (globalData.deviceId && $getStorage('token')) {
    void withoutWord(() => bindCid({ deviceId: globalData.deviceId, device_type: globalData.platform }))
  }
}
