import { onBeforeUnmount } from 'vue'
import { communityFans, communityReplyStart, companyStart } from '@/api/community'
import { goodsRelationCreate, goodsRelationDelete, relationCreate, relationDelete } from '@/api/favourites'
import { $showToast, whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { tapRest } from '@/platform/pages/taps'
import { perRun } from '@/platform/run'
import { $checkLogin, followSession, type Id, known, type Reply } from '@/services/request'
import { says } from '@/services/sentences'
import { useStore } from '@/store/app'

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
  /** What the pages that list them listen to. */
  change?: 'favourites'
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
    change: 'favourites',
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

const state = perRun(() => ({
  /** Every list of the app that shows what can be followed or liked. */
  shown: new Set<{ kind: Kind; records: () => object | object[] | undefined }>(),
  /** What the user wants, while the server is being told. */
  wanted: new Map<string, boolean>(),
  last: { subject: '', time: -Infinity },
}))

const flagOf = (kind: Kind, record: Fields) => kind.flags.find((name) => name in record) ?? kind.flags[0]!
function isOn(kind: Kind, record: Fields) {
  const flag = flagOf(kind, record)
  // Only null says that something isn't liked.
  return flag === 'relevance_id' ? record[flag] !== null : Boolean(Number(record[flag]))
}

function mark(kind: Kind, record: Fields, on: boolean) {
  if (isOn(kind, record) === on) return
  const flag = flagOf(kind, record)
  if (flag === 'relevance_id') record[flag] = on ? kind.idOf(record) : null
  else record[flag] = typeof record[flag] === 'boolean' ? on : Number(on)
  if (kind.count && kind.count in record) record[kind.count] = Number(record[kind.count]) + (on ? 1 : -1)
}

function show(kind: Kind, id: Id, on: boolean) {
  for (const { records } of [...state.shown].filter((entry) => entry.kind === kind)) {
    const same = [records() ?? []].flat().filter((record) => kind.idOf(record as Fields) === id)
    for (const record of same) mark(kind, record as Fields, on)
  }
}

async function send(kind: Kind, id: Id, on: boolean) {
  try {
    return await kind.send(id, on)
  } catch (error) {
    // The server refuses to do it twice, but then it is as the user wants it.
    if (on && says(error, 'followsAlready')) return known(undefined)
    throw error
  }
}

/** Whether this only repeats a tap: two quick ones would undo each other. */
function isEcho(subject: string) {
  const { last } = state
  const time = performance.now()
  if (last.subject === subject && time - last.time < tapRest()) return true
  state.last = { subject, time }
  return false
}

/** Nobody follows or calls the own store. */
export const isOwnStore = (mer_id: Id | undefined) => !!mer_id && String(mer_id) === String(useStore().userInfo.mer_id)

interface Options {
  /** Says nothing when it is done. */
  quiet?: boolean
  /** What the user reads after unfollowing, where a page words it in its own way. */
  undone?: string
}

/**
 * Lets the user follow stores and people, like posts and keep products. A change shows at once in all the records that
 * any page has named here, whichever page made it. What the user sees last is what the server is told last.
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

  /** True once it is so; false when this changes nothing, or only what an earlier call is about to tell the server. */
  async function set(record: object, on: boolean) {
    const id = kind.idOf(record as Fields)
    if (kind === kinds.store && on && isOwnStore(id)) {
      if (!quiet) void $showToast('不能关注自己的店铺')
      return true
    }
    const subject = `${kindName} ${id} ${useStore().userInfo.uid}`
    if (!$checkLogin() || isEcho(subject)) return false
    const isCurrent = followSession()

    const { wanted } = state
    const isBeingTold = wanted.has(subject)
    let isSo = !on
    wanted.set(subject, on)
    show(kind, id, on)
    if (isBeingTold) return false
    let message = ''
    try {
      while (isSo !== wanted.get(subject)) {
        const next = !isSo
        const reply = await whileBusy(kind.busy?.[next ? 'on' : 'off'], () => send(kind, id, next))
        // The next user follows for himself.
        if (!reply || !isCurrent()) return false
        isSo = next
        message = reply.message
      }
    } finally {
      wanted.delete(subject)
      if (isCurrent()) {
        show(kind, id, isSo)
        if (kind.change) tellChange(kind.change)
      }
    }
    const text = kind.done ? (isSo ? kind.done.on : (undone ?? kind.done.off)) : message
    if (text && !quiet) void $showToast(text)
    return true
  }

  return {
    set,
    toggle: (record: object) => set(record, !isOn(kind, record as Fields)),
  }
}
