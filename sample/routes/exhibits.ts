/*
 * Shows who exhibits at a fair and with what, and lets exhibitors add to it. The id in an address
 * is first turned into an event by eventOf, except for the detail of one exhibitor, and the booth
 * rows or exhibits of that event are then searched and grouped or paged. New exhibits go into
 * world.exhibits.
 */
import type { ExhibitorRow, LetterBook } from '../../src/api/records/fair'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { boothRowsOf, exhibitorDetail, exhibitsAt, findExhibitors, isExhibitorAt } from '../world/exhibits'
import { countCategories, inCategory } from '../world/guests'
import { byLetter } from '../world/letters'
import { demand } from '../world/refusal'
import { pick } from '../world/rows'
import { eventOf } from '../world/tickets'
import { holds } from '../world/words'

const RECOMMENDED = 6

/** What users send of a new exhibit. */
interface NewExhibit {
  image: string
  image2: string
  store_name: string
  desc: string
  price: string
  video: string
  content: string
  product_id: string
  mer_id: string
}

/** Who stands at a fair, and what they show. */
export default ((app, world) => {
  app.get('/api/store/product/czs_lst/:id', (context) => {
    const event = eventOf(world, context.req.param('id'))
    const rows = findExhibitors(boothRowsOf(world, event, context.var.person), context.req.query('keyword') ?? '')
    // Count, categories and letters all describe the rows the search left. The recommended ones
    // are the first six of these that have a store; rows without a mer_id are passed over.
    const book: LetterBook<ExhibitorRow> = {
      count: rows.length,
      category_count: countCategories(rows),
      list: byLetter(rows),
      command_list: rows.filter(({ mer_id }) => mer_id).slice(0, RECOMMENDED),
    }
    return ok(context, book)
  })

  app.get('/api/store/product/czs_lst_page/:id', (context) => {
    const { keyword = '', category_id } = context.req.query()
    const rows = boothRowsOf(world, eventOf(world, context.req.param('id')), context.var.person)
    // Search and category come before paging, so pages are cut from the rows that match both.
    return paged(context, inCategory(findExhibitors(rows, keyword), category_id))
  })

  app.get('/api/store/product/join_merchants/:id', (context) => {
    const rows = boothRowsOf(world, eventOf(world, context.req.param('id')))
    // Starting from the merchants gives a store once, however many booths it has, and drops rows
    // that belong to no store.
    const stores = world.merchants.filter(({ mer_id }) => rows.some((row) => row.mer_id === mer_id))
    return ok(
      context,
      stores.map((store) => pick(store, 'mer_name', 'mer_avatar')),
    )
  })

  app.get('/api/store/product/czs_detail/:id', (context) =>
    ok(context, exhibitorDetail(world, context.req.param('id'), context.var.person)),
  )

  app.get('/api/store/product/zhanpin_list/:id', (context) => {
    const word = context.req.query('keyword')
    const exhibits = exhibitsAt(world, eventOf(world, context.req.param('id')))
    // Both names are joined into one text, so a keyword may match the exhibit or its exhibitor.
    return paged(
      context,
      exhibits.filter(({ store_name, czs_name }) => holds(`${store_name}${czs_name}`, word)),
    )
  })

  app.post('/api/store/product/create_zhanpin', signedIn, async (context) => {
    const { product_id, mer_id, image2, video, price, ...exhibit } = await context.req.json<NewExhibit>()
    const { person } = context.var
    // A person without a store counts as store 0, which an empty mer_id also becomes. The second
    // condition still asks that this person exhibits at the event.
    const isOwner =
      Number(mer_id) === (person.user.mer_id || 0) && isExhibitorAt(world, eventOf(world, product_id), person)
    demand(isOwner, '只有展商本人可以上传展品')
    demand(exhibit.store_name && exhibit.image && exhibit.desc && price, '请填写完整的展品信息')
    // New exhibits go to the front of the list. The price "12.5" is kept as "12.50", and
    // "a.jpg,,b.jpg" becomes two pictures, since empty parts are dropped. Without a video the
    // address of its first frame stays empty too.
    world.exhibits.unshift({
      ...exhibit,
      price: Number(price).toFixed(2),
      image2: image2.split(',').filter(Boolean),
      video,
      video_first_url: video && `${video}?x-oss-process=video/snapshot,t_1,m_fast`,
      is_yijia: 0,
      product_id: Number(product_id),
      mer_id: Number(mer_id),
      uid: person.user.uid,
    })
    return ok(context, [], '提交成功')
  })
}) satisfies Routes
