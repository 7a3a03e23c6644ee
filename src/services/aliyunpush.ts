/*
 * Starts the vendor's push service for the platform at hand and opens the page that a tapped
 * notice names. Both platforms go through `register`, which stores the device id and then calls
 * the function given to `onDeviceRegistered`. That function has to be there before
 * `initAliyunPush` runs, as iOS registers within that very call.
 */
import { globalData, platformName } from '@/platform/device'
import { logDebug } from '@/platform/log'
import { openLink } from '@/platform/pages/links'
import { perRun } from '@/platform/run'
import { vendors, type AliyunPush, type PushEvent, type PushResponse } from '@/platform/vendors'

/**
 * A new run brings back the empty `bindDevice`, so it has to be handed over again.
 */
const state = perRun(() => ({ started: false, bindDevice: () => {} }))

/** Start-up tells how the device is bound to the signed-in user; that reaches higher than this module. */
export function onDeviceRegistered(bindDevice: () => void) {
  state.bindDevice = bindDevice
}

/** Starts vendor push once a run. */
export function initAliyunPush() {
  if (state.started) return
  // Set before the service is looked up, so a run without one doesn't look again.
  state.started = true
  const { aliyunPush } = vendors()
  if (!aliyunPush) return
  if (platformName() === 'ios') startIos(aliyunPush)
  else startAndroid(aliyunPush)
}

function register(push: AliyunPush) {
  globalData.deviceId = push.getDeviceId().data.deviceId
  state.bindDevice()
}

const openNotice = (path: string) => void openLink(path, { from: 'outside' })

function startIos(push: AliyunPush) {
  register(push)
  push.showNoticeWhenForeground({ enable: true })
  push.setNotificationCallback({}, (notice) => logDebug('通知', notice))
  push.setMessageCallback({}, (message) => logDebug('消息', message))
  push.setNotificationResponseCallback({}, ({ path, badgeNum, data }: PushResponse) => {
    const target = path || data?.userInfo?.path
    if (!target) return
    openNotice(target)
    // The count is taken from the same level of the response as the path.
    setBadgeNum(path ? badgeNum : data?.badgeNum)
  })
}

const CHANNEL = { id: 'test_channel', name: '测试安卓通知通道', desc: '测试安卓通知通道', importance: 3 }

function startAndroid(push: AliyunPush) {
  const { aliyunPushChannels, aliyunThirdPush } = vendors()
  aliyunPushChannels?.createChannel(CHANNEL)
  push.registerPush({}, (event) => {
    logDebug('推送', event)
    if (event.event === 'registerPush') {
      // The device id is read only after registration has succeeded.
      if (event.code === 'success') register(push)
      else console.warn(`注册推送 ${event.code} ${event.msg}`)
    } else if (event.event === 'onNotificationOpened') {
      const path = openedPath(event)
      if (path) openNotice(path)
      setBadgeNum(0)
    }
  })
  aliyunThirdPush?.registerLog({}, (text) => logDebug('厂商推送', text))
  aliyunThirdPush?.registerThirdPush({}, ({ path }) => {
    if (path) openNotice(path)
  })
}

function openedPath({ data }: PushEvent): string | undefined {
  try {
    // Missing text is parsed as `{}` and gives no path; broken JSON gives none either, and the tap
    // then only clears the icon number.
    return JSON.parse(data?.extraStr ?? '{}')?.path
  } catch {
    return undefined
  }
}

/** Tells the push service that one of so many notices has been read. Android's icon number is cleared. */
export function setBadgeNum(count: number | undefined) {
  const { aliyunPush } = vendors()
  if (platformName() === 'android') {
    aliyunPush?.setBadgeNum({ badge: 0 })
  } else if (count !== undefined) {
    // A count of 5 becomes 4, and 0 stays 0.
    aliyunPush?.setBadgeNum({ badgeNum: Math.max(0, count - 1) })
    aliyunPush?.syncBadgeNum((answer) => logDebug('角标', answer))
  }
}
