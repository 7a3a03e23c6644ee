import type {
  CommissionBill,
  CommissionLevel,
  CommissionSummary,
  LevelState,
  PromoterRanking,
  ReferredUser,
  SpreadOrder,
} from '../../src/api/records/commission'
import type { Product } from '../../src/api/records/product'
import type { World } from '.'
import { sum, toCents, toText } from './money'
import { createMemberSales } from './partners'
import { nameOf, type Person } from './people'
import type { Gains } from './placing'
import { SHARES } from './promises'
import { pick } from './rows'
import { DAY, HOUR, midnight, MINUTE, timeOf, timeText } from './time'

// Whoever brings others to the app earns by what they buy, and a little by what those buy whom they bring in turn.

/** Who has brought whom. */
const BROUGHT: Record<number, number[]> = { 1: [4, 5, 6, 7, 8, 9], 5: [10, 11], 7: [12], 2: [13, 14, 15], 13: [16, 17] }
/** What was bought before the orders that are kept: by whom, how many days ago, and how many pieces. */
const EARLIER: [buyer: number, days: number, product_id: number, pieces: number][] = [
  [4, 520, 20706, 1],
  [6, 431, 22401, 1],
  [5, 388, 21701, 500],
  [10, 372, 20701, 2],
  [13, 300, 22801, 1],
  [8, 260, 21201, 1],
  [14, 210, 21201, 2],
  [7, 198, 20706, 1],
  [12, 150, 22801, 1],
  [9, 120, 21701, 800],
  [16, 95, 20706, 1],
  [4, 88, 21201, 1],
  [11, 60, 20701, 1],
]
/** Goods may still come back for so long. */
const FROZEN = 15 * DAY

/** Something by which people earn. */
export interface Sale {
  kind: 'goods' | 'membership' | 'friend'
  /** The order's number, or what was bought. */
  name: string
  /** 0 for those who are no users of this world. */
  buyer: number
  /** Times in ms; goods that are on their way were received at 0. */
  paid: number
  received: number
  /** In cents, as all that is earned. */
  price: number
  earned: Gains['earned']
}
const TITLES = { goods: '推广订单佣金', membership: '企业会员佣金', friend: '邀请好友奖励' }

export function createPromotion(people: Map<number, Person>, products: Product[], now: number) {
  const since = new Map<number, number>()
  for (const [uid, brought] of Object.entries(BROUGHT)) {
    people.get(Number(uid))!.user.is_promoter = 1
    for (const other of brought) {
      people.get(other)!.spread_uid = Number(uid)
      since.set(other, now - (530 + other * 7) * DAY + other * HOUR)
    }
  }
  const earlier = EARLIER.map(([buyer, days, id, pieces], place): Sale => {
    const [sku] = products.find(({ product_id }) => product_id === id)!.new_sku
    const paid = midnight(now) - days * DAY + (9 + (place % 7)) * HOUR + place * 4 * MINUTE
    const commission = toCents(sku!.extension_one) * pieces
    const first = people.get(buyer)!.spread_uid
    const second = people.get(first)!.spread_uid
    return {
      kind: 'goods',
      name: `VT${timeText(paid).replace(/\D/g, '')}${101_900 + place}`,
      buyer,
      paid,
      received: paid + 4 * DAY,
      price: toCents(sku!.price) * pieces,
      earned: [
        { uid: first, level: 1, cents: commission },
        ...(second ? [{ uid: second, level: 2 as const, cents: Math.round(commission * SHARES.goods[1]!) }] : []),
      ],
    }
  })
  return {
    /** When people came whom others have brought. */
    since,
    /** What has brought commissions besides the orders that are kept. */
    sales: [...createMemberSales(people, now), ...earlier],
    /** The highest level that each promoter has reached; nobody falls back. */
    levels: new Map<number, number>(),
    /** Who has got red envelopes. */
    envelopes: [] as { uid: number; time: number; cents: number }[],
  }
}

/** All that has earned somebody a commission, the latest first. Returned goods earn nothing. */
function salesOf({ orders, promotion }: World): Sale[] {
  const kept = orders.map((order): Sale => {
    const earned = order.orderProduct.flatMap(({ product_num, gains }) =>
      gains.earned.map((own) => ({ ...own, cents: Math.round(own.cents * (product_num - gains.returned)) })),
    )
    return {
      kind: 'goods',
      name: order.order_sn,
      buyer: order.uid,
      paid: order.paid === 1 ? timeOf(order.pay_time) : 0,
      received: order.received,
      price: toCents(order.pay_price) - toCents(order.refund_price),
      earned,
    }
  })
  return [...kept, ...promotion.sales]
    .filter(({ earned }) => earned.some(({ cents }) => cents))
    .sort((a, b) => b.paid - a.paid)
}

export const isPromoter = ({ user }: Person) => user.is_promoter === 1 || user.is_msvip_spread === 1
export const isPartner = ({ user }: Person) => user.is_msvip_spread === 1

/** The least that is paid out; city partners need not wait for more. */
export const leastOf = (person: Person) => (isPartner(person) ? '1.00' : '100.00')

/** 1 for somebody whom the user has brought, 2 for somebody whom those have brought, otherwise 0. */
function levelOf({ people }: World, promoter: number, uid: number) {
  const by = people.get(uid)?.spread_uid
  if (!by) return 0
  if (by === promoter) return 1
  return people.get(by)?.spread_uid === promoter ? 2 : 0
}

/** What a user has earned by each sale. */
const earnedSales = ({ user }: Person, sales: Sale[]) =>
  sales.flatMap((sale) => {
    const own = sale.earned.filter(({ uid, cents }) => uid === user.uid && cents)
    return own.length ? [{ sale, level: own[0]!.level, cents: sum(own, ({ cents }) => cents) }] : []
  })

/** Orders that bring the user a commission: of the last year ("1"), older ones ("2"), or all. */
export function spreadOrders(world: World, person: Person, period = ''): SpreadOrder[] {
  const yearAgo = world.now() - 365 * DAY
  return earnedSales(person, salesOf(world))
    .filter(({ sale }) => sale.kind === 'goods' && (!period || sale.paid > yearAgo === (period === '1')))
    .map(({ sale, cents }) => {
      const { user } = world.people.get(sale.buyer)!
      return {
        order_sn: sale.name,
        pay_time: timeText(sale.paid),
        brokerage: toText(cents),
        user: { avatar: user.avatar, nickname: nameOf(user) },
      }
    })
}

interface Entry {
  title: string
  mark: string
  time: number
  cents: number
  level?: number
  /** The list that shows it besides the one of all: 2 and 3 the levels, 5 red envelopes. */
  kind: string
  /** From when on it may be withdrawn. */
  free: number
}

function entriesOf(world: World, person: Person, sales = salesOf(world)): Entry[] {
  const { uid } = person.user
  const { withdrawals, envelopes } = world.promotion
  return [
    ...earnedSales(person, sales)
      .filter(({ sale }) => sale.received)
      .map(({ sale: { kind, name, received }, level, cents }) => ({
        title: TITLES[kind],
        mark: kind === 'goods' ? `订单 ${name}` : name,
        time: received,
        cents,
        level,
        kind: String(level + 1),
        free: received + (kind === 'goods' ? FROZEN : 0),
      })),
    ...withdrawals
      .filter((asked) => asked.uid === uid && asked.status >= 0)
      .map(({ isRedEnvelope, extract_price, extract_sn, create_time }) => ({
        title: isRedEnvelope ? '红包提现' : '佣金提现',
        mark: `编号 ${extract_sn}`,
        time: timeOf(create_time),
        cents: -toCents(extract_price),
        kind: isRedEnvelope ? '5' : '',
        free: 0,
      })),
    ...envelopes
      .filter((envelope) => envelope.uid === uid)
      .map(({ time, cents }) => ({ title: '领取红包', mark: '', time, cents, kind: '5', free: 0 })),
  ].sort((a, b) => b.time - a.time)
}

export const commissionBills = (world: World, person: Person, kind = '') =>
  entriesOf(world, person)
    .filter((entry) => !kind || entry.kind === kind)
    .map(({ title, mark, time, cents, level, free }): CommissionBill => ({
      title,
      mark,
      level,
      create_time: timeText(time),
      number: toText(Math.abs(cents)),
      pm: cents < 0 ? 0 : 1,
      is_daozhang: free > world.now() ? 0 : 1,
    }))

const commissions = (world: World, person: Person, sales?: Sale[]) =>
  entriesOf(world, person, sales).filter(({ kind }) => kind !== '5')

/** Frees what has been frozen for long enough, and keeps what users' records tell about it. */
export function settleCommissions(world: World) {
  const now = world.now()
  const sales = salesOf(world)
  const promoted = world.products.filter(({ is_extension }) => is_extension === 1).length
  for (const person of world.people.values()) {
    if (!isPromoter(person)) continue
    const free = commissions(world, person, sales).filter((entry) => entry.free <= now)
    person.user.brokerage_price = toText(sum(free, ({ cents }) => cents))
    person.user.spread_products = promoted
  }
}

export function commissionSummary(world: World, person: Person): CommissionSummary {
  const earned = commissions(world, person).filter(({ cents }) => cents > 0)
  const paid = world.promotion.withdrawals.filter(({ uid, status }) => uid === person.user.uid && status === 1)
  return {
    ...pick(person.user, 'now_money', 'brokerage_price'),
    total_brokerage: toText(sum(earned, ({ cents }) => cents)),
    lock_brokerage: toText(sum(earned, ({ free, cents }) => (free > world.now() ? cents : 0))),
    user_extract_min: leastOf(person),
    total_extract: toText(sum(paid, ({ extract_price }) => toCents(extract_price))),
    spread_total: referredUsers(world, person).length,
  }
}

export function referredUsers(world: World, { user: { uid } }: Person, level = 0): ReferredUser[] {
  const sales = salesOf(world).filter(({ kind, earned }) => kind !== 'friend' && earned.some((own) => own.uid === uid))
  const people = [...world.people.values()]
  return people
    .filter(({ user }) => {
      const own = levelOf(world, uid, user.uid)
      return own && (!level || own === level)
    })
    .map(({ user }) => {
      const own = sales.filter(({ buyer }) => buyer === user.uid)
      return {
        uid: user.uid,
        avatar: user.avatar,
        nickname: nameOf(user),
        spread_time: timeText(world.promotion.since.get(user.uid) ?? world.now()),
        pay_price: toText(sum(own, ({ price }) => price)),
        pay_count: own.length,
        spread_count: people.filter(({ spread_uid }) => spread_uid === user.uid).length,
      }
    })
    .sort((a, b) => b.spread_time.localeCompare(a.spread_time))
}

/** Who has earned most in the last week or month. */
export function promoterRanking(world: World, person: Person, period = 'week'): PromoterRanking {
  const sales = salesOf(world)
  const from = world.now() - (period === 'month' ? 30 : 7) * DAY
  const ranked = [...world.people.values()]
    .map((promoter) => {
      const lately = commissions(world, promoter, sales).filter(({ cents, time }) => cents > 0 && time > from)
      return { user: promoter.user, cents: sum(lately, ({ cents }) => cents) }
    })
    .filter(({ cents }) => cents)
    .sort((a, b) => b.cents - a.cents)
  return {
    list: ranked.map(({ user, cents }) => ({
      uid: user.uid,
      avatar: user.avatar,
      nickname: nameOf(user),
      count: toText(cents),
    })),
    count: ranked.length,
    position: ranked.findIndex(({ user }) => user.uid === person.user.uid) + 1,
  }
}

/** What a level asks for: people brought, their orders, and what they spent, in yuan. */
const LEVELS: [name: string, first: number, second: number, people: number, orders: number, spent: number][] = [
  ['推广新手', 0, 0, 0, 0, 0],
  ['推广达人', 2, 1, 3, 5, 10_000],
  ['推广专家', 5, 2, 9, 30, 80_000],
  ['金牌推广', 8, 4, 30, 100, 300_000],
  ['推广大使', 12, 6, 100, 500, 1_000_000],
]
export const levels = LEVELS.map(([brokerage_name, extension_one, extension_two], place): CommissionLevel => ({
  brokerage_level: place + 1,
  brokerage_name,
  extension_one,
  extension_two,
}))

/** How far a promoter has come, and which level that is; what was reached once stays. */
function progressOf(world: World, person: Person) {
  const referred = referredUsers(world, person)
  const reached = [
    referred.length,
    sum(referred, ({ pay_count }) => pay_count),
    sum(referred, ({ pay_price }) => Number(pay_price)),
  ] as const
  const level = LEVELS.findLastIndex(([, , , ...asked]) => asked.every((figure, place) => reached[place]! >= figure))
  return { reached, own: Math.max(level, world.promotion.levels.get(person.user.uid) ?? 0) }
}

/** Lets a promoter keep the level that he has now, and gives it. */
export function keepLevel(world: World, person: Person) {
  const { own } = progressOf(world, person)
  world.promotion.levels.set(person.user.uid, own)
  return levels[own]!
}

export function levelState(world: World, person: Person): LevelState {
  if (!isPromoter(person)) return {}
  const { reached, own } = progressOf(world, person)
  const next = LEVELS[own + 1]
  const [, , , people = 0, orders = 0, spent = 0] = next ?? []
  return {
    brokerage: levels[own],
    // Whoever is about to reach the last one has no other in between.
    next_brokerage: levels[own + 2] ? levels[own + 1] : next && levels[own],
    down_brokerage: levels[own + 2] ?? levels[own + 1],
    brokerage_rate: next && {
      spread_user: { name: '推广人数', num: people, task: reached[0] },
      pay_num: { name: '推广订单', num: orders, task: reached[1] },
      spread_money: { name: '推广订单金额', num: spent, task: toText(toCents(reached[2])) },
    },
  }
}

export const RULES = `<p>等级按您推广的人数、订单数和订单金额评定，三项都达到即自动升级，升级后不会降级。</p>
<p>佣金上浮在商品原有佣金的基础上计算，例如商品佣金 100 元、上浮 5%，到账 105 元。</p>
<p>退款的订单不计入，已升级的等级不受影响。</p>`

/** Goods that make a promoter of whoever buys them; the first ones are recommended. */
export const GIFT_BAGS = [20701, 22101, 21701, 21201, 22801]
