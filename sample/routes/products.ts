/*
 * Serves the goods: categories, brands, hot lists, member prices, a store's own list, coupon goods
 * and the ranking by visits. A goods list starts from inCategory, which leaves out presale
 * products, and is narrowed by its own route. Many then go through search, which applies the
 * query's keyword, prices, brand, region and order. Rows are made after that, and the list is cut
 * to a page at the end, so counts cover all that was found.
 */
import type { Context } from 'hono'
import type { Product, ProductRow, Ranking } from '../../src/api/records/product'
import type { AlbumRow } from '../../src/api/records/store'
import { ok, paged, pageOf } from '../reply'
import type { Routes } from '../server'
import { albumOf, insideOwn, mallCategory } from '../world/albums'
import { brandsOf, isOfBrand } from '../world/brands'
import { allCategories, categories, hotCategories, liesIn, topOf } from '../world/categories'
import { couponFits, couponOffers } from '../world/coupons'
import { PRESALE } from '../world/offers'
import { demand } from '../world/refusal'
import { couponRow, flatRow, omit, pick, productRow, rankedProduct } from '../world/rows'
import { findFairs } from '../world/search'
import { holds } from '../world/words'

/** What a list shows as its price. */
const costOf = ({ price, is_discount, product_prefer }: Product) =>
  Number((is_discount && product_prefer?.price) || price)

/**
 * The keys are the values of the order parameter. `rate` puts good products first and sorts equals
 * by visits; the two price orders compare what costOf gives, so a discount counts.
 */
const orders: Record<string, (a: Product, b: Product) => number> = {
  rate: (a, b) => b.is_good - a.is_good || b.browse - a.browse,
  is_new: (a, b) => b.is_new - a.is_new,
  sales: (a, b) => b.sales - a.sales,
  price_asc: (a, b) => costOf(a) - costOf(b),
  price_desc: (a, b) => costOf(b) - costOf(a),
}

export default ((app, world) => {
  app.get('/api/store/product/category/lst', (context) => ok(context, { list: categories, hot: hotCategories }))
  app.get('/api/store/product/category/command_cate', (context) => ok(context, { hot: hotCategories }))

  /** What a list may show of a category, or of all. */
  function inCategory(category?: string | number): Product[] {
    // No category, 0 or a value that is no number all mean every category, but presale products
    // stay out in each case.
    const wanted = Number(category ?? 0)
    return world.products.filter(
      ({ product_type, cate_id }) => product_type !== PRESALE && (!wanted || liesIn(cate_id, wanted)),
    )
  }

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
    // An empty region is the start of every city, so without one the goods of all stores are
    // found.
    const near = world.merchants.filter(({ city }) => city.startsWith(region)).map(({ mer_id }) => mer_id)
    const found = inCategory(context.req.query('cate_pid')).filter(({ mer_id }) => near.includes(mer_id))
    return paged(context, found.map(productRow))
  })

  /** What the goods lists of the app search, filter and sort by. */
  function search(context: Context, products: Product[]) {
    const { keyword = '', order = '', price_on, price_off, brand_id, region_name } = context.req.query()
    // A brand_id that matches no brand leaves this undefined, and the filter below then lets
    // nothing through; without a brand_id it is not looked at.
    const brand = brandsOf(world).find((brand) => brand.brand_id === Number(brand_id))
    const region = region_name?.replace(/市$/, '') ?? ''
    // Both price limits are inclusive and use the price that the list shows. An upper limit also
    // drops products with is_yijia set, while a lower one alone keeps them.
    const found = products.filter(
      (product) =>
        holds(product.store_name, keyword) &&
        (!price_on || costOf(product) >= Number(price_on)) &&
        (!price_off || (costOf(product) <= Number(price_off) && !product.is_yijia)) &&
        (!brand_id || (!!brand && isOfBrand(product, brand))) &&
        product.send_region.includes(region),
    )
    // An unknown order keeps the products as they came. sort() changes its array in place, which
    // is harmless to the caller because filter() has just made it.
    return orders[order] ? found.sort(orders[order]) : found
  }
  const rowOf = (product: Product): ProductRow => {
    // The `!` relies on every product's store being in world.merchants.
    const merchant = world.merchants.find(({ mer_id }) => mer_id === product.mer_id)!
    return { ...productRow(product), svip_price: product.svip_price, merchant: pick(merchant, 'mer_id', 'mer_name') }
  }

  for (const [path, price] of [
    ['/api/product/spu/hot/msvip', 'm_svip_price'],
    ['/api/product/spu/hot/svip', 'svip_price'],
    ['/api/svip/product_lst', 'svip_price'],
  ] as const) {
    app.get(path, (context) => {
      // Keeps products whose price for this kind of member is above 0; an empty price becomes 0
      // and drops out.
      const found = inCategory(context.req.query('cate_pid')).filter((product) => Number(product[price]) > 0)
      return paged(context, search(context, found).map(flatRow))
    })
  }

  app.get('/api/product/spu/merchant/:id', (context) => {
    // mallCategory translates the store's category number into the one that liesIn is asked about;
    // when it gives nothing, the store's goods are not narrowed.
    const category = mallCategory(Number(context.req.query('mer_cate_id') ?? 0))
    const own = inCategory().filter(
      ({ mer_id, cate_id }) => mer_id === Number(context.req.param('id')) && (!category || liesIn(cate_id, category)),
    )
    return paged(
      context,
      search(context, own).map((product): AlbumRow => {
        const row = rowOf(product)
        // The album's fields are spread last, so they win over fields of the same name in the
        // row's product.
        return { ...row, product: { ...row.product, ...albumOf(product) } }
      }),
    )
  })

  app.get('/api/product/spu/lst', (context, next) => {
    // Fairs share this path: '1' is passed on to the route that lists them, and all else is
    // answered here.
    if (context.req.query('is_zh') === '1') return next()
    const { cate_pid, mer_id, product_id, sys_labels, keyword = '' } = context.req.query()
    // A label ends the request here with fairs, before the store, the product and the search
    // parameters are looked at.
    if (sys_labels) return paged(context, findFairs(world, sys_labels, keyword))
    /** Asked for goods like this one, the store doesn't matter. */
    const model = world.products.find((product) => product.product_id === Number(product_id))
    // With a known product_id this keeps the others under the same top category and ignores
    // mer_id. An unknown id finds no model, and the list is then narrowed by store as usual.
    const found = inCategory(cate_pid).filter((product) =>
      model
        ? product !== model && liesIn(product.cate_id, topOf(model.cate_id))
        : !mer_id || product.mer_id === Number(mer_id),
    )
    return paged(context, search(context, found).map(rowOf))
  })

  app.get('/api/product/spu/coupon_product', (context) => {
    const coupon = couponOffers.find(({ coupon_id }) => coupon_id === Number(context.req.query('coupon_id')))
    demand(coupon, '优惠券不存在')
    const found = search(
      context,
      inCategory().filter((product) => couponFits(coupon, product)),
    ).map(rowOf)
    // count is the number found before paging, so the app can tell how many pages there are.
    return ok(context, {
      list: pageOf(context, found),
      count: found.length,
      coupon: couponRow(coupon, context.var.person),
    })
  })

  app.get('/api/store/product/category/nextlst', (context) => {
    const parent = Number(context.req.query('pid'))
    const category = allCategories.find(({ store_category_id }) => store_category_id === parent)
    // insideOwn is asked first; the children of the general category are used only if it gives
    // null or undefined, and an unknown parent ends as an empty list. Without a pid the top
    // categories are returned instead.
    const inside = insideOwn(world.products, parent) ?? category?.children ?? []
    return ok(
      context,
      (parent ? inside : categories).map((category) => pick(category, 'store_category_id', 'cate_name', 'pic')),
    )
  })

  app.get('/api/store/product/brand/lst', (context) => {
    const { keyword = '' } = context.req.query()
    const brands = brandsOf(world).filter(({ brand_name }) => holds(brand_name, keyword))
    return ok(context, { list: brands.map((brand) => pick(brand, 'brand_id', 'brand_name')) })
  })
  app.get('/api/store/product/brand/detail/:id', (context) => {
    const brand = brandsOf(world).find(({ brand_id }) => brand_id === Number(context.req.param('id')))
    demand(brand, '品牌不存在')
    return ok(context, omit(brand, 'brand_id'))
  })

  app.get('/api/product/spu/get_hot_ranking', (context) => {
    const { cate_pid, keyword = '' } = context.req.query()
    const named = inCategory(cate_pid).filter(({ store_name }) => holds(store_name, keyword))
    // Sorting comes before paging, or each page would only be ranked within itself. The array is
    // filter's own copy, so the world's products keep their order.
    const ranked = named.sort((a, b) => b.browse - a.browse)
    const ranking: Ranking = { list: pageOf(context, ranked).map(rankedProduct), count: ranked.length }
    // The reply is a list that holds this one ranking.
    return ok(context, [ranking])
  })
}) satisfies Routes
