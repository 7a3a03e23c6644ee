/*
 * Covers signing in by password, code, phone or a linked account, along with captchas, account
 * binding and the upload key. Replies are returned without a reader, so the type arguments are
 * compile-time promises and nothing here checks or completes the fields. Most calls accept loose
 * Params, which leaves the right keys to the caller.
 */
import { get, type Params, post } from '@/services/request'
import type { UploadPolicy } from './records/upload'
import type { Captcha, OrderCounts, SignedIn, WeChatSignIn } from './records/user'

// The captcha and code requests are async: their callers get a promise even for a refused repeat.

export const bindCid = (data?: Params, isLoading?: boolean) => post('/api/user/bindcid', data, isLoading)
export const change_pwd = (data?: Params) => post('/api/user/change_pwd', data)
/**
 * Being async wraps whatever post returns in a promise. If post holds back a second tap and
 * returns no promise, then can still be called on this result, but the value it delivers may be
 * empty.
 */
export const checkcode = async (data?: Params) => post('/api/ajcheck', data)
export const getajcaptcha = (data?: Params, isLoading?: boolean) => get<Captcha>('/api/ajcaptcha', data, isLoading)
export const getcode = async (data?: Params) => post('/api/auth/verify', data)
export const getcode2 = async (data?: Params) => post('/api/auth/send_sms', data)
export const getphone = (data?: Params) => get<{ phone: string }>('/api/common/onekeyphone', data)
export const loginPwd = (data?: Params) => post<SignedIn>('/api/auth/login', data)
export const onekeylogin = (data?: Params) => post<SignedIn>('/api/auth/onekeylogin', data)
export const ordernumber = (data?: Params) => get<OrderCounts>('/api/order/number', data)
export const qqlogin = (data?: Params) => post<SignedIn>('/api/auth/qqlogin', data)
export const qquser = (data?: Params) => get<SignedIn>('/api/auth/qquser', data)
export const smsLogin = (data?: Params) => post<SignedIn>('/api/auth/smsLogin', data)
/**
 * Unbinding is a GET, unlike the sign-in calls around it, so it does not get the handling of
 * repeats that post gives.
 */
export const unbindWxQq = (data?: Params) => get('/api/user/unbindwx', data)
export const unionidFn = (data?: Params) => get<SignedIn>('/api/auth/unionid', data)
export const wechatlogin = (data?: Params) => post<SignedIn>('/api/auth/wechatlogin', data)
/**
 * Returns WeChatSignIn and not SignedIn, so its result cannot be treated as a finished sign-in
 * without checking its fields.
 */
export const wxcodelogin = (data?: Params) => post<WeChatSignIn>('/api/auth/wxcodelogin', data)
/**
 * Only the user part of SignedIn is typed here; code that needs another part of it cannot take it
 * from this reply.
 */
export const wxcodeloginBind = (data?: Params) => post<Pick<SignedIn, 'user'>>('/api/auth/wxcodelogin_bind', data)
export const wxconfig = (data?: Params) => get('/api/common/wxconfig', data)
export const aliyunUploadFileKey = (data?: Params, isLoading?: boolean) =>
  get<UploadPolicy>('/api/temp_key', data, isLoading)
