import type { PagePath } from '@/config/pages'
import { WEB_HOSTS } from '@/config/settings'
import { parsePath, type QueryInput } from './paths'
import { open, pageEntry, redirect, switchTab } from './stack'

const WEB_PAGE = 'pages/webview/index'

/** Whether an address may be loaded as a web page: http and https only. */
export function isWebAddress(address: string) {
  try {
    return ['http:', 'https:'].includes(new URL(address).protocol)
  } catch {
    return false
  }
}

function mayShow(address: string, fromOutside: boolean) {
  return isWebAddress(address) && (!fromOutside || WEB_HOSTS.includes(new URL(address).host))
}

interface LinkOptions {
  /**
   * Launch links, share links and notices can be made by anybody, so they show only web pages of the configured hosts.
   * Links in the server's own records may show any.
   */
  from: 'outside' | 'server'
  /** Puts the page in the place of the one on top. */
  replace?: boolean
  query?: QueryInput
}

/** Opens an in-app path that this app did not make itself. False when it names nothing that may be opened. */
export async function openLink(path: string, { from, replace, query }: LinkOptions): Promise<boolean> {
  const { route, query: own } = parsePath(path)
  const entry = pageEntry(route)
  if (!entry) return false
  const known = path as PagePath
  if (route === WEB_PAGE && !mayShow(own.url ?? '', from === 'outside')) return false
  if (entry.meta.isTabBar) return (await switchTab(known)) !== undefined
  return (await (replace ? redirect(known, query) : open(known, query))) !== undefined
}

/** Opens a web address in the phone's browser. */
export function openBrowser(address: string) {
  if (isWebAddress(address)) window.open(address, '_blank', 'noopener')
}
