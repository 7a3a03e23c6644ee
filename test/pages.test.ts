import { beforeEach, expect, test } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { createApp, nextTick } from 'vue'
import type { PageEntry } from '@/config/pages'
import { events } from '@/platform/bus'
import { offer, onHide, onLoad, onShow, onUnload } from '@/platform/pages/lifecycle'
import { openLink } from '@/platform/pages/links'
import PageStack from '@/platform/pages/PageStack.vue'
import {
  back,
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
import { startRun } from '@/platform/run'
import { $uploadPageData } from '@/utils/common'

const window = { navigationStyle: 'custom', navigationBarTitleText: '' } as const
const entry = (path: string, tab = false): PageEntry => ({
  path,
  meta: tab ? { isQuit: true, isTabBar: true } : {},
  window,
})
const table = [
  entry('/pages/index/index', true),
  entry('/pages/mine/index', true),
  entry('/demo/a'),
  entry('/demo/b'),
  entry('/pages/webview/index'),
]

let log: string[] = []
const Page = (route: string) =>
  defineComponent({
    setup() {
      const current = ref(0)
      onLoad((query) => log.push(`${route} load ${JSON.stringify(query)}`))
      onShow(() => log.push(`${route} show ${current.value}`))
      onHide(() => log.push(`${route} hide`))
      onUnload(() => log.push(`${route} unload`))
      offer({ init: () => log.push(`${route} init`), current })
      return () => h('p', route)
    },
  })

const routes = () => pageStack().map(({ route }) => route)
/** Lets the frames draw, and gives what the pages have noted since the last time. */
async function heard() {
  await nextTick()
  await nextTick()
  return log.splice(0)
}

beforeEach(async () => {
  startRun()
  log = []
  const components = new Map(table.map(({ path }) => [path.slice(1), Page(path.slice(1))]))
  setUpPages(
    table,
    (route) => components.get(route)!,
    () => {},
  )
  const root = document.createElement('div')
  const app = createApp(PageStack)
  app.mount(root)
  await relaunch('/pages/index/index')
  await heard()
  return () => app.unmount()
})

test('a page hears of its life in order, and the one below stays as it was', async () => {
  await open('/demo/a', { name: '注塑机 & 配件=1', none: undefined })
  expect(await heard()).toEqual(['pages/index/index hide', 'demo/a load {"name":"注塑机 & 配件=1"}', 'demo/a show 0'])
  await redirect('/demo/b')
  expect(await heard()).toEqual(['demo/a unload', 'demo/b load {}', 'demo/b show 0'])
  expect(routes()).toEqual(['pages/index/index', 'demo/b'])
  expect(back(5)).toBe(true)
  expect(await heard()).toEqual(['demo/b unload', 'pages/index/index show 0'])
  expect(back()).toBe(false)
})

test('tab pages live on under other tabs, and a relaunch ends everything', async () => {
  const home = topPage()
  await open('/demo/a')
  await switchTab('/pages/mine/index')
  expect(routes()).toEqual(['pages/mine/index'])
  await switchTab('/pages/index/index')
  expect(topPage()).toBe(home)
  await relaunch('/demo/b')
  expect(routes()).toEqual(['demo/b'])
  expect(back()).toBe(false)
  await switchTab('/pages/index/index')
  expect(topPage()).not.toBe(home)
})

test('what can not be opened changes nothing', async () => {
  await open('/demo/nowhere')
  await open('/pages/mine/index')
  await switchTab('/demo/a')
  expect(routes()).toEqual(['pages/index/index'])
})

test('a page closes only itself', async () => {
  const first = (await open('/demo/a'))!.page
  await open('/demo/b')
  expect(closePage(first)).toBe(false)
  expect(routes()).toEqual(['pages/index/index', 'demo/a', 'demo/b'])
})

test('going back refreshes a page below: its fields are set before it shows, then it starts again', async () => {
  await open('/demo/a')
  await open('/demo/b')
  await heard()
  $uploadPageData(1, 2, { current: 3 })
  expect(log).toEqual(['demo/b unload', 'demo/a show 3', 'demo/a init'])
})

test('only openings pass the hook', async () => {
  const seen: string[] = []
  hookOpening((path) => seen.push(path))
  await open('/demo/a')
  await redirect('/demo/b')
  await switchTab('/pages/mine/index')
  expect(seen).toEqual(['/demo/a'])
})

test.each([
  ['/demo/a?id=7', 'outside', 'demo/a'],
  ['pages/mine/index?x=1', 'outside', 'pages/mine/index'],
  ['/../demo/a', 'outside', 'pages/index/index'],
  ['/pages/webview/index?url=https%3A%2F%2Fstrange.example%2F', 'outside', 'pages/index/index'],
  ['/pages/webview/index?url=https%3A%2F%2Fpartner.example%2F', 'server', 'pages/webview/index'],
  ['/pages/webview/index?url=javascript%3Aalert(1)', 'server', 'pages/index/index'],
] as const)('the link %s from %s leads to %s', async (path, from, route) => {
  await openLink(path, { from })
  expect(topPage()?.route).toBe(route)
})

test('messages between a page and its opener wait for a listener and are copies', async () => {
  const { page, channel } = (await open('/demo/a'))!
  const sent = { values: [1] }
  channel.emit('given', sent)
  sent.values.push(2)
  const received: unknown[] = []
  page.channel.on('given', (data) => received.push(data))
  expect(received).toEqual([{ values: [1] }])
  back()
  channel.emit('given', 1)
  expect(received).toHaveLength(1)
})

test('an event reaches those who listened when it was sent, each once', () => {
  const heard: string[] = []
  events.once('uploadPage', () => {
    heard.push('once')
    events.emit('uploadPage')
    events.on('uploadPage', () => heard.push('late'))
  })
  const stop = events.on('uploadPage', () => heard.push('always'))
  events.emit('uploadPage')
  expect(heard).toEqual(['once', 'always', 'always'])
  stop()
})
