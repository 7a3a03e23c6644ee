import type { World } from '.'
import { settleCommissions } from './commission'
import { timePassed } from './consequences'
import { closeOrder } from './orders'
import { rewardPurchases } from './purchaseRequests'
import { agreeToRefund, completeRefund, refundOrder, withdrawRefund } from './refunds'
import { waitingOrders } from './teams'
import { timeOf } from './time'

/** What the server does by itself when a step of a refund takes too long. */
const steps = { 0: agreeToRefund, 1: withdrawRefund, 2: completeRefund }

/** Does all that has become due since the last request. */
export function passDeadlines(world: World) {
  const now = world.now()
  rewardPurchases(world)
  for (const order of world.orders.filter(({ is_del }) => !is_del)) {
    const isLate = now >= order.cancel_unix * 1000
    if (isLate && order.paid === 0) closeOrder(world, order, '超时未支付，系统自动取消')
    if (order.status === 10 && now >= timeOf(order.presellOrder!.final_end_time)) order.status = 11
  }
  for (const team of world.teams.filter(({ end }) => now >= end)) {
    for (const order of waitingOrders(world, team)) refundOrder(world, order)
  }
  for (const refund of world.refunds) {
    const { status, auto_refund_time } = refund
    if (now >= auto_refund_time * 1000 && status in steps) steps[status as keyof typeof steps](world, refund)
  }
  timePassed(world)
  settleCommissions(world)
}
