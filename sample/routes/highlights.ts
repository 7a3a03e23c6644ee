/*
 * Shows the pictures and films of fairs, as albums, as the list of one fair, or as a person's own
 * uploads. The same records in world.highlights also keep the counts of downloads and stars, which
 * one route raises.
 */
import type { AlbumPage } from '../../src/api/records/highlight'
import { ok, paged, pageOf, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { albumsOf, highlightRow, kinds, ownHighlights } from '../world/highlights'
import { demand } from '../world/refusal'

/** Pictures and films of fairs. */
export default ((app, world) => {
  app.get('/api/store/product/huaxv_lst', (context) => paged(context, albumsOf(world)))

  app.get('/api/store/product/zh_huaxv2/:id', (context) => {
    const { type, type2 = '' } = context.req.query()
    const id = Number(context.req.param('id'))
    // Filtered in two steps because the kinds on offer come from this first result. Taken from the
    // rows below, they would shrink to the chosen kind.
    const ofType = world.highlights.filter((row) => row.product_id === id && row.type === Number(type))
    const rows = ofType.filter(({ kind }) => !type2 || kind === type2)
    return ok(context, {
      list: pageOf(context, rows).map((row) => highlightRow(row, context.var.person)),
      count: rows.length,
      hxlx: kinds.filter((kind) => ofType.some((row) => row.kind === kind.type)),
    } satisfies AlbumPage)
  })

  app.get('/api/store/product/huaxv_add_count/:id', (context) => {
    const highlight = world.highlights.find(({ huaxv_id }) => huaxv_id === Number(context.req.param('id')))
    demand(highlight, '图片不存在或已删除')
    // Downloads count each time and without signing in, so this comes before the check for a
    // person.
    if (context.req.query('type') === 'download_count') {
      highlight.download_count += 1
      return ok(context)
    }
    const { person } = context.var
    if (!person) return refuse(context, '请您登录后进行操作')
    demand(!highlight.stars.has(person.user.uid), '您已经点过赞了')
    // The set remembers who gave a star and the count is what is raised with it, so the two have
    // to change together.
    highlight.stars.add(person.user.uid)
    highlight.star_count += 1
    return ok(context)
  })

  app.get('/api/store/product/huaxv_upload_lst', signedIn, (context) =>
    paged(context, ownHighlights(world, context.var.person)),
  )
}) satisfies Routes
