import type { SavedMembershipForm, SvipOrder, SvipState } from '../../src/api/records/membership'
import type { PayReply } from '../../src/api/records/order'
import { categoryPicture } from '../pictures'
import { drawFlyer } from '../pictures/flyers'
import { drawing, ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { applyForMembership } from '../world/applications'
import {
  BENEFITS,
  createSavedForms,
  grantMembership,
  plans,
  plansFor,
  questions,
  svipPlans,
  trialPlan,
  type Svip,
} from '../world/membership'
import { toCents, toText } from '../world/money'
import { rewardPartners } from '../world/partners'
import { preparePayment } from '../world/payments'
import { demand } from '../world/refusal'
import { DAY, timeText } from '../world/time'

export default ((app, world) => {
  const saved = createSavedForms()
  app.get('/api/user/v2/mer_select_values', (context) => ok(context, questions))
  app.get('/api/user/v2/submit_detail', signedIn, (context) =>
    ok(context, saved.get(context.var.person.user.uid) ?? []),
  )
  app.post('/api/user/v2/submit_merchant', signedIn, async (context) => {
    const form = await context.req.json<SavedMembershipForm>()
    demand(form.mer_name && form.name && form.phone, '请填写企业基本信息')
    demand(form.category_ids?.length, '请选择主营业务')
    const { person } = context.var
    const { uid } = person.user
    // Each user has one, whatever the request says.
    const mer_intention_id = applyForMembership(world, person, saved.get(uid)?.mer_intention_id, form.mer_name)
    saved.set(uid, { ...form, mer_intention_id })
    return ok(context, [], '提交成功')
  })

  app.get('/api/svip/pay_msvip_lst', (context) => ok(context, { list: plansFor(context.var.person?.user.is_msvip) }))
  app.post('/api/svip/pay_msvip', signedIn, async (context) => {
    type Purchase = { group_data_id: string | number; pay_type: string; spread_uid?: string | number }
    const { group_data_id, pay_type, spread_uid } = await context.req.json<Purchase>()
    const { person } = context.var
    const { uid } = person.user
    const plan = [...plans, trialPlan].find((plan) => plan.group_data_id === Number(group_data_id))
    demand(plan, '会员套餐不存在')
    const grant = () => grantMembership(world, person, plan, saved.get(uid)?.mer_name ?? '')
    if (world.people.has(Number(spread_uid)) && Number(spread_uid) !== uid) person.spread_uid ||= Number(spread_uid)
    const order_id = world.nextId()
    const cents = toCents(plan.value.price)
    const paid = () => {
      grant()
      rewardPartners(world, person, cents, plan.value.svip_name)
    }
    if (!cents) {
      demand(!(person.user.is_msvip > 1), '您已是付费会员，无需开通标准版')
      grant()
      return ok(context, { status: 'success', result: { order_id } } satisfies PayReply)
    }
    const result = preparePayment(world, order_id, pay_type, cents, paid)
    return ok(context, { status: pay_type, result } satisfies PayReply)
  })

  const members = new Map<number, Svip>()
  const svipOf = (uid: number) => {
    const svip = members.get(uid) ?? { end: 0, orders: [] }
    members.set(uid, svip)
    return svip
  }
  /** Orders that wait for Apple's receipt. */
  const purchases = new Map<number, () => void>()

  app.get('/api/svip/user_info', signedIn, (context) => {
    const { end, orders } = svipOf(context.var.person.user.uid)
    const runs = end > world.now()
    const state: SvipState = {
      user: {
        is_svip: runs ? 1 : 0,
        svip_endtime: end ? timeText(end) : '',
        svip_save_money: toText(orders.filter(({ status }) => status).length * 3680),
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
    const svip = svipOf(context.var.person.user.uid)
    const order_id = world.nextId()
    const cents = toCents(plan.value.price)
    const order: SvipOrder = {
      title: `SVIP${plan.value.svip_name}`,
      pay_type,
      pay_price: toText(cents),
      status: 0,
      end_time: '',
      create_time: timeText(world.now()),
    }
    svip.orders.unshift(order)
    const paid = () => {
      svip.end = Math.max(svip.end, world.now()) + days * DAY
      Object.assign(order, { status: 1, end_time: timeText(svip.end) })
    }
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
    purchases.get(Number(order_id))?.()
    purchases.delete(Number(order_id))
    return ok(context)
  })
  app.get('/api/user/svip_order/lst', signedIn, (context) => paged(context, svipOf(context.var.person.user.uid).orders))

  /** A code that leads to a web page. */
  app.get('/api/store/merchant/qrcode3', (context) =>
    ok(context, { image: `/pictures/qr.svg?text=${encodeURIComponent(context.req.query('redirect_url') ?? '')}` }),
  )

  /** What the app shows around the memberships. */
  app.get('/uploads/def/miniProgram/:file', async (context, next) => {
    const picture = drawFlyer(context.req.param('file').replace(/\.\w+$/, ''))
    return picture ? drawing(context, picture) : next()
  })
}) satisfies Routes
