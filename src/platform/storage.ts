import { perRun } from './run'

/** Where values are kept: the browser's own storage, or a test's. */
export type Shelf = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'>

/** A phone's protected store. It answers later than the app asks, so its values are read once, at the start. */
export interface Vault {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

/** Secrets lie in the protected store where the phone has one. */
const SECRETS = ['token']

const state = perRun(() => ({
  shelf: undefined as Shelf | undefined,
  vault: undefined as Vault | undefined,
  secrets: new Map<string, string>(),
  /** What waits for a value: see `whenStored`. */
  waiting: [] as { key: string; run: () => void }[],
}))

/** Opens the storage. Has to be done before anything reads from it. */
export async function openStorage(shelf: Shelf = window.localStorage, vault?: Vault) {
  state.shelf = shelf
  state.vault = vault
  if (!vault) return
  for (const key of SECRETS) {
    const text = await vault.read(key)
    if (text !== null) state.secrets.set(key, text)
  }
}

const isSecret = (key: string) => state.vault !== undefined && SECRETS.includes(key)

/** The value under the key; undefined when there is none or it can't be read. */
export function readStored(key: string): unknown {
  const text = isSecret(key) ? state.secrets.get(key) : state.shelf?.getItem(key)
  if (text === null || text === undefined) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

export function writeStored(key: string, value: unknown) {
  const text = JSON.stringify(value ?? '')
  if (isSecret(key)) {
    state.secrets.set(key, text)
    void state.vault!.write(key, text)
  } else {
    state.shelf?.setItem(key, text)
  }
  if (!value) return
  const due = state.waiting.filter((entry) => entry.key === key)
  state.waiting = state.waiting.filter((entry) => entry.key !== key)
  for (const { run } of due) run()
}

/** Runs once the key holds anything but an empty or false value: now, or when that is written. */
export function whenStored(key: string, run: () => void) {
  if (readStored(key)) run()
  else state.waiting.push({ key, run })
}

export function removeStored(key: string) {
  if (isSecret(key)) {
    state.secrets.delete(key)
    void state.vault!.remove(key)
  } else {
    state.shelf?.removeItem(key)
  }
}

export async function clearStored() {
  state.shelf?.clear()
  state.secrets.clear()
  for (const key of SECRETS) await state.vault?.remove(key)
}
