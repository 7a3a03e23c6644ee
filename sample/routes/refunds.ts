/*
 * Takes a refund from the question of how much can be returned, through the application, to
 * sending goods back or withdrawing. Before an application the handlers work from an order and one
 * of its lines; afterwards they work from the refund itself. `lineOf` and `refundOf` find these
 * and refuse what is missing, so the functions that change the world get existing objects. Lists
 * and pages are built from full records, which the `shown` functions shape for the app.
 */
import type { Carrier } from '../../src/api/records/refund'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { toText } from '../world/money'
import { orderOf } from '../world/orders'
import { carriers } from '../world/parcels'
import type { Person } from '../world/people'
import type { PlacedOrder } from '../world/placing'
import { orderRecord, refundRecord } from '../world/records'
import {
  applyForRefund,
  demandRefundable,
  refundableOf,
  sendBack,
  withdrawRefund,
  type RefundRequest,
} from '../world/refunds'
import { demand } from '../world/refusal'
import { shownRefund, shownRefundable, shownRefundPage } from '../world/shown'
import { holds } from '../world/words'

export default ((app, world) => {
  /** The line of an order that a request names by its number. */
  function lineOf({ orderProduct }: PlacedOrder, id?: string | number) {
    // The number may come as text from a query or as a number from JSON. Only one line can be
    // named: '5,6' becomes NaN and is refused.
    const line = orderProduct.find(({ order_product_id }) => order_product_id === Number(id))
    demand(line, '商品不存在')
    return line
  }

  function refundOf({ user }: Person, id: string) {
    // The owner is part of the search, so somebody else's refund gets the same answer as one that
    // does not exist.
    const refund = world.refunds.find(({ uid, refund_order_id }) => uid === user.uid && refund_order_id === Number(id))
    demand(refund, '退款申请不存在')
    return refund
  }

  app.get('/api/refund/product/:id', signedIn, (context) => {
    const order = orderOf(world, context.var.person, context.req.param('id'))
    // Checked before the line and its price are looked up, so an order that cannot be refunded is
    // given no amount.
    demandRefundable(order, world.now())
    const line = lineOf(order, context.req.query('ids'))
    // The record's lines have the form that `shownRefundable` takes, unlike those of the order
    // itself; the chosen line is therefore found again by its number.
    const { orderProduct } = orderRecord(world, order)
    return ok(context, {
      total_refund_price: toText(refundableOf(world, order, line).cents),
      product: orderProduct
        .filter(({ order_product_id }) => order_product_id === line.order_product_id)
        .map(shownRefundable),
    })
  })

  app.post('/api/refund/apply/:id', signedIn, async (context) => {
    const order = orderOf(world, context.var.person, context.req.param('id'))
    const request = await context.req.json<RefundRequest & { ids: string | number }>()
    // `lineOf` runs first, so an unknown line ends the request before `applyForRefund` changes
    // anything.
    applyForRefund(world, order, lineOf(order, request.ids), request)
    return ok(context, [], '提交成功，请等待卖家处理')
  })

  app.get('/api/refund/list', signedIn, (context) => {
    const { keyword = '' } = context.req.query()
    const { uid } = context.var.person.user
    const own = world.refunds.filter((refund) => refund.uid === uid)
    const records = own.map((refund) => refundRecord(world, refund))
    // The records are needed before the search, since shop and product names come from them.
    // Joining with commas keeps neighbouring names apart: 'R1', 'A' and 'B' are searched as
    // 'R1,A,B'.
    const found = records.filter(({ refund_order_sn, merchant, refundProduct }) =>
      holds(
        [
          refund_order_sn,
          merchant.mer_name,
          ...refundProduct.map(({ product }) => product.cart_info.product.store_name),
        ].join(),
        keyword,
      ),
    )
    return paged(context, found.map(shownRefund))
  })

  app.get('/api/refund/detail/:id', signedIn, (context) =>
    ok(context, shownRefundPage(refundRecord(world, refundOf(context.var.person, context.req.param('id'))))),
  )

  app.post('/api/refund/cancel/:id', signedIn, (context) => {
    withdrawRefund(world, refundOf(context.var.person, context.req.param('id')))
    return ok(context, [], '取消成功')
  })

  app.get('/api/common/express', (context) => {
    // Carriers are numbered from 1 by their place, as text: the first is '1'. Reordering
    // `carriers` would therefore change what a value means.
    const list = carriers.map((label, place): Carrier => ({ value: String(place + 1), label }))
    return ok(context, list)
  })

  app.post('/api/refund/back_goods/:id', signedIn, async (context) => {
    // The refund is looked up before the body is read, so an unknown one is refused whatever was
    // sent.
    sendBack(world, refundOf(context.var.person, context.req.param('id')), await context.req.json())
    return ok(context, [], '提交成功')
  })
}) satisfies Routes
