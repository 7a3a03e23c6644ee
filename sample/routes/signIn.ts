/*
 * Answers the sign-in requests, by text message, password, one tap or an outside account, and the
 * change of a password. A text message code takes three steps: a captcha, /api/auth/verify, then
 * the request that presents the code. One tap takes two, onekeyphone and then onekeylogin.
 * Captchas, codes and vouched phones live in this closure, apart for each server, while links to
 * outside accounts are kept in world.accounts.
 */
import type { Captcha, WeChatSignIn } from '../../src/api/records/user'
import { ok, refuse } from '../reply'
import type { Routes } from '../server'
import { register } from '../world/consequences'
import { isMobile } from '../world/people'
import { MINUTE } from '../world/time'

/** Every text message carries this code. */
export const CODE = '123456'
export const CODE_LIFE = 5 * MINUTE

/** The phone has one WeChat account, whatever code its owner's consent gives. */
export const WECHAT_USER = 'sample-wechat-user'

export default ((app, world) => {
  const captchas = new Map<string, string>()
  /** Until when the code that was sent to a phone holds, by phone and purpose. */
  const codes = new Map<string, number>()
  /** Phones that the number authentication has vouched for. */
  const vouched = new Set<string>()
  const { accounts } = world

  // A phone and purpose without an entry count as deadline 0, long past. The purpose is part of
  // the key, so a code sent for "login" doesn't hold for "change_pwd".
  const holds = (phone: string, purpose: string, code: string) =>
    code === CODE && (codes.get(`${phone} ${purpose}`) ?? 0) > world.now()
  // A phone that the world doesn't know is registered on the spot, so signing in by phone also
  // signs up.
  const userOf = (phone: string) => (world.findUser(phone) ?? register(world, phone)).user
  const signIn = (phone: string) => world.signIn(userOf(phone).uid)

  app.get('/api/ajcaptcha', (context) => {
    const captcha: Captcha = { token: crypto.randomUUID(), point: { x: Math.floor(Math.random() * 200), y: 5 } }
    // Kept as text because verify compares strings: the app must send back exactly
    // {"x":120,"y":5}, with the same key order and no spaces.
    captchas.set(captcha.token, JSON.stringify(captcha.point))
    return ok(context, captcha)
  })

  app.post('/api/auth/verify', async (context) => {
    const { phone = '', type, captchaVerification = '' } = await context.req.json<Record<string, string>>()
    const [token = '', point] = captchaVerification.split('---')
    // An unknown token yields undefined from the map, and so does a missing point; without the
    // first test the two would match.
    const solved = point !== undefined && captchas.get(token) === point
    // Deleted whether solved or not, so each captcha allows one attempt.
    captchas.delete(token)
    if (!solved) return refuse(context, '验证已失效，请重新获取')
    if (!isMobile(phone)) return refuse(context, '手机号码格式不正确')
    codes.set(`${phone} ${type}`, world.now() + CODE_LIFE)
    return ok(context, [], `验证码已发送，示例验证码 ${CODE}`)
  })

  app.post('/api/auth/smsLogin', async (context) => {
    const { phone = '', sms_code = '' } = await context.req.json<Record<string, string>>()
    if (!holds(phone, 'login', sms_code)) return refuse(context, '验证码错误或已过期')
    return ok(context, signIn(phone), '登录成功')
  })

  app.post('/api/auth/login', async (context) => {
    const { account, password } = await context.req.json<Record<string, string>>()
    const person = world.findUser(account)
    // An account without a password is refused first; otherwise a request that omits the password
    // would match it, undefined against undefined.
    if (!person?.password || person.password !== password) return refuse(context, '账号或密码错误')
    return ok(context, world.signIn(person.user.uid), '登录成功')
  })

  app.post('/api/user/change_pwd', async (context) => {
    const { phone = '', sms_code = '', pwd = '' } = await context.req.json<Record<string, string>>()
    if (!holds(phone, 'change_pwd', sms_code)) return refuse(context, '验证码错误或已过期')
    const person = world.findUser(phone)
    if (!person) return refuse(context, '该手机号尚未注册')
    person.password = pwd
    return ok(context, [], '修改成功')
  })

  app.get('/api/common/onekeyphone', (context) => {
    const [, phone] = context.req.query('accessToken')?.match(/^one-click:(1\d{10})$/) ?? []
    if (!phone) return refuse(context, '号码认证失败')
    vouched.add(phone)
    return ok(context, { phone })
  })

  app.post('/api/auth/onekeylogin', async (context) => {
    const { phone = '' } = await context.req.json<Record<string, string>>()
    // Set.delete reports whether the phone was there, so check and use are one step and a second
    // sign-in needs a new onekeyphone.
    if (!vouched.delete(phone)) return refuse(context, '请先认证本机号码')
    return ok(context, signIn(phone), '登录成功')
  })

  app.post('/api/auth/wxcodelogin', (context) => {
    const uid = accounts.get(WECHAT_USER)
    // Without a linked user the spread adds nothing, and the answer is is_bind 0 with no session.
    const answer: WeChatSignIn = { unionid: WECHAT_USER, is_bind: uid ? 1 : 0, ...(uid && world.signIn(uid)) }
    return ok(context, answer)
  })

  for (const [path, field] of [
    ['/api/auth/unionid', 'unionId'],
    ['/api/auth/qquser', 'open_id'],
  ] as const) {
    app.get(path, (context) => {
      const uid = accounts.get(context.req.query(field) ?? '')
      return uid ? ok(context, world.signIn(uid)) : refuse(context, '请绑定手机号')
    })
  }

  app.on('POST', ['/api/auth/wechatlogin', '/api/auth/qqlogin'], async (context) => {
    const { open_id = '', phone = '', sms_code = '' } = await context.req.json<Record<string, string>>()
    if (!open_id) return refuse(context, '授权已失效，请重新授权')
    if (!holds(phone, 'login', sms_code)) return refuse(context, '验证码错误或已过期')
    const user = userOf(phone)
    // From here on the routes above find the user by this id alone, without a phone or code.
    accounts.set(open_id, user.uid)
    if (open_id === WECHAT_USER) user.wechat_user_id = open_id
    return ok(context, world.signIn(user.uid), '绑定成功')
  })
}) satisfies Routes
