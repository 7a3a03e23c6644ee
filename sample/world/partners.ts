/*
 * Makes up past membership sales for a fixed set of partners and ranks partners by what such sales
 * earned them. createMemberSales also marks each seller as a partner, and partnerRanking lists
 * only people with that mark, taking its figures from world.promotion.sales. Amounts are added up
 * in cents and turned into text for the reply.
 */
import type { PartnerOffer, PartnerRanking } from '../../src/api/records/partner'
import { bannerPicture } from '../pictures'
import type { World } from '.'
import type { Sale } from './commission'
import { sum, toCents, toText } from './money'
import type { Person } from './people'
import { FRIEND_REWARD, SHARES } from './promises'
import { DAY, HOUR } from './time'

// Partners earn by the memberships that are sold through them, and a little by those of the partners they recruit.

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

/**
 * Everyone in SOLD must already be in people, or this throws.
 */
export function createMemberSales(people: Map<number, Person>, now: number) {
  return Object.entries(SOLD).flatMap(([uid, count]) => {
    const seller = Number(uid)
    people.get(seller)!.user.is_msvip_spread = 1
    // Squaring crowds the sales towards the present, newest first: seller 28 with two sales gets
    // them 1 and 76 days ago, as 1 + 300 × 0.5² is 76.
    return Array.from({ length: count }, (_, place): Sale => {
      // They have sold more and more.
      const time = now - (1 + 300 * (place / count) ** 2) * DAY - ((seller * 5) % 20) * HOUR
      return {
        kind: 'membership',
        name: PLAN.name,
        buyer: 0,
        paid: time,
        received: time,
        price: PLAN.price,
        earned: [{ uid: seller, level: 1, cents: PLAN.price * SHARES.membership[0]! }],
      }
    })
  })
}

export function partnerRanking(world: World, person?: Person): PartnerRanking {
  const sold = world.promotion.sales.filter(({ kind }) => kind === 'membership').flatMap(({ earned }) => earned)
  const rows = [...world.people.values()]
    .filter(({ user }) => user.is_msvip_spread === 1)
    .map(({ user }) => {
      // Level 1 is the seller's own share; earnings at other levels count neither here nor in the
      // sum.
      const own = sold.filter(({ uid, level }) => uid === user.uid && level === 1)
      const price = toText(sum(own, ({ cents }) => cents))
      return { account: user.phone, avatar: user.avatar, msvip_brokerage_num: own.length, msvip_brokerage_price: price }
    })
    .sort((a, b) => toCents(b.msvip_brokerage_price) - toCents(a.msvip_brokerage_price))
  // Partners without sales are left out of the list and its count, but still find their own row in
  // my. It is null for somebody who isn't a partner.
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
  reward_money: FRIEND_REWARD,
}
