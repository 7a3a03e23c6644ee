import type { Feedback, SystemNotice } from '../../src/api/records/chat'
import type { World } from '.'
import { fairNotices } from './content'
import type { Person } from './people'
import { DAY, HOUR, midnight, timeText } from './time'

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

/** Notices about orders have the order's number, behind these. */
const SHIPPED = 10_000_000
const RECEIVED = 20_000_000

function aboutOrders({ orders }: World, uid: number) {
  return orders
    .filter((order) => order.uid === uid)
    .flatMap(({ order_id, order_sn, shipped, received, give_integral, delivery_name, delivery_id }): Told[] => {
      const url = `/pagePro/orderdetail/index?order_id=${order_id}`
      const notices: Told[] = []
      if (shipped) {
        const parcel = delivery_id ? `，${delivery_name} ${delivery_id}` : ''
        const content = `您的订单 ${order_sn} 已经发出${parcel}，请留意收货。`
        notices.push({ msg_id: SHIPPED + order_id, at: shipped, title: '订单已发货', content, url })
      }
      if (received) {
        const content = `订单 ${order_sn} 已完成收货，获得 ${give_integral} 积分。欢迎评价，让同行少走弯路。`
        notices.push({ msg_id: RECEIVED + order_id, at: received, title: '订单已签收', content, url })
      }
      return notices
    })
}

function fromPlatform({ now }: World): Told[] {
  const today = midnight(now())
  return [
    ...fairNotices.map(({ msg_id, czs_name, company_name, zhanhui_name, product_id }, place) => ({
      msg_id,
      at: today - (place + 7.2) * HOUR,
      title: '展会邀请',
      content: `${company_name}的${czs_name}邀请您参观${zhanhui_name}，点这里看看怎么去。`,
      url: `/pagePro/detail/index?id=${product_id}&type=0`,
    })),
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

/** What the platform has told a user, the latest first. */
export function noticesOf(world: World, { user, read }: Person): SystemNotice[] {
  return [...fromPlatform(world), ...aboutOrders(world, user.uid)]
    .sort((a, b) => b.at - a.at)
    .map(({ at, url = '', ...notice }) => ({
      ...notice,
      url,
      create_time: timeText(at),
      is_read: read.includes(notice.msg_id) || at < world.now() - OUTDATED ? 1 : 0,
    }))
}

export const unreadNotices = (world: World, person: Person) =>
  noticesOf(world, person).filter(({ is_read }) => !is_read).length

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
