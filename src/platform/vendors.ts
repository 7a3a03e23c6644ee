import { browser } from './browser'
import { perRun } from './run'

/** A failure that the phone reports. On iOS code 2, and nothing else, means that the user refused the access. */
export class PhoneError extends Error {
  constructor(
    message: string,
    readonly code?: number,
  ) {
    super(message)
  }
}

export const isAccessRefused = (error: unknown) => error instanceof PhoneError && error.code === 2

/** The user didn't go on with a payment. */
export class Cancelled extends PhoneError {}

export type PermissionKind =
  'location' | 'camera' | 'photoLibrary' | 'call' | 'scan' | 'documentDownload' | 'record' | 'network'

export interface Permissions {
  /** The running Android version as its API level. */
  apiLevel: number
  /** Android asks for these together: 1 is granted, 0 refused this time, a negative number refused for good. */
  requestAndroid(names: string[]): Promise<number>
  /** What the user has answered iOS so far; nothing is asked. */
  queryIos(kind: PermissionKind): Promise<'authorized' | 'denied' | 'undetermined'>
  /** Whether a call that needs the permission may go on. The phone puts its own question here if it never did. */
  ensure(kind: PermissionKind): Promise<boolean>
  /** Opens this app's page in the system settings. */
  openSettings(): void
}

/** The notices that the phone shows for this app, and the number on its icon. */
export interface Notices {
  allowed(): boolean
  /** Only iOS tells the number. */
  badge(): number | undefined
  setBadge(count: number): void
  /** Shows what is pushed in the notification centre too, and tells of each tap on it. */
  showPushed(tapped: (message: { payload?: unknown }) => void): void
}

export interface PushResponse {
  path?: string
  badgeNum?: number
  data?: { badgeNum?: number; userInfo?: { path?: string } }
}

export interface PushEvent {
  event: string
  code?: string
  msg?: string
  data?: { extraStr?: string }
}

type Listener<Message = unknown> = (message: Message) => void

/** "Aliyun-Push". The calls in the upper half are those of iOS, `registerPush` is Android's. */
export interface AliyunPush {
  showNoticeWhenForeground(options: { enable: boolean }): void
  setNotificationCallback(options: object, heard: Listener): void
  setMessageCallback(options: object, heard: Listener): void
  setNotificationResponseCallback(options: object, tapped: Listener<PushResponse>): void
  syncBadgeNum(answered: Listener): void

  registerPush(options: object, heard: Listener<PushEvent>): void

  getDeviceId(): { data: { deviceId: string } }
  setBadgeNum(options: { badgeNum: number } | { badge: number }): void
}

/** "Aliyun-Push-NotificationChannel", Android only. */
export interface AliyunPushChannels {
  createChannel(channel: { id: string; name: string; desc: string; importance: number }): void
}

/** "Aliyun-ThirdPush": the phone makers' own channels, Android only. */
export interface AliyunThirdPush {
  registerLog(options: object, heard: Listener): void
  registerThirdPush(options: object, tapped: Listener<{ path?: string }>): void
}

/** What the sharer's link carried. */
export interface SharedParameters {
  uid?: string | number
  spread_uid?: string | number
  /** An in-app path. */
  shareParams?: string
}

/** "xinstall-plugin". */
export interface XinstallPlugin {
  init(): void
  reportRegister(): void
  addWakeUpDetailEventListener(
    woken: Listener<{ wakeUpData?: { data?: { uo?: SharedParameters } } | null; error?: object | null }>,
  ): void
  addInstallEventListener(installed: Listener<{ data?: { uo?: SharedParameters }; isFirstFetch?: boolean }>): void
}

/** The link by which Android brought the app up. */
export interface LaunchLink {
  /** Gives the arguments once; after that they are the empty text until the next launch. */
  takeArguments(): string
  /** Tells when the running app is brought up again. */
  onNewIntent(launched: () => void): void
}

/** How the number authentication's own page looks. */
export interface AuthPage {
  logo: string
  slogan: string
  loginText: string
  agreements: { name: string; address: string }[]
  /** Further ways to sign in, drawn below the sign-in button; without an icon as a line of text. */
  controls: { widgetId: string; text: string; icon?: string }[]
}

export interface AuthResult {
  resultCode: string
  msg?: string
  token?: string
  result?: { isChecked?: boolean }
}

/** "AliCloud-NirvanaPns": signs in with the phone's own number. Times are in ms. */
export interface OneClick {
  setLoggerEnable(enable: boolean): void
  setAuthSDKInfo(key: string): void
  accelerateLoginPage(timeout: number, ended: Listener<AuthResult>): void
  setCheckboxIsChecked(checked: boolean): void
  closeAuthPageReturnBack(close: boolean): void
  /** Type 2 is one-click sign-in. */
  checkEnvAvailable(type: 2, answered: Listener<AuthResult>): void
  getLoginToken(
    timeout: number,
    page: AuthPage,
    onToken: Listener<AuthResult>,
    onEvent: Listener<AuthResult>,
    onControl: Listener<{ widgetId: string }>,
  ): void
  quitLoginPage(): void
}

/** "Mpaas-Scan-Module". */
export interface Scanner {
  /** "1000" comes with the decoded text; any other code means that there is none. */
  mpaasScan(options: {
    scanType: ('qrCode' | 'barCode')[]
    hideAlbum: boolean
  }): Promise<{ resp_code: string; resp_result?: string }>
}

export interface LinkCard {
  scene: 'WXSceneSession' | 'WXSceneTimeline'
  href: string
  title: string
  summary: string
  imageUrl: string
}

export interface WeChatAccount {
  signIn(): Promise<{ code: string; unionid: string }>
  /** The profile of the account that signed in last. */
  profile(): Promise<Record<string, unknown>>
}

/** The app's own mini program is meant throughout. */
export interface WeChat {
  shareLink(card: LinkCard): Promise<void>
  /** Sends a card that opens the mini program to a conversation. */
  shareMiniProgram(card: { title: string; imageUrl: string; path: string }): Promise<void>
  openMiniProgram(path: string): Promise<void>
}

export interface QQ {
  signIn(): Promise<{ openid: string }>
}

/**
 * Takes the order as the server signed it. Rejects with `Cancelled` when the user cancels, with another `PhoneError` when
 * the provider refuses, for the reason in its message, and with anything else when nobody knows what has become of it.
 */
export type Pay<Order> = (order: Order) => Promise<void>

/** As the server signed it. WeChat's own library wants `timestamp` as `timeStamp`. */
export interface WeChatOrder extends Record<string, unknown> {
  timestamp: string
}

export interface Purchase {
  productid: string
  /** The order that was paid, as named in the payment request. */
  username: string
  transactionReceipt: string
}

/** Apple in-app purchase. A purchase comes back from `restore` until it is finished. */
export interface AppleStore {
  /** Asks for the product, without which nothing can be paid. */
  requestProduct(productid: string): Promise<void>
  /** Rejects as `Pay` does. */
  requestPayment(order: { productid: string; username: string }): Promise<Purchase>
  restore(): Promise<Purchase[]>
  /** Only for a purchase whose receipt the server has accepted. */
  finish(purchase: Purchase): Promise<void>
}

export interface OtherApp {
  androidName: string
  /** The scheme that the app answers to on iOS. */
  iosName: string
}

export interface Apps {
  isInstalled(app: OtherApp): Promise<boolean>
  /** Opens an address outside the app, on Android in the app with the package name. */
  open(address: string, androidName?: string): Promise<void>
}

export interface Position {
  latitude: number
  longitude: number
}

/** A place that the user chose on the map. */
export interface MapPlace {
  name: string
  /** The street address. */
  address: string
  province: string
  city: string
  /** May be empty. */
  district: string
  /** Latitude and longitude, joined by ",". */
  location: string
}

/**
 * The map maker's own screen for choosing a place: it fills the element, with a bar to go back and a search. The
 * returned function takes it away.
 */
export type PlacePicker = (
  element: HTMLElement,
  options: { key: string; picked: Listener<MapPlace>; back: () => void },
) => () => void

export type PictureSource = 'album' | 'camera'

/**
 * The phone's and the vendors' services. The first group is what any browser does in its own way. Of the others, a
 * service that this phone lacks is absent: test for the member before you offer it.
 */
export interface Vendors {
  /** The installed app's version. */
  version: string
  isOnline(): boolean
  restart(): void
  quit(): void
  /** Resolves when the user is back from the dialler, which `opened` precedes; rejects when it did not open. */
  dial(number: string, opened?: () => void): Promise<void>
  /** In WGS-84 coordinates. */
  locate(): Promise<Position>
  /**
   * Lets the user pick so many files of a media type; none when the user cancels. A recording ends after so many
   * seconds, where the phone can do that.
   */
  pickFiles(accept: string, count: number, sources: PictureSource[], longest?: number): Promise<File[]>
  /** Rejects with a text that holds "没有应用可以打开此文件" when nothing on the phone can show the file. */
  openDocument(file: { path: string; name: string; fileType: 'pdf' | 'all' }): Promise<void>

  /** Puts a picture into the phone's album. */
  album?: (picture: File) => Promise<void>
  permissions?: Permissions
  notices?: Notices
  aliyunPush?: AliyunPush
  aliyunPushChannels?: AliyunPushChannels
  aliyunThirdPush?: AliyunThirdPush
  xinstall?: XinstallPlugin
  launchLink?: LaunchLink
  oneClick?: OneClick
  scanner?: Scanner
  wechatAccount?: WeChatAccount
  wechat?: WeChat
  qq?: QQ
  wxpay?: Pay<WeChatOrder>
  alipay?: Pay<string>
  appleiap?: AppleStore
  apps?: Apps
  placePicker?: PlacePicker
  reverseGeocoder?: (latitude: number, longitude: number) => Promise<{ address_component: { city: string } }>
  cache?: { size(): Promise<number>; clear(): Promise<void> }
  /** Hands a downloaded new version to the system's installer, which checks who signed it. */
  installUpdate?: (path: string) => Promise<void>
}

const present = perRun((): Vendors => ({ ...browser }))

/** Start-up hands over what this phone has; undefined takes a service away. */
export function useVendors(given: Partial<Vendors>) {
  Object.assign(present, given)
}

export const vendors = (): Readonly<Vendors> => present
