/*
 * Covers the search results, from the pure helpers that place invitations, date fairs and build
 * blocks to the page in a running app. The page tests read the requests and the records of the
 * test server, so they check what was asked and what was paid as well as what is shown.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { FoundFair } from '@/api/records/search'
import { hasBanner } from '@/components/goodsSearch/found'
import { back, topPage } from '@/platform/pages/stack'
import { readStored } from '@/platform/storage'
import { SEARCHED } from '@/services/searchHistory'
import { timeOf } from '@/utils/dates'
import { arriveAt, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'
import { blocksOf, fairTime } from './found'

// A short list has its invitation at the end, a longer one after every 15 goods, and an empty one
// has none.
test.for([
  [0, []],
  [7, [7]],
  [15, [15]],
  [37, [15, 30]],
] as [count: number, after: number[]][])('among %i goods stands an invitation', ([count, after]) => {
  const places = Array.from({ length: count }, (_, place) => place)
  // Places count from 0; the added 1 turns each into the number of goods before the invitation.
  expect(places.filter((place) => hasBanner(place, count)).map((place) => place + 1)).toEqual(after)
})

// Measured from 9:00 on March 10. An opening 60 hours ahead gives 2 and one 23 hours ahead gives
// 1, which neither rounding the hours down nor rounding them up would give for both.
test.for<[what: string, start: string, left: number]>([
  ['in two days and a half', '2026-03-12 21:00:00', 2],
  ['tomorrow', '2026-03-11 08:00:00', 1],
  ['yesterday', '2026-03-09 09:00:00', 0],
])('a fair that begins %s', ([, kz_start_time, left]) => {
  const fair = { product: { zh_data: { kz_start_time, kz_end_time: '2026-03-14 17:00:00' } } } as FoundFair
  const time = fairTime(fair, timeOf('2026-03-10 09:00'))
  expect(time).toEqual({ left, span: `${kz_start_time.slice(0, 10)} 至 03-14` })
})

test('a kind without results has no block, whatever the server leaves out', () => {
  // An empty list and a missing one both end as no rows. The fair keeps tab 5, because the number
  // comes from its place among all kinds, before the empty ones are dropped.
  const found = blocksOf({ product_list: { list: [], count: 0 }, zh_list: { list: [{} as FoundFair], count: 1 } })
  expect(found).toMatchObject([{ title: '展博会（1条）', tab: 5 }])
  expect(blocksOf(null)).toEqual([])
})

const tab = (name: string) => page.getByRole('tab', { name, exact: true })

test('a new word starts every tab anew, and is kept behind the earlier ones', async () => {
  // The word is already stored, so searching for it again must not add it twice.
  const { server } = await openApp({ path: '/pagepublic/result/index?search=塑', stored: { [SEARCHED]: ['塑'] } })
  const asked = listenTo(server)
  const words = () => asked('/api/store/merchant/lst').map(({ keyword }) => keyword)
  await page
    .getByRole('region', { name: /商家库/ })
    .getByRole('button', { name: /全部/ })
    .click()
  await expect.element(tab('商家库')).toHaveAttribute('aria-selected', 'true')
  await tab('展博会').click()
  const fairs = page.getByRole('button', { name: /参展报名/ })
  // More than four for the first word, so that the single one below can only come from the new
  // word.
  await expect.poll(() => fairs.elements().length).toBeGreaterThan(4)

  await page.getByRole('searchbox').fill('米兰')
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await expect.poll(() => fairs.elements().length).toBe(1)
  expect(readStored(SEARCHED)).toEqual(['塑', '米兰'])
  await tab('商家库').click()
  // Exactly two entries: the store list was asked for once with each word, though its tab was not
  // open when the word changed.
  await expect.poll(words).toEqual(['塑', '米兰'])
})

test('who wants to buy is told for points, once', async () => {
  const { server } = await openApp({ path: '/pagepublic/result/index?search=螺杆料筒', user: 1 })
  const { user } = server.control.world.people.get(1)!
  // The number is copied, since the user is the server's own record and changes with the payment.
  const before = user.integral
  await tab('求购').click()
  // Panels count from 0 in the order of the tabs, so 3 is the fourth.
  const card = page.getByRole('tabpanel').nth(3).getByRole('article').first()
  await expect.element(card).toHaveTextContent('解锁联系')
  const open = card.getByRole('button').first()

  await open.click()
  await page.getByRole('button', { name: '取消' }).click()
  expect(user.integral).toBe(before)
  await open.click()
  await page.getByRole('button', { name: '确定' }).click()
  await arriveAt('pagePro/qiugou/qiugouInfo/index')
  expect(user.integral).toBeLessThan(before)
  const after = user.integral
  // Back on the list the same card has to show that it is unlocked, and opening it again must cost
  // nothing.
  back()
  await expect.element(card).toHaveTextContent('我要对接')
  await open.click()
  await arriveAt('pagePro/qiugou/qiugouInfo/index')
  expect(user.integral).toBe(after)
})

test('a guest who wants to see a buyer signs in first', async () => {
  await openApp({ path: '/pagepublic/result/index?search=螺杆料筒' })
  await tab('求购').click()
  await page.getByRole('tabpanel').nth(3).getByRole('article').first().getByRole('button').first().click()
  // Leaving out the first letter lets the route be written with a capital or a small one.
  await expect.poll(() => topPage()!.route).toMatch(/ogin/)
})
