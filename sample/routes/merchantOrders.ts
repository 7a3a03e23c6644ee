/*
 * Serves a store's back office: its sales, with remarks, price changes, transfer checks and
 * shipping, and the refund claims of its buyers. A route for one order or claim finds it through
 * one of two shared lookups, which search by the store and the id in the path. The world's
 * functions then make the change, while the route reads the body and picks the message. Lists are
 * searched as full records and cut down to their shown form just before paging.
 */
import type { Context } from 'hono'
import type { DeliveryConfig, Shipment, Waybill } from '../../src/api/records/sale'
import { waybillPicture } from '../pictures'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { ownStore } from '../session'
import { toCents } from '../world/money'
import { reviewTransfer } from '../world/orders'
import { carriers } from '../world/parcels'
import { demand } from '../world/refusal'
import {
  changePrice,
  claimRecord,
  claimsOf,
  decide,
  deliver,
  remark,
  reviewRecord,
  saleRecord,
  salesOf,
  TABS,
  type Decision,
} from '../world/sales'
import { shownClaim, shownSale, shownSalePage } from '../world/shown'
import { holds } from '../world/words'

/** A store's orders and refunds, for its owner only. */
export default ((app, world) => {
  // Searches only what salesOf gives for the store in the path, so the order's id alone does not
  // reach it. An id that is no number becomes NaN, equals no order_id and gets the same refusal as
  // an unknown one.
  const orderOf = (context: Context) => {
    const { store, id } = context.req.param()
    const order = salesOf(world, Number(store)).find(({ order_id }) => order_id === Number(id))
    demand(order, '订单不存在')
    return order
  }
  const refundOf = (context: Context) => {
    const { store, id } = context.req.param()
    const refund = claimsOf(world, Number(store)).find(({ refund_order_id }) => refund_order_id === Number(id))
    demand(refund, '退款申请不存在或已撤销')
    return refund
  }

  app.get('/api/admin/:store/order_list', ownStore, (context) => {
    const { status = '', keyword = '' } = context.req.query()
    // A status without a tab gives undefined, and `?? true` then keeps the order. The tabs test
    // the order itself, so they have to run before saleRecord turns it into a record.
    const sales = salesOf(world, Number(context.req.param('store')))
      .filter((order) => TABS[status]?.has(order) ?? true)
      .map((order) => saleRecord(world, order))
    // join() puts a comma between the number, the name and the goods, so that the end of one does
    // not run into the start of the next.
    const found = sales.filter(({ order_sn, real_name, orderProduct }) =>
      holds(
        [order_sn, real_name, ...orderProduct.map(({ cart_info }) => cart_info.product.store_name)].join(),
        keyword,
      ),
    )
    return paged(context, found.map(shownSale))
  })
  app.get('/api/admin/:store/order/:id', ownStore, (context) =>
    ok(context, shownSalePage(saleRecord(world, orderOf(context)))),
  )

  app.post('/api/admin/:store/mark/:id', ownStore, async (context) => {
    // Arguments run from left to right, so an unknown order is refused before the body is read.
    remark(orderOf(context), (await context.req.json<{ remark: string }>()).remark)
    return ok(context, [], '备注成功')
  })
  app.post('/api/admin/:store/price/:id', ownStore, async (context) => {
    const { total_price, pay_postage } = await context.req.json<{ total_price: number; pay_postage: string }>()
    changePrice(orderOf(context), toCents(total_price), toCents(pay_postage))
    return ok(context, [], '改价成功')
  })
  app.post('/api/admin/:store/duigong_aduit/:id', ownStore, async (context) => {
    const { duigong_aduit } = await context.req.json<{ duigong_aduit: string }>()
    // Only the string '1' approves; any other value, even the number 1, is passed on as false.
    reviewTransfer(world, orderOf(context), duigong_aduit === '1')
    return ok(context, [], '审核成功')
  })

  app.get('/api/admin/:store/delivery_config', ownStore, (context) =>
    ok(context, { tarvo_serve_dump: 1, delivery_status: 1 } satisfies DeliveryConfig),
  )
  /** Some carriers have several waybills, and the last none. */
  app.get('/api/store/expr/temps', (context) => {
    const place = Number(context.req.query('com')) - 1
    const waybill = (temp_id: string, title: string, number: number): Waybill => ({
      temp_id,
      title: `${carriers[place]}${title}`,
      pic: waybillPicture(number, carriers[place]),
    })
    // An even place keeps both waybills and an odd one just the first: com=1 gives place 0 and 2 -
    // 0 = 2, com=2 gives place 1 and 2 - 1 = 1. The last carrier is tested for first, whatever its
    // place.
    const all = [waybill(`${place}-1`, '一联单', 1), waybill(`${place}-2`, '二联单', 2)]
    return ok(context, { data: place === carriers.length - 1 ? [] : all.slice(0, 2 - (place % 2)) })
  })
  app.post('/api/admin/:store/delivery/:id', ownStore, async (context) => {
    deliver(world, orderOf(context), await context.req.json<Shipment>())
    return ok(context, [], '发货成功')
  })

  app.get('/api/server/:store/refund/lst', ownStore, (context) => {
    const { keyword = '' } = context.req.query()
    const claims = claimsOf(world, Number(context.req.param('store'))).map((refund) => claimRecord(world, refund))
    const found = claims.filter(({ refund_order_sn, refundProduct }) =>
      holds(
        [refund_order_sn, ...refundProduct.map(({ product }) => product.cart_info.product.store_name)].join(),
        keyword,
      ),
    )
    return paged(context, found.map(shownClaim))
  })
  app.get('/api/server/:store/refund/detail/:id', ownStore, (context) =>
    ok(context, shownClaim(claimRecord(world, refundOf(context)))),
  )
  app.get('/api/server/:store/refund/get/:id', ownStore, (context) => {
    const refund = refundOf(context)
    // The data for a decision is given only while the status is 0; the detail route has no such
    // condition.
    demand(refund.status === 0, '退款申请已处理')
    return ok(context, reviewRecord(world, refund))
  })
  app.post('/api/server/:store/refund/mark/:id', ownStore, async (context) => {
    remark(refundOf(context), (await context.req.json<{ mer_mark: string }>()).mer_mark)
    return ok(context, [], '备注成功')
  })
  app.post('/api/server/:store/refund/status/:id', ownStore, async (context) => {
    const decision = await context.req.json<Decision>()
    decide(world, refundOf(context), decision)
    return ok(context, [], decision.status === 1 ? '已同意退款' : '已拒绝退款')
  })
}) satisfies Routes
