/*
 * Sends calls through a made-up transport and looks at what reached it, what the user is shown and
 * which page is on top. Before each test the run, the storage, the answers and the pages are set
 * up anew, with the index page open. A test lines up its answers, sends, and reads the outcome
 * through failure and shown. The clock stands still unless a test moves it, so a repeat guard or a
 * timed pause lasts once it has begun.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { useSubmit } from '@/composables/submit'
import { messages, shownNotice, whileBusy } from '@/platform/messages'
import { useTransport } from '@/platform/network'
import { back, open, relaunch, setUpPages, topPage } from '@/platform/pages/stack'
import { startRun } from '@/platform/run'
import { openStorage } from '@/platform/storage'
import { useVendors } from '@/platform/vendors'
import { Failure, get, isLost, onSessionExpired, path, post, withoutWord } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'

let sent: Request[] = []
/** What the server answers next; the last one holds on. */
let answers: (() => Response | Promise<Response>)[] = []
const reply = (status: number, message = '', data: unknown = []) => Response.json({ status, message, data })

/**
 * A notice comes before a dialog, and the route last. A test that expects a route therefore also
 * proves that neither of the others is up.
 */
const shown = () => shownNotice()?.title ?? messages.dialogs[0]?.options.content ?? topPage()?.route
/**
 * Gives the error of a rejected call as a value to compare. A refused second tap is false and has
 * no catch, so it would break the test here.
 */
const failure = (call: Promise<unknown> | false) => (call as Promise<unknown>).catch((error: unknown) => error)

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  startRun()
  localStorage.clear()
  await openStorage()
  sent = []
  answers = [() => reply(200)]
  useTransport({
    async request(request) {
      sent.push(request)
      // An answer is used up only while another follows it, so a single one serves any number of
      // calls.
      return (answers.length > 1 ? answers.shift()! : answers[0]!)()
    },
  })
  const routes = ['/pages/index/index', '/pages/cart/index', '/pages/login/login']
  setUpPages(
    routes.map((path) => ({ path, meta: {} })),
    () => ({}),
    () => {},
  )
  await relaunch('/pages/index/index')
  return () => vi.useRealTimers()
})

test('a call carries its values encoded once, and the token as it is stored', async () => {
  $setStorage('token', 'a b')
  await get('/api/x', { name: 'PP & ABS=1', none: undefined, empty: '' })
  expect(new URL(sent[0]!.url).search).toBe('?name=PP%20%26%20ABS%3D1&empty=')
  expect(sent[0]!.headers.get('X-Token')).toBe('a b')
})

test('a value stays inside its own path segment, or the call is not sent', async () => {
  expect(path`/api/qiugou/${'../unlock/5'}/info`).toBe('/api/qiugou/..%2Funlock%2F5/info')
  for (const id of ['', '.', '..']) await expect(get(path`/api/qiugou/${id}`)).rejects.toThrow()
  expect(sent).toHaveLength(0)
})

test('only a POST with the same path and body is refused as a second tap', async () => {
  const first = post('/api/a', { n: 1 })
  expect(post('/api/a', { n: 1 })).toBe(false)
  expect(post('/api/a', { n: 2 })).not.toBe(false)
  await first
  // Moves past the 500 ms guard. The refused tap never became the last request, but the body with
  // 2 did, so three calls arrive: 1, 2 and 2.
  vi.advanceTimersByTime(600)
  await post('/api/a', { n: 2 })
  expect(sent).toHaveLength(3)
})

test('a refused second tap leaves no indicator behind', async () => {
  await post('/api/a')
  expect(await whileBusy('提交中...', () => post('/api/a'))).toBe(false)
  expect(shownNotice()).toBeUndefined()
})

// The third column is what shown gives. Where it names the index page the user is told nothing,
// and only the caller learns of the failure.
test.each([
  [400, '库存不足', '库存不足'],
  [400, '', '操作失败，请检查网络后重试'],
  [400, '请绑定手机号', 'pages/index/index'],
  [400, '请您登录后进行操作', 'pages/login/login'],
  [500, '', '服务器开小差了哦~'],
  [40000, '', '登录过期,请重新登录'],
  [404, '没有了', 'pages/index/index'],
])('status %i "%s" shows %s', async (status, message, expected) => {
  answers = [() => reply(status, message)]
  expect(await failure(get('/api/a'))).toMatchObject({ status, message })
  expect(shown()).toBe(expected)
})

test('what the app asks by itself says nothing of a refusal, and leads nowhere', async () => {
  for (const [status, message] of [
    [400, '请您登录后进行操作'],
    [400, '活动已结束'],
    [40000, '请登录'],
  ] as const) {
    // Even 40000 is silent here, because no token is stored: a guest has no session that could be
    // over. A signed-in user would get the prompt.
    answers = [() => reply(status, message)]
    await failure(withoutWord(() => get('/api/a')))
    expect(shown()).toBe('pages/index/index')
  }
  // What the user has set going is told by whoever sends it.
  for (const [status, message, said] of [
    [400, '活动已结束', '活动已结束'],
    [500, '', '服务器开小差了哦~'],
  ] as const) {
    answers = [() => reply(status, message)]
    // Inside withoutWord a GET says nothing itself, so the submit around it has to: in the
    // server's words, or with the fixed text for a 500 without any.
    await failure(useSubmit(() => withoutWord(() => get('/api/draw'))).submit())
    expect(shown()).toBe(said)
  }
})

test('a status may come as a text', async () => {
  answers = [() => Response.json({ status: '200', message: '', data: [1] })]
  expect(await get('/api/a')).toMatchObject({ status: 200, data: [1] })
  answers = [() => Response.json({ status: '400', message: '库存不足' })]
  expect(await failure(get('/api/a'))).toMatchObject({ status: 400 })
  expect(shown()).toBe('库存不足')
})

test('a guest is led to the sign-in once for all that a page asks, and again with each tap', async () => {
  answers = [() => reply(400, '请您登录后进行操作')]
  // One refusal shuts the latch for 5000 ms and opens the sign-in; the other finds it shut and
  // fails silently.
  await Promise.all([failure(get('/api/a')), failure(get('/api/b'))])
  expect(topPage()?.route).toBe('pages/login/login')
  back()
  // No time has passed, so the latch is still shut and a plain GET leads nowhere.
  await failure(get('/api/a'))
  expect(topPage()?.route).toBe('pages/index/index')
  // A refused POST ends in tellFailure, which doesn't ask the latch, and a submit has to lead to
  // the sign-in just as well. Each round goes back, or the next would find the sign-in on top
  // already.
  for (const tap of [() => post('/api/like'), () => useSubmit(() => get('/api/coupon')).submit()]) {
    await failure(tap())
    expect(topPage()?.route).toBe('pages/login/login')
    back()
  }
})

test('on the cart a guest is told to sign in and stays there', async () => {
  await open('/pages/cart/index')
  answers = [() => reply(400, '请您登录后进行操作')]
  await failure(get('/api/a'))
  expect(topPage()?.route).toBe('pages/cart/index')
  expect(shownNotice()?.title).toBe('请您登录后进行操作')
})

test('prompts about the server show one at a time, and an expired session ends once', async () => {
  const endSession = vi.fn()
  onSessionExpired(endSession)
  $setStorage('token', 'old')
  answers = [() => reply(40000)]
  await failure(get('/api/a'))
  // While the first dialog stands, promptOnce counts this failure as told and adds no other.
  await failure(get('/api/b'))
  expect(messages.dialogs).toHaveLength(1)
  messages.dialogs[0]!.answer(false)
  await expect.poll(() => endSession).toHaveBeenCalledOnce()
  expect(topPage()?.route).toBe('pages/login/login')
})

test('while prompts are held back, what the user has set going gets its answer all the same', async () => {
  answers = [() => Promise.reject(new Error('offline')), () => reply(500, '系统繁忙')]
  // The lost GET shuts the latch for 1000 ms, so the 500 gets no dialog. The POST then tells it as
  // a notice, in the server's words.
  await failure(get('/api/a'))
  await failure(post('/api/b'))
  expect(shown()).toBe('系统繁忙')
})

test.each([
  ['does not sign the next user out', 'old', reply(401)],
  ['does not ask whoever has signed in since to do so', '', reply(400, '请您登录后进行操作')],
])('a late answer to an earlier session %s', async (_what, token, answer) => {
  $setStorage('token', token)
  answers = [
    () => {
      // The token changes after the call has gone out, so followSession sees another session and
      // report drops the refusal.
      $setStorage('token', 'new')
      return answer
    },
  ]
  const endSession = vi.fn()
  onSessionExpired(endSession)
  await failure(get('/api/a'))
  expect($getStorage('token')).toBe('new')
  expect(endSession).not.toHaveBeenCalled()
  expect(shown()).toBe('pages/index/index')
})

/** The user leaves the cart before this answer comes. */
async function answerLate(status: number, message?: string) {
  await open('/pages/cart/index')
  answers = [
    () => {
      back()
      // This indicator never ends and belongs to the page the user has gone to. A notice from the
      // late answer would take its place in shown.
      void whileBusy('支付中...', () => new Promise(() => {}))
      return reply(status, message)
    },
  ]
}

test.each([
  [200, ''],
  [400, '库存不足'],
  [400, '请您登录后进行操作'],
  [409, ''],
  [500, ''],
  [503, '登录过期'],
])('a late answer %i "%s" changes nothing on the page where the user is by then', async (status, message) => {
  await answerLate(status, message)
  await failure(get('/api/a'))
  expect(shown()).toBe('支付中...')
  expect(messages.dialogs).toHaveLength(0)
  expect(topPage()?.route).toBe('pages/index/index')
})

test('of what he has set going himself, the user only hears there how it ended', async () => {
  await answerLate(400, '请您登录后进行操作')
  // With the page left, report passes the refusal on, and tellFailure shows its words instead of
  // opening the sign-in.
  await failure(post('/api/like'))
  expect(shownNotice()?.title).toBe('请您登录后进行操作')
  expect(topPage()?.route).toBe('pages/index/index')
})

// The second reply has its head at once but a body that never ends, so the time limit has to cover
// reading the body too.
test.each([
  ['answer', () => new Promise<Response>(() => {})],
  ['end of the answer', () => new Response(new ReadableStream())],
])('without an %s in time a call fails, and its indicator goes', async (_part, answer) => {
  answers = [answer]
  const failed = failure(whileBusy('加载中...', () => get('/api/a')))
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await failed).toBeInstanceOf(Error)
  expect(shownNotice()).toBeUndefined()
})

test('a failed HTTP reply is told a second later, further ones at once', async () => {
  answers = [() => new Response('', { status: 502 })]
  let first: unknown
  void failure(get('/api/a')).then((error) => (first = error))
  // Lets the first call reach its pause of 1000 ms without using any of it up. The second then
  // finds the latch shut and rejects without a wait.
  await vi.advanceTimersByTimeAsync(0)
  expect(await failure(get('/api/b'))).toMatchObject({ statusCode: 502 })
  expect(first).toBeUndefined()
  await vi.advanceTimersByTimeAsync(1000)
  expect(first).toMatchObject({ statusCode: 502 })
})

test('what was turned away has not been done, what failed on the way may have been', () => {
  const isLostAt = (statusCode?: number) => isLost(new Failure({ statusCode }))
  // A 413 is turned away before the work begins; a 502, or no status at all, leaves open whether
  // it was done.
  expect([413, 502, undefined].map(isLostAt)).toEqual([false, true, true])
})

test.each([
  ['without a network', false, false],
  ['with one', true, true],
])('what fails at once %s: may have been done: %s', async (_when, isOnline, mayBeDone) => {
  useVendors({ isOnline: () => isOnline })
  // It fails while the clock stands still, so within the 200 ms. What the phone says of its
  // network then decides whether the call counts as unsent.
  answers = [() => Promise.reject(new Error('offline'))]
  expect(isLost(await failure(post('/api/a')))).toBe(mayBeDone)
})

const LOST = '操作失败，请检查网络后重试'
test.each<[what: string, said: string | undefined, send: () => Promise<unknown> | false]>([
  ['a change', LOST, () => post('/api/a')],
  ['a change in the background', undefined, () => withoutWord(() => post('/api/a'))],
  ['a question', undefined, () => get('/api/a')],
  ['a question that the user has set going', LOST, () => useSubmit(() => get('/api/a')).submit()],
])('%s that gets no answer says "%s"', async (_what, said, send) => {
  answers = [() => Promise.reject(new Error('offline'))]
  await failure(send())
  expect(shownNotice()?.title).toBe(said)
})

test('a refusal is told once, in the words of the server', async () => {
  answers = [() => reply(400, '库存不足')]
  await failure(useSubmit(() => get('/api/a')).submit())
  expect(shownNotice()?.title).toBe('库存不足')
})
