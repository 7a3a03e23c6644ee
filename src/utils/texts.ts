import { now } from '@/platform/clock'
import { toDate } from '@/utils/dates'

/** A price as the page draws it: its large whole part, and the point with the small decimals if there are any. */
export function splitPrice(price: string | number | undefined | null): [whole: string, decimals: string] {
  const text = String(price ?? '')
  const point = text.indexOf('.')
  return point < 0 ? [text, ''] : [text.slice(0, point), text.slice(point)]
}

const shortened = (count: number, unit: number) => Math.round((count * 100) / unit) / 100

/** 12345 reads 1.23w, 1500 reads 1.5k; what is no number above 0 reads 0. */
export function countVisit(count: number | string | null | undefined) {
  const number = Number(count) > 0 ? Number(count) : 0
  if (number > 9999) return `${shortened(number, 10_000)}w`
  if (number > 999) return `${shortened(number, 1000)}k`
  return String(number)
}

/** A count that no longer matters beyond a limit: 1000 with 999 reads 999+. */
export const countUpTo = (count: number, most: number) => (count > most ? `${most}+` : String(count))

/** The first and last characters with stars between them. */
export function maskMiddle(text: string | undefined, first = 3, last = 4, stars = '****') {
  const characters = [...(text ?? '')]
  const end = Math.max(characters.length - last, first)
  return characters.slice(0, first).join('') + stars + characters.slice(end).join('')
}

/** Masks the phone number in a text. */
export const maskPhoneNumber = (text: string) => text.replace(/\d{11}/, (number) => maskMiddle(number))

/** 张三 reads 张*, 欧阳小明 reads 欧*明. */
export function maskName(name: string | undefined) {
  const [first = '', ...others] = [...(name ?? '')]
  return others.length ? `${first}*${others.slice(1).at(-1) ?? ''}` : first
}

const AGES: [below: number, unit: number, text: string][] = [
  [3_600_000, 60_000, '分钟前'],
  [86_400_000, 3_600_000, '小时前'],
  [2_592_000_000, 86_400_000, '天前'],
  [31_104_000_000, 2_592_000_000, '个月前'],
  [Infinity, 31_104_000_000, '年前'],
]

/** How long ago a time was, with months of 30 and years of 360 days. */
export function handlePublishTimeDesc(time: string | number) {
  const age = now() - toDate(time).getTime()
  if (!(age >= 60_000)) return '刚刚'
  const [, unit, text] = AGES.find(([below]) => age < below)!
  return `${Math.floor(age / unit)}${text}`
}

/** Whether a text is a Chinese mobile number. */
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** Whether a text is an e-mail address. */
export const isMail = (text: string) => /^[\w.%+-]+@[\w-]+(\.[\w-]+)+$/.test(text)

/** What the body of a refusal says to the user: nothing where it is the page of a gateway. */
export const wordsIn = (body: string) => (/^\s*</.test(body) ? '' : body)

/** Cuts a text without splitting a character. */
export function cutText(text: string, length: number, tail = '...') {
  const characters = [...text]
  return characters.length > length ? characters.slice(0, length).join('') + tail : text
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

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
export function generateBitRandomNumber(length = 0) {
  return Array.from({ length }, () => LETTERS_AND_DIGITS[Math.floor(Math.random() * LETTERS_AND_DIGITS.length)]).join(
    '',
  )
}

/** A short number for a text, the same for the same text, from which it can't be read. */
export function hashText(text: string) {
  let hash = 0xcbf29ce484222325n
  for (const letter of text) hash = BigInt.asUintN(64, (hash ^ BigInt(letter.codePointAt(0)!)) * 0x100000001b3n)
  return hash.toString(36)
}

/** Digits only; the empty text passes too. */
export const $authPhone = (text: string) => /^\d*$/.test(text)

/** The shape of an 18-character identity number, its date of birth included. The check digit is not verified. */
export const $idCard = (text: string) =>
  /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/.test(text)
