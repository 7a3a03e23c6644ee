import { openLink } from '@/platform/pages/links'
import { vendors } from '@/platform/vendors'

/** The page that a pushed message names. Some senders write the payload as JSON, some do so twice. */
function pathOf(payload: unknown): string | undefined {
  if (typeof payload !== 'string') return (payload as { path?: string } | null | undefined)?.path
  try {
    return pathOf(JSON.parse(payload))
  } catch {
    return undefined
  }
}

const OPEN_AFTER = 1000

/** The phone's own pushes, and the number on the app's icon. */
export const $push = {
  /** Opens the page of each notice that is tapped, over the first page. */
  init(firstPage: Promise<void>) {
    vendors().notices?.showPushed(({ payload }) => {
      const path = pathOf(payload)
      if (!path) return
      setTimeout(async () => {
        await firstPage
        $push.changeMinusBadge()
        void openLink(path, { from: 'outside' })
      }, OPEN_AFTER)
    })
  },

  /** Sets the number. Without one it falls by one, where the phone tells the present number. */
  changeMinusBadge(count?: number) {
    const { notices } = vendors()
    const present = notices?.badge()
    const next = count ?? (present && present - 1)
    if (next !== undefined) notices?.setBadge(Math.max(0, next))
  },

  /** Whether the user lets the app show notices; undefined where there are none. */
  isCheckOpen: () => vendors().notices?.allowed(),
}
