/*
 * Follows the category page and the category search in a browser, with the app running against a
 * test server. The tests act by roles and names as a user would, then look at the page on top and
 * its query, which is what the next page gets to work with. One test calls shelvesOf directly, for
 * gaps in the data.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'
import { shelvesOf } from './shelves'

/**
 * Without the exact match, "粉碎机" would also find "强力粉碎机".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a category leads to its goods, with its level', async () => {
  await openApp({ path: '/pagepublic/class/index' })
  const side = page.getByRole('navigation', { name: '分类' })
  await side.getByRole('button', { name: '模具' }).click()
  await expect.element(side.getByRole('button', { name: '模具' })).toHaveAttribute('aria-current', 'true')
  // The choice at the side must bring the goods of that category into view, not merely mark its
  // button.
  await expect.element(button('注塑模具 全部')).toBeInViewport()
  await button('注塑模具 全部').click()
  await arriveAt('pagepublic/searchcon/index')
  expect(topPage()!.query).toEqual({ categoryId: '501', level: '2' })
  back()
  // A tile one level deeper passes its own id and level 3, where the title of the section passed
  // level 2.
  await button('汽车件模具').click()
  await arriveAt('pagepublic/searchcon/index')
  expect(topPage()!.query).toEqual({ categoryId: '50102', level: '3' })
})

test('brands stand under their letters; without the recommended ones there are all the others', async () => {
  const server = createServer()
  // Both requests, and when they are made again the one for the recommended brands.
  server.control.fail({ path: '/api/store/product/brand/alllst', times: 3, http: 500 })
  await openApp({ path: '/pagepublic/class/index', server })
  await page.getByRole('tab', { name: '按品牌选品' }).click()
  // Two failures are used up by the first attempt. The third hits the recommended brands again, so
  // the letters arrive without them.
  await button('当前网络不佳哦~ 重新加载').click()
  await expect.element(page.getByRole('region', { name: '热门推荐' })).not.toBeInTheDocument()
  await page.getByRole('region', { name: 'H' }).getByRole('button', { name: '海科' }).click()
  await arriveAt('pagepublic/searchBrand/index')
  await expect.element(page.getByText('件商品在售')).toBeVisible()
})

test('what is missing in the tree is left out', () => {
  const category = { store_category_id: 1, cate_name: '模具', level: 1, pic: '', children: [] }
  // A category without children has no sections, and a shelf without sections is dropped.
  expect(shelvesOf([category], null)).toEqual([])
  // As a recommended tile the same category stays, though it has no children: only the ordinary
  // shelves are filtered. The section has no category, so it gets no title.
  expect(shelvesOf(null, [category])).toEqual([{ name: '推荐分类', sections: [{ tiles: [category] }] }])
})

test('the field is searched as it stands, and clearing it keeps what was found', async () => {
  const { server } = await openApp({ path: '/pagepublic/classSearch/index' })
  const asked = listenTo(server)
  const field = page.getByRole('searchbox')
  await expect.element(field).toBeVisible()
  // However slowly the test types, the app takes it for one go.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await field.fill('模温')
  // The clock stands still, so the first word is replaced before a delayed search for it could
  // start; Enter then searches for the second.
  await field.fill('粉碎')
  await userEvent.keyboard('{Enter}')
  await expect.element(button('强力粉碎机')).toBeVisible()
  await field.fill('没有')
  await button('清除').click()
  // Gives a search still pending for the cleared word the time to show itself in the list of
  // requests.
  await vi.advanceTimersByTimeAsync(300)
  vi.useRealTimers()
  expect(asked('/api/store/product/category/lst3')).toEqual([{ keyword: '粉碎' }])
  // The field is empty by now, so this button can only be there if the earlier results were kept.
  await button('粉碎机').click()
  await arriveAt('pagepublic/searchcon/index')
  expect(topPage()!.query).toEqual({ categoryId: '1001', level: '2' })
})
