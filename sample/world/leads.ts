import type { Merchant } from '../../src/api/records/company'
import type { CartLeads, Intention, InviteStatus, VisitLeads } from '../../src/api/records/lead'
import { avatarPicture } from '../pictures'
import { dice } from '../pictures/svg'
import type { World } from '.'
import { isOwnersWork } from './applications'
import { goodsOf } from './companyPages'
import { isEntered } from './merchantGoods'
import { nameOf } from './people'
import { pick } from './rows'
import { DAY, HOUR, timeText } from './time'

/** Somebody whom a store could win, for one of four reasons. */
export interface Lead {
  uid: number
  time: number
  status: InviteStatus
  /** What was searched for. */
  content: string
}
export type Reason = 'cart' | 'visit' | 'search' | 'fan'

/** The people of so many days count. */
export const DAYS = 30
const WEEK = 7 * DAY
/** How many come with their goods; the app asks for the others by pages. */
const FIRST = 3

/** The latest visit of each user to each of a store's goods. */
export function visitsTo({ products, visits }: World, store: number) {
  const own = new Set(products.filter(({ mer_id }) => mer_id === store).map(({ product_id }) => product_id))
  return visits.filter(({ product_id }) => own.has(product_id))
}

/** How many people each of a store's goods has drawn, the first goods most. */
const CROWDS: Record<'cart' | 'visit', number[]> = { cart: [23, 10, 4, 1], visit: [29, 17, 12, 3] }
const SEARCHES = 17
const FANS = 28
const WORDS = ['过胶头三件套 40', '注塑机行程开关', '6205 轴承 高速', '射嘴 法兰', '止逆环 现货', '注塑机配件 当天发']
const STATUSES: InviteStatus[] = [0, 0, 2, 0, 1, 0, 3, 0, 4, 0, 0]

const OTHERS = { first: 4, count: 31 }

/** The same people always come for the same reason. */
function crowd(seed: number, count: number, now: number): Lead[] {
  const random = dice(seed)
  const start = Math.floor(random() * OTHERS.count)
  let age = 0
  return Array.from({ length: count }, (_, place) => {
    age += HOUR * (1 + random() * 22)
    return {
      uid: OTHERS.first + ((start + place) % OTHERS.count),
      time: now - age,
      status: STATUSES[(place + (seed % 3)) % STATUSES.length]!,
      content: WORDS[place % WORDS.length]!,
    }
  })
}

/** What each store knows, by the reason and the goods. */
const known = new WeakMap<Merchant, Map<string, Lead[]>>()

/** The people who came for a reason, the latest first: those who always do, and users of this app. */
export function leadsOf(world: World, store: Merchant, reason: Reason, product_id = 0) {
  // Nobody came for what was not there yet.
  const goods = isOwnersWork(store) ? [] : goodsOf(world, store).filter((product) => !isEntered(product))
  const place = goods.findIndex((product) => product.product_id === product_id)
  const crowds = known.get(store) ?? new Map<string, Lead[]>()
  known.set(store, crowds)
  const key = `${reason}${product_id}`
  const counts = { cart: CROWDS.cart[place] ?? 0, visit: CROWDS.visit[place] ?? 0, search: SEARCHES, fan: FANS }
  const seed = store.mer_id + product_id + reason.length
  const leads = crowds.get(key) ?? crowd(seed, isOwnersWork(store) ? 0 : counts[reason], world.now())
  for (const { user, cart, visited, follows } of world.people.values()) {
    const isIn = {
      cart: cart.some((entry) => entry.product_id === product_id && !entry.is_new),
      visit: visited.includes(product_id),
      search: false,
      // Some keep from the stores whom they follow.
      fan: follows.includes(store.mer_id) && user.is_show_yinsi === 2,
    }[reason]
    if (!isIn || user.mer_id === store.mer_id || leads.some(({ uid }) => uid === user.uid)) continue
    const visit = world.visits.find((visit) => visit.uid === user.uid && visit.product_id === product_id)
    leads.unshift({ uid: user.uid, time: visit?.time ?? world.now(), status: 0, content: '' })
  }
  crowds.set(key, leads)
  return leads
}

/** Whoever may be phoned is named with a number. */
export function leadRecord({ people }: World, { uid, time, status, content }: Lead) {
  const { user } = people.get(uid)!
  const name = nameOf(user)
  return {
    uid,
    content,
    avatar: user.avatar || avatarPicture(uid),
    invite_status: status,
    jiagou_name: name,
    visit_name: name,
    nickname: name,
    fans_name: name,
    create_time: timeText(time),
    account: status === 2 ? user.phone : '',
  }
}

/** A store's goods that have drawn anybody, with the first of those who came. */
export function goodsWithLeads(world: World, store: Merchant, reason: 'cart' | 'visit'): (CartLeads & VisitLeads)[] {
  return goodsOf(world, store).flatMap((product) => {
    const leads = leadsOf(world, store, reason, product.product_id)
    const list = leads.slice(0, FIRST).map((lead) => leadRecord(world, lead))
    const count = leads.length
    const { image } = product
    const own = { ...pick(product, 'product_id', 'store_name'), image, thumb_image: image, days: DAYS }
    return count ? [{ ...own, count, total: count, list, visit_list: list }] : []
  })
}

export const isRecent = (world: World, { time }: Lead) => world.now() - time < WEEK

/** Asks people to talk; those who have answered already are not asked again. */
export function invite(leads: Lead[], uid?: number) {
  for (const lead of leads) if (lead.status === 0 && (uid === undefined || lead.uid === uid)) lead.status = 1
}

const WANTED = [
  '求购螺杆料筒 直径 45 双金属 3 套，本周内要货',
  '想买 120 吨伺服注塑机一台，做瓶盖用',
  '长期采购 PP 拉丝料，每月 20 吨，可带款提货',
  '找注塑机行程开关，50 只，要当天能发的',
  '冷水机 5 匹两台，旧机可以抵一部分吗',
  '求购周转箱 600×400×280 蓝色 500 只',
  '粉碎机配刀一副，400 型，材质 SKD11',
  '热流道温控箱 12 路，修或买新的都行',
  '深沟球轴承 6206 两百只，报含税价',
]

/** What buyers look for just now. */
export const intentionsOf = ({ people }: World): Intention[] =>
  Array.from({ length: 24 }, (_, place) => {
    const { avatar, phone } = people.get(OTHERS.first + ((place * 5) % OTHERS.count))!.user
    return { avatar, phone, content: WANTED[place % WANTED.length]! }
  })
