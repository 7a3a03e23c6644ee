import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { PagePath } from '@/config/pages'
import type { QueryInput } from '@/platform/pages/paths'
import { open, topPage } from '@/platform/pages/stack'
import { createServer, openApp } from './app'

const FAIR = '/api/store/product/zh_data'
const [subscription] = createServer().control.world.subscriptions

test.for<[path: PagePath, query: QueryInput, request: string, shown: string]>([
  ['/pages/zhpmt/index', { id: 22600 }, '/api/store/product/detailinfo', '[aria-label=平面图]'],
  ['/pagepublic/exhibition/plan/index', { id: 22600 }, '/api/store/product/detailinfo2', '[alt=平面图]'],
  ['/pagepublic/exhibition/touristList/list', { id: 22600, type: 2 }, '/api/store/product/czs_lst3', '.categories'],
  ['/pagepublic/exhibition/exhibitorPassApplication/index', { id: 22600 }, FAIR, '[placeholder=请填写参展人姓名]'],
  ['/pagepublic/huiyi/subPage/exhibitorList', { id: 22600 }, '/api/store/product/czs_lst_page', '.categories'],
  ['/pagepublic/huiyi/subPage/menpiaoBuy', { id: 22603, unique: 'x' }, FAIR, 'input:not([type=checkbox])'],
  ['/pagepublic/find/zzRead/index', { id: 925 }, '/api/zz/getzzPages', 'article h1'],
  ['/pagepublic/find/zzOrderSendRecord/index', { id: subscription!.tc_order_id }, '/api/zz/dysendlist', 'time'],
  ['/pagePro/AD/ADInfo/index', {}, '/api/svip/pay_ggw_lst', 'canvas'],
  ['/pagepublic/community/communityUser/index', { id: 5 }, '/api/community/user/info', '.post-card'],
])('%s stands whole after another try', async ([path, query, request, shown]) => {
  const { server } = await openApp({ user: 1 })
  server.control.fail({ path: request, http: 502, times: 1 })
  await open(path, query)
  await page.getByRole('button', { name: '重新加载' }).last().click()
  await expect.poll(() => topPage()!.frame!.querySelector(shown)).toBeTruthy()
})
