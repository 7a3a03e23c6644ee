/*
 * Manages the goods of stores: what is on sale, what is held back, and how an entry form becomes a
 * product and turns into a form again. A product on the shelf is in world.products, any other in
 * world.withdrawn with its status and bin mark; goodsOf joins the two into Own rows, on which
 * lists, limits and moves work. enterGoods changes an existing product in place, because those
 * lists and the weak maps here know it by identity. What buyers must not see, such as cost, stays
 * in entries, from which recordOf restores it.
 */
import type { Merchant } from '../../src/api/records/company'
import type {
  FreightTemplate,
  GoodsEntry,
  GoodsRecord,
  ManagedGoods,
  PriceRow,
  SpecificationTemplate,
} from '../../src/api/records/goods'
import type { Product, Sku } from '../../src/api/records/product'
import type { World } from '.'
import { mallCategory, ownCategory } from './albums'
import { allCategories } from './categories'
import { toCents, toText } from './money'
import type { Person } from './people'
import type { Goods } from './products/goods'
import { createProduct } from './products/product'
import { demand } from './refusal'
import { pick } from './rows'
import { timeOf } from './time'

interface Withdrawn {
  product: Product
  /** 1 may be sold, 0 waits for its review, -1 has not passed it. */
  status: number
  /** 1: in the recycle bin. */
  is_del: number
}

const PASSED = 1
const WAITS = 0
const REFUSED = -1

/** What the store that users can sign in for keeps out of sight. */
const KEPT: [id: number, state: Partial<Withdrawn>, goods: Partial<Goods>][] = [
  [
    20851,
    {},
    {
      name: '梅川 注塑机射嘴加热圈 陶瓷 220V 内径 45 毫米 可订尺寸',
      info: '换季停售，有需要联系客服',
      category: '加热圈',
      picture: 'heater',
      price: 36,
      market: 45,
      stock: 320,
      sold: 210,
    },
  ],
  [
    20852,
    {},
    {
      name: '梅川 注塑机伺服油泵 50 排量 静音型',
      info: '型号升级，旧款清完为止',
      category: '齿轮泵',
      picture: 'gear-pump',
      price: 2680,
      market: 2980,
      stock: 6,
      sold: 34,
      unit: '台',
    },
  ],
  [
    20853,
    { status: WAITS },
    {
      name: '梅川 拉杆螺母 哥林柱锁紧螺母 按图加工',
      info: '来图三天交货',
      category: '螺杆料筒',
      picture: 'screw',
      price: 150,
      stock: 40,
    },
  ],
  [
    20854,
    { is_del: 1 },
    {
      name: '梅川 老款限位开关 停产尾货',
      info: '停产',
      category: '驱动器',
      picture: 'valve',
      price: 9.9,
      stock: 12,
      sold: 88,
    },
  ],
]

/**
 * goods is spread last, so the values before it stand in only for what the caller leaves out.
 */
const createOwn = (id: number, goods: Partial<Goods>, merchant: Merchant, now: number) =>
  createProduct(
    id,
    {
      name: '',
      info: '',
      category: '',
      picture: 'screw',
      unit: '件',
      price: 0,
      stock: 0,
      parameters: {},
      text: [],
      ...goods,
    },
    merchant,
    0,
    now,
  )

export const createWithdrawn = (merchants: Merchant[], now: number) =>
  KEPT.map(([id, state, goods]): Withdrawn => {
    // The store is found by the start of the product's number: 20851 belongs to store 208. That
    // store has to be among the merchants, as nothing catches its absence.
    const merchant = merchants.find(({ mer_id }) => String(id).startsWith(String(mer_id)))!
    // state comes last and overrides the defaults, so an empty one means passed and not in the
    // bin.
    return { product: createOwn(id, goods, merchant, now), status: PASSED, is_del: 0, ...state }
  })

/** Goods that were sold, though they may be for sale no more. */
export const soldGoods = ({ products, withdrawn }: World, id: number) =>
  [...products, ...withdrawn.map(({ product }) => product)].find(({ product_id }) => product_id === id)

/**
 * A view built for one call: after a move its is_show, status and is_del are out of date, while
 * product is still the shared object.
 */
type Own = Withdrawn & { is_show: number }

/** All goods of a store, the latest first. */
export function goodsOf({ products, withdrawn }: World, store: number): Own[] {
  // Goods on the shelf carry no status of their own; being in products is what makes them passed
  // and shown.
  const shown = products.map((product) => ({ product, status: PASSED, is_del: 0, is_show: 1 }))
  return [...shown, ...withdrawn.map((kept) => ({ ...kept, is_show: 0 }))]
    .filter(({ product: { mer_id, type } }) => mer_id === store && !type)
    .sort((a, b) => b.product.product_id - a.product.product_id)
}

const SCARCE = 10
/**
 * Waiting, refused and binned goods are kept out of the stock lists by this.
 */
const isThere = ({ is_del, status }: Own) => !is_del && status === PASSED
/**
 * The lists overlap: goods on sale with a stock of 0 are in both '出售中' and '已售罄', and a stock of 1
 * to 10 is also in '库存紧张', whether on the shelf or in the storeroom. The type is a fixed number
 * and does not follow the order shown.
 */
export const LISTS: [name: string, type: number, has: (own: Own) => boolean][] = [
  ['出售中', 1, ({ is_show }) => is_show === 1],
  ['仓库中', 2, (own) => isThere(own) && !own.is_show],
  ['已售罄', 3, (own) => isThere(own) && own.is_show === 1 && !own.product.stock],
  ['库存紧张', 4, (own) => isThere(own) && own.product.stock > 0 && own.product.stock <= SCARCE],
  ['待审核', 6, ({ is_del, status }) => !is_del && status === WAITS],
  ['未通过', 7, ({ is_del, status }) => !is_del && status === REFUSED],
  ['回收站', 5, ({ is_del }) => is_del === 1],
]

export const managedRow = ({ product, is_show, status, is_del }: Own): ManagedGoods => ({
  ...pick(product, 'product_id', 'product_type', 'image', 'store_name', 'price', 'ot_price'),
  ...pick(product, 'stock', 'sales', 'is_yijia'),
  spec_type: product.attr.length ? 1 : 0,
  is_show,
  status,
  is_del,
})

/** How many goods a membership allows. */
function roomOf({ user: { is_msvip, five_endtime } }: Person, now: number) {
  // The standard level has room for 5 only until five_endtime; after that, or without a level, 1
  // remains. These figures have to agree with the rights described in the plans of membership.ts.
  const isStandard = is_msvip === 1 && Boolean(five_endtime) && timeOf(String(five_endtime)) > now
  return { 3: 100, 2: 50 }[is_msvip] ?? (isStandard ? 5 : 1)
}
export function isFull(world: World, store: number) {
  // A store that no user owns is never full.
  const owner = [...world.people.values()].find(({ user }) => user.mer_id === store)
  // Waiting and refused goods take up room, binned ones do not. With 50 goods at level 2 the store
  // is full, as reaching the limit is enough.
  const count = goodsOf(world, store).filter(({ is_del }) => !is_del).length
  return Boolean(owner) && count >= roomOf(owner!, world.now())
}

export function ownGoods(world: World, store: number, id: number) {
  // Searches only this store's goods, so a number from another store is refused like an unknown
  // one.
  const own = goodsOf(world, store).find(({ product }) => product.product_id === id)
  demand(own, '商品不存在')
  return own
}

/** The lists are the same all the time, for whoever holds on to them. */
function drop<Item>(list: Item[], found: (item: Item) => boolean) {
  // Without the check, an index of -1 would make splice remove the last item.
  const place = list.findIndex(found)
  if (place >= 0) list.splice(place, 1)
}
/**
 * Compares product objects and not rows, since goodsOf makes new rows at each call. Trying both
 * lists saves asking where the product is.
 */
function takeAway({ products, withdrawn }: World, { product }: Own) {
  drop(products, (other) => other === product)
  drop(withdrawn, (other) => other.product === product)
}

/** Puts goods where buyers see them, where only their store does, or where it can still get them back. */
export function moveGoods(world: World, own: Own, to: 'shelf' | 'storeroom' | 'bin') {
  // Has to come first, or the product would be listed twice.
  takeAway(world, own)
  // The shelf keeps no status, so goods put there count as passed from then on. The storeroom and
  // the bin keep it, and goods that wait for review still wait after a stay in the bin.
  if (to === 'shelf') world.products.unshift(own.product)
  else world.withdrawn.unshift({ ...pick(own, 'product', 'status'), is_del: to === 'bin' ? 1 : 0 })
}
export function destroy(world: World, own: Own) {
  // Once destroyed, goods are in neither list, and soldGoods finds them no more.
  demand(own.is_del, '请先移入回收站')
  takeAway(world, own)
}

/** What the store has entered and no buyer sees. */
const entries = new WeakMap<Product, GoodsEntry>()
/**
 * Only goods entered as new are added; changing an existing product does not make it entered.
 */
const entered = new WeakSet<Product>()
/** Whether a store has put it up for sale since the world began. */
export const isEntered = (product: Product) => entered.has(product)

/**
 * Builds one Sku for each price row. With a former product, rows are matched by their sku text, so
 * what belongs to an unchanged choice is carried over.
 */
function skusOf(id: number, { attr, attrValue, image }: GoodsEntry, nextId: () => number, former?: Product): Sku[] {
  return attrValue.map((row, place): Sku => {
    // Values are joined by commas in the order of attr, such as "30,氮化钢"; recordOf splits the text
    // again by the same order. Without attributes it is empty.
    const sku = attr.map(({ value }) => row.detail?.[value] ?? '').join()
    const known = former?.new_sku.find((other) => other.sku === sku)
    // Brought to two decimals first, so that "36" equals a kept "36.00" and the members' prices
    // survive.
    const price = toText(toCents(row.price))
    // Members' prices are told by the platform, and belong to the one that they were made for.
    const members = known?.price === price ? pick(known, 'svip_price', 'm_svip_price', 'extension_one') : undefined
    // A known sku keeps its unique. A row added to an existing product draws a fresh number
    // instead of its place, since that place may already belong to another row: "9001-2" could
    // otherwise stand for two choices.
    return {
      sku,
      price,
      ot_price: toText(toCents(row.ot_price)),
      image: row.image || image,
      stock: Number(row.stock) || 0,
      bar_code: row.bar_code,
      is_yijia: Number(row.is_yijia),
      ...(members ?? { svip_price: '0.00', m_svip_price: '0.00', extension_one: '0.00' }),
      unique: known?.unique ?? (former ? `${id}-${nextId()}` : `${id}-${place + 1}`),
    }
  })
}

/**
 * The text doubles as the mark of free delivery: recordOf compares it to fill delivery_free.
 */
const FREE_DELIVERY = '包邮'

/** Takes what a store has entered: as new goods, or in place of what it said before. */
export function enterGoods(world: World, merchant: Merchant, entry: GoodsEntry, former?: Product) {
  const { cate_id, attr, attrValue, image, slider_image, video_link } = entry
  const category = allCategories.find(({ store_category_id }) => store_category_id === Number(cate_id))
  // These checks run before a number is drawn or the product is touched. Only a category without
  // children will do, and each row needs a price of at least one cent unless it is marked
  // is_yijia; the length is tested because every holds for an empty list.
  demand(entry.store_name && image, '请完善商品信息')
  demand(category && !category.children.length, '请选择商品分类')
  demand(attrValue.length && attrValue.every((row) => Number(row.is_yijia) || toCents(row.price) > 0), '请设置商品价格')
  const product_id = former?.product_id ?? world.nextId()
  const isSeveral = entry.spec_type === '1'
  // Without several specifications attr is emptied, which leaves the sku text empty.
  const new_sku = skusOf(product_id, isSeveral ? entry : { ...entry, attr: [] }, world.nextId, former)
  // Compares numbers, as the text "9.90" would sort after "36.00". On a tie the earlier row wins,
  // and the row check above ensures that there is one. The product shows this row's prices and
  // is_yijia.
  const cheapest = new_sku.reduce((least, sku) => (Number(sku.price) < Number(least.price) ? sku : least))
  const unit = entry.unit_name || '件'
  const known = former ?? createOwn(product_id, { category: category.cate_name, unit }, merchant, world.now())
  // Has to be read before Object.assign, which overwrites the price on the same object.
  const hasNewPrice = known.price !== cheapest.price
  // The main image is put in front of the slider images, and recordOf takes it out again. Stock is
  // the sum over all rows.
  const product = Object.assign(known, {
    cate_id: category.store_category_id,
    image,
    slider_image: [image, ...slider_image],
    new_sku,
    ...pick(entry, 'store_name', 'store_info', 'video_link'),
    video_first_url: video_link && `${video_link}?x-oss-process=video/snapshot,t_1`,
    ...pick(cheapest, 'price', 'ot_price', 'svip_price', 'm_svip_price', 'is_yijia'),
    // An offer was made for the price of before.
    ...(hasNewPrice && !known.product_type && { is_discount: 0, product_prefer: undefined }),
    is_good: Number(entry.is_good),
    once_max_count: Number(entry.once_count) || 0,
    ...(entry.delivery_free === '1' && { is_baoyou: 0, send_info: { ...known.send_info, sned_price: FREE_DELIVERY } }),
    stock: new_sku.reduce((total, { stock }) => total + stock, 0),
    attr: isSeveral
      ? attr.map(({ value, detail }) => ({ attr_name: value, attr_value: detail.map((attr) => ({ attr })) }))
      : [],
    content: { content: entry.content },
  })
  entries.set(product, entry)
  // New goods go straight to the top of the shelf; changed ones stay where they are, so goods in
  // the storeroom do not come on sale by being edited.
  if (!former) {
    entered.add(product)
    world.products.unshift(product)
  }
  return product
}

function categoryOf(id: number) {
  const category = allCategories.find(({ store_category_id }) => store_category_id === id)
  return category ? pick(category, 'cate_name') : null
}

/** A product as its store gets it to change it. */
export function recordOf(product: Product): GoodsRecord {
  const { product_id, image, attr, new_sku, cate_id, mer_id } = product
  // Undefined for goods that no store has entered here; the defaults below then stand.
  const kept = entries.get(product)
  const mer_cate_id = kept?.mer_cate_id ?? [ownCategory(mer_id, cate_id)]
  const names = attr.map(({ attr_name }) => attr_name)
  // Undoes the joining in skusOf: "30,氮化钢" with the names 螺杆直径 and 材质 gives one entry for each. An
  // empty sku has no name to go with and gives an empty detail.
  const attrValue = new_sku.map(({ sku, ...row }): PriceRow => {
    const detail = Object.fromEntries(
      sku.split(',').flatMap((value, place) => (names[place] ? [[names[place], value]] : [])),
    )
    // Cost is in no Sku, so it is looked up in the kept entry by joined detail values; they match
    // only if the detail lists its values in the order of attr.
    const cost = kept?.attrValue.find((other) => Object.values(other.detail ?? {}).join() === sku)?.cost ?? '0.00'
    return { ...row, cost, weight: 0, volume: 0, detail }
  })
  // The kept entry is spread after the defaults and replaces them, while the fields after it are
  // read from the product itself.
  return {
    specification: '',
    keyword: '',
    brand_id: '',
    temp_id: '',
    is_gift_bag: 0,
    sort: '0',
    delivery_way: ['2'],
    delivery_free: product.send_info.sned_price === FREE_DELIVERY ? '1' : '0',
    setSpecificaValue: '',
    setSpecificaValue2: '',
    ...(kept && pick(kept, 'specification', 'keyword', 'delivery_way', 'delivery_free', 'is_gift_bag', 'sort')),
    mer_cate_id,
    ...pick(product, 'store_name', 'store_info', 'unit_name', 'video_link', 'is_good'),
    product_id,
    image,
    cate_id,
    attrValue,
    once_count: product.once_max_count,
    slider_image: product.slider_image.filter((picture) => picture !== image),
    spec_type: attr.length ? '1' : '0',
    attr: attr.map(({ attr_name, attr_value }) => ({ value: attr_name, detail: attr_value.map(({ attr }) => attr) })),
    content: product.content.content,
    storeCategory: categoryOf(cate_id),
    merCateId: [mer_cate_id || []].flat().map((id) => ({ category: categoryOf(mallCategory(Number(id))) })),
    brand: null,
    temp: null,
  }
}

/**
 * Values are split at spaces, so a single value cannot contain one.
 */
const template = (id: number, template_name: string, attributes: Record<string, string>): SpecificationTemplate => ({
  attr_template_id: id,
  template_name,
  mer_id: 208,
  template_value: Object.entries(attributes).map(([value, detail]) => ({ value, detail: detail.split(' ') })),
})
/**
 * Builds new objects at each call, so one world's changes do not reach another's.
 */
export const createSpecifications = () => [
  template(31, '射嘴配件', { 螺杆直径: '30 35 40 45 50', 材质: '氮化钢 粉末高速钢' }),
  template(32, '轴承型号', { 型号: '6204 6205 6206' }),
]

type KeptFreight = FreightTemplate & { shipping_template_id: number; mer_id: number }
const charges = (first_price: number, continue_price: number) => ({
  first: 1,
  first_price,
  continue: 1,
  continue_price,
})
/**
 * Both belong to store 208, like the specification templates. The free rules are filled only where
 * appoint is 1.
 */
export const createFreights = (): KeptFreight[] => [
  {
    shipping_template_id: 41,
    mer_id: 208,
    name: '小件快递',
    info: '江浙沪隔天到，偏远地区三到五天',
    type: 0,
    appoint: 0,
    undelivery: 0,
    sort: '0',
    free: [],
    undelives: { city_id: [] },
    region: [{ title: '默认运费', label: '全国', city_name: [[]], city_id: [0], ...charges(12, 3) }],
  },
  {
    shipping_template_id: 42,
    mer_id: 208,
    name: '重货物流',
    info: '到站自提，送货上门另计',
    type: 1,
    appoint: 1,
    undelivery: 0,
    sort: '0',
    free: [{ city_name: '江苏省,浙江省', number: 2, price: 3000 }],
    undelives: { city_id: [] },
    region: [{ title: '默认运费', label: '全国', city_name: [[]], city_id: [0], ...charges(60, 0.8) }],
  },
]
