/*
 * Lists the invoice requests on a user's orders, lets the user change or withdraw one, and serves
 * the finished invoice as a PDF. `isIssued`, asked with the world's current time, divides the two
 * stages: until it holds a request can be changed, and from then on the PDF can be fetched. The
 * request lives in `order.receipt`, which the handlers change in place.
 */
import { writePdf } from '../pdf'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { applicationRecord, invoiceAddress, invoicedOrders, isIssued } from '../world/invoices'
import type { Person } from '../world/people'
import { demand } from '../world/refusal'
import { shownInvoice } from '../world/shown'

/** What users have asked invoices for. */
export default ((app, world) => {
  // Searches only what `invoicedOrders` gives for this person. An id that is no number becomes
  // NaN, which equals nothing, and is refused like an unknown one.
  function orderOf(person: Person, id: string) {
    const order = invoicedOrders(world, person).find(({ receipt }) => receipt!.order_receipt_id === Number(id))
    demand(order, '发票申请不存在')
    return order
  }

  app.get('/api/user/receipt/order', signedIn, (context) =>
    paged(
      context,
      invoicedOrders(world, context.var.person).map((order) => shownInvoice(applicationRecord(world, order))),
    ),
  )

  app.get('/api/user/receipt/order/:id', signedIn, (context) => {
    return ok(context, shownInvoice(applicationRecord(world, orderOf(context.var.person, context.req.param('id')))))
  })

  app.get('/api/user/receipt/update_receipt/:id', signedIn, (context) => {
    const order = orderOf(context.var.person, context.req.param('id'))
    // Stands before both branches, so an issued invoice can be neither withdrawn nor sent to
    // another mailbox.
    demand(!isIssued(order, world.now()), '发票已开具，不能修改')
    const { is_cancel, email = '' } = context.req.query()
    if (is_cancel === '1') {
      // Only the request goes and the order stays. The download below then answers "not found" for
      // it.
      order.receipt = undefined
    } else {
      demand(/^\S+@\S+\.\S+$/.test(email), '请填写正确的邮箱')
      // Replaces the email alone; the title and tax number are copied from the old request.
      order.receipt!.receipt_info = { ...order.receipt!.receipt_info, email }
    }
    return ok(context)
  })

  app.get('/uploads/invoice/*', (context) => {
    const order = world.orders.find((order) => invoiceAddress(order) === context.req.path)
    if (!order?.receipt || !isIssued(order, world.now())) return context.notFound()
    const { receipt_title, duty_paragraph } = order.receipt.receipt_info
    const invoice = writePdf('电子发票（示例）', [
      `购买方：${receipt_title}`,
      `税号：${duty_paragraph || '无'}`,
      ...order.orderProduct.map(({ cart_info, product_num }) => `${cart_info.product.store_name} x${product_num}`),
      `价税合计：${order.pay_price} 元`,
    ])
    return context.body(invoice, 200, { 'Content-Type': 'application/pdf' })
  })
}) satisfies Routes
