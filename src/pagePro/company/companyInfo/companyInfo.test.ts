/*
 * Tests the page of a company, from the small rules for its tiles and foot to whole visits in the
 * opened app. The rules are called directly with made-up situations. The visits prepare the
 * server's records before the app opens, then cover failing blocks, scrolling, swiping, news and
 * the view from a fair.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, systemBack, topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../../test/app'
import { swipe } from '../../../../test/swipe'
import { footOf, ownerTile } from './owner'
import { tileOf } from './tile'

const PATH = '/pagePro/company/companyInfo/index'
const AT_FAIR = 'is_czs=1&product_id=22600&czs_id=201'
const STORE = 'pagePro/company/companyStoreInfo/index'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name })

// Each row gives what differs from an ordinary owner, then the expected tile and foot. An
// undefined tile means that none is offered.
test.for([
  ['a visitor', { isOwn: false, shown: 0 }, undefined, 'contact'],
  ['an owner without goods', { shown: 0 }, 'publish', 'contact'],
  ['an owner with one, who may upgrade', { shown: 1, level: 1 }, 'upgrade', 'contact'],
  ['an owner with one and a better membership', { shown: 1, level: 3 }, undefined, 'contact'],
  ['an owner with two', { shown: 2, level: 1 }, undefined, 'contact'],
  ['a visitor from a fair', { isOwn: false, isExhibitor: true, shown: 2 }, undefined, 'contact'],
  ['an exhibitor with two exhibits', { isExhibitor: true, shown: 2, recommended: 4 }, 'publish', 'upload'],
  ['an exhibitor with a full slide', { isExhibitor: true, shown: 3, recommended: 1, level: 3 }, undefined, 'upload'],
  ['an exhibitor who may upgrade', { isExhibitor: true, shown: 3, recommended: 1, level: 1 }, undefined, 'upgrade'],
] as const)('%s', ([, told, tile, foot]) => {
  // The row is spread last and so overrides the defaults. Unless it says otherwise, as many goods
  // are recommended as shown: an owner with one has recommended 1.
  const situation = { isOwn: true, isExhibitor: false, recommended: told.shown, ...told }
  expect([ownerTile(situation), footOf(situation)]).toEqual([tile, foot])
})

test('an offer sets the price', () => {
  // Both the mark and the offer are needed for 99.50; without either of them the price stays
  // 120.00.
  const product = { price: '120.00', is_discount: 1, product_prefer: { price: '99.50' } }
  const priceOf = (changed: object) => tileOf({ product: { ...product, ...changed } } as never).price
  expect([priceOf({}), priceOf({ is_discount: 0 }), priceOf({ product_prefer: undefined })]).toEqual([
    '99.50',
    '120.00',
    '120.00',
  ])
})

test('a block that fails keeps no other away, and can be had again', async () => {
  const server = createServer()
  // Only this one block fails, so the heading and the records must still appear beside its
  // message.
  server.control.fail({ path: '/api/store/merchant/about_us', status: 500 })
  await openApp({ path: `${PATH}?merchantId=201`, server, user: 1 })
  await expect.element(page.getByRole('heading', { name: '宁波海科塑机有限公司' })).toBeVisible()
  await expect.element(page.getByText('当前网络不佳哦~')).toBeVisible()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await tab('档案').click()
  await expect.element(page.getByText('企业信誉')).toBeVisible()
  server.control.mend()
  // Returning to the tab is enough to load the failed block again, without opening the page anew.
  await tab('关于我们').click()
  await expect.element(page.getByText('联系商家')).toBeVisible()
})

test('the tabs stay under the bar when another is chosen', async () => {
  await openApp({ path: `${PATH}?merchantId=201` })
  await expect.element(page.getByText('联系商家')).toBeVisible()
  const { scroller } = topPage()!
  await tab('档案').click()
  // A page that isn't scrolled must not jump when a tab is chosen. Only further down, as after the
  // scroll to 1500, is the new panel brought up to the strip.
  expect(scroller!.scrollTop).toBe(0)
  await tab('关于我们').click()
  await expect.element(page.getByText('联系商家')).toBeVisible()
  scroller!.scrollTo(0, 1500)
  await tab('产品').click()
  await expect.element(page.getByText('更多产品')).toBeVisible()
  const strip = page.getByRole('tablist').element()
  const panel = strip.nextElementSibling!
  // A precision of -1 allows a difference of less than 5 pixels, which leaves room for rounding in
  // the layout.
  expect(panel.getBoundingClientRect().top).toBeCloseTo(strip.getBoundingClientRect().bottom, -1)
})

test('the first posts name their author, and lead on to all news of the store', async () => {
  const server = createServer()
  const { posts, people } = server.control.world
  const [post] = posts.filter(({ mer_id }) => mer_id === 201)
  // One more than the largest number shown in full, so the button reads 999+.
  post!.likes = 1000
  await openApp({ path: `${PATH}?merchantId=201`, server })
  await tab('动态').click()
  await expect.element(button('点赞 999+')).toBeVisible()
  await button('看名片').first().click()
  await expect.element(page.getByText(`Tel：${people.get(post!.uid)!.user.phone}`).first()).toBeVisible()
  systemBack()
  await button('更多动态').click()
  await arriveAt(STORE)
  // The company's page has a tab of the same name, so the last match is taken to get the store's.
  await expect.element(tab('动态').last()).toHaveAttribute('aria-selected', 'true')
  await expect.element(button('看名片').last()).toBeVisible()
})

test('a pull past the last goods opens the store', async () => {
  const server = createServer()
  const { products } = server.control.world
  // A second slide.
  for (const product of products.filter(({ mer_id }) => mer_id === 202).slice(0, 2)) {
    // The loop runs over a filtered copy, so adding to products doesn't lengthen it. The shifted
    // ids keep the added goods distinct from the originals.
    products.push({ ...product, product_id: product.product_id + 90_000 })
  }
  await openApp({ path: `${PATH}?merchantId=202`, server })
  await expect.element(page.getByText('联系商家')).toBeVisible()
  const slides = topPage()!.frame!.querySelector('.slides')!
  const track = slides.querySelector('ul')!
  expect(track.children).toHaveLength(2)
  // On the first slide a swipe of 80 only belongs to the slides. The store opens from the last
  // one, and there a pull of 40 is still too short.
  swipe(slides, -80, 0)
  expect(topPage()!.route).toContain('companyInfo')
  track.scrollTo({ left: track.clientWidth, behavior: 'instant' })
  // Waits until the page itself has noticed the last slide, since the swipe that follows depends
  // on it.
  await expect.poll(() => slides.querySelector('.dots i:last-child')).toHaveClass('on')
  swipe(slides, -40, 0)
  expect(topPage()!.route).toContain('companyInfo')
  swipe(slides, -80, 0)
  await arriveAt(STORE)
})

test('at a fair the exhibits stand first, and only what the mall sells leads there', async () => {
  const server = createServer()
  // The spy still passes requests on, so the app works as usual while their addresses are kept for
  // the check at the end.
  const fetched = vi.spyOn(server, 'fetch')
  await openApp({ path: `${PATH}?merchantId=201&${AT_FAIR}`, user: 1, server })
  await page
    .getByRole('button', { name: /HK-160S/ })
    .first()
    .click()
  await arriveAt('pagePro/detail/index')
  back()
  const track = topPage()!.frame!.querySelector('.slides ul')!
  track.scrollTo({ left: track.clientWidth, behavior: 'instant' })
  // This exhibit isn't sold in the mall, so it opens a dialog with the exhibitor's phone instead
  // of a product page.
  await button('新品首发 现场演示').click()
  await button('打电话联系展商').click()
  await expect.element(button('立即呼叫')).toBeVisible()
  await button('取消').click()
  await page.getByRole('dialog', { name: '展品' }).getByRole('button', { name: '关闭' }).click()
  await button('分享').click()
  await expect.element(page.getByRole('dialog', { name: '分享给好友' })).toBeVisible()
  const asked = fetched.mock.calls.find(([{ url }]) => url.includes('share_config'))!
  // Both merchantId and czs_id are 201 here, so it is the type that shows that the exhibitor's
  // texts were asked for.
  expect(asked[0].url).toContain('type=czsInfo&id=201')
})
