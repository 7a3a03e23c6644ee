import type { World } from '.'
import { GIFT_BAGS, isPartner, isPromoter, keepLevel } from './commission'
import { newcomers, receiveCoupon } from './coupons'
import { soldGoods } from './merchantGoods'
import { sum, toCents, toText } from './money'
import { notify } from './notices'
import { nameOf, ownerOf, type Person } from './people'
import type { PlacedOrder, PlacedProduct } from './placing'
import { CENTS_A_POINT, FRIEND_REWARD, POINTS, SHARES, UNLOCKS } from './promises'
import type { KeptRefund } from './refunds'
import { DAY, dateText } from './time'
import { moveMoney, movePoints } from './wallet'

// What follows from what people do: who has brought whom, who earns by it, which points and coupons come, which figures
// move, and who learns of it. Whoever changes the world tells here what has happened.

/** For so long after the registration it counts as coming by somebody's link. */
const NEW = DAY

/** Somebody is here for the first time. */
export function register(world: World, phone: string) {
  const person = world.addUser(phone)
  for (const { coupon_id } of newcomers) receiveCoupon(world, person, coupon_id)
  return person
}

/** Somebody has followed a user's link. The first one stays, and two don't bring each other. */
export function bring(world: World, person: Person, uid: number) {
  const sharer = world.people.get(uid)
  if (!sharer || sharer === person || person.spread_uid || sharer.spread_uid === person.user.uid) return
  const now = world.now()
  person.spread_uid = uid
  world.promotion.since.set(person.user.uid, now)
  if (now > person.joined + NEW) return
  const name = nameOf(person.user)
  movePoints(world, sharer, POINTS.friend, '邀请好友', name)
  if (!isPartner(sharer)) return
  world.promotion.sales.push({
    kind: 'friend',
    name,
    buyer: person.user.uid,
    paid: now,
    received: now,
    price: 0,
    earned: [{ uid, level: 1, cents: toCents(FRIEND_REWARD) }],
  })
}

/** Who earns by what somebody buys: whose link has led to it, or else who has brought him, and then who brought that one. */
function earnersOf({ people }: World, buyer: Person, sharer: number, mayEarn: (person: Person) => boolean) {
  const earners: Person[] = []
  let next = people.get(sharer === buyer.user.uid ? 0 : sharer) ?? people.get(buyer.spread_uid)
  while (next && next !== buyer && earners.length < LEVELS.length && mayEarn(next)) {
    earners.push(next)
    next = people.get(next.spread_uid)
  }
  return earners
}
const LEVELS = [1, 2] as const
const RAISES = ['extension_one', 'extension_two'] as const

/** Somebody has looked at a product: he finds it again, and its store learns who may buy. */
export function productVisited(world: World, person: Person, product_id: number) {
  const product = world.products.find((product) => product.product_id === product_id)
  if (!product) return
  const { uid, mer_id } = person.user
  person.visited = [product_id, ...person.visited.filter((other) => other !== product_id)]
  product.browse += 1
  if (product.mer_id === mer_id) return
  world.merchants.find((store) => store.mer_id === product.mer_id)!.visit_num += 1
  const known = world.visits.find((visit) => visit.uid === uid && visit.product_id === product_id)
  if (known) known.time = world.now()
  else world.visits.push({ uid, product_id, time: world.now() })
}

/** The owner of a store learns of what is to be done there. */
function notifyStore(world: World, mer_id: number, title: string, content: string, page: string) {
  const owner = ownerOf(world, mer_id)
  if (owner) notify(world, owner.user.uid, title, content, `${page}&merId=${mer_id}`)
}

const pageOfOrder = ({ order_id }: PlacedOrder) => `/pagePro/orderdetail/index?order_id=${order_id}`

/** The money for an order has come. */
export function orderPaid(world: World, order: PlacedOrder) {
  const buyer = world.people.get(order.uid)!
  for (const { product_id, product_num, gains } of order.orderProduct) {
    const product = soldGoods(world, product_id)
    if (product) product.sales += product_num
    if (GIFT_BAGS.includes(product_id)) buyer.user.is_promoter = 1
    moveSaving(buyer, gains.saved * product_num)
    bring(world, buyer, gains.sharer)
    gains.earned = earnersOf(world, buyer, gains.sharer, isPromoter).map((earner, place) => {
      const raise = Number(keepLevel(world, earner)[RAISES[place]!])
      const cents = gains.bonus * SHARES.goods[place]! * (1 + raise / 100)
      return { uid: earner.user.uid, level: LEVELS[place]!, cents }
    })
  }
  const { order_id, mer_id, orderProduct, pay_price } = order
  const { store_name } = orderProduct[0]!.cart_info.product
  const content = `${nameOf(buyer.user)}购买了${store_name}，已付 ¥${pay_price}。`
  notifyStore(world, mer_id, '您有新订单', content, `/pageAdmin/orderDetail/index?id=${order_id}`)
}

const moveSaving = ({ user }: Person, cents: number) => {
  if (cents) user.svip_save_money = toText(toCents(user.svip_save_money) + cents)
}

/** The parcel is on its way. */
export function orderShipped(world: World, order: PlacedOrder) {
  const { uid, order_sn, delivery_name, delivery_id } = order
  const parcel = delivery_id ? `，${delivery_name} ${delivery_id}` : ''
  notify(world, uid, '订单已发货', `您的订单 ${order_sn} 已经发出${parcel}，请留意收货。`, pageOfOrder(order))
}

/** The goods have arrived: they bring points, and money back. */
export function orderReceived(world: World, order: PlacedOrder) {
  const [paid, back] = [toCents(order.pay_price), toCents(order.refund_price)]
  if (back) order.give_integral = Math.floor((order.give_integral * (paid - back)) / paid)
  const { uid, order_sn, give_integral } = order
  movePoints(world, world.people.get(uid)!, give_integral, '购物赠送', `订单 ${order_sn}`)
  const content = `订单 ${order_sn} 已完成收货，获得 ${give_integral} 积分。欢迎评价，让同行少走弯路。`
  notify(world, uid, '订单已签收', content, pageOfOrder(order))
  payBonus(world, order)
}

/** Pays what the pieces bring that stay with the buyer. Those that he wants to return wait until that is decided. */
export function payBonus(world: World, order: PlacedOrder) {
  if (!order.received) return
  const cents = sum(order.orderProduct, ({ order_product_id: id, product_num, gains }) => {
    const waiting = world.refunds.filter(
      ({ order_product_id, status }) => order_product_id === id && (status === 0 || status === 1 || status === 2),
    )
    const kept = product_num - gains.returned - sum(waiting, ({ refund_num }) => refund_num)
    const due = Math.max(kept - gains.rewarded, 0)
    gains.rewarded += due
    return due * gains.bonus
  })
  if (cents) moveMoney(world, world.people.get(order.uid)!, cents, 0, '收货返现', `订单 ${order.order_sn}`)
}

/** Some pieces are the seller's again, for so many cents: what they had brought goes back too. */
export function goodsReturned(world: World, order: PlacedOrder, line: PlacedProduct, pieces: number, cents: number) {
  const buyer = world.people.get(order.uid)!
  const { gains } = line
  // Who has reached a level by this sale stays there.
  for (const { uid } of gains.earned) keepLevel(world, world.people.get(uid)!)
  gains.returned += pieces
  moveSaving(buyer, -gains.saved * pieces)
  const points = order.received ? Math.floor(cents / CENTS_A_POINT) : 0
  movePoints(world, buyer, -Math.min(points, buyer.user.integral), '退货扣回', `订单 ${order.order_sn}`)
}

/** What each step of a refund says to whoever waits for it: the buyer, or the store. */
const REFUND_STEPS: Record<number, { isForStore?: true; title: string; say(refund: KeptRefund): string }> = {
  0: {
    isForStore: true,
    title: '新的退款申请',
    say: ({ refund_price }) => `买家申请退款 ¥${refund_price}，请及时处理。`,
  },
  1: { title: '卖家已同意退货', say: () => '请寄回商品并填写物流单号，卖家收到后退款。' },
  2: {
    isForStore: true,
    title: '买家已寄回商品',
    say: ({ delivery_id }) => `物流单号 ${delivery_id}，收到后请确认退款。`,
  },
  3: { title: '退款成功', say: ({ refund_price }) => `¥${refund_price} 已按原支付方式退回。` },
  [-1]: { title: '退款申请未通过', say: ({ fail_message }) => `卖家说明：${fail_message}` },
}

/** A refund has come to its next step. */
export function refundMoved(world: World, refund: KeptRefund) {
  const step = REFUND_STEPS[refund.status]
  if (!step) return
  const { uid, mer_id, refund_order_id: id, refund_type } = refund
  const content = step.say(refund)
  if (step.isForStore) notifyStore(world, mer_id, step.title, content, `/pageAdmin/orderRefundDetail/index?id=${id}`)
  else notify(world, uid, step.title, content, `/pagePro/refundDetail/index?refundOrderId=${id}&type=${refund_type}`)
}

/** An order has been called off as a whole, and its money is back. */
export const orderRefunded = (world: World, order: PlacedOrder) =>
  notify(world, order.uid, '订单已退款', `订单 ${order.order_sn} 的 ¥${order.pay_price} 已退回。`, pageOfOrder(order))

/** Nothing is left of an order: the points that it took come back. */
export const orderEnded = (world: World, order: PlacedOrder, title: string) =>
  movePoints(world, world.people.get(order.uid)!, order.integral, title, `订单 ${order.order_sn}`)

/** Somebody has become a member of this level, and perhaps by a partner's link. */
export function memberJoined(
  world: World,
  person: Person,
  { name, cents, sharer }: { name: string; cents: number; sharer: number },
) {
  const { user } = person
  bring(world, person, sharer)
  const now = world.now()
  const earners = earnersOf(world, person, sharer, isPartner)
  if (cents) {
    world.promotion.sales.push({
      kind: 'membership',
      name,
      buyer: user.uid,
      paid: now,
      received: now,
      price: cents,
      earned: earners.map((earner, place) => ({
        uid: earner.user.uid,
        level: LEVELS[place]!,
        cents: Math.round(cents * SHARES.membership[place]!),
      })),
    })
  }
  const isFirst = !person.unlocksOf
  movePoints(world, person, Math.max(Math.round(cents / 100), isFirst ? POINTS.firstMembership : 0), '开通会员', name)
  giveUnlocks(world, person)
}

/** Members get their free unlocks anew each month. */
function giveUnlocks(world: World, person: Person) {
  person.user.free_unlock_num = UNLOCKS[person.user.is_msvip]
  person.unlocksOf = monthOf(world)
}
const monthOf = (world: World) => dateText(world.now()).slice(0, 7)

/** What comes by itself, and what ends. */
export function timePassed(world: World) {
  const month = monthOf(world)
  for (const person of world.people.values()) {
    const { user, svip, unlocksOf } = person
    if (user.is_msvip > 0 && unlocksOf !== month) giveUnlocks(world, person)
    if (user.svip_type === 1 && !user.mer_id && svip.end < world.now()) user.svip_type = 0
  }
}

/** Somebody has opened an article that a user has shared; each brings points once. */
export function articleOpened(world: World, uid: number, article_id: number) {
  const sharer = world.people.get(uid)
  const article = world.news.find((one) => one.article_id === article_id)
  const title = '资讯分享'
  if (!sharer || !article || sharer.pointBills.some((bill) => bill.title === title && bill.mark === article.title))
    return
  movePoints(world, sharer, POINTS.article, title, article.title)
}
