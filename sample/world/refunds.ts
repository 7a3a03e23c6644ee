/*
 * Carries refunds from the application to their end, for single lines or a whole order. A refund
 * enters status 0, may pass through 1 (goods awaited) and 2 (goods sent), and ends as 3 (paid), -1
 * (refused) or -2 (withdrawn). Each move goes through enter or end, which set the status and
 * report it to refundMoved. How much a line can still give back is computed from its refunds each
 * time, so refusing or withdrawing one frees its pieces by itself.
 */
import type { Refund } from '../../src/api/records/refund'
import type { World } from '.'
import { goodsReturned, orderEnded, orderRefunded, payBonus, refundMoved } from './consequences'
import { share, sum, toCents, toText } from './money'
import { moveStock } from './orders'
import type { PlacedOrder, PlacedProduct } from './placing'
import { demand } from './refusal'
import { DAY, seconds, timeText } from './time'
import { moveMoney } from './wallet'

export interface KeptRefund extends Omit<Refund, 'merchant' | 'refundProduct'> {
  uid: number
  order_product_id: number
  refund_type: number
}

/** How long each step may take before the server takes it by itself. */
const STEP_TIME = { 0: 3 * DAY, 1: 7 * DAY, 2: 10 * DAY }

/**
 * The keys of STEP_TIME are the open statuses, so 3, -1 and -2 aren't under way.
 */
export const isUnderWay = ({ status }: KeptRefund) => status in STEP_TIME

const orderOf = ({ orders }: World, refund: KeptRefund) => orders.find(({ order_id }) => order_id === refund.order_id)!

/** A line's refunds, the latest first. */
export const refundsOf = ({ refunds }: World, { order_product_id }: Pick<PlacedProduct, 'order_product_id'>) =>
  refunds.filter((refund) => refund.order_product_id === order_product_id)

/** The pieces and the cents of a line that no refund has taken yet. Freight comes back while nothing is shipped. */
export function refundableOf(world: World, order: PlacedOrder, line: PlacedProduct) {
  // Open and paid refunds both take their pieces; only refused and withdrawn ones drop out.
  const counted = refundsOf(world, line).filter(({ status }) => status >= 0)
  const pieces = sum(counted, ({ refund_num }) => refund_num)
  const whole = order.status === 0 ? line.cost : line.cost - line.postage
  const rest = line.product_num - pieces
  const share = Math.round((whole * rest) / line.product_num)
  const left = whole - sum(counted, ({ refund_price }) => toCents(refund_price))
  // What the buyer has had back already for having received it.
  const bonus = order.received ? line.gains.bonus * rest : 0
  // The smaller of two limits holds: the pieces' even share and the money not yet claimed. Take 3
  // shipped pieces for 10000 cents with 1000 of postage, one of them refunded for 2500: the share
  // is 9000 * 2 / 3 = 6000, 6500 is left, so 6000 remain. With a bonus of 100 a piece on a
  // received order it would be 5800.
  return { pieces: rest, cents: Math.max(Math.min(share, left) - bonus, 0) }
}

/**
 * A paid order in status 0 has no deadline; in status 1 or 2 it ends at cancel_unix, which is in
 * seconds while `now` is in milliseconds.
 */
export const isRefundable = (
  { paid, status, cancel_unix }: Pick<PlacedOrder, 'paid' | 'status' | 'cancel_unix'>,
  now: number,
) => paid === 1 && (status === 0 || ((status === 1 || status === 2) && now < cancel_unix * 1000))

export function demandRefundable(order: PlacedOrder, now: number) {
  demand(order.paid !== 2, '转账审核通过后才能申请退款')
  demand(isRefundable(order, now), '订单已超过售后期限')
}

export interface RefundRequest {
  refund_type: string | number
  num: number
  refund_message: string
  mark: string
  refund_price: string | number
  pics: string[]
}

/**
 * Changes nothing until all demands hold; the line's limits are only read before that.
 */
export function applyForRefund(world: World, order: PlacedOrder, line: PlacedProduct, request: RefundRequest) {
  const now = world.now()
  const { pieces, cents } = refundableOf(world, order, line)
  const price = toCents(request.refund_price)
  demandRefundable(order, now)
  // With no pieces left this refuses any number, which also keeps the next line from dividing by
  // 0.
  demand(request.num > 0 && request.num <= pieces, '退款数量不正确')
  // Rounded up, so that one of 3 pieces worth 1000 cents may claim 334.
  demand(price >= 0 && price <= Math.ceil((cents * request.num) / pieces), '退款金额超过可退金额')
  // A refund of 0 passes only when there is no money left to give back.
  demand(price > 0 || cents === 0, '请填写退款金额')
  const store = world.merchants.find(({ mer_id }) => mer_id === order.mer_id)!
  const refund_order_id = world.nextId()
  const refund: KeptRefund = {
    uid: order.uid,
    order_product_id: line.order_product_id,
    refund_order_id,
    refund_order_sn: `RF${timeText(now).replace(/\D/g, '')}${refund_order_id}`,
    order_id: order.order_id,
    mer_id: order.mer_id,
    refund_type: Number(request.refund_type),
    status: 0,
    refund_num: request.num,
    refund_price: toText(price),
    refund_message: request.refund_message,
    mark: request.mark,
    pics: request.pics,
    create_time: timeText(now),
    status_time: '',
    fail_message: '',
    auto_refund_time: 0,
    mer_delivery_address: store.mer_address,
    mer_delivery_user: '售后部',
    phone: store.service_phone,
    delivery_type: '',
    delivery_id: '',
  }
  // Replaces the auto_refund_time of 0 with the first deadline. The refund joins world.refunds
  // only afterwards, so refundMoved runs while it isn't in the list yet.
  enter(world, refund, 0)
  world.refunds.unshift(refund)
  return refund
}

/**
 * Opens a step and sets its deadline anew, counted from now: 3, 7 or 10 days.
 */
function enter(world: World, refund: KeptRefund, status: 0 | 1 | 2) {
  refund.status = status
  refund.auto_refund_time = seconds(world.now() + STEP_TIME[status])
  refundMoved(world, refund)
}

function end(world: World, refund: KeptRefund, status: 3 | -1 | -2) {
  refund.status = status
  refund.status_time = timeText(world.now())
  refundMoved(world, refund)
}

/** The seller agrees: to pay at once, or to take the goods back first. */
export function agreeToRefund(world: World, refund: KeptRefund) {
  demand(refund.status === 0, '退款申请已处理')
  // Type 2 waits for the goods; any other type is paid at once.
  if (refund.refund_type === 2) enter(world, refund, 1)
  else completeRefund(world, refund)
}

export function refuseRefund(world: World, refund: KeptRefund, reason: string) {
  demand(refund.status === 0, '退款申请已处理')
  refund.fail_message = reason
  end(world, refund, -1)
  // Comes after end, when the refund no longer counts as under way.
  payBonus(world, orderOf(world, refund))
}

/** The buyer has sent the goods back with this parcel. */
export function sendBack(
  world: World,
  refund: KeptRefund,
  { delivery_type, delivery_id }: Pick<Refund, 'delivery_type' | 'delivery_id'>,
) {
  demand(refund.status === 1, '当前状态不能提交物流')
  demand(delivery_id, '请填写物流单号')
  Object.assign(refund, { delivery_type, delivery_id })
  enter(world, refund, 2)
}

export function withdrawRefund(world: World, refund: KeptRefund) {
  // Once the parcel is on its way, in status 2, the buyer can't withdraw any more.
  demand(refund.status === 0 || refund.status === 1, '当前状态不能取消申请')
  end(world, refund, -2)
  payBonus(world, orderOf(world, refund))
}

/** The money goes back, and the order ends when nothing is left of it. */
export function completeRefund(world: World, refund: KeptRefund) {
  // Accepts each open status, as payment may follow the application directly or the return of the
  // goods.
  demand(isUnderWay(refund), '退款申请已处理')
  const order = orderOf(world, refund)
  const line = order.orderProduct.find(({ order_product_id }) => order_product_id === refund.order_product_id)!
  const cents = toCents(refund.refund_price)
  // Must come before the check below, which counts only pieces of refunds with status 3.
  end(world, refund, 3)
  moveStock(world, line, refund.refund_num)
  payBack(world, order, cents)
  goodsReturned(world, order, line, refund.refund_num, cents)
  const done = (line: PlacedProduct) =>
    sum(refundsOf(world, line), ({ status, refund_num }) => (status === 3 ? refund_num : 0)) === line.product_num
  // The order ends only when each line is refunded to its last piece; 2 of 3 pieces leave it open.
  if (order.orderProduct.every(done)) endOrder(world, order)
}

/** Cancels a paid order as a whole. */
export function refundOrder(world: World, order: PlacedOrder) {
  // Makes no refund records: stock and gains are settled line by line, the money in one sum from
  // pay_price.
  for (const line of order.orderProduct) {
    moveStock(world, line, line.product_num)
    goodsReturned(world, order, line, line.product_num, line.cost)
  }
  payBack(world, order, toCents(order.pay_price))
  endOrder(world, order)
  orderRefunded(world, order)
}

function endOrder(world: World, order: PlacedOrder) {
  order.status = -1
  orderEnded(world, order, '订单退款退回')
}

/** Money goes back the way it came; what a provider took doesn't pass through the wallet. */
function payBack(world: World, order: PlacedOrder, cents: number) {
  // Adds up over several refunds, and includes the part that doesn't reach the wallet.
  order.refund_price = toText(toCents(order.refund_price) + cents)
  const buyer = world.people.get(order.uid)!
  const weights = order.payments.map((payment) => payment.cents)
  // Splits the sum over the order's payments, weighted by what each of them brought; only parts of
  // balance payments are booked for the buyer.
  for (const [place, part] of share(cents, weights).entries()) {
    if (part && order.payments[place]!.type === 'balance') {
      moveMoney(world, buyer, part, 0, '订单退款', `订单 ${order.order_sn}`)
    }
  }
}
