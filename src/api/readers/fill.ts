import type { Id, Reply } from '@/services/request'
import { timeOf, timeText, toDate } from '@/utils/dates'

/** Nothing can stand in for these. */
type IdField = 'id' | 'uid' | 'unique' | `${string}_id`

/** What may be anything stays as it is, too. */
type Read<Value, Field extends keyof Value> = Field extends IdField
  ? never
  : unknown extends Value[Field]
    ? never
    : Field

/**
 * What a record holds where the server leaves something out; a list tells what each of its entries holds or is. Every
 * field has its place, the optional ones as `optional(…)`, so that none reaches a page as the server wrote it.
 */
export type Empty<Value> = Value extends (infer Entry)[]
  ? Entry extends object
    ? [Empty<Entry>]
    : [] | [Entry]
  : Value extends object
    ? { [Field in keyof Value as Read<Value, Field>]-?: Empty<NonNullable<Value[Field]>> } & {
        [Field in keyof Value]?: Empty<NonNullable<Value[Field]>>
      }
    : Value

class Optional {
  constructor(readonly empty: unknown) {}

  /** For a record that they haven't got, servers send null, an empty list or text, 0 or false. */
  isIn(value: unknown) {
    if (Array.isArray(this.empty)) return (value ?? null) !== null
    if (isRecord(this.empty)) return isRecord(value) && !Array.isArray(value)
    return (value ?? null) !== null && (typeof value !== 'object' || (this.empty === '' && isJoinable(value)))
  }
}
/** What a record may do without: it isn't filled in, but read like the rest where it is there. */
export const optional = <Value>(empty: Value) => new Optional(empty) as Value

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/** Ids and the like, which stand as one text elsewhere. */
const isJoinable = (value: unknown): value is unknown[] =>
  Array.isArray(value) && value.length > 0 && value.every((entry) => typeof entry !== 'object')

/**
 * Servers send 1 as "1", "1.00" or true, and the other way round. A record in place of a text or number says nothing. A sum
 * that is shown as it comes has to begin as a text, or "12.50" would lose something.
 */
function readAs(empty: unknown, value: unknown) {
  if (typeof empty === 'string' && isJoinable(value)) return value.join()
  if (typeof value === 'object') return empty
  if (typeof empty === 'boolean') return value === 'true' || Number(value) > 0
  if (typeof value === 'boolean') return typeof empty === 'number' ? Number(value) : value ? '1' : ''
  if (typeof empty === 'string' && typeof value === 'number') return String(value)
  if (typeof empty === 'number' && typeof value === 'string') {
    if (!value.trim()) return empty
    // Words are no number, and an id can be too long for one.
    return Math.abs(Number(value)) <= Number.MAX_SAFE_INTEGER ? Number(value) : value
  }
  return value
}

/** Every `…time` and `…date` that begins as '' or 0; a duration under such a name is read as any number. */
const isTime = (field: string, empty: unknown): empty is '' | 0 =>
  (empty === '' || empty === 0) && /(time|date)$/.test(field)

/** Times come written out, or as their database holds them. What has not happened yet is a zero there. */
function readTime(empty: '' | 0, value: unknown) {
  const text = String(value ?? '')
  if (/^0?$|^0000-/.test(text)) return empty
  if (empty === 0) return /^(\d{4}[-/]|\d{13}$)/.test(text) ? timeOf(text) / 1000 : readAs(empty, value)
  return /^(\d{10}|\d{13}|\d{4}-\d\d-\d\dT.+)$/.test(text) ? timeText(toDate(text)).replace(' 00:00:00', '') : text
}

/** What isn't null in a list. PHP sends one with gaps as a record, whose fields are the places. */
function entriesOf(list: unknown): unknown[] {
  if (Array.isArray(list)) return list.filter((entry) => entry !== null)
  return isRecord(list) && Object.keys(list).every((place) => /^\d+$/.test(place)) ? entriesOf(Object.values(list)) : []
}

/** The rows of a list, in whatever form it comes. */
export const rowsOf = <Row>(list: Row[] | null | undefined) => entriesOf(list) as Row[]

/** Takes a record in as its type promises: what is missing or null is as `empty` tells. */
export function fill<Value>(value: Value, empty: Empty<Value>): Value
export function fill(value: unknown, empty: unknown): unknown {
  if (Array.isArray(empty)) {
    // Some answers have texts joined by commas.
    const entries = entriesOf(
      typeof value === 'string' && !isRecord(empty[0]) ? value.split(',').filter(Boolean) : value,
    )
    return empty.length ? entries.map((entry) => fill(entry, empty[0])) : entries
  }
  if (!isRecord(empty)) return readAs(empty, value ?? empty)
  const record = isRecord(value) ? value : {}
  const filled = { ...record }
  for (const field in empty) {
    const [told, promise] = [record[field], empty[field]]
    const isOptional = promise instanceof Optional
    const rest = isOptional ? promise.empty : promise
    if (isOptional && !promise.isIn(told)) {
      if (field in record) filled[field] = undefined
    } else if (typeof told !== 'object' && isTime(field, rest)) filled[field] = readTime(rest, told)
    // Nearly all is as promised, and a plan has thousands of booths.
    else if (typeof told !== typeof rest || typeof told === 'object') filled[field] = fill(told, rest)
  }
  return filled
}

/** Hands a reply on with its record read; one without a record stays without. */
export const taking =
  <Data>(read: (data: Data) => Data) =>
  (reply: Reply<Data>): Reply<Data> =>
    reply.data ? { ...reply, data: read(reply.data) } : reply

/** How many rows there are, where the answer tells. */
const countIn = (data: unknown) => (isRecord(data) && 'count' in data ? { count: readAs(0, data.count ?? 0) } : {})

/** The same for a page of a list. */
export const takingList =
  <Row>(read: (row: Row) => Row) =>
  <Data extends { list: Row[] }>(reply: Reply<Data>): Reply<Data> => ({
    ...reply,
    data: { ...reply.data, ...countIn(reply.data), list: rowsOf(reply.data?.list).map(read) },
  })

/** And for a list that comes without a count of its own. */
export const takingRows =
  <Row>(read: (row: Row) => Row = (row) => row) =>
  (reply: Reply<Row[]>): Reply<Row[]> => ({ ...reply, data: rowsOf(reply.data).map(read) })

/** The fields about which something is said. */
export const saidOf = (record: unknown) => Object.entries(record ?? {}).filter(([, value]) => value !== null)

/** What was asked for by its id has that id, also if the answer leaves it out. Without any field at all it is gone. */
export const identified =
  <Field extends string>(ids: Record<Field, Id>) =>
  <Data extends { [Name in Field]?: unknown }>(reply: Reply<Data>): Reply<Data> => {
    const fields = saidOf(reply.data)
    const asked = Object.entries(ids).map(([field, id]) => [field, String(Number(id)) === id ? Number(id) : id])
    return {
      ...reply,
      data: (fields.length ? { ...reply.data, ...Object.fromEntries([...asked, ...fields]) } : undefined) as Data,
    }
  }

/** A record without what it is about is none, and counts as gone. */
export const demanding =
  <Data>(isThere: (data: Data) => boolean) =>
  (reply: Reply<Data>): Reply<Data> =>
    reply.data && isThere(reply.data) ? reply : { ...reply, data: undefined as Data }
