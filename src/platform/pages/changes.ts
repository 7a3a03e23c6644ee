import { onUnmounted } from 'vue'
import { createBus } from '../bus'
import { onShow, usePage } from './lifecycle'
import { isDrawn } from './stack'

type Id = string | number

/** What can change while pages show it, with what they need to know of the change. */
export interface Changes {
  /** Somebody has signed in. */
  session: void
  /** What a page is about can't be had any more: see `onReturn`. */
  gone: void
  profile: void
  city: void
  addresses: void
  invoiceTitles: void
  orders: void
  /** Positions that were bought in rankings. */
  positions: void
  /** Received, by its id. */
  coupon: number
  purchases: void
  /** A purchase request whose contacts the user may see now, by its id. */
  unlocked: number
  replies: { id: Id; type?: Id; answered: number }
  subscriptions: void
  favourites: void
  /** Of the user's contact persons; the number of one that was deleted. */
  contacts: number | undefined
  exhibitors: void
  exhibits: void
  passes: void
  goods: void
  templates: void
  withdrawals: void
}

/** Pages listen with `onChange`. */
export const changes = createBus<keyof Changes>()

/** Tells all open pages that something has changed, wherever it is shown. */
export const tellChange = <Name extends keyof Changes>(
  name: Name,
  ...[detail]: Changes[Name] extends void ? [] : [detail: Changes[Name]]
) => changes.emit(name, detail)

/** Hears of changes at once while the page can be seen, and otherwise when it shows again: then once for several. */
export function onChange<Name extends keyof Changes>(names: Name | Name[], renew: (detail: Changes[Name]) => unknown) {
  const page = usePage()
  const missed = new Set<Changes[Name]>()
  for (const name of [names].flat()) {
    onUnmounted(
      changes.on<Changes[Name]>(name, (detail) => {
        if (isDrawn(page)) renew(detail)
        else missed.add(detail)
      }),
    )
  }
  onShow(() => {
    const details = [...missed]
    missed.clear()
    for (const detail of details) renew(detail)
  })
}
