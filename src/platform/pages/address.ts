import { watch } from 'vue'
import { dismissMessage } from '../messages'
import { openLink } from './links'
import { formatPath } from './paths'
import { back, pageStack, systemBack, topPage, type OpenPage } from './stack'

/**
 * The address bar shows the page on top behind "#", and the browser's back key is the phone's. The browser's history
 * has one entry for each page on the stack; it follows the stack, never the other way round.
 */

const addressOf = (page: OpenPage | undefined) => (page ? `#${formatPath(page.route, page.query)}` : '#')

/** The in-app path that the address names, or the empty text. */
export const addressedPath = () => window.location.hash.slice(1)

export function followAddress() {
  /** How many entries of this run lie below the present one. */
  let depth = 0
  let arrived: (() => void) | undefined
  let busy = false
  let changed = false

  const goBack = (steps: number) =>
    new Promise<void>((resolve) => {
      arrived = resolve
      // The history also counts what somebody has visited inside a web page; this passes over it.
      const { navigation } = window
      const entry = navigation?.entries()[navigation.currentEntry!.index - steps]
      if (entry) navigation.traverseTo(entry.key)
      else window.history.go(-steps)
    })

  async function follow() {
    changed = true
    if (busy) return
    busy = true
    while (changed) {
      changed = false
      const stack = pageStack()
      const wanted = Math.max(stack.length - 1, 0)
      if (wanted < depth) await goBack(depth - wanted)
      window.history.replaceState({ depth }, '', addressOf(stack[depth]))
      while (depth < wanted) {
        depth += 1
        window.history.pushState({ depth }, '', addressOf(stack[depth]))
      }
    }
    busy = false
  }

  window.addEventListener('popstate', (event) => {
    const to = (event.state as { depth?: number } | null)?.depth
    const from = depth
    if (to === undefined) {
      // Somebody typed an address or followed a link.
      depth += 1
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
      if (from - to > 1) back(from - to)
      else if (!systemBack()) window.history.back()
    }
    void follow()
  })

  watch(() => addressOf(topPage()), follow, { immediate: true })
}
