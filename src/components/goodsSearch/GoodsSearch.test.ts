/*
 * Drives the search pages in a browser and judges them both by what they show and by the queries
 * that reach the test server. Where queries matter, the server is listened to before the app
 * opens, so that the first load is recorded too. Most checks poll, because replies and rendering
 * follow a tap only later.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { answered, createServer, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Looks only into the frame of the top page, so goods on pages beneath it don't count.
 */
const shown = () =>
  [...topPage()!.frame!.querySelectorAll<HTMLElement>('[data-product]')].map(({ dataset }) => dataset.product)

test('a category, an order, a filter and a new word each change what is asked for', async () => {
  const server = createServer()
  const asked = listenTo(server)
  const last = () => asked('/api/product/spu/lst').at(-1)
  await openApp({ path: '/pagepublic/searchcon/index?categoryId=1&level=1', server })
  await expect.poll(() => shown().length).toBeGreaterThan(3)
  // Place 0 is the tab for the whole category, which the page puts in front itself; place 1 is the
  // first real subcategory.
  await page.getByRole('tab').nth(1).click()
  await expect.poll(last).toMatchObject({ cate_pid: '101', order: '' })

  await button('价格').click()
  await expect.poll(last).toMatchObject({ cate_pid: '101', order: 'price_asc' })
  await button('筛选').click()
  await page.getByLabelText('最低价').fill('100')
  // 50 is below 100, so applyFilter returns false without loading. Emptying the field afterwards
  // lifts the comparison, and the minimum goes out alone.
  await page.getByLabelText('最高价').fill('50')
  await button('确定').click()
  await expect.element(page.getByText('最低价不能大于最高价')).toBeVisible()
  await page.getByLabelText('最高价').fill('')
  await button('确定').click()
  await expect.poll(last).toMatchObject({ order: 'price_asc', price_on: '100', price_off: '' })

  await page.getByPlaceholder('搜索商品名称').fill('没有这样的商品')
  await button('搜索').click()
  await expect.element(page.getByText('请换个关键词试试吧')).toBeVisible()
  // A new word resets the order and the filter but keeps the chosen category. No polling is
  // needed, since the hint for an empty result is already on screen.
  expect(last()).toMatchObject({ keyword: '没有这样的商品', cate_pid: '101', order: '', price_on: '' })
})

test('late tiles of a tab that was left stay away', async () => {
  const { server } = await openApp({ path: '/pagepublic/searchcon/index?categoryId=1&level=1' })
  const tab = (place: number) => page.getByRole('tab').nth(place)
  const tiles = () => topPage()!.frame!.querySelectorAll('.tiles button').length
  await tab(1).click()
  await expect.poll(tiles).toBeGreaterThan(0)
  // Must be set before tab 2 is tapped, because choosing a tab asks for its tiles at once. Tab 0
  // asks for none, so no newer request displaces the late one; only the comparison with the
  // current parent category can turn its tiles away.
  server.control.fail({ path: '/api/store/product/category/nextlst', times: 1, delay: 300 })
  await tab(2).click()
  await tab(0).click()
  // Choosing a tab empties the tiles immediately, so a count taken before the answer is in would
  // be 0 in any case.
  await answered()
  expect(tiles()).toBe(0)
})

test('the goods of a coupon are searched by the button alone, and going back closes the menu first', async () => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: '/pagepublic/couponSearch/index?couponId=5', server })
  await expect.poll(() => shown().length).toBeGreaterThan(3)
  await button('综合').click()
  await expect.element(page.getByRole('option', { name: '评分' })).toBeVisible()
  systemBack()
  await expect.element(page.getByRole('option', { name: '评分' })).not.toBeInTheDocument()

  await page.getByPlaceholder('搜索商品名称').fill('母粒')
  // If Enter searched as well, the word would be listed twice below and the exact comparison would
  // fail.
  await userEvent.keyboard('{Enter}')
  await button('搜索').click()
  await expect
    .poll(() => asked('/api/product/spu/coupon_product').map(({ keyword, coupon_id }) => [keyword, coupon_id]))
    .toEqual([
      ['', '5'],
      ['母粒', '5'],
    ])
})
