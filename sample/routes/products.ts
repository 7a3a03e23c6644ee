import type { Ranking } from '../../src/api/records/product'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { categories, hotCategories, liesIn, topOf } from '../world/categories'
import { productRow, rankedProduct } from '../world/rows'

const PRESALE = 2

export default ((app, world) => {
  app.get('/api/store/product/category/lst', (context) => ok(context, { list: categories }))
  app.get('/api/store/product/category/command_cate', (context) => ok(context, { hot: hotCategories }))

  /** What a list may show of a category, or of all. */
  const inCategory = (category?: string) =>
    world.products.filter(
      ({ product_type, cate_id }) =>
        product_type !== PRESALE && (!Number(category) || liesIn(cate_id, Number(category))),
    )

  app.get('/api/product/spu/hot/is_good', (context) =>
    paged(
      context,
      inCategory(context.req.query('cate_pid'))
        .filter(({ is_good }) => is_good)
        .map(productRow),
    ),
  )

  app.get('/api/product/spu/hot/region', (context) => {
    const region = context.req.query('region') ?? ''
    const near = world.merchants.filter(({ city }) => city.startsWith(region)).map(({ mer_id }) => mer_id)
    const found = inCategory(context.req.query('cate_pid')).filter(({ mer_id }) => near.includes(mer_id))
    return paged(context, found.map(productRow))
  })

  for (const [list, price] of [
    ['msvip', 'm_svip_price'],
    ['svip', 'svip_price'],
  ] as const) {
    app.get(`/api/product/spu/hot/${list}`, (context) =>
      paged(
        context,
        inCategory(context.req.query('cate_pid'))
          .filter((product) => Number(product[price]) > 0)
          .map(productRow),
      ),
    )
  }

  app.get('/api/product/spu/lst', (context) => {
    const { keyword = '', cate_pid, mer_id, product_id } = context.req.query()
    /** Asked for goods like this one, the store doesn't matter. */
    const model = world.products.find((product) => product.product_id === Number(product_id))
    const found = inCategory(cate_pid).filter(
      (product) =>
        product.store_name.toLowerCase().includes(keyword.toLowerCase()) &&
        (model
          ? product !== model && liesIn(product.cate_id, topOf(model.cate_id))
          : !mer_id || product.mer_id === Number(mer_id)),
    )
    return paged(context, found.map(productRow))
  })

  app.get('/api/product/spu/get_hot_ranking', (context) => {
    const { page = 1, limit = 10, cate_pid } = context.req.query()
    const ranked = inCategory(cate_pid).sort((a, b) => b.browse - a.browse)
    const from = (Number(page) - 1) * Number(limit)
    const ranking: Ranking = { list: ranked.slice(from, from + Number(limit)).map(rankedProduct), count: ranked.length }
    return ok(context, [ranking])
  })
}) satisfies Routes
