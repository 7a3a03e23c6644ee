/*
 * Lets a store's owner manage goods, specification templates and freight templates, and gives the
 * entry form its choices. Goods belong to `world` and change through the functions of
 * `world/merchantGoods`, which move them between shelf, storeroom and bin. The two kinds of
 * template are arrays made at registration and shared by their handlers. Handlers take the store
 * and the id from the path through `numbers`, and `attrTemplate` and `freight` refuse an id that
 * is not of that store.
 */
import type { Context } from 'hono'
import type { CategoryNode, FreightTemplate, GoodsConfig, GoodsEntry, GoodsTab } from '../../src/api/records/goods'
import type { ProductCategory } from '../../src/api/records/product'
import { ok, paged, pageOf, refuse } from '../reply'
import type { Routes } from '../server'
import { ownStore, signedIn } from '../session'
import { storeCategories } from '../world/albums'
import { brandsOf } from '../world/brands'
import { categories } from '../world/categories'
import {
  createFreights,
  createSpecifications,
  destroy,
  enterGoods,
  goodsOf,
  isFull,
  LISTS,
  managedRow,
  moveGoods,
  ownGoods,
  recordOf,
} from '../world/merchantGoods'
import { demand } from '../world/refusal'
import { omit, pick } from '../world/rows'
import { holds } from '../world/words'

/**
 * Calls itself for each level. A category without children gets `undefined` and not an empty list,
 * so the key is left out of the JSON.
 */
const toNodes = (inside: ProductCategory[]): CategoryNode[] =>
  inside.map(({ store_category_id, cate_name, children }) => ({
    value: store_category_id,
    label: cate_name,
    children: children.length ? toNodes(children) : undefined,
  }))

/** A store's goods, for its owner; what the form offers is told to everybody who begins to fill it in. */
export default ((app, world) => {
  const FULL = 300
  // Creating and restoring share this reply, so a full store gets the same code and text from
  // both.
  const full = (context: Context) => refuse(context, '商品数量已达上限，请升级会员', FULL)
  // On a route without `:id` the id is NaN; such handlers use the store alone.
  const numbers = (context: Context) => ({
    store: Number(context.req.param('store')),
    id: Number(context.req.param('id')),
  })
  const goods = (context: Context) => {
    const { store, id } = numbers(context)
    return ownGoods(world, store, id)
  }

  app.get('/api/server/:store/product/config', (context) =>
    ok(context, { delivery_way: ['1', '2'] } satisfies GoodsConfig),
  )
  app.get('/api/server/:store/category/list', (context) => ok(context, toNodes(categories)))
  app.get('/api/server/:store/category/select', (context) =>
    ok(context, toNodes(storeCategories(world.products, Number(context.req.param('store'))))),
  )
  app.get('/api/server/:store/category/brandlist', (context) =>
    ok(
      context,
      brandsOf(world).map((brand) => pick(brand, 'brand_id', 'brand_name')),
    ),
  )

  app.get('/api/server/:store/product/title', ownStore, (context) => {
    // Each tab counts with the same `has` that the list below filters by, so a tab's number agrees
    // with its list as long as no keyword is given.
    const own = goodsOf(world, numbers(context).store)
    return ok(
      context,
      LISTS.map(([name, type, has]): GoodsTab => ({ name, type, num: own.filter(has).length })),
    )
  })
  app.get('/api/server/:store/product/lst', ownStore, (context) => {
    const { type, keyword = '' } = context.req.query()
    // A missing or unknown `type` falls back to the first list.
    const [, , has] = LISTS.find(([, own]) => own === Number(type)) ?? LISTS[0]!
    const found = goodsOf(world, numbers(context).store).filter(
      (own) => has(own) && holds(own.product.store_name, keyword),
    )
    return paged(context, found.map(managedRow))
  })
  app.get('/api/server/:store/product/detail/:id', ownStore, (context) =>
    ok(context, omit(recordOf(goods(context).product), 'product_id')),
  )

  // Guarded by `signedIn` and not by `ownStore`, because who may enter goods depends on the entry,
  // which has to be read first.
  app.post('/api/server/:store/product/create', signedIn, async (context) => {
    const { store } = numbers(context)
    const { person } = context.var
    const entry = await context.req.json<GoodsEntry>()
    const merchant = world.merchants.find(({ mer_id }) => mer_id === store)
    // A company at a trade fair may have its goods entered by others.
    demand(merchant && (entry.is_czs === '1' || person.user.mer_id === store), '您没有该店铺的管理权限')
    // Asked before `enterGoods`, so a full store is left as it was.
    if (isFull(world, store)) return full(context)
    const { product_id } = enterGoods(world, merchant, entry)
    return ok(context, { product_id }, '提交成功')
  })
  app.post('/api/server/:store/product/update/:id', ownStore, async (context) => {
    const { product } = goods(context)
    const merchant = world.merchants.find(({ mer_id }) => mer_id === product.mer_id)!
    // The fourth argument names the product to change; creating leaves it out. An edit adds no
    // goods, so the limit is not asked about.
    enterGoods(world, merchant, await context.req.json<GoodsEntry>(), product)
    return ok(context, [], '提交成功')
  })

  app.post('/api/server/:store/product/status/:id', ownStore, async (context) => {
    const own = goods(context)
    const { status } = await context.req.json<{ status: number }>()
    // Holds in both directions: goods with another status, or deleted ones, can be neither put on
    // the shelf nor taken off it here.
    demand(own.status === 1 && !own.is_del, '商品还不能上架')
    // Exactly 1 means the shelf; any other value means the storeroom.
    moveGoods(world, own, status === 1 ? 'shelf' : 'storeroom')
    return ok(context, [], status === 1 ? '上架成功' : '下架成功')
  })
  // Moves the goods to the bin, from which the restore route can bring them back. The path with
  // `destory`, spelled so, calls `destroy` instead.
  app.post('/api/server/:store/product/delete/:id', ownStore, (context) => {
    moveGoods(world, goods(context), 'bin')
    return ok(context, [], '删除成功')
  })
  app.post('/api/server/:store/product/destory/:id', ownStore, (context) => {
    destroy(world, goods(context))
    return ok(context, [], '删除成功')
  })
  app.post('/api/server/:store/product/restore/:id', ownStore, (context) => {
    // Restored goods count towards the limit again. They come back to the storeroom even if they
    // were on the shelf before, so the owner has to put them up anew.
    if (isFull(world, numbers(context).store)) return full(context)
    moveGoods(world, goods(context), 'storeroom')
    return ok(context, [], '商品已恢复')
  })

  // Made once, so changes last from one request to the next. The handlers share this array and
  // have to change it in place.
  const attrTemplates = createSpecifications()
  const attrTemplate = (context: Context) => {
    const { store, id } = numbers(context)
    // The store must match as well as the id, so another store's template is refused as if it did
    // not exist.
    const found = attrTemplates.find(({ attr_template_id, mer_id }) => attr_template_id === id && mer_id === store)
    demand(found, '规格模板不存在')
    return found
  }
  app.get('/api/server/:store/attr/lst', ownStore, (context) => {
    const { keyword = '' } = context.req.query()
    const own = attrTemplates.filter(({ mer_id }) => mer_id === numbers(context).store)
    const found = own.filter(({ template_name }) => holds(template_name, keyword))
    return ok(context, { list: pageOf(context, found) })
  })
  app.get('/api/server/:store/attr/detail/:id', ownStore, (context) => ok(context, attrTemplate(context)))
  app.post('/api/server/:store/attr/create', ownStore, async (context) => {
    const { template_name, template_value } = await context.req.json<(typeof attrTemplates)[number]>()
    demand(template_name && template_value.length, '请完善规格')
    // Takes the two entered fields by name, so an id or a store in the request has no effect. The
    // new template comes first in the list.
    attrTemplates.unshift({
      attr_template_id: world.nextId(),
      mer_id: numbers(context).store,
      template_name,
      template_value,
    })
    return ok(context, [], '新增成功')
  })
  app.post('/api/server/:store/attr/update/:id', ownStore, async (context) => {
    const kept = attrTemplate(context)
    // `pick` keeps the template's id and store out of reach of the request's body.
    Object.assign(kept, pick(await context.req.json<typeof kept>(), 'template_name', 'template_value'))
    return ok(context, [], '编辑成功')
  })
  app.post('/api/server/:store/attr/delete', ownStore, async (context) => {
    const { ids } = await context.req.json<{ ids: number[] }>()
    const { store } = numbers(context)
    // Keeps what belongs to other stores and what the request does not name. If store 7 sends 1
    // and 2, and 2 is of store 8, only 1 goes. `includes` does not convert, hence the `Number`.
    const kept = attrTemplates.filter(
      ({ attr_template_id, mer_id }) => mer_id !== store || !ids.includes(Number(attr_template_id)),
    )
    // Empties the array and fills it again, because the other handlers hold this very array and
    // would not see a new one.
    attrTemplates.splice(0, Infinity, ...kept)
    return ok(context, [], '删除成功')
  })

  // Kept like the specifications: one array for all stores, with `mer_id` telling whose a template
  // is.
  const freights = createFreights()
  const freight = (context: Context) => {
    const { store, id } = numbers(context)
    const found = freights.find(({ shipping_template_id, mer_id }) => shipping_template_id === id && mer_id === store)
    demand(found, '运费模板不存在')
    return found
  }
  app.get('/api/server/:store/template/lst', ownStore, (context) => {
    const { name = '' } = context.req.query()
    const own = freights.filter((one) => one.mer_id === numbers(context).store && holds(one.name, name))
    // The list names the templates only; regions and the rest come with the detail.
    return ok(context, { list: pageOf(context, own).map((one) => pick(one, 'shipping_template_id', 'name')) })
  })
  app.get('/api/server/:store/template/detail/:id', ownStore, (context) =>
    ok(context, omit(freight(context), 'shipping_template_id', 'mer_id')),
  )
  app.post('/api/server/:store/template/create', ownStore, async (context) => {
    const entered = await context.req.json<FreightTemplate>()
    demand(entered.name && entered.region.length, '请完善运费模板')
    // The id and the store follow the spread, so they win over what the body may hold.
    freights.unshift({ ...entered, shipping_template_id: world.nextId(), mer_id: numbers(context).store })
    return ok(context, [], '新增成功')
  })
  app.post('/api/server/:store/template/update/:id', ownStore, async (context) => {
    const kept = freight(context)
    // Read before the body is written over the template, then put back as the last source, which
    // wins. A body with `mer_id` 9 for a template of store 7 leaves it with 7.
    const { shipping_template_id, mer_id } = kept
    Object.assign(kept, await context.req.json<FreightTemplate>(), { shipping_template_id, mer_id })
    return ok(context, [], '编辑成功')
  })
  app.post('/api/server/:store/template/delete', ownStore, async (context) => {
    const { ids } = await context.req.json<{ ids: number[] }>()
    const { store } = numbers(context)
    // The same rule as for specifications: another store's templates stay, even when their ids are
    // sent.
    const kept = freights.filter(
      ({ shipping_template_id, mer_id }) => mer_id !== store || !ids.includes(shipping_template_id),
    )
    freights.splice(0, Infinity, ...kept)
    return ok(context, [], '删除成功')
  })
}) satisfies Routes
