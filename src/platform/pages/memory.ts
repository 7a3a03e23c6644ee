import { perRun } from '../run'
import type { Query } from './paths'

/** What of an open page outlives the app's end. */
export interface KeptPage {
  id: number
  route: string
  query: Query
  asked?: Asked
  memory: Record<string, unknown>
}

/** Which page has opened this one with a question, and what it wants to know: see `useQuestion`. */
export interface Asked {
  by: number
  key: string
  given?: unknown
  about?: unknown
}

interface Kept {
  owner: string
  /** Of the page on top, as a reload shows it. */
  address: string
  pages: KeptPage[]
}

export type TabShelf = Pick<Storage, 'getItem' | 'setItem'>

const KEY = 'pages'

const state = perRun(() => ({ shelf: undefined as TabShelf | undefined, owner: (): string => '' }))

/**
 * The tab's own storage holds what is open, as phones end apps in the background. It belongs to the user whom `owner`
 * names. Some browsers forbid the storage; then nothing is remembered.
 */
export function openMemory(owner: () => string, shelf?: TabShelf) {
  state.owner = owner
  try {
    state.shelf = shelf ?? window.sessionStorage
  } catch {
    state.shelf = undefined
  }
}

export function rememberPages(address: string, pages: KeptPage[]) {
  try {
    state.shelf?.setItem(KEY, JSON.stringify({ owner: state.owner(), address, pages } satisfies Kept))
  } catch {
    // Full or forbidden: the app goes on, and only forgets.
  }
}

/** The pages that were open when the app ended, the lowest first; none for another user or another address. */
export function rememberedPages(address: string): KeptPage[] {
  try {
    const kept = JSON.parse(state.shelf?.getItem(KEY) ?? 'null') as Kept | null
    return kept?.owner === state.owner() && kept.address === address ? kept.pages : []
  } catch {
    return []
  }
}
