/*
 * Plays through the plan of a fair in a browser: choosing, buying and following booths, moving
 * between areas, and what appears when a picture or the booths are missing. Each test opens the
 * page at PLAN, some with `area` and `svgId` added to point out a booth at once. Booths are
 * reached by position, not as elements, so tapBooth works out the spot from the server's outlines,
 * and the panel named after the booth tells whether it was hit.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { payOrders } from '../../../../sample/world/orders'
import { arriveAt, createServer, openApp } from '../../../../test/app'
import { passSecond } from '../../../../test/clock'

const PLAN = '/pagepublic/exhibition/plan/index?id=22600'
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const panel = (id: string) => page.getByRole('region', { name: `展位号：${id}` })

/** Taps a booth of the hall that is shown. */
async function tapBooth(server: ReturnType<typeof createServer>, id: string) {
  const { outline } = server.control.world.halls.flatMap(({ stands }) => stands).find((stand) => stand.id === id)!
  // Also narrows the type, as `x` and `y` below are read from a rectangle.
  if (outline.type !== 'rect') throw new Error(`${id} is no rectangle`)
  const frame = topPage()!.frame!
  const plan = frame.querySelector<HTMLElement>('.plan')!
  // `offsetWidth` leaves out transforms and the bounding box includes them, so their ratio is the
  // zoom. A plan 1000 wide that is shown 250 wide gives 0.25, and a booth at x = 388 is tapped at
  // (388 + 12) * 0.25 = 100. The 12 lead from the corner into the booth.
  const scale = plan.getBoundingClientRect().width / plan.offsetWidth
  await page.elementLocator(plan).click({ position: { x: (outline.x + 12) * scale, y: (outline.y + 12) * scale } })
}

test('a booth is chosen on the plan, ordered, and sold once it is paid', async () => {
  const { server } = await openApp({ path: PLAN, user: 1 })
  const { world } = server.control
  await button(/^N1 注塑馆$/).click()
  await expect.element(page.getByAltText('平面图')).toHaveAttribute('src', expect.stringMatching(/\/plan\/N1.svg$/))
  // The picture may stand before the booths have been loaded, and a tap then hits nothing, so it
  // is repeated until the panel opens.
  await expect
    .poll(async () => {
      await tapBooth(server, 'N1-H08')
      return panel('N1-H08').query()
    })
    .toBeTruthy()
  await button('购买').click()
  await arriveAt('pagepublic/exhibition/booth/index')
  await button('购买此展位').click()
  await arriveAt('pagepublic/exhibition/buyInfo/index')

  await expect.element(page.getByLabelText(/参展公司/)).toHaveValue('上海建国塑料制品有限公司')
  await button('填好了 立即去付款').click()
  await expect.element(page.getByText('请填写联系人')).toBeVisible()
  await page.getByLabelText(/联系人/).fill('王建国')
  await page.getByLabelText(/展品范围/).fill('注塑件')
  await button('填好了 立即去付款').click()
  await arriveAt('pagePro/cashier/index')
  const [order] = world.orders
  expect(order!.orderProduct[0]).toMatchObject({ svg_id: 'N1-H08' })
  expect(order!.order_extend).toContainEqual({ key: '联系人', value: '王建国', require: true })

  const buyer = world.people.get(1)!
  // Enough for the payment from the balance, which is made on the server without the app taking
  // part.
  buyer.user.now_money = '99999.00'
  payOrders(world, buyer, order!.group_order_id, 'balance')
  // The booth's page and the plan below it have heard of it.
  back()
  await expect.element(button('该展位已售出')).toBeDisabled()
  back()
  await expect.element(panel('N1-H08')).toHaveTextContent('上海建国塑料制品有限公司')
})

test('a visitor is led to a booth in a part of a hall, from where the areas are a tap away', async () => {
  await openApp({ path: `${PLAN}&area=22&svgId=N2-F05` })
  await expect.element(panel('N2-F05')).toBeVisible()
  const areas = page.getByRole('navigation', { name: '展区' })
  await expect
    .element(areas.getByRole('button', { name: '改性色母区' }).first())
    .toHaveAttribute('aria-current', 'true')
  // Showing another area clears the chosen booth, so its panel goes. The hall has areas inside it,
  // and these are now offered.
  await areas.getByRole('button', { name: 'N2 原料馆' }).click()
  await expect.element(panel('N2-F05')).not.toBeInTheDocument()
  await expect.element(areas.getByRole('button', { name: '品牌原料区' })).toBeVisible()
})

test('an exhibitor is followed once the server has done it', async () => {
  const { server } = await openApp({ path: `${PLAN}&area=1&svgId=N1-A04`, user: 1 })
  server.control.fail({ path: '/api/user/relation/create', http: 502, times: 1 })
  await button('关注TA').click()
  await expect.element(page.getByText('操作失败，请检查网络后重试')).toBeVisible()
  // A repeated request counts as a second tap for a while.
  passSecond()
  await button('关注TA').click()
  await expect.element(page.getByText('关注成功')).toBeVisible()
  // The button goes only after the success; after the failure above it was still there to be
  // tapped again.
  await expect.element(button('关注TA')).not.toBeInTheDocument()
  expect(server.control.world.people.get(1)!.follows).toContain(204)
})

test('an order knows the booth but not its hall', async () => {
  // Without `area` the whole fair is shown first, and the areas are then loaded one by one until
  // one of them has the booth.
  await openApp({ path: `${PLAN}&svgId=N3-H08` })
  await expect.element(panel('N3-H08')).toBeVisible()
})

test('of two halls in a row the latter shows its booths, though the former answers last', async () => {
  const { server } = await openApp({ path: PLAN, user: 1 })
  await expect.element(button('N1 注塑馆')).toBeVisible()
  // Slows only what is asked for before `mend`, so N1 takes 1500 ms while N3 answers at once.
  server.control.fail({ path: '/api/store/product/zh_sku_list', delay: 1500 })
  await button('N1 注塑馆').click()
  server.control.mend()
  await button('N3 包装馆').click()
  await expect
    .poll(async () => {
      await tapBooth(server, 'N3-H08')
      return panel('N3-H08').query()
    })
    .toBeTruthy()
  // Longer than the 1500 ms, so that the late answer for N1 has come in and could have done its
  // harm.
  await new Promise((resolve) => setTimeout(resolve, 1600))
  await expect.element(panel('N3-H08')).toBeVisible()
})

test('a hall without a plan says so, and missing booths are fetched again', async () => {
  const server = createServer()
  // Added before the app opens, as the halls are read with the fair.
  server.control.world.halls.push({ no: 4, code: 'W', title: '室外展场', zones: [], stands: [] })
  await openApp({ path: PLAN, server })
  await button('室外展场').click()
  await expect.element(page.getByText('暂无平面图')).toBeVisible()

  // Fails until `mend`, not just once, so the first retry fails as well and must leave the offer
  // to try again in place.
  server.control.fail({ path: '/api/store/product/zh_sku_list', http: 502 })
  await button('N1 注塑馆').click()
  await button('展位加载失败，点此重试').click()
  await expect.element(button('展位加载失败，点此重试')).toBeVisible()
  server.control.mend()
  await button('展位加载失败，点此重试').click()
  await expect.element(button('展位加载失败，点此重试')).not.toBeInTheDocument()
})
