/*
 * Tests the plan of a fair from its parts up to whole visits. The first tests call the filter,
 * sorting and drawing functions directly with small made-up booths and nodes. The last two open
 * the app on a test server whose world they read and change, to buy a lot and to tap booths after
 * the sale.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Booth } from '@/api/records/exhibition'
import { back } from '@/platform/pages/stack'
import { payOrders } from '../../../sample/world/orders'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { drawPlan, targetAt } from './drawing'
import { colourOf, ruleOf, sorted, type Filter } from './filters'

const booth = (more: Partial<Booth>) =>
  ({ stock: 1, zhanwei_type: '标展', zhanwei_type2: '', is_butie: 0, ...more }) as Booth

// Listing and colouring differ for subsidies: `is_butie: 2` is listed, being above 0, but stays
// red because only 1 is coloured. The booth with `stock: 0` is listed yet grey, since whether it
// is for sale is decided before the filter's colour.
test.each<[Filter, Partial<Booth>, isListed: boolean, colour: string]>([
  ['bz', {}, true, '#a9c344'],
  ['tz', {}, false, '#d81417'],
  ['gd', { zhanwei_type: '光地', stock: 0 }, true, '#afafaf'],
  ['bt', { is_butie: 2 }, true, '#d81417'],
  ['bt', { is_butie: 1 }, true, '#a9c344'],
  ['dkk', { zhanwei_type2: '双开口' }, true, '#a9c344'],
  ['dkk', {}, false, '#d81417'],
  ['all', {}, false, '#d81417'],
])('the filter %s and a booth with %j', (filter, more, isListed, colour) => {
  expect(ruleOf(filter).lists(booth(more))).toBe(isListed)
  expect(colourOf(booth(more), filter, false)).toBe(colour)
  // Being chosen outranks both the filter and the stock.
  expect(colourOf(booth(more), filter, true)).toBe('#18B74E')
})

test('booths are ordered by the price of a square metre as a number', () => {
  // Compared as text, '1000' would come before '90.5' and '900'.
  const booths = ['900', '1000', '90.5'].map((volume_unit) => booth({ volume_unit }))
  const prices = (order: 'asc' | 'desc') => sorted(booths, order).map(({ volume_unit }) => volume_unit)
  expect(prices('asc')).toEqual(['90.5', '900', '1000'])
  expect(prices('desc')).toEqual(['1000', '900', '90.5'])
})

test('a drawing can do nothing but be seen', () => {
  // The blank before `javascript:` checks that leading white space doesn't hide the scheme from
  // `isSafe`.
  const attr = { id: 'content', x: 0, y: 0, width: 10, height: 10, onclick: 'alert(1)', fill: ' javascript:alert(1)' }
  const nodes = [
    { tagName: 'rect', attr },
    { tagName: 'script', html: 'alert(1)' },
    { tagName: 'text', children: [{ tagName: 'tspan', html: '<img src=x>' }] },
    { tagName: 'rect', attr: { ...attr, id: 'b', x: 5 } },
  ]
  const { element, booths, targets, steps } = drawPlan(nodes, 750, 750, (id) => id.length > 0)
  // The steps are lazy: until they are run the drawing is empty, and the check for forbidden
  // markup would pass without proving anything.
  Array.from(steps)
  expect(element.outerHTML).not.toMatch(/alert|<img|<script|id=/)
  expect(element.textContent).toContain('<img src=x>')
  expect([...booths.keys()]).toEqual(['content', 'b'])
  // The first booth spans 0 to 10 and the second 5 to 15, so 7 lies in both and the later one,
  // drawn on top, is found.
  expect(targetAt(targets, { x: 7, y: 5 })?.id).toBe('b')
  // An edge belongs to neither.
  expect(targetAt(targets, { x: 5, y: 5 })?.id).toBe('content')
})

const PLAN = '/pages/zhpmt/index?id=22600&area=N1 注塑馆'
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a lot of open ground is found, chosen and ordered', async () => {
  const { server } = await openApp({ path: PLAN, user: 1 })
  const { world } = server.control
  await button('光地').click()
  const list = page.getByRole('region', { name: '展位列表' })
  await expect.element(list).toHaveTextContent('可售卖展位 2个')
  const offers = list.getByRole('article').filter({ has: page.getByRole('button', { name: '购买' }) })
  // Waits for the offers, because `element()` below reads the page at once and doesn't retry.
  await expect.element(offers.first()).toBeVisible()
  // The lot is remembered by its name, as its position means nothing once the lots are reversed.
  // The order's `mark` must carry the same name.
  const [wanted] = offers
    .first()
    .element()
    .textContent!.match(/[A-D] 地块/)!
  // The next answer has the lots in another order.
  for (const { lots } of world.halls[0]!.stands) lots.reverse()
  await offers.first().getByRole('button', { name: '购买' }).click()
  await arriveAt('pagepublic/exhibition/booth/index')
  await button('购买此展位').click()
  await arriveAt('pagepublic/exhibition/buyInfo/index')
  await page.getByLabelText(/联系人/).fill('王建国')
  await page.getByLabelText(/展品范围/).fill('注塑件')
  await button('填好了 立即去付款').click()
  await arriveAt('pagePro/cashier/index')
  const { mark, orderProduct, group_order_id } = world.orders[0]!
  expect(mark).toBe(wanted)
  expect(orderProduct[0]!.svg_id).toMatch(/^N1-A1/)

  const buyer = world.people.get(1)!
  buyer.user.now_money = '999999.00'
  // The payment is made in the server's world, not by tapping through the cashier page, after the
  // balance has been raised to cover it.
  payOrders(world, buyer, group_order_id, 'balance')
  // The list below has heard of it.
  back(2)
  await expect.element(list).toHaveTextContent('上海建国塑料制品有限公司')
})

test('once the sale is over, only those who have a booth can be looked at', async () => {
  const server = createServer()
  server.control.world.fairs['17']!.kz_start_time = '2020-01-01 09:00:00'
  await openApp({ path: PLAN, server })
  const plan = page.getByRole('img', { name: '平面图' })
  await expect.element(plan).toBeVisible()
  const tap = async (id: string) => {
    const stand = server.control.world.halls[0]!.stands.find((stand) => stand.id === id)!
    const { x, y } = stand.outline as { x: number; y: number }
    // Turns plan units into px. At a width of 660 px the scale is 0.5, so a booth at x = 100 is
    // tapped at 55. The 10 units lead inside the booth, since its edges don't count as part of it.
    const scale = plan.element().getBoundingClientRect().width / 1320
    await plan.click({ position: { x: (x + 10) * scale, y: (y + 10) * scale } })
  }
  await tap('N1-A11')
  await expect.element(page.getByText('该展会已经结束购买啦~ 请联系主办方咨询')).toBeVisible()
  // Only meaningful after the message above has appeared; before the tap is handled the region
  // would be absent anyway.
  await expect.element(page.getByRole('region', { name: /展位号/ })).not.toBeInTheDocument()
  await tap('N1-A01')
  await expect.element(page.getByRole('region', { name: '展位号：N1-A01' })).toHaveTextContent('宁波海科塑机有限公司')
})
