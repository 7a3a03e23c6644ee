/*
 * Tests signing in by code and by password, on the current form and on the two earlier pages. The
 * tests fill in the fields, tap, and compare what the app shows with what the simulated server
 * recorded, such as sessions and users. Several concern timing: a double tap, or an answer that
 * arrives after the user has left. In those, an extra captcha request serves as a marker for the
 * order in which answers come.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { getajcaptcha } from '@/api/signIn'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, createServer, openApp } from '../../../test/app'

const path = '/pages/normalLogin/normalLogin'
const button = (name: string) => page.getByRole('button', { name })
const phone = page.getByRole('textbox', { name: '请输入手机号码' })
/** At once, so that the answer can't be quicker. */
const tap = (name: string) => (button(name).element() as HTMLElement).click()
const code = page.getByRole('textbox', { name: '请输入验证码' })

test('a new phone number signs in by code, agrees on the way, and chooses its interests', async () => {
  // A referrer's id is already stored before the sign-in, as if the user had come by an
  // invitation.
  const { server } = await openApp({ path: `${path}?loaginPage=login`, stored: { bindSpreadUid: 2 } })
  await phone.fill('12912345678')
  await button('获取验证码').click()
  await expect.element(page.getByText('请输入正确的手机号码')).toBeVisible()

  await phone.fill('13912345678')
  await button('获取验证码').click()
  await expect.element(page.getByText('验证码已发送')).toBeVisible()
  await code.fill('123456')
  await button('立即登录').click()
  await button('不同意').click()
  // The code was right, but refusing the terms must not create an account.
  expect(server.control.world.findUser('13912345678')).toBeUndefined()
  await button('立即登录').click()
  await page.getByRole('dialog').getByRole('link', { name: '《Veltora隐私政策》' }).click()
  await expect.element(page.getByRole('heading', { name: 'Veltora隐私政策' })).toBeVisible()
  // Reading the policy must not lose the question: after going back, the same dialog can still be
  // agreed to.
  back()
  await button('同意并登录').click()

  await arriveAt('pageMine/setting/interest/index')
  expect(topPage()!.query).toEqual({ type: '1', loaginPage: 'login' })
  expect(pageStack()).toHaveLength(2)
  expect(useStore().userInfo.phone).toBe('13912345678')
  const uid = useStore().userInfo.uid!
  // Polled, because the referrer may be recorded after the next page has appeared. The stored id
  // is then emptied, so it isn't left for a later sign-in.
  await expect.poll(() => server.control.world.people.get(uid)!.spread_uid).toBe(2)
  await expect.poll(() => $getStorage('bindSpreadUid')).toBe('')
})

test('the forms share the phone number, and a second tap signs in only once', async () => {
  const { server } = await openApp({ path: '/pageMine/userAgree/index', platform: 'ios' })
  // Type 2 opens the form for passwords. The page below is where the sign-in must return.
  await open(path, { type: 2 })
  await phone.fill('13800000001')
  await page.getByPlaceholder('请输入6位以上的密码').fill('veltora123')
  await button('手机验证码登录').click()
  // The number typed in one form must still be there after switching to the other.
  await expect.element(phone).toHaveValue('13800000001')
  await button('密码登录').click()

  tap('注册/登录')
  // With another request between them, the second would reach the server.
  void getajcaptcha({ captchaType: 'blockPuzzle' })
  tap('注册/登录')
  await arriveAt('pageMine/userAgree/index')
  expect(pageStack()).toHaveLength(2)
  // Counts sessions on the server, which shows that the second tap started none; the page alone
  // wouldn't reveal it.
  expect(server.control.world.sessions.size).toBe(1)
  expect(useStore().userInfo.uid).toBe(1)
})

test('an answer that comes after the user has left changes nothing', async () => {
  const { server } = await openApp({ path: `${path}?type=2`, platform: 'ios' })
  // Delays only the captcha's answer, so awaiting that request below outlasts the answer to the
  // sign-in.
  server.control.fail({ path: '/api/ajcaptcha', delay: 100 })
  await phone.fill('13800000001')
  await page.getByPlaceholder('请输入6位以上的密码').fill('veltora123')
  tap('注册/登录')
  back()
  void open('/pageMine/userAgree/index')
  // Comes later than the answer to the sign-in.
  await getajcaptcha({ captchaType: 'blockPuzzle' })
  // The server did accept the sign-in, so the empty token below proves that the app dropped the
  // answer and not that the request failed.
  expect(server.control.world.sessions.size).toBe(1)
  await arriveAt('pageMine/userAgree/index')
  expect($getStorage('token')).toBe('')
})

test('an answer without the user’s record says that the sign-in failed', async () => {
  const server = createServer()
  // Taken before the replacement, which passes all other requests on to it; reading server.fetch
  // inside would call the replacement itself without end.
  const { fetch } = server
  // Reports success and brings a token, but no user. The body of a Response can be read only once,
  // so this answer serves a single sign-in.
  const answer = Response.json({ status: 200, message: '登录成功', data: { token: 'abc' } })
  server.fetch = async (request) => (request.url.endsWith('/api/auth/login') ? answer : fetch(request))
  await openApp({ path: `${path}?type=2`, platform: 'ios', server })
  await phone.fill('13800000001')
  await page.getByPlaceholder('请输入6位以上的密码').fill('veltora123')
  await button('注册/登录').click()
  await expect.element(page.getByText('登录失败，请重试')).toBeVisible()
  expect($getStorage('token')).toBe('')
})

test('a sign-in as somebody else ends the connection of the first', async () => {
  await openApp({ user: 2, path: `${path}?type=2`, platform: 'ios' })
  // Kept in a variable, since the store may hold another connection after the second sign-in.
  const former = useStore().socket!
  // Waits until it is open; otherwise the last check would pass for a connection that never came
  // about.
  await expect.poll(() => former.connectStatus).toBe('open')
  await phone.fill('13800000001')
  await page.getByPlaceholder('请输入6位以上的密码').fill('veltora123')
  await button('注册/登录').click()
  await arriveAt('pages/index/index')
  expect(useStore().userInfo.uid).toBe(1)
  expect(former.connectStatus).not.toBe('open')
})

test('the earlier pages go back to each other, and one sign-in leaves both', async () => {
  await openApp({ path: '/pages/pwdlogin/index' })
  await button('手机验证码登录').click()
  await arriveAt('pages/codelogin/index')
  await button('密码登录').click()
  // Going to the password form returns to the page already below instead of adding another, so the
  // stack shrinks to two.
  await expect.poll(() => pageStack().length).toBe(2)
  await button('手机验证码登录').click()
  await arriveAt('pages/codelogin/index')
  await phone.fill('13800000002')
  await button('获取验证码').click()
  await expect.element(page.getByText('验证码已发送')).toBeVisible()
  await code.fill('123456')
  await button('立即登录').click()
  await button('同意并登录').click()
  await arriveAt('pages/index/index')
  expect(useStore().userInfo.uid).toBe(2)
})
