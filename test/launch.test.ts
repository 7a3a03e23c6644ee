import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, pageStack, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, createServer, openApp } from './app'

const top = () => topPage()?.route

test.for([
  ['android', undefined, 'pages/index/index'],
  ['ios', '/pagePro/detail/index?id=20101', 'pagePro/detail/index'],
] as const)('%s: consent is asked for before anything else, also under a link: %s', async ([platform, path, route]) => {
  const server = createServer()
  const asked = vi.spyOn(server, 'fetch')
  const started = openApp({ platform, path, stored: { has_read_privacy: undefined }, server })
  await expect.element(page.getByRole('dialog', { name: '用户协议与隐私保护' })).toBeVisible()
  expect(asked).not.toHaveBeenCalled()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await started
  await arriveAt(route)
  await openApp({ platform, stored: { has_read_privacy: $getStorage('has_read_privacy') } })
  expect(top()).toBe('pages/index/index')
})

test('an advertisement shows at the start, and holds attribution back', async () => {
  const server = createServer()
  server.control.showSplash()
  await openApp({ server })
  await expect.poll(top).toBe('pages/SplashAd/index')
  expect(useStore().XinstallStatus).toBe('')
  expect($getStorage('SplashAd')).toMatchObject({ gg_id: expect.any(Number) })
})

test('a first run begins with the guide, a later one at home', async () => {
  await openApp({ stored: { first_flag: undefined } })
  expect(top()).toBe('pages/firstStart/index')
  await openApp()
  expect(top()).toBe('pages/index/index')
})

test('without one, attribution starts at once', async () => {
  await openApp()
  await expect.poll(() => useStore().XinstallStatus).toBe('success')
})

test('a tap on a pushed notice opens its page', async () => {
  const { phone } = await openApp()
  phone.tapMessage({ path: '/pagePro/detail/index?id=20101' })
  await arriveAt('pagePro/detail/index')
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
  expect(useStore().vuex_token).toBe('')
  await openApp({ query })
  await expect.element(page.getByText('13800000001')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.poll(() => useStore().userInfo.phone).toBe('13800000001')
  await expect.poll(() => useStore().socket?.connectStatus).toBe('open')
})

test('unread counters come over the socket, also after a reconnection', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  const { server } = await openApp({ user: 1 })
  const store = useStore()
  await expect.poll(() => store.msgCount).toBeGreaterThan(0)
  store.msgCount = 0
  server.control.dropSockets()
  await vi.advanceTimersByTimeAsync(5000)
  await expect.poll(() => store.msgCount).toBeGreaterThan(0)
  vi.useRealTimers()
})

test('the members popup opens once a day, 20 seconds after the last page', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  await openApp({ path: '/pages/normalLogin/normalLogin' })
  back()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(top()).toBe('pages/index/index')
  await openApp({ path: '/pages/version/index' })
  const isAway = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await vi.advanceTimersByTimeAsync(60_000)
  isAway.mockRestore()
  await vi.advanceTimersByTimeAsync(19_000)
  expect(top()).toBe('pages/version/index')
  await vi.advanceTimersByTimeAsync(1000)
  await arriveAt('pages/corporate-members-popup/index')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(pageStack()).toHaveLength(3)
  vi.useRealTimers()
})

test('the tab bar leads to every tab, and its middle button only counts', async () => {
  await openApp()
  const before = useStore().clickMidButton
  for (const name of ['发现', '商城', '我的', '首页']) {
    await page.getByRole('tab', { name }).click()
    await expect.element(page.getByRole('tab', { name, selected: true })).toBeVisible()
  }
  await page.getByRole('button', { name: '发布' }).click()
  expect(useStore().clickMidButton).toBe(before + 1)
})
