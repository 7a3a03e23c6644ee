import { reactive } from 'vue'
import { getChatRecord, getMerHistory } from '@/api/chat'
import { readMessage } from '@/api/readers/chat'
import type { CardRecords, ChatMessage, MessageKind } from '@/api/records/chat'
import { events } from '@/platform/bus'
import { phoneTime } from '@/platform/clock'
import { perRun } from '@/platform/run'
import { readAnswer } from '@/services/answers'
import type { SocketMessage } from '@/services/chat'
import { isLost } from '@/services/request'
import { useStore } from '@/store/app'
import { addMessage, dropMessages, toGroups, type Group } from './history'
import { KIND } from './kinds'

/** Who talks: the user with a store, or the store's people with that user. */
export interface Parties {
  /** 0 for the platform. */
  merId: number
  /** The customer, where the store's people write; 0 for a user. */
  userId: number
}

/** A message of one's own that the server has not confirmed yet. */
export interface Outgoing extends CardRecords {
  key: number
  msn: ChatMessage['msn']
  msn_type: MessageKind
  /** "waiting" for the line, "sent" and not confirmed, or "failed": then the user decides. */
  state: 'waiting' | 'sent' | 'failed'
  /** The last message before it was sent, and when that was. */
  after: number
  sentAt: number
}

/** What would be lost with the app. */
export interface Unsent {
  draft: string
  outgoing: Outgoing[]
}

const PAGE = 30
/** So long a confirmation may take, in ms. */
const PATIENCE = 10_000
/** So long after joining a chat, in ms, something of the one before may still arrive. */
const SETTLING = 5000

/** What the server calls the things that both sides do. */
const WORDS = {
  user: { join: 'chat_start', leave: 'chat_end', send: 'send_chat' },
  service: { join: 'service_chat_start', leave: 'service_chat_end', send: 'service_chat' },
}
const NEW_MESSAGE = ['chat', 'reply', 'send_chat']

const run = perRun(() => ({
  uid: undefined as number | undefined,
  /** A chat keeps its messages, its draft and what waits for the line after its page has closed. */
  chats: new Map<string, Conversation>(),
  /** The server tells only of the chat that was joined last, and doesn't name it. */
  joined: undefined as Conversation | undefined,
  nextKey: 0,
  listens: false,
}))

export type Conversation = ReturnType<typeof createConversation>

/** The chats of whoever is signed in. What somebody else had open, or not yet sent, is forgotten. */
function ownChats() {
  const { uid } = useStore().userInfo
  if (run.uid !== uid) {
    run.uid = uid
    run.chats.clear()
    run.joined = undefined
  }
  return run.chats
}

export function conversationOf(parties: Parties): Conversation {
  if (!run.listens) {
    run.listens = true
    events.on('WS_OPEN', () => ownChats().forEach((chat) => void chat.resume()))
    events.on('WS_MESSAGE', hear)
  }
  const chats = ownChats()
  const name = `${parties.merId} ${parties.userId}`
  const chat = chats.get(name) ?? createConversation(parties)
  chats.set(name, chat)
  return chat
}

function hear({ type, data }: SocketMessage) {
  if (!NEW_MESSAGE.includes(type)) return
  const message = readMessage(data as ChatMessage)
  const possible = [...ownChats().values()].filter((chat) => chat.mayHave(message))
  // What only one chat waits for is of that chat.
  const waiting = possible.filter((chat) => chat.findSent(message))
  const chats = waiting.length === 1 ? waiting : possible
  for (const chat of chats) void chat.hear(message, chats.length === 1)
}

function createConversation({ merId, userId }: Parties) {
  const words = userId ? WORDS.service : WORDS.user
  const own = userId ? 1 : 0
  const address = userId ? { uid: userId, mer_id: merId } : { mer_id: merId }
  const store = useStore()
  const { uid } = store.userInfo
  /** What still goes on for a user who has left must not reach the server under the next one's name. */
  const isOwn = () => store.userInfo.uid === uid

  const state = reactive({
    groups: [] as Group[],
    outgoing: [] as Outgoing[],
    draft: '',
    /** A page of the history is on its way, could not be had, or was the last. */
    loading: false,
    failed: false,
    ended: false,
  })
  let nextPage = 1
  /** While it is read what has been missed, nothing is sent: some of it may have arrived. */
  let resuming = false
  /** From then on, what arrives is of this chat. That counts from the first answer after joining: a line may stand still. */
  let settledAt = Infinity

  const messages = () => state.groups.flatMap(({ children }) => children)
  const isNew = ({ service_log_id }: ChatMessage) =>
    !messages().some((message) => message.service_log_id === service_log_id)
  const isOpen = () => isOwn() && store.socket?.connectStatus === 'open'

  async function fetchRows(page: number) {
    const paging = { page, limit: PAGE }
    const { data } = userId
      ? await getMerHistory(userId, merId, { ...paging, last_id: '' })
      : await getChatRecord(merId, paging)
    return data.list
  }

  const findSent = (message: ChatMessage) =>
    state.outgoing.find(
      ({ state, after, msn, msn_type }) =>
        state !== 'waiting' &&
        message.send_type === own &&
        message.service_log_id > after &&
        message.msn_type === msn_type &&
        // What comes from the server has been read, and may be written otherwise by then.
        String(message.msn) === String(readAnswer({ msn }).msn),
    )

  /** What was sent from here waits no longer once it has arrived. */
  function confirm(message: ChatMessage) {
    const sent = findSent(message)
    if (sent) state.outgoing.splice(state.outgoing.indexOf(sent), 1)
  }

  function take(message: ChatMessage) {
    if (isNew(message)) addMessage(state.groups, message)
  }

  /** A chat that has been left may still have sent something. */
  const mayHave = (message: ChatMessage) =>
    (message.user?.uid ?? (userId || uid)) === (userId || uid) && Boolean(run.joined === chat || findSent(message))

  /** Only a customer's messages tell whose they are. Where that is open, the server's own list knows. */
  async function hear(message: ChatMessage, isAlone: boolean) {
    const isNamed = userId > 0 && message.user !== undefined
    const isSettled = run.joined === chat && phoneTime() > settledAt
    if (!isNamed && !(isAlone && (isSettled || findSent(message)))) return catchUp()
    confirm(message)
    if (run.joined === chat) take(message)
  }

  let isBehind = false
  let isCatchingUp = false
  async function catchUp() {
    isBehind = true
    if (isCatchingUp) return
    isCatchingUp = true
    try {
      while (isBehind) {
        isBehind = false
        await renew()
      }
    } catch (error) {
      // The line lives, so nothing else would bring what has been heard.
      if (isLost(error)) setTimeout(() => run.joined === chat && catchUp(), SETTLING)
    } finally {
      isCatchingUp = false
    }
  }

  /** Reads the newest messages: the first time, and whenever some may have been missed. */
  async function renew() {
    const isFirst = !state.groups.length
    const known = messages()
    if (isFirst) Object.assign(state, { loading: true, failed: false })
    try {
      const rows = await fetchRows(1)
      settledAt = Math.min(settledAt, phoneTime() + SETTLING)
      const missed = rows.filter(isNew)
      missed.forEach(confirm)
      const ids = new Set(rows.map(({ service_log_id }) => service_log_id))
      const first = rows[0]?.service_log_id ?? Infinity
      // What has gone meanwhile, or has never been of this chat.
      dropMessages(
        state.groups,
        (message) => message.service_log_id >= first && !ids.has(message.service_log_id) && known.includes(message),
      )
      if (nextPage > 1 && missed.length < PAGE) {
        const last = messages().at(-1)?.service_log_id ?? 0
        missed.forEach(take)
        // Something newer has come over the line meanwhile.
        if (missed.some(({ service_log_id }) => service_log_id < last)) {
          state.groups = toGroups(messages().sort((a, b) => a.service_log_id - b.service_log_id))
        }
      } else {
        // What was there before has no connection to this page; what has come since then has.
        const newest = rows.at(-1)?.service_log_id ?? 0
        state.groups = toGroups([...rows, ...messages().filter(({ service_log_id }) => service_log_id > newest)])
        state.ended = rows.length < PAGE
        nextPage = 2
      }
      state.failed = false
    } catch (error) {
      state.failed ||= isFirst
      throw error
    } finally {
      if (isFirst) state.loading = false
    }
  }

  async function loadOlder() {
    if (state.loading || state.ended) return
    if (nextPage === 1) return renew()
    Object.assign(state, { loading: true, failed: false })
    try {
      let older: ChatMessage[] = []
      let oldest: number | undefined
      // Messages that came meanwhile have moved the pages, so one may hold nothing new.
      while (!older.length && !state.ended) {
        const page = nextPage
        const rows = await fetchRows(page)
        // The chat has begun anew with its newest page.
        if (page !== nextPage) return
        older = rows.filter(isNew)
        // Some servers repeat their last page for ever.
        state.ended = rows.length < PAGE || rows[0]!.service_log_id === oldest
        oldest = rows[0]?.service_log_id
        nextPage += 1
      }
      state.groups = [...toGroups(older), ...state.groups]
    } catch (error) {
      state.failed = true
      throw error
    } finally {
      state.loading = false
    }
  }

  /** A chat that is opened again begins with its newest page. */
  function forgetOlder() {
    state.groups = toGroups(messages().slice(-PAGE))
    state.ended = false
    nextPage = 1
  }

  function flush() {
    if (!isOpen()) {
      store.socket?.initWebSocket()
      return
    }
    if (resuming) return
    for (const message of state.outgoing.filter(({ state }) => state === 'waiting')) {
      const { msn, msn_type } = message
      const after = messages().at(-1)?.service_log_id ?? 0
      const sentAt = phoneTime()
      Object.assign(message, { state: 'sent', after, sentAt })
      store.socket!.send({ type: words.send, data: { msn, msn_type, ...address } })
      setTimeout(() => {
        // Without a line it is found out later.
        if (message.state === 'sent' && message.sentAt === sentAt && isOpen()) message.state = 'failed'
      }, PATIENCE)
    }
  }

  /** Finds out what has arrived before anything is sent again. */
  async function sendAgain(unconfirmed: Outgoing[]) {
    resuming = true
    try {
      await renew()
      for (const message of unconfirmed) message.state = 'waiting'
    } catch {
      for (const message of unconfirmed) message.state = 'failed'
    } finally {
      resuming = false
    }
    flush()
  }

  /** Goes on after the line has opened. */
  async function resume() {
    if (run.joined === chat) join()
    else if (state.outgoing.every(({ state }) => state === 'failed')) return
    await sendAgain(state.outgoing.filter(({ state }) => state === 'sent'))
  }

  function join() {
    run.joined = chat
    settledAt = Infinity
    if (isOpen()) store.socket!.send({ type: words.join, data: address })
    else store.socket?.initWebSocket()
  }

  const chat = {
    state,
    own,
    mayHave,
    findSent,
    hear,
    loadOlder,
    resume,

    /** The chat is in front of the user, again too: a line that slept may have missed something. */
    async enter() {
      if (!isOwn()) return
      if (run.joined !== chat || !isOpen()) join()
      // A line that opens reads by itself.
      if (isOpen() || !state.groups.length) await renew()
    },
    leave() {
      forgetOlder()
      if (run.joined !== chat) return
      run.joined = undefined
      if (isOpen()) store.socket!.send({ type: words.leave, data: address })
    },

    send(msn: ChatMessage['msn'], msn_type: MessageKind, card: CardRecords = {}) {
      state.outgoing.push({ key: run.nextKey++, msn, msn_type, ...card, state: 'waiting', after: 0, sentAt: 0 })
      flush()
    },
    /** Takes up what was typed and sent when the phone ended the app. */
    takeUp({ draft, outgoing }: Unsent) {
      state.draft ||= draft
      if (!state.outgoing.length) state.outgoing = outgoing.map((message) => ({ ...message, key: run.nextKey++ }))
    },
    retry(message: Outgoing) {
      message.state = 'sent'
      return sendAgain([message])
    },
    /** The message goes once the server says so. False without a line. */
    takeBack({ service_log_id }: ChatMessage) {
      if (!isOpen()) return false
      store.socket!.send({ type: words.send, data: { msn: service_log_id, msn_type: KIND.recall, ...address } })
      return true
    },
  }
  return chat
}
