import type { PageRoute } from '@/config/pages'
import { BASE_URL, TOKEN_HEADER } from '@/config/settings'
import { phoneTime } from '@/platform/clock'
import { showDialog, shownDialog, $showToast } from '@/platform/messages'
import { sendRequest, type HttpReply } from '@/platform/network'
import { formatQuery } from '@/platform/pages/paths'
import { followPage, open, topPage } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { vendors } from '@/platform/vendors'
import { $getStorage } from '@/services/storage'
import { readAnswer } from './answers'
import { sentences } from './sentences'

/** The JSON body of every reply. */
export interface Reply<Data = unknown> {
  /** 200 is success. */
  status: number
  /** A text for the user, shown unchanged. */
  message: string
  data: Data
}

/** What is known already, for whoever expects a reply. */
export const known = <Data>(data: Data): Reply<Data> => ({ status: 200, message: '', data })

/** A page of a list. */
export interface Listed<Row> {
  list: Row[]
  count: number
}

/** Which page of a list is asked for. */
export interface Paging {
  page: number
  limit: number
}

/** What a function hands to the server: the query of a GET, the JSON body of a POST. */
export type Params = object
export type Id = string | number

/** A request that brought no success: the server's reply, or the failed HTTP reply, or none at all. */
export class Failure extends Error implements Partial<Reply>, Partial<HttpReply> {
  status?: number
  statusCode?: number
  data?: unknown
  header?: Record<string, string>
  /** Whether the user is still on the page where he asked. */
  isHere = () => true
  /** The user knows what it means for them. */
  isTold = false
  /** The phone had no network, so that nothing has left it. */
  isUnsent = false
  constructor(record: Partial<Reply> & Partial<HttpReply>) {
    super(record.message ?? '')
    Object.assign(this, record)
  }
}

export interface Call {
  /** Begins with "/api/"; the empty text stands for a path that must not be sent. */
  url: string
  method?: string
  data?: Params
  header?: Record<string, string>
  /** A POST that changes nothing may be repeated at once. */
  repeatable?: boolean
}

const REFUSED = 400

/** Whether the server has refused, for the reason in the message. */
export const isRefusal = (error: unknown): error is Failure => error instanceof Failure && error.status === REFUSED
/** The same, where only the app finds out that there is nothing to show. */
export const refusal = (message: string) => new Failure({ status: REFUSED, message })

/** What stands before the server turns some requests away by itself, as too many or too large. */
const isTurnedAway = ({ statusCode = 0 }: Failure) => statusCode >= 400 && statusCode < 500

/** Whether the server may have done what it was asked all the same. */
export const isLost = (error: unknown) =>
  !(error instanceof Failure && (error.status || error.isUnsent || isTurnedAway(error)))

const LOST = '操作失败，请检查网络后重试'
const BUSY = '服务器开小差了哦~'

/** Whether the server refuses, for this reason, only because nobody is signed in. */
export const needsSignIn = (reason?: string) => reason === sentences.guest

const SESSION_OVER = [503, 40000]

const wantsSession = ({ message, status }: Partial<Reply>) => needsSignIn(message) || SESSION_OVER.includes(status!)

/** Whether the server only wants one to sign in, or to do so again. */
export const isSignedOut = (error: unknown): error is Failure => error instanceof Failure && wantsSession(error)

/** Says that something the user has set going failed, unless that has been said. */
export function tellFailure(error: unknown) {
  if (error instanceof Failure) {
    if (error.isTold) return
    error.isTold = true
    if (needsSignIn(error.message) && error.isHere()) return leadToSignIn()
  }
  const reason = error instanceof Failure && error.status && (error.message || (error.status === 500 && BUSY))
  void $showToast(reason || LOST)
}

/** Tells the user in these words what failed, and gives the failure. */
export function told(message: string) {
  void $showToast(message)
  return Object.assign(new Failure({ message }), { isTold: true })
}

const REPEAT_GUARD = 500
/** Without a network a request fails within this time, in ms. */
const AT_ONCE = 200
const PROMPT_PAUSE = 5000
const FAILURE_PAUSE = 1000

const state = perRun(() => ({
  /** While it is shut, no further prompt about the session or the server shows. */
  latchOpen: true,
  last: { request: '', method: '', time: -Infinity },
  endSession: () => {},
  endsByClosing: () => false,
  /** Whoever sends just now tells himself what fails, or nobody needs to hear of it. */
  isWordless: false,
}))

/**
 * Start-up tells how a session is ended, and what knows whether the user has done so himself, by closing his account;
 * that reaches higher than this module.
 */
export function onSessionExpired(endSession: () => void, endsByClosing = () => false) {
  Object.assign(state, { endSession, endsByClosing })
}

/** Gives a function that tells later whether the same session goes on. */
export function followSession() {
  const token = $getStorage('token')
  return () => $getStorage('token') === token
}

/**
 * Leaves it to the caller to say that what `send` sends at once has failed: a change that got lost, or a question that was
 * refused. What the app asks by itself says nothing at all, and never leads to the sign-in.
 */
export function withoutWord<Result>(send: () => Result) {
  state.isWordless = true
  try {
    return send()
  } finally {
    state.isWordless = false
  }
}

const SIGN_IN_PAGES: (PageRoute | undefined)[] = ['pages/login/login', 'pages/normalLogin/normalLogin']

/** Opens the sign-in page, unless one is on top already. */
export function askToSignIn() {
  if (!SIGN_IN_PAGES.includes(topPage()?.route)) void open('/pages/login/login')
}

/** A guest may stay on the cart, and is only told. */
function leadToSignIn() {
  if (topPage()?.route === 'pages/cart/index') void $showToast(sentences.guest, { mask: true })
  else askToSignIn()
}

/** True for a signed-in user; anybody else is sent to sign in. */
export function $checkLogin() {
  if ($getStorage('token')) return true
  askToSignIn()
  return false
}

/**
 * Sends a call to the server and resolves with its reply when the status is 200. A POST that repeats the last one,
 * path and body, within 500 ms is a second tap: it is not sent, and the answer is false.
 */
export function request<Data = unknown>(call: Call): Promise<Reply<Data>> | false {
  const method = (call.method ?? 'GET').toUpperCase()
  const body = method === 'POST' && call.data ? JSON.stringify(call.data) : undefined
  const sent = { request: `${call.url} ${body ?? ''}`, method, time: phoneTime() }
  const { last } = state
  const repeats = method === 'POST' && last.method === 'POST' && last.request === sent.request
  if (repeats && !call.repeatable && Math.abs(sent.time - last.time) < REPEAT_GUARD) return false
  state.last = sent
  return send<Data>(call, method, body)
}

async function send<Data>(call: Call, method: string, body: string | undefined): Promise<Reply<Data>> {
  const isCurrent = followSession()
  const isHere = followPage()
  const { isWordless } = state
  const isOnline = vendors().isOnline()
  const began = phoneTime()
  // What can't be named doesn't exist.
  if (!call.url) throw refusal('内容不存在或已下架')
  const fail = (record: ConstructorParameters<typeof Failure>[0]) => {
    const failure = Object.assign(new Failure(record), { isHere })
    // What changes something was set going by the user.
    if (method !== 'GET' && !call.repeatable && !isWordless) tellFailure(failure)
    return failure
  }
  let reply: HttpReply
  try {
    reply = await sendRequest(BASE_URL + call.url + (method === 'POST' ? '' : formatQuery(call.data)), {
      method,
      body,
      headers: { ...call.header, [TOKEN_HEADER]: $getStorage('token'), 'Content-Type': 'application/json' },
    })
  } catch (error) {
    void pauseAfterFailure()
    // Some phones tell nothing true about their network; then a request that leaves fails later than this.
    const isUnsent = !isOnline && phoneTime() - began < AT_ONCE
    throw Object.assign(fail({ message: error instanceof Error ? error.message : String(error) }), { isUnsent })
  }
  if (reply.statusCode !== 200) {
    const failure = fail(reply)
    await pauseAfterFailure()
    throw failure
  }
  const answer = reply.data as Reply<Data> | null
  // Some servers write it as a text.
  const record: Partial<Reply<Data>> =
    typeof answer === 'object' && answer !== null
      ? { ...answer, status: Number(answer.status) }
      : { data: reply.data as Data }
  if (record.status === 200) return readAnswer(record as Reply<Data>)
  const isUnasked = isWordless && method === 'GET'
  throw report(record, isCurrent, isHere(), isUnasked)
    ? Object.assign(new Failure(record), { isTold: true })
    : fail(record)
}

/** The first failure of a series holds other prompts back for a while; the later ones go through at once. */
async function pauseAfterFailure() {
  if (!state.latchOpen) return
  state.latchOpen = false
  await new Promise((resolve) => setTimeout(resolve, FAILURE_PAUSE))
  state.latchOpen = true
}

const SILENT = [sentences.phoneIsMissing, sentences.followsAlready]

/**
 * Tells the user what a refusal means for them. False when it means nothing beyond the call. A late answer to an earlier
 * session says nothing about the present one, and one to a page that the user has left is that page's alone.
 */
function report(
  { status, message, data }: Partial<Reply>,
  isCurrent: () => boolean,
  isHere: boolean,
  isUnasked: boolean,
) {
  if (!isCurrent()) return true
  if (wantsSession({ status, message }) && state.endsByClosing()) return true
  if (status === REFUSED && SILENT.includes(message ?? '')) return true
  if (status === 401 && $getStorage('token')) state.endSession()
  if (!isHere) return false
  // Whoever has asked tells the failure. Only that his session is over concerns the user, and a guest has none.
  if (isUnasked && (!SESSION_OVER.includes(status!) || !$getStorage('token'))) return false
  switch (status) {
    case REFUSED:
      if (needsSignIn(message)) return promptSignIn()
      void $showToast(message || LOST, { mask: true })
      break
    case 409:
      void showDialog({
        title: (data as { message?: string } | null)?.message || '系统繁忙',
        showCancel: false,
      })
      break
    case 500:
      return promptOnce(BUSY)
    case 503:
    case 40000:
      return promptOnce('登录过期,请重新登录', () => {
        if (!isCurrent()) return
        state.endSession()
        askToSignIn()
      })
    default:
      return false
  }
  return true
}

/** Leads to the sign-in once for all that a page has asked. False while that holds back, which a tap needn't mind. */
function promptSignIn() {
  if (!state.latchOpen) return false
  state.latchOpen = false
  setTimeout(() => {
    state.latchOpen = true
  }, PROMPT_PAUSE)
  leadToSignIn()
  return true
}

/** False where an earlier failure holds the prompt back. One that still stands has said it. */
function promptOnce(content: string, then?: () => void) {
  if (!state.latchOpen) return shownDialog()?.options.ofApp === true
  state.latchOpen = false
  void showDialog({ title: '提示', content, showCancel: false, ofApp: true }).then(() => {
    then?.()
    state.latchOpen = true
  })
  return true
}

/**
 * A request path whose values stay inside their own segment: path`/api/order/detail/${id}`. A value that can't be one
 * gives the empty text, which is never sent.
 */
export function path(texts: TemplateStringsArray, ...values: Id[]) {
  const segments = values.map((value) => String(value ?? ''))
  if (segments.some((segment) => segment === '' || segment === '.' || segment === '..')) return ''
  return texts.reduce((whole, text, place) => whole + encodeURIComponent(segments[place - 1]!) + text)
}

export const get = <Data = unknown>(url: string, data?: Params) => request<Data>({ url, data }) as Promise<Reply<Data>>

export const del = (url: string) => request({ url, method: 'DELETE' }) as Promise<Reply>

export const post = <Data = unknown>(url: string, data?: Params) => request<Data>({ url, data, method: 'POST' })

/** A POST that changes nothing: it may be repeated at once. */
export const postToRead = <Data>(url: string, data?: Params) =>
  request<Data>({ url, data, method: 'POST', repeatable: true }) as Promise<Reply<Data>>
