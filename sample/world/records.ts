/*
 * Turns kept orders and refunds into the records that the app receives, without changing them.
 * Both orderRecord and refundRecord add the store through storeOf and build their lines with
 * productRecord, which works out afresh from the line's refunds how much of it can still be
 * returned.
 */
import type { Order, OrderProduct, OrderStore } from '../../src/api/records/order'
import type { Refund } from '../../src/api/records/refund'
import type { World } from '.'
import { sum } from './money'
import type { PlacedOrder, PlacedProduct } from './placing'
import { isRefundable, refundsOf, type KeptRefund } from './refunds'
import { pick } from './rows'
import { eventOfOrder, productOfLine } from './tickets'

/**
 * The store must exist; any type_id other than 0 or empty opens receipts.
 */
export function storeOf({ merchants }: World, id: number): OrderStore {
  const { type_id, ...store } = merchants.find(({ mer_id }) => mer_id === id)!
  return { ...pick(store, 'mer_id', 'mer_name'), mer_open_receipt: type_id ? '1' : '0' }
}

/**
 * The underscored fields are named only to keep them out of `line`, and so out of the answer.
 */
function productRecord(
  world: World,
  { cost: _cost, postage: _postage, takenOff: _takenOff, gains: _gains, ...line }: PlacedProduct,
): OrderProduct {
  const refunds = refundsOf(world, line)
  const pieces = (...steps: number[]) =>
    sum(refunds, ({ status, refund_num }) => (steps.includes(status) ? refund_num : 0))
  // Refused and withdrawn refunds have negative statuses and count in neither sum, so their pieces
  // are free again.
  const [underWay, done] = [pieces(0, 1, 2), pieces(3)]
  const settled = done === 0 ? 0 : done < line.product_num ? 2 : 3
  // Of 5 pieces with 1 under way and 2 refunded, refund_num is 2 and is_refund 1; once that one is
  // refunded too, they become 2 and 2.
  return {
    ...line,
    product_id: productOfLine(line),
    zh_data: eventOfOrder(world, line),
    refund_num: line.product_num - underWay - done,
    is_refund: underWay ? 1 : settled,
    refundOrder: refunds.map((refund) => pick(refund, 'refund_order_id', 'refund_type', 'status', 'refund_message')),
  }
}

export function orderRecord(
  world: World,
  { uid: _uid, created: _created, shipped: _shipped, received: _received, payments: _payments, ...order }: PlacedOrder,
): Order {
  return {
    ...order,
    merchant: storeOf(world, order.mer_id),
    gz_list: order.paid === 1 ? order.gz_list : [],
    refund_status: isRefundable(order, world.now()),
    orderProduct: order.orderProduct.map((line) => productRecord(world, line)),
  }
}

export function refundRecord(world: World, { uid: _uid, order_product_id: id, ...refund }: KeptRefund): Refund {
  const order = world.orders.find(({ order_id }) => order_id === refund.order_id)!
  const product = productRecord(
    world,
    order.orderProduct.find(({ order_product_id }) => order_product_id === id)!,
  )
  return {
    ...refund,
    merchant: storeOf(world, refund.mer_id),
    refundProduct: [{ product, ...pick(product, 'send_time', 'is_refund') }],
  }
}
