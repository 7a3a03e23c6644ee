import type { World } from './world'
import { reviewTransfer, shipOrder } from './world/orders'
import { agreeToRefund, completeRefund, refuseRefund } from './world/refunds'
import { demand } from './world/refusal'
import { seconds } from './world/time'

/** What sellers and other buyers do, which no screen of the buyer can bring about. */
export function createSellers(world: World) {
  const orderOf = (id: number) => {
    const order = world.orders.find(({ order_id }) => order_id === id)
    demand(order, `no order ${id}`)
    return order
  }
  const refundOf = (id: number) => {
    const refund = world.refunds.find(({ refund_order_id }) => refund_order_id === id)
    demand(refund, `no refund ${id}`)
    return refund
  }

  return {
    /** Sends an order's parcel, or lets its ticket be used at the gate. */
    ship: (orderId: number) => shipOrder(world, orderOf(orderId)),
    /** Finds the money of a corporate transfer, or rejects its receipt. */
    reviewTransfer: (orderId: number, isGood = true) => reviewTransfer(world, orderOf(orderId), isGood),
    /** Agrees to a refund, or refuses it when there is a reason. */
    decideRefund(refundId: number, reason = '') {
      if (reason) refuseRefund(world, refundOf(refundId), reason)
      else agreeToRefund(world, refundOf(refundId))
    },
    /** Has the goods back that a buyer returned. */
    receiveReturn: (refundId: number) => completeRefund(world, refundOf(refundId)),
    /** Lets the deadline of an order, or of a refund's present step, pass in so many seconds. */
    moveDeadline(id: number, wait: number) {
      const deadline = seconds(world.now()) + wait
      const refund = world.refunds.find(({ refund_order_id }) => refund_order_id === id)
      if (refund) refund.auto_refund_time = deadline
      else {
        const { group_order_id } = orderOf(id)
        for (const order of world.orders) if (order.group_order_id === group_order_id) order.cancel_unix = deadline
      }
    },
  }
}
