/*
 * Drives the cart page in a real browser against a mock server and checks that screen and server
 * agree after quick taps, refusals, price changes and deletions. Most tests begin with openCart,
 * which hands back the server and a reader of the quantities it holds. Rules set through
 * server.control bend chosen answers, while control.world is the server's own data, which a test
 * reads or alters without the page being told.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { cartcount } from '@/api/home'
import { back, topPage } from '@/platform/pages/stack'
import { createServer, openApp } from '../../../test/app'

const path = '/pagePro/goodsCart/index'
const button = (name: string | RegExp) => page.getByRole('button', { name })
const dryer = page.getByRole('checkbox', { name: /^信塑 料斗干燥机/ })
const total = page.getByText('合计：')
/** At once, so that no timer can run in between. */
const tap = (name: string, place = 0) => (button(name).nth(place).element() as HTMLElement).click()

/**
 * Waiting for the first total means that the cart is loaded and priced before a test taps. counts
 * reads the world anew at each call, so it shows what has reached the server, not what the screen
 * claims.
 */
async function openCart() {
  const { server } = await openApp({ path, user: 1 })
  await expect.element(total).toHaveTextContent('¥6103.00')
  const counts = () => server.control.world.people.get(1)!.cart.map(({ cart_num }) => cart_num)
  return { server, counts }
}

test('what the screen says is ordered, however fast it was tapped', async () => {
  const { counts } = await openCart()
  expect(counts()).toEqual([2, 4, 30, 50])
  // The first row goes 2 + 1 + 1 = 4 and the second 4 - 1 = 3, and unticking the dryer leaves two
  // of three lines to order. None of this waits for an answer in between.
  tap('增加')
  tap('增加')
  tap('减少', 1)
  ;(dryer.element() as HTMLElement).click()
  tap('去结算')
  await expect.poll(() => topPage()?.route).toBe('pagePro/write/index')
  expect(counts()).toEqual([4, 3, 30, 50])
  expect(topPage()!.query.cart_id!.split(',')).toHaveLength(2)

  back()
  // The dryer was unticked before the order; on coming back it is ticked again and counts in the
  // total.
  await expect.element(dryer).toBeChecked()
  await expect.element(total).toHaveTextContent('¥10477.00')
})

test('a refused quantity gives way to the one that the server holds', async () => {
  const { server, counts } = await openCart()
  // The refusal is spent on this one change. The 12 must then disappear from the row, and the
  // server must still hold 2.
  server.control.fail({ path: '/api/user/cart/change', status: 400, message: '库存不足', times: 1 })
  await button('购买数量').first().click()
  await page.getByRole('textbox', { name: '购买数量' }).fill('12')
  await button('保存').click()
  await expect.element(page.getByText('库存不足')).toBeVisible()
  await expect.element(button('购买数量').first()).toHaveTextContent('2')
  expect(counts()[0]).toBe(2)
})

test('a line that can be ordered no more says why, and the rest is bought', async () => {
  const { server } = await openCart()
  const { new_sku } = server.control.world.products.find(({ product_id }) => product_id === 20701)!
  // The cart holds 2 of these, so a stock of 1 is too little until the quantity is lowered further
  // down.
  for (const sku of new_sku) sku.stock = 1
  await button('去结算(3)').click()
  await expect.element(page.getByText('库存只剩1件，请修改数量')).toBeVisible()
  await expect.element(dryer).not.toBeChecked()
  await button('去结算(2)').click()
  await expect.element(button('提交订单')).toBeVisible()
  back()
  await expect.element(button('去结算(2)')).toBeVisible()
  await button('减少').first().click()
  await expect.element(dryer).toBeChecked()
  await expect.element(page.getByText('库存只剩1件，请修改数量')).not.toBeInTheDocument()
})

test('rows tell the price by which the total was reckoned, even if it has changed meanwhile', async () => {
  const { server } = await openCart()
  const { new_sku } = server.control.world.products.find(({ product_id }) => product_id === 20701)!
  for (const sku of new_sku) sku.price = '2000.10'
  // The press is on another row than the repriced one, so the new price shows only if the rows
  // take it from the latest reckoning.
  await button('增加').last().click()
  await expect.element(page.getByText('¥2000.10')).toBeVisible()
})

test('the price of an earlier selection never replaces that of a later one', async () => {
  const { server } = await openCart()
  // Kept in a constant because its times is counted down in place: 0 tells that the slow request
  // has reached the server, and only then is the dryer tapped again.
  const late = { path: '/api/v2/order/check_before', delay: 700, times: 1 }
  server.control.fail(late)
  await dryer.click()
  await expect.poll(() => late.times).toBe(0)
  await dryer.click()
  await expect.element(total).toHaveTextContent('¥6103.00')
  // Asked for later, it comes after the late price.
  server.control.fail({ path: '/api/user/cart/count', delay: 700 })
  await cartcount()
  await expect.element(total).toHaveTextContent('¥6103.00')
})

test('goods are deleted by the row, by the selection and with all that is sold out', async () => {
  const { counts } = await openCart()
  // A locator is looked up at each use, so this one serves all three dialogs.
  const confirm = page.getByRole('alertdialog').getByRole('button', { name: '确定' })
  await button('删除').first().click()
  await confirm.click()
  await expect.element(button('去结算(2)')).toBeVisible()
  await button('清空').click()
  await confirm.click()
  await expect.element(page.getByText('失效商品')).not.toBeInTheDocument()
  await button('管理').click()
  await button('删除(2)').click()
  await confirm.click()
  await expect.element(page.getByText('您的购物车空空如也')).toBeVisible()
  expect(counts()).toEqual([])
  await button('去逛商城').click()
  await expect.poll(() => topPage()?.route).toBe('pages/shop/index')
})

test('a cart that could not be fetched does not pass for an empty one', async () => {
  const server = createServer()
  server.control.fail({ path: '/api/user/cart/lst', http: 502 })
  await openApp({ path, user: 1, server })
  await expect.element(button('重新加载')).toBeVisible()
  await expect.element(page.getByText('您的购物车空空如也')).not.toBeInTheDocument()
  // The rule was set without times, so it holds until it is lifted here.
  server.control.mend()
  await button('重新加载').click()
  await expect.element(total).toHaveTextContent('¥6103.00')
})
