/*
 * Drives the promotion pages in a browser and judges them mainly by the queries that reach the
 * test server. Listening starts before the app opens, so the requests made on opening are recorded
 * too.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

test.for<[page: string, path: string, key: string, first: string, recommended: string, ads: number]>([
  ['grouplist/index', '/api/store/product/group/lst', 'store_category_id', '', '', 17],
  ['limitedlist/index', '/api/product/spu/hot/xianshi', 'cate_pid', '0', '', 16],
  ['rankinglist/index', '/api/product/spu/get_hot_ranking', 'cate_pid', '0', '0', 22],
  ['labelList/index?type=3', '/api/product/spu/labels', 'cate_pid', '0', '', 21],
])('%s asks for the goods of a category', async ([route, path, key, first, recommended, ads]) => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: `/pagePro/${route}`, server })
  await page.getByRole('tab', { name: '配件' }).click()
  await page.getByRole('tab', { name: '推荐' }).click()
  // The home tab below asks for a ranking of its own.
  const categories = () => asked(path).flatMap((query) => (query.limit === '15' ? [query[key]] : []))
  // One request each for opening, 配件 and 推荐, in that order. Query values arrive as text, so a
  // first category of 0 is expected as '0'.
  await expect.poll(categories).toEqual([first, '8', recommended])
  expect(asked(`/api/article/gg/${ads}`)).not.toEqual([])
})

test('a promotion is searched, and beside it the whole mall', async () => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: '/pagePro/labelList/index?labels=2', server })
  await button('搜塑机设备 / 辅机 / 配件').click()
  await arriveAt('pagePro/labelSearch/index')
  // The search page must inherit the labels, or it would search beyond this promotion.
  expect(topPage()!.query).toEqual({ labels: '2' })
  const field = page.getByRole('searchbox')
  // Typed without a pause.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await field.fill('模温')
  await field.fill('轴承')
  // Timers begun during the two fills stay with the fake clock and never fire, so Enter alone
  // starts the search.
  vi.useRealTimers()
  await userEvent.keyboard('{Enter}')
  await expect.element(button(/轴承.*马上抢/)).toBeVisible()
  await expect.element(page.getByText('你想找的是不是：')).toBeVisible()
  // The first request came from the list page and is dropped. Exactly one may remain: 模温 was never
  // asked for, and the limit is the promotion's own maximum of 30.
  expect(asked('/api/product/spu/labels').slice(1)).toEqual([{ labels: '2', keyword: '轴承', page: '1', limit: '30' }])
  // No Enter this time: typing alone has to bring the search about.
  await field.fill('火箭')
  await expect.element(page.getByText('很遗憾，没有您要的信息哦！')).toBeVisible()
  // Looked at once the empty message shows, so that the new answer has already replaced the old
  // results.
  await expect.element(page.getByText('你想找的是不是：')).not.toBeInTheDocument()
})
