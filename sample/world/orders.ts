import type { Address } from '../../src/api/records/address'
import type { OrderRequest } from '../../src/api/records/order'
import type { World } from '.'
import { checkBooth } from './booths'
import { orderEnded, orderPaid, orderReceived, orderShipped } from './consequences'
import { soldGoods } from './merchantGoods'
import { sum, toCents, toText } from './money'
import { GROUP_BUY } from './offers'
import { carriers } from './parcels'
import { payFor, PAY_TYPES, type PayType } from './payments'
import type { Person } from './people'
import { placeOrder, type PlacedOrder, type PlacedProduct } from './placing'
import { byOrder, type PricedOrder } from './prices'
import { demand } from './refusal'
import { joinTeam } from './teams'
import { DAY, seconds, timeOf, timeText } from './time'
import { movePoints } from './wallet'

/** How long goods can be returned, from their dispatch and again from their receipt. */
const RETURN_TIME = 15 * DAY
const TRANSFER_REVIEW = DAY

/** Puts pieces back into stock, or takes them out when there are fewer than none. */
export function moveStock(world: World, { product_id, product_sku }: PlacedProduct, pieces: number) {
  const product = soldGoods(world, product_id)
  const sku = product?.new_sku.find(({ unique }) => unique === product_sku)
  // Whether a booth is sold follows from the orders.
  if (!product || !sku) return
  sku.stock += pieces
  product.stock += pieces
}

/** One order for every store and kind of sale; they are paid and cancelled together. */
export function createOrders(
  world: World,
  person: Person,
  { lines, coupons }: PricedOrder,
  request: OrderRequest,
  address?: Address,
) {
  const id = world.nextId()
  const orders = byOrder(lines).map((own) => placeOrder(world, person, id, own, request, address))
  world.orders.unshift(...orders)
  for (const line of orders.flatMap(({ orderProduct }) => orderProduct)) moveStock(world, line, -line.product_num)
  for (const { coupon, checked } of coupons) {
    if (checked) person.coupons.find(({ coupon_user_id }) => coupon_user_id === coupon.coupon_user_id)!.usedBy = id
  }
  movePoints(world, person, -sum(orders, ({ integral }) => integral), '下单抵扣', `订单 ${orders[0]!.order_sn}`)
  const ordered = new Set(lines.map(({ cart_id }) => cart_id))
  person.cart = person.cart.filter(({ cart_id }) => !ordered.has(cart_id))
  if (amountOf(orders) === 0) for (const order of orders) markPaid(world, order, 'balance')
  return orders
}

export const amountOf = (orders: PlacedOrder[]) => sum(orders, ({ pay_price }) => toCents(pay_price))

/** A user's order; anybody else's is none. */
export function orderOf({ orders }: World, { user }: Person, id: string | number) {
  const order = orders.find(({ uid, order_id }) => uid === user.uid && order_id === Number(id))
  demand(order, '订单不存在')
  return order
}

/** The orders that are paid together, while they wait for it. */
export function unpaidOrders({ orders }: World, { user }: Person, id: string | number) {
  const found = orders.filter(
    ({ uid, group_order_id, paid, is_del }) =>
      uid === user.uid && group_order_id === Number(id) && paid === 0 && !is_del,
  )
  demand(found.length, '订单已支付或已关闭')
  return found
}

/** Somebody else may have paid for the same booth meanwhile. */
export function payableOrders(world: World, person: Person, id: string | number) {
  const orders = unpaidOrders(world, person, id)
  for (const order of orders) if (order.is_czs) checkBooth(world, order)
  return orders
}

/** The money for an order has come. */
function markPaid(world: World, order: PlacedOrder, type: PayType) {
  order.paid = 1
  order.pay_type = PAY_TYPES[type]
  order.pay_time = timeText(world.now())
  order.payments.push({ type, cents: toCents(order.pay_price) })
  orderPaid(world, order)
  if (order.presellOrder) order.status = 10
  else if (order.orderProduct[0]!.product_type === GROUP_BUY) joinTeam(world, order)
}

export function payOrders(world: World, person: Person, id: string | number, type: PayType) {
  const orders = () => payableOrders(world, person, id)
  const due = () => amountOf(orders())
  return payFor(world, person, type, due, orders()[0]!, () => {
    for (const order of orders()) markPaid(world, order, type)
  })
}

/** The buyer has sent the receipt of a bank transfer; somebody has to look at it. */
export function payByTransfer(world: World, orders: PlacedOrder[], receipt = '') {
  demand(receipt, '请上传转账回执')
  for (const order of orders) if (order.is_czs) checkBooth(world, order)
  for (const order of orders) {
    order.paid = 2
    order.pay_type = PAY_TYPES.duigong
    order.duigong_aduit = 0
    order.duigong_pingzheng = receipt
    order.cancel_unix = seconds(world.now() + TRANSFER_REVIEW)
  }
}

export function reviewTransfer(world: World, order: PlacedOrder, isGood: boolean) {
  demand(order.paid === 2, '订单没有待审核的转账')
  if (isGood) markPaid(world, order, 'duigong')
  else order.duigong_aduit = 2
}

/** Pays what a presale has left open. */
export function payBalance(world: World, person: Person, id: string, type: PayType) {
  const order = orderOf(world, person, id)
  const balance = () => {
    demand(order.status === 10, '尾款已付清，或已过支付时间')
    const { pay_price, final_start_time } = order.presellOrder!
    demand(world.now() >= timeOf(final_start_time), '尾款支付还没有开始')
    return toCents(pay_price)
  }
  return payFor(world, person, type, balance, order, () => {
    const cents = balance()
    order.status = 0
    order.pay_price = toText(toCents(order.pay_price) + cents)
    order.payments.push({ type, cents })
    order.orderProduct[0]!.cost += cents
  })
}

/** Ends an order that was not paid, and gives back all that it held. */
export function closeOrder(world: World, order: PlacedOrder, reason: string) {
  const person = world.people.get(order.uid)!
  order.is_del = 1
  order.quxiao_reason = reason
  for (const line of order.orderProduct) moveStock(world, line, line.product_num)
  for (const coupon of person.coupons) if (coupon.usedBy === order.group_order_id) coupon.usedBy = undefined
  orderEnded(world, order, '订单取消退回')
}

export function deleteOrder(world: World, order: PlacedOrder) {
  demand(order.is_del, '订单还没有取消')
  world.orders.splice(world.orders.indexOf(order), 1)
}

/** Sends the parcel, by any carrier unless told otherwise. A ticket is used at the gate instead. */
export function shipOrder(
  world: World,
  order: PlacedOrder,
  parcel: Partial<Pick<PlacedOrder, 'delivery_name' | 'delivery_id'>> = {},
) {
  demand(order.paid === 1 && order.status === 0, '订单不在待发货状态')
  if (order.is_xvni) return receiveOrder(world, order)
  order.status = 1
  order.shipped = world.now()
  order.delivery_name = parcel.delivery_name ?? carriers[order.order_id % carriers.length]!
  order.delivery_id = parcel.delivery_id ?? `VT${order.order_id}${String(order.created).slice(-6)}`
  order.cancel_unix = seconds(world.now() + RETURN_TIME)
  orderShipped(world, order)
}

function receiveOrder(world: World, order: PlacedOrder) {
  order.status = 2
  order.received = world.now()
  order.cancel_unix = seconds(world.now() + RETURN_TIME)
  orderReceived(world, order)
}

export function takeDelivery(world: World, order: PlacedOrder) {
  demand(order.status === 1, '订单不在待收货状态')
  receiveOrder(world, order)
}
