import { BASE_URL } from '@/config/settings'

/** Codes, which only look like ids. */
const CODES = ['svg_id', 'delivery_id', 'temp_id', 'open_id']
const isId = (field: string) => /^(id|uid)$|_id$/.test(field) && !CODES.includes(field)

/** "012" and what a number can't hold stay as they are. */
const asNumber = (id: unknown) => (typeof id === 'string' && String(Number(id)) === id ? Number(id) : id)

/** Reads "&mdash;" as "—", and leaves "&copy=1". All at once: of a long text, sign by sign takes seconds. */
function decode(text: string) {
  // All that is written into it is text.
  const field = document.createElement('textarea')
  field.innerHTML = text.replace(/&(?!#?\w+;)/g, '&amp;')
  return field.value
}

/** "/uploads/1.jpg": neither another host's ("//…") nor one of the app's pages, whose paths have no ending. */
const FILE = String.raw`\/[^/?#<"'][^?#<"']*\.[a-z][a-z\d]{1,4}`
const isFile = new RegExp(`^${FILE}(?:[?#]|$)`, 'i')
const filesInMarkup = new RegExp(`(\\s(?:src|poster|href)=["'])(?=${FILE}["'?#])`, 'gi')
/** Decoding would take it apart. A title such as "[急] A&amp;B" is none. */
const isJson = /^[[{]["[{]/

/** "1,234.50". Without decimals it may as well be a list of ids. */
const isGrouped = /^-?\d{1,3}(,\d{3})+\.\d+$/

/**
 * What turns the app's own words around, and marks piled upon one letter, which cover the lines above and below. No
 * language needs more than three.
 */
const UNRULY = /[\u202a-\u202e\u2066-\u2069]|(\p{M}{3})\p{M}+/gu

/** What may be shown as markup: there a "<" that was written out must not begin a tag. */
const isMarkup = /^(about_us|explain|notice|sys_brokerage)$|content$/

/** Servers write names and sums as for a web page, and leave out their own address before their files. */
function readText(written: string, server: string, field: string) {
  const text = written.replace(UNRULY, '$1')
  // What somebody writes in a chat stays as it is.
  if (isGrouped.test(text) && field !== 'msn') return text.replaceAll(',', '')
  // Several are joined by commas.
  if (server && isFile.test(text)) return text.replace(/(^|,)\//g, `$1${server}/`)
  if (text.includes('<')) return server ? text.replace(filesInMarkup, `$1${server}`) : text
  if (!text.includes('&') || isJson.test(text)) return text
  const plain = decode(text).replaceAll('\u00a0', ' ')
  return isMarkup.test(field) ? plain.replace(/<(?=[a-z!/?])/gi, '&lt;') : plain
}

/**
 * Puts a fresh answer into the one form that the app relies on. Each id is a number where it can be one: servers write
 * 12 in the one and "12" in the next, and the app compares them.
 */
export function readAnswer<Answer>(answer: Answer, server = BASE_URL): Answer {
  if (typeof answer !== 'object' || answer === null) return answer
  const record = answer as Record<string, unknown>
  for (const field in record) {
    const value = record[field]
    if (typeof value === 'string') record[field] = isId(field) ? asNumber(value) : readText(value, server, field)
    else if (Array.isArray(value) && isId(field)) record[field] = value.map(asNumber)
    else readAnswer(value, server)
  }
  return answer
}
