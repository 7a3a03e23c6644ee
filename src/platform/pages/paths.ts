export type Query = Record<string, string>
/** What a caller may hand over as query; absent values are left out. */
export type QueryInput = Record<string, string | number | boolean | null | undefined>

/** Undoes the percent-encoding of a query value; a malformed text stays as it is. */
export function decodeValue(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Splits "/pages/a/index?x=1" into the page's route, without the leading "/", and its decoded query. */
export function parsePath(path: string): { route: string; query: Query } {
  const mark = path.indexOf('?')
  const route = (mark < 0 ? path : path.slice(0, mark)).replace(/^\/+/, '').replace(/\/+$/, '')
  const query: Query = {}
  for (const piece of mark < 0 ? [] : path.slice(mark + 1).split('&')) {
    if (!piece) continue
    const equals = piece.indexOf('=')
    const key = equals < 0 ? piece : piece.slice(0, equals)
    query[decodeValue(key)] = equals < 0 ? '' : decodeValue(piece.slice(equals + 1))
  }
  return { route, query }
}

/** A query with its "?", or the empty text when there is nothing in it. */
export function formatQuery(query: object = {}) {
  const pieces = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
  return pieces.length ? `?${pieces.join('&')}` : ''
}

export const formatPath = (route: string, query?: QueryInput) => `/${route}${formatQuery(query)}`
