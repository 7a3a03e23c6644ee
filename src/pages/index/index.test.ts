/*
 * Runs the home tab as a user meets it: endless feeds, categories, the kept first screen, the
 * dialogs that take turns, pulling and swiping, and recovery from a failed request. Most tests
 * start the app against a test server whose answers can be delayed, held or dropped, then read the
 * products from the visible feed. The table near the end tests compareVersions alone.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { useVendors } from '@/platform/vendors'
import { todaysMarks } from '@/services/dayRecord'
import { $getStorage } from '@/services/storage'
import { startOfDay } from '@/utils/dates'
import { answered, createServer, openApp } from '../../../test/app'
import { draw } from '../../../test/swipe'
import { compareVersions } from './update'

const FEED = '/api/product/spu/hot/'

/**
 * The feeds not chosen stay in the document but are inert, so they have to be left out.
 */
const pane = () => document.querySelector('[role=tabpanel]:not([inert])')!
/** The products of the two columns in the order of the feed. */
const products = () => [...pane().querySelectorAll<HTMLElement>('[data-product]')].map((card) => card.dataset.product)
const firstPage = () => expect.poll(() => products()).toHaveLength(8)
const toEnd = () => topPage()!.scroller!.scrollTo({ top: 1e6 })

test('a feed goes on at its end, with advertisements and a ranking for each full page', async () => {
  await openApp()
  await firstPage()
  // Scrolls again on every try, since the end moves down as content comes in.
  await vi.waitFor(() => {
    toEnd()
    expect(products().length).toBeGreaterThan(8)
  }, 5000)
  // Names the first six rows of a column: a product by its attribute, a ranking by its h3, and
  // what remains as advertisements.
  const kinds = (column: number) =>
    [...pane().querySelectorAll('.columns > div')[column]!.querySelectorAll(':scope > div > *')]
      .slice(0, 6)
      .map((row) => (row.matches('[data-product]') ? 'product' : row.querySelector('h3') ? 'ranking' : 'ads'))
  // A page's eight products fall four to a column. The advertisements open the left column and the
  // ranking closes the right one, after which the second page begins in both.
  await vi.waitFor(() => {
    expect(kinds(0)).toEqual(['ads', 'product', 'product', 'product', 'product', 'ads'])
    expect(kinds(1)).toEqual(['product', 'product', 'product', 'product', 'ranking', 'product'])
  })
  expect(new Set(products()).size).toBe(products().length)
})

test('a late answer for the category before does not replace the goods of the chosen one', async () => {
  const { server } = await openApp()
  await firstPage()
  // Each path is slowed once, so the delay falls on the requests for 注塑机, and their answers come
  // in after those for 薄膜包装.
  server.control.fail({ path: FEED, times: 1, delay: 300 })
  server.control.fail({ path: '/api/product/spu/lst', times: 1, delay: 300 })
  await page.getByRole('tab', { name: '注塑机' }).click()
  await page.getByRole('tab', { name: '薄膜包装' }).click()
  const inCategory = (id?: string) =>
    server.control.world.products.find(({ product_id }) => product_id === Number(id))!.cate_id
  await expect.poll(() => products().length).toBeGreaterThan(0)
  const before = products()
  await answered()
  expect(products()).toEqual(before)
  // Products belong to one category here when their cate_id begin with the same digit.
  expect(new Set(before.map((id) => String(inCategory(id))[0])).size).toBe(1)
})

test('the next start shows the first screen before any answer', async () => {
  await openApp()
  await firstPage()
  const shown = products()
  // Leaving the tab is what saves the first screen, and that happens half a second later, hence
  // the poll.
  await page.getByRole('tab', { name: '商城' }).click()
  await expect.poll(() => $getStorage('pageIndex')).toBeTruthy()
  const pageIndex = $getStorage('pageIndex')

  const server = createServer()
  // This server answers nothing, so whatever shows below can only come from the stored pageIndex.
  server.control.fail({ silent: true })
  await openApp({ server, stored: { pageIndex } })
  await expect.poll(() => products()).toEqual(shown)
  await expect.element(page.getByRole('tab', { name: '注塑机' })).toBeVisible()
})

test('what lies over the page comes one after the other', async () => {
  const server = createServer()
  server.control.world.settings.release.version = '6.10.0'
  const today = startOfDay(Date.now()) / 1000
  // With showActivityAd false the advertisement counts as not yet seen today. The offer's mark
  // starts at 1, dated today in seconds, and showing the offer must raise it to 2.
  await openApp({ server, stored: { showActivityAd: false, NoticeTimestamp: [today, { corporateMembersPopup: 1 }] } })
  const update = page.getByText('V6.10.0')
  const ad = page.getByRole('dialog').getByRole('button', { name: '广告' })
  const offer = page.getByText('企业VIP会员 限时优惠')

  await expect.element(update).toBeVisible()
  // The advertisement waits for updateStage to be "over", which closing the update dialog brings
  // about.
  expect(ad.query()).toBeNull()
  await page.getByRole('button', { name: '以后再说' }).click()
  await expect.element(ad).toBeVisible()
  expect(offer.query()).toBeNull()
  await page.getByRole('button', { name: '关闭' }).click()
  await expect.element(offer).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).click()
  expect(todaysMarks().corporateMembersPopup).toBe(2)
})

test('the advertisement waits until the user has closed what he has open', async () => {
  const server = createServer()
  // Holds back the advertisement until mend, which gives the test time to open the sheet first.
  server.control.fail({ path: '/api/article/gg/24', held: true })
  await openApp({ server, stored: { showActivityAd: false } })
  await page.getByRole('button', { name: '发布' }).click()
  const sheet = page.getByRole('dialog', { name: '发布' })
  await expect.element(sheet).toBeVisible()
  server.control.mend()
  await answered()
  // getActivityAd loads this code before it offers the advertisement. Waiting for it here makes
  // sure that the open sheet, and not a slow import, is what keeps the dialog away.
  await import('./ActivityAd.vue')
  await answered()
  const ad = page.getByRole('dialog', { name: '活动' })
  expect(ad.query()).toBeNull()
  systemBack()
  await expect.element(ad).toBeVisible()
})

test("a new version opens in the phone's store, or the user hears why not", async () => {
  const server = createServer()
  Object.assign(server.control.world.settings.release, { version: '6.10.0', download_url: 'itms-apps://app/id1' })
  const { phone } = await openApp({ server, platform: 'ios' })
  const update = page.getByRole('button', { name: '立即更新' })
  await update.click()
  await expect.poll(() => phone.shown.screens.at(-1)).toMatchObject({ kind: 'back' })

  // Replaces the release as a whole, so that no download_url is left from the first half of the
  // test.
  Object.assign(server.control.world.settings, { release: { version: '6.10.0' } })
  await openApp({ server, platform: 'ios' })
  await expect.element(page.getByText('发现新版本')).toBeVisible()
  useVendors({ apps: undefined })
  await update.click()
  await expect.element(page.getByText('无法打开下载地址，请前往应用商店更新')).toBeVisible()
})

test('pulled down at its top the page is fetched anew, and a finger draws the next feed in', async () => {
  const { server } = await openApp()
  await firstPage()
  // The spy comes after the first page has loaded, so the counts start at zero.
  const asked = vi.spyOn(server, 'fetch')
  const requests = (feed: string) => asked.mock.calls.filter(([{ url }]) => url.includes(FEED + feed)).length

  // Neither gesture may refresh: the first goes down only 40 px, the second goes further sideways
  // than down.
  draw(pane(), 0, 40)()
  draw(pane(), 90, 60)()
  expect(requests('is_good')).toBe(0)
  // The finger is still down until release is called. The hint shows during the pull, and the
  // request is expected after it.
  const release = draw(pane(), 0, 90)
  await expect.element(page.getByText('松开即可刷新...')).toBeVisible()
  release()
  await expect.poll(() => requests('is_good')).toBe(1)
  await expect.element(page.getByText('加载中...')).not.toBeInTheDocument()

  // The category bar has a selected tab of its own, so the feed's tab is picked out by the words
  // in its title.
  const chosen = page.getByRole('tab', { selected: true }).filter({ hasText: /购|好物|会员/ })
  draw(pane(), -250, 5)()
  await expect.element(chosen).toHaveTextContent('同城购')
  await firstPage()
  draw(pane(), 250, 5)()
  await expect.element(chosen).toHaveTextContent('甄选好物')
})

test('"同城购" finds out where the user is', async () => {
  const { server, phone } = await openApp()
  // Allowed before the tap, because the tap on 同城购 looks up the position when no city is known.
  phone.permissions.location = 'allowed'
  await firstPage()
  await page.getByRole('tab', { name: '同城购' }).click()
  await expect.element(page.getByRole('button', { name: '上海市' })).toBeVisible()
  await expect.poll(() => products().length).toBeGreaterThan(0)
  const { products: all, merchants } = server.control.world
  // Goes from each shown product to its merchant's city in the server's data, which proves that
  // the feed itself was filtered and not just the label changed.
  const cities = products().map((id) => {
    const { mer_id } = all.find(({ product_id }) => product_id === Number(id))!
    return merchants.find((merchant) => merchant.mer_id === mer_id)!.city
  })
  expect(new Set(cities)).toEqual(new Set(['上海市']))
})

// Places are compared as numbers, so 10 beats 9, and missing places count as 0, as does a missing
// version. The x becomes NaN, which is neither greater nor smaller than 2, so that place decides
// nothing and the third one, 1 against 0, gives 1.
test.each([
  ['1.2.10', '1.2.9', 1],
  ['1.2', '1.2.0', 0],
  ['1.2.0.1', '1.2', 1],
  ['1.2', '1.2.0.1', -1],
  [undefined, '1.0', -1],
  ['1.x.1', '1.2', 1],
])('version %s against %s: %i', (a, b, result) => {
  expect(compareVersions(a, b)).toBe(result)
})

test('the chosen category stays marked when the server has others than those that were kept', async () => {
  const tablist = [
    { store_category_id: 0, cate_name: '推荐' },
    { store_category_id: 2, cate_name: '挤出机' },
    { store_category_id: 99, cate_name: '旧品类' },
  ]
  const server = createServer()
  // While the server's categories are held, the tabs come from the stored list. The tap thus falls
  // on a kept tab, and the list is exchanged beneath it afterwards.
  server.control.fail({ path: '/api/store/product/category/lst', held: true })
  await openApp({ stored: { pageIndex: { tablist } }, server })
  const chosen = page.getByRole('tab', { name: '挤出机' })
  await chosen.click()
  server.control.mend()
  await expect.element(page.getByRole('tab', { name: '旧品类' })).not.toBeInTheDocument()
  await expect.element(chosen).toHaveAttribute('aria-selected', 'true')
})

test('what a gap in the line has cost the first screen comes once that is over', async () => {
  const server = createServer()
  // One answer is lost and the next goes through. useBlocks loads its blocks once more when the
  // line is back, so the ranking has to appear without the user doing anything.
  server.control.fail({ path: '/api/product/spu/get_hot_ranking', times: 1, http: 502 })
  await openApp({ server })
  await expect.poll(() => document.querySelectorAll('.ranking .products img').length).toBeGreaterThan(0)
})
