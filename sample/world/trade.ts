/*
 * Fills one store with past orders in different states, from those long over to refunds half way
 * through. Each sale goes through `next`, whose counter picks the buyer, the address and, unless
 * given, the goods; claimBack gets the same function and so carries the count on. Times are days
 * before now, so within one order they must fall from step to step.
 */
import type { AddressDetail } from '../../src/api/records/address'
import { parcelPicture, receiptPicture } from '../pictures'
import type { World } from '.'
import { addresses } from './belongings'
import type { Goods, Past } from './history'
import type { PayType } from './payments'
import type { Person } from './people'
import type { PlacedOrder } from './placing'
import { agreeToRefund, completeRefund, refuseRefund, sendBack } from './refunds'

const NAMES = '陈立群 周国平 沈亚琴 李志刚 王海燕 徐建国 林小军 何美玲 蔡永强 张晓东 刘敏 吴卫国 孙丽萍 郭志远'.split(
  ' ',
)
const PLACES = ['工业园区 3 幢', '镇中路 66 号', '模具城 A 区 12 号', '创业路 188 号 2 号厂房', '物流园北门 8 号库']
/**
 * Buyers are the people numbered from 4 to 17, one for each of the 14 names; world.people must
 * hold them all before sellOften runs.
 */
const FIRST = 4

const GOODS: Goods[][] = [
  [[20801, '40,氮化钢', 2]],
  [[20803, '6205', 3]],
  [[20802, '', 10]],
  [
    [20801, '45,粉末高速钢', 1],
    [20802, '', 4],
  ],
  [[20803, '6206', 6]],
  [[20801, '35,氮化钢', 4]],
]
const WAYS: PayType[] = ['weixin', 'alipay', 'weixin']

/** How many days ago somebody bought what is over by now: often lately, and less in the week before. */
const DONE = [44, 41, 37, 34, 33, 30, 29, 27, 26, 24, 23, 21, 20, 19, 18, 16, 12]
const RECEIVED = [11, 9, 7]
const SHIPPED = [5, 4, 3]
/** Fractions of a day before now. */
const WAITING = [2.1, 2, 1.8, 1.6, 1.2, 1.1, 1, 0.42, 0.3, 0.2, 0.1, 0.04]

/** Gives the store whose owner can be signed in the business of six weeks, with work to do at every step. */
export function sellOften(world: World, pastOf: (person: Person) => Past) {
  let count = 0
  // The default goods are chosen from the count before it is raised, in a cycle of six.
  function next(days: number, type?: PayType, goods = GOODS[count % GOODS.length]!): [Past, PlacedOrder] {
    const person = world.people.get(FIRST + (count % NAMES.length))!
    const [home, other] = addresses[1] as [AddressDetail, AddressDetail]
    // Replaces the buyer's whole address list. Order 15 comes back to person 4, who then has
    // address 114 instead of 100.
    person.addresses = [
      {
        ...(count % 2 ? home : other),
        address_id: 100 + count,
        real_name: NAMES[count % NAMES.length]!,
        phone: person.user.phone,
        detail: PLACES[count % PLACES.length]!,
      },
    ]
    count += 1
    const past = pastOf(person)
    return [past, past.buy(days, goods, type)]
  }
  // Reads the count before `next` raises it, so every third order is paid by alipay, beginning
  // with the second.
  const sell = (days: number) => next(days, WAYS[count % WAYS.length])

  for (const days of DONE) {
    const [past, order] = sell(days)
    past.deliver(days - 1, order)
    // Nobody has said anything about it, and so it ended by itself.
    order.status = 3
  }
  for (const days of RECEIVED) {
    const [past, order] = sell(days)
    past.deliver(days - 1, order)
  }
  for (const days of SHIPPED) {
    const [past, order] = sell(days)
    past.ship(days - 1, order)
  }
  // Bought and then left alone: nothing is shipped or delivered.
  for (const days of WAITING) sell(days)
  for (const days of [0.5, 0.12, 0.01]) next(days)

  next(0.6, 'duigong', [[20801, '50,粉末高速钢', 20]])
  const [, transfer] = next(0.2, 'duigong', [[20803, '6204', 40]])
  // Two pictures in one text, separated by a comma.
  transfer.duigong_pingzheng = [receiptPicture, receiptPicture].join()

  claimBack(next)
}

/** Refunds at every step. */
function claimBack(next: (days: number, type?: PayType, goods?: Goods[]) => [Past, PlacedOrder]) {
  const parcel = { delivery_type: '飞驼速运', delivery_id: 'FT3391008816' }
  const proof = { mark: '收到的尺寸和下单的不一样，包装没有动过。', pics: [parcelPicture] }
  // Delivered a day after the purchase and claimed back three days later: 13 gives delivery 12
  // days ago and a claim 9 days ago. Below 4 the claim would lie in the future.
  const returned = (days: number, goods: Goods[]) => {
    const [past, order] = next(days, 'weixin', goods)
    past.deliver(days - 1, order)
    return [past, past.refund(days - 4, order, 1, '与描述不符', proof)] as const
  }

  // Claimed back before anything was shipped, so there is no proof and no delivery step.
  const [early, unsent] = next(0.9, 'weixin', [[20801, '40,粉末高速钢', 3]])
  early.refund(0.4, unsent, 1, '信息填错了，重新拍')
  returned(5, [[20803, '6206', 2]])

  const [waiting, agreed] = returned(7, [[20801, '30,氮化钢', 2]])
  agreeToRefund(waiting.ago(2), agreed)

  const [coming, sent] = returned(8, [[20802, '', 5]])
  agreeToRefund(coming.ago(3), sent)
  sendBack(coming.ago(2), sent, parcel)

  // The full course: claimed 9 days ago, agreed 8, sent back 7 and completed 5 days ago. The cases
  // above stop at earlier steps.
  const [ended, paid] = returned(13, [[20803, '6205', 2]])
  agreeToRefund(ended.ago(8), paid)
  sendBack(ended.ago(7), paid, parcel)
  completeRefund(ended.ago(5), paid)

  const [over, refused] = returned(10, [[20801, '50,氮化钢', 1]])
  refuseRefund(over.ago(5), refused, '配件已装机使用，影响二次销售，不支持退货。')
}
