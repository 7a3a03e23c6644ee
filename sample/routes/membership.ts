/*
 * Sells two memberships, the plans that go with a company's form and the SVIP, and keeps the
 * forms. Both purchases put what the payment brings into a callback, `join` or `paid`. It runs at
 * once when a plan costs nothing, goes to `preparePayment`, or waits in `purchases` until a
 * receipt comes. `saved` and `purchases` belong to this registration and not to `world`, so they
 * start afresh with the server.
 */
import type { SavedMembershipForm, SvipOrder, SvipState } from '../../src/api/records/membership'
import type { PayReply } from '../../src/api/records/order'
import { categoryPicture } from '../pictures'
import { drawFlyer } from '../pictures/flyers'
import { drawing, ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import {
  BENEFITS,
  createSavedForms,
  extendSvip,
  hasBetter,
  joinPlan,
  plans,
  plansFor,
  questions,
  svipPlans,
  trialPlan,
} from '../world/membership'
import { toCents, toText } from '../world/money'
import { preparePayment } from '../world/payments'
import { demand } from '../world/refusal'
import { timeText } from '../world/time'

export default ((app, world) => {
  // The forms by uid. The routes below fill and show them, and a purchase hands the buyer's form
  // to `joinPlan`.
  const saved = createSavedForms()
  app.get('/api/user/v2/mer_select_values', (context) => ok(context, questions))
  app.get('/api/user/v2/submit_detail', signedIn, (context) =>
    ok(context, saved.get(context.var.person.user.uid) ?? []),
  )
  app.post('/api/user/v2/submit_merchant', signedIn, async (context) => {
    const form = await context.req.json<SavedMembershipForm>()
    demand(form.mer_name && form.name && form.phone, '请填写企业基本信息')
    demand(form.category_ids?.length, '请选择主营业务')
    // The id stands after the spread, so it wins over one in the form. A second submission
    // replaces the fields but keeps the first one's id, and a new id is drawn only when there is
    // none.
    const { uid } = context.var.person.user
    // Each user has one, whatever the request says. It becomes an application with the payment.
    saved.set(uid, { ...form, mer_intention_id: saved.get(uid)?.mer_intention_id ?? world.nextId() })
    return ok(context, [], '提交成功')
  })

  app.get('/api/svip/pay_msvip_lst', (context) =>
    ok(context, { list: plansFor(context.var.person?.user, world.now()) }),
  )
  app.post('/api/svip/pay_msvip', signedIn, async (context) => {
    type Purchase = { group_data_id: string | number; pay_type: string; spread_uid?: string | number }
    const { group_data_id, pay_type, spread_uid } = await context.req.json<Purchase>()
    const { person } = context.var
    // The trial is not sold through `svipPlans` but here, next to `plans`. `Number` lets the id
    // come as text or as a number.
    const plan = [...plans, trialPlan].find((plan) => plan.group_data_id === Number(group_data_id))
    demand(plan, '会员套餐不存在')
    demand(!hasBetter(person.user, plan, world.now()), '您的会员已包含该套餐的权益，无需开通')
    // The form is read when `join` runs, not when the order is made, so one that is submitted
    // before the payment completes still counts. Without `spread_uid` a 0 is passed.
    const join = () => joinPlan(world, person, plan, saved.get(person.user.uid), Number(spread_uid ?? 0))
    const order_id = world.nextId()
    const cents = toCents(plan.value.price)
    // With a price of 0 there is nothing to pay: the membership begins at once, and the status is
    // "success" in place of the way of paying.
    if (!cents) {
      join()
      return ok(context, { status: 'success', result: { order_id } } satisfies PayReply)
    }
    const result = preparePayment(world, order_id, pay_type, cents, join)
    return ok(context, { status: pay_type, result } satisfies PayReply)
  })

  /** Orders that wait for Apple's receipt. */
  const purchases = new Map<number, () => void>()

  app.get('/api/svip/user_info', signedIn, (context) => {
    const { user, svip } = context.var.person
    // `is_svip` is 1 only while the end lies in the future. A membership that has run out still
    // shows its end time, and an end of 0 shows as empty text.
    const state: SvipState = {
      user: {
        is_svip: svip.end > world.now() ? 1 : 0,
        svip_endtime: svip.end ? timeText(svip.end) : '',
        svip_save_money: user.svip_save_money ?? '0.00',
      },
      interests: BENEFITS.map((name, place) => ({ name, on_pic: categoryPicture(place + 9) })),
    }
    return ok(context, state)
  })
  app.get('/api/svip/pay_lst', (context) => ok(context, { list: svipPlans.map(({ plan }) => plan) }))

  app.post('/api/svip/pay/:id', signedIn, async (context) => {
    const chosen = svipPlans.find(({ plan }) => plan.group_data_id === Number(context.req.param('id')))
    demand(chosen, '会员套餐不存在')
    const { pay_type } = await context.req.json<{ pay_type: string }>()
    const { plan, days } = chosen
    const { person } = context.var
    const order_id = world.nextId()
    const cents = toCents(plan.value.price)
    // Listed before it is paid, with status 0 and no end time, and newest first. `paid` later
    // changes this same object, so the list needs no second entry.
    const order: SvipOrder = {
      title: `SVIP${plan.value.svip_name}`,
      pay_type,
      pay_price: toText(cents),
      status: 0,
      end_time: '',
      create_time: timeText(world.now()),
    }
    person.svip.orders.unshift(order)
    // The extension has to come first, because `end_time` is read from the new `person.svip.end`;
    // the other way round the order would show the old end.
    const paid = () => {
      extendSvip(world, person, days)
      Object.assign(order, { status: 1, end_time: timeText(person.svip.end) })
    }
    // Other ways of paying hand `paid` to `preparePayment`. For "applepay" the reply holds just
    // the order id, and `paid` waits in `purchases` until the app sends that id back with a
    // receipt.
    if (pay_type !== 'applepay') {
      const result = preparePayment(world, order_id, pay_type, cents, paid)
      return ok(context, { status: pay_type, result } satisfies PayReply)
    }
    purchases.set(order_id, paid)
    return ok(context, { status: pay_type, result: { order_id } } satisfies PayReply)
  })

  /** The same receipt may come again, and then brings nothing more. */
  app.post('/api/svip/verify_receipt', signedIn, async (context) => {
    const { receipt, order_id } = await context.req.json<{ receipt: string; order_id: string | number }>()
    demand(receipt, '支付凭证无效')
    // The keys are numbers, so an id sent as text has to be converted to be found. Once the entry
    // is deleted, `?.()` has nothing to call and the reply is still a success.
    purchases.get(Number(order_id))?.()
    purchases.delete(Number(order_id))
    return ok(context)
  })
  app.get('/api/user/svip_order/lst', signedIn, (context) => paged(context, context.var.person.svip.orders))

  /** A code that leads to a web page. */
  app.get('/api/store/merchant/qrcode3', (context) =>
    ok(context, { image: `/pictures/qr.svg?text=${encodeURIComponent(context.req.query('redirect_url') ?? '')}` }),
  )

  /** What the app shows around the memberships. */
  app.get('/uploads/def/miniProgram/:file', async (context, next) => {
    // Drops the extension, so "card.png" asks for the drawing "card". A name without a drawing
    // goes on to the next handler.
    const picture = drawFlyer(context.req.param('file').replace(/\.\w+$/, ''))
    return picture ? drawing(context, picture) : next()
  })
}) satisfies Routes
