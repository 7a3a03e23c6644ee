import { expect, test } from 'vitest'
import { followAddress } from '@/platform/pages/address'
import { back, open, pageStack, redirect, switchTab } from '@/platform/pages/stack'
import { openApp } from './app'

/** A page that asks nobody to sign in. */
const PAGE = '/pages/version/index'
const opened = () => pageStack().map(({ query }) => query.n)
const address = () => location.hash

test("the address follows the pages, and the browser's back key is the phone's", async () => {
  await openApp({ path: `${PAGE}?n=1` })
  followAddress()
  expect(address()).toBe(`#${PAGE}?n=1`)

  await open(PAGE, { n: 'PP & ABS' })
  await expect.poll(address).toBe(`#${PAGE}?n=PP%20%26%20ABS`)
  history.back()
  await expect.poll(opened).toEqual([undefined, '1'])
  await expect.poll(address).toBe(`#${PAGE}?n=1`)

  await redirect(PAGE, { n: 2 })
  await open(PAGE, { n: 3 })
  await open(PAGE, { n: 4 })
  back(2)
  await expect.poll(address).toBe(`#${PAGE}?n=2`)
  history.back()
  await expect.poll(opened).toEqual([undefined])

  location.hash = `#${PAGE}?n=5`
  await expect.poll(opened).toEqual([undefined, '5'])
  await switchTab('/pages/mine/index')
  await expect.poll(address).toBe('#/pages/mine/index')
})
