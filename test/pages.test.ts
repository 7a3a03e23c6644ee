/*
 * Tests the page stack with a few small pages of its own instead of the app's. Those pages write
 * each step of their life into a shared log, and heard() waits for the drawing and empties it, so
 * a check sees what is new since the last one. Before every test the stack is set up and mounted
 * anew, home is opened and its entries are thrown away. A test therefore starts with home alone
 * and an empty log.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { createApp, defineComponent, h } from 'vue'
import type { PageEntry } from '@/config/pages'
import { createBus } from '@/platform/bus'
import { showDialog } from '@/platform/messages'
import Messages from '@/platform/Messages.vue'
import { onHide, onLoad, onShow, onUnload } from '@/platform/pages/lifecycle'
import { openLink } from '@/platform/pages/links'
import PageStack from '@/platform/pages/PageStack.vue'
import {
  back,
  backTo,
  closePage,
  hookOpening,
  open,
  pageStack,
  redirect,
  relaunch,
  setUpPages,
  switchTab,
  topPage,
} from '@/platform/pages/stack'
import { guardTaps, restBeforeTaps, unsettle } from '@/platform/pages/taps'
import { startRun } from '@/platform/run'
import { drawn } from './app'

const entry = (path: string, meta: PageEntry['meta'] = {}): PageEntry => ({ path, meta })
const table = [
  entry('/pages/index/index', { isTabBar: true }),
  entry('/pages/mine/index', { isTabBar: true }),
  entry('/demo/a'),
  entry('/demo/b'),
  entry('/demo/inner', { isInner: true }),
  entry('/pages/webview/index'),
]

let log: string[] = []
/** Whether the pages fail to draw themselves. */
let broken = false
const Page = (route: string) =>
  defineComponent({
    // The hooks are registered before anything is drawn. The error is thrown later, in the render
    // function, which reads broken at each drawing, so clearing it lets the next attempt succeed.
    setup() {
      onLoad((query) => log.push(`${route} load ${JSON.stringify(query)}`))
      onShow(() => log.push(`${route} show`))
      onHide(() => log.push(`${route} hide`))
      onUnload(() => log.push(`${route} unload`))
      return () => {
        if (broken) throw new Error('no such field')
        return [
          h('p', route),
          h('button', { onClick: () => open('/demo/a') }, '打开'),
          h('button', { onClick: () => back() }, '返回'),
          h('button', { style: 'margin: 99px', onClick: () => showDialog({ content: '确定吗' }) }, '提问'),
        ]
      }
    },
  })

const routes = () => pageStack().map(({ route }) => route)
/** Lets the frames draw, and gives what the pages have noted since the last time. */
async function heard() {
  await drawn()
  // Hands over all entries and leaves the same array empty.
  return log.splice(0)
}

beforeEach(async () => {
  startRun()
  // Without a rest the quick taps of these tests are let through. The test of the tap guard sets
  // its own.
  restBeforeTaps(0)
  log = []
  broken = false
  // Routes have no leading slash, so "/demo/a" is kept as "demo/a". Made once per test, so a route
  // has the same component throughout it.
  const components = new Map(table.map(({ path }) => [path.slice(1), Page(path.slice(1))]))
  setUpPages(
    table,
    (route) => components.get(route)!,
    () => {},
  )
  const root = document.createElement('div')
  document.body.append(root)
  const app = createApp(() => [
    h(PageStack, null, {
      failed: ({ drawAnew }: { drawAnew: () => void }) => h('button', { onClick: drawAnew }, '重新加载'),
    }),
    h(Messages),
  ])
  // Errors from drawing end up among the log entries, where a test can look for them.
  app.config.errorHandler = (error) => log.push(String(error))
  app.mount(root)
  await relaunch('/pages/index/index')
  await heard()
  // Vitest runs a function returned from beforeEach after the test, so no mounted app is left for
  // the next one.
  return () => {
    app.unmount()
    root.remove()
  }
})

test('a page hears of its life in order, and the one below stays as it was', async () => {
  // Space, & and = have to reach the page unchanged. The undefined value does not appear in the
  // logged JSON.
  await open('/demo/a', { name: '注塑机 & 配件=1', none: undefined })
  expect(await heard()).toEqual(['pages/index/index hide', 'demo/a load {"name":"注塑机 & 配件=1"}', 'demo/a show'])
  await redirect('/demo/b')
  // The replaced page ends before the new one loads, and home below hears nothing, as it was not
  // in view in between.
  expect(await heard()).toEqual(['demo/a unload', 'demo/b load {}', 'demo/b show'])
  expect(routes()).toEqual(['pages/index/index', 'demo/b'])
  // Going back further than there are pages stops at the lowest one and still counts as done. With
  // nothing above home the answer is false.
  expect(back(5)).toBe(true)
  expect(await heard()).toEqual(['demo/b unload', 'pages/index/index show'])
  expect(back()).toBe(false)
})

test('tab pages live on under other tabs, and a relaunch ends everything', async () => {
  const home = topPage()
  await open('/demo/a')
  await switchTab('/pages/mine/index')
  expect(routes()).toEqual(['pages/mine/index'])
  await switchTab('/pages/index/index')
  // The same object, not just the same route, so the tab page has kept its state. After a relaunch
  // it must be another one.
  expect(topPage()).toBe(home)
  await relaunch('/demo/b')
  expect(routes()).toEqual(['demo/b'])
  expect(back()).toBe(false)
  await switchTab('/pages/index/index')
  expect(topPage()).not.toBe(home)
})

// An unknown path, a tab page through open() and an ordinary page through switchTab().
test('what can not be opened changes nothing', async () => {
  await open('/demo/nowhere')
  await open('/pages/mine/index')
  await switchTab('/demo/a')
  expect(routes()).toEqual(['pages/index/index'])
})

test('a page closes only itself', async () => {
  const first = (await open('/demo/a'))!
  await open('/demo/b')
  // Another page lies on top of it, so the call is refused and the stack stays as it is.
  expect(closePage(first)).toBe(false)
  expect(routes()).toEqual(['pages/index/index', 'demo/a', 'demo/b'])
})

test('one goes back only to the page that is meant, with what it shows', async () => {
  await open('/demo/a', { id: 7 })
  await open('/demo/b')
  // The stack is home, a with id 7, and b. An id of 8 is not what a shows, and home is not
  // directly below b, so both calls are refused.
  expect(backTo('/demo/a', { id: 8 })).toBe(false)
  expect(backTo('/pages/index/index')).toBe(false)
  expect(backTo('/demo/a', { id: 7 })).toBe(true)
  expect(routes()).toEqual(['pages/index/index', 'demo/a'])
})

test('only openings pass the hook', async () => {
  const seen: string[] = []
  hookOpening((path) => seen.push(path))
  await open('/demo/a')
  await redirect('/demo/b')
  await switchTab('/pages/mine/index')
  expect(seen).toEqual(['/demo/a'])
})

// The source of a link counts as much as its path. The inner page opens for the server but not
// from outside or from a text, and an address that is not a web page is refused even from the
// server.
test.each([
  ['/demo/a?id=7', 'outside', 'demo/a'],
  ['pages/mine/index?x=1', 'outside', 'pages/mine/index'],
  ['/../demo/a', 'outside', 'pages/index/index'],
  ['/demo/inner?price=0.01', 'outside', 'pages/index/index'],
  ['/demo/inner?price=0.01', 'text', 'pages/index/index'],
  ['/demo/inner?price=0.01', 'server', 'demo/inner'],
  ['/pages/webview/index?url=https%3A%2F%2Fstrange.example%2F', 'outside', 'pages/index/index'],
  ['/pages/webview/index?url=https%3A%2F%2Fpartner.example%2F', 'server', 'pages/webview/index'],
  ['/pages/webview/index?url=javascript%3Aalert(1)', 'server', 'pages/index/index'],
] as const)('the link %s from %s leads to %s', async (path, from, route) => {
  await openLink(path, { from })
  expect(topPage()?.route).toBe(route)
})

test('an event reaches those who listened when it was sent', () => {
  const heard: string[] = []
  const events = createBus<'told'>()
  // The listener removes itself and adds another while the event is being sent. The one after it
  // must still be called, and the new one has to wait for the next event.
  const stop = events.on('told', () => {
    heard.push('first')
    stop()
    events.on('told', () => heard.push('late'))
  })
  events.on('told', () => heard.push('always'))
  events.emit('told')
  expect(heard).toEqual(['first', 'always'])
  events.emit('told')
  expect(heard).toEqual(['first', 'always', 'always', 'late'])
})

/**
 * The test pages have the same buttons, so the last one is that of the page drawn last, which is
 * on top.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
const dialogs = () => document.querySelectorAll('[role=alertdialog]').length

test('a second quick tap does nothing to what has come or gone under the finger', async () => {
  onTestFinished(guardTaps())
  // A rest far longer than the test, so the second tap is sure to come too early.
  restBeforeTaps(60_000)
  await button('打开').click()
  await expect.poll(routes).toEqual(['pages/index/index', 'demo/a'])
  // The page that has just come has the same button in the same place. If this tap counted, a
  // third page would open.
  await button('打开').click()
  expect(routes()).toEqual(['pages/index/index', 'demo/a'])

  // Lifted while the test itself prepares the next case, then set again before the taps that
  // matter.
  restBeforeTaps(0)
  await open('/demo/b')
  restBeforeTaps(60_000)
  await button('返回').click()
  await expect.poll(routes).toEqual(['pages/index/index', 'demo/a'])
  await button('返回').click()
  expect(routes()).toEqual(['pages/index/index', 'demo/a'])

  restBeforeTaps(0)
  back()
  restBeforeTaps(60_000)
  await button('提问').click()
  await button('确定').click()
  // The dialog has just appeared, so the tap on its button is ignored and it stays open.
  expect(dialogs()).toBe(1)

  restBeforeTaps(100)
  // Starts a short rest anew. The poll goes on tapping until it is over and one tap closes the
  // dialog.
  unsettle()
  await expect
    .poll(async () => {
      await button('确定').click()
      return dialogs()
    })
    .toBe(0)
})

test('a page that can not be drawn says so, and is drawn anew', async () => {
  broken = true
  await open('/demo/a')
  await expect.element(button('重新加载')).toBeVisible()
  expect(log).toContain('Error: no such field')
  broken = false
  log = []
  await button('重新加载').click()
  await expect.element(page.getByText('demo/a')).toBeVisible()
  // Drawing anew sets the page up from the beginning, so it hears load and show again.
  expect(await heard()).toEqual(['demo/a load {}', 'demo/a show'])
})

test.each([
  [1, 'demo/a', []],
  [2, 'pages/index/index', ['页面加载失败，请检查网络后重试']],
])('a page whose code fails %i times', async (times, opened, said) => {
  const complaints: string[] = []
  // Counts down the failures. With 1 the first call throws and the second finds 0 and succeeds.
  // With 2 both throw; a third call would succeed, so staying at home shows that there are just
  // two attempts.
  let left = times
  setUpPages(
    table,
    async (route) => {
      if (left--) throw new TypeError('Failed to fetch')
      return Page(route)
    },
    (text) => complaints.push(text),
  )
  await open('/demo/a')
  expect([topPage()?.route, complaints]).toEqual([opened, said])
})
