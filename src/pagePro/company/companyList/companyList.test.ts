/*
 * Checks the company list, from the rules for the user's own store to the rows, follows and films
 * on the page. The table tests call ownCard and goodsHint directly with a fixed time. The others
 * open the app and compare what it shows with the server's world, which they read or change
 * through server.control. State shared between pages, such as follows and membership, is followed
 * through to the rows that show it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { followUser } from '@/store/session'
import { arriveAt, createServer, openApp } from '../../../../test/app'
import { goodsHint, ownCard } from './ownStore'

const PATH = '/pagePro/company/companyList/index'
const COMPANY = 'pagePro/company/companyInfo/index'
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Reads the rows of the top page alone, in the order in which they stand, so rows of pages beneath
 * it don't count.
 */
const names = () => [...topPage()!.frame!.querySelectorAll('article')].map((row) => row.ariaLabel)

// An empty string becomes 0 and so counts as not completed, while 2 is neither 0 nor 1 and gives
// no card. A completed store without a picture gets none either.
test.for([
  [{}, 1, undefined],
  [{ mer_id: 5, mer_avatar: 'a' }, '', 'complete'],
  [{ mer_id: 5 }, 0, 'complete'],
  [{ mer_id: 5, mer_avatar: 'a' }, 1, 'store'],
  [{ mer_id: 5, mer_avatar: '' }, 1, undefined],
  [{ mer_id: 5, mer_avatar: 'a' }, 2, undefined],
] as const)('the own store %o, completed: %s, stands as %s', ([store, isComplete, card]) => {
  expect(ownCard(store, isComplete)).toBe(card)
})

// The clock stands at the start of 2027. An end in May 2027 is still ahead and allows 5 goods; one
// in May 2026 has passed, and 0 or no end at all is treated the same way, which leaves 1.
test.for([
  [{ is_msvip: 1, five_endtime: '2027-05-01 00:00:00' }, '当前标准版只能发布5个商品'],
  [{ is_msvip: 1, five_endtime: '2026-05-01 00:00:00' }, '当前体验版只能发布1个商品'],
  [{ is_msvip: 1, five_endtime: 0 }, '当前体验版只能发布1个商品'],
  [{}, '当前体验版只能发布1个商品'],
  [{ is_msvip: 2 }, ''],
] as const)('a membership %o is told: %s', ([user, hint]) => {
  const said = goodsHint(user, Date.UTC(2027, 0, 1))
  expect(said.slice(0, hint.length)).toBe(hint)
  // Cutting a text to the length of an empty hint gives '' whatever was said, so the comparison
  // above proves nothing for that row. This one makes sure that nothing was said.
  expect(Boolean(said)).toBe(Boolean(hint))
})

test('rows always belong to the filter that shows', async () => {
  const { server } = await openApp({ path: PATH })
  const { merchants } = server.control.world
  await page.getByRole('tab', { name: '模具制造(3)' }).click()
  const moulds = merchants.filter(({ category_name }) => category_name === '模具制造').map(({ mer_name }) => mer_name)
  await expect.poll(() => names()).toEqual(moulds)

  await button('热榜').click()
  await expect.element(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true')
  await expect.element(page.getByRole('button', { name: /^进入/ }).first()).toBeVisible()
  await expect.poll(() => names()).toHaveLength(10)

  // The library's rows were last asked for with the mould filter. Turning back clears the filter,
  // which then differs from the remembered one, so the first ten stores are fetched anew.
  await button('企业库').click()
  await expect.poll(() => names()).toEqual(merchants.slice(0, 10).map(({ mer_name }) => mer_name))
})

test('a company that was followed from its row is followed on its page, and the other way round', async () => {
  const { server } = await openApp({ path: PATH, user: 3 })
  const row = page.getByRole('article', { name: '宁波海科塑机有限公司' })
  await row.getByRole('button', { name: '关注宁波海科塑机有限公司' }).click()
  await arriveAt(COMPANY)
  // The follow has to reach the server, not just change the button, before it is taken back from
  // the company's page.
  expect(server.control.world.people.get(3)!.follows).toEqual([201])
  await button('已关注').click()
  await expect.element(page.getByText('已取消关注')).toBeVisible()
  expect(server.control.world.people.get(3)!.follows).toEqual([])
  back()
  await expect.element(row.getByRole('button', { name: '关注宁波海科塑机有限公司' })).toBeVisible()
})

test('one film plays at a time, and none once the page scrolls', async () => {
  await openApp({ path: PATH })
  const films = () => [...topPage()!.frame!.querySelectorAll('video')]
  // Two films are needed to see that starting the second one stops the first.
  await expect.poll(() => films().length).toBeGreaterThan(1)
  const playing = () => films().map((film) => !film.paused)
  // A click made in the DOM does not scroll the row into view, as a locator's click may. Scrolling
  // stops the films and would spoil what is checked.
  const play = (place: number) => films()[place]!.closest('button')!.click()
  play(0)
  await expect.poll(() => playing().slice(0, 2)).toEqual([true, false])
  play(1)
  await expect.poll(() => playing().slice(0, 2)).toEqual([false, true])
  topPage()!.scroller!.scrollTo(0, 200)
  await expect.poll(() => playing()).not.toContain(true)
})

test('the own store is told of its limit until the membership is upgraded', async () => {
  const server = createServer()
  server.control.world.people.get(2)!.user.is_msvip = 1
  await openApp({ path: PATH, user: 2, server })
  const hint = page.getByText(/专业版会员可上传50个商品|请尽快上传商品/)
  await expect.element(hint).toBeVisible()
  // Changes the session while the page stays open. With a level above 1 goodsHint returns '', so
  // the hint has to go without a new visit.
  followUser()({ is_msvip: 2 })
  await expect.element(hint).not.toBeInTheDocument()
})
