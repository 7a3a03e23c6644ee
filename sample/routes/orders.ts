/*
 * Serves a buyer's own orders: listing and counting them, paying, cancelling, deleting, taking
 * delivery, tracking, invoices and leaving a group purchase. The signed-in person goes into each
 * lookup of an order along with the id from the path, and the world's functions then change what
 * was found. Lists and counts share one filter, so that a tab and its number agree. The transfer
 * account and the contract at the end are open to visitors who are not signed in.
 */
import type { InvoiceTitle } from '../../src/api/records/invoice'
import type { GroupOrder, Order, TransferAccount } from '../../src/api/records/order'
import type { OrderCounts } from '../../src/api/records/user'
import { writePdf } from '../pdf'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { askForInvoice } from '../world/invoices'
import { toText } from '../world/money'
import { amountOf, closeOrder, deleteOrder, orderOf, payableOrders, takeDelivery, unpaidOrders } from '../world/orders'
import { trackOf } from '../world/parcels'
import type { Person } from '../world/people'
import type { PlacedOrder } from '../world/placing'
import { orderRecord } from '../world/records'
import { isUnderWay, refundOrder } from '../world/refunds'
import { demand } from '../world/refusal'
import { shownOrder, shownOrderPage } from '../world/shown'
import { leaveTeam } from '../world/teams'
import { holds } from '../world/words'

/** The tabs of the order list, by the status that they ask for; any other lists all. */
const TABS: Record<string, (order: PlacedOrder) => boolean> = {
  '-3': ({ paid }) => paid === 0,
  '0': ({ paid, status }) => paid === 1 && status === 0,
  '1': ({ status }) => status === 1,
  '2': ({ status }) => status === 2,
}

/** What a search for orders looks through. */
const wordsOf = (order: Order) =>
  [
    order.order_sn,
    order.merchant.mer_name,
    ...order.orderProduct.map((line) => line.cart_info.product.store_name),
  ].join()

/**
 * The `listed` helper keeps one person's orders by tab. A status without a tab, such as the empty
 * default, lists them all, those with is_del set included. A tab leaves these out, and so do the
 * counts below, which go through the same helper.
 */
export default ((app, world) => {
  const listed = ({ user }: Person, status: string) =>
    world.orders.filter((order) => order.uid === user.uid && (!TABS[status] || (!order.is_del && TABS[status](order))))

  app.get('/api/order/list', signedIn, (context) => {
    const { status = '', keyword = '' } = context.req.query()
    const records = listed(context.var.person, status).map((order) => orderRecord(world, order))
    // The search runs on the full records, because wordsOf needs the store's name and the goods;
    // only what it keeps is turned into the shown form.
    return paged(context, records.filter((record) => holds(wordsOf(record), keyword)).map(shownOrder))
  })

  app.get('/api/order/number', signedIn, (context) => {
    const { person } = context.var
    // The first four counts use the keys of TABS, so a key changed there must be changed here too:
    // a missing tab would count every order. Refunds are counted from their own list, and only
    // while they are under way.
    const counts: OrderCounts = {
      noPay: listed(person, '-3').length,
      noPostage: listed(person, '0').length,
      noDeliver: listed(person, '1').length,
      noComment: listed(person, '2').length,
      shouhou: world.refunds.filter((refund) => refund.uid === person.user.uid && isUnderWay(refund)).length,
    }
    return ok(context, counts)
  })

  app.get('/api/order/detail/:id', signedIn, (context) =>
    ok(context, shownOrderPage(orderRecord(world, orderOf(world, context.var.person, context.req.param('id'))))),
  )

  app.get('/api/order/group_order_detail/:id', signedIn, (context) => {
    const orders = payableOrders(world, context.var.person, context.req.param('id'))
    // One payment can cover several orders, and the group's id and closing time are read from the
    // first. The cast promises at least one order; an empty list would throw here.
    const [{ group_order_id, cancel_unix }] = orders as [PlacedOrder]
    const pay_price = toText(amountOf(orders))
    return ok(context, { group_order_id, cancel_unix, pay_price, total_price: pay_price } satisfies GroupOrder)
  })

  app.post('/api/order/cancel/:id', signedIn, async (context) => {
    const { reason } = await context.req.json<{ reason: string }>()
    // The id can stand for more than one unpaid order, and each of them is closed with the same
    // reason.
    for (const order of unpaidOrders(world, context.var.person, context.req.param('id'))) {
      closeOrder(world, order, reason)
    }
    return ok(context, [], '取消成功')
  })

  app.post('/api/order/del/:id', signedIn, (context) => {
    deleteOrder(world, orderOf(world, context.var.person, context.req.param('id')))
    return ok(context, [], '删除成功')
  })

  app.post('/api/order/take/:id', signedIn, (context) => {
    takeDelivery(world, orderOf(world, context.var.person, context.req.param('id')))
    return ok(context, [], '收货成功')
  })

  app.post('/api/order/express/:id', signedIn, (context) =>
    ok(context, trackOf(orderOf(world, context.var.person, context.req.param('id')), world.now())),
  )

  app.post('/api/order/receipt/:id', signedIn, async (context) => {
    const order = orderOf(world, context.var.person, context.req.param('id'))
    demand(!order.receipt, '该订单已申请过发票')
    // The stored receipt is what the demand above looks for, so a later request for the same order
    // is refused.
    order.receipt = askForInvoice(world, await context.req.json<InvoiceTitle>())
    return ok(context, [], '申请成功')
  })

  app.post('/api/store/product/group/cancel', signedIn, async (context) => {
    const { group_buying_id } = await context.req.json<{ group_buying_id: string | number }>()
    // leaveTeam has to come first, as it hands over the order that is then refunded. The id may
    // arrive as text or as a number, hence Number().
    refundOrder(world, leaveTeam(world, context.var.person.user.uid, Number(group_buying_id)))
    return ok(context, [], '取消成功，款项将原路退回')
  })

  /** Where a transfer goes: to a store, or to the platform. */
  app.get('/api/order/duigong_config', (context) => {
    const id = context.req.query('mer_id')
    // Without a mer_id, Number(undefined) is NaN, which equals no store, and each field falls back
    // to the platform's value. For a store, slice(0, -1) drops the last character of its city, so
    // 苏州市 becomes 苏州 in the bank's name.
    const store = world.merchants.find(({ mer_id }) => mer_id === Number(id))
    const account: TransferAccount = {
      duigong_name: store?.mer_name ?? '上海塑联信息科技有限公司',
      duigong_account: `6230 5800 ${id ?? '1000'}0 8216`,
      duigong_bank: `申江银行${store?.city.slice(0, -1) ?? '上海'}分行营业部`,
      duigong_union: `3092900${id ?? '100'}18`,
      duigong_shibie: `VT${id ?? '100'}6688`,
    }
    return ok(context, account)
  })

  app.get('/uploads/contract/*', (context) => {
    // The whole path of the request has to equal an order's hetong_url; the PDF is written anew
    // from that order for each request and not kept.
    const order = world.orders.find(({ hetong_url }) => hetong_url === context.req.path)
    if (!order) return context.notFound()
    const contract = writePdf('展位租赁合同（示例）', [
      `合同编号：${order.order_sn}`,
      `参展单位：${order.gz_list[0]?.company_name}`,
      `展位：${order.orderProduct[0]!.svg_id}`,
      `费用：${order.pay_price} 元`,
    ])
    return context.body(contract, 200, { 'Content-Type': 'application/pdf' })
  })
}) satisfies Routes
