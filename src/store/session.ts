import { bindCid } from '@/api/login'
import type { User } from '@/api/records/user'
import { bindUserSpread, user } from '@/api/user'
import { ChatSocket } from '@/libs/chat'
import { globalData } from '@/platform/device'
import { $getStorage, $removeStorage } from '@/utils/storage'
import { useStore } from './indexNew'

/** Everything that a successful sign-in sets up. Whoever signs the user in decides where to go next. */
export function startSession(token: string, user: User) {
  const store = useStore()
  store.SET_TOKEN(token)
  store.SET_USER_INFO(user)
  void bindWaitingReferrer()
  store.socket?.close()
  // The client reads the token when it is made, so it can't be made earlier.
  store.socket = new ChatSocket('user')
  bindDevice()
}

/** Signs the user out on this device. */
export function endSession() {
  const store = useStore()
  store.socket?.close()
  store.$patch((state) => {
    state.vuex_token = ''
    state.userInfo = {}
    state.socket = null
    state.number = ''
    state.msgCount = 0
    state.platformServiceMsgNum = 0
    state.merServiceMsgNum = 0
  })
  $removeStorage('token')
  $removeStorage('userInfo')
}

/** Reads the signed-in user's record anew; none when somebody else, or nobody, is signed in by then. */
export async function refreshUser() {
  const token = $getStorage('token')
  const { data } = await user(true)
  if ($getStorage('token') !== token) return undefined
  useStore().SET_USER_INFO(data)
  return data
}

/** Changes single fields of the signed-in user's record. */
export function patchUser(fields: Partial<User>) {
  const store = useStore()
  store.SET_USER_INFO({ ...store.userInfo, ...fields })
}

const WAITING_REFERRER = 'bindSpreadUid'

/** Binds the user who shared the link by which this one came, once somebody is signed in. */
async function bindWaitingReferrer() {
  const uid = $getStorage(WAITING_REFERRER)
  if (!uid) return
  const bound = await bindUserSpread({ spread_spid: uid }, true)
  if (bound) $removeStorage(WAITING_REFERRER)
}

/** Lets the push service reach this user on this device. */
export function bindDevice() {
  if (globalData.deviceId && $getStorage('token')) {
    void bindCid({ deviceId: globalData.deviceId, device_type: globalData.platform }, true)
  }
}
