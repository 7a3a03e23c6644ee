/*
 * Checks a store's page and the pages reached from it: its tabs, coupons, categories and search.
 * The tests open the app on a server of their own and look at two sides, what the page shows and
 * which requests arrived. A server that is listened to or changed is prepared before the app
 * opens, so that the first requests already count. Going back to a page beneath is part of several
 * tests, since that page must show what changed above it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../../test/app'
import { listenTo } from '../../../../test/asked'

const PATH = '/pagePro/company/companyStoreInfo/index'
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
/**
 * Gives the product ids that the top page carries in its data attributes, in the order shown.
 */
const names = () =>
  [...topPage()!.frame!.querySelectorAll<HTMLElement>('[data-product]')].map(({ dataset }) => dataset.product)

test('each tab is fetched once, for this store, and begins under the tabs', async () => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: `${PATH}?merchantId=208`, server })
  await expect.poll(() => names()).toContain('20801')
  // Scrolls far down first, so that the next tab's goods are in view only if turning to it brings
  // its beginning back under the tabs.
  topPage()!.scroller!.scrollTo(0, 900)
  await tab('限时秒杀').click()
  await expect.element(page.getByText('已抢1381件')).toBeInViewport()
  await tab('全部').click()
  await tab('限时秒杀').click()
  // The tab was turned to twice, yet one request is expected: a list that has been fetched is
  // kept. The store's id travels with the paging.
  expect(asked('/api/store/product/seckill/lst')).toEqual([{ page: '1', limit: '10', mer_id: '208' }])
  await page.getByText('已抢1381件').click()
  await arriveAt('pagePro/detail/index')
  expect(topPage()!.query).toEqual({ id: '20804', type: '1', product_id: '20804' })
})

test('a coupon is received once, and a follower counts on every page', async () => {
  const { server } = await openApp({ path: '/pagePro/company/companyInfo/index?merchantId=222', user: 2 })
  // Waits until the company's page shows that it is not followed, since this page stays beneath
  // and is the one looked at after going back.
  await expect.element(page.getByText('关注', { exact: true })).toBeVisible()
  await open(PATH, { merchantId: 222 })
  await tab('优惠券').click()
  await button('立刻领取').click()
  await expect.element(page.getByAltText('已领取')).toBeVisible()
  const person = server.control.world.people.get(2)!
  // Counts the user's coupons on the server, where a claim that was sent twice would show.
  expect(person.coupons.filter(({ coupon_id }) => coupon_id === 12)).toHaveLength(1)
  await button('关注店铺').click()
  await expect.element(button('已关注')).toBeVisible()
  expect(person.follows).toContain(222)
  back()
  await expect.element(button('已关注')).toBeVisible()
})

test.for([
  ['whose membership can be upgraded', 206, true],
  ['with a better one', 202, false],
] as const)('the owner of a store %s', async ([, mer_id, mayUpgrade]) => {
  const server = createServer()
  // Makes user 3 the owner before the app opens, so that the page is built for an owner from the
  // start.
  server.control.world.people.get(3)!.user.mer_id = mer_id
  await openApp({ path: `${PATH}?merchantId=${mer_id}`, server, user: 3 })
  // Store 206 shows the upgrade and no categories, store 202 the other way round. Following and
  // asking are missing for both, since nobody needs them with his own store.
  const [shown, hidden] = [button('升级专业版会员 让客户主动来找你'), button('分类')]
  await expect.element(mayUpgrade ? shown : hidden).toBeVisible()
  for (const absent of [mayUpgrade ? hidden : shown, button('关注店铺'), button('在线咨询')]) {
    await expect.element(absent).not.toBeInTheDocument()
  }
})

test('a store that is unknown offers nothing but the way back', async () => {
  await openApp({ path: `${PATH}?merchantId=999` })
  // The message shows that loading has ended; before that, a missing share button would prove
  // nothing.
  await expect.element(page.getByText('店铺不存在')).toBeVisible()
  await expect.element(button('分享店铺')).not.toBeInTheDocument()
})

test('the store’s own categories narrow its goods', async () => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: '/pagePro/company/companyClassify/index?merchantId=208', server })
  await button('薄膜包装').click()
  await button('周转箱').click()
  await expect.poll(() => names()).toEqual(['20804'])
  // The goods stand on a page of their own, so going back leads to the categories again for the
  // next choice.
  back()
  await button('配件').click()
  await button('塑化部件 全部').click()
  await expect.poll(() => names()).toEqual(['20801', '20802', '20803'])
  // Narrows from the whole group, with three goods, to one category within it, with one.
  await button('塑化部件').click()
  await expect.poll(() => names()).toEqual(['20801'])
  expect(asked('/api/product/spu/merchant/208').at(-1)).toMatchObject({ mer_cate_id: '208000801', limit: '15' })
})

test('a word is searched for in the store, and in the mall once the user turns there', async () => {
  const server = createServer()
  const asked = listenTo(server)
  await openApp({ path: '/pagePro/company/companySearchResult/index?merchantId=208&search=轴承', server })
  const searches = () => asked('/api/product/spu/lst').map(({ mer_id, keyword }) => [mer_id, keyword])
  await expect.poll(() => searches()).toEqual([['208', '轴承']])
  await tab('商城').click()
  // The mall's search for the first word must have arrived before the word changes, or the order
  // expected below would not hold.
  await expect.poll(() => searches()).toHaveLength(2)
  await page.getByRole('searchbox').fill('没有这个')
  await button('搜索').click()
  await expect.element(page.getByRole('tabpanel').nth(1).getByAltText('发布求购')).toBeVisible()
  // The new word was searched for in the mall alone, as that tab was in front. Turning back makes
  // the store's list catch up, hence its request comes last.
  await tab('本店').click()
  await expect
    .poll(() => searches().slice(1))
    .toEqual([
      [undefined, '轴承'],
      [undefined, '没有这个'],
      ['208', '没有这个'],
    ])
})
