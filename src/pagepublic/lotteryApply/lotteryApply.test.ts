/*
 * Tests signing up for the draw at a fair, with WeChat and without it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useVendors } from '@/platform/vendors'
import { openApp } from '../../../test/app'

test('WeChat enrols the user, who finds a prize on the next visit', async () => {
  const path = '/pagepublic/lotteryApply/index?id=1'
  const { server, phone } = await openApp({ path, user: 1 })
  // Set before the press, since the phone's answer decides whether the user can be enrolled.
  phone.answers.signIn = true
  await page.getByRole('button', { name: '立即抽奖' }).click()
  await expect.element(page.getByRole('button', { name: '请看现场大屏幕' })).toBeDisabled()

  // The win is entered on the same server, which the second openApp takes over; a new one would
  // not know of it.
  server.control.winAtFair(1, '保温杯一只')
  await openApp({ path, user: 1, server })
  await expect.element(page.getByText('恭喜您获得 保温杯一只')).toBeVisible()
})

test('without WeChat nobody can take part', async () => {
  await openApp({ path: '/pagepublic/lotteryApply/index?id=1', user: 1 })
  // Takes the WeChat account away once the page is open, so the press itself has to notice.
  useVendors({ wechatAccount: undefined })
  await page.getByRole('button', { name: '立即抽奖' }).click()
  await expect.element(page.getByText('没有微信登录授权服务')).toBeVisible()
})
