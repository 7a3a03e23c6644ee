import type {
  CommissionBill,
  CommissionLevel,
  CommissionSummary,
  LevelState,
  PayoutAccount,
  PromoterRanking,
  ReferredUser,
  SpreadOrder,
  Withdrawal,
} from '../../src/api/records/commission'
import type { World } from '.'
import { sum, toCents, toText } from './money'
import { nameOf, type Person } from './people'
import { demand } from './refusal'
import { pick } from './rows'
import { DAY, HOUR, midnight, MINUTE, timeOf, timeText } from './time'
import { moveMoney } from './wallet'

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
const SECOND_LEVEL = 0.4
/** Goods may still come back for so long. */
const FROZEN = 15 * DAY
/** The least that is paid out; city partners need not wait for more. */
const leastOf = ({ user }: Person) => (user.is_msvip_spread === 1 ? '1.00' : '100.00')

export interface PayoutRequest extends PayoutAccount {
  extract_price: string | number
  /** 1: red-envelope money, not commission. */
  type?: number
}
interface KeptWithdrawal extends Withdrawal {
  uid: number
  isRedEnvelope: boolean
  account: PayoutAccount
}

const withdrawal = (
  uid: number,
  time: number,
  extract_price: string,
  extract_type: number,
  account: PayoutAccount,
  refusal?: string,
): KeptWithdrawal => ({
  uid,
  extract_price,
  extract_type,
  account,
  isRedEnvelope: false,
  fail_msg: refusal ?? '',
  status: refusal ? -1 : 1,
  extract_sn: `TX${String(time).slice(0, 10)}${uid}`,
  create_time: timeText(time),
})

export function createPromotion(people: Map<number, Person>, now: number) {
  const since = new Map<number, number>()
  for (const [uid, brought] of Object.entries(BROUGHT)) {
    people.get(Number(uid))!.user.is_promoter = 1
    for (const other of brought) {
      people.get(other)!.spread_uid = Number(uid)
      since.set(other, now - (530 + other * 7) * DAY + other * HOUR)
    }
  }
  const bank = { bank_name: '中国建设银行', bank_code: '6217001210088866123', bank_address: '上海闵行支行' }
  const wang = { ...bank, real_name: '王建国' }
  const li = { ...bank, real_name: '李梅', bank_name: '招商银行', bank_code: '6214830210066688' }
  return {
    /** When people came whom others have brought. */
    since,
    /** The latest first. */
    withdrawals: [
      withdrawal(1, now - 24 * DAY, '260.00', 0, wang),
      withdrawal(1, now - 25 * DAY, '260.00', 0, wang, '支行名称与开户行不一致，请核对后重新提交'),
      withdrawal(2, now - 32 * DAY, '2000.00', 0, li),
      withdrawal(1, now - 96 * DAY, '300.00', 2, { alipay_code: '13800000001' }),
      withdrawal(2, now - 140 * DAY, '1500.00', 0, li),
      withdrawal(1, now - 240 * DAY, '400.00', 1, {}),
    ],
  }
}

interface Sale {
  order_sn: string
  buyer: number
  /** Times in ms; goods that are on their way were received at 0. */
  paid: number
  received: number
  price: number
  commission: number
}

/** All that earns somebody a commission. */
function salesOf(world: World): Sale[] {
  const goods = (id: number) => world.products.find(({ product_id }) => product_id === id)
  const today = midnight(world.now())
  const earlier = EARLIER.map(([buyer, days, product_id, pieces], place): Sale => {
    const [sku] = goods(product_id)!.new_sku
    const paid = today - days * DAY + (9 + (place % 7)) * HOUR + place * 4 * MINUTE
    return {
      order_sn: `VT${timeText(paid).replace(/\D/g, '')}${101_900 + place}`,
      buyer,
      paid,
      received: paid + 4 * DAY,
      price: toCents(sku!.price) * pieces,
      commission: Math.round(toCents(sku!.extension_one) * pieces),
    }
  })
  const kept = world.orders
    .filter(({ paid, is_del, refund_price }) => paid === 1 && !is_del && !Number(refund_price))
    .map((order): Sale => ({
      order_sn: order.order_sn,
      buyer: order.uid,
      paid: timeOf(order.pay_time),
      received: order.received,
      price: toCents(order.pay_price),
      commission: sum(order.orderProduct, ({ product_id, product_sku, product_num }) => {
        const sku = goods(product_id)?.new_sku.find(({ unique }) => unique === product_sku)
        return toCents(sku?.extension_one) * product_num
      }),
    }))
  return [...kept, ...earlier].filter(({ commission }) => commission).sort((a, b) => b.paid - a.paid)
}

const isPromoter = ({ user }: Person) => user.is_promoter === 1 || user.is_msvip_spread === 1

/** 1 for somebody whom the user has brought, 2 for somebody whom those have brought, otherwise 0. */
function levelOf({ people }: World, promoter: number, uid: number) {
  const by = people.get(uid)?.spread_uid
  if (!by) return 0
  if (by === promoter) return 1
  return people.get(by)?.spread_uid === promoter ? 2 : 0
}

function earnedSales(world: World, person: Person) {
  if (!isPromoter(person)) return []
  return salesOf(world).flatMap((sale) => {
    const level = levelOf(world, person.user.uid, sale.buyer)
    const cents = Math.round(sale.commission * (level === 2 ? SECOND_LEVEL : 1))
    return level && cents ? [{ sale, level, cents }] : []
  })
}

/** Orders that bring the user a commission: of the last year ("1"), older ones ("2"), or all. */
export function spreadOrders(world: World, person: Person, period = ''): SpreadOrder[] {
  const yearAgo = world.now() - 365 * DAY
  return earnedSales(world, person)
    .filter(({ sale }) => !period || sale.paid > yearAgo === (period === '1'))
    .map(({ sale, cents }) => {
      const { user } = world.people.get(sale.buyer)!
      return {
        order_sn: sale.order_sn,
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

function entriesOf(world: World, person: Person): Entry[] {
  const { uid } = person.user
  const received = earnedSales(world, person).filter(({ sale }) => sale.received)
  const { redEnvelope } = world.settings
  return [
    ...received.map(({ sale, level, cents }) => ({
      title: '推广订单佣金',
      mark: `订单 ${sale.order_sn}`,
      time: sale.received,
      cents,
      level,
      kind: String(level + 1),
      free: sale.received + FROZEN,
    })),
    ...world.memberSales
      .filter(({ seller }) => seller === uid)
      .map(({ time, cents, level, plan }) => ({
        title: '企业会员佣金',
        mark: plan,
        time,
        cents,
        level,
        kind: String(level + 1),
        free: time,
      })),
    ...world.promotion.withdrawals
      .filter((asked) => asked.uid === uid && asked.status >= 0)
      .map(({ isRedEnvelope, extract_price, extract_sn, create_time }) => ({
        title: isRedEnvelope ? '红包提现' : '佣金提现',
        mark: `编号 ${extract_sn}`,
        time: timeOf(create_time),
        cents: -toCents(extract_price),
        kind: isRedEnvelope ? '5' : '',
        free: 0,
      })),
    ...(redEnvelope?.claimed.has(uid)
      ? [
          {
            title: '领取红包',
            mark: '',
            time: redEnvelope.start,
            cents: toCents(redEnvelope.amount),
            kind: '5',
            free: 0,
          },
        ]
      : []),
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

const commissions = (world: World, person: Person) => entriesOf(world, person).filter(({ kind }) => kind !== '5')

/** Frees what has been frozen for long enough, and keeps what users' records tell about it. */
export function settleCommissions(world: World) {
  const now = world.now()
  const promoted = world.products.filter(({ is_extension }) => is_extension === 1).length
  for (const person of world.people.values()) {
    const { since } = world.promotion
    if (person.spread_uid && !since.has(person.user.uid)) since.set(person.user.uid, now)
    if (!isPromoter(person)) continue
    const free = commissions(world, person).filter((entry) => entry.free <= now)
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
  const sales = salesOf(world)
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
  const from = world.now() - (period === 'month' ? 30 : 7) * DAY
  const ranked = [...world.people.values()]
    .map((promoter) => {
      const lately = commissions(world, promoter).filter(({ cents, time }) => cents > 0 && time > from)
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

export function levelState(world: World, person: Person): LevelState {
  if (!isPromoter(person)) return {}
  const referred = referredUsers(world, person)
  const reached = [
    referred.length,
    sum(referred, ({ pay_count }) => pay_count),
    sum(referred, ({ pay_price }) => Number(pay_price)),
  ] as const
  const own = LEVELS.findLastIndex(([, , , ...asked]) => asked.every((figure, place) => reached[place]! >= figure))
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

export const banks =
  '中国工商银行 中国农业银行 中国银行 中国建设银行 交通银行 招商银行 中国邮政储蓄银行 浦发银行 宁波银行'
    .split(' ')
    .map((name) => ({ name }))

/** How requests name the ways to be paid, and how the list does. */
const WAYS: Record<string, number> = { '0': 0, '2': 2, '3': 1 }

export function withdraw(world: World, person: Person, request: PayoutRequest) {
  const { user } = person
  const { extract_price, extract_type, type, ...account } = request
  const way = WAYS[String(extract_type)]
  const cents = toCents(extract_price)
  const isRedEnvelope = Number(type) === 1
  demand(way !== undefined, '请选择提现方式')
  demand(cents >= toCents(leastOf(person)), `最低提现金额${leastOf(person)}元`)
  demand(cents <= toCents(isRedEnvelope ? user.hongbao : user.brokerage_price), '可提现金额不足')
  if (way === 0) {
    demand(account.real_name && account.bank_code && account.bank_address, '请填写银行卡信息')
    demand(account.bank_name, '请选择收款银行')
  } else demand(account.extract_pic, '请上传收款码')
  if (isRedEnvelope) {
    moveMoney(world, person, -cents, 0, '红包提现')
    user.hongbao = toText(toCents(user.hongbao) - cents)
  }
  world.promotion.withdrawals.unshift({
    ...withdrawal(user.uid, world.now(), toText(cents), way, account),
    isRedEnvelope,
    status: 0,
  })
  settleCommissions(world)
}

export const withdrawalsOf = (world: World, { user }: Person): Withdrawal[] =>
  world.promotion.withdrawals
    .filter(({ uid }) => uid === user.uid)
    .map(({ uid: _uid, isRedEnvelope: _isRedEnvelope, account: _account, ...shown }) => shown)

export function lastAccount({ promotion }: World, { user }: Person): PayoutAccount {
  const last = promotion.withdrawals.find(({ uid }) => uid === user.uid)
  return last ? { ...last.account, extract_type: last.extract_type } : {}
}

/** Goods that make a promoter of whoever buys them; the first ones are recommended. */
export const GIFT_BAGS = [20701, 22101, 21701, 21201, 22801]

export function grantRights(person: Person, product_id: number) {
  if (GIFT_BAGS.includes(product_id)) person.user.is_promoter = 1
}
