/*
 * Runs the daily sign-in with its streak rewards, and the lists in which sellers spend points to
 * raise their products. Sign-ins have no store of their own: they are the entries of
 * person.pointBills with one fixed title, and streaks, counts and months are worked out from them
 * anew. Raised points add up per product in world.raised, from which places, estimates and
 * averages are read. Points are spent or earned through movePoints, after the checks have passed.
 */
import type { OwnProduct, PointsList, RankedRow, SignInMonth, SignInRecord } from '../../src/api/records/points'
import type { Product } from '../../src/api/records/product'
import type { World } from '.'
import type { Person } from './people'
import { demand } from './refusal'
import { pick } from './rows'
import { DAY, dateText, HOUR, midnight } from './time'
import { movePoints } from './wallet'

/**
 * Both the title of the bill and the mark by which signIns finds it again; bills under another
 * title drop out of the streak.
 */
const SIGN_IN = '每日签到'
/** What the days of a streak bring; after the last it begins anew. */
const REWARDS = [5, 5, 10, 10, 15, 15, 50]

const signIns = ({ pointBills }: Person) => pointBills.filter(({ title }) => title === SIGN_IN)
/**
 * The day part of the time text; it must have the same form as dateText gives, or streakOf matches
 * nothing.
 */
const dayOf = ({ create_time }: { create_time: string }) => create_time.slice(0, 10)

/** How many days in a row the user has signed in, up to today or yesterday. */
function streakOf(world: World, person: Person) {
  // A set, so that two sign-ins on one day would count as one.
  const days = new Set(signIns(person).map(dayOf))
  // Noon, so that the change of the clocks moves nobody into another day.
  let day = midnight(world.now()) + 12 * HOUR
  const isSigned = days.has(dateText(day))
  // A streak that ended yesterday can still be continued today, so counting starts there. Signed
  // in yesterday and the day before but not yet today: isSigned is false and length is 2.
  if (!isSigned) day -= DAY
  let length = 0
  while (days.has(dateText(day - length * DAY))) length += 1
  return { isSigned, length }
}

export function signInState(world: World, person: Person) {
  const { isSigned, length } = streakOf(world, person)
  // Days done in the present round of seven: a streak of 9 gives 2. A streak of 7 gives 0, shown
  // as 7 while the user has signed in today and as 0 on the next day, when a new round is due.
  const reached = length % REWARDS.length
  return {
    userInfo: pick(person.user, 'avatar', 'integral'),
    title: REWARDS.map((sign_integral, place) => ({ value: { sign_day: `第${place + 1}天`, sign_integral } })),
    sign_num: isSigned && !reached ? REWARDS.length : reached,
    is_sign: Number(isSigned),
    count: signIns(person).length,
  }
}

export function signInToday(world: World, person: Person) {
  const { isSigned, length } = streakOf(world, person)
  demand(!isSigned, '今天已经签到过了')
  // Today isn't in length yet, so it is the index of today's reward: after 6 days it brings 50,
  // after 7 it is back at 5. The text of the bill goes on counting, to the eighth day.
  const integral = REWARDS[length % REWARDS.length]!
  movePoints(world, person, integral, SIGN_IN, `连续第${length + 1}天`)
  return { integral }
}

export const signInRecords = (person: Person): SignInRecord[] =>
  signIns(person).map((bill) => pick(bill, 'title', 'create_time', 'number'))

export function signInMonths(person: Person): SignInMonth[] {
  const records = signInRecords(person)
  // The set keeps the order of first appearance, so the months follow the order of the bills.
  const months = new Set(records.map(({ create_time }) => create_time.slice(0, 7)))
  return [...months].map((month) => ({
    month: `${month.replace('-', '年')}月`,
    list: records.filter(({ create_time }) => create_time.startsWith(month)),
  }))
}

/** Points by which sellers have raised their products, in each list of the shop. */
type Raised = Record<PointsList, Map<number, number>>

const STEP = 60
export function createRaised(products: Product[]): Raised {
  const goods = products.filter(({ product_type }) => product_type === 0)
  // Takes the goods at places 1, 1 + distance and so on. The second place counts within those
  // taken, so their points run 60, 480, 900, 1320, 360. The two fixed entries come last and
  // overwrite a product already taken.
  const every = (distance: number) =>
    new Map([
      ...goods
        .filter((_, place) => place % distance === 1)
        .map(({ product_id }, place) => [product_id, STEP * (1 + ((place * 7) % 23))] as const),
      [20801, STEP * distance * 4],
      [20803, STEP * distance],
    ])
  return { index_point: every(4), cate_point: every(6), search_point: every(5) }
}

const LISTS: PointsList[] = ['index_point', 'cate_point', 'search_point']
export const isPointsList = (name = ''): name is PointsList => LISTS.includes(name as PointsList)

/**
 * Without the test of user.mer_id, a user with no store would own the products whose mer_id is 0
 * too.
 */
const ownOf = ({ products }: World, { user }: Person) =>
  products.filter(({ mer_id, product_type }) => user.mer_id && mer_id === user.mer_id && product_type === 0)

export const ownProducts = (world: World, person: Person): OwnProduct[] =>
  ownOf(world, person).map((product) => pick(product, 'product_id', 'image', 'store_name', 'price'))

function ownProduct(world: World, person: Person, id: number) {
  const product = ownOf(world, person).find(({ product_id }) => product_id === id)
  demand(product, '商品不存在或已下架')
  return product
}

/**
 * Ties count against the product: with others holding 960 and 240, 240 points give place 3. The
 * product's own entry is left out, so an estimate doesn't compete with what it already holds.
 */
const placeAmong = (all: Map<number, number>, points: number, id: number) =>
  1 + [...all].filter(([other, held]) => other !== id && held >= points).length

/** The user's products in one list, the best first. */
export function rankingOf(world: World, person: Person, list: PointsList): RankedRow[] {
  const all = world.raised[list]
  return ownOf(world, person)
    .filter(({ product_id }) => all.has(product_id))
    .map((product) => {
      const zhishu = all.get(product.product_id)!
      return {
        ...pick(product, 'product_id', 'image', 'store_name'),
        zhishu,
        no: placeAmong(all, zhishu, product.product_id),
      }
    })
    .sort((a, b) => a.no - b.no)
}

const counts = ({ raised }: World) => LISTS.map((list) => [list, raised[list].size] as const)

export function estimateRank(world: World, person: Person, id: number, list: string, points: number) {
  ownProduct(world, person, id)
  // False for an unknown list or no points, and spreading false adds nothing; the answer then
  // holds just the sizes of the lists. Nothing is spent here.
  const all = isPointsList(list) && points > 0 && world.raised[list]
  return {
    ...(Object.fromEntries(counts(world)) as Record<PointsList, number>),
    ...(all && { yugu: placeAmong(all, (all.get(id) ?? 0) + points, id) }),
  }
}

export function raiseProduct(world: World, person: Person, id: number, list: string, points: number) {
  const product = ownProduct(world, person, id)
  demand(isPointsList(list), '请选择展示的位置')
  demand(Number.isInteger(points) && points > 0, '请填入积分的数量')
  demand(points <= person.user.integral, '积分不足，请先充值')
  movePoints(world, person, -points, '商品排位', product.store_name)
  const all = world.raised[list]
  // New points go on top of those already held, as estimateRank reckons too.
  all.set(id, (all.get(id) ?? 0) + points)
}

export function rankingReport({ raised }: World) {
  const average = (list: PointsList) => {
    // createRaised puts two fixed products into each list, so there is something to divide by. 960
    // and 240 give "600.0".
    const points = [...raised[list].values()]
    return (points.reduce((sum, own) => sum + own, 0) / points.length).toFixed(1)
  }
  return {
    index_count: raised.index_point.size,
    cate_count: raised.cate_point.size,
    search_count: raised.search_point.size,
    index_point_avg: average('index_point'),
    cate_point_avg: average('cate_point'),
    search_point_avg: average('search_point'),
  }
}

/** The days, counted back, on which the first users signed in. */
const SIGNED = {
  1: [1, 2, 9, 10, 11, 33, 34, 58],
  2: [1, 2, 3, 4, 5, 6, 7, 8, 20, 21, 37, 38, 39, 64, 65],
}

/** How the first users came by the points that they hold; those that nothing explains were bought. */
export function collectPoints(world: World, ago: (days: number) => World) {
  for (const [uid, days] of Object.entries(SIGNED)) {
    const person = world.people.get(Number(uid))!
    const { integral } = person.user
    // What the existing bills add up to; the balance starts from there, so that the sign-ins below
    // are not counted on top of it.
    const before = person.pointBills.reduce((sum, { pm, number }) => sum + (pm ? 1 : -1) * Number(number), 0)
    person.user.integral = before
    // The oldest day first, since each reward depends on the streak before it. For user 2 the days
    // 8 to 1 run through a whole round, up to 50, and end with 5 again.
    for (const day of [...days].reverse()) signInToday(ago(day), person)
    const rest = integral - person.user.integral
    // Dated before the earliest sign-in, 65 days back, though it is added last; hence the sorting
    // after it.
    movePoints(ago(70), person, rest, rest > 500 ? '积分充值' : '新用户礼包')
    person.pointBills.sort((a, b) => b.create_time.localeCompare(a.create_time))
  }
}
