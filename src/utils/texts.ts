import { toDate } from './common'

/** A price as the page draws it: its large whole part, and the point with the small decimals if there are any. */
export function splitPrice(price: string | number | undefined | null): [whole: string, decimals: string] {
  const text = String(price ?? '')
  const point = text.indexOf('.')
  return point < 0 ? [text, ''] : [text.slice(0, point), text.slice(point)]
}

const shortened = (count: number, unit: number) => String(Number((count / unit).toFixed(2)))

/** 12345 reads 1.23w, 1500 reads 1.5k. */
export function countVisit(count: number | string) {
  const number = Number(count)
  if (number > 9999) return `${shortened(number, 10_000)}w`
  if (number > 999) return `${shortened(number, 1000)}k`
  return String(count)
}

/** The first and last characters with "****" between them. */
export function maskMiddle(text: string | undefined, first = 3, last = 4) {
  const characters = [...(text ?? '')]
  return `${characters.slice(0, first).join('')}****${characters.slice(Math.max(characters.length - last, 0)).join('')}`
}

/** The first and last character of a name with "*" between them. */
export function maskName(name: string | undefined) {
  const characters = [...(name ?? '')]
  return `${characters[0] ?? ''}*${characters.at(-1) ?? ''}`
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
  const age = Date.now() - toDate(time).getTime()
  if (!(age >= 60_000)) return '刚刚'
  const [, unit, text] = AGES.find(([below]) => age < below)!
  return `${Math.floor(age / unit)}${text}`
}

/** Cuts a text without splitting a character. */
export function cutText(text: string, length: number, tail = '...') {
  const characters = [...text]
  return characters.length > length ? characters.slice(0, length).join('') + tail : text
}
