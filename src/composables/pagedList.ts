import { hasInjectionContext, reactive, toRaw } from 'vue'
import { dropToast, whileBusy } from '@/platform/messages'
import { kept, usePage } from '@/platform/pages/lifecycle'
import { followPage } from '@/platform/pages/stack'
import { unsettle } from '@/platform/pages/taps'
import { isRefusal, type Listed, type Paging, type Reply } from '@/services/request'
import { inGroups, $list, pageByPage, type ListStatus, type PagedState } from '@/utils/lists'
import { useLoader } from './loader'

type RowOf<Data> = Data extends Listed<infer Row> ? Row : never

export interface PagedOptions<Data, Row, Filter = object> {
  /** What is wanted whenever the list begins anew and isn't told; its further pages go on with that. */
  filter?: () => Filter
  /** Rows a page; 10 when left out. */
  limit?: number
  /** How a further page shows that it is on its way: "loading" shows nothing, "loading-text" a line. */
  busy?: 'loading' | 'loading-text'
  /**
   * Whether the loading indicator shows over rows that stand while others are fetched; "unmasked" leaves the page
   * usable. An empty list shows grey shapes of what is coming in any case.
   */
  indicator?: false | 'always' | 'unmasked'
  /** Finds rows and count in a reply that is built otherwise. */
  read?: (data: Data) => { list: Row[] | null; count?: number }
  /** What a row is known by where it may change while others move it onto the next page; else by all that it holds. */
  idOf?: (row: Row) => unknown
}

export interface ListState<Row> extends PagedState<Row> {
  count: number
  /** A first page is on its way. */
  refreshing: boolean
  /** The last page asked for did not come, and the user may ask again. */
  failed: boolean
  /** Why the server doesn't give the list. */
  reason: string
}

/** So many pages are read again at once. */
const TOGETHER = 5
/** No more than these come back after a restart. */
const MOST = 20

const isSame = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other)

/** How many pages a list has. After a restart they come together, and the user finds his place again. */
function useReached() {
  const page = usePage()
  const reached = kept('reached', 1)
  const before = Math.min(reached.value, MOST)
  return {
    /** Those after the first. */
    further: () => (page.isReturning ? Array.from({ length: before - 1 }, (_, place) => place + 2) : []),
    keep(pages: number) {
      reached.value = pages
    },
  }
}

/**
 * A list that is fetched page by page. Only the newest request counts, one is out at a time, and nothing is fetched
 * before the page asks for it.
 */
export function usePagedList<Data, Row = RowOf<Data>, Filter extends object = object>(
  fetch: (params: Filter & Paging) => Promise<Reply<Data>> | false,
  {
    filter: wanted,
    limit = 10,
    busy = 'loading',
    indicator = false,
    read = (data) => (data as Listed<Row> | null) ?? { list: [] },
    idOf,
  }: PagedOptions<Data, Row, Filter> = {},
) {
  const fresh = (): ListState<Row> => ({
    page: 1,
    limit,
    data: [],
    loadingStatus: '',
    count: 0,
    refreshing: false,
    failed: false,
    reason: '',
  })
  const state = reactive(fresh()) as ListState<Row>
  let filter = {} as Filter
  const ownFilter = () => wanted?.() ?? filter
  /** What the rows that are there answer. Those that stand in answer whatever is asked first. */
  let filtered: Filter | undefined
  let newest = 0
  let added = pageByPage(idOf)
  /** How many pages in a row brought nothing new. */
  let repeated = 0
  /** While all rows are read again. A further page would have that come to nothing. */
  let renewal: Promise<void> | undefined
  /** Whoever asks for that at the same moment, as one comes back to the page, means the same. */
  let isRenewed = false
  /** The next `show` reads all rows again. */
  let isExpired = false
  /** The status to go back to when a request fails. */
  let settled: ListStatus = ''
  // A list may also be read without a page.
  const reached = hasInjectionContext() ? useReached() : undefined

  function take(data: Data, page: number) {
    const { list, count } = read(data)
    const rows = list ?? []
    if (page === 1) {
      added = pageByPage(idOf)
      isExpired = false
    }
    const before = page === 1 ? [] : state.data
    Object.assign(state, { page, loadingStatus: '', count: count ?? rows.length })
    $list(rows, state, count)
    state.data = [...before, ...added(rows)]
    repeated = state.data.length > before.length ? 0 : repeated + 1
    // New rows on top may move a whole page onto the next, and some servers repeat their last one for ever.
    if (!rows.length || repeated > 1) state.loadingStatus ||= 'list-no'
    // Some replies are shorter or longer than was asked for.
    else if (count) state.loadingStatus = state.data.length < count ? '' : 'list-no'
    settled = state.loadingStatus
    state.page = page + 1
  }

  /** Whatever is still on its way comes to nothing. Gives the number of the next request. */
  function overtake() {
    renewal = undefined
    return ++newest
  }

  const fetchPage = useLoader(async (page: number) => {
    const isCovered = indicator && state.data.length > 0
    const asked = page === 1 ? filter : filtered!
    const reply = fetch({ ...asked, page, limit })
    // A refused second tap; the answer to the first is still to come.
    if (!reply) return
    const further = (page === 1 && reached?.further()) || []
    const later = Promise.allSettled(further.map(async (page) => await fetch({ ...asked, page, limit })))
    const request = overtake()
    Object.assign(state, {
      refreshing: page === 1,
      loadingStatus: page === 1 ? settled : busy,
      failed: false,
      reason: '',
    })
    try {
      const { data } = await whileBusy(isCovered && '加载中...', () => reply, { mask: indicator === 'always' })
      const replies = (await later).map((other) => other.status === 'fulfilled' && other.value)
      if (request !== newest) return
      take(data, page)
      for (const reply of replies) {
        if (!reply || state.loadingStatus) break
        take(reply.data, state.page)
      }
      filtered = asked
      reached?.keep(state.page - 1)
    } catch (error) {
      if (request !== newest) return
      state.loadingStatus = settled
      // Rows that were fetched earlier stand on; those that only stand in do not pass for an answer.
      state.failed = page > 1 || state.page === 1
      if (state.failed && !state.data.length && isRefusal(error)) {
        state.reason = error.message
        // It stands on the page.
        dropToast(error.message)
      }
      throw error
    } finally {
      if (request === newest) state.refreshing = false
    }
  })

  /** Has the next `show` fetch the first page again, or `all` that are there; the rows stay until then. */
  function expire(all = false) {
    overtake()
    Object.assign(state, { loadingStatus: settled, refreshing: false })
    if (all) isExpired = true
    else state.page = 1
  }

  async function readAgain() {
    const request = overtake()
    const isHere = followPage()
    Object.assign(state, { loadingStatus: settled, refreshing: false })
    const pages = Array.from({ length: state.page - 1 }, (_, place) => place + 1)
    const replies: (Reply<Data> | false)[] = []
    for (const some of inGroups(pages, TOGETHER)) {
      replies.push(...(await Promise.all(some.map((page) => fetch({ ...filtered!, page, limit })))))
      if (request !== newest) return
    }
    const rows = toRaw(state.data as object[]).map((row) => toRaw(row) as Row)
    const before = new Map(rows.map((row) => [JSON.stringify(row), row]))
    replies.forEach((reply, place) => reply && take(reply.data, place + 1))
    const now = toRaw(state.data).map((row) => before.get(JSON.stringify(row)) ?? row)
    state.data = now
    // The finger may be on its way to what stood there before.
    if (isHere() && rows.some((row, place) => row !== now[place])) unsettle()
  }

  /** Reads all rows that are there again, without a word. Those that are as before keep their place and their element. */
  function renew() {
    if (state.page === 1) return begin()
    if (isRenewed && renewal) return renewal
    isRenewed = true
    queueMicrotask(() => (isRenewed = false))
    const own = readAgain().finally(() => {
      if (renewal === own) renewal = undefined
    })
    renewal = own
    return own
  }

  /** Forgets all rows, and any answer that is still to come. */
  function reset() {
    overtake()
    settled = ''
    filtered = undefined
    Object.assign(state, fresh())
  }

  function begin(next = ownFilter()) {
    filter = next
    filtered ??= next
    if (!isSame(next, filtered)) reset()
    return fetchPage(1)
  }

  return {
    state,
    expire,
    reset,
    renew,
    /** Rows of an earlier run stand in until the first answer to `refresh` or `show`. */
    standIn(rows: Row[]) {
      if (state.page === 1) state.data = rows
    },
    /** Begins anew, with this filter if one is given. */
    load(next = ownFilter()) {
      filter = next
      reset()
      return fetchPage(1)
    },
    /** Fetches the first page again. The rows stay until it is there, unless they answer another question. */
    refresh(next = ownFilter()) {
      return begin(next)
    },
    /** For the list of a tab that was chosen: fetches the first page unless it is there already. */
    async show(next = ownFilter()) {
      if ((state.page === 1 && !state.refreshing) || !isSame(next, filter)) await begin(next)
      else if (isExpired && !renewal) await renew()
    },
    /** Fetches the next page if there may be one. */
    async more() {
      while (renewal) await renewal.catch(() => {})
      if (state.page > 1 && !state.refreshing && state.loadingStatus === '') await fetchPage(state.page)
    },
  }
}

export type PagedList<Row> = Pick<
  ReturnType<typeof usePagedList<unknown, Row>>,
  'state' | 'load' | 'refresh' | 'more' | 'renew'
>
