/*
 * Tests paged lists on two levels: the state that `usePagedList` keeps, and what the user sees and
 * scrolls on real pages of the app. The test server is told in advance to delay or refuse the next
 * requests to a path, which makes replies overtake each other in a known order. Its records are
 * changed in place to see whether a list has been read again. Rules set for the server are used up
 * by the requests that follow, so the order of the calls within a test matters.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h } from 'vue'
import { merchantList } from '@/api/companies'
import { usePagedList } from '@/composables/pagedList'
import { showOver } from '@/platform/pages/lifecycle'
import { appVisible, back, open, topPage } from '@/platform/pages/stack'
import { known } from '@/services/request'
import { createServer, openApp } from '../../test/app'
import { listenTo } from '../../test/asked'
import PagedList from './PagedList.vue'

const PATH = '/api/store/merchant/lst'

/**
 * Panels of tabs that aren't chosen are inert, so this finds the box of the one in use.
 */
const scroller = () => [...document.querySelectorAll<HTMLElement>('[role=tabpanel]:not([inert]) > div')].at(-1)!
const rows = () => scroller().querySelectorAll('article').length

test('only the newest filter fills the list, whatever the replies do', async () => {
  const { server } = await openApp()
  const list = usePagedList((params) => merchantList(params))
  // Only the first of the two requests is held for 200 ms, so the reply to the older filter comes
  // after that to the newer one.
  server.control.fail({ path: PATH, times: 1, delay: 200 })
  const late = list.load({ keyword: '海科' })
  await list.load({ keyword: '德塑' })
  // The overtaken reply has to be in before the check, or the test would pass without having tried
  // anything.
  await late
  expect(list.state.data.map((row) => row.mer_name)).toEqual([expect.stringContaining('德塑')])
  expect(list.state.loadingStatus).toBe('list-no')

  // The same race with a refusal: an overtaken request must neither mark the list as failed nor
  // move its page. Page 2 is the one to be asked for next.
  server.control.fail({ path: PATH, times: 1, delay: 200, status: 400, message: '太忙了' })
  const failing = list.load({ keyword: '海科' })
  await list.load({})
  await failing
  expect(list.state).toMatchObject({ failed: false, refreshing: false, loadingStatus: '', page: 2 })

  // What can't be read again stands on; rows that answer another question don't.
  server.control.fail({ path: PATH, times: 2, status: 400, message: '太忙了' })
  // Each of the two refusals is spent by one call. The first keeps its 10 rows, as the filter is
  // the same; the second empties the list, as the keyword is new.
  await expect(list.refresh()).rejects.toThrow('太忙了')
  expect(list.state.data).toHaveLength(10)
  await expect(list.refresh({ keyword: '海科' })).rejects.toThrow('太忙了')
  expect(list.state).toMatchObject({ data: [], failed: true })

  // Who scrolls on while the rows are read again gets both.
  await list.load({})
  // The delay holds the request of `renew`, so both calls of `more` come while it is under way.
  // Together they add one page, 20 rows and not 30.
  server.control.fail({ path: PATH, times: 1, delay: 200 })
  const renewed = vi.fn()
  void list.renew().then(renewed)
  await Promise.all([list.more(), list.more()])
  expect(renewed).toHaveBeenCalled()
  expect(list.state.data).toHaveLength(20)

  // One that was not in sight while its rows changed is read again as a whole, and until that has been done.
  const last = list.state.data.at(-1)!
  // The last row is the 20th and lies on the second page, so reading only the first page again
  // would leave its old name.
  server.control.world.merchants.find(({ mer_id }) => mer_id === last.mer_id)!.mer_name = '新店名'
  list.expire(true)
  server.control.fail({ path: PATH, times: 1, http: 502 })
  // The refused attempt leaves the old rows in place and doesn't use up the expiry, so the next
  // `show` with the same filter still reads everything.
  await expect(list.show({})).rejects.toThrow()
  expect(list.state.data).toHaveLength(20)
  await list.show({})
  expect(list.state.data).toHaveLength(20)
  expect(list.state.data.at(-1)!.mer_name).toBe('新店名')

  // A page that was asked for before the list began anew must not be added to it.
  server.control.fail({ path: PATH, times: 1, delay: 200 })
  // The held reply belongs to the list before `reset`. It is awaited after the new keyword's
  // single row has come, so rows added by mistake would show in the length.
  const more = list.more()
  void list.more()
  list.reset()
  await list.show({ keyword: '海科' })
  await more
  expect(list.state.data).toHaveLength(1)

  // The row object itself tells whether the list was read: the same object means no new rows were
  // put in. After `expire` the old one stays until the reply is there, while another keyword
  // empties the list at once.
  const [first] = list.state.data
  await list.show({ keyword: '海科' })
  expect(list.state.data[0]).toBe(first)
  list.expire()
  const shown = list.show({ keyword: '海科' })
  expect(list.state.data[0]).toBe(first)
  await shown
  expect(list.state.data[0]).not.toBe(first)
  const other = list.show({ keyword: '德塑' })
  expect(list.state.data).toEqual([])
  await other
  expect(list.state.data[0]!.mer_name).toContain('德塑')
})

// Each case gives the replies page by page, with two rows to a page, and the status after the
// last: 'list-no' at the end, 'noData' for an empty list, '' while more may follow. A single page
// without new rows doesn't end a list that has no count, as rows may have moved down; a second one
// in a row does.
test.for<[string, { list: number[]; count?: number }[], string]>([
  ['a full page of all there is', [{ list: [1, 2], count: 2 }], 'list-no'],
  ['no count and a full page', [{ list: [1, 2] }], ''],
  [
    'an empty page after a full one',
    [
      { list: [1, 2], count: 5 },
      { list: [], count: 5 },
    ],
    'list-no',
  ],
  ['everything at once', [{ list: [1, 2, 3], count: 3 }], 'list-no'],
  ['nothing', [{ list: [], count: 0 }], 'noData'],
  ['a short page though more follow', [{ list: [1], count: 5 }], ''],
  [
    'a row that a new one on top has moved',
    [
      { list: [1, 2], count: 4 },
      { list: [2, 3], count: 5 },
    ],
    '',
  ],
  ['the same without a count', [{ list: [1, 2] }, { list: [2, 3] }], ''],
  ['a whole page that new ones have moved', [{ list: [1, 2] }, { list: [1, 2] }], ''],
  ['the last page again and again', [{ list: [1, 2] }, { list: [1, 2] }, { list: [1, 2] }], 'list-no'],
])('%s', async ([, replies, status]) => {
  const list = usePagedList(async ({ page }) => ({ status: 200, message: '', data: replies[page - 1]! }), {
    limit: 2,
    indicator: false,
    read: (data) => data,
  })
  await list.load()
  for (let page = 2; page <= replies.length; page++) await list.more()
  expect(list.state.loadingStatus).toBe(status)
  // A row that came on two pages, such as 2 in [1, 2] and [2, 3], must be kept once.
  expect(list.state.data).toEqual([...new Set(list.state.data)])
  // Reading the same replies again must change nothing, neither rows nor page nor status.
  const before = { ...list.state }
  await list.renew()
  expect(list.state).toEqual(before)
})

test('a list goes on at its end, tries again when told to, and keeps its place beside others', async () => {
  const server = createServer()
  // The first page comes, the second doesn't. A third request would succeed, so nothing may be asked for by itself.
  server.control.fail({ path: PATH, times: 1 })
  // The rules apply in turn: the one above names no status and just uses up the first request,
  // this one refuses the second.
  server.control.fail({ path: PATH, times: 1, status: 400, message: '太忙了' })
  await openApp({ path: '/demo/index?show=Lists', server })
  const again = page.getByRole('button', { name: '重新加载' })
  await expect.element(again).toBeVisible()
  // Time enough for a list that tries again by itself to give itself away with 20 rows.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(rows()).toBe(10)
  await again.click()
  await expect.poll(() => rows()).toBe(20)

  // Each tab keeps its own place, so 300 must still hold after a visit to the empty one.
  scroller().scrollTo({ top: 300 })
  await page.getByRole('tab', { name: '搜不到' }).click()
  await expect.element(page.getByText('很遗憾，搜不到您要的信息哦！')).toBeVisible()
  await page.getByRole('tab', { name: '企业库' }).click()
  await expect.poll(() => rows()).toBe(20)
  expect(scroller().scrollTop).toBe(300)
})

test('another category begins at its first row', async () => {
  await openApp({ path: '/pagepublic/huiyi/subPage/exhibitorList?id=22600' })
  const box = () => topPage()!.frame!.querySelector<HTMLElement>('[role=tabpanel]:not([inert]) > div')!
  const shown = () => box().querySelectorAll('.present').length
  await expect
    .poll(() => {
      // The browser stops at the real end of the box, so every poll reaches the bottom and calls
      // for the next page until more than 40 are there.
      box().scrollTo({ top: 1e6 })
      return shown()
    })
    .toBeGreaterThan(40)
  topPage()!.frame!.querySelectorAll<HTMLElement>('.categories button')[2]!.click()
  // First the many old rows have to go, then the new ones have to come; the second check alone
  // would already pass on the old rows.
  await expect.poll(shown).toBeLessThan(20)
  await expect.poll(shown).toBeGreaterThan(0)
  expect(box().scrollTop).toBe(0)
})

test('what was left for a day is read again in place', async () => {
  const { server } = await openApp({ path: '/pagepublic/searchcon/index?search=机' })
  await expect.poll(() => topPage()!.frame!.innerText).toContain('¥')
  const { scroller } = topPage()!
  scroller!.scrollTo({ top: 200 })
  for (const product of server.control.world.products) product.store_name = `新到 ${product.store_name}`
  // Only the date is faked. Timers go on running, which polling depends on.
  vi.useFakeTimers({ toFake: ['Date'] })
  for (const [minutes, shows] of [
    [5, false],
    [1440, true],
  ] as const) {
    // The clock moves while the app is out of sight: 5 minutes away leave the rows alone, a
    // further 1440, a whole day, have them read again.
    appVisible(false)
    vi.setSystemTime(Date.now() + minutes * 60_000)
    appVisible(true)
    if (shows) await expect.poll(() => topPage()!.frame!.innerText).toContain('新到')
    else expect(topPage()!.frame!.innerText).not.toContain('新到')
  }
  expect(scroller!.scrollTop).toBe(200)
  vi.useRealTimers()
})

test('a list is read again after what is gone, and after nothing else', async () => {
  const { server } = await openApp({ path: '/pagepublic/searchcon/index?search=机' })
  const asked = listenTo(server)
  const text = () => topPage()!.frame!.innerText
  const { products } = server.control.world
  // The list may not be drawn yet, in which case the first product of all is taken and waited for.
  const product = products.find(({ store_name }) => text().includes(store_name)) ?? products[0]!
  await expect.poll(text).toContain(product.store_name)
  const visit = async (says: string) => {
    await open('/pagePro/detail/index', { id: product.product_id, type: 0 })
    await expect.poll(text).toContain(says)
    back()
  }
  await visit(product.store_name)
  // The list can't know of this yet. It learns of it when the product's page finds nothing.
  products.splice(products.indexOf(product), 1)
  expect(text()).toContain(product.store_name)
  await visit('返回上一页')
  await expect.poll(text).not.toContain(product.store_name)
  // The product's page asks for others by its number.
  expect(asked('/api/product/spu/lst').filter(({ product_id }) => !product_id)).toHaveLength(1)
})

test('a list that the server refuses says why, and may be asked for again', async () => {
  const server = createServer()
  server.control.fail({ path: PATH, times: 1, status: 400, message: '您没有该店铺的管理权限' })
  await openApp({ path: '/demo/index?show=Lists', server })
  const again = page.getByRole('button', { name: '重新加载' })
  // The control for trying again carries the server's own message.
  await expect.element(again).toHaveTextContent('您没有该店铺的管理权限')
  await again.click()
  await expect.poll(() => rows()).toBeGreaterThan(0)
})

test('a row that cannot be drawn is left out and told once, and no list at all is an empty one', async () => {
  // Replaced so that the reports can be counted and don't fail the run.
  const told = vi.spyOn(window, 'reportError').mockImplementation(() => {})
  await openApp()
  const rows = [1, 2, 3, 4].map((id) => ({ id }))
  const broken = usePagedList(async () => known({ list: rows, count: rows.length }))
  await broken.load()
  const draw = ({ row }: { row: object }) => {
    const { id } = row as (typeof rows)[number]
    if (id === 2 || id === 3) throw new Error('broken')
    return h('article', id)
  }
  showOver(
    defineComponent(() => () => h('main', h(PagedList, { list: broken }, { default: draw }))),
    {},
  )
  // Two of four rows throw, the other two are drawn, and both errors make a single report.
  await expect.poll(() => document.querySelectorAll('main article').length).toBe(2)
  expect(told).toHaveBeenCalledTimes(1)

  // The server may send null in place of rows.
  const list = usePagedList(async () => ({ status: 200, message: '', data: { list: null, count: 0 } }))
  await list.load()
  expect(list.state).toMatchObject({ data: [], loadingStatus: 'noData' })
})
