/*
 * Drives the one-tap sign-in page in a running app against a simulated server and phone. A test
 * starts the app with openApp, changes the phone's or server's behaviour, taps as a user would,
 * and then checks the page stack, the store and the stored token. The sign-in choices are a dialog
 * above the pages, so several tests check separately that it has gone once the page has been left.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack, systemBack, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../test/app'

const path = '/pages/login/login'
const top = () => topPage()?.route
const button = (name: string) => page.getByRole('button', { name, exact: true })
const authPage = page.getByRole('dialog', { name: '本机号码登录' })

test('one tap signs in with the phone’s own number, and a refusal leaves the choice open', async () => {
  const { server, phone } = await openApp()
  phone.device.number = '13800000002'
  await open(path, { loaginPage: 'login' })
  // Fails one request only, so the same button succeeds on the second tap.
  server.control.fail({ path: '/api/common/onekeyphone', status: 400, message: '号码认证失败', times: 1 })
  await button('本机号码一键登录').click()
  await expect.element(page.getByText('号码认证失败')).toBeVisible()
  expect($getStorage('token')).toBe('')
  await button('本机号码一键登录').click()
  await arriveAt('pageMine/mine/index')
  await expect.element(authPage).not.toBeInTheDocument()
  expect(useStore().userInfo.uid).toBe(2)
})

test('without mobile data the code form takes over', async () => {
  const { phone } = await openApp()
  phone.device.mobileData = false
  await open(path, { loaginPage: 'login' })
  await expect.element(page.getByText('移动网络没开启，请打开后重试')).toBeVisible()
  await arriveAt('pages/normalLogin/normalLogin')
  expect(topPage()!.query).toEqual({ loaginPage: 'login' })
  // The form takes the place of the sign-in page; laid on top of it, it would make the stack three
  // pages deep.
  expect(pageStack()).toHaveLength(2)
})

test.each([
  ['其他手机号码登录', {}],
  ['密码', { type: '2' }],
  ['密码登录', { type: '2' }],
])('"%s" leads to a form', async (name, query) => {
  await openApp({ path })
  await button(name).click()
  await arriveAt('pages/normalLogin/normalLogin')
  expect(topPage()!.query).toEqual(query)
  await expect.element(authPage).not.toBeInTheDocument()
})

test('however the user leaves, nothing stays over the app', async () => {
  await openApp({ path })
  await authPage.getByRole('button', { name: '返回' }).click()
  await arriveAt('pages/index/index')
  await expect.element(authPage).not.toBeInTheDocument()
  await open(path)
  await expect.element(authPage).toBeVisible()
  systemBack()
  await expect.element(authPage).not.toBeInTheDocument()
})

test('a WeChat account gets a phone number the first time, and signs in by itself from then on', async () => {
  const { phone } = await openApp({ path })
  phone.answers.signIn = true
  // The box starts ticked, so this first tap clears it and the WeChat button is answered with the
  // request to agree. The second tap ticks it again.
  await authPage.getByRole('checkbox').click()
  await button('微信').click()
  await expect.element(page.getByText('请同意条款或协议')).toBeVisible()
  await authPage.getByRole('checkbox').click()
  await button('微信').click()
  await arriveAt('pages/bings/index')
  // WeChat has agreed, but without a phone number there is no session yet: the token stays empty
  // until the binding is done.
  expect($getStorage('token')).toBe('')

  await button('继续绑定').click()
  await page.getByRole('textbox', { name: '请输入手机号码' }).fill('13912345678')
  await button('获取验证码').click()
  await expect.element(page.getByText('验证码已发送')).toBeVisible()
  await page.getByRole('textbox', { name: '请输入验证码' }).fill('123456')
  await button('绑定并登录').click()
  await button('同意并登录').click()
  await expect.element(page.getByText('恭喜您绑定手机成功！')).toBeVisible()
  await arriveAt('pageMine/setting/interest/index')
  expect(topPage()!.query).toEqual({ type: '1', loaginPage: '' })

  // Empties the user's record, so the phone number expected at the end can only come from the
  // second WeChat sign-in, which passes no binding page.
  useStore().userInfo = {}
  await open(path)
  await button('微信').click()
  await arriveAt('pageMine/setting/interest/index')
  expect(useStore().userInfo.phone).toBe('13912345678')
})

test('a popup that has come meanwhile is left to the user', async () => {
  await openApp({ path })
  await expect.element(authPage).toBeVisible()
  // Lays the popup over the sign-in page while its dialog is still open. The sign-in must then
  // close the dialog and take its own page from beneath, so that going back from the popup reaches
  // the index page.
  await open('/pages/corporate-members-popup/index')
  await button('本机号码一键登录').click()
  await expect.element(authPage).not.toBeInTheDocument()
  expect(useStore().userInfo.uid).toBe(1)
  expect(top()).toBe('pages/corporate-members-popup/index')
  back()
  await arriveAt('pages/index/index')
})

test('without WeChat the user is told so', async () => {
  const { phone } = await openApp({ path })
  // This is the package name of WeChat on Android.
  phone.uninstall('com.tencent.mm')
  await button('微信').click()
  await expect.element(page.getByText('请先安装微信客户端')).toBeVisible()
})

test('QQ binds without a profile, and the user returns to where they were', async () => {
  const { phone } = await openApp({ path: '/pages/oneclicklogin/index' })
  phone.answers.signIn = true
  await button('QQ').click()
  await arriveAt('pages/bings/index')
  // Cancelling must lead back to the page where QQ was tapped, not to the start of the app.
  await button('取消绑定').click()
  await arriveAt('pages/oneclicklogin/index')
})
