import type { PagedList } from '@/composables/pagedList'

type List = Pick<PagedList<object>, 'renew'> & { expire(all: boolean): void }

/** Reads the rows in sight again, in their place; those under the other tabs once the user turns to them. */
export function renewTabs(lists: List[], shown: () => List) {
  for (const list of lists) list.expire(true)
  void shown().renew()
}
