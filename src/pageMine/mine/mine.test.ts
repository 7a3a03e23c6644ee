/*
 * Checks when the store page opens a popup by itself, how it words the rest of a membership, and
 * how invitations to leads carry over. The two tables call `vipTime` and `popupFor` directly with
 * plain values. The other tests drive the whole app, where the same rules show as dialogs, and
 * where a lead invited in one place must read as invited in the other.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, systemBack } from '@/platform/pages/stack'
import { timeOf } from '@/utils/dates'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { popupFor, vipTime, type Popup } from './tools'

/**
 * Noon, so that the end at midnight on 31 May is ten and a half days off and has to read as 10.
 */
const NOW = timeOf('2026-05-20T12:00:00')

// Level 3 goes by `msvip_q_endtime` first: 22 May gives 2 days although the other end is 31 May.
// An end already past stays at 0 instead of going negative, and a missing one gives an empty text.
test.for([
  [{ is_msvip: 1 }, '长期'],
  [{ is_msvip: 2, msvip_z_endtime: '2026-05-31 00:00:00' }, '距到期还剩10天'],
  [{ is_msvip: 3, msvip_z_endtime: '2026-05-31 00:00:00', msvip_q_endtime: '2026-05-22 12:00:00' }, '距到期还剩2天'],
  [{ is_msvip: 2, msvip_z_endtime: '2026-05-15 12:00:00' }, '距到期还剩0天'],
  [{ is_msvip: 2, msvip_z_endtime: '' }, ''],
] as const)('%o reads %s', ([user, text]) => {
  expect(vipTime(user, NOW)).toBe(text)
})

// A store not yet decorated gets the guide, then the leads once the guide has been seen. One that
// is decorated but has no goods, [1, 0], gets neither.
test.for<[info: [number, number], seen: Popup[], popup: Popup | undefined]>([
  [[0, 0], [], 'guide'],
  [[0, 0], ['guide'], 'leads'],
  [[0, 0], ['guide', 'leads'], undefined],
  [[1, 0], [], undefined],
  [[1, 1], [], 'leads'],
  [[1, 1], ['leads'], undefined],
])('told about and with goods: %o, after %o', ([[is_zhuangxiu, is_product], seen, popup]) => {
  expect(popupFor({ is_zhuangxiu, is_product }, new Set(seen))).toBe(popup)
})

const dialog = (name: string) => page.getByRole('dialog', { name })
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

test('a new store is guided once, and its leads open once', async () => {
  const server = createServer()
  const { world } = server.control
  const { token } = world.signIn(3)
  // The store is applied for directly at the server, before the app opens, so that the page finds
  // it there from the start.
  await server.fetch(
    new Request('http://sample/api/intention/create', {
      method: 'POST',
      headers: { 'X-Token': token },
      body: JSON.stringify({ mer_name: '慈溪新塑厂', merchant_category_ids: '801', phone: '13800000003' }),
    }),
  )
  await openApp({ path: '/pageMine/mine/index', user: 3, server })
  await button('立即填写店铺资料').click()
  await arriveAt('pageMine/storeFinish/index')
  back()
  // The guide now counts as seen, so `popupFor` goes on to the leads.
  await expect.element(dialog('经营数据线索')).toBeVisible()
  await expect.element(dialog('开店卖货仅需4步')).not.toBeInTheDocument()
  systemBack()
  await button('活动报名').click()
  await expect.element(dialog('Veltora温馨提示')).toBeVisible()
})

test('an invited lead shows it, in the sheet and on the page of all leads', async () => {
  await openApp({ path: '/pageMine/mine/index', user: 2 })
  await page.getByRole('tab', { name: '搜索线索' }).click()
  // Panels marked inert are passed over, so the button comes from the tab that is open.
  const invite = () => document.querySelector('[role=tabpanel]:not([inert]) article button')
  await expect.poll(() => invite()?.closest('article')?.textContent).toContain('TA搜索了')
  const name = invite()!.closest('article')!.querySelector('strong')!.textContent
  await page.elementLocator(invite()!).click()
  await expect.element(page.getByText('已邀请用户对接，请等待用户处理')).toBeVisible()
  // A locator searches anew at each use, so this one also finds the lead on the page opened later.
  const row = page.getByRole('article').filter({ hasText: name })
  await expect.element(row.getByText('已邀请')).toBeVisible()
  await button('进入线索中心 查看所有').click()
  await arriveAt('pageAdmin/clue/search/index')
  await expect.element(row.getByText('已邀请')).toBeVisible()

  const next = page.getByRole('article').filter({ has: button('立即对接') })
  // Read before the click: `next` matches only rows that can still be invited, and this one then
  // drops out.
  const other = next.first().element().querySelector('strong')!.textContent
  await next.first().getByRole('button', { name: '立即对接' }).click()
  await expect.element(page.getByText('已邀请用户对接，请等待用户处理')).toBeVisible()
  back()
  await button('经营数据线索').click()
  await page.getByRole('tab', { name: '搜索线索' }).click()
  await expect.element(page.getByRole('article').filter({ hasText: other }).getByText('已邀请')).toBeVisible()
})
