/*
 * Checks that pages recover from failed requests through their reload button. The app starts while
 * the server still answers, then requests are made to fail, and only then is the page under test
 * opened. The first table fails everything until the server is mended; the second fails one
 * request a single time, so the next try succeeds by itself. Either way the page must end up
 * showing its content.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { PagePath } from '@/config/pages'
import type { QueryInput } from '@/platform/pages/paths'
import { open, topPage } from '@/platform/pages/stack'
import { answered, createServer, openApp } from './app'

const FAIR = '/api/store/product/zh_data'
/**
 * Taken from a server of its own while the tables are built, before any test has started one. The
 * id fits only as long as each new server holds the same first subscription.
 */
const [subscription] = createServer().control.world.subscriptions

test.for<[path: PagePath, query: QueryInput, shown: string[]]>([
  ['/pagePro/company/companyInfo/index', { merchantId: 201 }, ['关于我们', '名片']],
  ['/pagePro/company/companyStoreInfo/index', { merchantId: 201 }, ['限时秒杀', '¥']],
  ['/pagepublic/searchBrand/index', { brandId: 201 }, ['件商品在售', '¥']],
  ['/pagePro/limitedlist/index', {}, ['注塑机', '¥']],
  ['/pagePro/qiugou/qiugouList/index', {}, ['所在地', '求购']],
  ['/pageMine/commission/commissionRecruit/index', {}, ['正品货源', '推荐礼包']],
  ['/pageMine/integral/integralSignIn/index', {}, ['签到记录', '每日签到']],
])('%s stands whole after nothing of it could be had', async ([path, query, shown]) => {
  const { server } = await openApp({ user: 2 })
  server.control.fail({ http: 502 })
  await open(path, query)
  const again = page.getByRole('button', { name: '重新加载' })
  await expect.element(again.last()).toBeVisible()
  // Lets the requests of the opening page finish first. Mended earlier, the server could still
  // answer some of them, and the button would have less to recover.
  await answered()
  server.control.mend()
  await again.last().click()
  // Keeps the texts still missing, so a failure names them.
  await expect.poll(() => shown.filter((text) => !topPage()!.frame!.innerText.includes(text))).toEqual([])
  // One press must be enough for the whole page, even where several parts offered the button.
  expect(again.query()).toBeNull()
})

test.for<[path: PagePath, query: QueryInput, request: string, shown: string]>([
  ['/pages/zhpmt/index', { id: 22600 }, '/api/store/product/detailinfo', '[aria-label=平面图]'],
  ['/pagepublic/exhibition/plan/index', { id: 22600 }, '/api/store/product/detailinfo2', '[alt=平面图]'],
  ['/pagepublic/exhibition/touristList/list', { id: 22600, type: 2 }, '/api/store/product/czs_lst3', '.categories'],
  ['/pagepublic/exhibition/exhibitorPassApplication/index', { id: 22600 }, FAIR, '[placeholder=请填写参展人姓名]'],
  ['/pagepublic/huiyi/subPage/exhibitorList', { id: 22600 }, '/api/store/product/czs_lst_page', '.categories'],
  ['/pagepublic/huiyi/subPage/menpiaoBuy', { id: 22603, unique: 'x' }, FAIR, 'input:not([type=checkbox])'],
  ['/pagepublic/find/zzRead/index', { id: 925 }, '/api/zz/getzzPages', 'article h1'],
  ['/pagepublic/find/zzOrderSendRecord/index', { id: subscription!.tc_order_id }, '/api/zz/dysendlist', 'time'],
  ['/pagePro/AD/ADInfo/index', {}, '/api/svip/pay_ggw_lst', 'polyline'],
  ['/pagepublic/community/communityUser/index', { id: 5 }, '/api/community/user/info', '.post-card'],
])('%s stands whole after another try', async ([path, query, request, shown]) => {
  const { server } = await openApp({ user: 1 })
  // Limited to one failure, so nothing has to be mended before the button is pressed.
  server.control.fail({ path: request, http: 502, times: 1 })
  await open(path, query)
  await page.getByRole('button', { name: '重新加载' }).last().click()
  await expect.poll(() => topPage()!.frame!.querySelector(shown)).toBeTruthy()
})
