/*
 * Tests the wheel from the press to the prize, and what it costs in points. The points are read
 * from the server's world, so a draw that is charged twice would show.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

// Runs even after a failed test, so that faked timers do not leak into the next one.
afterEach(() => void vi.useRealTimers())

const draw = page.getByRole('button', { name: '立即抽奖' })

test('a draw costs its points once, and one that fails leaves the wheel free', async () => {
  const { server } = await openApp({ path: '/pagepublic/lottery/index', user: 1 })
  const { control } = server
  const { user } = control.world.people.get(1)!
  const before = user.integral
  control.setPrize(1)
  // After a 500 nobody knows whether the draw counted, so the next press has to ask first.
  control.fail({ path: '/api/svip/choujiang', times: 1, http: 500 })
  await draw.click()
  await expect.element(page.getByText('没有收到结果，可能已提交成功')).toBeVisible()
  await expect.element(draw).toHaveAttribute('aria-busy', 'false')

  // The faked clock still moves along with the real one, so the polling in expect goes on working.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  await draw.click()
  await expect.element(page.getByText('上次提交可能已成功，仍要再次提交吗？')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.poll(() => user.integral).toBe(before - 20)
  await draw.click()
  await expect.element(page.getByText('请勿重复抽奖')).toBeVisible()
  // A first run to cell 1 takes 5600 ms, and the result waits another 500, so 7000 covers it.
  await vi.advanceTimersByTimeAsync(7000)
  await expect.element(page.getByRole('dialog', { name: '抽奖结果' })).toHaveTextContent('恭喜您抽中缠绕膜一卷！')
  expect(user.integral).toBe(before - 20)
  await page.getByRole('button', { name: '关闭' }).click()
  await expect.element(page.getByText('我的奖品')).toBeVisible()
})

test('who has too few points, or is not signed in, draws nothing', async () => {
  const { server } = await openApp({ path: '/pagepublic/lottery/index', user: 3 })
  await draw.click()
  await expect.element(page.getByText('您的积分不足，无法进行抽奖')).toBeVisible()
  await openApp({ path: '/pagepublic/lottery/index', server })
  await expect.element(page.getByText('请登录后进行抽奖')).toBeVisible()
})
