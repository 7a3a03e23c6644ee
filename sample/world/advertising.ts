/*
 * Prices ad slots, tells which days of a position are free, and makes up audience figures. The
 * offers become adSlots while the module loads, and the id of a position carries its slot, so that
 * prices, calendars and order records can all start from that one number. The calendar gets its
 * bookings and the current time from the caller; nothing here keeps them.
 */
import type { AdAudience, AdDay, AdOrder, AdSlot } from '../../src/api/records/advertising'
import { slotPicture } from '../pictures'
import { dice } from '../pictures/svg'
import { sum } from './money'
import { dateText, DAY, midnight, timeText, weekday } from './time'

interface Offer {
  name: string
  remark: string
  /** In yuan a week, for the first position; each further one costs less. */
  week: number
  positions: string[]
  /** How many see it on an ordinary day. */
  seen: number
}

const offers: Offer[] = [
  {
    name: '首页轮播广告位',
    week: 3800,
    seen: 26_400,
    remark: '打开 APP 第一眼看到的位置，适合新品上市和品牌推广。',
    positions: ['第一帧', '第二帧', '第三帧', '第四帧'],
  },
  {
    name: '首页推荐商品位',
    week: 1680,
    seen: 18_900,
    remark: '出现在首页商品流中，样式与商品一致，点击直达商品页。',
    positions: ['第 2 位', '第 6 位', '第 12 位'],
  },
  {
    name: '商城轮播广告位',
    week: 2600,
    seen: 15_700,
    remark: '面向正在挑选商品的买家，转化高。',
    positions: ['第一帧', '第二帧', '第三帧'],
  },
  {
    name: '求购大厅横幅',
    week: 980.5,
    seen: 6800,
    remark: '供应商每天都来的地方，适合设备服务和会员招募。',
    positions: ['通栏横幅'],
  },
  {
    name: '企业库推荐位',
    week: 1280,
    seen: 8200,
    remark: '排在企业列表之前，带“推荐”标识，点击进入企业主页。',
    positions: ['推荐一', '推荐二', '推荐三', '推荐四', '推荐五'],
  },
]

const POSITIONS_FROM = 100
const yuan = (amount: number) => amount.toFixed(2)
/**
 * Each further place takes a tenth of the first one's price off, rounded to 0.1 yuan: 3800 at
 * place 1 gives 3420.
 */
const weekly = ({ week }: Offer, place: number) => Math.round(week * (1 - place * 0.1) * 10) / 10

export const adSlots = offers.map((offer, place): AdSlot => ({
  ggw_id: place + 1,
  image: slotPicture(place + 1),
  name: offer.name,
  remark: offer.remark,
  price: yuan(offer.week),
  sku_data: offer.positions.map((name, at) => ({
    ggw_id: (place + 1) * POSITIONS_FROM + at + 1,
    name,
    image: '',
    value: yuan(weekly(offer, at)),
  })),
}))

/**
 * The division drops the position's part: 202 / 100 gives 2, hence index 1. An unknown slot gives
 * undefined.
 */
export const slotOf = (position: number) => adSlots[Math.floor(position / POSITIONS_FROM) - 1]
export const positionOf = (id: number) => slotOf(id)?.sku_data.find(({ ggw_id }) => ggw_id === id)

/** Days of a position that somebody has paid for. */
interface Booking {
  uid: number
  ggw_id: number
  start_date: string
  end_date: string
  paid: number
}

export const createBookings = (now: number): Booking[] => {
  const day = (ahead: number) => dateText(now + ahead * DAY)
  return [
    { uid: 2, ggw_id: 401, start_date: day(-4), end_date: day(9), paid: now - 6 * DAY },
    { uid: 2, ggw_id: 503, start_date: day(-6), end_date: day(0), paid: now - 8 * DAY },
    { uid: 2, ggw_id: 202, start_date: day(-47), end_date: day(-41), paid: now - 50 * DAY },
  ]
}

/**
 * The booked id must exist in the tariff, as both lookups are asserted rather than checked.
 */
export function orderRecord({ ggw_id, start_date, end_date, paid }: Booking): AdOrder {
  const { name, image } = slotOf(ggw_id)!
  const order_info = { start_date, end_date, gg_name: positionOf(ggw_id)!.name }
  return { image, title: name, pay_time: timeText(paid), order_info }
}

const AHEAD = 220

const isWeekend = (time: number) => [0, 6].includes(weekday(time))

/** What a position costs on a day, in yuan. Weekends cost less, and a whole week what the tariff says. */
function priceOn(position: number, time: number) {
  const week = Number(positionOf(position)!.value)
  // For 3420 a week, a workday costs 518 and a weekend day (3420 - 2590) / 2 = 415, so seven days
  // add up to 3420 exactly.
  const workday = Math.round(week / 6.6)
  return isWeekend(time) ? (week - 5 * workday) / 2 : workday
}

/** The days on which a position can be booked, and those that are gone. */
export function daysOf(position: number, bookings: Booking[], now: number): AdDay[] {
  const random = dice(position)
  // Both ends count as booked. Comparing text keeps the order of days only while dateText writes
  // the year first and pads with zeros.
  const isBooked = (date: string) =>
    bookings.some(({ ggw_id, start_date, end_date }) => ggw_id === position && start_date <= date && date <= end_date)
  let sold = 0
  let left = 3
  return Array.from({ length: AHEAD }, (_, ahead) => {
    // Others book several days at once, and leave some between.
    if (sold) sold -= 1
    else if (left) left -= 1
    else {
      // This day is already the first of those sold: with sold at 2, it and the next are taken.
      // The day on which sold falls to 0 is free without touching left, so a gap lasts left + 1
      // days.
      sold = 2 + Math.floor(random() * 5)
      left = 6 + Math.floor((random() * (20 + ahead)) / 2)
    }
    // Noon, so that a clock change of an hour cannot move the date.
    const time = midnight(now) + ahead * DAY + DAY / 2
    const date = dateText(time)
    const price = yuan(priceOn(position, time))
    return { date, price, is_sale: Number(sold > 0 || isBooked(date)), ...(isWeekend(time) ? { is_ext: 1 } : {}) }
  })
}

const MONTH = 30

/** How many people have seen a slot lately. */
export function audienceOf(slot: number, now: number): AdAudience {
  const { seen } = offers[slot - 1]!
  const random = dice(slot)
  const days = Array.from({ length: MONTH }, (_, place) => {
    // Runs from thirty days ago to yesterday; today is left out.
    const time = now - (MONTH - place) * DAY
    const rest = isWeekend(time) ? 0.62 : 1
    // A workday varies between 85 and 115 per cent of seen: 26400 gives about 22440 to 30360.
    const pv = Math.round(seen * rest * (0.85 + random() * 0.3))
    return { date: dateText(time).slice(5), pv, uv: Math.round(pv * (0.3 + random() * 0.06)) }
  })
  const [date, pv, uv] = [days.map(({ date }) => date), days.map(({ pv }) => pv), days.map(({ uv }) => uv)]
  return { date, pv, uv, pv_sum: sum(pv, Number), uv_sum: sum(uv, Number) }
}
