/*
 * Lets a store list, count, remark on, reprice, split and ship its orders, and decide on refunds.
 * Orders and refunds are changed in place, while remarks and the mark of a changed price are kept
 * beside them, keyed by the object itself, so a copied order loses both unless they are carried
 * over. Amounts are kept on orders as text but reckoned in cents, and `setAmounts` brings an
 * order's sums back in line after its price changes or it is split. Checks come before changes, so
 * a refused request leaves the order as it was.
 */
import type { OrderProduct } from '../../src/api/records/order'
import type { RefundClaim, RefundReview, Sale, SaleCounts, Shipment, SoldProduct } from '../../src/api/records/sale'
import type { World } from '.'
import { share, sum, toCents, toText } from './money'
import { shipOrder } from './orders'
import { carriers } from './parcels'
import { nameOf } from './people'
import type { PlacedOrder, PlacedProduct } from './placing'
import { orderRecord, refundRecord } from './records'
import { agreeToRefund, isUnderWay, refundableOf, refundsOf, refuseRefund, type KeptRefund } from './refunds'
import { demand } from './refusal'
import { pick } from './rows'

// What a store sees of its orders and refunds, and does with them.

/** What a store keeps about them for itself. */
const remarks = new WeakMap<PlacedOrder | KeptRefund, string>()
/** Those for which the store has changed the price. */
const repriced = new WeakSet<PlacedOrder>()

const soldProduct = (line: OrderProduct): SoldProduct =>
  pick(line, 'order_product_id', 'product_type', 'product_num', 'refund_num', 'is_refund', 'cart_info')

/**
 * The buyer has to be in `world.people`, or reading `user` throws. `delivery_type` stays empty
 * until the order is shipped, `change_price` until the store has set a price, and an empty
 * `duigong_pingzheng` becomes an empty list rather than one with an empty text.
 */
export function saleRecord(world: World, order: PlacedOrder): Sale {
  const record = orderRecord(world, order)
  const { user } = world.people.get(order.uid)!
  return {
    ...pick(record, 'order_id', 'order_sn', 'create_time', 'status', 'paid', 'is_del', 'activity_type', 'pay_type'),
    ...pick(record, 'pay_time', 'pay_price', 'total_price', 'old_price', 'pay_postage', 'total_num', 'coupon_price'),
    ...pick(record, 'integral', 'integral_price', 'discount_price', 'give_integral', 'real_name', 'user_phone'),
    ...pick(record, 'user_address', 'delivery_name', 'delivery_id'),
    orderProduct: record.orderProduct.map(soldProduct),
    order_type: Number(order.is_xvni),
    delivery_type: order.shipped ? order.delivery_type : '',
    is_virtual: Number(order.is_xvni),
    refunding: Number(record.orderProduct.some(({ is_refund }) => is_refund === 1)),
    remark: remarks.get(order) ?? '',
    is_change: Number(repriced.has(order)),
    change_price: repriced.has(order) ? order.total_price : '',
    duigong_pingzheng: order.duigong_pingzheng.split(',').filter(Boolean),
    user: { nickname: nameOf(user) },
  }
}

/**
 * `refund_num` beside each product is the number of pieces in this claim; the product inside has
 * its own `refund_num`, that of the order's line.
 */
export function claimRecord(world: World, refund: KeptRefund): RefundClaim {
  const { refundProduct, ...record } = refundRecord(world, refund)
  return {
    ...pick(record, 'refund_order_id', 'refund_order_sn', 'create_time', 'status', 'refund_price', 'refund_num'),
    ...pick(record, 'refund_message', 'mark', 'pics'),
    mer_mark: remarks.get(refund) ?? '',
    refundProduct: refundProduct.map(({ product }) => ({
      refund_num: refund.refund_num,
      product: soldProduct(product),
    })),
  }
}

/**
 * Finds the line through the refund's `order_id`, so this must follow when a line moves to another
 * order, as `splitOrder` sees to. A line's `cost` includes its postage: 10500 with 500 of postage
 * shows 100.00 for the goods and 5.00 for postage.
 */
export function reviewRecord({ orders }: World, refund: KeptRefund): RefundReview {
  const order = orders.find(({ order_id }) => order_id === refund.order_id)!
  const line = order.orderProduct.find(({ order_product_id }) => order_product_id === refund.order_product_id)!
  return {
    ...pick(refund, 'refund_type', 'refund_price', 'refund_num'),
    total_price: toText(line.cost - line.postage),
    total_postage: toText(line.postage),
    total_num: line.product_num,
  }
}

/** The tabs of a store's orders, by the status that they ask for, with the key of their count. */
export const TABS: Record<string, { count: keyof SaleCounts; has(order: PlacedOrder): boolean }> = {
  '1': { count: 'unpaid', has: ({ paid }) => paid === 0 },
  verify: { count: 'verify', has: ({ paid, status, is_xvni }) => paid === 1 && status === 0 && is_xvni },
  '10': { count: 'duigong', has: ({ paid }) => paid === 2 },
  '2': { count: 'unshipped', has: ({ paid, status, is_xvni }) => paid === 1 && status === 0 && !is_xvni },
  '3': { count: 'untake', has: ({ status }) => status === 1 },
  '4': { count: 'unevaluate', has: ({ status }) => status === 2 },
  '5': { count: 'complete', has: ({ status }) => status === 3 },
}

export const salesOf = ({ orders }: World, store: number) =>
  orders.filter(({ mer_id, is_del }) => mer_id === store && !is_del)
/** What the buyer has taken back is no longer the store's concern. */
export const claimsOf = ({ refunds }: World, store: number) =>
  refunds.filter(({ mer_id, status }) => mer_id === store && status !== -2)

/**
 * Counts with the same tests that `TABS` holds for the lists, so a tab and its number agree.
 * Refunds come from their own list, and their number is told under two keys.
 */
export function countSales(world: World, store: number): SaleCounts {
  const own = salesOf(world, store)
  const refunding = claimsOf(world, store).filter(isUnderWay).length
  const counts = Object.values(TABS).map(({ count, has }) => [count, own.filter(has).length])
  return { ...(Object.fromEntries(counts) as Omit<SaleCounts, 'refunding' | 'refund'>), refunding, refund: refunding }
}

export function remark(thing: PlacedOrder | KeptRefund, text: string) {
  demand(text, '请输入备注')
  remarks.set(thing, text)
}

/** What an order costs, with what adds up to it. */
function setAmounts(order: PlacedOrder, goods: number, postage: number) {
  // The listed price never falls below the new one, so the discount can't be negative. With 100.00
  // listed, goods at 8000 cents give a discount of 20.00; at 12000 the listed price rises to
  // 120.00 and the discount is 0.00.
  const listed = Math.max(goods, toCents(order.old_price))
  Object.assign(order, {
    old_price: toText(listed),
    total_shichang_price: toText(listed + toCents(order.total_youhui_price)),
    discount_price: toText(listed - goods),
    total_price: toText(goods),
    pay_postage: toText(postage),
    total_postage: toText(postage),
    pay_price: toText(goods + postage - toCents(order.coupon_price) - toCents(order.integral_price)),
  })
}

/** Sets what an unpaid order costs. Its sums go on adding up, and its lines know their share of it. */
export function changePrice(order: PlacedOrder, goods: number, postage: number) {
  demand(order.paid === 0 && !order.is_del, '订单已支付或已关闭，不能改价')
  demand(goods >= 0 && postage >= 0, '请输入正确的价格')
  // In cents. Goods at 10000 and postage of 500, less 300 for a coupon and 200 for points, leave
  // 10000 due.
  const due = goods + postage - toCents(order.coupon_price) - toCents(order.integral_price)
  demand(due >= 0, '改价后的金额不能低于优惠金额')
  // Has to come before `setAmounts`, which adds it to the listed price for `total_shichang_price`.
  order.total_youhui_price = '0.00'
  setAmounts(order, goods, postage)
  const lines = order.orderProduct
  // Shares what is due for the goods by what the lines cost before, without postage. The added 1
  // gives a line that cost nothing some weight, so that there is something to share by even when
  // all were free.
  const parts = share(
    due - postage,
    lines.map(({ cost, postage }) => cost - postage + 1),
  )
  // The first line bears the whole postage and the others none; `cost` includes it, so the lines
  // add up to what is due.
  lines.forEach((line, place) => {
    line.postage = place ? 0 : postage
    line.cost = parts[place]! + line.postage
  })
  repriced.add(order)
}

const listed = ({ cart_info: { productAttr }, product_num }: PlacedProduct) =>
  toCents(productAttr.org_price) * product_num
/**
 * Counts nothing for goods whose market price is below their own price, instead of a negative
 * saving.
 */
const belowMarket = ({ cart_info: { productAttr }, product_num }: PlacedProduct) =>
  Math.max(0, toCents(productAttr.shichang_price) - toCents(productAttr.org_price)) * product_num
const takenOff = (line: PlacedProduct) => line.takenOff
const costOf = (line: PlacedProduct) => line.cost

/** How the two parts of an order share its amounts, and its points. */
const AMOUNTS = [
  ['old_price', listed],
  ['total_youhui_price', belowMarket],
  ['coupon_price', takenOff],
  ['integral_price', takenOff],
] as const
/**
 * Points are plain numbers, so they are shared as they are, while the amounts above go from text
 * to cents and back.
 */
const POINTS = [
  ['integral', takenOff],
  ['give_integral', costOf],
] as const

/** Takes some pieces out of an order, into one of their own that is shipped first. */
function splitOrder(world: World, order: PlacedOrder, split: Shipment['split']): PlacedOrder {
  demand(split.length, '请选择分单商品')
  // A line named twice counts once, with its last number.
  const numbers = new Map(split.map(({ id, num }) => [id, num]))
  const numberOf = ({ order_product_id }: PlacedProduct) => numbers.get(order_product_id) ?? 0
  // Pieces that would still wait after this shipment. It starts from what is still refundable, not
  // from `product_num`.
  const left = (line: PlacedProduct) => refundableOf(world, order, line).pieces - numberOf(line)
  // Lines asked for with 0 drop out here, as unknown ids do, so both fail the comparison of sizes
  // below.
  const lines = order.orderProduct.filter(numberOf)
  demand(lines.length === numbers.size, '商品不存在')
  demand(
    lines.every((line) => Number.isInteger(numberOf(line)) && numberOf(line) > 0 && left(line) >= 0),
    '分单数量超过可发数量',
  )
  // Nothing would stay behind, so the order itself is shipped and no second one arises.
  if (!order.orderProduct.some(left)) return order

  // Taken after the checks, and from here on the order is changed.
  const order_id = world.nextId()
  const taken = lines.map((line): PlacedProduct => {
    const num = numberOf(line)
    if (num === line.product_num) {
      // A line that leaves whole keeps its object and its id. `lines` is an array of its own, so
      // replacing the order's array doesn't disturb this walk.
      order.orderProduct = order.orderProduct.filter((other) => other !== line)
      // Refused and withdrawn refunds go with it.
      for (const refund of refundsOf(world, line)) refund.order_id = order_id
      return Object.assign(line, { order_id })
    }
    const own = { product_num: num, cost: 0, postage: 0, takenOff: 0 }
    // Must precede the sharing, which weighs the taken pieces against those that remain: 2 out of
    // 5 leave 3, so cost, postage and deduction are shared by 2 and 3.
    line.product_num -= num
    for (const field of ['cost', 'postage', 'takenOff'] as const) {
      ;[own[field], line[field]] = share(line[field], [num, line.product_num]) as [number, number]
    }
    // The part gets its own `gains`, with nothing returned yet; a plain spread of the line would
    // leave both lines writing to one object.
    const gains = { ...line.gains, returned: 0 }
    return { ...line, ...own, order_id, order_product_id: world.nextId(), gains }
  })
  // Starts as a copy, so the buyer, address and payment carry over; money already refunded stays
  // with the old order. An order 1234 adds "-34" to the number, and 1205 adds "-5".
  const part: PlacedOrder = {
    ...order,
    order_id,
    group_order_id2: order_id,
    order_sn: `${order.order_sn}-${order_id % 100}`,
    refund_price: '0.00',
    orderProduct: taken,
  }
  // Weighs the part against what is left in the order, so it may run only after the lines have
  // been divided.
  const divide = (amount: number, weigh: (line: PlacedProduct) => number) =>
    share(amount, [sum(part.orderProduct, weigh), sum(order.orderProduct, weigh)]) as [number, number]
  for (const [field, weigh] of AMOUNTS) {
    const [own, rest] = divide(toCents(order[field]), weigh)
    part[field] = toText(own)
    order[field] = toText(rest)
  }
  for (const [field, weigh] of POINTS) [part[field], order[field]] = divide(order[field], weigh)
  // A line's cost is what was paid, postage included and deductions taken off. Costs of 9500 with
  // 500 of postage and 1000 off give goods of 10000, and `setAmounts` comes back to 10000 + 500 -
  // 1000 = 9500 to pay.
  for (const each of [part, order]) {
    const postage = sum(each.orderProduct, ({ postage }) => postage)
    const off = toCents(each.coupon_price) + toCents(each.integral_price)
    each.total_num = sum(each.orderProduct, ({ product_num }) => product_num)
    setAmounts(each, sum(each.orderProduct, costOf) - postage + off, postage)
  }
  // The part is a new object, so the remark and the mark of a changed price have to be copied to
  // it.
  remarks.set(part, remarks.get(order) ?? '')
  if (repriced.has(order)) repriced.add(part)
  // Puts the part directly before the order that it came from.
  world.orders.splice(world.orders.indexOf(order), 0, part)
  return part
}

const [CARRIER, OWN, NONE, WAYBILL, CITY] = [1, 2, 3, 4, 5]

/** Ships an order as the store says, as a whole or in part; the rest goes on waiting. */
export function deliver(world: World, order: PlacedOrder, shipment: Shipment) {
  const { delivery_type: type, delivery_name = '', delivery_id = '' } = shipment
  demand(order.paid === 1 && order.status === 0, '订单不在待发货状态')
  // For a carrier, `delivery_name` is a number counted from 1: "2" means `carriers[1]`. An empty
  // text or a person's name finds none, which matters just for the two kinds checked next.
  const carrier = carriers[Number(delivery_name) - 1]
  if (type === CARRIER || type === WAYBILL) demand(carrier, '请选择物流公司')
  if (type === CARRIER) demand(delivery_id, '请填写快递单号')
  if (type === OWN) demand(delivery_name && delivery_id, '请填写送货人信息')
  // After the checks above, so that a shipment refused by them doesn't leave the order split.
  const part = shipment.is_split === 1 ? splitOrder(world, order, shipment.split) : order
  // The empty name for `NONE` survives, since `??` replaces only null and undefined; `CARRIER` and
  // `WAYBILL` fall through to the carrier. `WAYBILL` and `CITY` have no entry for `delivery_id`,
  // so undefined is passed on.
  shipOrder(world, part, {
    delivery_name: { [OWN]: delivery_name, [NONE]: '', [CITY]: '同城配送' }[type] ?? carrier,
    delivery_id: { [CARRIER]: delivery_id, [OWN]: delivery_id, [NONE]: '' }[type],
  })
  part.delivery_type = String(type)
  // Comes after the split, and so replaces the remark copied from the order; without a new one the
  // old remark stays.
  if (shipment.remark) remarks.set(part, shipment.remark)
}

export interface Decision {
  status: number
  fail_message: string
  mer_delivery_user?: string
  mer_delivery_address?: string
  phone?: string
}

/** Agrees to a refund, with the address for goods that come back, or refuses it. */
export function decide(world: World, refund: KeptRefund, { status, fail_message, ...address }: Decision) {
  // Only -1 refuses, and it needs a reason; any other status agrees.
  if (status === -1) {
    demand(fail_message, '请填写拒绝理由')
    return refuseRefund(world, refund, fail_message)
  }
  agreeToRefund(world, refund)
  // Read after agreeing, since the address is kept only if the refund then stands at 1.
  if (refund.status === 1) Object.assign(refund, address)
}
