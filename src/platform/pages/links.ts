import type { PagePath } from '@/config/pages'
import { BASE_URL, SHARE_URL, WEB_HOSTS } from '@/config/settings'
import { resolveAddress } from '../network'
import { perRun } from '../run'
import { parsePath } from './paths'
import { back, fire, open, pageEntry, pageStack, redirect, switchTab } from './stack'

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

const hostOf = (address: string) => new URL(address).host
const isKnownHost = (host: string) =>
  [...WEB_HOSTS, ...[BASE_URL, SHARE_URL].map((own) => hostOf(resolveAddress(own)))].includes(host)

const mayShow = (address: string, fromOutside: boolean) =>
  isWebAddress(address) && (!fromOutside || isKnownHost(hostOf(address)))

/** A page that would lose something asks first, also from below others. */
function asksFirst(leave: () => unknown) {
  const stack = pageStack()
  const place = stack.findLastIndex((page) => fire(page, 'leave', leave))
  if (place >= 0) back(stack.length - 1 - place)
  return place >= 0
}

interface LinkOptions {
  /**
   * Who made the link. Anybody can make launch links, share links and notices ("outside"), so of web pages they show
   * only the company's own and those of the configured hosts. What users and stores write ("text") may show any. Only
   * the company's own records ("server") lead to every page of the app.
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
  if (entry.meta.isTabBar) {
    const go = () => switchTab(known)
    return !asksFirst(go) && (await go()) !== undefined
  }
  // Whoever isn't the company gives no web page a title, nor the rights of ours.
  const given = route === WEB_PAGE && from !== 'server' ? { title: '', isForeign: true } : undefined
  return (await (replace ? redirect(known, given) : open(known, given))) !== undefined
}

/** Opens a web address in the phone's browser. */
export function openBrowser(address: string) {
  if (isWebAddress(address)) window.open(address, '_blank', 'noopener')
}
