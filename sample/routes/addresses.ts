/*
 * Serves a signed-in person's delivery addresses and invoice titles: listing, reading, saving and
 * deleting. Every handler works on the lists held by the person in the request's context, so an id
 * from somebody else's list counts as not found. Saving checks the sent fields before `keep` is
 * called, and ids come from the world or the earlier entry, not from the body.
 */
import type { AddressDetail } from '../../src/api/records/address'
import type { InvoiceTitle } from '../../src/api/records/invoice'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { addressRow, inOrder, keep } from '../world/addresses'
import type { Person } from '../world/people'
import { demand } from '../world/refusal'
import { omit } from '../world/rows'

/** Where goods go, and to whom invoices are made out. */
export default ((app, world) => {
  // Ids arrive as text from a path and are made numbers for the strict comparison. Callers rely on
  // getting the stored object itself, not a copy, since deleting looks it up by identity.
  function addressOf({ addresses }: Person, id: string | number) {
    const address = addresses.find(({ address_id }) => address_id === Number(id))
    demand(address, '地址不存在')
    return address
  }

  app.get('/api/user/address/lst', signedIn, (context) =>
    ok(context, { list: inOrder(context.var.person.addresses).map(addressRow) }),
  )

  app.get('/api/user/address/detail/:id', signedIn, (context) =>
    ok(context, addressOf(context.var.person, context.req.param('id'))),
  )

  app.post('/api/user/address/create', signedIn, async (context) => {
    const { person } = context.var
    // One route both adds and changes: without an `address_id`, or with 0 or empty text, a new
    // entry is made. The id is split off so that the stored one is kept, whatever type was sent.
    const { address_id, ...sent } = await context.req.json<AddressDetail>()
    const earlier = address_id ? addressOf(person, address_id) : undefined
    // An empty `area` list is refused too, as its length of 0 counts as missing.
    demand(sent.real_name && sent.detail && sent.area?.length, '请填写完整的收货地址')
    keep(person.addresses, { ...sent, address_id: earlier?.address_id ?? world.nextId() }, earlier)
    return ok(context, [], earlier ? '修改成功' : '添加成功')
  })

  app.post('/api/user/address/delete/:id', signedIn, (context) => {
    const { addresses } = context.var.person
    // The lookup has to succeed first: for an unknown entry `indexOf` would give -1, and `splice`
    // would then remove the last address.
    addresses.splice(addresses.indexOf(addressOf(context.var.person, context.req.param('id'))), 1)
    return ok(context, [], '删除成功')
  })

  function titleOf({ invoiceTitles }: Person, id: string) {
    const title = invoiceTitles.find(({ user_receipt_id }) => user_receipt_id === Number(id))
    demand(title, '发票抬头不存在')
    return title
  }

  // Type 2 titles need a tax number, and if `receipt_type` is 2 as well, also address, phone, bank
  // and account. Both are compared with the number 2, so the text '2' would not match. The email
  // is checked for all titles.
  function check({ receipt_title_type, receipt_type, ...title }: InvoiceTitle) {
    demand(title.receipt_title, '请填写发票抬头')
    if (receipt_title_type === 2) {
      demand(title.duty_paragraph, '请填写公司税号')
      const account = title.address && title.tel && title.bank_name && title.bank_code
      demand(receipt_type !== 2 || account, '增值税专用发票请填写注册地址、电话和银行账号')
    }
    demand(/^\S+@\S+\.\S+$/.test(title.email), '请填写正确的邮箱')
  }

  app.get('/api/user/receipt/lst', signedIn, (context) => {
    const type = context.req.query('receipt_title_type')
    const own = context.var.person.invoiceTitles
    // Without a type in the query, titles of all types are listed.
    const found = inOrder(own.filter(({ receipt_title_type }) => !type || receipt_title_type === Number(type)))
    return ok(
      context,
      found.map((title) => omit(title, 'receipt_title_type')),
    )
  })

  app.get('/api/user/receipt/detail/:id', signedIn, (context) =>
    ok(context, titleOf(context.var.person, context.req.param('id'))),
  )

  app.post('/api/user/receipt/create', signedIn, async (context) => {
    const title = await context.req.json<InvoiceTitle>()
    check(title)
    // The new id stands after the spread, so it replaces any id sent along.
    keep(context.var.person.invoiceTitles, { ...title, user_receipt_id: world.nextId() })
    return ok(context, [], '添加成功')
  })

  app.post('/api/user/receipt/update/:id', signedIn, async (context) => {
    const earlier = titleOf(context.var.person, context.req.param('id'))
    const title = await context.req.json<InvoiceTitle>()
    check(title)
    // The earlier id wins over one in the body, so a change cannot move the title to another id.
    keep(context.var.person.invoiceTitles, { ...title, user_receipt_id: earlier.user_receipt_id }, earlier)
    return ok(context, [], '修改成功')
  })

  app.post('/api/user/receipt/delete/:id', signedIn, (context) => {
    const { invoiceTitles } = context.var.person
    invoiceTitles.splice(invoiceTitles.indexOf(titleOf(context.var.person, context.req.param('id'))), 1)
    return ok(context, [], '删除成功')
  })
}) satisfies Routes
