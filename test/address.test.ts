import { expect, test } from 'vitest'
import { followAddress } from '@/platform/pages/address'
import { back, open, pageStack, redirect, switchTab } from '@/platform/pages/stack'
import { openApp } from './app'

const routes = () => pageStack().map(({ route }) => route.split('/').at(-2))
const address = () => location.hash

test("the address follows the pages, and the browser's back key is the phone's", async () => {
  await openApp({ path: '/pagePro/refund/index?id=7' })
  followAddress()
  expect(address()).toBe('#/pagePro/refund/index?id=7')

  await open('/pagePro/order/index', { keyword: 'PP & ABS' })
  await expect.poll(address).toBe('#/pagePro/order/index?keyword=PP%20%26%20ABS')
  history.back()
  await expect.poll(routes).toEqual(['index', 'refund'])
  await expect.poll(address).toBe('#/pagePro/refund/index?id=7')

  await redirect('/pagePro/goods/index')
  await open('/pagePro/order/index')
  await open('/pagePro/refund/index')
  back(2)
  await expect.poll(address).toBe('#/pagePro/goods/index')
  history.back()
  await expect.poll(routes).toEqual(['index'])

  location.hash = '#/pageMine/set/set'
  await expect.poll(routes).toEqual(['index', 'set'])
  await switchTab('/pages/mine/index')
  await expect.poll(address).toBe('#/pages/mine/index')
})
