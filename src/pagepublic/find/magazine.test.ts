/*
 * Runs the magazine pages in a browser against the test server: buying an issue with points,
 * reading it, and following the parcels of a subscription. The tests open pages by their route,
 * act by the names of buttons, and compare the text on screen with the server's `world`. Several
 * of them hold, delay or fail an answer on purpose, to show that a late or failed one doesn't
 * spoil what the user sees.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { MagazineRow } from '@/api/records/post'
import { tellChange } from '@/platform/pages/changes'
import { back, open, topPage } from '@/platform/pages/stack'
import type { Listed, Reply } from '@/services/request'
import { answered, arriveAt, type createServer, openApp } from '../../../test/app'

/**
 * Without any white space, so expected texts must be written without blanks too.
 */
const text = () => topPage()!.frame!.textContent.replace(/\s+/g, '')
/** The page on top is the last. */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' }).last()
const tap = (name: string | RegExp) => button(name).click()

/** The issues that a guest sees, the latest first. */
async function issuesOf(server: ReturnType<typeof createServer>) {
  // Asked of the server directly, without the app's session, hence the view of a guest.
  const reply = await server.fetch(new Request(`${location.origin}/api/qiugou/zzlist?limit=20`))
  return ((await reply.json()) as Reply<Listed<MagazineRow>>).data.list
}

test('points buy an issue, which can be read then', async () => {
  const { server } = await openApp({ user: 1 })
  const { world } = server.control
  // The number is taken before the purchase, as the server's record of the user changes with it.
  const { integral } = world.people.get(1)!.user
  // The user's subscription began later, and it isn't free.
  const { zz_id, zz_name } = (await issuesOf(server)).slice(5).find(({ is_dy }) => !Number(is_dy))!
  await open('/pagepublic/find/zazhi/index', { id: zz_id })
  await expect.poll(text).toContain('60积分/期')
  await expect.element(button('立即阅读')).not.toBeInTheDocument()

  await tap('立即订阅')
  await arriveAt('pagepublic/find/zzWrite/index')
  await tap(/^本期/)
  // The current issue begins with itself, so no months are offered for it.
  await expect.element(button('1月')).not.toBeInTheDocument()
  await page.getByPlaceholder('请输入您的接收邮箱').fill('wang.jg@example.com')
  await tap('立即兑换')
  await arriveAt('pagepublic/find/zzDySuccess/index')
  expect(world.people.get(1)!.user.integral).toBe(integral - 60)
  expect(world.subscriptions[0]).toMatchObject({ tc_num: 1, address: expect.stringContaining('号厂房') })

  await tap('返回阅读')
  await arriveAt('pagepublic/find/zazhi/index')
  await expect.element(button('立即阅读')).toBeVisible()
  await open('/pagepublic/find/zzRecord/index')
  await expect.poll(text).toContain(zz_name.replace(/\s/g, ''))
})

test('who comes back before the answer still sees what he has bought', async () => {
  const { server } = await openApp({ user: 2 })
  const [latest] = await issuesOf(server)
  await open('/pagepublic/find/zazhi/index', { id: latest!.zz_id })
  await tap('立即订阅')
  await arriveAt('pagepublic/find/zzWrite/index')
  await tap(/^本期/)
  await page.getByPlaceholder('请输入您的接收邮箱').fill('li.mei@example.com')
  // The answer to the purchase is held back until `mend`, so the user has already left the form
  // when it arrives. The magazine's page must then offer reading, and the late answer must not
  // lead away from it.
  server.control.fail({ path: '/api/zz/dyzztc', held: true })
  await tap('立即兑换')
  back()
  server.control.mend()
  await arriveAt('pagepublic/find/zazhi/index')
  await expect.element(button('立即阅读')).toBeVisible()
  expect(topPage()!.route).toBe('pagepublic/find/zazhi/index')
})

test('who has too few points is told how many, and the server takes none', async () => {
  const { server } = await openApp({ user: 3 })
  const { world } = server.control
  const [latest] = await issuesOf(server)
  await open('/pagepublic/find/zzWrite/index', { id: latest!.zz_id })
  // The issue costs 60 points and 60 are lacking, so this user starts with none.
  await expect.poll(text).toContain('还差60个积分才能订阅')
  // The points change on the server behind the app's back; the page learns of it only through
  // `tellChange`.
  world.people.get(3)!.user.integral = 60
  tellChange('session')
  await expect.poll(text).toContain('我的积分：60')
  expect(text()).not.toContain('还差')

  await tap(/^全年刊/)
  await tap(/^1月/)
  // With 60 points in hand 520 are still lacking, so the whole year costs 580.
  await expect.poll(text).toContain('还差520个积分')
  await page.getByPlaceholder('请输入您的接收邮箱').fill('new@example.com')
  await tap('立即兑换')
  await expect.element(page.getByText('请添加收货地址')).toBeVisible()
  // Neither the lack of points nor the missing address may leave a subscription behind.
  expect(world.subscriptions.every(({ uid }) => uid !== 3)).toBe(true)
})

test('a late page never stands under the number of another', async () => {
  const { server } = await openApp({ user: 1 })
  const [latest] = await issuesOf(server)
  await open('/pagepublic/find/zzRead/index', { id: latest!.zz_id, month: 3 })
  await expect.poll(text).toContain('本期导读')
  // Only the next request is slowed. Page 2 is therefore still on its way while the user goes
  // through the contents to page 6, and its text must not appear there afterwards.
  server.control.fail({ path: '/api/zz/zzcontentdetail', delay: 400, times: 1 })
  await tap('第2页')
  await tap('目录')
  await expect.element(page.getByText('3月刊', { exact: true })).toBeVisible()
  await tap(/^读者信箱/)
  await expect.poll(text).toContain('读者来信')
  await answered()
  expect(text()).toContain('第6页/共6页')
  expect(text()).toContain('读者来信')

  // Fails once only, so loading again succeeds.
  server.control.fail({ path: '/api/zz/zzcontentdetail', http: 500, times: 1 })
  await tap('第5页')
  await tap(/重新加载/)
  await expect.poll(text).toContain('华东市场月均价')
})

test('each parcel shows its own way, however fast one turns to it', async () => {
  const { server } = await openApp({ user: 1 })
  const { tc_order_id } = server.control.world.subscriptions[0]!
  await open('/pagepublic/find/zzOrderSendRecord/index', { id: tc_order_id })
  // Gives null, not an empty list, while no parcel number is shown.
  const numbers = () => text().match(/YK\d{6}/g)
  await expect.poll(numbers).toHaveLength(1)
  const [first] = numbers()!
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  // The second parcel's answer comes 300 ms late. Until then no number may stand under its tab,
  // and once the user has turned back, it must not replace that of the first.
  server.control.fail({ path: '/api/order/express2', delay: 300, times: 1 })
  await tab('物流1')
  expect(numbers()).toBeNull()
  await tab('物流0')
  await expect.poll(numbers).toEqual([first])
  await answered()
  expect(numbers()).toEqual([first])
})
