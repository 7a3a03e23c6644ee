/*
 * Registers a company's people for an event and adds their exhibitor cards, both on the word of
 * the company's contact. `send_sms` must come first: it notes in `codes` how long the phone's code
 * holds. The two submitting handlers then pass phone, code, event and company to `vouchedBy`,
 * write to the world, and only at the end remove the code.
 */
import type { RegisteringCompany } from '../../src/api/records/pass'
import { ok, paged, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { FAIR } from '../world/fairs'
import { addCards, type NewCard } from '../world/passes'
import { isMobile } from '../world/people'
import { demand } from '../world/refusal'
import { companiesAt } from '../world/registrations'
import { eventOf } from '../world/tickets'
import { CODE, CODE_LIFE } from './signIn'

/**
 * Sent along with a form, and split from the rest of the body before the check.
 */
interface Vouched {
  phone: string
  code: string
}

/** Companies register their people for an event; whoever answers for a company vouches with a code. */
export default ((app, world) => {
  /** Until when the code that was sent to a phone holds. */
  const codes = new Map<string, number>()

  app.post('/api/auth/send_sms', async (context) => {
    const { phone = '' } = await context.req.json<{ phone?: string }>()
    if (!isMobile(phone)) return refuse(context, '手机号码格式不正确')
    // Asking again replaces the earlier time, so the code's life starts anew.
    codes.set(phone, world.now() + CODE_LIFE)
    return ok(context, [], '发送成功')
  })

  /** The company that has vouched; its code is used up once all else is in order. */
  function vouchedBy({ phone, code }: Vouched, event: ReturnType<typeof eventOf>, czs_id: unknown) {
    // A phone that was sent no code counts as 0, long past, and so fails like an expired one. At
    // the exact moment of expiry the code no longer holds.
    demand(code === CODE && (codes.get(phone) ?? 0) > world.now(), '验证码错误或已过期')
    const company = companiesAt(world, event).find((company) => company.czs_id === Number(czs_id))
    // An unknown company has no phone to compare and is refused here too, so callers get a company
    // that exists.
    demand(company?.phone === phone, '该手机号不是所选公司的负责人')
    return company
  }

  app.get('/api/store/product/czs_lst_all', (context) =>
    paged(
      context,
      companiesAt(world, eventOf(world, context.req.query('product_id'))).map(
        ({ czs_id, czs_avatar, czs_name, phone }): RegisteringCompany => ({
          czs_id,
          czs_avatar,
          company_name: czs_name,
          phone,
        }),
      ),
    ),
  )

  app.post('/api/user/submit_info3', signedIn, async (context) => {
    interface Request extends Vouched {
      product_id: string
      czs_id: number
      form: { name?: string; phone?: string; job?: string }[]
    }
    // `vouched` gathers what remains of the body, the phone and the code.
    const { product_id, czs_id, form, ...vouched } = await context.req.json<Request>()
    const event = eventOf(world, product_id)
    demand(
      form.every(({ name }) => name),
      '请填写姓名',
    )
    const { czs_name: company } = vouchedBy(vouched, event, czs_id)
    // Here `czs_id` is a fresh number for each person, not the company's from the request. The
    // company's name comes from the found company, not from the form.
    const people = form.map(({ name = '', phone = '', job = '' }) => ({
      czs_id: world.nextId(),
      product_id: event.product_id,
      name,
      phone,
      job,
      company,
    }))
    world.registered.unshift(...people)
    // Removed here and not in `vouchedBy`, so that a refused form leaves the code usable for
    // another try until it expires.
    codes.delete(vouched.phone)
    return ok(context, [], '提交成功')
  })

  // Two addresses share one handler and behave alike.
  for (const path of ['add_czs_card2', 'add_czs_card2_2']) {
    app.post(`/api/store/product/${path}`, signedIn, async (context) => {
      const { json_str, ...vouched } = await context.req.json<Vouched & { json_str: NewCard[] }>()
      // The first card tells for which event and company the sender vouches; an empty list has
      // none and is refused.
      const [first] = json_str
      demand(first, '请填写参展人信息')
      vouchedBy(vouched, eventOf(world, first.product_id), first.czs_id)
      addCards(world, context.var.person, json_str)
      codes.delete(vouched.phone)
      return ok(context, [], '提交成功')
    })
  }

  app.get('/api/common/get_zh_id', (context) => ok(context, { qrcode_zh_id: FAIR.product_id }))
}) satisfies Routes
