/*
 * Follows what signing in, signing out and expiry do to the page stack, the stored things and
 * answers still under way. The expiry tests end a session, put the sign-in page on top, perhaps
 * begin another session, and then go `back`, which shows whether the pages below were kept. The
 * outcome depends on who signs in: the same user goes on, anybody else lands at home. Store and
 * storage outlast a session, so the later steps of a test build on what its earlier ones left
 * there.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack, relaunch, switchTab, topPage } from '@/platform/pages/stack'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { dropOldThings } from '@/store/belongings'
import { bindReferrer, endSession, followUser, startSession } from '@/store/session'
import { answered, arriveAt, openApp, restartApp } from './app'

const routes = () => pageStack().map(({ route }) => route)
const home = 'pages/index/index'
const product = 'pagePro/detail/index'
const signIn = 'pages/normalLogin/normalLogin'

type Server = Awaited<ReturnType<typeof openApp>>['server']
/**
 * Signs in without the form: the sample world issues the token and the user, and `startSession`
 * takes both. The page stack keeps its sign-in page, so callers go `back` themselves.
 */
function signInAs(server: Server, uid: number) {
  const { token, user } = server.control.world.signIn(uid)
  startSession(token, user)
}

/** A session that ended while a page showed, with the sign-in over it. */
async function expire() {
  const { server } = await openApp({ user: 1 })
  await open('/pages/version/index')
  const seen = topPage()!
  endSession()
  await open('/pages/normalLogin/normalLogin')
  return { server, seen }
}

test('the same user goes on where the session expired', async () => {
  const { server, seen } = await expire()
  signInAs(server, 1)
  back()
  // The very same page object: the page was kept, not opened anew.
  expect(topPage()).toBe(seen)
})

test('after a restart too, but not below what somebody else opens', async () => {
  const app = await openApp({ user: 1 })
  await open('/pagePro/qiugou/qiugouEdit/index')
  // A locator looks its element up at each use, so it also finds the field that is drawn after the
  // restart.
  const field = page.getByRole('textbox').first()
  await field.fill('PP 颗粒')
  endSession()
  await open('/pages/normalLogin/normalLogin')
  const restarted = await restartApp(app)
  signInAs(restarted.server, 1)
  back()
  await expect.element(field).toHaveValue('PP 颗粒')

  endSession()
  await open('/pages/normalLogin/normalLogin')
  // With a restart between the two sessions, the stored pages are put to the test and not only
  // those in memory.
  const { server, tab } = await restartApp(restarted)
  signInAs(server, 2)
  back()
  expect(routes()).toEqual([home])
  // Leaving the stack is not enough: what the first user typed must be gone from the stored pages
  // as well.
  expect(tab.getItem('pages')).not.toContain('PP 颗粒')
})

test('to anybody else the pages of an expired session never show again', async () => {
  const { server } = await expire()
  signInAs(server, 2)
  back()
  expect(routes()).toEqual([home])

  // Here nobody signs in at all, and going back must not uncover the old page either.
  await expire()
  back()
  expect(routes()).toEqual([home])

  // A payment leads to the orders, with no tab below them.
  await openApp({ user: 1 })
  // The order page now stands alone, so home is expected below although it is not in the stack.
  await relaunch('/pagePro/order/index')
  endSession()
  await open('/pages/normalLogin/normalLogin')
  back()
  expect(routes()).toEqual([home])
})

test('a guest who signs in goes on with the page, and the connection stands', async () => {
  const { server } = await openApp()
  await open('/pagePro/detail/index', { id: 101 })
  const seen = topPage()!
  await open('/pages/normalLogin/normalLogin')
  signInAs(server, 1)
  expect(routes()).toEqual([home, product, signIn])
  back()
  expect(topPage()).toBe(seen)
  await expect.poll(() => useStore().socket?.connectStatus).toBe('open')
})

test('where all is personal, a guest is offered to sign in, and finds it there afterwards', async () => {
  const { server } = await openApp({ path: '/pageMine/invoice/invoice' })
  await arriveAt('pages/login/login')
  back()
  await page.getByRole('button', { name: '去登录' }).click()
  await arriveAt('pages/login/login')
  signInAs(server, 1)
  back()
  await expect.element(page.getByText('上海建国塑料制品有限公司')).toBeVisible()
})

test('a reply that the session is over ends it whole, without a word', async () => {
  const { server } = await openApp({ user: 1 })
  await switchTab('/pages/mine/index')
  await expect.element(page.getByText(useStore().userInfo.nickname!)).toBeVisible()
  // Held on to before the session ends, since the store's own reference is null afterwards.
  const { socket } = useStore()
  // Refuses a single request, so that the ones after it are answered as usual.
  server.control.fail({ path: '/api/order/number', status: 401, times: 1 })
  await open('/pages/version/index')
  back()
  await expect.element(page.getByText('新人注册/登录')).toBeVisible()
  expect(useStore()).toMatchObject({ vuex_token: '', userInfo: {}, socket: null })
  expect(socket!.connectStatus).toBe('closed')
})

test('a late answer to an ended session changes nothing any more', async () => {
  const { server } = await openApp({ user: 1 })
  const store = useStore()
  // Lets the requests of the opening finish before the delays are set.
  await answered()
  for (const path of ['/api/user/cart/count', '/api/store/product/']) server.control.fail({ path, delay: 200 })
  store.exhibitorPushStatus = ''
  // Both calls start while user 1 is signed in; their answers come after `endSession`.
  const late = [store.cartnumber(), store.exhibitorPush()]
  // Obtained during the session too: the function it returns must do nothing once that session is
  // over.
  const patchUser = followUser()
  endSession()
  await Promise.all(late)
  patchUser({ nickname: '王建国' })
  expect(store).toMatchObject({ number: '', exhibitorPushArr: '', userInfo: {} })
  expect(store.userInfo.nickname).toBeUndefined()
})

test('who shared a link is bound to the user of now, and does not wait for another', async () => {
  const { server } = await openApp({ user: 1 })
  bindReferrer(2)
  // Empty at once: with a user signed in, the referrer is not kept for whoever signs in next.
  expect($getStorage('bindSpreadUid')).toBe('')
  await expect.poll(() => server.control.world.people.get(1)!.spread_uid).toBe(2)
})

test('a link with an account says who is signed out for whom, and leads home', async () => {
  const query = { account: '13800000001', pwd: 'veltora123' }
  await openApp({ user: 2, path: '/pageMine/money/moneyPay/index', query })
  await expect.element(page.getByText('当前账号 13800000002 将退出，并使用账号 13800000001 登录')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await arriveAt(home)
  expect(routes()).toEqual([home])
  // The account in the link has replaced user 2, who opened it.
  expect(useStore().userInfo.uid).toBe(1)
})

test('what belongs to a user goes with him, and only he finds it again', async () => {
  const { server } = await openApp({ user: 1, stored: { historyKeyWord: ['注塑机'], bindSpreadUid: 5 } })
  const found = () => [$getStorage('historyKeyWord'), $getStorage('bindSpreadUid')]
  endSession()
  // `first_flag` outlives the session, while the other three read as empty strings.
  expect([...found(), $getStorage('pageIndex'), $getStorage('first_flag')]).toEqual(['', '', '', true])
  signInAs(server, 1)
  expect($getStorage('historyKeyWord')).toEqual(['注塑机'])

  // What he has written as a guest meanwhile is the newer one.
  $setStorage('draft', { title: 'PE' })
  endSession()
  $setStorage('draft', { title: 'ABS' })
  signInAs(server, 1)
  // The PE draft was put aside when the session ended; ABS, written after that, wins over it.
  expect($getStorage('draft')).toEqual({ title: 'ABS' })

  endSession()
  $setStorage('draft', { title: 'PP' })
  signInAs(server, 2)
  // User 2 takes over the guest's PP, but neither the keywords nor the ABS draft of user 1.
  expect([...found(), $getStorage('draft')]).toEqual(['', '', { title: 'PP' }])
  endSession()
  signInAs(server, 1)
  // Another user's session came in between, so user 1 finds nothing of his any more.
  expect([...found(), $getStorage('draft')]).toEqual(['', '', ''])
})

test('what a user has left waits for him for a month, without what the tabs showed him', async () => {
  const { server } = await openApp({ user: 1, stored: { historyKeyWord: ['注塑机'], pageFind: { defaultList: [] } } })
  endSession()
  const left = () => JSON.stringify($getStorage('formerUser'))
  expect(left()).toContain('注塑机')
  expect(left()).not.toContain('pageFind')
  // Kept before the spy replaces it: a mock that called `Date.now` would call itself without end.
  const { now } = Date
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now() + 31 * 24 * 3600_000)
  onTestFinished(() => clock.mockRestore())
  dropOldThings()
  // An entry that is gone reads as an empty string, which JSON writes as two quotes.
  expect(left()).toBe('""')
  signInAs(server, 1)
  expect($getStorage('historyKeyWord')).toBe('')
})
