/*
 * Tests the sample server in process, through the same fetch and openSocket that the app's
 * requests take. Each test builds its own server, so no session, captcha or payment carries over.
 * What a user can't cause, such as an ended session, comes about through server.control. The
 * statuses compared are those in the JSON reply, not those of HTTP.
 */
import { expect, test, vi } from 'vitest'
import { pages } from '@/config/pages'
import { parsePath } from '@/platform/pages/paths'
import { createServer } from './server'
import { ads } from './world/ads'
import { menu } from './world/content'

/**
 * All calls share one headers object, so signIn changes the token for the calls after it. A call
 * without a body is a GET, one with a body a POST.
 */
function visitor() {
  const server = createServer()
  const headers = { 'X-Token': '' }
  const call = async (path: string, body?: unknown) => {
    const init = body === undefined ? { headers } : { headers, method: 'POST', body: JSON.stringify(body) }
    return (await server.fetch(new Request(`http://sample${path}`, init))).json()
  }
  const signIn = (uid: number) => {
    headers['X-Token'] = server.control.world.signIn(uid).token
  }
  return { server, call, signIn }
}

test('every link of the ads and the icon menu leads to a page', () => {
  const inApp = [...ads.values()].flat().filter(({ type }) => type === 1)
  const links = [...inApp.map(({ target_link }) => target_link), ...menu.map(({ url }) => url)]
  // "#" is exempt as a link without a page. Comparing the list itself with an empty one makes a
  // failure print the dead links.
  const dead = links.filter((link) => link !== '#' && !pages.some(({ path }) => path === `/${parsePath(link).route}`))
  expect(dead).toEqual([])
})

test('a captcha pays for one text message', async () => {
  const { call } = visitor()
  const { token, point } = (await call('/api/ajcaptcha')).data
  const order = { phone: '13912345678', type: 'login', captchaVerification: `${token}---${JSON.stringify(point)}` }
  expect((await call('/api/auth/verify', order)).status).toBe(200)
  // The first request used up the captcha. This one is refused before it touches the codes, so the
  // code already sent still holds below.
  expect((await call('/api/auth/verify', order)).status).toBe(400)
  const { data } = await call('/api/auth/smsLogin', { phone: order.phone, sms_code: '123456' })
  expect(data.user).toMatchObject({ phone: order.phone, cate_ids: '' })
})

test('one tap signs in only the phone that was vouched for', async () => {
  const { call } = visitor()
  const signIn = async () => (await call('/api/auth/onekeylogin', { phone: '13800000002' })).status
  expect(await signIn()).toBe(400)
  await call('/api/common/onekeyphone?accessToken=one-click:13800000002')
  expect(await signIn()).toBe(200)
  // The sign-in before this one consumed the vouching.
  expect(await signIn()).toBe(400)
})

test('guests are asked to sign in, and an ended session is told so', async () => {
  const { server, call, signIn } = visitor()
  expect(await call('/api/user')).toMatchObject({ status: 400, message: '请您登录后进行操作' })
  signIn(1)
  expect((await call('/api/user')).data.nickname).toBe('王建国')
  server.control.endSession(1)
  // The old token is still sent but matches no session, which sets it apart from a guest's empty
  // token and gives 40000 instead of 400.
  expect((await call('/api/user')).status).toBe(40000)
})

test('the red envelope is paid into the wallet once', async () => {
  const { server, call, signIn } = visitor()
  signIn(1)
  server.control.startRedEnvelope('8.88')
  expect((await call('/api/user/hongbao_info')).data.hongbao).toBeUndefined()
  expect((await call('/api/user/get_hongbao')).data.hongbao).toBe('8.88')
  expect((await call('/api/user/get_hongbao')).status).toBe(400)
  // The balance was 8650.50 before the 8.88; a second payment would make it 8668.26.
  expect((await call('/api/user')).data.now_money).toBe('8659.38')
})

test('a message that nobody can read leaves the connection as it was', () => {
  const { server } = visitor()
  // Silences the error that the test provokes and lets it be counted.
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {})
  const heard: string[] = []
  const { token } = server.control.world.signIn(1)
  const link = server.openSocket(`/?type=user&token=${token}`, { send: (text) => heard.push(text), close() {} })
  // The parse error is no Refusal, so it is logged and nothing is sent. That is why heard holds a
  // single answer at the end.
  link.receive('no JSON')
  expect(complain).toHaveBeenCalledOnce()
  link.receive('{"type":"system_kefu_count"}')
  expect(heard).toEqual(['{"type":"system_kefu_count","data":{"count":2}}'])
})
