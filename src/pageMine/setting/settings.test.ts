/*
 * Drives the settings pages of the running app as a user would, by role and label, and checks the
 * result in three places: on the screen, in the phone's storage and in the server's own data at
 * `server.control.world`. Failures are arranged beforehand with `server.control.fail`, and device
 * functions are swapped through `useVendors` or `useTransport`. Order matters throughout: a
 * failure or a replacement has to be in place before the press that meets it. What arrives late is
 * polled for, not read at once.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '@/api/records/user'
import { useTransport } from '@/platform/network'
import { back, open } from '@/platform/pages/stack'
import { useVendors } from '@/platform/vendors'
import { $getStorage, $setStorage } from '@/services/storage'
import { refreshUser } from '@/store/session'
import { answered, arriveAt, openApp, restartApp } from '../../../test/app'
import { sizeText } from './general/cache'
import { birthdayBounds } from './userInfo/profile'

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * Looks inside the open dialog, so that a button of the page behind it with a similar name is not
 * pressed instead.
 */
const answer = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click()

// The cases stand on both sides of each change of unit. Digits are cut, not rounded: 2047 / 1024
// is 1.999 and reads 1.99KB. M is the largest unit, so 1024 ** 3 is 1024M. 5.2 * 1024 ** 2 is no
// whole number, hence the `Math.floor` before the call.
test.for([
  [0, '0B'],
  [1023, '1023B'],
  [1024, '1KB'],
  [1536, '1.5KB'],
  [2047, '1.99KB'],
  [1024 ** 2 - 1, '1023.99KB'],
  [5.2 * 1024 ** 2 - 1, '5.19M'],
  [1024 ** 3, '1024M'],
] as const)('%i bytes read %s', ([bytes, text]) => expect(sizeText(Math.floor(bytes))).toBe(text))

test('a profile is what the server knows, whatever a link says', async () => {
  // The link carries a nickname of its own, which must not get into the field: a form filled from
  // it could be saved over the real name.
  await openApp({ path: '/pageMine/setting/userInfo/index?nickname=骗子&sex=2', user: 1 })
  await expect.element(page.getByRole('textbox', { name: '修改昵称' })).toHaveValue('王建国')
  // The year goes back by 100 while month and day are kept as text: 2026 - 100 gives 1926,
  // followed by the same "03-05".
  expect(birthdayBounds('2026-03-05').min).toBe('1926-03-05')
})

test('the cache is said to be cleared only when it is', async () => {
  await openApp({ path: '/pageMine/setting/general/index', user: 1 })
  const row = button('清除缓存')
  await expect.element(row).toHaveTextContent('12.39M')
  await row.click()
  await answer('确定')
  await expect.element(page.getByText('缓存清理完成')).toBeVisible()
  // The size is measured again after the clearing, so the row does not go on showing 12.39M.
  await expect.element(row).toHaveTextContent('0B')

  // Here the size can still be read and the clearing alone fails, which must lead to the other
  // message.
  const clear = () => Promise.reject(new Error('busy'))
  useVendors({ cache: { size: () => Promise.resolve(2048), clear } })
  await open('/pageMine/setting/general/index')
  // The same page has been opened a second time, and the row of the first may still be in the
  // document; `last()` takes the newer one.
  await expect.element(row.last()).toHaveTextContent('2KB')
  await row.last().click()
  await answer('确定')
  await expect.element(page.getByText('部分缓存未能清除，请稍后重试')).toBeVisible()
})

test('a cancelled account leaves a phone that starts anew', async () => {
  const { server } = await openApp({ path: '/pageMine/setting/general/index', user: 1 })
  const restart = vi.fn()
  useVendors({ restart })
  $setStorage('historyKeyWord', ['注塑机'])
  await button('注销账户').click()
  await answer('取消')
  // Set after the dialog was dismissed and for one request, so the first confirmation is refused
  // and the second goes through.
  server.control.fail({ path: '/api/user/cancel', status: 400, message: '您还有未完成的订单', times: 1 })
  await button('注销账户').click()
  await answer('确认注销')
  await expect.element(page.getByText('您还有未完成的订单')).toBeVisible()
  // A refused closing must leave the user signed in, as the account still exists.
  expect($getStorage('token')).not.toBe('')

  await expect.element(page.getByText('您还有未完成的订单')).not.toBeInTheDocument()
  await button('注销账户').click()
  await answer('确认注销')
  await expect.poll(() => restart.mock.calls.length).toBe(1)
  const keys = ['token', 'userInfo', 'historyKeyWord', 'first_flag', 'has_read_privacy'] as const
  // What belongs to the user goes: token, record and search history. The two flags stay `true`, as
  // they tell what this phone has been through, whoever uses it.
  const left = keys.map((key) => $getStorage(key))
  expect(left).toEqual(['', '', '', true, true])
  expect(server.control.world.findUser('13800000001')).toBeUndefined()
})

test('an account whose closing got no answer before the app ended leaves such a phone too', async () => {
  const app = await openApp({ path: '/pageMine/setting/general/index', user: 1 })
  // The request is carried out but never answered, so the app ends without knowing that the
  // account is gone.
  app.server.control.fail({ path: '/api/user/cancel', silent: true, times: 1 })
  await button('注销账户').click()
  await answer('确认注销')
  // Restarting before the server has removed the user would test another case, a closing that
  // never arrived.
  await expect.poll(() => app.server.control.world.findUser('13800000001')).toBeUndefined()
  await restartApp(app)
  const restart = vi.fn()
  useVendors({ restart })
  await expect.element(page.getByText('注销成功')).toBeVisible()
  await expect.poll(() => restart.mock.calls.length).toBe(1)
  // `formerUser` has to be emptied along with the session, or the next start would still find a
  // trace of the closed account.
  expect([$getStorage('token'), $getStorage('userInfo'), $getStorage('formerUser')]).toEqual(['', '', ''])
  expect(page.getByRole('alertdialog').query()).toBeNull()
})

test('a closing that never arrived is not what ends a later session', async () => {
  const { server } = await openApp({ path: '/pageMine/setting/general/index', user: 1 })
  const restart = vi.fn()
  useVendors({ restart })
  // A 502 leaves open whether the closing took effect, so the app may neither report success nor
  // simply send it again.
  server.control.fail({ path: '/api/user/cancel', http: 502, times: 1 })
  await button('注销账户').click()
  await answer('确认注销')
  await expect.element(page.getByText('没有收到结果，再次提交前会先核实')).toBeVisible()
  // This refresh succeeds and so shows that the account still exists. The expired login that
  // follows must then count as an ordinary one: it brings up the dialog and does not restart the
  // app as a finished closing would.
  await refreshUser()
  server.control.fail({ path: '/api/user', status: 40000, message: '登录过期' })
  // The rejection is expected here; uncaught, it would end the test before the dialog is looked
  // for.
  await refreshUser().catch(() => {})
  await expect.element(page.getByRole('alertdialog')).toBeVisible()
  expect(restart).not.toHaveBeenCalled()
})

test('a switch that the server refuses turns back, and touches nothing else of the record', async () => {
  const { server } = await openApp({ path: '/pageMine/setting/hobby/index', user: 1 })
  const fans = page.getByRole('switch', { name: '粉丝身份是否可见' })
  const notices = page.getByRole('switch', { name: '消息推送' })
  // A function, so that each poll reads the storage afresh.
  const stored = () => $getStorage<User>('userInfo') as User
  await expect.element(fans).toHaveAttribute('aria-checked', 'false')
  // The failure is held back until `mend()`, which gives time to see the switch already turned
  // before it turns back.
  server.control.fail({ path: '/api/user/change/info', http: 502, held: true })
  await fans.click()
  await expect.element(fans).toHaveAttribute('aria-checked', 'true')
  server.control.mend()
  await expect.element(fans).toHaveAttribute('aria-checked', 'false')
  await expect.element(page.getByText('操作失败，请检查网络后重试')).toBeVisible()

  await button('我的内容偏好设置').click()
  await button('热流道').click()
  await button('保存').click()
  // The two switches below must start from a record that has the new trade, or its loss could not
  // be noticed.
  await expect.poll(() => stored().cate_ids).toContain('304')
  await arriveAt('pageMine/setting/hobby/index')
  await fans.click()
  // Pressed without waiting for the first switch: neither change may overwrite the other, nor the
  // trades saved before.
  await notices.click()
  await expect.poll(() => [stored().is_show_yinsi, stored().is_tongzhi]).toEqual([2, 0])
  expect(stored().cate_ids).toContain('304')
  // The setting is kept a second time under this key, and both copies have to agree.
  expect($getStorage('globalNoticeData')).toMatchObject({ is_tongzhi: 0 })
  expect(server.control.world.people.get(1)!.user).toMatchObject({ is_show_yinsi: 2, is_tongzhi: 0 })
})

test('feedback arrives with its pictures, and never without a word', async () => {
  const { server, phone } = await openApp({ path: '/pageMine/setting/feedback/index', user: 1 })
  const { feedback } = server.control.world
  // `feedback` is the server's own list and grows with it, so its length is noted now.
  const before = feedback.length
  phone.answers.permission = true
  // Two pictures are picked and one is removed again, so exactly one may arrive.
  phone.answers.files = [
    new File(['a'], 'a.png', { type: 'image/png' }),
    new File(['b'], 'b.png', { type: 'image/png' }),
  ]
  await button('添加照片').click()
  await button('删除图片1').click()
  await button('提交').click()
  await expect.element(page.getByText('请填写反馈内容')).toBeVisible()
  expect(feedback).toHaveLength(before)
  await expect.element(page.getByText('请填写反馈内容')).not.toBeInTheDocument()
  await page.getByRole('textbox', { name: '反馈内容' }).fill('搜索能不能按城市筛选')
  await button('提交').click()
  await arriveAt('pages/index/index')
  // The newest entry stands first. The server names the picture itself, so only its ending is
  // checked.
  expect(feedback[0]).toMatchObject({
    uid: 1,
    content: '搜索能不能按城市筛选',
    images: [expect.stringMatching(/\.png$/)],
  })
})

test('feedback that the user has left before its pictures are sent does not arrive without them', async () => {
  const { server, phone } = await openApp({ path: '/pageMine/setting/feedback/index', user: 1 })
  const { feedback } = server.control.world
  const before = feedback.length
  let arrive = () => {}
  // Requests still reach the server, but an upload stays pending until `arrive()` is called, which
  // lets the test leave the page in between.
  useTransport({
    request: server.fetch,
    upload: () => new Promise((resolve) => (arrive = () => resolve({ statusCode: 200, data: '' }))),
  })
  phone.answers.permission = true
  phone.answers.files = [new File(['a'], 'a.png', { type: 'image/png' })]
  await button('添加照片').click()
  await page.getByRole('textbox', { name: '反馈内容' }).fill('搜索能不能按城市筛选')
  await button('提交').click()
  // Leaving comes before the end of the upload; the other way round, the feedback would rightly be
  // sent.
  back()
  arrive()
  // Without this wait the count could be taken before a feedback sent by mistake had got there.
  await answered()
  expect(feedback).toHaveLength(before)
})
