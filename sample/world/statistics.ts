/*
 * Works out a store's sales and visitors for periods and single days. Sales come from the world's
 * paid orders, reckoned in cents and turned into text last. Visitors and callers are the app's
 * real users plus a made-up crowd, drawn from dice seeded by store and day, so that asking again
 * about a past day gives the same crowd. Charts, lists and totals build on the same daily
 * functions, and days yet to come are left out of them.
 */
import type { Merchant } from '../../src/api/records/company'
import type { DaySales, PeopleFigure, PeriodFigure, StoreFigures, StoreStatistics } from '../../src/api/records/figures'
import { dice } from '../pictures/svg'
import type { World } from '.'
import { isOwnersWork } from './applications'
import { visitsTo } from './leads'
import { sum, toCents, toText } from './money'
import { pick } from './rows'
import { countSales } from './sales'
import { dateText, DAY, midnight, timeOf, weekday } from './time'

/** Both ends belong to it; in ms. */
export interface Period {
  start: number
  stop: number
}

const dayAfter = (time: number) => time + DAY
/**
 * Keeps year and month of the date text and puts day 01 behind them.
 */
const firstOfMonth = (time: number) => timeOf(`${dateText(time).slice(0, 7)}-01`)

/** The beginnings of its days, up to now. */
function daysOf({ start, stop }: Period, now: number) {
  const days: number[] = []
  // Starts at midnight even when the period begins later that day. A period that lies wholly in
  // days to come gives no days.
  for (let day = midnight(start); day <= Math.min(stop, now); day = dayAfter(day)) days.push(day)
  return days
}
/**
 * Stops 1 ms before the next midnight, because both ends of a period count; otherwise a payment at
 * midnight would fall into two days.
 */
const dayOf = (start: number): Period => ({ start, stop: dayAfter(start) - 1 })

/** What was sold for good: orders that the buyer has got all his money back for don't count. */
function paidIn({ orders }: World, { mer_id }: Merchant, { start, stop }: Period) {
  const paid = orders.filter((order) => {
    // Only `paid` of 1 counts, so orders at 0 or 2 are left out whatever their status.
    if (order.mer_id !== mer_id || order.paid !== 1 || order.status < 0) return false
    const time = timeOf(order.pay_time)
    return time >= start && time <= stop
  })
  // An order refunded in part still counts as one, with what remains: 100.00 paid and 30.00 given
  // back make 7000 cents.
  return {
    count: paid.length,
    cents: sum(paid, ({ pay_price, refund_price }) => toCents(pay_price) - toCents(refund_price)),
  }
}

export type Crowd = 'visitors' | 'callers'
/** A store's visitors of all time, by those of a usual day; and of how many visitors one calls. */
const USUAL = 320
const CALLS = 19
/**
 * Share of a weekday's crowd that comes on a Saturday or Sunday.
 */
const WEEKEND = 0.45

/** How many people came on a day, or called: the usual ones, of whom some are still to come today, and users of this app. */
function crowdOn(world: World, day: number, store: Merchant, kind: Crowd) {
  const { mer_id, visit_num } = store
  const now = world.now()
  const known =
    kind === 'visitors' ? visitsTo(world, mer_id) : world.storeCalls.filter((call) => call.mer_id === mer_id)
  const { start, stop } = dayOf(day)
  // A user who comes several times on a day counts once.
  const users = new Set(known.filter(({ time }) => time >= start && time <= stop).map(({ uid }) => uid)).size
  if (isOwnersWork(store)) return users
  // The seed depends on store and day alone. Visitors use the first draw and callers also the
  // second, so both kinds start from the same number of visitors; changing the order of draws
  // changes past figures.
  const random = dice(mer_id * 7 + Math.round(day / DAY))
  const isWeekend = [0, 6].includes(weekday(day))
  // With `visit_num` 32000 a usual day has 100. A draw of 0.5 leaves it at 100, and a weekend
  // makes it 45.
  const visitors = (visit_num / USUAL) * (0.7 + random() * 0.6) * (isWeekend ? WEEKEND : 1)
  const all = kind === 'visitors' ? visitors : (visitors / CALLS) * (0.6 + random())
  // Today's crowd grows with the hours: of 100 expected, 50 have come by noon. Past days are
  // capped at the full number.
  return users + Math.round(all * Math.min((now - day) / DAY, 1))
}
const crowdIn = (world: World, store: Merchant, kind: Crowd, period: Period) =>
  sum(daysOf(period, world.now()), (day) => crowdOn(world, day, store, kind))

const label = (day: number) => dateText(day).slice(5)

/**
 * The chart keeps days without anyone, while the list drops them and puts the latest first.
 * `num_sum` adds up days, so a user who came on two days counts twice.
 */
export function peopleFigure(world: World, store: Merchant, kind: Crowd, period: Period): PeopleFigure {
  const days = daysOf(period, world.now())
  const num = days.map((day) => crowdOn(world, day, store, kind))
  const rows = days.map((day, place) => ({ time: dateText(day), num: num[place]! }))
  return {
    chart: { time: days.map(label), num, num_sum: sum(num, Number) },
    list: rows.filter(({ num }) => num).reverse(),
  }
}

/** The turnover or the number of orders, against as much time before. */
export function salesFigure(world: World, store: Merchant, isTurnover: boolean, period: Period): PeriodFigure {
  const { start, stop } = period
  const figureOf = (period: Period) => paidIn(world, store, period)[isTurnover ? 'cents' : 'count']
  const text = (figure: number) => (isTurnover ? toText(figure) : figure)
  const figure = figureOf(period)
  // Just as long as the period and ending 1 ms before it: 1000 to 1999 is held against 0 to 999.
  const before = figureOf({ start: start - (stop - start) - 1, stop: start - 1 })
  const growth = Math.abs(figure - before)
  const days = daysOf(period, world.now())
  // The growth has no sign; `increase_time_status` tells the direction, with 1 also for no change.
  // From 80 to 100 the rate is "25.0"; after a period with nothing it is 100, or 0 if there is
  // still nothing.
  return {
    time: text(figure),
    growth_rate: before ? ((growth * 100) / before).toFixed(1) : figure ? 100 : 0,
    increase_time: text(growth),
    increase_time_status: figure >= before ? 1 : 2,
    chart2: { time: days.map(label), num: days.map((day) => text(figureOf(dayOf(day)))) },
  }
}

/** The days on which something was sold, the latest first. */
export const salesByDay = (world: World, store: Merchant, period: Period): DaySales[] =>
  daysOf(period, world.now())
    .map((day) => ({ day, ...paidIn(world, store, dayOf(day)) }))
    .filter(({ count }) => count)
    .map(({ day, count, cents }) => ({ day: dateText(day), total: count, pay_price: toText(cents) }))
    .reverse()

export function storeStatistics(world: World, store: Merchant): StoreStatistics {
  const now = world.now()
  const today = midnight(now)
  const turnover = (period: Period) => {
    const { count, cents } = paidIn(world, store, period)
    return { payPrice: toText(cents), orderNum: count }
  }
  // `today - 1` lies in the day before, whose midnight begins yesterday. The month runs from its
  // first day to now, not to its end.
  return {
    order: countSales(world, store.mer_id),
    data: {
      today: turnover(dayOf(today)),
      yesterday: turnover(dayOf(midnight(today - 1))),
      month: turnover({ start: firstOfMonth(now), stop: now }),
    },
  }
}

/**
 * The thirty days include today, hence 29 days back from its midnight. Visitors are added up day
 * by day, but payments are summed over the period at once.
 */
export function storeFigures(world: World, store: Merchant): StoreFigures {
  const today = midnight(world.now())
  const figures = (period: Period) => {
    const { count, cents } = paidIn(world, store, period)
    return {
      visitUser: crowdIn(world, store, 'visitors', period),
      phone_num: crowdIn(world, store, 'callers', period),
      payOrderNum: count,
      payOrderPrice: toText(cents),
    }
  }
  return {
    lately30: figures({ start: today - 29 * DAY, stop: world.now() }),
    yesterday: figures(dayOf(midnight(today - 1))),
    order_data: pick(countSales(world, store.mer_id), 'unpaid', 'unshipped', 'unevaluate', 'refunding'),
  }
}
