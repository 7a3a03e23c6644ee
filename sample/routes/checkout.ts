/*
 * Takes a signed-in user from a previewed order to its payment. The check route previews an order,
 * the create route turns a preview into placed orders, and the pay routes settle them by id. Bank
 * transfers, marked by the type 'duigong', take a path of their own: the user hands in a receipt
 * through payByTransfer and waits for the merchant to verify it. A separate route without a
 * session takes the news of a finished payment and passes it to settlePayment.
 */
import type { CreatedOrder, OrderRequest, PayReply } from '../../src/api/records/order'
import type { PaymentConfig } from '../../src/api/records/wallet'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { orderOf, payBalance, payByTransfer, payOrders, unpaidOrders } from '../world/orders'
import { settlePayment, type PayType } from '../world/payments'
import type { PlacedOrder } from '../world/placing'
import { createPreviewed, previewOrder } from '../world/previews'
import { demand } from '../world/refusal'
import { shownPreview } from '../world/shown'

/**
 * The body that the payment routes share; duigong_pingzheng is read only where a transfer is
 * handed in.
 */
interface Payment {
  type: PayType
  duigong_pingzheng?: string
}

/** From a preview to a paid order. */
export default ((app, world) => {
  app.post('/api/v2/order/check', signedIn, async (context) =>
    ok(context, shownPreview(previewOrder(world, context.var.person, await context.req.json()))),
  )

  app.post('/api/v2/order/create', signedIn, async (context) => {
    const orders = createPreviewed(world, context.var.person, await context.req.json<OrderRequest>())
    // The reply and its message are built from the first order alone. The cast promises the
    // compiler that there is one, and an empty list would throw here.
    const [{ group_order_id, order_id, paid }] = orders as [PlacedOrder]
    // Mind the names: order_id carries the id of the group, and order_id2 that of the single
    // order.
    const created: CreatedOrder = { result: { order_id: group_order_id, order_id2: order_id } }
    return ok(context, created, paid ? '支付成功' : '提交成功')
  })

  app.post('/api/order/pay/:id', signedIn, async (context) => {
    const { person } = context.var
    const id = context.req.param('id')
    const { type, duigong_pingzheng } = await context.req.json<Payment>()
    // Every other type is left to payOrders, whose result is the whole reply. What follows is for
    // transfers only.
    if (type !== 'duigong') return ok(context, payOrders(world, person, id, type))
    // One id can stand for several unpaid orders. They share one receipt, and the reply names the
    // first of them, so the list must not be empty.
    const orders = unpaidOrders(world, person, id)
    payByTransfer(world, orders, duigong_pingzheng)
    const paid: PayReply = { status: 'duigong', result: { order_id: orders[0]!.order_id } }
    return ok(context, paid, '提交成功，请等待商家核实')
  })

  app.post('/api/presell/pay/:id', signedIn, async (context) => {
    const { type } = await context.req.json<Payment>()
    return ok(context, payBalance(world, context.var.person, context.req.param('id'), type))
  })

  /** Another receipt in the place of one that was rejected. */
  app.post('/api/order/duigongUpload/:id', signedIn, async (context) => {
    const order = orderOf(world, context.var.person, context.req.param('id'))
    // This comes before the body is read and the receipt handed over, so an order in any other
    // state stays as it is.
    demand(order.duigong_aduit === 2, '订单不需要重新上传凭证')
    payByTransfer(world, [order], (await context.req.json<Payment>()).duigong_pingzheng)
    return ok(context, [], '提交成功，请等待商家核实')
  })

  /** A payment provider tells that a user has paid. */
  app.post('/sample/pay', async (context) => {
    // No user is known here, so config has to tell settlePayment which payment is meant.
    settlePayment(world, (await context.req.json<{ config: PaymentConfig }>()).config)
    return ok(context)
  })
}) satisfies Routes
