/*
 * Checks how the rest of a membership is reckoned and how one is bought, by ordinary payment and
 * through the App Store. The App Store tests make the receipt check fail in different ways and
 * then count payment screens or remaining days, so that nobody pays or is granted twice.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack } from '@/platform/pages/stack'
import { timeOf } from '@/utils/dates'
import { arriveAt, openApp } from '../../../test/app'
import { restOf } from './vipUpdate/rest'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const PATH = '/pageMine/member/vipUpdate/index'

// From noon on the 1st to 18:10 on the 2nd is 1 day, 6 hours and 10 minutes; the minutes are
// dropped. An empty end means no membership, hence undefined.
test.each([
  ['2027-01-02 18:10:00', { d: 1, h: 6 }],
  ['2027-01-01 17:10:00', { d: 0, h: 5 }],
  ['', undefined],
])('a membership until %s', (end, rest) => expect(restOf(end, timeOf('2027-01-01 12:00'))).toEqual(rest))

test('a buyer becomes a member, sees it at once and finds the order', async () => {
  const { phone } = await openApp({ path: PATH, user: 1 })
  phone.answers.payment = 'confirm'
  await expect.element(page.getByText('SVIP会员未开通')).toBeVisible()
  const agreement = page.getByRole('checkbox')
  // The box starts ticked, so this first click takes the consent away and the purchase is refused.
  await agreement.click()
  await button('超值价 ¥19.9 立即升级').click()
  await expect.element(page.getByText('请同意并阅读入驻协议')).toBeVisible()
  await agreement.click()
  await page.getByRole('radio', { name: '年度会员' }).click()
  await button('超值价 ¥99 立即升级').click()
  await expect.element(page.getByText('¥99.00')).toBeVisible()
  await button('立即付款').click()
  await arriveAt('pageMine/member/vipPaySuccess/index')
  await button('查看开通记录').click()
  await expect.element(page.getByText('SVIP年度会员')).toBeVisible()
  await expect.element(page.getByText('已支付')).toBeVisible()
  systemBack()
  // Only whole days are shown, so a year that has just begun may read 364 or 365.
  await expect.element(page.getByText(/还剩36[45]天/)).toBeVisible()
})

test('what was paid in the App Store is granted, and not paid again; a bad receipt stops nothing', async () => {
  const { phone, server } = await openApp({ path: PATH, user: 1, platform: 'ios' })
  const receipts = '/api/svip/verify_receipt'
  const paid = () => phone.shown.screens.length
  phone.answers.payment = 'confirm'
  server.control.fail({ path: receipts, status: 400, message: '支付凭证无效', times: 1 })
  await button('超值价 ¥19.9 立即升级').click()
  await expect.element(page.getByText('支付凭证无效')).toBeVisible()

  // Kept in a variable because the server counts `times` down on this very object, which the poll
  // below watches. The two failures cover the check after paying and the first retry.
  const lost = { path: receipts, http: 502, times: 2 }
  server.control.fail(lost)
  await button('超值价 ¥19.9 立即升级').click()
  await expect.element(page.getByText('已付款，正在确认开通')).toBeVisible()
  // One payment for each tap on the buy button: the bad receipt did not block a second purchase.
  expect(paid()).toBe(2)
  await button('重试').click()
  await expect.poll(() => lost.times).toBe(0)
  // The next tap has to wait until the button is free again.
  await expect.element(button('重试')).toHaveAttribute('aria-busy', 'false')
  await button('重试').click()
  await expect.element(page.getByText(/还剩3[01]天/)).toBeVisible()
  await expect.element(button('超值价 ¥19.9 立即升级')).toBeVisible()
  // Still two, so the retries sent the receipt again without a new payment.
  expect(paid()).toBe(2)
})

test('a purchase in the App Store whose receipt got lost is granted on the next visit, once', async () => {
  const { phone, server } = await openApp({ path: PATH, user: 1, platform: 'ios' })
  phone.answers.payment = 'confirm'
  server.control.fail({ path: '/api/svip/verify_receipt', http: 500, times: 1 })
  await button('超值价 ¥19.9 立即升级').click()
  await expect.element(page.getByText('操作失败，请检查网络后重试')).toBeVisible()
  await expect.element(page.getByText('SVIP会员未开通')).toBeVisible()
  // Leaving the page and coming back is the next visit, on which the receipt is handed in again.
  await button('更多SVIP会员专属特价').click()
  await arriveAt('pageMine/member/vipGoodsSearchList/index')
  systemBack()
  await expect.element(page.getByText(/还剩3[01]天/)).toBeVisible()
  // A second return must not add another month; granted twice, the rest would be about 60 days.
  await button('更多SVIP会员专属特价').click()
  systemBack()
  await expect.element(page.getByText(/还剩3[01]天/)).toBeVisible()
})
