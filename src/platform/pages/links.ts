import type { PagePath } from '@/config/pages'
import { WEB_HOSTS } from '@/config/settings'
import { perRun } from '../run'
import { parsePath } from './paths'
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

const state = perRun(() => ({ trustsAll: (): boolean => false }))

/** Developers' tools open every page by its address. */
export function trustLinks(trustsAll: () => boolean) {
  state.trustsAll = trustsAll
}

function mayShow(address: string, fromOutside: boolean) {
  return isWebAddress(address) && (!fromOutside || WEB_HOSTS.includes(new URL(address).host))
}

interface LinkOptions {
  /**
   * Who made the link. Anybody can make launch links, share links and notices ("outside"), so of web pages they show
   * only those of the configured hosts. What users and stores write ("text") may show any. Only the company's own
   * records ("server") lead to every page of the app.
   */
  from: 'outside' | 'text' | 'server'
  /** Puts the page in the place of the one on top. */
  replace?: boolean
}

/** Opens an in-app path that this app did not make itself. False when it names nothing that may be opened. */
export async function openLink(path: string | null | undefined, { from, replace }: LinkOptions): Promise<boolean> {
  if (!path) return false
  const { route, query: own } = parsePath(path)
  const entry = pageEntry(route)
  if (!entry || (entry.meta.isInner && from !== 'server' && !state.trustsAll())) return false
  const known = path as PagePath
  if (route === WEB_PAGE && !mayShow(own.url ?? '', from === 'outside')) return false
  if (entry.meta.isTabBar) return (await switchTab(known)) !== undefined
  // Whoever isn't the company gives no web page a title, nor the rights of ours.
  const given = route === WEB_PAGE && from !== 'server' ? { title: '', isForeign: true } : undefined
  return (await (replace ? redirect(known, given) : open(known, given))) !== undefined
}

/** Opens a web address in the phone's browser. */
export function openBrowser(address: string) {
  if (isWebAddress(address)) window.open(address, '_blank', 'noopener')
}
