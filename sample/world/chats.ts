import type { ChatEntry, ChatMessage, ChatStore, MessageKind } from '../../src/api/records/chat'
import type { World } from '.'
import { contactsOf } from './contacts'
import { groupDetail, productDetail } from './details'
import { sum } from './money'
import { FLASH_SALE } from './offers'
import { named, ownerOf, type Person } from './people'
import { orderRecord, refundRecord } from './records'
import { demand, Refusal } from './refusal'
import { pick } from './rows'
import { goodsCard, invoiceCard, orderCard, refundCard } from './shown'
import { talks, type Line } from './talks'
import { eventOf } from './tickets'
import { DAY, MINUTE, seconds, timeText } from './time'

/** Who writes, as `send_type` names them. */
export const USER = 0
export const SERVICE = 1
export type Side = typeof USER | typeof SERVICE

type KeptMessage = Pick<ChatMessage, 'service_log_id' | 'msn' | 'msn_type' | 'send_type' | 'send_time' | 'create_time'>

/** All that a user and the people of a store have written to each other. */
export interface Chat {
  uid: number
  /** 0 for the platform. */
  mer_id: number
  messages: KeptMessage[]
  /** What each side has yet to read. */
  unread: [user: number, service: number]
}

/** The kind of a message that takes another one back. */
export const RECALL = 100
/** How long a message can be taken back, with a little for its way. */
const RECALL_TIME = 125

/** The platform's own service, which has no store. */
const platform: ChatStore = {
  mer_id: 0,
  mer_name: 'Veltora 平台客服',
  mer_avatar: '/static/logo.svg',
  service_phone: '400 820 6618',
}

export const storeOfChat = ({ merchants }: World, id: number): ChatStore | undefined =>
  id ? merchants.find(({ mer_id }) => mer_id === id) : platform

/** The store whose customers a user may answer. */
export function servedStore({ user: { mer_id } }: Person, id: unknown) {
  demand(mer_id && mer_id === Number(id), '您不是该店铺的客服')
  return mer_id
}

export function chatOf(world: World, uid: number, mer_id: number): Chat {
  const found = world.chats.find((chat) => chat.uid === uid && chat.mer_id === mer_id)
  if (found) return found
  demand(storeOfChat(world, mer_id) && world.people.has(uid), '对方不存在')
  const chat: Chat = { uid, mer_id, messages: [], unread: [0, 0] }
  world.chats.push(chat)
  return chat
}

export function write(
  world: World,
  { messages, unread }: Chat,
  send_type: Side,
  msn_type: MessageKind,
  msn: ChatMessage['msn'],
) {
  const now = world.now()
  const message = { service_log_id: world.nextId(), msn, msn_type, send_type }
  const kept: KeptMessage = { ...message, send_time: seconds(now), create_time: timeText(now) }
  messages.push(kept)
  unread[send_type === USER ? SERVICE : USER] += 1
  return kept
}

/** Puts a notice in the place of a message. */
export function takeBack(world: World, chat: Chat, side: Side, id: ChatMessage['msn']) {
  const message = chat.messages.find(({ service_log_id }) => service_log_id === Number(id))
  demand(message && message.send_type === side, '消息不存在')
  demand(seconds(world.now()) - message.send_time <= RECALL_TIME, '发送超过两分钟的消息不能撤回')
  chat.messages.splice(chat.messages.indexOf(message), 1)
  return write(world, chat, side, RECALL, message.service_log_id)
}

/** Reads a line of a prepared talk. */
export function readLine(line: string): [kind: MessageKind, msn: string] {
  const [, kind, msn] = /^\[(\d+)\](.*)$/.exec(line) ?? []
  return kind ? [Number(kind) as MessageKind, msn!] : [1, line]
}

/** Goods as a message shows them. Without `is_yijia` it would tell a price that the store keeps to itself. */
export const productCard = (world: World, id: number, asked = 0) =>
  pick(productDetail(world, id, asked), 'product_id', 'product_type', 'image', 'store_name', 'price', 'is_yijia')

/** What a card stands for, if it is theirs and still there. */
function cardOf(world: World, chat: Chat, message: KeptMessage) {
  try {
    return findCard(world, chat, message)
  } catch (error) {
    if (error instanceof Refusal) return {}
    throw error
  }
}

function findCard(world: World, { uid, mer_id }: Chat, { msn_type, msn }: KeptMessage): object {
  const id = Number(msn)
  const isTheirs = (record: { uid: number; mer_id: number }) => record.uid === uid && record.mer_id === mer_id
  switch (msn_type) {
    case 4:
      return { product: productCard(world, id) }
    case 5: {
      const order = world.orders.find((order) => order.order_id === id && isTheirs(order))
      return { orderInfo: order && orderCard(orderRecord(world, order)) }
    }
    case 6: {
      const refund = world.refunds.find((refund) => refund.refund_order_id === id && isTheirs(refund))
      return { refundOrder: refund && refundCard(refundRecord(world, refund)) }
    }
    case 8: {
      const { product_group_id, price } = groupDetail(world, id)
      return { productGroup: { product_group_id, product: { ...goodsCard(productCard(world, id)), price } } }
    }
    case 10: {
      const product = world.products.find(({ seckillActive }) => seckillActive?.active_id === id)
      demand(product, '活动不存在或已结束')
      return {
        productSeckill: { product_id: product.product_id, product: goodsCard(productCard(world, id, FLASH_SALE)) },
      }
    }
    case 11: {
      const { product_id, store_name: zhanhui_name, image } = eventOf(world, id)
      return { productZh: { product_id, zhanhui_name, product: { slider_image: [image] } } }
    }
    case 12: {
      const order = world.orders.find((order) => order.receipt?.order_receipt_id === id && isTheirs(order))
      return { StoreOrderReceipt: order && invoiceCard(order) }
    }
    default:
      return {}
  }
}

/** Who answers for a store: its owner, where that is a user, or the first of its salespeople. */
export function serviceOf(world: World, merId: number): { avatar: string; nickname: string } {
  if (!merId) return { avatar: platform.mer_avatar!, nickname: platform.mer_name! }
  const owner = ownerOf(world, merId)
  return owner ? named(owner.user) : pick(contactsOf(world, merId)[0]!, 'avatar', 'nickname')
}

/** A message as the app gets it. */
export const messageRecord = (world: World, chat: Chat, message: KeptMessage) => ({
  ...message,
  user: pick(world.people.get(chat.uid)!.user, 'uid', 'avatar'),
  service: pick(serviceOf(world, chat.mer_id), 'avatar'),
  ...cardOf(world, chat, message),
})

/** What a database's record turns into where there is none. */
const NONE = [] as never

/** The conversations of a user, or of a store's people, the latest first. */
export function entriesOf(world: World, own: { uid: number } | { mer_id: number }): ChatEntry[] {
  const side = 'uid' in own ? USER : SERVICE
  const chats = world.chats.filter((chat) => ('uid' in own ? chat.uid === own.uid : chat.mer_id === own.mer_id))
  const lastOf = ({ messages }: Chat) => messages.at(-1)?.service_log_id ?? 0
  return chats
    .sort((a, b) => lastOf(b) - lastOf(a))
    .map(({ uid, mer_id, messages, unread }) => {
      const { mer_name = '', mer_avatar = '' } = storeOfChat(world, mer_id)!
      return {
        mer_id,
        // The platform is in no table of stores, and who has only looked in has written nothing.
        merchant: mer_id ? { mer_name, mer_avatar } : NONE,
        user: { uid, ...named(world.people.get(uid)!.user) },
        last: messages.at(-1) ?? NONE,
        num: unread[side],
      }
    })
}

/** What this user hasn't read of the platform, and of the customers of the own store. */
export function unreadOf({ chats, people }: World, uid: number) {
  const { mer_id } = people.get(uid)!.user
  const own = mer_id ? chats.filter((chat) => chat.mer_id === mer_id) : []
  return {
    platform: sum(
      chats.filter((chat) => chat.uid === uid && chat.mer_id === 0),
      ({ unread }) => unread[USER],
    ),
    customers: sum(own, ({ unread }) => unread[SERVICE]),
  }
}

/** Between two lines of a prepared talk. */
const PAUSE = 1.5 * MINUTE

/** Lets people have written to each other before. */
export function talk(world: World) {
  const said = talks.flatMap(({ uid, mer_id, days }) =>
    Object.entries(days).flatMap(([ago, lines]) =>
      lines.map((line: Line, place) => {
        // Not everybody writes at the same hour.
        const hour = ((mer_id * 7 + uid) % 60) * MINUTE * (Number(ago) ? 4 : 1)
        return { uid, mer_id, line, at: world.now() - Number(ago) * DAY - hour - (lines.length - place) * PAUSE }
      }),
    ),
  )
  for (const { uid, mer_id, line, at } of said.sort((a, b) => a.at - b.at)) {
    const side = line.startsWith('>') ? USER : SERVICE
    write({ ...world, now: () => at }, chatOf(world, uid, mer_id), side, ...readLine(line.slice(2)))
  }
  for (const { uid, mer_id, unread = 0 } of talks) {
    const chat = chatOf(world, uid, mer_id)
    const reader = chat.messages.at(-1)?.send_type === USER ? SERVICE : USER
    chat.unread = [0, 0]
    chat.unread[reader] = unread
  }
}
