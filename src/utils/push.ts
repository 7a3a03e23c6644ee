import { openLink } from '@/platform/pages/links'
import { perRun } from '@/platform/run'
import { vendors, type NoticeOptions } from '@/platform/vendors'

const state = perRun(() => ({ listening: false }))

/** Sets the number on the app's icon, or changes the present one where the phone tells it. */
function setBadge(count: number | undefined, step: number) {
  const present = $push.getAllMessage()
  const next = count ?? (present === undefined ? undefined : present + step)
  if (next !== undefined) vendors().notices?.setBadge(Math.max(0, next))
}

/** The page that a pushed message names. Some senders write the payload as JSON, some do so twice. */
function pathOf(payload: unknown): string | undefined {
  if (typeof payload !== 'string') return (payload as { path?: string } | null | undefined)?.path
  try {
    return pathOf(JSON.parse(payload))
  } catch {
    return undefined
  }
}

/** The app's notices and the number on its icon. */
export const $push = {
  getAllMessage: () => vendors().notices?.badge(),
  changeAddBadge: (count?: number) => setBadge(count, 1),
  changeMinusBadge: (count?: number) => setBadge(count, -1),

  create(content: string, payload?: unknown, options: NoticeOptions = {}, badge = false) {
    vendors().notices?.create(content, payload, options)
    if (!badge) return
    if (options.delay) setTimeout(() => $push.changeAddBadge(), Math.trunc(options.delay) * 1000)
    else $push.changeAddBadge()
  },

  /** Removes one notice, or all; with `badge` the number on the icon follows. */
  remove(notice?: unknown, badge = false) {
    vendors().notices?.remove(notice)
    if (badge) $push.changeMinusBadge(notice ? undefined : 0)
  },

  init() {
    if (state.listening) return
    state.listening = true
    vendors().notices?.showPushed(({ payload }) => {
      const path = pathOf(payload)
      if (!path) return
      setTimeout(() => {
        $push.changeMinusBadge()
        void openLink(path, { from: 'outside' })
      }, 1000)
    })
  },

  /** Logs where two texts begin to differ. */
  findDifference(one: string, other: string) {
    const length = Math.min(one.length, other.length)
    for (let at = 0; at < length; at++) {
      if (one[at] === other[at]) continue
      console.info(at, one[at], other[at], one.slice(at, at + 10), other.slice(at, at + 10))
      return
    }
  },

  removeExtraSlashes: (text: string) => text.replaceAll('\\', ''),

  /** Whether the user lets the app show notices; undefined where there are none. */
  isCheckOpen: () => vendors().notices?.allowed(),
}
