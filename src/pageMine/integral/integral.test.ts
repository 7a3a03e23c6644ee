import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open, pageStack } from '@/platform/pages/stack'
import { createServer } from '../../../sample/server'
import { arriveAt, openApp } from '../../../test/app'

afterEach(() => void vi.useRealTimers())

const STORE = 2
const button = (name: string) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name, exact: true })

test('a day counts once, however fast one taps', async () => {
  const { server } = await openApp({ path: '/pageMine/integral/integralSignIn/index', user: STORE })
  const { user, pointBills } = server.control.world.people.get(STORE)!
  const [before, lines] = [user.integral, pointBills.length]
  await button('立即签到').dblClick()
  await expect.element(page.getByText('签到成功')).toBeVisible()
  await button('收下了').click()
  await expect.element(button('已签到')).toBeDisabled()
  await expect.element(page.getByRole('img', { name: '16天' })).toHaveTextContent('0016')
  expect(pointBills).toHaveLength(lines + 1)
  expect(user.integral).toBe(before + Number(pointBills[0]!.number))
})

test('who is on the page at midnight can sign in for the new day', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  vi.setSystemTime(Date.parse('2027-03-10T23:59:30+08:00'))
  // On the server the day begins a little later than on the phone.
  const server = createServer({ now: () => Date.now() - 800 })
  await openApp({ path: '/pageMine/integral/integralSignIn/index', user: STORE, server })
  await button('立即签到').click()
  await button('收下了').click()
  await expect.element(button('已签到')).toBeDisabled()
  vi.advanceTimersByTime(Date.parse('2027-03-11T00:00:00+08:00') - Date.now())
  await expect.element(button('立即签到')).toBeEnabled()
})

test('a sign-in whose answer fails shows what has become of it', async () => {
  const { server } = await openApp({ path: '/pageMine/integral/integralSignIn/index', user: STORE })
  server.control.fail({ path: '/api/user/sign/create', times: 1, status: 400, message: '今天已经签到过了' })
  await button('立即签到').click()
  await expect.element(page.getByText('今天已经签到过了')).toBeVisible()
  await expect.element(button('立即签到')).toBeEnabled()
})

test('points raise a product once, and every open page shows it', async () => {
  const { server } = await openApp({ path: '/pageMine/integral/integralCenter/index?tabIndex=1', user: STORE })
  const { user } = server.control.world.people.get(STORE)!
  const before = user.integral
  await button('我要提高排名').click()
  await page.getByRole('button', { name: '商品编号：20803' }).click()
  await button('下一步').click()

  const points = page.getByRole('textbox', { name: '首页列表的积分' })
  await points.fill('01500')
  await expect.element(points).toHaveValue('1500')
  await expect.element(page.getByText('名以内')).toHaveTextContent('预估排位：1名以内')
  await button('确定').dblClick()
  await arriveAt('pageMine/integral/integralUse/index')
  await expect.element(page.getByRole('button', { name: '商品编号：20803' })).toHaveAttribute('aria-pressed', 'false')
  expect(user.integral).toBe(before - 1500)

  await page.getByRole('button', { name: '关闭' }).or(button('返回')).last().click()
  await arriveAt('pageMine/integral/integralCenter/index')
  await expect.element(page.getByText('1740')).toBeVisible()
  await tab('花费明细').click()
  await expect.element(page.getByText('-1500')).toBeVisible()
})

test.for<[type: string, route: string]>([
  ['', 'pageMine/integral/integralCenter/index'],
  ['integral', 'pages/version/index'],
])('bought points arrive once, and with the type "%s" lead to %s', async ([type, route]) => {
  const { server, phone } = await openApp({ path: '/pages/version/index', user: 1 })
  phone.answers.payment = 'confirm'
  const { user } = server.control.world.people.get(1)!
  const before = user.integral
  await open('/pageMine/integral/integralCenter/index', { tabIndex: 2, type })
  await button('50 元 500积分').click()
  await button('立即充值').dblClick()
  await expect.element(page.getByText('您正在为账号充值500积分')).toBeVisible()
  await button('立即付款').dblClick()
  await arriveAt(route)
  expect(user.integral).toBe(before + 500)
  expect(pageStack().map(({ route }) => route)).not.toContain('pageMine/integral/integralCashier/index')
  if (!type) await expect.element(page.getByText(String(before + 500))).toBeVisible()
})
