/*
 * Checks what floats over the find tab: pushed articles with their five-second life, the
 * membership offer that gives way to them, and the middle button. Pushes are put straight into the
 * store, and the timers are faked only after the page has settled.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { switchTab, topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { startOfDay } from '@/utils/dates'
import { arriveAt, openApp } from '../../../test/app'

// Runs after a failed test too, so that no faked timer stays behind for the next one.
afterEach(() => void vi.useRealTimers())

/**
 * The id follows from the type: type 3 gets id 300, which is the id the article's page is opened
 * with below.
 */
const card = (type: number, title: string) => ({ id: type * 100, type, avatar: '', author: '陈工', title })

test('pushed articles lead to their page, and go five seconds after the last came', async () => {
  // The page asks guests to sign in.
  await openApp({ user: 1 })
  await switchTab('/pages/find/index')
  await expect.element(page.getByRole('tab', { name: '甄选' })).toBeVisible()
  const store = useStore()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  store.SET_ARTICLEPUSH([card(1, '旧文章')])
  await expect.element(page.getByText('旧文章')).toBeVisible()
  // The second push comes 3000 ms into the life of the first and starts the five seconds again.
  // 4999 ms later both new cards are still there, and one more millisecond empties the list. A
  // countdown left over from the first push would have ended after 2000.
  vi.advanceTimersByTime(3000)
  store.SET_ARTICLEPUSH([card(3, '求购机械手'), card(2, '换模心得')])
  await expect.element(page.getByText('求购机械手')).toBeVisible()
  vi.advanceTimersByTime(4999)
  expect(store.articlePush).toHaveLength(2)
  vi.advanceTimersByTime(1)
  expect(store.articlePush).toEqual([])

  store.SET_ARTICLEPUSH([card(3, '求购机械手'), card(2, '换模心得')])
  await page.getByRole('button', { name: '关闭' }).last().click()
  await expect.element(page.getByText('换模心得')).not.toBeInTheDocument()
  await page.getByText('求购机械手').click()
  await arriveAt('pagePro/qiugou/qiugouInfo/index')
  expect(topPage()!.query).toEqual({ id: '300' })
})

test('of all that wants to be seen one thing shows at a time', async () => {
  const today = startOfDay(Date.now()) / 1000
  await openApp({ stored: { NoticeTimestamp: [today, { corporateMembersPopup: 1 }] } })
  await switchTab('/pages/find/index')
  const store = useStore()
  store.SET_EXHIBITORPUSH('end')
  const offer = page.getByText('企业VIP会员 限时优惠')
  await expect.element(offer).toBeVisible()
  // With setTimeout standing still the article cannot run out by itself, so it is the tap on 关闭
  // that brings the offer back.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  store.SET_ARTICLEPUSH([card(2, '换模心得')])
  await expect.element(page.getByText('换模心得')).toBeVisible()
  await expect.element(offer).not.toBeInTheDocument()
  await page.getByRole('button', { name: '关闭' }).click()
  await expect.element(offer).toBeVisible()
})

test('the middle button leads to a new post, and guests to the sign-in', async () => {
  for (const [user, route] of [
    [1, 'pagepublic/find/addFind/index'],
    [undefined, 'pages/login/login'],
  ] as const) {
    await openApp({ user })
    await switchTab('/pages/find/index')
    await page.getByRole('button', { name: '发布' }).last().click()
    await arriveAt(route)
  }
})
