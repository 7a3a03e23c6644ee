import type { PagedList } from '@/composables/pagedList'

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

const renew = ({ renew, expire }: List, isShown: () => boolean) =>
  renew().catch((error: unknown) => {
    if (!isShown()) expire()
    throw error
  })
