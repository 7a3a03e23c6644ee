/*
 * Drives the app through the browser's own history and checks that address, page stack and history
 * depth agree. Each test starts the app first and follows the address afterwards, then moves
 * either through the app's stack functions or through history.back. Pages and history settle some
 * time after a call, so most expectations poll. The launch table needs no running app: it sets an
 * address, reads it and puts the old one back.
 */
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { readLaunchQuery } from '@/platform/launch'
import { messages, showDialog } from '@/platform/messages'
import { followAddress } from '@/platform/pages/address'
import { back, open, pageStack, redirect, switchTab, topPage } from '@/platform/pages/stack'
import { openApp } from './app'

/** A page that asks nobody to sign in. */
const PAGE = '/pages/version/index'
/**
 * The home tab at the bottom has no n, so it shows as undefined in the expected lists.
 */
const opened = () => pageStack().map(({ query }) => query.n)
const address = () => location.hash
const depth = () => (history.state as { depth: number }).depth

/**
 * Does nothing until a test follows the address, so the clean-up also works after the launch
 * tests, which never do.
 */
let stop = () => {}
const follow = () => {
  stop = followAddress()
}
afterEach(() => {
  stop()
  history.replaceState(null, '', '#')
})

test("the address follows the pages, and the browser's back key is the phone's", async () => {
  await openApp({ path: `${PAGE}?n=1` })
  follow()
  expect(address()).toBe(`#${PAGE}?n=1`)

  await open(PAGE, { n: 'PP & ABS' })
  // The "&" in the value has to be escaped, or it would start another parameter.
  await expect.poll(address).toBe(`#${PAGE}?n=PP%20%26%20ABS`)
  history.back()
  await expect.poll(opened).toEqual([undefined, '1'])
  await expect.poll(address).toBe(`#${PAGE}?n=1`)

  await redirect(PAGE, { n: 2 })
  await open(PAGE, { n: 3 })
  await open(PAGE, { n: 4 })
  // Pages 3 and 4 go, and page 2 is left because redirect had put it in the place of page 1.
  back(2)
  await expect.poll(address).toBe(`#${PAGE}?n=2`)
  history.back()
  await expect.poll(opened).toEqual([undefined])

  location.hash = `#${PAGE}?n=5`
  await expect.poll(opened).toEqual([undefined, '5'])
  await switchTab('/pages/mine/index')
  await expect.poll(address).toBe('#/pages/mine/index')
})

// Browsers forget the first entries when there are more than 50.
test.each([3, 60])('after a reload among %i pages one press goes back one page', async (pages) => {
  // Stands for the entries an earlier run left in this tab: the app starts with two pages, yet the
  // history holds more. Depth must settle at 1, so that a single press reaches the home tab at 0.
  for (let depth = 0; depth <= pages; depth++) history.pushState({ depth }, '', `#${PAGE}?n=3`)
  await openApp({ path: `${PAGE}?n=3` })
  follow()
  await expect.poll(depth).toBe(1)
  history.back()
  await expect.poll(opened).toEqual([undefined])
  await expect.poll(depth).toBe(0)
})

test('the back key closes what lies over a tab page before it leaves the app', async () => {
  await openApp()
  follow()
  // Not awaited, since the dialog has to stay open while the back key is pressed.
  void showDialog({ content: '确定吗' })
  await expect.poll(depth).toBe(1)
  history.back()
  await expect.poll(() => messages.dialogs).toEqual([])
  expect(depth()).toBe(0)

  await page.getByRole('button', { name: '发布' }).click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await expect.poll(depth).toBe(1)
  history.back()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.poll(depth).toBe(0)
  expect(topPage()!.route).toBe('pages/index/index')
})

test('the back key leaves a web page at once, however far one has gone in it', async () => {
  await openApp()
  follow()
  await open('/pages/webview/index', { url: `${location.origin}/static/logo.svg` })
  // Looked up anew on each call. The window inside can be read because the framed pictures come
  // from the test's own origin.
  const inside = () => topPage()!.frame!.querySelector('iframe')!.contentWindow!
  const shown = () => inside().document.readyState === 'complete' && inside().location.pathname
  await expect.poll(shown).toBe('/static/logo.svg')
  for (const next of ['/static/vip.svg', '/static/search.svg']) {
    inside().location.href = next
    await expect.poll(shown).toBe(next)
  }
  // One step for the web page and one for each of the two addresses opened inside it; a single
  // press must undo all three.
  await expect.poll(depth).toBe(3)
  history.back()
  await expect.poll(() => topPage()!.route).toBe('pages/index/index')
  await expect.poll(depth).toBe(0)
})

// Each row holds the launch address, what must be left of it, and the query read. Account and
// password leave the address and come back decoded, while other parameters stay as written, such
// as "a+b".
test.each([
  ['?account=13800000001&pwd=a%26b', '', { account: '13800000001', pwd: 'a&b' }],
  [
    '#/pages/version/index?n=1&account=13800000001&pwd=a%26b',
    '#/pages/version/index?n=1',
    { account: '13800000001', pwd: 'a&b' },
  ],
  ['#?account=13800000001', '', { account: '13800000001' }],
  ['#/pages/version/index?n=a+b', '#/pages/version/index?n=a+b', {}],
])('the launch address %s keeps no account: "%s"', (launched, left, query) => {
  const before = location.href
  // Changes the address without loading the test page again.
  history.replaceState(null, '', `/${launched}`)
  expect(readLaunchQuery()).toEqual(query)
  expect(location.search + location.hash).toBe(left)
  history.replaceState(null, '', before)
})
