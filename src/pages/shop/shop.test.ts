/*
 * Tests the mall tab: narrowing the stores, following one from its card, and starting again from
 * stored data. What the page shows is read from the names of its cards and compared with the
 * simulated server's merchants. The last test carries the stored first screen into a second start
 * whose requests fail.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, createServer, openApp, type TestStart } from '../../../test/app'

const STORE = 'pagePro/company/companyStoreInfo/index'

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Reads the cards as they are now, in their order on the page, and doesn't wait; callers poll it
 * where the list may still change.
 */
const stores = () => [...document.querySelectorAll('.mall article')].map((card) => card.ariaLabel)

async function openMall(start: TestStart = {}) {
  const opened = await openApp({ path: '/pages/shop/index', ...start })
  // The news of the fairs would lie over the header.
  useStore().SET_EXHIBITORPUSH('end')
  return opened
}

test('stores are narrowed by category, kind, place and order together', async () => {
  const server = createServer()
  // The places can be chosen all the same, and the next list brings the categories.
  server.control.fail({ path: '/api/store/merchant/category_lst', http: 502, times: 1 })
  await openMall({ server })
  await button('所在地').click()
  await page.getByRole('radio', { name: '广东省' }).click()
  await expect.element(button('广东省')).toBeVisible()
  await page.getByRole('tab', { name: '模具制造' }).click()
  const { merchants } = server.control.world
  // Works out the expected stores from the server's own data: the category and a city of the
  // chosen province must both fit.
  const wanted = merchants.filter(
    ({ category_name, city }) => category_name === '模具制造' && /深圳|佛山|东莞/.test(city),
  )
  await expect.poll(() => stores()).toEqual(wanted.map(({ mer_name }) => mer_name))

  await button('厂商').click()
  await page.getByRole('radio', { name: '零售商' }).click()
  await expect.element(page.getByText('很遗憾，搜不到您要的信息哦！')).toBeVisible()
  expect(topPage()!.scroller!.scrollTop).toBe(0)
})

test("a tap on a store's picture follows it, once, and opens it", async () => {
  const { server } = await openMall({ user: 3 })
  // The spy lets requests through and records them, so the second visit can be checked for what it
  // sent.
  const follow = vi.spyOn(server, 'fetch')
  const card = page.getByRole('article', { name: '佛山市德塑精密机械有限公司' })
  await card.getByRole('button', { name: '关注' }).click()
  await arriveAt(STORE)
  expect(topPage()!.query).toEqual({ merchantId: '202' })
  expect(server.control.world.people.get(3)!.follows).toContain(202)
  back()
  // Forgets the requests of the first tap, which included the follow. After this, entering a store
  // already followed must send no POST.
  follow.mockClear()
  await card.getByRole('button', { name: '进入' }).click()
  await arriveAt(STORE)
  expect(follow.mock.calls.filter(([{ method }]) => method === 'POST')).toEqual([])
})

test('the next start shows the first screen before any answer, and gets over a lost connection', async () => {
  await openMall()
  await expect.poll(() => stores()).toHaveLength(10)
  // The ten unfiltered stores, kept for comparison with the next start.
  const shown = stores()
  await expect.element(button('卧式注塑机')).toBeVisible()
  // What somebody looked for last is not what everybody sees first.
  await button('所在地').click()
  await page.getByRole('radio', { name: '海南省' }).click()
  // The filter leaves no store, and this empty list must not replace the stored first screen.
  await expect.poll(() => stores()).toHaveLength(0)
  await page.getByRole('tab', { name: '我的' }).click()
  await arriveAt('pages/mine/index')
  const pageShop = $getStorage('pageShop')

  const server = createServer()
  // Names no path and no number of times, so requests keep failing until mend is called.
  server.control.fail({ status: 400, message: '太忙了' })
  await openMall({ server, stored: { pageShop } })
  await expect.poll(() => stores()).toEqual(shown)
  await expect.element(button('卧式注塑机')).toBeVisible()
  // The places aren't part of what was stored, so their button is missing until a request
  // succeeds.
  await expect.element(button('所在地')).not.toBeInTheDocument()
  server.control.mend()
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect.element(button('所在地')).toBeVisible()
})
