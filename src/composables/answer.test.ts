/*
 * Checks who hears an answer when pages ask through useAnswers, on a real page stack whose pages
 * all share one small component. Each page leaves its `ask` in a table under its route's name, so
 * that a test can ask on behalf of a page below the top, and one mock records who heard what.
 * Every test begins in a new run with /demo/order open above the tab /demo/home. The tests emit
 * the answers themselves, in place of a page where the user would choose.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, nextTick } from 'vue'
import type { PageEntry, PagePath } from '@/config/pages'
import { events } from '@/platform/bus'
import { usePage } from '@/platform/pages/lifecycle'
import PageStack from '@/platform/pages/PageStack.vue'
import { back, open, redirect, relaunch, setUpPages, switchTab, systemBack } from '@/platform/pages/stack'
import { startRun } from '@/platform/run'
import { useAnswers } from './answer'

type Ask = ReturnType<typeof useAnswers>['ask']

/** What each page, by its name, asks with. */
const asks: Record<string, Ask> = {}
const Page = defineComponent({
  setup() {
    asks[usePage().route.replace('demo/', '')] = useAnswers().ask
    return () => 'page'
  },
})
const entry = (path: string, meta = {}): PageEntry => ({
  path,
  meta,
  window: { navigationStyle: 'custom', navigationBarTitleText: '' },
})

const heard = vi.fn()
const drawn = () => nextTick().then(nextTick)
/** Has a page ask which address to take, on the page that another path names. */
async function ask(asker: string, path: PagePath, who = asker) {
  const opened = asks[asker]!(path, {}, 'addressInfo', (answer) => heard(who, answer))
  await opened
  await drawn()
}

beforeEach(async () => {
  startRun()
  heard.mockClear()
  // Requests for the slow page queue up on this promise: of two made at once, the first is served
  // after about 20 ms and the second after about 40.
  let wait = Promise.resolve()
  setUpPages(
    [
      entry('/demo/home', { isTabBar: true }),
      entry('/demo/mine', { isTabBar: true }),
      entry('/demo/order'),
      entry('/demo/list'),
      entry('/demo/new'),
    ],
    // The code of the last page is a while on its way.
    (route) =>
      route === 'demo/new'
        ? (wait = wait.then(() => new Promise((done) => setTimeout(done, 20)))).then(() => Page)
        : Page,
    () => {},
  )
  const app = createApp(PageStack)
  app.mount(document.createElement('div'))
  await relaunch('/demo/home')
  await open('/demo/order')
  await drawn()
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => app.unmount()
})

test('an answer from a page further up reaches the page that asked, once', async () => {
  await ask('order', '/demo/list')
  // The question belongs to the page that asked, not to the one it opened, so replacing the opened
  // page must not end it.
  await redirect('/demo/list')
  await open('/demo/new')
  events.emit('addressInfo', 'first')
  events.emit('addressInfo', 'second')
  expect(heard.mock.calls).toEqual([['order', 'first']])
})

test('without an answer the question ends, however the page was left', async () => {
  await ask('order', '/demo/list')
  systemBack()
  events.emit('addressInfo', 'late')

  // No page opens here, so order never gets shown again; `ask` itself has to end the question on
  // finding order still on top.
  await ask('order', '/demo/nowhere')
  await open('/demo/list')
  events.emit('addressInfo', 'of somebody else')

  await ask('list', '/demo/new')
  await switchTab('/demo/mine')
  events.emit('addressInfo', 'of somebody else')
  expect(heard).not.toHaveBeenCalled()
})

test('a question may outlive the return of its page, but not the page', async () => {
  const asked = () => asks.order!('/demo/list', {}, 'addressInfo', (answer) => heard(answer), { lasts: true })
  await asked()
  await drawn()
  systemBack()
  events.emit('addressInfo', 'late')
  expect(heard.mock.calls).toEqual([['late']])

  await asked()
  // Goes back past order itself, whose unmounting ends even a question that `lasts`.
  back(2)
  await drawn()
  events.emit('addressInfo', 'too late')
  expect(heard).toHaveBeenCalledTimes(1)
})

test('a tab that asked hears nothing while another tab shows', async () => {
  back()
  await ask('home', '/demo/list')
  await switchTab('/demo/mine')
  await ask('mine', '/demo/list')
  events.emit('addressInfo', 'answer')
  // The first answer used up mine's question, and this one must not fall back to home, which isn't
  // on the stack while mine shows.
  events.emit('addressInfo', 'another')
  expect(heard.mock.calls).toEqual([['mine', 'answer']])
})

test('on two levels each gets its own answer, and may pass it on', async () => {
  await ask('order', '/demo/list')
  await asks.list!('/demo/new', {}, 'addressInfo', (answer) => {
    heard('list', answer)
    // Reaches order only because list's question is dropped before its callback runs; otherwise
    // list would hear its own event again.
    events.emit('addressInfo', 'passed on')
  })
  events.emit('addressInfo', 'answer')
  expect(heard.mock.calls).toEqual([
    ['list', 'answer'],
    ['order', 'passed on'],
  ])
})

test('a second tap while the page is on its way loses nothing', async () => {
  await Promise.all([ask('order', '/demo/new', 'first tap'), ask('order', '/demo/new', 'second tap')])
  events.emit('addressInfo', 'answer')
  expect(heard.mock.calls).toEqual([['second tap', 'answer']])
})
