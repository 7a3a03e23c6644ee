/*
 * Orders tickets and a booth against a sample server whose world the tests can reach into, and
 * counts its orders before and after. One test lets the price expire, the other loses the answer
 * to an order that was made; either way exactly one order may come of it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { addToCart } from '../../../sample/world/cart'
import { arriveAt, createServer, openApp } from '../../../test/app'

const button = (name: string) => page.getByRole('button', { name, exact: true })

/** A price is good for a while only, and so are two taps. */
function passTime(server: ReturnType<typeof createServer>) {
  // Without its preview the server no longer knows the key that the order sends. The 2 seconds
  // exceed the 1000 ms that usePlacing gives to useSubmit.
  server.control.world.previews.clear()
  vi.setSystemTime(Date.now() + 2000)
}

test.for(['tickets', 'a booth'])('%s whose price has expired: priced again, then ordered', async (what) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const server = createServer()
  const { world } = server.control
  const before = world.orders.length
  const unique = `stand-${world.halls[0]!.stands.find(({ lots, company }) => !lots.length && !company)!.id}`
  const goods = { product_id: 22600, product_attr_unique: unique, cart_num: 1, is_new: 1, product_type: 0 }
  const { cart_id } = addToCart(world, world.people.get(1)!, goods)
  const path =
    what === 'tickets'
      ? '/pagepublic/huiyi/subPage/menpiaoBuy?id=22600&mer_id=226&unique=menpiao-22600-0-0&sys_labels=17'
      : `/pagepublic/exhibition/buyInfo/index?id=22600&cart_id=${cart_id}&unique=${unique}`
  await openApp({ server, path, user: 1 })
  if (what === 'tickets') await page.getByRole('checkbox', { name: /王建国/ }).click()
  else {
    await page.getByLabelText(/联系人/).fill('王建国')
    await page.getByLabelText(/展品范围/).fill('注塑件')
  }
  const order = button(what === 'tickets' ? '立即登记报名' : '填好了 立即去付款')
  // Has to come before passTime: a price arriving after it would still be good.
  await expect.element(order).not.toHaveClass('dim')

  passTime(server)
  await order.click()
  await expect.element(page.getByText('订单已提交或已过期，请重新确认')).toBeVisible()
  // The previews were emptied, so this one is the new price that follows the refusal.
  await expect.poll(() => world.previews.size).toBe(1)
  await expect.element(order).toHaveAttribute('aria-busy', 'false')
  expect(world.orders).toHaveLength(before)
  vi.setSystemTime(Date.now() + 2000)
  await order.click()
  await arriveAt(what === 'tickets' ? 'pagePro/orderdetail/index' : 'pagePro/cashier/index')
  expect(world.orders).toHaveLength(before + 1)
  vi.useRealTimers()
})

test('when the answer to an order got lost, the buyer is led to it and orders nothing twice', async () => {
  const server = createServer()
  const { world } = server.control
  const before = world.orders.length
  const path = '/pagepublic/huiyi/subPage/menpiaoBuy?id=22600&mer_id=226&unique=menpiao-22600-0-0&sys_labels=17'
  await openApp({ server, path, user: 1 })
  await page.getByRole('checkbox', { name: /王建国/ }).click()
  const { fetch } = server
  server.fetch = async (request) => {
    // The real server answers first, so the order exists by the time the 502 hides it.
    const reply = await fetch(request)
    return request.url.endsWith('/api/v2/order/create') ? new Response('', { status: 502 }) : reply
  }
  await button('立即登记报名').click()
  // Only leaving is checked, since openOrder goes to the order itself or, where it can't find it,
  // to the list.
  await expect.poll(() => topPage()!.route).not.toBe('pagepublic/huiyi/subPage/menpiaoBuy')
  expect(world.orders).toHaveLength(before + 1)
})
