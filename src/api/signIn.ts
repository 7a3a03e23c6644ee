/*
 * Signs a user in by password, text message, the phone's own number, WeChat or QQ. Most ways end
 * in a SignedIn, whose token and user the caller has to keep, as nothing is stored here. A text
 * message takes three steps: getajcaptcha fetches a puzzle, checkcode sends its solution, and
 * getcode asks for the message with the proof of it.
 */
import { get, type Id, post } from '@/services/request'
import { taking } from './readers/fill'
import { readWeChat } from './readers/user'
import type { Captcha, PhoneBinding, SignedIn, WeChatSignIn } from './records/user'

// The captcha and code requests are async: their callers get a promise even for a refused repeat.

export const getajcaptcha = (data: { captchaType: 'blockPuzzle' }) => get<Captcha>('/api/ajcaptcha', data)
export const checkcode = async (data: Captcha) => post('/api/ajcheck', data)
export const getcode = async (
  data: Record<'captchaType' | 'phone' | 'type' | 'captchaVerification' | 'token', string>,
) => post('/api/auth/verify', data)
export const getcode2 = async (data: { phone: string; type: string }) => post('/api/auth/send_sms', data)
export const loginPwd = (data: { account: string; password?: string; isApp?: '1' }) =>
  post<SignedIn>('/api/auth/login', data)
export const authLogin = loginPwd
export const smsLogin = (data: { phone: string; sms_code: string; isApp?: '1' }) =>
  post<SignedIn>('/api/auth/smsLogin', data)
export const getphone = (data: { accessToken: string }) => get<{ phone: string }>('/api/common/onekeyphone', data)
export const onekeylogin = (data: { phone: string; isApp: '1' }) => post<SignedIn>('/api/auth/onekeylogin', data)
export const change_pwd = (data: Record<'phone' | 'sms_code' | 'pwd', string>) => post('/api/user/change_pwd', data)

// With WeChat or QQ
export const wxconfig = () => get('/api/common/wxconfig')
/**
 * Answers with a token and user for a bound account, and otherwise with the unionid that a binding
 * needs.
 */
export function wxcodelogin(data: { code: string; isApp: '1' }) {
  const reply = post<WeChatSignIn>('/api/auth/wxcodelogin', data)
  // A refused repeat gives no promise, and calling then on it would throw. The caller gets the
  // same empty value and has to check for it.
  return reply && reply.then(taking(readWeChat))
}
/**
 * Answers with the user but no token, so this reply alone does not start a session.
 */
export const wxcodeloginBind = (data: { code: string; uid?: Id }) =>
  post<Pick<SignedIn, 'user'>>('/api/auth/wxcodelogin_bind', data)
export const wechatlogin = (data: PhoneBinding & { userInfo: unknown }) => post<SignedIn>('/api/auth/wechatlogin', data)
export const unionidFn = (data: { unionId: string }) => get<SignedIn>('/api/auth/unionid', data)
export const qqlogin = (data: PhoneBinding) => post<SignedIn>('/api/auth/qqlogin', data)
export const qquser = (data: { open_id: string }) => get<SignedIn>('/api/auth/qquser', data)
export const unbindWxQq = (data: { type: 'wx' }) => get('/api/user/unbindwx', data)
