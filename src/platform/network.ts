import { BASE_URL, FILE_HOSTS, TIMEOUT, TOKEN_HEADER } from '@/config/settings'
import { hearClock, phoneTime } from './clock'
import { followRun, perRun } from './run'
import { nextTask } from './task'

export interface HttpReply {
  statusCode: number
  /** The parsed body, or its text where it is no JSON. */
  data: unknown
  header: Record<string, string>
}

/** What a connection needs of a WebSocket; the browser's own has it all. */
export type SocketLink = Pick<
  WebSocket,
  'send' | 'close' | 'readyState' | 'onopen' | 'onmessage' | 'onclose' | 'onerror'
>

export interface Upload {
  address: string
  form: FormData
  header?: Record<string, string>
  onProgress?: (share: number) => void
}

/** The ways out of the device. Start-up may hand over others. */
export interface Transport {
  request(request: Request): Promise<Response>
  upload(upload: Upload): Promise<{ statusCode: number; data: string }>
  socket(address: string): SocketLink
}

declare global {
  interface Window {
    /** What the document has asked for before this code was there. */
    ahead?: { url: string; token: string; sent: number; reply: Promise<HttpReply | undefined> }[]
  }
}

/** Waits for those answers, but no longer than this. */
export const answeredAhead = (patience: number) =>
  Promise.race([
    Promise.all((window.ahead ?? []).map(({ reply }) => reply)),
    new Promise((resolve) => setTimeout(resolve, patience)),
  ])

/** Set while the answers to those are being drawn: what else is to be sent waits for that. */
let drawn: Promise<void> | undefined
/** Lets the first screen be drawn before anything more is sent. Call what this gives once it stands. */
export function holdRequests() {
  let release = () => {}
  if (window.ahead?.length) {
    drawn = new Promise((resolve) => {
      release = resolve
    })
  }
  return () => {
    drawn = undefined
    release()
  }
}

/** The answer to what has been asked already, for the same user. Each serves once. */
function takeAhead({ url, headers }: Request) {
  const place = window.ahead?.findIndex((asked) => asked.url === url) ?? -1
  const [asked] = place < 0 ? [] : window.ahead!.splice(place, 1)
  return asked?.token === headers.get(TOKEN_HEADER) ? asked : undefined
}

const browser: Transport = {
  request: (request) => window.fetch(request),
  // Only this older way tells how far an upload has come.
  upload: ({ address, form, header = {}, onProgress }) =>
    new Promise((resolve, reject) => {
      const call = new XMLHttpRequest()
      call.open('POST', address)
      call.timeout = TIMEOUT.uploadFile
      for (const [name, value] of Object.entries(header)) call.setRequestHeader(name, value)
      call.upload.onprogress = (event) => event.total && onProgress?.(event.loaded / event.total)
      call.onload = () => resolve({ statusCode: call.status, data: call.responseText })
      call.onerror = () => reject(new Error('网络连接失败'))
      call.ontimeout = () => reject(new Error('网络超时'))
      call.send(form)
    }),
  socket: (address) => new window.WebSocket(address),
}

const state = perRun(() => ({ transport: browser }))

export function useTransport(transport: Partial<Transport>) {
  state.transport = { ...browser, ...transport }
}

/** The full address of one that may be given relative to the server. */
export function resolveAddress(address: string, scheme: 'http' | 'ws' = 'http') {
  const full = new URL(address, BASE_URL || window.location.origin)
  // Servers still write http:// into some addresses, and a page that came over https may load nothing else.
  if (window.location.protocol === 'https:') full.protocol = full.protocol.replace('http:', 'https:')
  if (scheme === 'ws') full.protocol = full.protocol.replace('http', 'ws')
  return full.href
}

/** Whether a file lies on the company's server or in its storage. */
export function isOwnFile(address: string) {
  try {
    const { host } = new URL(resolveAddress(address))
    return [new URL(resolveAddress('/')).host, ...FILE_HOSTS].includes(host)
  } catch {
    return false
  }
}

/** Such as the plan of a fair with its 3000 booths. */
const LONG_ANSWER = 200_000

/** Sends a request. Rejects only when no reply came. */
export async function sendRequest(address: string, init: RequestInit): Promise<HttpReply> {
  return inTime(TIMEOUT.request, async (signal) => {
    const request = new Request(resolveAddress(address), { ...init, signal })
    const asked = takeAhead(request)
    const answer = await asked?.reply
    if (asked && answer) {
      hearClock(answer.header, asked.sent)
      return answer
    }
    if (drawn) await drawn
    const sent = phoneTime()
    const reply = await state.transport.request(request)
    const header = Object.fromEntries(reply.headers)
    hearClock(header, sent)
    const text = await reply.text()
    const data = parse(text)
    // To read all that it says takes a task of its own.
    if (text.length > LONG_ANSWER) await nextTask()
    return { statusCode: reply.status, data, header }
  })
}

/** Sends a request whose reply comes piece by piece; resolves once it begins. Rejects when none comes. */
export const openStream = (address: string, init: RequestInit): Promise<Response> =>
  inTime(TIMEOUT.connectSocket, (signal) =>
    state.transport.request(new Request(resolveAddress(address), { ...init, signal })),
  )

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** A reply that hasn't come to its end in time counts as none, even if the sender ignores the signal. */
export async function inTime<Result>(limit: number, start: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const control = new AbortController()
  const isCurrent = followRun()
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      // What an earlier run waited for is nothing to this one.
      if (!isCurrent()) return
      reject(new Error('网络超时'))
      control.abort()
    }, limit)
  })
  try {
    return await Promise.race([start(control.signal), late])
  } finally {
    clearTimeout(timer)
  }
}

/** Posts a form. Give its file last, as some storages ignore what comes after it. */
export const uploadForm = (upload: Upload) =>
  state.transport.upload({ ...upload, address: resolveAddress(upload.address) })

export const fetchFile = (address: string) =>
  inTime(TIMEOUT.downloadFile, async (signal) => {
    const reply = await state.transport.request(new Request(resolveAddress(address), { signal }))
    return { statusCode: reply.status, file: await reply.blob() }
  })

/** Downloads to an address inside the app, which keeps the file until the app restarts. */
export async function downloadFile(address: string) {
  const { statusCode, file } = await fetchFile(address)
  return { statusCode, path: URL.createObjectURL(file) }
}

export const openSocket = (address: string) => state.transport.socket(resolveAddress(address, 'ws'))

/** Whether the user has asked the browser to spare his traffic. Not every one tells. */
export const savesData = () => (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true

/** Tells when the phone has a network again. */
export function onOnline(back: () => void) {
  window.addEventListener('online', back)
  return () => window.removeEventListener('online', back)
}

/** Whether the app's own server can be reached just now, and isn't down. */
const isThere = () =>
  inTime(TIMEOUT.request, (signal) =>
    window.fetch(import.meta.url, { method: 'HEAD', cache: 'no-store', signal }),
  ).then(
    ({ status }) => status < 500,
    () => false,
  )

/** In ms: how soon it is asked once more, and how seldom at last. */
const SOON = 300
const SELDOM = 3000

let waiting: Promise<void> | undefined
async function wait() {
  for (let pause = SOON; !(await isThere()); pause = Math.min(pause * 2, SELDOM)) {
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
  waiting = undefined
}
/** Resolves once the line is there: for whoever has missed a file. */
export const lineBack = () => (waiting ??= wait())
