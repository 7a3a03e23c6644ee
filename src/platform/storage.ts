import { perRun } from './run'

/** Where values are kept: the browser's own storage, or a test's. */
export type Shelf = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'>

/** A phone's protected store. It answers later than the app asks, so its values are read once, at the start. */
export interface Vault {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

/**
 * Secrets lie in the protected store where the phone has one. Each tab holds its own: whoever signs in in another tab
 * doesn't act in this one.
 */
const SECRETS = ['token']
const isSecret = (key: string) => SECRETS.includes(key)

const state = perRun(() => ({
  shelf: undefined as Shelf | undefined,
  vault: undefined as Vault | undefined,
  /** The secrets, and what the browser refuses to keep: the app works on with it, and forgets it with its end. */
  held: new Map<string, string>(),
}))

/** Browsers may forbid the storage, even to look at it, or have no room left. */
function attempt<Result>(use: () => Result): Result | undefined {
  try {
    return use()
  } catch {
    return undefined
  }
}

/** Opens the storage. Has to be done before anything reads from it. */
export async function openStorage(shelf = attempt<Shelf>(() => window.localStorage), vault?: Vault) {
  state.shelf = shelf
  state.vault = vault
  for (const key of SECRETS) {
    const text = vault ? await vault.read(key) : attempt(() => shelf?.getItem(key))
    if (typeof text === 'string') state.held.set(key, text)
  }
}

/** Where each browser tab keeps what it shows; it ends with the tab, and with a phone's web view. */
export const tabShelf = () => attempt(() => window.sessionStorage)
/** What outlives a web view. Only a phone's shell brings a vault, and it has no tabs. */
export const phoneShelf = () => (state.vault ? state.shelf : undefined)

/**
 * Starts this tab anew once another one has signed somebody in or out. Until then it keeps nothing more, as all that it
 * holds belongs to the user before.
 */
export function followOtherTabs() {
  window.addEventListener('storage', ({ key }) => {
    // Without a key, all was cleared.
    if (key !== null && !isSecret(key)) return
    state.shelf = undefined
    window.location.reload()
  })
}

/** The value under the key; undefined when there is none or it can't be read. */
export function readStored(key: string): unknown {
  const text = state.held.get(key) ?? (isSecret(key) ? undefined : attempt(() => state.shelf?.getItem(key)))
  return typeof text === 'string' ? attempt<unknown>(() => JSON.parse(text)) : undefined
}

/** Whether the browser has taken it. What it had before is out of date in any case. */
function keep(key: string, text: string) {
  return !!attempt(() => {
    state.shelf?.removeItem(key)
    state.shelf?.setItem(key, text)
    return state.shelf
  })
}

/** False when the value ends with the app, as the browser refuses to keep it. */
export function writeStored(key: string, value: unknown) {
  const text = JSON.stringify(value ?? '')
  state.held.set(key, text)
  if (isSecret(key) && state.vault) {
    void state.vault.write(key, text)
    return true
  }
  const isKept = keep(key, text)
  if (isKept && !isSecret(key)) state.held.delete(key)
  return isKept
}

export function removeStored(key: string) {
  state.held.delete(key)
  if (isSecret(key) && state.vault) void state.vault.remove(key)
  else attempt(() => state.shelf?.removeItem(key))
}

export async function clearStored() {
  attempt(() => state.shelf?.clear())
  state.held.clear()
  for (const key of SECRETS) await state.vault?.remove(key)
}
