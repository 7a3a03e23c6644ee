/*
 * Brings pages into some state, restarts the app and checks that the same state is there again:
 * the stack, typed text, choices, pictures and scroll positions. restartApp takes what openApp
 * gave and returns the like for the new run. Elements of the old run are gone after it, so the
 * tests keep locators and functions that look things up anew.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp, restartApp } from './app'

const routes = () => pageStack().map(({ route }) => route)
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a restart brings back all pages with the way back, and what was typed and chosen', async () => {
  const app = await openApp({ user: 1 })
  await open('/pagePro/order/index')
  await open('/pages/brand/submit')
  await page.getByPlaceholder('请填写品牌中文或英文名称').fill('海天')
  // Opens a second page above the half-filled form, so the form has to come back while it is not
  // on top.
  await button('所在行业分类').click()
  await arriveAt('pages/category/index')
  const before = routes()
  await restartApp(app)
  expect(routes()).toEqual(before)

  // Made after the restart, the choice must still find its way to the form below, which shows that
  // the pages are connected again and not merely drawn.
  await button('注塑机').click()
  await button('保存').click()
  await arriveAt('pages/brand/submit')
  await expect.element(page.getByPlaceholder('请填写品牌中文或英文名称')).toHaveValue('海天')
  await expect.element(button('所在行业分类')).toHaveTextContent('注塑机')
  back()
  await expect.element(button('立即付款').first()).toBeVisible()
})

test('pages that froze the app as they came back leave the next start to the home tab', async () => {
  const path = '/pages/brand/submit'
  const { server, tab } = await restartApp(await openApp({ user: 1, path }))
  expect(topPage()!.route).toBe('pages/brand/submit')
  // A further start in the same tab, right after one that brought its page back. That page is now
  // left out, and home comes alone even though the path asks for the form.
  await openApp({ user: 1, path, server, tab })
  expect(routes()).toEqual(['pages/index/index'])
})

test('a message that was typed is still there', async () => {
  const path = '/pagepublic/chat/customer_list/chat?mer_id=201'
  const app = await openApp({ user: 1, path })
  const field = page.getByRole('textbox', { name: '输入内容' })
  await field.fill('交期多久')
  await restartApp(app)
  await expect.element(field).toHaveValue('交期多久')
})

test('a list is where it was, at the same tab, with the rows that it needs for that', async () => {
  const app = await openApp({ user: 1, path: '/pagepublic/result/index?search=塑' })
  await page.getByRole('tab', { name: '商城' }).click()
  // Panels of tabs that are not chosen are inert, so this finds the list in view.
  const list = () => topPage()!.frame!.querySelector<HTMLElement>('[role=tabpanel]:not([inert]) > div')
  const rows = () => [...(list()?.querySelectorAll<HTMLElement>('.goods-row') ?? [])]
  // The first row whose upper edge is more than 300 pixels down. Its product and its rounded
  // position together tell whether the list stands where it did.
  const inSight = () => rows().find((row) => row.getBoundingClientRect().top > 300)
  const shown = () => [inSight()?.dataset.product, Math.round(inSight()?.getBoundingClientRect().top ?? 0)]
  await expect.poll(() => rows().length).toBe(15)
  // Far beyond the end, so the browser stops at the end and the next 15 rows are loaded. The
  // position kept below needs them.
  list()!.scrollTo({ top: 1e6 })
  await expect.poll(() => rows().length).toBe(30)
  const places = () => topPage()!.places.length
  await expect.poll(places).toBe(1)
  const [end] = topPage()!.places
  list()!.scrollTo({ top: 2400 })
  // The place is noted some time after scrolling. Restarting before it has changed would bring
  // back the end of the list instead.
  await expect.poll(() => topPage()!.places[0]).not.toEqual(end)

  const before = shown()
  await restartApp(app)
  await expect.poll(shown).toEqual(before)
  // Whoever touches the page moves it by himself from then on.
  list()!.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  list()!.scrollTo({ top: 0 })
  // At the top there is nothing to return to, so no place is kept, and the list must not jump back
  // to the old one.
  await expect.poll(places).toBe(0)
  expect(list()!.scrollTop).toBe(0)
})

test.for<[what: string, path: string, scroller: string]>([
  ['a page with a strip that comes while one scrolls', '/pagepublic/titbits/titbitList/index', '.scroller'],
  ['a list below a map', '/pagepublic/map/index', '[aria-label=附近地点]'],
])('%s is where it was', async ([, path, scroller]) => {
  const app = await openApp({ user: 1, path })
  const list = () => topPage()!.frame?.querySelector<HTMLElement>(scroller)
  // The list must have more than 200 pixels to scroll, or the browser would cut the position
  // short. A content height of 900 in a frame of 600 leaves 300.
  await expect.poll(() => (list()?.scrollHeight ?? 0) - (list()?.clientHeight ?? 0)).toBeGreaterThan(200)
  list()!.scrollTo({ top: 200 })
  await expect.poll(() => topPage()!.places.length).toBe(1)
  await restartApp(app)
  await expect.poll(() => Math.round(list()?.scrollTop ?? 0)).toBe(200)
})

test('of a record that is edited only what was typed comes back', async () => {
  const app = await openApp({ user: 1, path: '/pageMine/newaddress/newaddress?id=1' })
  const field = (name: string) => page.getByRole('textbox', { name })
  await field('详细地址').fill('新茸路 160 号')
  // Changes the stored phone number behind the open form. If the whole form were brought back, the
  // old number would cover this one.
  const [address] = app.server.control.world.people.get(1)!.addresses
  address!.phone = '13900000000'
  await restartApp(app)
  await expect.element(field('详细地址')).toHaveValue('新茸路 160 号')
  await expect.element(field('手机')).toHaveValue('13900000000')
})

test('pictures come back with their form, and stay beside new ones', async () => {
  const app = await openApp({ user: 1, path: '/pageMine/setting/feedback/index' })
  // Permission and file are set on the app handed in, as the phone of the new run needs its own
  // answers.
  async function add({ phone }: typeof app) {
    phone.answers.permission = true
    phone.answers.files = [new File(['picture'], 'part.png', { type: 'image/png' })]
    await button('添加照片').click()
  }
  await add(app)
  await expect.element(button('图片1')).toBeVisible()
  // A second picture is numbered 2 only if the first has come back with the form.
  await add(await restartApp(app))
  await expect.element(button('图片2')).toBeVisible()
  // The remaining picture moves up to number 1, so the name with 2 disappears.
  await button('删除图片1').click()
  await expect.element(button('图片2')).not.toBeInTheDocument()
})
