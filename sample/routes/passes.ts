/*
 * Serves the passes for a fair: listing a person's exhibitor cards and visitor tickets, adding
 * cards, and giving the code that is shown at the gate. Cards are kept in world.fairCards, and
 * describeCards or exhibitorPasses turns them into what a list shows. Two more routes fill the
 * choices of a form, first the fair and then a company at it. The last one returns the fields of a
 * business card.
 */
import type { CardFair } from '../../src/api/records/pass'
import { avatarPicture } from '../pictures'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { createFairCalendar, isConference } from '../world/fairCalendar'
import { addCards, describeCards, exhibitorPasses, fairOf, visitorPasses, type NewCard } from '../world/passes'
import { demand } from '../world/refusal'
import { companiesAt } from '../world/registrations'
import { pick } from '../world/rows'
import { eventOf } from '../world/tickets'
import { holds } from '../world/words'

/** The cards and tickets that people show at the gate of a fair. */
export default ((app, world) => {
  app.get('/api/store/product/czs_card_lst', signedIn, (context) => {
    const { uid, order_id, mer_id, keyword = '' } = context.req.query()
    const { person } = context.var
    const ofCompany = world.fairCards.filter(
      (card) =>
        card.uid === person.user.uid &&
        (order_id ? card.order_id === Number(order_id) : card.mer_id === Number(mer_id)),
    )
    // A uid in the query only switches to the person's exhibitor passes; its value is not used, as
    // the person comes from the session. Without it the cards of one order are listed, or those of
    // one store if no order_id is given.
    const cards = uid ? exhibitorPasses(world, person) : describeCards(world, ofCompany)
    return paged(
      context,
      cards.filter(({ name, zhanhui_name }) => holds(`${name}${zhanhui_name}`, keyword)),
    )
  })
  app.get('/api/store/product/gz_lst', signedIn, (context) => paged(context, visitorPasses(world, context.var.person)))

  app.post('/api/store/product/add_czs_card', signedIn, async (context) => {
    const { json_str } = await context.req.json<{ json_str: NewCard[] }>()
    addCards(world, context.var.person, json_str)
    return ok(context, [], '提交成功')
  })

  app.get('/api/order/verify_code2', signedIn, (context) => {
    const id = Number(context.req.query('czs_card_id'))
    const { uid } = context.var.person.user
    // Both the person who owns the card and the one who holds it may fetch its code. For anyone
    // else the card counts as not found.
    const card = world.fairCards.find((card) => card.czs_card_id === id && [card.uid, card.holder].includes(uid))
    demand(card, '展商证不存在')
    // describeCards works on a list, so the one card goes in as a list and comes out at index 0.
    return ok(context, { qrcode: describeCards(world, [card])[0]!.qrcode })
  })

  app.get('/api/store/product/zh_lst_select', signedIn, (context) => {
    // Leaves out conferences and fairs that have ended; a fair that is still running stays. The
    // first six in the calendar's order are offered.
    const fairs = createFairCalendar(world.now()).filter((event) => !isConference(event) && event.end > world.now())
    return ok(
      context,
      fairs
        .slice(0, 6)
        .map((event): CardFair => pick(fairOf(event, world), 'product_id', 'image', 'zhanhui_name', 'zhanhui_name_en')),
    )
  })
  app.get('/api/store/product/czs_lst_select/:id', (context) => {
    const { keyword } = context.req.query()
    const companies = companiesAt(world, eventOf(world, context.req.param('id')))
    return paged(
      context,
      companies.filter(({ czs_name }) => holds(czs_name, keyword)),
    )
  })

  /** Reads the same from every card. */
  app.post('/api/common/ali_api', signedIn, async (context) => {
    const { image } = await context.req.json<{ image?: string }>()
    demand(image, '请上传名片')
    return ok(context, {
      company: ['上海建国塑料制品有限公司'],
      name: '沈晓燕',
      tel_cell: ['13916620458'],
      email: ['shen.xiaoyan@example.com'],
      title: ['采购经理'],
      picture: avatarPicture(4),
    })
  })
}) satisfies Routes
