/*
 * Plays the phone's side of the app in a browser: it builds the set of vendor services from the
 * state of the device and hands it to the app through useVendors. Calls that need a person put up
 * a screen with ask and turn the answer into a result or an error. In the other direction the app
 * registers callbacks, which are kept in the listeners, and the phone object calls them when a
 * test or the console taps a notice or follows a link. installPhone ties this together and has to
 * run before the app asks for a service.
 */
import { createApp } from 'vue'
import { browser } from '@/platform/browser'
import { platformName } from '@/platform/device'
import { fileEnding } from '@/platform/files'
import { sendRequest } from '@/platform/network'
import { trustLinks } from '@/platform/pages/links'
import { perRun } from '@/platform/run'
import { readStored } from '@/platform/storage'
import {
  Cancelled,
  PhoneError,
  useVendors,
  type OneClick,
  type PushEvent,
  type PushResponse,
  type Purchase,
  type SharedParameters,
  type Vendors,
  type XinstallPlugin,
} from '@/platform/vendors'
import { device } from './device'
import Dialler from './Dialler.vue'
import OneClickPage from './OneClickPage.vue'
import OtherApp from './OtherApp.vue'
import PaySheet, { type Provider } from './PaySheet.vue'
import { permissions, permissionService } from './permissions'
import PlaceMap from './PlaceMap.vue'
import Scanner from './Scanner.vue'
import { answers, ask, cover, shown } from './screens'
import Settings from './Settings.vue'
import ShareSheet, { type SharedCard } from './ShareSheet.vue'
import SignInSheet from './SignInSheet.vue'

/**
 * Taken from the plugin's own signature, so the stored callbacks change along with it.
 */
type Installed = Parameters<XinstallPlugin['addInstallEventListener']>[0]
type Woken = Parameters<XinstallPlugin['addWakeUpDetailEventListener']>[0]

/** Whom the phone tells when something happens. */
const listeners = perRun(() => ({
  // The defaults do nothing, so an event that comes before the app has registered is dropped
  // rather than failing.
  response: (_response: PushResponse) => {},
  push: (_event: PushEvent) => {},
  message: (_message: { payload?: unknown }) => {},
  woken: ((_record) => {}) as Woken,
  installed: undefined as Installed | undefined,
  launched: () => {},
}))

/**
 * Kept per run, like the listeners: how to close the open sign-in page, whether its box starts
 * ticked, and the purchases not yet finished.
 */
const state = perRun(() => ({
  closeOneClick: () => {},
  oneClickChecked: false,
  purchases: [] as Purchase[],
}))

const WECHAT = 'com.tencent.mm'
const QQ = 'com.tencent.mobileqq'
const appNames: Record<string, string> = {
  'com.autonavi.minimap': '高德地图',
  'com.baidu.BaiduMap': '百度地图',
  'com.tencent.map': '腾讯地图',
}

/** Lets the user look at another app until they come back. */
const visit = (name: string, text: string, picture?: string) => ask('back', OtherApp, { name, text, picture })

/** The amount, where the signed order tells it. */
function amountOf(order: unknown) {
  // Text is read as a query string, so "total_amount=9.90&x=1" gives "9.90"; an object gives its
  // amount. Without either the sheet gets undefined.
  if (typeof order === 'string') return new URLSearchParams(order).get('total_amount') ?? undefined
  return (order as { amount?: string } | null)?.amount
}

/**
 * Returns only when the payment may go on. Cancelling and failing throw different errors, so that
 * callers can tell them apart.
 */
async function confirmPayment(provider: Provider, amount?: string) {
  const answer = await ask('payment', PaySheet, { provider, amount })
  if (answer === 'cancel') throw new Cancelled('用户取消支付')
  if (answer === 'fail') throw new PhoneError('付款账户余额不足')
}

/** The provider tells the company's server of the payment before it tells the app. */
const payThrough = (provider: Provider) => async (config: unknown) => {
  // Throws on a cancelled or failed payment, so the request below is not sent for one.
  await confirmPayment(provider, amountOf(config))
  const { statusCode, data } = await sendRequest('/sample/pay', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ config }),
  })
  // A refusal by the server reaches the app as a failed payment, with the server's answer as its
  // message.
  if (statusCode !== 200) throw new PhoneError(String(data))
}

async function signInWith(provider: '微信' | 'QQ') {
  if (!(await ask('signIn', SignInSheet, { provider }))) throw new PhoneError('用户拒绝授权', -2)
}

async function share(card: SharedCard) {
  if (!(await ask('share', ShareSheet, { ...card }))) throw new PhoneError('用户取消分享')
}

/**
 * Needs both the parameters and a listener, whichever comes first; install and the listener's
 * registration therefore both call it. Clearing the parameters afterwards keeps a second listener
 * from hearing of the same install.
 */
function deliverInstall() {
  if (!device.installedBy || !listeners.installed) return
  listeners.installed({ data: { uo: device.installedBy }, isFirstFetch: true })
  device.installedBy = undefined
}

const oneClick: OneClick = {
  setLoggerEnable() {},
  setAuthSDKInfo() {},
  // Answered in a microtask, so the callback runs after the caller's own code has gone on, as with
  // a real asynchronous service.
  accelerateLoginPage: (_timeout, ended) => queueMicrotask(() => ended({ resultCode: '600000' })),
  setCheckboxIsChecked(checked) {
    state.oneClickChecked = checked
  },
  closeAuthPageReturnBack() {},
  checkEnvAvailable: (_type, answered) =>
    queueMicrotask(() =>
      answered(device.mobileData ? { resultCode: '600000' } : { resultCode: '600008', msg: '移动数据网络未开启' }),
    ),
  getLoginToken(_timeout, page, onToken, onEvent, onControl) {
    // Closes a page left from an earlier call; otherwise two would lie on top of each other and
    // only the later could be closed.
    state.closeOneClick()
    state.closeOneClick = cover(OneClickPage, {
      page,
      number: device.number,
      checked: state.oneClickChecked,
      onEvent,
      onControl,
      // The token carries the phone's number in plain text after "one-click:".
      onConfirm: () => onToken({ resultCode: '600000', token: `one-click:${device.number}` }),
    })
    // Reported through the same callback as the token, so that callback is called twice in a
    // successful sign-in.
    queueMicrotask(() => onToken({ resultCode: '600001' }))
  },
  quitLoginPage() {
    state.closeOneClick()
    // Put back to doing nothing, so that quitting twice does not close the same page again.
    state.closeOneClick = () => {}
  },
}

/** The services of this phone; a missing one is undefined. */
function services(): Partial<Vendors> {
  // Platform and apps are read once here and decide which services exist. A later change of either
  // shows in them only after services() is called and installed again, as uninstall does.
  const android = platformName() === 'android'
  const hasWeChat = device.apps.includes(WECHAT)
  return {
    async dial(number, opened) {
      // Called before the dialler is left, since the promise ends only when the user comes back.
      opened?.()
      await ask('back', Dialler, { number })
    },
    async locate() {
      // The error carries the code 2 on iOS and none on Android.
      if (!(await permissionService.ensure('location'))) throw new PhoneError('没有定位权限', android ? undefined : 2)
      return device.position
    },
    // Prepared files win over the browser's picker, cut to the count: three files with a count of
    // 1 give the first. An empty list counts as an answer too; only a missing one opens the
    // picker.
    pickFiles: async (accept, count, sources) =>
      answers.files?.slice(0, count) ?? browser.pickFiles(accept, count, sources),
    async openDocument({ path, name }) {
      if (!device.opensDocuments) throw new PhoneError('没有应用可以打开此文件')
      // Not awaited: the document counts as opened as soon as the viewer is up. A picture is shown
      // for the four image endings, for others just the name.
      void visit('文档查看器', name, ['png', 'jpg', 'jpeg', 'gif'].includes(fileEnding(name)) ? path : undefined)
    },
    permissions: {
      ...permissionService,
      apiLevel: device.apiLevel,
      openSettings: () => void ask('back', Settings, {}),
    },
    notices: {
      allowed: () => permissions.notices === 'allowed',
      badge: () => (android ? undefined : device.badge),
      setBadge(count) {
        device.badge = count
      },
      showPushed(tapped) {
        listeners.message = tapped
      },
    },
    aliyunPush: {
      getDeviceId: () => ({ data: { deviceId: 'sample-device' } }),
      showNoticeWhenForeground() {},
      setNotificationCallback() {},
      setMessageCallback() {},
      setNotificationResponseCallback(_options, tapped) {
        listeners.response = tapped
      },
      syncBadgeNum: (answered) => answered({ code: 'success' }),
      registerPush(_options, heard) {
        listeners.push = heard
        queueMicrotask(() => heard({ event: 'registerPush', code: 'success' }))
      },
      setBadgeNum(options) {
        // The options come in two shapes, with the number under badge or under badgeNum.
        device.badge = 'badge' in options ? options.badge : options.badgeNum
      },
    },
    xinstall: {
      init() {},
      reportRegister() {},
      addWakeUpDetailEventListener(woken) {
        listeners.woken = woken
      },
      addInstallEventListener(installed) {
        listeners.installed = installed
        // Delivers an install that happened before the app listened, once this call has returned.
        queueMicrotask(deliverInstall)
      },
    },
    launchLink: android
      ? {
          // Reading empties the arguments, so a link is handed over once, and a further call gets
          // an empty text.
          takeArguments() {
            const text = device.launchArguments
            device.launchArguments = ''
            return text
          },
          onNewIntent(launched) {
            listeners.launched = launched
          },
        }
      : undefined,
    oneClick,
    scanner: {
      async mpaasScan() {
        const text = await ask('scan', Scanner, { samples: codes })
        // Leaving the scanner without a code gives no text, which becomes the code 10 and no
        // result.
        return text ? { resp_code: '1000', resp_result: text } : { resp_code: '10' }
      },
    },
    wechatAccount: hasWeChat
      ? {
          async signIn() {
            await signInWith('微信')
            return { code: 'sample-wechat-code', unionid: 'sample-wechat-user' }
          },
          profile: async () => ({ nickName: '塑料小王', unionId: 'sample-wechat-user' }),
        }
      : undefined,
    wechat: hasWeChat
      ? {
          async shareLink({ scene, href, title, summary, imageUrl }) {
            await share({
              to: scene === 'WXSceneSession' ? '发送给朋友' : '发表到朋友圈',
              title,
              summary,
              imageUrl,
              target: href,
            })
            // A friend opens it at once.
            sendRequest(href, {}).catch(() => {})
          },
          shareMiniProgram: ({ title, imageUrl, path }) => share({ to: '发送小程序', title, imageUrl, target: path }),
          async openMiniProgram(path) {
            void visit('微信小程序', path)
          },
        }
      : undefined,
    qq: device.apps.includes(QQ)
      ? {
          async signIn() {
            await signInWith('QQ')
            return { openid: 'sample-qq-user' }
          },
        }
      : undefined,
    wxpay: hasWeChat ? (order) => payThrough('wxpay')({ ...order, timeStamp: order.timestamp }) : undefined,
    alipay: payThrough('alipay'),
    appleiap: android
      ? undefined
      : {
          async requestProduct() {},
          async requestPayment(order) {
            await confirmPayment('appleiap')
            // The receipt is the order itself as JSON in base64. Since btoa takes only signs up to
            // code 255, an order with Chinese text would throw here.
            const purchase = { ...order, transactionReceipt: btoa(JSON.stringify(order)) }
            // Stays in the list until finish removes it, so restore can return a purchase that the
            // app paid for but did not complete.
            state.purchases.push(purchase)
            return purchase
          },
          restore: async () => [...state.purchases],
          async finish(purchase) {
            // Compared by identity: an equal copy of a purchase removes nothing.
            state.purchases = state.purchases.filter((other) => other !== purchase)
          },
        },
    apps: {
      isInstalled: async ({ androidName }) => device.apps.includes(androidName),
      async open(address, androidName = '') {
        void visit(appNames[androidName] ?? '其他应用', decodeURIComponent(address))
      },
    },
    // Mounts a Vue app of its own in the given element. The caller owns the returned function and
    // has to call it to take the map down.
    placePicker(element, { picked, back }) {
      const map = createApp(PlaceMap, { position: device.position, onPick: picked, onBack: back })
      map.mount(element)
      return () => map.unmount()
    },
    reverseGeocoder: async () => ({ address_component: { city: device.city } }),
    cache: {
      size: async () => device.cache,
      async clear() {
        device.cache = 0
      },
    },
    async installUpdate(path) {
      void visit('系统安装器', path)
    },
  }
}

/** The codes that lie on the desk. */
const codes = [
  { name: '推荐人邀请码', text: 'https://share.example/invite?uid=2' },
  { name: '商户后台登录码', text: 'sample-back-office-sign-in' },
]

/** Operates the phone: for tests, and as `phone` in the browser's console. */
const phone = {
  device,
  /** "allowed", "refused" for this time, "never", or "undetermined". */
  permissions,
  /** What the phone answers by itself, such as `phone.answers.payment = 'cancel'`. */
  answers,
  shown,
  /** Taps a pushed notice that names a page. */
  tapNotice(path: string, badgeNum = 1) {
    // The two platforms hear of a tap by different callbacks: iOS gets path and badge number
    // directly, Android an event whose path is JSON text within extraStr, without the number.
    if (platformName() === 'ios') listeners.response({ path, badgeNum })
    else listeners.push({ event: 'onNotificationOpened', data: { extraStr: JSON.stringify({ path }) } })
  },
  /** Taps a message of the phone's own push. */
  tapMessage: (payload: unknown) => listeners.message({ payload }),
  /** Tells the app by whose link it was installed, now or once it listens. */
  install(parameters: SharedParameters) {
    // Stored first, because deliverInstall reads it from the device; with no listener yet it waits
    // there.
    device.installedBy = parameters
    deliverInstall()
  },
  /** iOS: a shared link brings the app up. */
  wakeUp: (parameters: SharedParameters) => listeners.woken({ wakeUpData: { data: { uo: parameters } }, error: {} }),
  /** Android: a link brings the running app up. */
  launch(link: string) {
    // Set before the listener is told, so that a listener which takes the arguments at once finds
    // the new link.
    device.launchArguments = link
    listeners.launched()
  },
  /** Removes an app by its Android package name, such as "com.tencent.mm" for WeChat. */
  uninstall(name: string) {
    device.apps = device.apps.filter((app) => app !== name)
    // Builds the services anew, because those of WeChat and QQ were settled by the apps installed
    // at the time.
    useVendors(services())
  },
}

/** A shared link tells the browser in the address who has shared it, and only once. */
function takeSharer() {
  // Turns a shared web address into an install: "?uid=2&x=1" leaves "?x=1" in the address bar and
  // uid "2" on the device. Without a uid the address stays untouched.
  const address = new URL(window.location.href)
  const { uid, spread_uid } = Object.fromEntries(address.searchParams)
  if (!uid) return
  for (const key of ['uid', 'spread_uid']) address.searchParams.delete(key)
  // Replaces the entry instead of adding one, so reloading or going back does not bring the sharer
  // in again.
  window.history.replaceState(window.history.state, '', address)
  device.installedBy = { uid, spread_uid }
}

/** Gives the app a phone with its vendors' services, as far as a browser on a desk can play them. */
export function installPhone(changes: Partial<typeof device> = {}) {
  // Comes before the changes, so that a caller's own installedBy wins over the address, and both
  // come before services() reads the device.
  takeSharer()
  Object.assign(device, changes)
  useVendors(services())
  Object.assign(globalThis, { phone })
  // Passed as a function, so storage is read when it is called and not here. Anything but a stored
  // true counts as no.
  trustLinks(() => readStored('opensEveryPage') === true)
  return phone
}
