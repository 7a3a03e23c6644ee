/*
 * Puts sendOnce before a server that counts what arrives and can lose its answers, and checks when
 * an act is sent, looked up or asked about first. What server.grown reads before and after shows
 * whether a lost act has arrived. Tests leave a doubtful act behind with lose, let time go by with
 * pass and reply to the question with answer. Run and storage start anew for each test; the one
 * about the clock starts a second run on the same storage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PageEntry } from '@/config/pages'
import { shownDialog, shownNotice } from '@/platform/messages'
import { open, setUpPages } from '@/platform/pages/stack'
import { startRun } from '@/platform/run'
import { openStorage } from '@/platform/storage'
import { Cancelled } from '@/platform/vendors'
import { Failure, known } from './request'
import { counted, highest, PAYING, raisedBy, sendOnce, takeSent } from './sendOnce'
import { $setStorage } from './storage'

/** A server that counts what it has, and loses its answers when told so. */
function createServer() {
  const server = {
    count: 3,
    isLost: false,
    isOffline: false,
    send: vi.fn(async () => {
      // The count rises before the answer is lost: after a first lost send it is 4, though the
      // sender has heard nothing.
      if (!server.isOffline) server.count += 1
      if (server.isLost || server.isOffline) throw new Failure({ message: 'timeout' })
      return known({ id: server.count })
    }),
    grown: async () => {
      if (server.isOffline) throw new Failure({ message: 'offline' })
      return server.count
    },
  }
  return server
}
let server: ReturnType<typeof createServer>
const AGAIN = '上次提交已成功，仍要提交新的内容吗？'
const UNSURE = '上次提交可能已成功，仍要再次提交吗？'
const answer = async (isYes: boolean) => {
  await expect.poll(shownDialog).toBeTruthy()
  const { options } = shownDialog()!
  shownDialog()!.answer(isYes)
  return options.content
}
const said = () => shownNotice()?.title
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
/** Sends what never arrives, and gives what the user reads once the app has given up on it. */
async function lose(name: string, what: unknown, grown?: typeof server.grown, words?: typeof PAYING) {
  // The catch reads the notice at the moment sendOnce gives up. Time has to pass before the result
  // is awaited, and the server's count stays as it was.
  const lost = sendOnce(name, what, () => Promise.reject(new Failure({ message: 'timeout' })), grown, words).catch(said)
  await pass(7)
  return lost
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  startRun()
  localStorage.clear()
  await openStorage()
  server = createServer()
})
afterEach(() => void vi.useRealTimers())

test('a lost answer is looked up, also while the server is still at work', async () => {
  server.isLost = true
  expect(await sendOnce('post', 'text', server.send, server.grown)).toEqual({ grown: 4 })
  server.isLost = false
  expect(await sendOnce('post', 'text', server.send, server.grown)).toMatchObject({ answer: { data: { id: 5 } } })

  const late = vi.fn(async () => {
    // The sender fails at once, and the count goes from 5 to 6 four seconds later. A single look
    // right after the failure would miss it.
    setTimeout(() => (server.count += 1), 4000)
    throw new Failure({ message: 'timeout' })
  })
  const sent = sendOnce('post', 'text', late, server.grown)
  await pass(7)
  expect(await sent).toEqual({ grown: 6 })
})

test('what can’t be looked up is sent all the same, and asked about when it is to be sent again', async () => {
  const unreadable = vi.fn(server.grown).mockRejectedValue(new Failure({ message: 'timeout' }))
  expect(await sendOnce('post', 'text', server.send, unreadable)).toHaveProperty('answer')

  expect(await lose('post', 'text', unreadable)).toBe('没有收到结果，可能已提交成功')
  await pass(60)
  // The count can be read now, but none could be read before the lost send. Nothing shows a
  // growth, so even after a minute the user has to decide.
  const again = sendOnce('post', 'text', server.send, server.grown)
  expect(await answer(false)).toBe(UNSURE)
  expect(await again).toBeUndefined()
  expect(server.send).toHaveBeenCalledTimes(1)
})

test('what has not arrived goes out again: unasked once no server can be at work on it', async () => {
  expect(await lose('post', 'text', server.grown)).toBe('没有收到结果，再次提交前会先核实')
  const soon = sendOnce('post', 'text', server.send, server.grown)
  expect(await answer(false)).toBe(UNSURE)
  expect(await soon).toBeUndefined()
  // Another act wipes no doubt.
  await sendOnce('address', 'street', async () => known({}))
  // Seven seconds after the loss the question still came. At 37 the unchanged count of 3 is proof
  // enough, and the act goes out as 4.
  await pass(30)
  expect(await sendOnce('post', 'text', server.send, server.grown)).toMatchObject({ answer: { data: { id: 4 } } })
})

test('nobody is asked about what will show in a moment', async () => {
  await lose('post', 'text', server.grown)
  await pass(10)
  // Begun 17 seconds after the loss, this holds back at 22 and has gone out by 32, without a
  // dialog.
  const again = sendOnce('post', 'text', server.send, server.grown)
  await pass(5)
  expect(server.send).not.toHaveBeenCalled()
  await pass(10)
  expect(await again).toMatchObject({ answer: { data: { id: 4 } } })

  await lose('post', 'text', server.grown)
  await pass(10)
  const late = sendOnce('post', 'text', server.send, server.grown)
  await pass(5)
  // This time the lost act arrives during the wait, which ends with its count of 5 in place of a
  // second send.
  server.count += 1
  await pass(3)
  expect(await late).toEqual({ grown: 5 })
  expect(server.send).toHaveBeenCalledTimes(1)
})

test.each([
  ['back', -400],
  ['ahead', 3],
])('a clock that is set %s loses no note, and locks nobody out', async (_way, days) => {
  server.isLost = true
  void sendOnce('post', 'text', () => (server.count++, new Promise(() => {})), server.grown)
  await expect.poll(() => server.count).toBe(4)
  // A new run knows nothing of the send that still hangs; only the stored note tells of it. The
  // changed clock must neither age that note away nor keep the act waiting.
  startRun()
  await openStorage()
  vi.setSystemTime(Date.now() + days * 86_400_000)
  expect(await sendOnce('post', 'text', server.send, server.grown)).toEqual({ grown: 4 })
  expect(server.send).not.toHaveBeenCalled()
})

test('a second tap waits for the first, and is then asked', async () => {
  let arrive = () => {}
  const first = sendOnce(
    'payout',
    100,
    () => new Promise((resolve) => (arrive = () => resolve(known({})))),
    server.grown,
  )
  const second = sendOnce('payout', 100, server.send, server.grown)
  await pass(1)
  expect(server.send).not.toHaveBeenCalled()
  arrive()
  expect(await first).toHaveProperty('answer')
  expect(await answer(false)).toBe(AGAIN)
  expect(await second).toBeUndefined()
  // By then it is over.
  expect(await sendOnce('payout', 100, server.send, server.grown)).toHaveProperty('answer')
})

test('the same from a form that was opened anew is a new wish', async () => {
  const entry = { path: '/pageMine/setting/feedback/index', meta: {} } as PageEntry
  setUpPages(
    [entry],
    () => ({}),
    () => {},
  )
  await open('/pageMine/setting/feedback/index')
  const arriveUnheard = async () => {
    // The first look gives the count from before, the later ones fail. So the act arrives, yet
    // sendOnce has to reject without knowing it.
    const blind = vi.fn(server.grown).mockResolvedValueOnce(server.count).mockRejectedValue(new Error())
    server.isLost = true
    const lost = sendOnce('payout', 100, server.send, blind)
    await Promise.all([expect(lost).rejects.toThrow(), pass(7)])
    server.isLost = false
  }
  await arriveUnheard()
  expect(await sendOnce('payout', 100, server.send, server.grown)).toEqual({ grown: 4 })
  await arriveUnheard()
  await open('/pageMine/setting/feedback/index')
  // The second lost act has made the count 5. On a page opened anew the user may want one more, so
  // he is asked, and his yes makes it 6.
  const anew = sendOnce('payout', 100, server.send, server.grown)
  expect(await answer(true)).toBe(AGAIN)
  expect(await anew).toMatchObject({ answer: { data: { id: 6 } } })
})

test('an old answer wipes no newer note', async () => {
  let refuse = () => {}
  const first = () => new Promise<never>((_resolve, reject) => (refuse = () => reject(new Cancelled(''))))
  const old = sendOnce('plan', 1, first, server.grown, PAYING)
  await pass(1)
  const newer = sendOnce('plan', 1, () => new Promise(() => {}), server.grown, PAYING)
  expect(await answer(true)).toBe('还没有查到上次支付的结果，仍要再次支付吗？')
  await pass(1)
  // The old payment is cancelled after the newer one has left its note. Without that note takeSent
  // could not tell that 4 is a growth from 3.
  refuse()
  await expect(old).rejects.toThrow()
  server.count += 1
  expect(await takeSent('plan', 1, server.grown)).toMatchObject({ grown: 4 })
  void newer
})

test('only what looks like this very act proves it', () => {
  const rows = [
    { id: 7, text: 'b' },
    { id: 6, text: 'a' },
    { id: 5, text: 'a' },
  ]
  const newest = (before: number | undefined, text: string) =>
    highest(
      rows,
      ({ id }) => id,
      before,
      (row) => row.text === text,
    )
  // Ids above the earlier one are new. Above 5 the newest "a" is 6; above 6 there is just 7, a
  // "b", so something else has grown and the result is NaN.
  expect([newest(undefined, 'c'), newest(7, 'c'), newest(5, 'a'), newest(6, 'a')]).toEqual([7, 7, 6, NaN])
  const count = (before: number | undefined, text: string) =>
    counted({ list: rows, count: 12 }, before, (row) => row.text === text)
  // From 11 to 12 one row is new, the first. It is a "b", so looking for "a" gives NaN.
  expect([count(undefined, 'c'), count(12, 'c'), count(11, 'b'), count(11, 'a')]).toEqual([12, 12, 12, NaN])
  // A sum of 20 explains how 30 became 50, but not how 40 did.
  expect([raisedBy(20, 50), raisedBy(20, 50, 50), raisedBy(20, 50, 30), raisedBy(20, 50, 40)]).toEqual([
    50,
    50,
    50,
    NaN,
  ])
})

test('what is lost is none of the next user’s business', async () => {
  $setStorage('token', 'first')
  const lose = () => {
    $setStorage('token', 'second')
    // The act has arrived, but another token is stored by now, so not even the growth to 4 is
    // reported.
    server.count += 1
    return Promise.reject(new Failure({ message: 'timeout' }))
  }
  expect(await sendOnce('post', 'text', lose, server.grown)).toBeUndefined()
  expect(said()).toBeUndefined()
})

test('nobody pays again unasked while the provider may be late to tell', async () => {
  await lose('plan', 1, server.grown, PAYING)
  // An ordinary act would go out unasked after this minute; with PAYING an unchanged count proves
  // nothing yet.
  await pass(60)
  const pay = (send: () => Promise<unknown>) => sendOnce('plan', 1, send, server.grown, PAYING)
  const cancelled = pay(() => Promise.reject(new Cancelled('')))
  expect(await answer(true)).toBe('还没有查到上次支付的结果，仍要再次支付吗？')
  await expect(cancelled).rejects.toThrow()
  // That was the second payment; the first may still arrive.
  const again = pay(server.send)
  expect(await answer(true)).toBe('还没有查到上次支付的结果，仍要再次支付吗？')
  expect(await again).toHaveProperty('answer')

  await lose('plan', 1, server.grown, PAYING)
  // That is 25 hours, after which the payment goes out without a question.
  await pass(90_000)
  expect(await pay(server.send)).toHaveProperty('answer')
})
