import type { PagedList } from '@/composables/pagedList'
import { followPage } from '@/platform/pages/stack'
import { unsettle } from '@/platform/pages/taps'

type List = Pick<PagedList<object>, 'state' | 'renew'> & { expire(): void }

/**
 * Reads all rows under the tabs again, in their place, those in sight first. What has yet to come, or fails to, is asked
 * for once the user turns to it.
 */
export function renewTabs(lists: List[], shown: () => List) {
  for (const list of new Set([shown(), ...lists])) {
    const isShown = () => list === shown()
    if (isShown() || list.state.page > 1) void renew(list, isShown)
    else list.expire()
  }
}

async function renew({ state, renew, expire }: List, isShown: () => boolean) {
  const isHere = followPage()
  const before = [...state.data]
  await renew().catch((error: unknown) => {
    if (!isShown()) expire()
    throw error
  })
  // The finger may be on its way to what stood there before.
  if (isShown() && isHere() && before.some((row, place) => row !== state.data[place])) unsettle()
}
