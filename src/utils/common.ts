import { lockPortrait, windowInfo } from '@/platform/device'
import { showDialog, type DialogOptions } from '@/platform/messages'
import { askToSignIn } from './request'
import { $getStorage } from './storage'

/** "" while more rows may follow; "loading" and "loading-text" while a further page is fetched. */
export type ListStatus = '' | 'loading' | 'loading-text' | 'list-no' | 'noData'

export interface PagedState<Row = unknown> {
  page: number
  limit: number
  data: Row[]
  loadingStatus: ListStatus
}

/** Takes one fetched page into the list and works out whether more may follow. */
export function $list<Row, State extends PagedState<Row>>(rows: Row[], state: State, count?: number): State {
  const limit = Number(state.limit)
  if (!rows.length && (state.page === 1 || !state.data.length)) state.loadingStatus = 'noData'
  else if (rows.length && (rows.length < limit || (count && count <= limit * state.page)))
    state.loadingStatus = 'list-no'
  else if (rows.length === limit) state.loadingStatus = ''
  state.data = state.page === 1 ? rows : [...state.data, ...rows]
  return state
}

/** Asks; calls `success` or `cancel`, and resolves with whether the user confirmed. */
export async function $showModal(options: DialogOptions & { success?: () => void; cancel?: () => void } = {}) {
  const confirmed = await showDialog({
    ...options,
    title: options.title ?? '提示',
    content: options.content ?? '是否删除',
  })
  if (confirmed) options.success?.()
  else options.cancel?.()
  return confirmed
}

/** True for a signed-in user; anybody else is sent to sign in. */
export function $checkLogin() {
  if ($getStorage('token')) return true
  askToSignIn()
  return false
}

/** The query of an address as it stands there, undecoded, up to a second "?". */
export function $getUrlParams(url: string): Record<string, string | undefined> {
  const query = url.split('?')[1]
  if (!query) return {}
  return Object.fromEntries(
    query.split('&').map((piece) => {
      const [key, value] = piece.split('=')
      return [key, value]
    }),
  )
}

export function $asteriskPhoneNumber(phone: string) {
  return phone.length > 4 ? `****${phone.slice(-4)}` : '****'
}

const SERVER_TIME = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?$/
/** As milliseconds, a smaller number would lie in 1973 or before. */
const FIRST_MILLISECONDS = 1e11

/** Reads a time as the server writes it: a local date with or without the time of day, or seconds, or milliseconds. */
export function toDate(time: string | number) {
  const text = String(time ?? '').trim()
  const [, year, month, ...rest] = SERVER_TIME.exec(text) ?? []
  if (year) {
    const [day = 1, hours = 0, minutes = 0, seconds = 0] = rest.map((part) => Number(part ?? 0))
    return new Date(Number(year), Number(month) - 1, day, hours, minutes, seconds)
  }
  if (!/^\d+(\.\d+)?$/.test(text)) return new Date(text)
  return new Date(Number(text) < FIRST_MILLISECONDS ? Number(text) * 1000 : Number(text))
}

/** Whole days from one time to another, below 0 when that has passed. */
export const daysBetween = (from: string | number, to: string | number) =>
  Math.floor((toDate(to).getTime() - toDate(from).getTime()) / 86_400_000)

/** 7 reads 07. */
export const twoDigits = (value: number) => String(value).padStart(2, '0')

export function $formatDate(time: string | number) {
  const date = toDate(time)
  return `${date.getFullYear()}年${twoDigits(date.getMonth() + 1)}月${twoDigits(date.getDate())}日`
}

type Decimal = number | string

const decimals = (value: Decimal) => String(value).split('.')[1]?.length ?? 0
/** The value as a whole number of its smallest decimal, which floating point holds exactly. */
const whole = (value: Decimal, places: number) => Math.round(Number(value) * 10 ** places)

export function accAdd(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return (whole(a, places) + whole(b, places)) / 10 ** places
}

export function accSub(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return ((whole(a, places) - whole(b, places)) / 10 ** places).toFixed(places)
}

export function accMul(a: Decimal, b: Decimal) {
  return (whole(a, decimals(a)) * whole(b, decimals(b))) / 10 ** (decimals(a) + decimals(b))
}

export function accDiv(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return whole(a, places) / whole(b, places)
}

/** In their order, so many together; the last group may be smaller. */
export const inGroups = <Entry>(entries: Entry[], size: number) =>
  Array.from({ length: Math.ceil(entries.length / size) }, (_, place) =>
    entries.slice(place * size, (place + 1) * size),
  )

/** A deep copy through JSON; what is empty comes back as it is. */
export function serialize<Value>(value: Value): Value {
  if (!value || (Array.isArray(value) && !value.length)) return value
  try {
    return JSON.parse(JSON.stringify(value)) as Value
  } catch {
    return (Array.isArray(value) ? [] : {}) as Value
  }
}

export function checkOrientation() {
  const { windowWidth, windowHeight } = windowInfo()
  if (windowWidth > windowHeight) setTimeout(lockPortrait, 500)
}

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
export function generateBitRandomNumber(length = 0) {
  return Array.from({ length }, () => LETTERS_AND_DIGITS[Math.floor(Math.random() * LETTERS_AND_DIGITS.length)]).join(
    '',
  )
}

/** Settles always: [null, value], or [error]. */
export async function asyncFunc<Value>(promise: Promise<Value>): Promise<[null, Value] | [unknown]> {
  try {
    return [null, await promise]
  } catch (error) {
    return [error]
  }
}
