import type { Reply } from '@/services/request'

/** What a record holds where the server leaves something out; a list tells what each of its entries holds. */
export type Empty<Value> = Value extends (infer Entry)[]
  ? [] | [Empty<Entry>]
  : Value extends object
    ? { [Field in keyof Value]?: Empty<Value[Field]> }
    : Value

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/** Takes a record in as its type promises: what is missing or null is as `empty` tells. */
export function fill<Value>(value: Value, empty: Empty<Value>): Value
export function fill(value: unknown, empty: unknown): unknown {
  if (Array.isArray(empty)) {
    const entries = Array.isArray(value) ? value.filter((entry) => entry !== null) : []
    return empty.length ? entries.map((entry) => fill(entry, empty[0])) : entries
  }
  if (!isRecord(empty)) return value ?? empty
  const record = isRecord(value) ? value : {}
  const filled = Object.entries(empty).map(([field, rest]) => [field, fill(record[field], rest)])
  return { ...record, ...Object.fromEntries(filled) }
}

/** Hands a reply on with its record read; one without a record stays without. */
export const taking =
  <Data>(read: (data: Data) => Data) =>
  (reply: Reply<Data>): Reply<Data> =>
    reply.data ? { ...reply, data: read(reply.data) } : reply
export const takingList =
  <Row>(read: (row: Row) => Row) =>
  <Data extends { list: Row[] }>(reply: Reply<Data>): Reply<Data> =>
    reply.data?.list ? { ...reply, data: { ...reply.data, list: reply.data.list.map(read) } } : reply

/** A list of which only the entries' being there matters. */
export const readEntries = <Entry>(list: Entry[]) => fill(list, [] as Empty<Entry[]>)

/** A record without what it is about is none, and counts as gone. */
export const demanding =
  <Data>(isThere: (data: Data) => boolean) =>
  (reply: Reply<Data>): Reply<Data> =>
    reply.data && isThere(reply.data) ? reply : { ...reply, data: undefined as Data }
