import { onBeforeUnmount } from 'vue'
import { companyStart, relationCreate, relationDelete } from '@/api/company'
import { communityFans, communityReplyStart } from '@/api/exhibition'
import { goodsRelationCreate, goodsRelationDelete } from '@/api/mall'
import { showLoading, $showToast } from '@/platform/messages'
import { perRun } from '@/platform/run'
import { useStore } from '@/store/indexNew'
import { Failure, type Id, type Reply } from '@/utils/request'

type Fields = Record<string, unknown>

interface Kind {
  idOf(record: Fields): Id
  /** The field that says whether the user follows or likes it; records of one kind differ in it. */
  flags: string[]
  /** How many users do. */
  count?: string
  send(id: Id, on: boolean): Promise<Reply> | false
  busy?: { on: string; off: string }
  /** What the user reads then; left out, the server says it. */
  done?: { on: string; off: string }
}

const PRODUCT = 0
const STORE = 10
const ARTICLE = 2

const replyTo = (subject: object): Kind => ({
  idOf: ({ reply_id }) => reply_id as Id,
  flags: ['relevance_id'],
  count: 'count_start',
  send: (id, on) => communityReplyStart({ status: Number(on), ...subject }, id),
})

const kinds = {
  store: {
    idOf: ({ mer_id }) => mer_id as Id,
    flags: ['is_care', 'care'],
    count: 'care_count',
    send: (type_id, on) => (on ? relationCreate : relationDelete)({ type: STORE, type_id }),
    busy: { on: '关注中...', off: '取消中...' },
    done: { on: '关注成功', off: '取消关注成功' },
  },
  product: {
    idOf: ({ product_id }) => product_id as Id,
    flags: ['isRelation'],
    send: (type_id, on) => (on ? goodsRelationCreate : goodsRelationDelete)({ type: PRODUCT, type_id }),
    done: { on: '', off: '' },
  },
  post: {
    idOf: ({ community_id }) => community_id as Id,
    flags: ['relevance_id'],
    count: 'count_start',
    send: (id, on) => companyStart({ status: Number(on) }, id),
  },
  /** Who wrote a post, or a user without one. */
  author: {
    idOf: ({ author, uid }) => ((author as Fields | undefined)?.uid ?? uid) as Id,
    flags: ['is_fans'],
    count: 'fans',
    send: (uid, on) => communityFans({ status: Number(on) }, uid),
  },
  /** Replies are numbered apart by what they are about. */
  postReply: replyTo({}),
  articleReply: replyTo({ type: ARTICLE }),
} satisfies Record<string, Kind>

type KindName = keyof typeof kinds

/** Every list of the app that shows what can be followed or liked. */
const state = perRun(() => ({ shown: new Set<{ kind: Kind; records: () => object | object[] | undefined }>() }))

const flagOf = (kind: Kind, record: Fields) => kind.flags.find((name) => name in record)

function mark(kind: Kind, record: Fields, on: boolean) {
  const flag = flagOf(kind, record)
  if (!flag || Boolean(record[flag]) === on) return
  if (flag === 'relevance_id') record[flag] = on ? kind.idOf(record) : null
  else record[flag] = typeof record[flag] === 'boolean' ? on : Number(on)
  if (kind.count && kind.count in record) record[kind.count] = Number(record[kind.count]) + (on ? 1 : -1)
}

/** The server refuses to do it twice, but then it is as the user wants it. */
const isDone = (error: unknown) => error instanceof Failure && error.message === '您已经关注过了'

/** Nobody follows or calls the own store. */
export const isOwnStore = (mer_id: Id | undefined) => !!mer_id && Number(mer_id) === useStore().userInfo.mer_id

interface Options {
  /** Says nothing when it is done. */
  quiet?: boolean
  /** What the user reads after unfollowing, where a page words it in its own way. */
  undone?: string
}

/**
 * Lets the user follow stores and people, like posts and keep products. A change shows at once in all the records that
 * any page has named here, whichever page made it.
 */
export function useFollow(
  kindName: KindName,
  records: () => object | object[] | undefined,
  { quiet = false, undone }: Options = {},
) {
  const kind: Kind = kinds[kindName]
  const entry = { kind, records }
  state.shown.add(entry)
  onBeforeUnmount(() => state.shown.delete(entry))

  /** True once it is so; false for a second tap. */
  async function set(record: object, on: boolean) {
    const id = kind.idOf(record as Fields)
    if (kind === kinds.store && on && isOwnStore(id)) {
      if (!quiet) void $showToast('不能关注自己的店铺')
      return true
    }
    if (kind.busy) showLoading(on ? kind.busy.on : kind.busy.off)
    let message = ''
    try {
      const reply = await kind.send(id, on)
      if (!reply) return false
      message = reply.message
    } catch (error) {
      if (!on || !isDone(error)) throw error
    }
    for (const { records } of [...state.shown].filter((entry) => entry.kind === kind)) {
      const same = [records() ?? []].flat().filter((other) => kind.idOf(other as Fields) === id)
      for (const other of same) mark(kind, other as Fields, on)
    }
    const text = kind.done ? (on ? kind.done.on : (undone ?? kind.done.off)) : message
    if (text && !quiet) void $showToast(text)
    return true
  }

  return {
    set,
    toggle(record: object) {
      const flag = flagOf(kind, record as Fields)
      return set(record, !flag || !(record as Fields)[flag])
    },
  }
}
