/*
 * Lists the help categories and, page by page, what findHelp gives for a category's number and a
 * title.
 */
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { findHelp, helpCategories } from '../world/help'

export default ((app) => {
  app.get('/api/article/category/lst2', (context) => ok(context, helpCategories))
  app.get('/api/article/lstcate2', (context) => {
    const { cate_id, title } = context.req.query()
    return paged(context, findHelp(Number(cate_id), title))
  })
}) satisfies Routes
