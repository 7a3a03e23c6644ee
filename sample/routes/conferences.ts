import type { ShareConfig } from '../../src/api/records/content'
import type { ContactPerson, GuestRow, LetterBook, SeatRecord } from '../../src/api/records/fair'
import { drawLayout, drawSeats, drawSession, drawSign, drawTables } from '../pictures/conferences'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { fairRecord, reviewTopics } from '../world/conferences'
import { contactsOf } from '../world/contacts'
import { boothRowsOf, letterOf } from '../world/exhibits'
import { countCategories, guestsOf, inCategory, seatsOf, type Guest } from '../world/guests'
import { ASKED, participantsAt } from '../world/invitations'
import type { Person } from '../world/people'
import { demand } from '../world/refusal'
import { eventOf, isConference } from '../world/tickets'

const SVG = { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=3600' }
const COMPANIES = '1'

/** Rows by the letter of their names, the letters in their order and "#" last. */
export function byLetter<Row extends { first_zimu: string }>(rows: Row[]): Record<string, Row[]> {
  const letters = [...new Set(rows.map(({ first_zimu }) => first_zimu))].sort((a, b) =>
    a === '#' ? 1 : b === '#' ? -1 : a.localeCompare(b),
  )
  return Object.fromEntries(letters.map((letter) => [letter, rows.filter(({ first_zimu }) => first_zimu === letter)]))
}

/** Fairs and conferences: what they are, who comes, where everybody sits. */
export default ((app, world) => {
  const drawings: Record<string, (name: string, texts: string[]) => string> = {
    seats: (name) => (name === 'dinner' ? drawTables() : drawSeats()),
    layout: (name) => drawLayout(name),
    sign: (name) => drawSign(name),
    session: (name, [time = '', title = '', place = '']) => drawSession(Number(name), time, title, place),
  }
  for (const [group, draw] of Object.entries(drawings)) {
    app.get(`/pictures/${group}/:name`, (context) => {
      const texts = (context.req.query('text') ?? '').split('|')
      return context.body(draw(context.req.param('name').replace('.svg', ''), texts), 200, SVG)
    })
  }

  app.get('/api/store/product/zh_data/:id', (context) =>
    ok(context, fairRecord(world, eventOf(world, context.req.param('id')), context.var.person)),
  )
  app.get('/api/store/product/huigu/:id', (context) => ok(context, reviewTopics(world)))

  /** A shared fair names itself, and so does the list of who takes part. */
  app.get('/api/common/share_config', (context, next) => {
    const { type, id } = context.req.query()
    if (type !== 'zh' && type !== 'exhibitor') return next()
    const event = eventOf(world, id)
    const list = type === 'zh' ? '' : isConference(event) ? ' 参会名单' : ' 参展商名单'
    const share_title = event.store_name + list
    return ok(context, {
      share_title,
      share_title_o: share_title,
      share_content: `${event.product.send_region} ${event.product.kz_time}`,
      share_tupian: event.image,
    } satisfies ShareConfig)
  })

  app.get('/api/store/product/kefu_list', (context) => {
    const mer_id = Number(context.req.query('mer_id'))
    const isKnown = world.merchants.some((merchant) => merchant.mer_id === mer_id)
    return ok(context, isKnown ? contactsOf(world, mer_id) : [])
  })

  const named = (word: string) => (guest: Guest) => `${guest.company}${guest.name}${guest.categories}`.includes(word)

  /** Who comes to see, by the fair and what they look for. */
  app.get('/api/store/product/czs_lst3', (context) => {
    const { product_id, keyword = '', category_id, is_yq } = context.req.query()
    const event = eventOf(world, product_id)
    const guests = inCategory(guestsOf(world, event).filter(named(keyword)), category_id)
    const people = participantsAt(world, event, guests, context.var.person)
    return paged(context, is_yq === '1' ? people.filter(({ status }) => status >= ASKED) : people)
  })

  app.get('/api/store/product/category_count', (context) => {
    const { product_id, czs_type, keyword = '', is_yq } = context.req.query()
    const event = eventOf(world, product_id)
    const rows =
      czs_type === COMPANIES
        ? boothRowsOf(world, event)
            .filter(({ czs_name, svg_id, cate_name }) => `${czs_name}${svg_id}${cate_name}`.includes(keyword))
            .map(({ cate_name }) => ({ categories: cate_name }))
        : guestsOf(world, event).filter(named(keyword))
    if (is_yq === '1') {
      const invited = participantsAt(world, event, rows as Guest[], context.var.person)
      return ok(context, countCategories(rows.filter((_, place) => invited[place]!.status >= ASKED)))
    }
    return ok(context, countCategories(rows))
  })

  app.get('/api/store/product/czs_lst_tongxun/:id', signedIn, (context) => {
    const guests = guestsOf(world, eventOf(world, context.req.param('id'))).filter(
      named((context.req.query('keyword') ?? '').trim()),
    )
    const rows = guests.map((guest): GuestRow => ({
      czs_id: guest.czs_id,
      czs_avatar: guest.avatar,
      linker: guest.name,
      job: guest.job,
      phone: guest.phone,
      company_name: guest.company,
      cate_name: guest.categories,
      first_zimu: letterOf(guest.company),
      mer_id: guest.mer_id,
      is_care: context.var.person.follows.includes(guest.mer_id) ? 1 : 0,
    }))
    const book: LetterBook<GuestRow> = {
      count: rows.length,
      category_count: countCategories(guests),
      list: byLetter(rows),
      command_list: rows.filter(({ mer_id }) => mer_id).slice(0, 3),
    }
    return ok(context, book)
  })

  app.get('/api/store/product/get_zuowei', (context) => {
    const { product_id, name = '' } = context.req.query()
    const [info1, info2] = seatsOf(guestsOf(world, eventOf(world, product_id)), name)
    const charts = { info1_image: '/pictures/seats/hall.svg', info2_image: '/pictures/seats/dinner.svg' }
    return ok(context, { info1, info2, ...charts } satisfies SeatRecord)
  })

  const contactsFor = ({ user: { uid } }: Person) => {
    const kept = world.contactPersons.get(uid) ?? []
    world.contactPersons.set(uid, kept)
    return kept
  }
  const check = ({ company_name, linker, phone }: ContactPerson) =>
    demand(company_name && linker && phone, '请填写公司、姓名和联系方式')

  app.get('/api/user/lianxi_list', signedIn, (context) => paged(context, contactsFor(context.var.person)))
  app.post('/api/user/add_lianxi', signedIn, async (context) => {
    const contact = await context.req.json<ContactPerson>()
    check(contact)
    contactsFor(context.var.person).unshift({ ...contact, lianxi_id: world.nextId() })
    return ok(context, [], '添加成功')
  })
  app.post('/api/user/edit_lianxi/:id', signedIn, async (context) => {
    const contact = await context.req.json<ContactPerson>()
    check(contact)
    const kept = contactsFor(context.var.person).find(({ lianxi_id }) => lianxi_id === Number(context.req.param('id')))
    demand(kept, '联系人不存在')
    Object.assign(kept, contact, { lianxi_id: kept.lianxi_id })
    return ok(context, [], '修改成功')
  })
  app.delete('/api/user/del_lianxi/:id', signedIn, (context) => {
    const kept = contactsFor(context.var.person)
    const place = kept.findIndex(({ lianxi_id }) => lianxi_id === Number(context.req.param('id')))
    demand(place >= 0, '联系人不存在')
    kept.splice(place, 1)
    return ok(context, [], '删除成功')
  })
}) satisfies Routes
