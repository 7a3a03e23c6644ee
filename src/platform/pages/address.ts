import { nextTick, watch } from 'vue'
import type { PagePath } from '@/config/pages'
import { readLaunchQuery } from '../launch'
import { dismissMessage, isAsking } from '../messages'
import { openLink } from './links'
import { addressOf, back, leavesApp, pageStack, systemBack, topPage } from './stack'

/**
 * The address bar shows the page on top behind "#", and the browser's back key is the phone's. The browser's history
 * has one entry for each page on the stack, and more where the key has something else to do first; it follows the
 * stack, never the other way round.
 */

/** The in-app path that the address names, or the empty text. */
export const addressedPath = () => window.location.hash.slice(1)

/** Where somebody outside the app, such as a payment provider, finds one of its pages. */
export const addressFor = (path: PagePath) => `${window.location.href.split(/[?#]/)[0]}#${path}`

/** Where the back key leads home, that takes an entry too. */
const homeSteps = () => Number(!leavesApp())

/** How many entries of the history have to lie below the present one. */
function wantedDepth() {
  const stack = pageStack()
  const isCovered = isAsking() || Boolean(topPage()?.look.locks)
  // The browser steps back inside a web page by itself, unless an entry of the app's own is on top.
  const webSteps = stack.reduce((sum, { look }) => sum + look.webSteps, 0)
  return Math.max(stack.length - 1, 0) + homeSteps() + webSteps + Number(isCovered)
}

/** `signIn` takes the account of a link that reaches the running app. */
export function followAddress(signIn?: (account: string, password?: string) => unknown) {
  /** How many entries lie below the present one. Those that a reload has left are gone back over. */
  let depth = (window.history.state as { depth?: number } | null)?.depth ?? 0
  let arrived: (() => void) | undefined
  let busy = false
  let changed = false

  /** Goes back by so many entries, or as far as there are any. */
  const goBack = (steps: number) =>
    new Promise<void>((resolve) => {
      const { navigation, history } = window
      const place = navigation?.currentEntry?.index ?? history.length - 1
      const going = Math.min(steps, place)
      if (!going) return resolve()
      arrived = resolve
      if (!navigation) return history.go(-going)
      // The history also counts what somebody has visited inside a web page; this passes over it.
      const entries = navigation.entries().slice(place - going, place)
      function traverse() {
        const entry = entries.shift()
        if (!entry) {
          arrived = undefined
          return resolve()
        }
        const { committed, finished } = navigation!.traverseTo(entry.key)
        // The first ones may still be listed when they have been dropped.
        committed?.catch(traverse)
        finished?.catch(() => {})
      }
      traverse()
    })

  async function follow() {
    changed = true
    if (busy) return
    busy = true
    while (changed) {
      changed = false
      const stack = pageStack()
      const wanted = wantedDepth()
      const address = () => `#${addressOf(stack[depth - homeSteps()] ?? stack.at(-1))}`
      if (wanted < depth) await goBack(depth - wanted)
      // Browsers keep 50 entries: nothing lies below the first of them any more.
      if (depth > wanted || window.navigation?.currentEntry?.index === 0) depth = 0
      window.history.replaceState({ depth }, '', address())
      while (depth < wanted) {
        depth += 1
        window.history.pushState({ depth }, '', address())
      }
    }
    busy = false
  }

  function moved(event: PopStateEvent) {
    const to = (event.state as { depth?: number } | null)?.depth
    const from = depth
    if (to === undefined) {
      // Somebody typed an address or followed a link.
      depth += 1
      const { account, pwd } = readLaunchQuery()
      if (account) void signIn?.(account, pwd)
      void openLink(addressedPath(), { from: 'outside' }).finally(follow)
      return
    }
    depth = to
    if (arrived) {
      arrived()
      arrived = undefined
      return
    }
    if (to < from && !dismissMessage()) {
      const closing = pageStack().length - 1 + homeSteps() - to
      if (closing > 1) back(closing)
      else if (!systemBack()) window.history.back()
    }
    // By then a sheet has told that it is closed.
    void nextTick(follow)
  }

  window.addEventListener('popstate', moved)
  const stop = watch(() => `${wantedDepth()} ${addressOf(topPage())}`, follow, { immediate: true })
  return () => {
    window.removeEventListener('popstate', moved)
    stop()
  }
}
