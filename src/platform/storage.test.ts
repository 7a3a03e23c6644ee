/*
 * Checks that written values stay readable when the shelf is absent, throws or is full, and that a
 * token stays with its tab. `startRun` empties the module's state before each test, so nothing
 * held in memory passes to the next one, and each test has to call `openStorage` before it reads.
 */
import { beforeEach, expect, test } from 'vitest'
import { startRun } from './run'
import { clearStored, openStorage, readStored, removeStored, writeStored, type Shelf } from './storage'

beforeEach(startRun)

const refuse = () => {
  throw new DOMException('', 'QuotaExceededError')
}

test.for<[what: string, shelf: Shelf]>([
  // As some web views have it.
  ['no storage', null as unknown as Shelf],
  ['a storage that is forbidden', { getItem: refuse, setItem: refuse, removeItem: refuse, clear: refuse }],
])('with %s the app works on from memory', async ([, shelf]) => {
  await openStorage(shelf)
  writeStored('token', 'abc')
  writeStored('draft', { title: 'PP' })
  expect([readStored('token'), readStored('draft')]).toEqual(['abc', { title: 'PP' }])
  removeStored('draft')
  expect(readStored('draft')).toBeUndefined()
  await clearStored()
  expect(readStored('token')).toBeUndefined()
})

test('what finds no room any more is forgotten with the run, and nothing older takes its place', async () => {
  const texts = new Map([['draft', '"old"']])
  const full: Shelf = {
    getItem: (key) => texts.get(key) ?? null,
    setItem: refuse,
    removeItem: (key) => void texts.delete(key),
    clear: refuse,
  }
  await openStorage(full)
  // The old text is removed before the new one is tried, or "old" would come back after the
  // restart.
  expect(writeStored('draft', 'new')).toBe(false)
  expect(readStored('draft')).toBe('new')
  startRun()
  await openStorage(full)
  expect(readStored('draft')).toBeUndefined()
})

test('whoever signs in in another tab does not act in this one', async () => {
  localStorage.clear()
  await openStorage()
  writeStored('token', 'mine')
  // Written past the module: the token is read from memory, not from the shelf.
  localStorage.setItem('token', '"other"')
  expect(readStored('token')).toBe('mine')
})
