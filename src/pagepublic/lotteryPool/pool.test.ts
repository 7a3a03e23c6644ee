/*
 * Tests staking points in a shared pool: rounding, double presses, a shortage of points, and the
 * regular requests, which must stop below another page.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open } from '@/platform/pages/stack'
import { answered, openApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'

const path = '/pagepublic/lotteryPool/index?id=2'
const stake = page.getByRole('textbox', { name: '加注的积分' })
const join = page.getByRole('button', { name: '立即参加抽奖' })

test('a stake goes into the pool once, also over a slow network', async () => {
  const { server } = await openApp({ path, user: 1 })
  const { user } = server.control.world.people.get(1)!
  const before = user.integral
  await page.getByRole('dialog').getByRole('button', { name: '立即抽奖' }).click()
  // The answer takes 4 seconds, so the second press falls into the time when the first stake is
  // still under way.
  server.control.fail({ path: '/api/svip/lottery_join', delay: 4000 })
  await stake.fill('55')
  // A click on plain text only takes the focus from the field, which then corrects 55 to 50.
  // Either text may be showing, depending on how full the pool is.
  await page.getByText('等待开奖').or(page.getByText('奖池积分还差')).click()
  await expect.element(page.getByText('下注积分需为10的倍数')).toBeVisible()
  await expect.element(stake).toHaveValue('50')
  await join.click()
  passSecond()
  await join.click()
  await expect.element(page.getByText('加注成功~ 请耐心等待开奖')).toBeVisible()
  await expect.element(stake).toHaveValue('')
  expect(user.integral).toBe(before - 50)
  await expect.element(page.getByText(`我的积分：${before - 50}`)).toBeVisible()
})

test('below another page nothing is asked, also after a late answer', async () => {
  const { server } = await openApp({ path, user: 1 })
  await page.getByRole('dialog').getByRole('button', { name: '立即抽奖' }).click()
  server.control.fail({ path: '/api/svip/lottery_join', delay: 500 })
  await stake.fill('50')
  await join.click()
  // Leaves while the stake is unanswered; its late answer must not set the requests going again.
  await open('/pages/version/index')
  await expect.element(page.getByText('加注成功~ 请耐心等待开奖')).toBeVisible()
  await answered()
  const ask = vi.spyOn(server, 'fetch')
  // The pool asks every 1500 ms at its normal pace, so a timer still running would have fired by
  // then.
  await new Promise((resolve) => setTimeout(resolve, 1500))
  expect(ask.mock.calls.map(([{ url }]) => url).filter((url) => url.includes('lottery'))).toEqual([])
})

test('who has next to nothing is offered points', async () => {
  await openApp({ path, user: 3 })
  await page.getByRole('dialog').getByRole('button', { name: '立即抽奖' }).click()
  await stake.fill('100')
  await join.click()
  const sheet = page.getByRole('dialog', { name: '您的积分不足，请先充值 再解锁' })
  // One share costs 10 points, so 100 points are 10 shares, and with none in hand all 100 are
  // lacking.
  await expect.element(sheet).toHaveTextContent('您当前的积分值为：0个，10注需消耗100个，还差100个。')
})

test('a lottery that is over says so', async () => {
  await openApp({ path: '/pagepublic/lotteryPool/index?id=9', user: 1 })
  await expect.element(page.getByText('抽奖活动不存在或已结束')).toBeVisible()
})
