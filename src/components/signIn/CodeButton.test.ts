import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

const SECOND = 1000
const button = (name: string | RegExp) => page.getByRole('button', { name })

// A member's company gets no popup over the page after 20 seconds.
const start = { path: '/demo/index?show=FormRow', stored: { globalNoticeData: { is_ruzhu: 1 } } }

afterEach(() => vi.useRealTimers())

test('in a form the next code waits for one that was sent', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  const { server } = await openApp(start)
  const phone = page.getByLabelText('手机号码')
  await phone.fill('12345678901')
  await button('获取验证码').first().click()
  await expect.element(page.getByText('请输入正确的手机号码')).toBeVisible()

  await phone.fill('13800000001')
  server.control.fail({ path: '/api/ajcaptcha', times: 1, status: 400, message: '太忙了' })
  await button('获取验证码').first().click()
  await expect.element(page.getByText('太忙了')).toBeVisible()
  vi.advanceTimersByTime(2 * SECOND)

  await button('获取验证码').first().click()
  await expect.element(page.getByText('短信验证码发送成功')).toBeVisible()
  await expect.element(button('剩余 59s')).toBeVisible()
  vi.advanceTimersByTime(59 * SECOND)
  await expect.element(button('重新获取')).toBeVisible()
})

test('at sign-in it waits a minute from the tap on, unless no code could be sent', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  const { server } = await openApp(start)
  server.control.fail({ path: '/api/auth/verify', times: 1, status: 400, message: '太忙了' })
  await button('获取验证码').last().click()
  await expect.element(page.getByText('太忙了')).toBeVisible()
  await expect.element(button('获取验证码').nth(1)).toBeVisible()
  vi.advanceTimersByTime(2 * SECOND)
  await button('获取验证码').last().click()
  await expect.element(button('59秒后重发')).toBeVisible()
  // The phone's clock is put right by an hour.
  vi.setSystemTime(Date.now() - 3600 * SECOND)
  vi.advanceTimersByTime(SECOND)
  await expect.element(button('59秒后重发')).toBeVisible()
  vi.advanceTimersByTime(60 * SECOND)
  await expect.element(button('获取验证码').nth(1)).toBeVisible()
})
