/*
 * Drives ChatSocket over fake connections and a fake clock, so that hours of waiting pass at once.
 * Each socket that the client asks for lands in the shared list, which is emptied before each
 * test. Nothing happens on a fake connection by itself: a test reports its events by hand, then
 * moves the time and looks at which connections were made, sent to or closed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useTransport, type SocketLink } from '@/platform/network'
import { startRun } from '@/platform/run'
import { openStorage } from '@/platform/storage'
import { ChatSocket, type SocketMessage } from '@/services/chat'

/** The connections that were asked for, the latest last. */
let links: ReturnType<typeof makeLink>[]

function makeLink(address: string) {
  // An undefined `closed` means that nobody has closed it; 0 stands for a close without a code.
  const link = { address, sent: [] as unknown[], closed: undefined as number | undefined }
  return Object.assign(link, {
    readyState: 0,
    onopen: null,
    onmessage: null,
    onclose: null,
    onerror: null,
    send: (text: string) => void link.sent.push(JSON.parse(text)),
    // Only notes the code and reports no close event, so the client has to cope without one.
    close: (code?: number) => {
      link.closed = code ?? 0
    },
  } as SocketLink)
}

const latest = () => links.at(-1)!
/**
 * Calls the handler that the client has set, if there is one; without a link it takes the newest
 * at the time of the call.
 */
const report = (event: 'open' | 'close' | 'error' | 'message', link = latest(), data?: unknown) =>
  (link[`on${event}`] as ((event: unknown) => void) | null)?.({ data: JSON.stringify(data) })

beforeEach(async () => {
  vi.useFakeTimers()
  // The middle of each wait.
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  startRun()
  links = []
  // The stored token is JSON, hence the inner quotes; the address carries it as abc.
  await openStorage({ getItem: () => '"abc"', setItem() {}, removeItem() {}, clear() {} })
  useTransport({
    socket(address) {
      links.push(makeLink(address))
      return latest()
    },
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

function connected() {
  const client = new ChatSocket('user')
  client.initWebSocket()
  report('open')
  return client
}

test('one connection carries messages and a ping every 30 seconds', async () => {
  const client = new ChatSocket('user')
  const heard: SocketMessage[] = []
  client.onMessage((message) => heard.push(message))
  client.initWebSocket()
  // The second call finds the status "connecting" and does nothing.
  client.initWebSocket()
  expect(links).toHaveLength(1)
  expect(latest().address).toBe(`${window.location.origin.replace('http', 'ws')}/?type=user&token=abc`)

  report('open')
  client.send({ type: 'tuisong_msg', data: 1 })
  report('message', latest(), { type: 'tuisong_msg', data: { noread_count: 3 } })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(latest().sent).toEqual([{ type: 'tuisong_msg', data: 1 }, { type: 'ping' }, { type: 'ping' }])
  expect(heard).toEqual([{ type: 'tuisong_msg', data: { noread_count: 3 } }])
})

test('a lost connection is tried again ten times, then ever more seldom, and at once when there is hope', async () => {
  const client = connected()
  const lose = () => {
    // Both events tell of the same loss.
    report('error')
    // The wait begun by the error is still running, so this neither starts another nor counts as
    // an attempt.
    report('close')
  }
  // The 11th attempt is the first to double the 5 seconds. The 16th would come to 5 * 2 ** 6 =
  // 320, and is held at 300.
  for (const seconds of [...Array<number>(10).fill(5), 10, 20, 40, 80, 160, 300, 300]) {
    lose()
    // One millisecond short of the wait nothing may have connected yet.
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 1)
    const { length } = links
    await vi.advanceTimersByTimeAsync(1)
    expect(links).toHaveLength(length + 1)
  }
  lose()

  // As when the network or the user comes back.
  const { length } = links
  client.resume()
  expect(links).toHaveLength(length + 1)
  // The count began anew with `resume`, so the next wait is 5 seconds again, not 300.
  lose()
  await vi.advanceTimersByTimeAsync(5000)
  report('open')
  expect(links).toHaveLength(length + 2)
  client.close()
  client.resume()
  expect(links).toHaveLength(length + 2)
})

test('phones that a restart of the server has cut off come back one after the other', async () => {
  const chance = vi.spyOn(Math, 'random')
  // A wait is 2 * 5000 ms times the random number: 0, 2.5 and 7.5 seconds.
  for (const place of [0, 0.25, 0.75]) {
    connected()
    chance.mockReturnValue(place)
    report('close')
  }
  const { length } = links
  const came = []
  for (let second = 0; second < 10; second += 2) {
    await vi.advanceTimersByTimeAsync(2000)
    came.push(links.length - length)
  }
  expect(came).toEqual([1, 2, 2, 3, 3])
})

test('a line over which the phone has slept is replaced', async () => {
  const client = connected()
  // Moves the clock without running timers, as sleep does. One minute is less than three
  // heartbeats, 90 seconds, so the line is kept.
  vi.setSystemTime(Date.now() + 60_000)
  client.resume()
  expect(links).toHaveLength(1)

  // Nobody is told when a line dies while the timers stand still.
  vi.setSystemTime(Date.now() + 8 * 3_600_000)
  client.resume()
  // The old line is closed with 4000 as the new one is made.
  expect(links.map(({ closed }) => closed)).toEqual([4000, undefined])
  report('open')
  await vi.advanceTimersByTimeAsync(30_000)
  // Opening stops the former heartbeat before it starts its own; with both running there would be
  // two pings.
  expect(latest().sent).toEqual([{ type: 'ping' }])
  expect(links).toHaveLength(2)
})

test('a connection that does not open within a minute counts as failed', async () => {
  const client = new ChatSocket('user')
  client.initWebSocket()
  // The fake connection stays silent, so only the client's own time limit can end the attempt.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(client.connectStatus).toBe('closed')
  await vi.advanceTimersByTimeAsync(5000)
  expect(links).toHaveLength(2)
})

test('after closing by hand nothing but an explicit call connects again', async () => {
  const client = connected()
  const former = latest()
  report('close')
  // Also cancels the wait that the loss has just begun.
  client.close()
  client.send({ type: 'chat' })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(links).toHaveLength(1)

  client.initWebSocket()
  report('open')
  // A late report from a connection that was replaced must not touch the present one.
  report('close', former)
  expect(client.connectStatus).toBe('open')
})

test('a late listener hears the last 50 error texts', () => {
  const client = connected()
  for (let count = 1; count <= 60; count++) report('message', latest(), { type: 'err_tip', data: count })
  report('message', latest(), { type: 'chat' })
  const heard: unknown[] = []
  client.onMessage(({ data }) => heard.push(data))
  // Of 60 errors the first 10 have dropped out, which leaves 11 to 60; the chat message was never
  // buffered.
  expect(heard).toEqual(Array.from({ length: 50 }, (_, place) => place + 11))
})
