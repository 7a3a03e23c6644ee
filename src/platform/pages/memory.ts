import { APP_VERSION } from '@/config/settings'
import { perRun } from '../run'
import { phoneShelf, tabShelf } from '../storage'
import type { Query } from './paths'
import type { Place } from './places'

/** What of an open page outlives the app's end. */
export interface KeptPage {
  id: number
  route: string
  query: Query
  asked?: Asked
  memory: Record<string, unknown>
  places: Place[]
  skipped: boolean
}

/** Which page has opened this one with a question, and what it wants to know: see `useQuestion`. */
export interface Asked {
  by: number
  key: string
  given?: unknown
  about?: unknown
}

interface Kept {
  /** Of the app: another one's pages may keep other things. */
  version: string
  /** When, in ms. */
  at: number
  owner: string
  /** Of the page on top, as a reload shows it. */
  address: string
  pages: KeptPage[]
  /** A start has just brought them back. Where that is the last thing heard of them, they have frozen the app. */
  returning?: boolean
}

export type TabShelf = Pick<Storage, 'getItem' | 'setItem'>

const KEY = 'pages'
/** In ms. By then nobody knows any more what was open on the phone. */
const DAY = 86_400_000

const state = perRun(() => ({ shelf: undefined as TabShelf | undefined, isPhone: false, owner: (): string => '' }))

/**
 * Phones end apps in the background, so what is open is kept: in a browser by each tab for itself, in a phone's shell for
 * a day. It belongs to the user whom `owner` names. Where the storage is forbidden, nothing is remembered.
 */
export function openMemory(owner: () => string, shelf?: TabShelf) {
  const phone = shelf ? undefined : phoneShelf()
  Object.assign(state, { owner, isPhone: phone !== undefined, shelf: shelf ?? phone ?? tabShelf() })
}

/** Pages of a session that has expired wait for their user below the sign-in, and nowhere else. */
function withoutFormer(pages: KeptPage[]) {
  const isAwaited = !state.owner() && !pages.at(-1)?.skipped
  return pages.filter(({ skipped }) => !skipped || isAwaited)
}

export function rememberPages(address: string, pages: KeptPage[], returning?: boolean) {
  const kept: Kept = {
    version: APP_VERSION,
    at: Date.now(),
    owner: state.owner(),
    address,
    pages: withoutFormer(pages),
    returning,
  }
  try {
    state.shelf?.setItem(KEY, JSON.stringify(kept))
  } catch {
    // Full or forbidden: the app goes on, and only forgets.
  }
}

const isObject = (value: unknown) => typeof value === 'object' && value !== null
const isWhole = (page: Partial<KeptPage> | null) =>
  typeof page?.route === 'string' && isObject(page.query) && isObject(page.memory) && Array.isArray(page.places)

function readKept(address: string): Partial<Kept> {
  try {
    const kept = JSON.parse(state.shelf?.getItem(KEY) ?? '') as Kept
    const isDue = state.isPhone
      ? Date.now() - kept.at < DAY && ['', kept.address].includes(address)
      : kept.address === address
    return isDue && kept.version === APP_VERSION && kept.owner === state.owner() ? kept : {}
  } catch {
    return {}
  }
}

/** Whether the pages that were open have frozen the app when they came back. They would do so at each start. */
export const haveFrozen = (address: string) => readKept(address).returning === true

/**
 * The pages that were open when the app ended, the lowest first; none for another user or another address. A phone's
 * shell starts the app without one.
 */
export function rememberedPages(address: string): KeptPage[] {
  const { pages, returning } = readKept(address)
  return Array.isArray(pages) && !returning ? pages.filter(isWhole) : []
}

const ANEW = 'anew'
/** In ms. What fails again so soon isn't mended by it. */
const ANEW_AGAIN = 60_000

/** Whether the app may load itself anew: the texts that the user has typed come back, and it hasn't just done so. */
export function mayStartAnew(texts: string[], at: number) {
  try {
    const shelf = state.shelf!
    const kept = shelf.getItem(KEY)!
    const isDue =
      at - Number(shelf.getItem(ANEW)) > ANEW_AGAIN &&
      texts.every((text) => kept.includes(JSON.stringify(text).slice(1, -1)))
    if (isDue) shelf.setItem(ANEW, String(Date.now()))
    return isDue
  } catch {
    return false
  }
}
