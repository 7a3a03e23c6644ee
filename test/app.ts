import { expect, vi } from 'vitest'
import { nextTick, watch } from 'vue'
import { pages, type PagePath, type PageQuery } from '@/config/pages'
import { storedKeys } from '@/config/stored'
import { pretendPlatform, type PlatformName } from '@/platform/device'
import { messages, $showToast } from '@/platform/messages'
import { useTransport, type SocketLink } from '@/platform/network'
import type { Asked, TabShelf } from '@/platform/pages/memory'
import { parsePath } from '@/platform/pages/paths'
import { addressOf, appVisible, open, topPage } from '@/platform/pages/stack'
import { restBeforeTaps } from '@/platform/pages/taps'
import { startRun } from '@/platform/run'
import { openStorage, readStored, writeStored } from '@/platform/storage'
import { startApp } from '@/start'
import { startOfDay } from '@/utils/dates'
import { installPhone, ownPages } from '../sample'
import { createServer } from '../sample/server'
import { opened } from './closing'

export { createServer }

export interface TestStart {
  /** An in-app path to open over the home tab. */
  path?: string
  query?: { account?: string; pwd?: string }
  platform?: PlatformName
  /** What the device holds already; a phone that has been used before unless told otherwise. */
  stored?: Record<string, unknown>
  /** Signs this user in before the start. */
  user?: number
  server?: ReturnType<typeof createServer>
  /** How long new pages and sheets take no taps, in ms. */
  rest?: number
  /** What the phone kept of an earlier start in this tab. */
  tab?: TabShelf
}

/** What would come over the pages by itself: the advertisement of the day, and the offer to who looks at one for long. */
const seenToday = () => ({
  showActivityAd: true,
  openActivityAdTime: 1e15,
  NoticeTimestamp: [startOfDay(Date.now()) / 1000, { corporateMembersPopup: 2 }],
})

let running: { stop(): void; root: HTMLElement; underWay: number } | undefined

/** Starts the whole app in this tab, with a server, a phone and a storage of its own. */
export async function openApp(start: TestStart = {}) {
  const {
    path,
    query,
    platform = 'android',
    stored = {},
    user,
    server = createServer(),
    rest = 0,
    tab = memoryShelf(),
  } = start
  const { route } = parsePath(path ?? '')
  if (!start.tab && pages.find((page) => page.path === `/${route}`)?.meta.isInner) {
    throw new Error(`${route} opens only from within the app: open it there`)
  }
  closeApp()
  opened.add(closeApp)
  startRun()
  // Tests tap as soon as they see what they look for.
  restBeforeTaps(rest)
  pretendPlatform(platform)
  await openStorage(memoryShelf())
  const used = { has_read_privacy: true, first_flag: true, ...seenToday(), ...stored }
  for (const [key, value] of Object.entries(used)) if (value !== undefined) writeStored(key, value)
  if (user !== undefined) {
    const { token, user: record } = server.control.world.signIn(user)
    writeStored('token', token)
    writeStored('userInfo', record)
  }
  const self = { stop: () => {}, root: document.createElement('div'), underWay: 0 }
  running = self
  useTransport({
    async request(request) {
      self.underWay += 1
      const reply = await server.fetch(request).finally(() => (self.underWay -= 1))
      // What an app asked that has been closed must not reach the next one.
      return running === self ? reply : new Promise<Response>(() => {})
    },
    socket: (address) => socketTo(server, address, () => running === self),
  })
  const phone = installPhone()
  const { root } = self
  root.id = 'app'
  document.body.append(root)
  const app = startApp({ root, path, query, ownPages, tab })
  const leaveMessages = keepMessages()
  self.stop = () => {
    leaveMessages()
    app.stop()
  }
  await app.shown
  await drawn()
  return { server, phone, tab }
}

/** In ms. A message that goes sooner has been taken back: none is meant for less. */
const SHORTEST = 1400
const LONGER = 3000

/** A message shows for a second and a half, which a busy machine can miss: here it stays longer. */
function keepMessages() {
  let since = 0
  return watch(
    () => messages.toast,
    (toast, gone) => {
      if (toast) since = performance.now()
      else if (gone?.duration !== LONGER && !messages.works.length && performance.now() - since > SHORTEST) {
        void $showToast(gone!.title, { duration: LONGER })
      }
    },
    { flush: 'sync' },
  )
}

/** Waits until the page on top stands. */
export async function drawn() {
  await vi.waitUntil(() => topPage()?.mounted, { timeout: 10_000, interval: 1 })
  await nextTick()
}

/** Waits until the server has answered all that the page on top asks when it opens. */
export async function answered() {
  await drawn()
  for (let calm = 0; calm < 3; calm = running!.underWay ? 0 : calm + 1)
    await new Promise((resolve) => setTimeout(resolve, 10))
}

/** Waits until this page is on top. Its code may take a while to come. */
export async function arriveAt(route: string) {
  await expect.poll(() => topPage()?.route).toBe(route)
  await drawn()
}

/** Has the page on top ask another one; gives what it hears. */
export async function askFrom<Path extends PagePath>(path: Path, query: PageQuery<Path>, given?: unknown) {
  const heard = vi.fn()
  const asking = topPage()!
  asking.questions.set('test', heard)
  const openFor = open as (path: string, query: object, asked: Asked) => Promise<unknown>
  await openFor(path, query, { by: asking.id, key: 'test', given })
  return heard
}

export function closeApp() {
  running?.stop()
  running?.root.remove()
  running = undefined
}

/** Ends the app as phones do while it is out of sight, and starts it again in the same tab. */
export function restartApp({ server, tab }: Pick<Awaited<ReturnType<typeof openApp>>, 'server' | 'tab'>) {
  appVisible(false)
  const kept = memoryShelf()
  kept.setItem('pages', tab.getItem('pages')!)
  const stored = Object.fromEntries(Object.keys(storedKeys).map((key) => [key, readStored(key)]))
  return openApp({ server, path: addressOf(topPage()), stored, tab: kept })
}

function memoryShelf() {
  const texts = new Map<string, string>()
  return {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
    removeItem: (key: string) => void texts.delete(key),
    clear: () => texts.clear(),
  }
}

/** What the server says to an app that has been closed must not reach the next one. */
function socketTo(server: ReturnType<typeof createServer>, address: string, isOpen: () => boolean): SocketLink {
  const link: SocketLink = {
    readyState: 0,
    onopen: null,
    onmessage: null,
    onclose: null,
    onerror: null,
    send: (data) => peer?.receive(String(data)),
    close: () => peer?.closed(),
  }
  let peer: ReturnType<typeof server.openSocket> | undefined
  queueMicrotask(() => {
    let closed = false
    const opened = server.openSocket(address, {
      send: (data) => {
        if (isOpen()) link.onmessage?.call(link as WebSocket, new MessageEvent('message', { data }))
      },
      close: () => {
        closed = true
        link.onclose?.call(link as WebSocket, new CloseEvent('close'))
      },
    })
    if (closed) return
    peer = opened
    link.onopen?.call(link as WebSocket, new Event('open'))
  })
  return link
}
