/*
 * Keeps a person's favourites and followed stores, and lists those favourites and the products
 * visited. Adding and removing both go through `listOf`, which picks the list to change and, for a
 * store, the merchant whose follower count must move with it. The lists hold bare numbers, which
 * `productsOf` turns into products when they are shown.
 */
import { ok, paged, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { productVisited } from '../world/consequences'
import type { Person } from '../world/people'
import { favouriteRow, historyRow } from '../world/rows'

/**
 * The `type` that means a store; other values are treated as products.
 */
const STORE = 10

interface Relation {
  type: number | string
  type_id: number | string
}

/** Favourite products, followed stores, and what the user has looked at. */
export default ((app, world) => {
  // Keeps the order of the numbers and drops those whose product no longer exists, as `flatMap`
  // flattens the empty array away.
  const productsOf = (ids: number[]) =>
    ids.flatMap((id) => world.products.find(({ product_id }) => product_id === id) ?? [])

  /** The list to which a relation belongs, and what it changes. */
  const listOf = (person: Person, { type, type_id }: Relation) => ({
    list: Number(type) === STORE ? person.follows : person.favourites,
    id: Number(type_id),
    store: Number(type) === STORE ? world.merchants.find(({ mer_id }) => mer_id === Number(type_id)) : undefined,
  })

  app.post('/api/user/relation/create', signedIn, async (context) => {
    const { list, id, store } = listOf(context.var.person, await context.req.json())
    // Refusing a repeat keeps the list free of duplicates and raises `care_count` only once per
    // person.
    if (list.includes(id)) return refuse(context, store ? '您已经关注过了' : '您已经收藏过了')
    // Put in front, so the latest comes first when the list is shown.
    list.unshift(id)
    if (store) store.care_count += 1
    return ok(context, [], store ? '关注成功' : '收藏成功')
  })

  app.on('POST', ['/api/user/relation/delete', '/api/user/relation/lst/delete'], signedIn, async (context) => {
    const { list, id, store } = listOf(context.var.person, await context.req.json())
    const place = list.indexOf(id)
    // This must precede `splice`, which would take -1 as the last entry and remove the wrong one.
    if (place < 0) return refuse(context, '记录不存在')
    list.splice(place, 1)
    if (store) store.care_count -= 1
    return ok(context, [], '已取消')
  })

  app.get('/api/user/relation/product/lst', signedIn, (context) =>
    paged(context, productsOf(context.var.person.favourites).map(favouriteRow)),
  )

  app.get('/api/user/search_product_list', signedIn, (context) =>
    paged(context, productsOf(context.var.person.visited).map(historyRow)),
  )

  /** The page's path tells which product was looked at. */
  app.post('/api/common/visit', signedIn, async (context) => {
    const { page } = await context.req.json<{ page: string }>()
    // '/pages/goods?id=42' gives 42. A path without a query gives no id, and `Number(null)` makes
    // that 0.
    const id = Number(new URLSearchParams(page.split('?')[1]).get('id'))
    productVisited(world, context.var.person, id)
    return ok(context)
  })
}) satisfies Routes
