/*
 * Checks two functions against tables: which page follows a sign-in, and what is wrong with a
 * phone number and code. No session is started, so the cases need no setup.
 */
import { expect, test } from 'vitest'
import { pageAfterSignIn, signInFault, type SignInWay } from './signIn'

const interests = '/pageMine/setting/interest/index'
const store = '/pageMine/mine/index'
const fromMine = { loaginPage: 'login' }

// Missing interests go before the membership: with empty `cate_ids` a member of level 2 is still
// led to them, unless a binding comes without type "1".
test.each<[cate_ids: string, is_msvip: number, SignInWay, ReturnType<typeof pageAfterSignIn>]>([
  ['', 2, fromMine, [interests, { type: 1, loaginPage: 'login' }]],
  ['', 0, {}, [interests, { type: 1, loaginPage: '' }]],
  ['101', 2, fromMine, [store]],
  ['101', 2, {}, undefined],
  ['101', 0, fromMine, undefined],
  ['', 0, { ...fromMine, flow: 'wechatBinding', type: '1' }, [interests, { type: 1, loaginPage: 'login' }]],
  ['', 2, { ...fromMine, flow: 'wechatBinding' }, [store]],
  ['', 2, { ...fromMine, flow: 'qqBinding' }, undefined],
  ['', 2, { ...fromMine, flow: 'qqBinding', type: '1' }, [interests, { type: 1 }]],
])('interests "%s" and membership %i, signed in by %o, lead to %o', (cate_ids, is_msvip, way, next) => {
  expect(pageAfterSignIn({ cate_ids, is_msvip }, way)).toEqual(next)
})

// The phone is judged before the code. Digits of any length pass, so "123" has no fault, but the
// empty text has one.
test.each([
  ['12800000001', '123456', '请输入正确的手机号码'],
  ['1380000000', '123456', '请输入正确的手机号码'],
  ['13800000001', '12a456', '请输入正确的验证码'],
  ['13800000001', '', '请输入正确的验证码'],
  ['13800000001', '123', ''],
])('%s with the code "%s": "%s"', (phone, code, fault) => {
  expect(signInFault(phone, code)).toBe(fault)
})
