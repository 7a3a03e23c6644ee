/*
 * Covers how an advertisement's remaining time is worded, then the way from choosing a position
 * and day to paying for it. The wording is checked as a plain function with a fixed "now". The
 * other tests each open the app afresh and act on it by role and visible text, and two of them
 * make a day unavailable between the choice and the payment.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { AdPositionDetail } from '@/api/records/advertising'
import { back, open } from '@/platform/pages/stack'
import { DAY, dateText, timeOf } from '@/utils/dates'
import { arriveAt, openApp } from '../../../test/app'
import { timeLeft } from './ADList/timeLeft'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })

// Noon on the 10th until 23:59:59 on the 11th is just under 36 hours, so one whole day. The same
// noon until the end of the 10th is 11.99 hours, rounded down to 11. At 23.5 less than half an
// hour is left, which is raised to 1. An end on the 9th gives negative hours and so no text.
test.for([
  ['2027-03-11', 12, '1天'],
  ['2027-03-10', 12, '11小时'],
  ['2027-03-10', 23.5, '1小时'],
  ['2027-03-09', 12, undefined],
] as const)('an advertisement until %s, at %s o’clock: %s left', ([end, hour, left]) => {
  expect(timeLeft(end, timeOf('2027-03-10') + hour * 3_600_000)).toBe(left)
})

test('a store books a position, whose days are then gone, and finds it among its orders', async () => {
  const { phone } = await openApp({ path: '/pagePro/AD/ADInfo/index', user: 3 })
  phone.answers.payment = 'confirm'
  await button('企业库推荐位').click()
  await expect.element(page.getByText('第5期')).toBeVisible()
  await button('我要投放').click()
  const sheet = page.getByRole('dialog', { name: '请选择广告投放的位置和日期' })
  await button('确定').click()
  await expect.element(page.getByText('请您选择广告投放日期')).toBeVisible()
  await expect.element(sheet.getByText('已售').nth(1)).toBeVisible()
  // The day is picked twice because a change of position drops it: the button goes back to the
  // plain label, without a count of days.
  await sheet.getByText('今天').click()
  await button('推荐二').click()
  await expect.element(button('确定')).toBeVisible()
  await sheet.getByText('今天').click()
  await button('已选择投放天数1 | 确定').click()
  await arriveAt('pagePro/AD/cashier/index')
  await expect.element(page.getByText('企业库推荐位 推荐二')).toBeVisible()
  await button('立即付款').click()
  await arriveAt('pages/mine/index')

  void open('/pagePro/AD/ADList/index')
  await expect.element(page.getByRole('article').first()).toHaveTextContent(/企业库推荐位.*推荐二/)
})

test('a day that others have booked meanwhile is not chosen any more', async () => {
  const { server } = await openApp({ path: '/pagePro/AD/ADInfo/index', user: 3 })
  await button('我要投放').click()
  const today = page.getByRole('dialog', { name: '请选择广告投放的位置和日期' }).getByText('今天')
  await today.click()
  await button('已选择投放天数1 | 确定').click()
  await arriveAt('pagePro/AD/cashier/index')
  const { fetch } = server
  // Only replies to the detail request are changed, so the rest of the app still talks to the
  // ordinary server. A body can be read only once, hence the new Response.
  server.fetch = async (request) => {
    const reply = await fetch(request)
    if (!request.url.includes('ggw_detail')) return reply
    const answer = (await reply.json()) as { data: AdPositionDetail }
    answer.data.date_arr[0]!.is_sale = 1
    return Response.json(answer)
  }
  back()
  await expect.element(button('确定')).toBeVisible()
})

test('days that are over by the server’s calendar are not paid', async () => {
  await openApp({ user: 3 })
  // Yesterday until today: one day that is over is enough to refuse the whole range, though its
  // end is still to come.
  const [start_date, end_date] = [dateText(Date.now() - DAY), dateText(Date.now())]
  await open('/pagePro/AD/cashier/index', { id: 501, start_date, end_date })
  await expect.element(page.getByText('所选日期已过，请返回重新选择').first()).toBeVisible()
  await expect.element(button('立即付款')).not.toBeInTheDocument()
})
