import { markRaw, shallowReactive, type Component } from 'vue'
import { ENTRY_PAGE } from '@/config/app'
import type { PageEntry, PagePath, PageQuery, PageRoute } from '@/config/pages'
import { TIMEOUT } from '@/config/settings'
import { inTime, lineBack } from '../network'
import { followRun, perRun } from '../run'
import { mayStartAnew, rememberPages, type Asked, type KeptPage } from './memory'
import { formatPath, parsePath, type Query, type QueryInput } from './paths'
import type { Place } from './places'
import { unsettle } from './taps'

export type PageEvent =
  'show' | 'hide' | 'ready' | 'unload' | 'scroll' | 'tabTap' | 'midButton' | 'backPress' | 'leave' | 'again'
type Handler = (detail: never) => unknown

/** A component that lies over a page: see `showOver`. */
export interface Overlay {
  id: symbol
  component: Component
  props: object
}

/** A page that is open: the one on top, or one that waits below with all its state. */
export interface OpenPage {
  readonly id: number
  /** The path without the leading "/". */
  readonly route: PageRoute
  readonly query: Query
  readonly entry: PageEntry
  readonly component: Component
  readonly handlers: Map<PageEvent, Set<Handler>>
  readonly asked?: Asked
  /** What outlives the app's end with the page: see `kept`. */
  readonly memory: Record<string, unknown>
  places: Place[]
  /** A restart has brought the page back, and it has yet to come to where it was: see `usePlaces`. */
  isReturning: boolean
  /** Who hears the answers to the page's questions: see `useQuestion`. */
  readonly questions: Map<string, (answer: never, about: never) => unknown>
  /** The page's own frame and scroller, once it is drawn. */
  frame: HTMLElement | null
  scroller: HTMLElement | null
  mounted: boolean
  /** Going back passes over the page, as over those of a session that has ended. */
  skipped: boolean
  /** Seen and changed by the page's frame. */
  readonly look: {
    title: string
    locks: number
    /** What hides the rest of the page from whoever can't see it, the uppermost last. */
    sheets: symbol[]
    overlays: Overlay[]
    /** How often a web page inside this one has gone on to another. */
    webSteps: number
  }
}

const REMEMBER_AFTER = 300
/** Pages that have come back stand by then, with all that the server has for them. */
const STAND_AFTER = TIMEOUT.request + 2000

const state = shallowReactive(
  perRun(() => ({
    /** Tab pages live from their first showing until the app relaunches. */
    tabs: [] as OpenPage[],
    tab: undefined as OpenPage | undefined,
    above: [] as OpenPage[],
    visible: true,
  })),
)

const setup = perRun(() => ({
  entries: new Map<string, PageEntry>(),
  load: (async () => {
    throw new Error('no pages')
  }) as (route: string) => Component | Promise<Component>,
  complain: (_text: string) => {},
  whileWaiting: <Result>(work: () => Promise<Result>) => work(),
  openingHook: undefined as ((path: string) => void) | undefined,
  nextId: 1,
  pending: new Set<string>(),
  remembering: undefined as ReturnType<typeof setTimeout> | undefined,
  /** Runs while pages that have come back may still freeze the app. */
  returning: undefined as ReturnType<typeof setTimeout> | undefined,
}))

/** Start-up names the pages, tells how to get their code, and how to say that it takes its time or can't be had. */
export function setUpPages(
  table: PageEntry[],
  load: (typeof setup)['load'],
  complain: (text: string) => void,
  whileWaiting = setup.whileWaiting,
) {
  const entries = new Map(table.map((entry) => [entry.path.slice(1), entry]))
  Object.assign(setup, { entries, load, complain, whileWaiting })
}

/** The app has ended: whatever still goes on finds none of its pages. */
export function endPages() {
  Object.assign(state, { tabs: [], tab: undefined, above: [] })
}

/** Calls the hook with the path of every page that `open` is about to put on top. It can't stop or delay that. */
export function hookOpening(hook: (path: string) => void) {
  setup.openingHook = hook
}

export const pageEntry = (route: string) => setup.entries.get(route)
const isTab = (entry: PageEntry) => entry.meta.isTabBar === true

/** All frames to draw, the lowest first: every living tab page, then the pages above. */
export const frames = () => [...state.tabs, ...state.above]
/** The pages that one can go back through, the lowest first. */
export const pageStack = (): readonly OpenPage[] => (state.tab ? [state.tab, ...state.above] : state.above)
export const topPage = (): OpenPage | undefined => state.above.at(-1) ?? state.tab
/** Whether the user has the page before him; what moves by itself rests otherwise. */
export const isWatched = (page: OpenPage) => state.visible && topPage() === page

/** Gives a function that tells later whether the user is still on the same page. Nobody leaves before the first one. */
export function followPage() {
  const page = topPage()
  return () => !page || topPage() === page
}

/** Whether the page can be seen: nothing lies above it, or only pages that one sees through. */
export function isDrawn(page: OpenPage) {
  const stack = pageStack()
  const place = stack.indexOf(page)
  return place >= 0 && stack.slice(place + 1).every((page) => page.entry.meta.isPopup)
}

export function fire(page: OpenPage, event: PageEvent, detail?: unknown) {
  const answers = [...(page.handlers.get(event) ?? [])].map((handler) => {
    try {
      return handler(detail as never)
    } catch (error) {
      reportError(error)
    }
  })
  return answers.includes(true)
}

/** How the address bar names the page. */
export const addressOf = (page: OpenPage | undefined) => (page ? formatPath(page.route, page.query) : '')

/** Keeps what is open for the case that the phone ends the app. Pages that come by themselves don't come again. */
function remember() {
  clearTimeout(setup.remembering)
  setup.remembering = undefined
  // Before the first page stands, what was open has yet to come back.
  if (!topPage()) return
  const pages = pageStack().filter(({ entry }) => !entry.meta.passes)
  rememberPages(
    addressOf(topPage()),
    pages.map(({ id, route, query, asked, memory, places, skipped }) => ({
      id,
      route,
      query,
      asked,
      memory,
      places,
      skipped,
    })),
    setup.returning !== undefined,
  )
}

/** An app that can still do this isn't frozen. */
function endReturn() {
  clearTimeout(setup.returning)
  setup.returning = undefined
  remember()
}

/** The same for what a page keeps; typing isn't held up by each letter. */
export function rememberSoon() {
  setup.remembering ??= setTimeout(remember, REMEMBER_AFTER)
}

type Past = Partial<Omit<KeptPage, 'route' | 'query'>>

function make(entry: PageEntry, query: Query, component: Component, past: Past = {}): OpenPage {
  const { id, asked, memory = {}, places = [], skipped = false } = past
  const page: OpenPage = {
    id: id ?? setup.nextId++,
    route: entry.path.slice(1) as PageRoute,
    query,
    entry,
    component: markRaw(component),
    asked,
    memory,
    places,
    isReturning: places.length > 0,
    handlers: new Map(),
    questions: new Map(),
    frame: null,
    scroller: null,
    mounted: false,
    skipped,
    look: shallowReactive({ title: entry.meta.title ?? '', locks: 0, sheets: [], overlays: [], webSteps: 0 }),
  }
  return markRaw(page)
}

/** The same on all tab pages, so one may go through them as fast as one likes. */
const TAB_BAR = '.tab-bar'

/** Changes the stack and tells the pages what that means for them. */
function change(alter: () => void) {
  const before = topPage()
  const had = frames()
  alter()
  const has = frames()
  const after = topPage()
  if (before !== after) unsettle(before && after && isTab(before.entry) && isTab(after.entry) ? TAB_BAR : '')
  if (before && before !== after && has.includes(before)) fire(before, 'hide')
  for (const page of had.filter((page) => !has.includes(page)).reverse()) {
    fire(page, 'unload')
  }
  // A page that is not drawn yet is shown once it is.
  if (after && after !== before && after.mounted && state.visible) fire(after, 'show')
  remember()
}

/** Called by a page's frame while it draws the page. */
export function placePage(page: OpenPage, elements: Partial<Pick<OpenPage, 'frame' | 'scroller'>>) {
  Object.assign(page, elements)
}

/** Called by a page's frame once the page stands. */
export function pageMounted(page: OpenPage) {
  page.mounted = true
  if (topPage() === page && state.visible) fire(page, 'show')
  fire(page, 'ready')
}

/** The app leaves the front, or comes back to it. */
export function appVisible(visible: boolean) {
  if (state.visible === visible) return
  state.visible = visible
  const page = topPage()
  if (page?.mounted) fire(page, visible ? 'show' : 'hide')
  if (!visible) endReturn()
}

/** How long a gap in the line may hold up what the user has asked for, in ms. */
const GAP = 5000

/** The line is there, and the code can't be had all the same. */
class Stuck extends Error {}

/** Gets code that the user waits for, a second time where the line has failed for a moment. */
async function fetchNow<Code>(load: () => Code | Promise<Code>, coming = load()) {
  for (let isSecond = false; ; isSecond = true) {
    try {
      return await coming
    } catch {
      // A start waits on: what the user has typed comes back with its page, or is lost.
      await (topPage() ? setup.whileWaiting(() => inTime(GAP, lineBack)) : lineBack())
      if (isSecond) throw new Stuck()
      coming = load()
    }
  }
}

/** Gets a page's code, so that it opens at once. False where it can't be had. */
export const prepare = async (path: PagePath) => {
  try {
    return Boolean(await setup.load(path.slice(1)))
  } catch {
    return false
  }
}

/** A page has slid in by then, in ms. */
const SLIDING = 300

/**
 * Some browsers remember a file that has failed until the app is loaded anew. Then it does that by itself, and `show`
 * opens what is to come back with the rest. Nothing goes on meanwhile.
 */
function codeFailed(error: unknown, show = () => {}): Promise<never> | undefined {
  endReturn()
  const fields = document.querySelectorAll<HTMLInputElement>('input:not([type=checkbox], [type=radio]), textarea')
  const texts = [...fields].map(({ value }) => value)
  // Before its first page, a start that is such a one itself doesn't lead to another, however long it has taken.
  const at = topPage() ? Date.now() : performance.timeOrigin
  if (!(error instanceof Stuck) || !mayStartAnew(texts, at)) {
    setup.complain('页面加载失败，请检查网络后重试')
    return undefined
  }
  show()
  return new Promise(() => setTimeout(() => window.location.reload(), SLIDING))
}

/** Gets the code of something that the user has tapped on the page. */
export function fetchTapped(load: () => Promise<unknown>) {
  const isHere = followPage()
  fetchNow(load).catch((error) => isHere() && codeFailed(error))
}

/** Stands for a page that the app is loaded anew for. */
const Blank: Component = { render: () => null }

/**
 * Finds the page, gets its code and goes on at once when the code is there already. A path that is not in the table,
 * or code that can't be fetched, changes nothing.
 */
function toPage<Result>(
  path: string,
  given: QueryInput | undefined,
  go: (entry: PageEntry, query: Query, component: Component) => Result,
): Promise<Result | undefined> {
  const { route, query } = parsePath(path)
  for (const [key, value] of Object.entries(given ?? {})) {
    if (value !== undefined && value !== null) query[key] = String(value)
  }
  const entry = setup.entries.get(route)
  if (!entry) {
    console.warn(`There is no page ${route}`)
    return Promise.resolve(undefined)
  }
  const component = setup.load(route)
  if (!(component instanceof Promise)) return Promise.resolve(go(entry, query, component))
  // A second tap while the code is on its way asks for the same opening.
  const request = formatPath(route, query)
  const { pending } = setup
  if (pending.has(request)) return Promise.resolve(undefined)
  pending.add(request)
  const isCurrent = followRun()
  const isHere = followPage()
  let isLate = false
  component.catch(() => (isLate = true))
  // What an earlier run asked for opens nothing in the next one, and after a gap in the line the user may have gone on.
  const isWanted = () => isCurrent() && (!isLate || (isHere() && [...pending].at(-1) === request))
  return fetchNow(() => setup.load(route), component)
    .then(
      (component) => (isWanted() ? go(entry, query, component) : undefined),
      (error) => {
        if (isWanted()) codeFailed(error, () => void go(entry, query, Blank))
        return undefined
      },
    )
    .finally(() => pending.delete(request))
}

type QueryFor<Path extends PagePath> =
  Record<never, never> extends PageQuery<Path>
    ? [query?: PageQuery<Path>, asked?: Asked]
    : [query: PageQuery<Path>, asked?: Asked]

/** A page with its query, for what leads to one page or another. */
export type Destination = { [Path in PagePath]: [path: Path, ...QueryFor<Path>] }[PagePath]

/** Opens a page on top. Resolves once it is on the stack. */
export function open(...destination: Destination): Promise<OpenPage | undefined>
export function open<Path extends PagePath>(path: Path, ...query: QueryFor<Path>): Promise<OpenPage | undefined>
export function open(path: PagePath, query?: QueryInput, asked?: Asked) {
  setup.openingHook?.(path)
  return toPage(path, query, (entry, query, component) => {
    if (isTab(entry)) {
      console.warn(`${entry.path} is a tab: switch to it`)
      return undefined
    }
    const opened = make(entry, query, component, { asked })
    change(() => {
      state.above = [...state.above, opened]
    })
    return opened
  })
}

/** Puts a page in the place of the one on top. */
export function redirect<Path extends PagePath>(path: Path, ...[query]: QueryFor<Path>): Promise<OpenPage | undefined> {
  const asking = topPage()
  return toPage(path, query, (entry, query, component) => {
    if (isTab(entry)) {
      console.warn(`${entry.path} is a tab: switch to it`)
      return undefined
    }
    // Whoever asked the replaced page is answered by this one.
    const opened = make(entry, query, component, { asked: asking?.asked })
    change(() => {
      // A tab page can't be replaced alone, so it goes with the tabs.
      if (!state.above.length) {
        state.tab = undefined
        state.tabs = []
      }
      state.above = [...state.above.filter((page) => page !== asking), opened]
    })
    return opened
  })
}

/** Closes every page, tabs included, and opens one. */
export function relaunch<Path extends PagePath>(path: Path, ...[query]: QueryFor<Path>): Promise<OpenPage | undefined> {
  return toPage(path, query, (entry, query, component) => {
    const opened = make(entry, isTab(entry) ? {} : query, component)
    change(() => {
      state.tab = isTab(entry) ? opened : undefined
      state.tabs = isTab(entry) ? [opened] : []
      state.above = isTab(entry) ? [] : [opened]
    })
    return opened
  })
}

/** Brings back what was open when the app ended. False when none of it can be had. */
export async function restorePages(kept: KeptPage[]): Promise<boolean> {
  const pages = await Promise.all(
    kept.map(async ({ route, query, ...past }) => {
      const entry = setup.entries.get(route)
      const component = entry && (await fetchNow(() => setup.load(route)).catch(codeFailed))
      return component ? [make(entry, query, component, past)] : []
    }),
  )
  const stack = pages.flat()
  if (!stack.length) return false
  setup.nextId = Math.max(setup.nextId, ...stack.map(({ id }) => id + 1))
  setup.returning = setTimeout(endReturn, STAND_AFTER)
  change(() => {
    state.tab = stack.find(({ entry }) => isTab(entry))
    state.tabs = state.tab ? [state.tab] : []
    state.above = stack.filter(({ entry }) => !isTab(entry))
  })
  return true
}

/** Closes all pages above the tabs and shows one of the tabs. */
export function switchTab(path: PagePath): Promise<OpenPage | undefined> {
  return toPage(path, undefined, (entry, _query, component) => {
    if (!isTab(entry)) {
      console.warn(`${entry.path} is no tab`)
      return undefined
    }
    const living = state.tabs.find((page) => page.entry === entry)
    const page = living ?? make(entry, {}, component)
    change(() => {
      state.above = []
      if (!living) state.tabs = [...state.tabs, page]
      state.tab = page
    })
    return page
  })
}

/** Goes back by a number of pages. False, and nothing else, when no page lies below. */
export function back(count = 1): boolean {
  const stack = pageStack()
  let closing = Math.min(count, stack.length - 1)
  if (closing < 1) return false
  while (stack.at(-1 - closing)?.skipped) closing += 1
  // Nothing else lies below, as after a payment.
  if (closing === stack.length) void switchTab(ENTRY_PAGE)
  else {
    change(() => {
      state.above = state.above.slice(0, state.above.length - closing)
    })
  }
  return true
}

/** Goes back if that page, with the same values in its query, lies right below. */
export function backTo<Path extends PagePath>(path: Path, query: Partial<PageQuery<Path>> = {}): boolean {
  const below = pageStack().at(-2)
  const isSame = Object.entries(query).every(([key, value]) => below?.query[key] === String(value))
  return below?.entry.path === path && isSame && back()
}

/** What a page's own way back does: where no page lies below, as under a shared link, it leads home. */
export const backOrHome = () => void (back() || switchTab(ENTRY_PAGE))

/**
 * Puts a fresh page with the same query in the place of each that matches. Tabs that don't show are made anew when they
 * do.
 */
export function renewPages(matches: (page: OpenPage) => boolean) {
  const renewed = (page: OpenPage) => (matches(page) ? make(page.entry, page.query, page.component) : page)
  change(() => {
    state.tab &&= renewed(state.tab)
    state.tabs = state.tab ? [state.tab] : []
    state.above = state.above.map(renewed)
  })
}

/** Closes this page if it is on top; a page never closes another one. */
export const closePage = (page: OpenPage) => topPage() === page && back()

/** Only from some pages the phone's back key leaves the app; from the others it leads home where nothing lies below. */
export function leavesApp() {
  const [bottom] = pageStack()
  return !bottom || bottom.entry.meta.isQuit === true
}

/**
 * The phone's own back key or gesture. A page may answer it itself by returning true from its handler.
 * False when the app is to be left.
 */
export function systemBack(): boolean {
  const page = topPage()
  if (page && fire(page, 'backPress')) return true
  if (back()) return true
  if (leavesApp()) return false
  void switchTab(ENTRY_PAGE)
  return true
}
