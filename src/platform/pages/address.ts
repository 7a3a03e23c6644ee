import { watch } from 'vue'
import { dismissMessage } from '../messages'
import { openLink } from './links'
import { formatPath } from './paths'
import { back, pageStack, systemBack, topPage } from './stack'

/**
 * The address bar shows the page on top behind "#", and the browser's back key is the phone's. The browser's history
 * has one entry for each page on the stack; it follows the stack, never the other way round.
 */

const shownAddress = () => {
  const page = topPage()
  return page ? `#${formatPath(page.route, page.query)}` : '#'
}

/** The in-app path that the address names, or the empty text. */
export const addressedPath = () => window.location.hash.slice(1)

export function followAddress() {
  /** How many entries of this run lie below the present one. */
  let depth = 0
  let arrived: (() => void) | undefined
  let busy = false
  let changed = false

  const note = () => window.history.replaceState({ depth }, '', shownAddress())

  const goBack = (steps: number) =>
    new Promise<void>((resolve) => {
      arrived = resolve
      window.history.go(-steps)
    })

  async function follow() {
    changed = true
    if (busy) return
    busy = true
    while (changed) {
      changed = false
      const wanted = Math.max(pageStack().length - 1, 0)
      if (wanted < depth) await goBack(depth - wanted)
      while (depth < wanted) {
        depth += 1
        window.history.pushState({ depth }, '', shownAddress())
      }
      note()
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

  watch(shownAddress, follow, { immediate: true })
}
