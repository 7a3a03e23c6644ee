import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { hearClock, now, phoneTime } from './clock'
import { startRun } from './run'

const MINUTE = 60_000
const NOON = Date.parse('2027-03-10T12:00:00+08:00')

beforeEach(() => {
  startRun()
  vi.useFakeTimers({ toFake: ['Date'], now: NOON })
})
afterEach(() => void vi.useRealTimers())

/** An answer that the server writes so many ms after it was asked, and that takes as long to come back. */
function hear(ahead: number, way: number, header = {}) {
  const sent = phoneTime()
  const date = new Date(sent + way + ahead).toUTCString()
  vi.setSystemTime(sent + 2 * way)
  hearClock({ date, ...header }, sent)
}

test.for([0, -10 * MINUTE, 3000, 1440 * MINUTE])(
  'a server %i ms ahead is known to a second, and stays so on a jittery line',
  (ahead) => {
    hear(ahead, 40)
    const heard = now() - phoneTime()
    expect(Math.abs(heard - ahead)).toBeLessThan(1100)
    for (const way of [30, 4000, 90, 15_000, 700, 10]) {
      hear(ahead, way)
      expect(Math.abs(now() - phoneTime() - ahead)).toBeLessThan(1100)
    }
    // An exact phone keeps its own time to the millisecond.
    if (!ahead) expect(now()).toBe(phoneTime())
  },
)

test('the clock follows a phone that is put right, and no answer out of a cache', () => {
  hear(-10 * MINUTE, 40)
  vi.setSystemTime(phoneTime() - 10 * MINUTE)
  hear(0, 40)
  for (const header of [{ age: '0' }, { 'cache-control': 'public, s-maxage=60' }, { 'last-modified': 'yesterday' }]) {
    hear(-60 * MINUTE, 40, header)
  }
  expect(Math.abs(now() - phoneTime())).toBeLessThan(1100)
})
