/*
 * Gathers what a user is told from three sources: two fixed platform notices dated relative to
 * today, one notice for each store chat with unread messages, and whatever notify has stored in
 * the world. toldTo joins them afresh on each call, so chat notices vanish once their unread count
 * is zero. The list and the unread count both judge reading by isRead. The feedback at the end is
 * separate sample data.
 */
import type { Feedback, SystemNotice } from '../../src/api/records/chat'
import type { World } from '.'
import { storeOfChat, USER } from './chats'
import type { Person } from './people'
import { DAY, midnight, timeOf, timeText } from './time'

interface KeptFeedback extends Feedback {
  uid: number
}

interface Told {
  msg_id: number
  at: number
  title: string
  content: string
  url?: string
}

export interface KeptNotice extends Told {
  uid: number
}

/** The numbers of what users are told begin here, and those of notices about chats. */
const NEWS = 10_000_000
/**
 * Adding the last message's service_log_id gives a chat notice a new id when a later message
 * arrives, so having read the earlier notice doesn't hide it.
 */
const CHATS = 20_000_000

/** Something has happened that a user wants to know. */
export function notify(world: World, uid: number, title: string, content: string, url?: string) {
  // The id comes from the length: with three notices kept, the next is 10000003. Removing entries
  // would make ids repeat.
  world.notices.push({ uid, msg_id: NEWS + world.notices.length, at: world.now(), title, content, url })
}

/** Stores whose answers the user hasn't read. */
const aboutChats = (world: World, uid: number) =>
  world.chats
    .filter((chat) => chat.uid === uid && chat.mer_id && chat.unread[USER])
    .map(({ mer_id, messages, unread }): Told => {
      const { service_log_id, create_time } = messages.at(-1)!
      return {
        msg_id: CHATS + service_log_id,
        at: timeOf(create_time),
        title: '店铺回复',
        content: `${storeOfChat(world, mer_id)!.mer_name}给您发来 ${unread[USER]} 条消息。`,
        url: `/pagepublic/chat/customer_list/chat?mer_id=${mer_id}`,
      }
    })

/**
 * Counted from midnight, the first is between 1.3 and 2.3 days old, so it stays unread until its
 * id is in read; the second is past OUTDATED from the start.
 */
function fromPlatform({ now }: World): Told[] {
  const today = midnight(now())
  return [
    {
      msg_id: 9003,
      at: today - 1.3 * DAY,
      title: '系统维护通知',
      content: '本周日凌晨 1:00 至 3:00 升级支付系统，期间暂时不能付款，浏览和聊天不受影响。',
    },
    {
      msg_id: 9004,
      at: today - 79.6 * DAY,
      title: '欢迎来到 Veltora',
      content: '设备、配件、原料和展会都在这里。先选几个您关心的行业，首页就会按它们推荐。',
      url: '/pageMine/setting/interest/index',
    },
  ]
}

/** Nobody looks at older ones any more. */
const OUTDATED = 3 * DAY

/**
 * This is a new array, so the sort in noticesOf leaves world.notices in its order.
 */
const toldTo = (world: World, { user }: Person): Told[] => [
  ...fromPlatform(world),
  ...aboutChats(world, user.uid),
  ...world.notices.filter(({ uid }) => uid === user.uid),
]
const isRead = ({ now }: World, { read }: Person, { msg_id, at }: Told) =>
  read.includes(msg_id) || at < now() - OUTDATED

/** What the platform has told a user, the latest first. */
export const noticesOf = (world: World, person: Person) =>
  toldTo(world, person)
    .sort((a, b) => b.at - a.at)
    .map((told): SystemNotice => {
      const { msg_id, title, content, url = '', at } = told
      return { msg_id, title, content, url, create_time: timeText(at), is_read: isRead(world, person, told) ? 1 : 0 }
    })

export const unreadNotices = (world: World, person: Person) =>
  toldTo(world, person).filter((told) => !isRead(world, person, told)).length

/** What the first user has told the platform. */
export const feedback: KeptFeedback[] = [
  {
    uid: 1,
    content: '订单列表能不能按卖家分组？一次买七八家的配件，找起来费劲。',
    images: [],
    reply: '',
  },
  {
    uid: 1,
    content: '扫门票二维码的时候屏幕太暗，展馆里扫了三次才过。',
    images: ['/pictures/fair/1.svg', '/pictures/fair/2.svg'],
    reply: '感谢反馈！入场码页面会自动调高亮度，已经安排在下个版本。',
  },
]
