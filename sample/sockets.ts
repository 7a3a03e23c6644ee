import type { ChatMessage, MessageKind } from '../src/api/records/chat'
import type { World } from './world'
import { answerTo, timeToWrite } from './world/answers'
import {
  chatOf,
  entriesOf,
  messageRecord,
  readLine,
  RECALL,
  SERVICE,
  servedStore,
  takeBack,
  unreadOf,
  USER,
  write,
  type Chat,
  type Side,
} from './world/chats'
import { unreadNotices } from './world/notices'
import { recommendations } from './world/posts'
import { demand, Refusal } from './world/refusal'

/** One end of a connection, as the server sees it. */
interface Peer {
  send(text: string): void
  close(): void
}

export interface SocketMessage {
  type: string
  data?: unknown
  [field: string]: unknown
}

/** What the messages about chats carry. */
interface ChatRequest {
  mer_id?: string | number
  /** The user, where a store's people write. */
  uid?: string | number
  msn?: ChatMessage['msn']
  msn_type?: MessageKind
}

interface Visitor {
  uid: number
  /** The chat that is open on this device. */
  chat?: Chat
  /** The list that is open there, by the request for it. */
  list?: SocketMessage
  /** How many unread notices this device shows, once it has asked. */
  notices?: number
}

export function createSockets(world: World) {
  const visitors = new Map<Peer, Visitor>()
  let refuses = false

  const tell = (peer: Peer, message: SocketMessage) => peer.send(JSON.stringify(message))

  function listFor(uid: number, { type, mer_id }: SocketMessage): SocketMessage {
    const { user } = world.people.get(uid)!
    if (type === 'kefu_list_user') return { type, data: { list: entriesOf(world, { uid }) } }
    // A store without people of its own has no list.
    const isOwn = user.mer_id && user.mer_id === Number(mer_id)
    return { type, data: isOwn ? { list: entriesOf(world, { mer_id: user.mer_id }) } : {} }
  }

  /** Whether a user answers for the store of a chat; the platform's own people are no users. */
  const isStaff = (uid: number, { mer_id }: Chat) => mer_id !== 0 && world.people.get(uid)!.user.mer_id === mer_id

  /** Keeps the lists and the numbers right on every device of both sides. */
  function refresh(chat: Chat) {
    for (const [peer, { uid, list }] of visitors) {
      if (uid !== chat.uid && !isStaff(uid, chat)) continue
      if (list) tell(peer, listFor(uid, list))
      for (const type of ['system_kefu_count', 'mer_kefu_count']) tell(peer, countFor(uid, type)!)
    }
    tellNews()
  }

  function tellNotices(peer: Peer, visitor: Visitor) {
    visitor.notices = unreadNotices(world, world.people.get(visitor.uid)!)
    tell(peer, { type: 'tuisong_msg', data: { noread_count: visitor.notices } })
  }

  /** Keeps the number of unread notices right on every device that shows it. */
  function tellNews() {
    for (const [peer, visitor] of visitors) {
      const { uid, notices } = visitor
      if (notices !== undefined && notices !== unreadNotices(world, world.people.get(uid)!)) tellNotices(peer, visitor)
    }
  }

  function countFor(uid: number, type: string): SocketMessage | undefined {
    switch (type) {
      case 'system_kefu_count':
        return { type, data: { count: unreadOf(world, uid).platform } }
      case 'mer_kefu_count':
        return { type, data: { count: unreadOf(world, uid).customers } }
    }
  }

  const sideOf = (chat: Chat, uid: number) => (uid === chat.uid ? USER : SERVICE)
  const isThere = (chat: Chat, side: Side) =>
    [...visitors.values()].some(({ uid }) => (side === USER ? uid === chat.uid : isStaff(uid, chat)))

  /** Puts a new message before everybody who has the chat open; the writer hears it in any case. */
  function deliver(chat: Chat, message: ReturnType<typeof write>, writer?: Peer) {
    const data = messageRecord(world, chat, message)
    for (const [peer, visitor] of visitors) {
      if (visitor.chat !== chat && peer !== writer) continue
      if (visitor.chat === chat) chat.unread[sideOf(chat, visitor.uid)] = 0
      tell(peer, { type: peer === writer ? 'chat' : 'reply', data })
    }
    refresh(chat)
  }

  /** When the other side will have written all that it is about to, by chat. */
  const busyUntil = new Map<Chat, number>()

  /** Somebody of the sample world writes back, unless a person is there to do that. */
  function answer(chat: Chat, side: Side) {
    if (isThere(chat, side)) return
    const now = Date.now()
    let end = Math.max(now, busyUntil.get(chat) ?? 0)
    for (const line of answerTo(world, chat)) {
      end += timeToWrite(line)
      setTimeout(() => deliver(chat, write(world, chat, side, ...readLine(line))), end - now)
    }
    busyUntil.set(chat, end)
  }

  function join(visitor: Visitor, chat: Chat) {
    visitor.chat = chat
    chat.unread[sideOf(chat, visitor.uid)] = 0
    refresh(chat)
  }

  function say(peer: Peer, chat: Chat, side: Side, { msn = '', msn_type = 1 }: ChatRequest) {
    if (msn_type === RECALL) return deliver(chat, takeBack(world, chat, side, msn), peer)
    demand(String(msn).trim(), '不能发送空白消息')
    deliver(chat, write(world, chat, side, msn_type, msn), peer)
    answer(chat, side === USER ? SERVICE : USER)
  }

  function receive(peer: Peer, message: SocketMessage) {
    const visitor = visitors.get(peer)
    if (!visitor) return
    const { uid } = visitor
    const request = (message.data ?? {}) as ChatRequest
    const asUser = () => chatOf(world, uid, Number(request.mer_id ?? 0))
    const asService = () => chatOf(world, Number(request.uid), servedStore(world.people.get(uid)!, request.mer_id))
    switch (message.type) {
      case 'kefu_list_user':
      case 'kefu_list_mer':
        visitor.list = message
        return tell(peer, listFor(uid, message))
      case 'chat_start':
        return join(visitor, asUser())
      case 'service_chat_start':
        return join(visitor, asService())
      case 'send_chat':
        if (String(request.msn_type) === 'xuanfu_msg') return tell(peer, recommendations(world))
        return say(peer, asUser(), USER, request)
      case 'service_chat':
        return say(peer, asService(), SERVICE, request)
      case 'chat_end':
      case 'service_chat_end':
        visitor.chat = undefined
        return
      case 'tuisong_msg':
        return tellNotices(peer, visitor)
      default: {
        const count = countFor(uid, message.type)
        if (count) tell(peer, count)
      }
    }
  }

  function open(address: string, peer: Peer) {
    const token = new URL(address, 'http://sample').searchParams.get('token') ?? ''
    const uid = world.sessions.get(token)
    if (refuses || uid === undefined) {
      peer.close()
      return { receive: (_text: string) => {}, closed: () => {} }
    }
    visitors.set(peer, { uid })
    return {
      receive(text: string) {
        try {
          receive(peer, JSON.parse(text) as SocketMessage)
        } catch (error) {
          if (error instanceof Refusal) tell(peer, { type: 'err_tip', data: error.message })
          else console.error(error)
        }
      },
      closed: () => void visitors.delete(peer),
    }
  }

  return {
    open,
    tellNews,
    push(message: SocketMessage, uid?: number) {
      for (const [peer, owner] of visitors) {
        if (uid === undefined || owner.uid === uid) tell(peer, message)
      }
    },
    drop(refuseNew = false) {
      refuses = refuseNew
      for (const peer of [...visitors.keys()]) peer.close()
      visitors.clear()
    },
  }
}
