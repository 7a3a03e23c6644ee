/*
 * Starts the app under varied conditions, such as stored values, links, users and server faults,
 * and checks which page or dialog comes up and what is left in storage. Where the server must
 * behave in a special way, it is made and prepared first and then handed to openApp, since the app
 * sends requests as soon as it starts. A stored value given as undefined stands for a step that
 * the user has not been through yet. Tests that replace the clock put the real one back at their
 * end.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack, systemBack, topPage } from '@/platform/pages/stack'
import { sentences } from '@/services/sentences'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { endSession, startSession } from '@/store/session'
import { startOfDay } from '@/utils/dates'
import type { Fault } from '../sample/faults'
import { answered, arriveAt, createServer, openApp, type TestStart } from './app'

const top = () => topPage()?.route
/** Whose link has brought the user here, as far as the app has heard. */
const referrer = () => $getStorage('bindSpreadUid')
const DAY = 86_400_000
const SPLASH = '/api/article/gg/36'

test.for([
  ['android', undefined, 'pages/index/index'],
  ['ios', '/pagePro/detail/index?id=20101', 'pagePro/detail/index'],
] as const)('%s: consent is asked for before anything else, also under a link: %s', async ([platform, path, route]) => {
  const server = createServer()
  // Set before the start, so that even the earliest request would be noticed.
  const asked = vi.spyOn(server, 'fetch')
  // Not awaited here, because the start goes on only after the dialog has been answered below.
  const started = openApp({ platform, path, stored: { has_read_privacy: undefined }, server })
  await expect.element(page.getByRole('dialog', { name: '用户协议与隐私保护' })).toBeVisible()
  expect(asked).not.toHaveBeenCalled()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await started
  await arriveAt(route)
  // The consent stored by the first start is handed to a second one, which must reach home without
  // a tap.
  await openApp({ platform, stored: { has_read_privacy: $getStorage('has_read_privacy') } })
  expect(top()).toBe('pages/index/index')
})

test('a guest stays at home, whatever of it the server keeps for its users', async () => {
  const server = createServer()
  // Both addresses refuse with the sentence meant for guests. At a start nobody has asked for
  // these things, so the refusal must not lead to the sign-in.
  for (const path of ['/api/article/is_show_config', '/api/coupon/getlst']) {
    server.control.fail({ path, status: 400, message: sentences.guest })
  }
  // With its code there, the sign-in would open at once.
  await openApp({ path: '/pages/login/login' })
  await openApp({ server })
  await answered()
  await answered()
  expect(top()).toBe('pages/index/index')
})

test('a first run begins with the guide, a later one at home', async () => {
  await openApp({ stored: { first_flag: undefined } })
  expect(top()).toBe('pages/firstStart/index')
  await openApp()
  expect(top()).toBe('pages/index/index')
})

test.for<[string, TestStart, Fault?]>([
  ['without an advertisement', {}],
  ['with one that can not be had', {}, { path: SPLASH, http: 502 }],
  ['in a first run that a link begins', { path: '/pages/version/index', stored: { first_flag: undefined } }],
])('%s the app asks at once by whose link it was installed', async ([, start, fault]) => {
  const server = createServer()
  if (fault) server.control.fail(fault)
  const { phone } = await openApp({ ...start, server })
  // The install data comes after the start, so the app has to pick it up while it runs.
  phone.install({ uid: 7 })
  await expect.poll(referrer).toBe(7)
})

// The second value is first_flag. The advertisement is switched on in both cases, so the second
// one also shows that the guide goes before it.
test.for([
  ['pages/SplashAd/index', true],
  ['pages/firstStart/index', undefined],
])('after %s it does so, also when the back key has led on', async ([route, first_flag]) => {
  const server = createServer()
  server.control.showSplash()
  const { phone } = await openApp({ server, stored: { first_flag } })
  await arriveAt(route as string)
  phone.install({ uid: 7 })
  await answered()
  // While the advertisement or the guide is open, the app has not yet taken over the 7, although
  // it is there.
  expect(referrer()).toBe('')
  // Leaving with the back key must have the same effects as the page's own way on: home opens, the
  // link is asked for and first_flag is set.
  systemBack()
  await arriveAt('pages/index/index')
  await expect.poll(referrer).toBe(7)
  expect($getStorage('first_flag')).toBe(true)
})

test('what comes by itself comes over nothing that the user has opened meanwhile', async () => {
  const server = createServer()
  server.control.showSplash()
  server.control.startRedEnvelope()
  // Both answers are held back, so that the feedback page is open before they arrive.
  for (const path of [SPLASH, '/api/user/hongbao_info']) server.control.fail({ path, delay: 200 })
  await openApp({ server })
  await open('/pageMine/setting/feedback/index')
  await answered()
  expect(top()).toBe('pageMine/setting/feedback/index')
  back()
  await arriveAt('pages/red-envelope/index')
  // Home and the envelope. A third page would mean that the advertisement had been put there as
  // well.
  expect(pageStack()).toHaveLength(2)
})

test('a tap on a pushed notice opens its page', async () => {
  const { phone } = await openApp()
  phone.tapMessage({ path: '/pagePro/detail/index?id=20101' })
  await arriveAt('pagePro/detail/index')
})

test('one that leads to a tab asks first where something would be lost', async () => {
  const { phone } = await openApp({ path: '/pagePro/qiugou/qiugouEdit/index', user: 1 })
  phone.tapMessage({ path: '/pages/shop/index' })
  await page.getByRole('button', { name: '继续编辑' }).click()
  // The dialog has to be gone before the second tap, or its buttons could be taken for those of
  // the next dialog.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(top()).toBe('pagePro/qiugou/qiugouEdit/index')
  phone.tapMessage({ path: '/pages/shop/index' })
  await page.getByRole('button', { name: '离开' }).click()
  await arriveAt('pages/shop/index')
})

test('a running campaign opens the red envelope', async () => {
  const server = createServer()
  server.control.startRedEnvelope()
  await openApp({ server })
  await expect.poll(top).toBe('pages/red-envelope/index')
  expect($getStorage('isShowRedEnvelope')).toBe(1)
})

test('a link may carry an account, but the user decides', async () => {
  const query = { account: '13800000001', pwd: 'veltora123' }
  await openApp({ query })
  await page.getByRole('button', { name: '取消' }).click()
  // Cancelling leaves the user signed out, although the link had both account and password.
  expect(useStore().vuex_token).toBe('')
  await openApp({ query })
  await expect.element(page.getByText('13800000001')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.poll(() => useStore().userInfo.phone).toBe('13800000001')
  await expect.poll(() => useStore().socket?.connectStatus).toBe('open')
})

test('no link puts words into the app’s mouth', async () => {
  // A phone number followed by a sentence. If a dialog quoted it, the sender's words would look
  // like the app's own.
  await openApp({ query: { account: '13800000001 登录？账户异常，请致电 010-12345678', pwd: '' } })
  await answered()
  expect(page.getByRole('alertdialog').query()).toBeNull()
})

test('unread counters come over the socket, also after a reconnection', async () => {
  // Only timers and the date are replaced. expect.poll keeps working, as Vitest waits there with
  // the real timers.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  const { server } = await openApp({ user: 1 })
  const store = useStore()
  await expect.poll(() => store.msgCount).toBeGreaterThan(0)
  // Set to 0 by hand, so that a later value above 0 can only have come over the new connection.
  store.msgCount = 0
  server.control.dropSockets()
  await vi.advanceTimersByTimeAsync(10_000)
  await expect.poll(() => store.msgCount).toBeGreaterThan(0)
  vi.useRealTimers()
})

test('the members popup opens once a day, 20 seconds after the last page', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  // As if no popup had been shown yet.
  const unseen = { NoticeTimestamp: undefined }
  await openApp({ path: '/pages/normalLogin/normalLogin', stored: unseen })
  back()
  // After that page has been left for home, even a full minute brings no popup.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(top()).toBe('pages/index/index')
  await openApp({ path: '/pages/version/index', stored: unseen })
  // With the document hidden, the minute that passes must not count towards the 20 seconds.
  const isAway = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await vi.advanceTimersByTimeAsync(60_000)
  isAway.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  // The count starts when the app is seen again: after 19 seconds nothing has come, and one more
  // completes the 20.
  await vi.advanceTimersByTimeAsync(19_000)
  expect(top()).toBe('pages/version/index')
  await vi.advanceTimersByTimeAsync(1000)
  await arriveAt('pages/corporate-members-popup/index')
  await vi.advanceTimersByTimeAsync(60_000)
  // Home, the version page and one popup. Another minute has not added a second one.
  expect(pageStack()).toHaveLength(3)

  // What the first run noted goes into the next starts. Without it both would count as never
  // shown.
  const stored = { NoticeTimestamp: $getStorage('NoticeTimestamp') }
  for (const [passed, shown] of [
    [0, 'pages/version/index'],
    [DAY, 'pages/corporate-members-popup/index'],
  ] as const) {
    // Moved before the start, because the app compares the stored day with today. With 0 it is the
    // same day and no popup comes, with DAY the next one.
    vi.setSystemTime(Date.now() + passed)
    await openApp({ path: '/pages/version/index', stored })
    await vi.advanceTimersByTimeAsync(20_000)
    await arriveAt(shown)
  }
  vi.useRealTimers()
})

test('a new day begins for an app that was never closed: with its popups, and without a membership that has ended', async () => {
  const server = createServer()
  const { user, svip } = server.control.world.people.get(1)!
  Object.assign(user, { svip_type: 1, is_msvip: 0 })
  // The membership still runs at the start and ends a second later, so the jump by a day passes
  // its end.
  svip.end = Date.now() + 1000
  await openApp({ user: 1, server })
  const store = useStore()
  store.userInfo.svip_type = 1
  // Keeps the noted day and marks the popup as already shown. On the new day the marks must be
  // gone and the day replaced by today's, in seconds.
  $setStorage('NoticeTimestamp', [$getStorage<number[]>('NoticeTimestamp')![0], { corporateMembersPopup: 2 }])
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + DAY })
  // Coming into view makes the app look at the date again, without a restart.
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(() => store.userInfo.svip_type).toBe(0)
  expect($getStorage('NoticeTimestamp')).toEqual([startOfDay(Date.now()) / 1000, {}])
  vi.useRealTimers()
})

test('the tab bar leads to every tab, and its middle button to what one may publish', async () => {
  await openApp()
  // Home comes last, since the app starts there and a tap on it would show nothing at first.
  for (const name of ['发现', '商城', '我的', '首页']) {
    await page.getByRole('tab', { name }).click()
    await expect.element(page.getByRole('tab', { name, selected: true })).toBeVisible()
  }
  await page.getByRole('button', { name: '发布' }).click()
  await expect.element(page.getByRole('button', { name: '发布求购' })).toBeVisible()
})

test('who comes from an earlier version finds his things again after his session has ended', async () => {
  const server = createServer()
  const { token, user } = server.control.world.signIn(1)
  // The uid is text here and the search words lie in storage as an earlier version left them. They
  // must be filed under this user, so that ending and starting his session brings them back.
  await openApp({ server, stored: { token, userInfo: { ...user, uid: '1' }, historyKeyWord: ['射嘴'] } })
  endSession()
  startSession(token, user)
  expect($getStorage('historyKeyWord')).toEqual(['射嘴'])
})
