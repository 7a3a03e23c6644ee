/*
 * Serves product pages in their plain, flash sale and group forms, the reviews of a product, and
 * the ways to reach its seller or similar ones. Details are worked out in the world for the person
 * asking and pass through shownProduct before they leave. Reviews are read by product but written
 * by order, so posting them first has to find the order they belong to.
 */
import type { SimilarProduct } from '../../src/api/records/product'
import type { ReviewRequest, Reviews } from '../../src/api/records/review'
import { ok, paged, pageOf, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { liesIn, topOf } from '../world/categories'
import { contactsOf, salesStore } from '../world/contacts'
import { groupDetail, productDetail, seckillDetail } from '../world/details'
import { FAIR } from '../world/fairs'
import { orderOf } from '../world/orders'
import { countReviews, reviewOrder, reviewsOf } from '../world/reviews'
import { omit, pick } from '../world/rows'
import { shownProduct } from '../world/shown'

/** A product's page, and what people say of the product. */
export default ((app, world) => {
  // Hono tries handlers of one path in the order they were registered. This one passes on the
  // fair's number and the one for fairs passes on all others, so either may come first.
  app.get('/api/store/product/detailinfo', (context, next) => {
    const { product_id, product_type } = context.req.query()
    // A fair is no goods; its plan has the same address.
    if (Number(product_id) === FAIR.product_id) return next()
    const detail = productDetail(world, Number(product_id), Number(product_type), context.var.person)
    return ok(context, shownProduct(detail))
  })
  app.get('/api/store/product/seckill/detail/:id', (context) =>
    ok(context, shownProduct(seckillDetail(world, Number(context.req.param('id')), context.var.person))),
  )
  app.get('/api/store/product/group/detail/:id', (context) => {
    // The product is taken out of the group because it alone has to go through shownProduct; it is
    // put back under the same name.
    const { product, ...group } = groupDetail(world, Number(context.req.param('id')), context.var.person)
    return ok(context, { ...omit(group, 'product_group_id'), product: shownProduct(product) })
  })

  app.get('/api/store/product/reply/lst/:id', (context) => {
    const id = Number(context.req.param('id'))
    if (!world.products.some(({ product_id }) => product_id === id)) return refuse(context, '商品不存在或已下架')
    const rows = reviewsOf(world, id, context.req.query('type'))
    const stat = countReviews(world, id)
    // The list and its count follow the type asked for, while stat and rate are counted without
    // it. With 7 best reviews of 9 the rate is 78%; without reviews it is 0%, which avoids
    // dividing by zero.
    const reviews: Reviews = {
      list: pageOf(context, rows),
      count: rows.length,
      stat,
      rate: `${stat.count ? Math.round((stat.best / stat.count) * 100) : 0}%`,
    }
    return ok(context, reviews)
  })

  app.post('/api/reply/replyPiliang', signedIn, async (context) => {
    const { person } = context.var
    const { data_arr } = await context.req.json<{ data_arr: string }>()
    // The body is JSON with a text in it that is JSON again, hence the second parse.
    const entries = JSON.parse(data_arr) as ReviewRequest[]
    // The first entry alone decides which order is meant. An empty list finds none and is refused
    // below.
    const order = world.orders.find(({ orderProduct }) =>
      orderProduct.some(({ order_product_id }) => order_product_id === entries[0]?.id),
    )
    if (!order) return refuse(context, '订单不存在')
    reviewOrder(world, person, orderOf(world, person, order.order_id), entries)
    return ok(context, [], '评价成功')
  })

  app.get('/api/user/lianxi_sales', (context) => {
    const { product_id, type } = context.req.query()
    const product = productDetail(world, Number(product_id), 0)
    if (type === '1') return ok(context, { list: contactsOf(world, product.mer_id) })
    // Similar products share the top category of this one. Just the product itself is left out, so
    // others of the same store stay in.
    const similar = world.products.filter(
      (other) => other.product_id !== product.product_id && liesIn(other.cate_id, topOf(product.cate_id)),
    )
    if (type === '3') {
      return paged(
        context,
        similar.map((other): SimilarProduct =>
          pick(other, 'product_id', 'image', 'store_name', 'is_yijia', 'price', 'unit_name', 'sales'),
        ),
      )
    }
    // Filtering the merchants, not the products, names a store once even if it sells several
    // similar products.
    const sellers = world.merchants.filter(({ mer_id }) => similar.some((other) => other.mer_id === mer_id))
    return paged(
      context,
      sellers.map((store) => salesStore(world, store)),
    )
  })

  app.get('/api/user/add_phone/:id', signedIn, (context) => {
    const id = Number(context.req.param('id'))
    // A number not called before starts from 0, so its first call is stored as 1.
    world.calls.set(id, (world.calls.get(id) ?? 0) + 1)
    return ok(context)
  })
}) satisfies Routes
