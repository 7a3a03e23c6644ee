import { nextTick, useTemplateRef, watch } from 'vue'
import type { Ad } from '@/api/records/home'
import type { usePagedList } from '@/composables/pagedList'
import { useTimer } from '@/composables/timer'

/** Where a feed stands: on the discovery tab, on the stores' discovery page, or among the results of a search. */
export type FeedHost = 'tab' | 'store' | 'search'

/** What a feed showed last, kept on the device: its rows, or those of each of its lists. */
export interface KeptFeed {
  data?: unknown
  banner?: Ad[]
  commandList?: unknown
}

export interface FeedProps {
  host: FeedHost
  /** The user is looking at it; each time he turns to it, it is fetched anew. */
  isFront: boolean
  kept?: KeptFeed
  /** What to look for. A new record searches again, for the same word too. */
  search?: { word: string }
  /** Pulling the results down ends the search; the page then hands in one for everything. */
  onClear?: () => void
}

type List<Row> = ReturnType<typeof usePagedList<unknown, Row>>

/** How long a feed takes to slide out of sight, in ms. */
const SLIDE = 500

/** What all feeds have in common. `load` fetches the first page and all that stands above it. */
export function useFeed(props: FeedProps, load: () => Promise<unknown>) {
  const pane = useTemplateRef<{ toTop(): void }>('pane')
  const toTop = () => pane.value?.toTop()
  let loading: Promise<unknown> | undefined
  const start = () => (loading = load())

  const leaving = useTimer()
  watch(
    () => props.isFront,
    (isFront) => {
      leaving.stop()
      if (isFront) void start()
      else leaving.start(toTop, SLIDE)
    },
    { immediate: true },
  )
  watch(
    () => props.search,
    () => {
      toTop()
      void start()
    },
  )

  return {
    toTop,
    async pull() {
      if (!props.onClear) return start()
      props.onClear()
      await nextTick()
      return loading
    },
  }
}

/** What isn't kept in this shape counts as nothing. */
export const keptRows = <Row>(kept: unknown) => (Array.isArray(kept) ? kept : []) as Row[]

/** Rows that were kept stand in until there are others. */
export function standIn<Row>(lists: Pick<List<Row>, 'standIn'>[], kept?: KeptFeed) {
  if (lists.length === 1) return lists[0]!.standIn(keptRows(kept?.data))
  const ofEach = keptRows<{ data?: unknown } | null>(kept?.data)
  if (ofEach.length === lists.length) lists.forEach((list, place) => list.standIn(keptRows(ofEach[place]?.data)))
}

/** As many rows as a first page has. */
const KEPT = 10

/** The rows to keep; those of an earlier run until a page has come. */
export function rowsToKeep<Row>(lists: Pick<List<Row>, 'state'>[]) {
  const kept = lists.map(({ state }) => state.data.slice(0, KEPT))
  return lists.length > 1 ? kept.map((data) => ({ data })) : kept[0]!
}
