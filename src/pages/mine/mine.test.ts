/*
 * Tests the user's tab for guests, for signed-in users and for members of several levels. Each
 * test starts through openMine, which also gets the fair news out of the way, then taps entries
 * and checks the page reached or the simulated server's data. Where a second start has to remember
 * the first, both are given the same server. The last table checks the membership helpers without
 * starting the app.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { NoticeData } from '@/api/records/home'
import { back, pageStack, relaunch, switchTab, topPage } from '@/platform/pages/stack'
import { useVendors } from '@/platform/vendors'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { endSession, refreshUser } from '@/store/session'
import { arriveAt, createServer, openApp, type TestStart } from '../../../test/app'
import { levelPicture, vipTime } from './member'

const path = '/pages/mine/index'
const button = (name: string | RegExp) => page.getByRole('button', { name })

async function openMine(start: TestStart = {}) {
  // The given start is spread last, so a test can replace even the path.
  const opened = await openApp({ path, ...start })
  // The news of the fairs would lie over the header.
  useStore().SET_EXHIBITORPUSH('end')
  return opened
}

test('whatever is personal sends a guest to sign in', async () => {
  await openMine()
  // Without the one-tap vendor, signing in leads straight to the form, which the loop waits for.
  useVendors({ oneClick: undefined })
  for (const name of ['头像', '新人注册', '招募城市合伙人', '企业特权', '待付款', '扫一扫']) {
    await expect.element(button(name)).toBeVisible()
    ;(button(name).element() as HTMLElement).click()
    await arriveAt('pages/normalLogin/normalLogin')
    expect(topPage()!.query, name).toMatchObject({ loaginPage: 'login' })
    // Returns to the tab, so the next name is tapped from the same place.
    back()
  }
  await button('充值').click()
  // Searches the whole stack, since the page needn't be on top for a guest.
  await expect.poll(() => pageStack().map(({ route }) => route)).toContain('pageMine/integral/integralCenter/index')
})

test('a member sees the counts and the tools, and the tool for fairs leads to their feed', async () => {
  await openMine({ user: 1 })
  // Waits for the counts to arrive: the text must begin with a number other than zero.
  await expect.element(button('待付款')).toHaveTextContent(/^[1-9]/)
  await button('手机店铺').click()
  // User 1 is no store member, so the tool offers the membership instead of opening the store.
  await arriveAt('pageMine/storeVIPInfo/index')

  await openMine({ user: 2 })
  await expect.element(page.getByText('有效期：20')).toBeVisible()
  await button('手机店铺').click()
  await arriveAt('pagePro/company/companyInfo/index')
  // The member's store id is passed under the key that the tool names, here merchantId.
  expect(topPage()!.query).toEqual({ merchantId: '208' })
  back()
  await button('展会补贴').click()
  await arriveAt('pages/find/index')
  await expect.element(page.getByRole('tab', { name: '展博会' })).toHaveAttribute('aria-selected', 'true')
})

test('where selling is hidden, so is all about membership and advertising', async () => {
  const server = createServer()
  server.control.hideSelling()
  await openMine({ user: 2, server })
  // Unfolds the menu first; otherwise the rarer rows would be missing merely because it is folded.
  await button('更多服务').click()
  await expect.element(button('帮助中心')).toBeVisible()
  // Names match in part, so one word such as 广告 covers every button whose name contains it.
  for (const name of ['店铺后台', '手机店铺', '广告', '城市合伙人', '我的商户邀请', '账户余额']) {
    await expect.element(button(name)).not.toBeInTheDocument()
  }
})

test('a scanned code binds who recommends the app, and signs a computer in only when the user agrees', async () => {
  const { server, phone } = await openMine({ user: 1 })
  const { backOffice, people } = server.control.world
  const key = 'sample-back-office-sign-in'
  phone.answers.permission = true
  // The uid in the address names the referrer. As an ordinary address it isn't taken for a
  // back-office code, so no question follows.
  phone.answers.scan = 'https://share.example/invite?uid=2'
  await button('扫一扫').click()
  await expect.poll(() => people.get(1)!.spread_uid).toBe(2)

  // This text has no scheme, leading slash or digits-only form, so it counts as a possible
  // back-office code.
  phone.answers.scan = key
  await button('扫一扫').click()
  await button('取消').click()
  await button('扫一扫').click()
  await expect.element(page.getByText('确定在电脑上登录店铺后台吗？')).toBeVisible()
  // Neither the cancelled question nor the one still open has signed anybody in.
  expect(backOffice.get(key)).toBeUndefined()
  await button('确定').click()
  await expect.poll(() => backOffice.get(key)).toBe(1)
  // Four scans, one permission screen: the first success is remembered in storage.
  expect(phone.shown.screens.filter(({ kind }) => kind === 'permission')).toHaveLength(1)
})

test('notices are offered once in a run, and the wish is kept', async () => {
  const { server, phone } = await openMine({ user: 3 })
  phone.permissions.notices = 'never'
  await button('再看看').click()
  await switchTab('/pages/shop/index')
  await switchTab(path)
  await expect.element(button('再看看')).not.toBeInTheDocument()

  // Starting again with the same server makes a new run, in which the offer may appear once more.
  await openMine({ user: 3, server })
  await button('开启通知').click()
  await expect.poll(() => $getStorage<NoticeData>('globalNoticeData')).toMatchObject({ is_tongzhi: 1 })
  expect(server.control.world.people.get(3)!.user.is_tongzhi).toBe(1)
})

test('an answer about a user who has left meanwhile changes nothing', async () => {
  await openMine({ user: 1 })
  await expect.element(page.getByText('王建国')).toBeVisible()
  // The request is left unanswered while the session ends. Its late answer must resolve to
  // undefined and not fill the emptied record again.
  const asked = refreshUser()
  endSession()
  await relaunch(path)
  expect(await asked).toBeUndefined()
  await expect.element(page.getByText('新人注册/登录')).toBeVisible()
  expect(useStore().userInfo).toEqual({})
})

// Levels 2 and 3 swap pictures, and level 1 ignores the end time. The blank in the expected time
// is intended: the first 11 characters of the timestamp are the date and the space after it.
test.each([
  [1, '长期', 1],
  [2, '2027-03-01 ', 3],
  [3, '2027-03-01 ', 2],
])('membership level %i lasts %s and has picture %i', (is_msvip, time, picture) => {
  expect(vipTime({ is_msvip, msvip_z_endtime: '2027-03-01 12:00:00' })).toBe(time)
  expect(levelPicture(is_msvip)).toContain(`i${picture}.svg`)
})
