/*
 * Checks what open pages keep when the app ends, and how questions and changes reach pages that
 * are covered. Three small pages run on the real stack, with a map in the place of the browser's
 * storage. Each test begins with the home page and a room above it; `restart` then hides the app,
 * unmounts it and starts it again from what was stored. The components hand their refs and
 * functions to variables out here, through which the tests act on them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, ref, type Ref } from 'vue'
import type { PageEntry } from '@/config/pages'
import { drawn } from '../../../test/app'
import { startRun } from '../run'
import { openStorage } from '../storage'
import { onChange, tellChange } from './changes'
import { kept } from './lifecycle'
import { mayStartAnew, openMemory, rememberedPages } from './memory'
import PageStack from './PageStack.vue'
import { question, useAsked, useQuestion } from './questions'
import { addressOf, appVisible, back, open, pageStack, relaunch, restorePages, setUpPages, topPage } from './stack'

const whichColour = question<string, string[]>('/demo/colours')

const answered = vi.fn()
const renewed = vi.fn()
/**
 * Set anew by each setup of a page, so after a restart these belong to the new components, once
 * they are drawn.
 */
let typed: Ref<string>
let chooseColour: (wall: number) => Promise<unknown>
let asked: ReturnType<typeof useAsked<string, string[]>>

const hasDoor = ref(true)
const notes = new Map<string, Ref<string>>()
const Note = defineComponent(
  ({ of }: { of: string }) => {
    // Both notes keep their value under the same name; their string keys tell them apart.
    notes.set(of, kept('note', ''))
    return () => h('p')
  },
  { props: ['of'] },
)

const Home = defineComponent(() => () => h('p'))
const Room = defineComponent(() => {
  typed = kept('typed', '')
  const ask = useQuestion(whichColour, (colour, wall: number) => answered(colour, wall))
  // `given` goes to the page that is asked, while `about` stays with the question and comes back
  // as `wall` beside the answer.
  chooseColour = (about) => ask({}, { given: ['red', 'blue'], about })
  onChange('orders', renewed)
  const noteOf = (of: string) => h(Note, { of, key: of })
  return () => h('p', [hasDoor.value ? noteOf('door') : undefined, noteOf('window')])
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
  // With a shelf passed in, the memory works as in a browser tab: the address has to match
  // exactly, and age doesn't count.
  openMemory(() => user, tab)
  setUpPages(
    Object.keys(components).map((route): PageEntry => ({
      path: `/${route}`,
      meta: route === 'demo/home' ? { isTabBar: true } : {},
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
  // Copied before the unmounting and put back after it, so that only what was stored when the app
  // went out of sight counts.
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
  hasDoor.value = true
  shelf.clear()
  start()
  await relaunch('/demo/home')
  await open('/demo/room')
  await drawn()
  // Calls whatever `end` holds by then, as a restart replaces it.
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
  // Only the page on top has been drawn again. The answer waits for the room, which is set up once
  // `back` uncovers it.
  expect(answered).not.toHaveBeenCalled()
  back()
  await drawn()
  expect(answered.mock.calls).toEqual([['blue', 2]])
  expect(typed.value).toBe('kitchen')
})

test('what is to come back stays kept when one leaves the app before it does', async () => {
  appVisible(false)
  const kept = shelf.get('pages')!
  end()
  start()
  shelf.set('pages', kept)
  // The app is hidden again before `restorePages` has run, so the present stack must not overwrite
  // the stored one.
  appVisible(false)
  expect(shelf.get('pages')).toBe(kept)
})

test('the app loads itself anew only where all that is typed comes back, and not again at once', async () => {
  // The quotation mark is escaped in the stored JSON, so the typed text has to be compared in its
  // escaped form.
  typed.value = '3" 喷嘴'
  await drawn()
  appVisible(false)
  // The first fails because "password" isn't in what was stored. The second passes and notes the
  // time. The third has no text to miss, but comes within 60 seconds of the second.
  const tries = [['3" 喷嘴', 'password'], ['3" 喷嘴', ''], []]
  expect(tries.map((texts) => mayStartAnew(texts, Date.now()))).toEqual([false, true, false])
})

test('what a page keeps ends with it, and belongs to one user', async () => {
  typed.value = 'kitchen'
  // What was stored belongs to "buyer", so for another owner no pages are read.
  expect(await restart('somebody else')).toBe(false)
  await relaunch('/demo/home')
  await open('/demo/room')
  await drawn()
  expect(typed.value).toBe('')
})

test('a part that is drawn only sometimes leaves the others what is theirs', async () => {
  notes.get('window')!.value = 'clean'
  notes.get('door')!.value = 'paint'
  hasDoor.value = false
  await drawn()
  hasDoor.value = true
  await drawn()
  // Hiding the door unmounts its note while the page stays open, which deletes the kept value;
  // drawn again, it starts empty.
  expect(notes.get('door')!.value).toBe('')
  notes.get('door')!.value = 'paint'
  await drawn()
  appVisible(false)
  // After the restart the window's note is the only one drawn. Were the names given by order
  // alone, it would get "paint".
  hasDoor.value = false
  await restart()
  expect(notes.get('window')!.value).toBe('clean')
})

test.for<[what: string, change: (kept: object) => unknown]>([
  ['that is damaged', () => ({ pages: null })],
  ['with a page that is', (kept) => ({ ...kept, pages: [null, { route: 'demo/room' }] })],
  ['of another version', (kept) => ({ ...kept, version: '1.0' })],
])('a stack %s is dropped', async ([, change]) => {
  appVisible(false)
  const kept = JSON.parse(shelf.get('pages')!) as { address: string }
  shelf.set('pages', JSON.stringify(change(kept)))
  // The stored address is asked for, so it is the damage or the version that drops the pages, not
  // a wrong address.
  expect(rememberedPages(kept.address)).toEqual([])
})

test("in a phone's shell it outlives the web view, for a day and one user", async () => {
  const things = { ...tab, removeItem: (key: string) => void shelf.delete(key), clear: () => shelf.clear() }
  const vault = { read: async () => null, write: async () => {}, remove: async () => {} }
  // Comes before `openMemory`, which looks for the phone's shelf as soon as it is called without
  // one of its own.
  await openStorage(things, vault)
  openMemory(() => 'buyer')
  appVisible(false)
  // A phone's shell names no address at its start and gets both pages, the home page and the room;
  // a different address gets none.
  expect(rememberedPages('')).toHaveLength(2)
  expect(rememberedPages('/demo/other')).toEqual([])
  openMemory(() => 'somebody else')
  expect(rememberedPages('')).toEqual([])
  openMemory(() => 'buyer')
  // Exactly one day later is already too late, since the age has to be less than 86,400,000 ms.
  // Only `Date` is faked; timers go on as usual.
  vi.useFakeTimers({ now: Date.now() + 86_400_000, toFake: ['Date'] })
  expect(rememberedPages('')).toEqual([])
  vi.useRealTimers()
})

test('a covered page hears of changes when it shows again, once', async () => {
  tellChange('orders')
  expect(renewed).toHaveBeenCalledTimes(1)
  await open('/demo/colours')
  tellChange('orders')
  tellChange('orders')
  // The room is covered, so both changes are only noted. They carry no detail, and the set of
  // missed ones holds a single `undefined` for the two: one more call when the room shows again.
  expect(renewed).toHaveBeenCalledTimes(1)
  back()
  expect(renewed).toHaveBeenCalledTimes(2)
})
