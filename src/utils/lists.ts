import { toRaw } from 'vue'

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

/**
 * Takes pages that are fetched one after another, and gives of each what no earlier one held: a new row on top moves
 * the last of one page onto the next, where it would stand again.
 * @param idOf tells a row from others, though it changes
 */
export function pageByPage<Row>(idOf: (row: Row) => unknown = JSON.stringify) {
  const earlier = new Set<unknown>()
  return (rows: Row[]) => {
    const ids = rows.map((row) => idOf(row))
    const added = rows.filter((_, place) => !earlier.has(ids[place]))
    ids.forEach((id) => earlier.add(id))
    return added
  }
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

const keys = new WeakMap<object, number>()
let next = 0

/** A key for `v-for`: a record keeps its element, and so its state, when others come or go before it. */
export function keyOf(record: object) {
  const raw = toRaw(record)
  if (!keys.has(raw)) keys.set(raw, next++)
  return keys.get(raw)!
}

/** The same for texts, of which some may be equal. */
export function keysOf(texts: readonly string[]) {
  return texts.map((text, place) => `${text} ${texts.slice(0, place).filter((other) => other === text).length}`)
}
