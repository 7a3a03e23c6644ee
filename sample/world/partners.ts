import type { PartnerOffer, PartnerRanking } from '../../src/api/records/partner'
import { bannerPicture } from '../pictures'
import type { World } from '.'
import { sum, toCents, toText } from './money'
import type { Person } from './people'
import { DAY, HOUR } from './time'

// Partners earn by the memberships that are sold through them, and a little by those of the partners they recruit.

interface MemberSale {
  seller: number
  level: 1 | 2
  /** What it has brought, in cents. */
  cents: number
  time: number
  plan: string
}

const SHARES = { 1: 0.3, 2: 0.1 }

/** How many memberships partners have sold so far. */
const SOLD: Record<number, number> = {
  18: 31,
  19: 27,
  20: 22,
  21: 17,
  22: 15,
  23: 12,
  2: 9,
  24: 8,
  25: 7,
  26: 5,
  27: 3,
  28: 2,
}
const PLAN = { name: '专业版会员', price: 1689_00 }

export function createMemberSales(people: Map<number, Person>, now: number) {
  const sales = Object.entries(SOLD).flatMap(([uid, count]) => {
    const seller = Number(uid)
    people.get(seller)!.user.is_msvip_spread = 1
    return Array.from({ length: count }, (_, place): MemberSale => ({
      seller,
      level: 1,
      cents: PLAN.price * SHARES[1],
      plan: PLAN.name,
      // They have sold more and more.
      time: now - (1 + 300 * (place / count) ** 2) * DAY - ((seller * 5) % 20) * HOUR,
    }))
  })
  return sales.sort((a, b) => b.time - a.time)
}

/** Somebody has paid for a membership: the partner who brought him gets his share, and who recruited that one. */
export function rewardPartners(world: World, buyer: Person, cents: number, plan: string) {
  let person = buyer
  for (const level of [1, 2] as const) {
    const next = world.people.get(person.spread_uid)
    if (next?.user.is_msvip_spread !== 1) return
    const own = Math.round(cents * SHARES[level])
    world.memberSales.unshift({ seller: next.user.uid, level, cents: own, time: world.now(), plan })
    person = next
  }
}

export function partnerRanking(world: World, person?: Person): PartnerRanking {
  const rows = [...world.people.values()]
    .filter(({ user }) => user.is_msvip_spread === 1)
    .map(({ user }) => {
      const own = world.memberSales.filter(({ seller, level }) => seller === user.uid && level === 1)
      const price = toText(sum(own, ({ cents }) => cents))
      return { account: user.phone, avatar: user.avatar, msvip_brokerage_num: own.length, msvip_brokerage_price: price }
    })
    .sort((a, b) => toCents(b.msvip_brokerage_price) - toCents(a.msvip_brokerage_price))
  const list = rows.filter(({ msvip_brokerage_num }) => msvip_brokerage_num)
  return { list, count: list.length, my: rows.find(({ account }) => account === person?.user.phone) ?? null }
}

export const partnerOffer: PartnerOffer = {
  images: [
    bannerPicture(8, '招募城市合伙人', '卖一单会员 返三成佣金'),
    bannerPicture(12, '分享就有佣金', '佣金即时到账 随时提现'),
  ],
  content: [1, 2, 3, 4].map((number) => `/uploads/def/miniProgram/partner-${number}.png`),
  button_desc: '立即申请 免费成为合伙人',
  reward_money: '5',
}
