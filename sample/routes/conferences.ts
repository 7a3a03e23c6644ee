/*
 * Serves fairs and conferences: drawn plans and signs, visitors and exhibitors, seats, and the
 * user's own contact persons. Most routes resolve an event with eventOf, take its guests from
 * guestsOf and narrow them by keyword before they count, group or page them. The pictures are
 * drawn on request, and other replies only name their paths. The contact persons are separate from
 * the events: world.contactPersons keeps one list for each uid, and the handlers change that list
 * in place.
 */
import type { Context } from 'hono'
import type { ContactPerson, GuestRow, LetterBook, SeatRecord } from '../../src/api/records/fair'
import { drawLayout, drawSeats, drawSession, drawSign, drawTables } from '../pictures/conferences'
import { drawVenue } from '../pictures/plans'
import { drawing, ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { fairRecord, reviewTopics } from '../world/conferences'
import { contactsOf } from '../world/contacts'
import { boothRowsOf, findExhibitors } from '../world/exhibits'
import { countCategories, guestsOf, inCategory, seatsOf, type Guest } from '../world/guests'
import { ASKED, participantsAt } from '../world/invitations'
import { byLetter, letterOf } from '../world/letters'
import type { Person } from '../world/people'
import { demand } from '../world/refusal'
import { eventOf } from '../world/tickets'
import { holds } from '../world/words'

/**
 * The czs_type that asks for exhibitors instead of visitors; it is text because it is compared
 * with a query value.
 */
const COMPANIES = '1'

/** Fairs and conferences: what they are, who comes, where everybody sits. */
export default ((app, world) => {
  // Each key becomes part of a path in the loop below, so a new kind of picture needs only an
  // entry here. Among the seats, the name dinner gives the tables, and any other name the rows of
  // seats.
  const drawings: Record<string, (name: string, texts: string[]) => string> = {
    seats: (name) => (name === 'dinner' ? drawTables() : drawSeats()),
    layout: (name) => drawLayout(name),
    sign: (name) => drawSign(name),
    // A name that isn't a number draws session 0, and texts that weren't sent are left empty.
    session: (name, [time = '', title = '', place = '']) => drawSession(Number(name) || 0, time, title, place),
  }
  /** The plan of a fair whose booths are not sold here. */
  app.get('/pictures/venue/:id', (context) => {
    // The last part of the path may look like a file name, so "12.svg" is cut to "12" before the
    // event is looked up.
    const { store_name, product } = eventOf(world, context.req.param('id').replace('.svg', ''))
    return drawing(context, drawVenue(store_name, product.send_region))
  })
  for (const [group, draw] of Object.entries(drawings)) {
    app.get(`/pictures/${group}/:name`, (context) => {
      // One parameter carries several texts, divided by a bar: "09:30|Opening|Hall 2" gives the
      // time, title and place of a session. Without the parameter the list holds one empty text.
      const texts = (context.req.query('text') ?? '').split('|')
      return drawing(context, draw(context.req.param('name').replace('.svg', ''), texts))
    })
  }

  app.get('/api/store/product/zh_data/:id', (context) =>
    ok(context, fairRecord(world, eventOf(world, context.req.param('id')), context.var.person)),
  )
  app.get('/api/store/product/huigu/:id', (context) => ok(context, reviewTopics(world)))

  app.get('/api/store/product/kefu_list', (context) => {
    const mer_id = Number(context.req.query('mer_id'))
    // An unknown store gets an empty list instead of a refusal, and contactsOf isn't asked about
    // it.
    const isKnown = world.merchants.some((merchant) => merchant.mer_id === mer_id)
    return ok(context, isKnown ? contactsOf(world, mer_id) : [])
  })

  // Makes a filter that looks for the word in the company, the name and the category together, so
  // one search field serves all three.
  const named = (word?: string) => (guest: Guest) => holds(`${guest.company}${guest.name}${guest.cate_name}`, word)

  /** Who comes to see, as a list searches for them; some show only those who were invited. */
  function peopleAt(context: Context) {
    const { product_id, keyword = '', category_id, is_yq } = context.req.query()
    const event = eventOf(world, product_id)
    const guests = inCategory(guestsOf(world, event).filter(named(keyword)), category_id)
    const people = participantsAt(world, event, guests, context.var.person)
    // The comparison takes in every status from ASKED upwards, so people whose invitation has
    // moved on to a higher status still count as invited.
    return is_yq === '1' ? people.filter(({ status }) => status >= ASKED) : people
  }
  app.get('/api/store/product/czs_lst3', (context) => paged(context, peopleAt(context)))

  app.get('/api/store/product/category_count', (context) => {
    const { product_id, czs_type, keyword = '' } = context.req.query()
    // Kept as a function so that the booths are searched only when exhibitors are asked for.
    // Otherwise peopleAt reads the same query, with its category and invitation filters.
    const companies = () => findExhibitors(boothRowsOf(world, eventOf(world, product_id)), keyword)
    return ok(context, countCategories(czs_type === COMPANIES ? companies() : peopleAt(context)))
  })

  app.get('/api/store/product/czs_lst_tongxun/:id', signedIn, (context) => {
    // The keyword is applied first, so the rows, the counts and the letters of the book all
    // describe the same guests.
    const guests = guestsOf(world, eventOf(world, context.req.param('id'))).filter(named(context.req.query('keyword')))
    const rows = guests.map((guest): GuestRow => ({
      czs_id: guest.czs_id,
      czs_avatar: guest.avatar,
      linker: guest.name,
      job: guest.job,
      phone: guest.phone,
      company_name: guest.company,
      cate_name: guest.cate_name,
      first_zimu: letterOf(guest.company),
      mer_id: guest.mer_id,
      is_care: context.var.person.follows.includes(guest.mer_id) ? 1 : 0,
    }))
    // list holds the rows grouped by letter, and count is their number before grouping.
    // command_list takes the first three guests that belong to a store, as a mer_id of 0 is falsy.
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
    // Both pictures come from the drawing routes above: hall.svg is drawn as rows of seats and
    // dinner.svg as tables.
    const charts = { info1_image: '/pictures/seats/hall.svg', info2_image: '/pictures/seats/dinner.svg' }
    return ok(context, { info1, info2, ...charts } satisfies SeatRecord)
  })

  // Gives the user's list and stores it on first use. Without that step, a contact added to a new
  // list would be lost, because callers change the returned array directly.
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
    // The new id comes after the spread, so it wins over a lianxi_id in the body. The newest
    // contact stands first.
    contactsFor(context.var.person).unshift({ ...contact, lianxi_id: world.nextId() })
    return ok(context, [], '添加成功')
  })
  app.post('/api/user/edit_lianxi/:id', signedIn, async (context) => {
    const contact = await context.req.json<ContactPerson>()
    // Runs before the search, so incomplete data is refused even when the contact doesn't exist.
    check(contact)
    const kept = contactsFor(context.var.person).find(({ lianxi_id }) => lianxi_id === Number(context.req.param('id')))
    demand(kept, '联系人不存在')
    // The contact is changed where it stands and keeps its place in the list. Its own id is
    // written last, so the body can't replace it, and fields that the body leaves out keep their
    // values.
    Object.assign(kept, contact, { lianxi_id: kept.lianxi_id })
    return ok(context, [], '修改成功')
  })
  app.delete('/api/user/del_lianxi/:id', signedIn, (context) => {
    const kept = contactsFor(context.var.person)
    const place = kept.findIndex(({ lianxi_id }) => lianxi_id === Number(context.req.param('id')))
    // findIndex gives -1 when nothing matches, and splice would take that as the last contact and
    // remove it, so this check has to come first.
    demand(place >= 0, '联系人不存在')
    kept.splice(place, 1)
    return ok(context, [], '删除成功')
  })
}) satisfies Routes
