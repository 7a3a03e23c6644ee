import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, type Ref } from 'vue'
import type { PageEntry } from '@/config/pages'
import { drawn } from '../../../test/app'
import { startRun } from '../run'
import { onChange, tellChange } from './changes'
import { kept } from './lifecycle'
import { openMemory, rememberedPages } from './memory'
import PageStack from './PageStack.vue'
import { question, useAsked, useQuestion } from './questions'
import { addressOf, appVisible, back, open, pageStack, relaunch, restorePages, setUpPages, topPage } from './stack'

const whichColour = question<string, string[]>('/demo/colours')

const answered = vi.fn()
const renewed = vi.fn()
let typed: Ref<string>
let chooseColour: (wall: number) => Promise<unknown>
let asked: ReturnType<typeof useAsked<string, string[]>>

const Home = defineComponent(() => () => h('p'))
const Room = defineComponent(() => {
  typed = kept('typed', '')
  const ask = useQuestion(whichColour, (colour, wall: number) => answered(colour, wall))
  chooseColour = (about) => ask({}, { given: ['red', 'blue'], about })
  onChange('orders', renewed)
  return () => h('p')
})
const Colours = defineComponent(() => {
  asked = useAsked(whichColour)
  return () => h('p')
})
const components = { 'demo/home': Home, 'demo/room': Room, 'demo/colours': Colours }

const shelf = new Map<string, string>()
const tab = {
  getItem: (key: string) => shelf.get(key) ?? null,
  setItem: (key: string, text: string) => void shelf.set(key, text),
}

let end = () => {}
function start(user = 'buyer') {
  startRun()
  openMemory(() => user, tab)
  setUpPages(
    Object.keys(components).map((route): PageEntry => ({
      path: `/${route}`,
      meta: route === 'demo/home' ? { isTabBar: true } : {},
      window: { navigationStyle: 'custom', navigationBarTitleText: '' },
    })),
    (route) => components[route as keyof typeof components],
    () => {},
  )
  const app = createApp(PageStack)
  app.mount(document.createElement('div'))
  end = () => app.unmount()
}

/** The phone ends the app while it is out of sight. */
async function restart(user?: string) {
  appVisible(false)
  const address = addressOf(topPage())
  const left = new Map(shelf)
  end()
  shelf.clear()
  for (const [key, text] of left) shelf.set(key, text)
  start(user)
  const came = await restorePages(rememberedPages(address))
  if (came) await drawn()
  return came
}

beforeEach(async () => {
  vi.clearAllMocks()
  shelf.clear()
  start()
  await relaunch('/demo/home')
  await open('/demo/room')
  await drawn()
  return () => end()
})

test('an answer finds the page that asked, with what it is for', async () => {
  await chooseColour(2)
  await drawn()
  expect(asked.given).toEqual(['red', 'blue'])
  asked.answer('blue')
  expect(answered.mock.calls).toEqual([['blue', 2]])
})

test('after a restart too, when that page is drawn again', async () => {
  typed.value = 'kitchen'
  await chooseColour(2)
  await restart()
  expect(pageStack()).toHaveLength(3)
  expect(asked.given).toEqual(['red', 'blue'])
  asked.answer('blue')
  expect(answered).not.toHaveBeenCalled()
  back()
  await drawn()
  expect(answered.mock.calls).toEqual([['blue', 2]])
  expect(typed.value).toBe('kitchen')
})

test('what a page keeps ends with it, and belongs to one user', async () => {
  typed.value = 'kitchen'
  expect(await restart('somebody else')).toBe(false)
  await relaunch('/demo/home')
  await open('/demo/room')
  await drawn()
  expect(typed.value).toBe('')
})

test('a covered page hears of changes when it shows again, once', async () => {
  tellChange('orders')
  expect(renewed).toHaveBeenCalledTimes(1)
  await open('/demo/colours')
  tellChange('orders')
  tellChange('orders')
  expect(renewed).toHaveBeenCalledTimes(1)
  back()
  expect(renewed).toHaveBeenCalledTimes(2)
})
