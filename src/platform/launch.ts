import { formatPath, parsePath } from './pages/paths'

export interface LaunchQuery {
  account?: string
  pwd?: string
}

/**
 * What the app was launched with. In a browser that is the address, before or behind its "#"; the account and its
 * password leave it as soon as they are read, so that neither stays in the history.
 */
export function readLaunchQuery(): LaunchQuery {
  const address = new URL(window.location.href)
  const { route, query } = parsePath(address.hash.slice(1))
  const found: LaunchQuery = {}
  for (const key of ['account', 'pwd'] as const) {
    const value = address.searchParams.get(key) ?? query[key]
    if (value === undefined) continue
    found[key] = value
    address.searchParams.delete(key)
    delete query[key]
  }
  if (Object.keys(found).length) {
    address.hash = route ? formatPath(route, query) : ''
    window.history.replaceState(window.history.state, '', address)
  }
  return found
}
