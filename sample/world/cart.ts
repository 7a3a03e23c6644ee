/*
 * Keeps the cart of a user and turns its entries into lines that can be priced. An entry stores
 * only ids and counts, so wantedOf looks up the goods and their combination anew each time. Adding
 * and changing counts pass through checkGoods before anything is stored, and takeLines checks once
 * more before pricing or ordering. cartOf is more lenient: it shows what is sold out apart and
 * leaves out what can't be found.
 */
import type { Cart, CartLine, LineGroupBuy, LineProduct, LineSku } from '../../src/api/records/cart'
import type { World } from '.'
import { boothGoods } from './booths'
import { heldCoupons, offersFor } from './coupons'
import { toText } from './money'
import { checkGoods, GROUP_BUY, offered } from './offers'
import type { Person } from './people'
import { byStore, priceOrder, type Buyer, type PricedLine, type Wanted } from './prices'
import { demand, Refusal } from './refusal'
import { pick } from './rows'
import { isOpen } from './teams'
import { ticketGoods } from './tickets'

export interface CartEntry {
  cart_id: number
  product_id: number
  product_attr_unique: string
  cart_num: number
  /** 1: on its way to an order, without a place in the cart. */
  is_new: number
  /** The way in which it is sold. */
  product_type: number
  /** The team of a group buy to join; without one, the buyer opens one. */
  group_buying_id?: number
  /** Whose link has led to it. */
  spread_uid?: number
}

function wantedOf<Entry extends Omit<CartEntry, 'cart_id'>>(world: World, entry: Entry) {
  // Booths and tickets are recognised by their unique alone and skip the lookup by product_id
  // below.
  const ofFair = boothGoods(world, entry.product_attr_unique) ?? ticketGoods(world, entry.product_attr_unique)
  if (ofFair) return { ...entry, ...ofFair }
  const found = world.products.find(({ product_id }) => product_id === entry.product_id)
  demand(found, '商品不存在或已下架')
  const product = offered(world, found, entry.product_type)
  // The combination is sought in the goods as offered in this way of selling, not in the plain
  // product found above.
  const sku = product.new_sku.find(({ unique }) => unique === entry.product_attr_unique)
  demand(sku, '商品规格已失效，请重新选择')
  return { ...entry, product, sku }
}

/** Puts goods into the cart, where they join those of their kind. */
export function addToCart(world: World, person: Person, wanted: Omit<CartEntry, 'cart_id'>) {
  const { group_buying_id } = wanted
  const team = world.teams.find((team) => team.group_buying_id === group_buying_id)
  demand(!group_buying_id || (team && isOpen(team, world.now())), '该团已满员或已结束，请选择其他团')
  // An entry with is_new neither joins another nor is joined; otherwise ordering 2 at once would
  // take along the 3 already in the cart.
  const same = person.cart.find(
    (entry) => !wanted.is_new && !entry.is_new && entry.product_attr_unique === wanted.product_attr_unique,
  )
  // The check below has to see the total: 3 in the cart and 2 more are checked as 5, not as 2.
  const cart_num = wanted.cart_num + (same?.cart_num ?? 0)
  checkGoods(world, person, wantedOf(world, { ...wanted, cart_num }))
  // The existing entry keeps its cart_id and its place; only its count changes.
  if (same) return Object.assign(same, { cart_num })
  const entry = { ...wanted, cart_id: world.nextId() }
  person.cart.unshift(entry)
  return entry
}

function entryOf({ cart }: Person, id: string | number) {
  const entry = cart.find(({ cart_id }) => cart_id === Number(id))
  demand(entry, '购物车商品已失效')
  return entry
}

export function changeCount(world: World, person: Person, id: string, cart_num: number) {
  const entry = entryOf(person, id)
  // Here cart_num is the new total, not a difference. It is checked on a copy, so a refusal leaves
  // the entry as it was.
  checkGoods(world, person, wantedOf(world, { ...entry, cart_num }))
  entry.cart_num = cart_num
}

/** The lines that are to be priced or ordered. */
export function takeLines(world: World, person: Person, ids: (string | number)[]): Wanted[] {
  // Ids become numbers before the Set drops duplicates, so '7' and 7 give one line and are not
  // ordered twice.
  const lines = [...new Set(ids.map(Number))].map((id) => wantedOf(world, entryOf(person, id)))
  demand(lines.length, '请选择商品')
  for (const line of lines) checkGoods(world, person, line)
  return lines
}

export const buyerOf = (world: World, person: Person): Buyer => ({
  tier: person.user.svip_type,
  integral: person.user.integral,
  coupons: heldCoupons(person, world.now()),
})

/** What a line shows of its goods, in the cart, in a preview and in an order. */
export function describeLine({ product, sku, market, sale, ...line }: PricedLine) {
  const price = toText(line.price)
  const shown: LineProduct = {
    ...pick(product, 'type', 'image', 'store_name', 'unit_name'),
    ...pick(product, 'once_min_count', 'once_max_count', 'guaranteeTemplate', 'send_info'),
    price,
  }
  // The higher of the market and sale prices becomes ot_price, while shichang_price is filled only
  // if the market price is higher. With a sale price of 100, a market price of 120 gives 120 for
  // both, and one of 80 gives 100 and 0.
  const productAttr: LineSku = {
    ...pick(sku, 'sku', 'image'),
    price,
    ot_price: toText(Math.max(market, sale)),
    org_price: toText(sale),
    shichang_price: toText(market > sale ? market : 0),
  }
  const activeSku: LineGroupBuy | undefined =
    product.product_type === GROUP_BUY ? { active_price: price, product_group_id: product.product_id } : undefined
  return { product: shown, productAttr, activeSku }
}

const cartLine = (line: PricedLine): CartLine => ({
  ...pick(line, 'cart_id', 'cart_num'),
  ...pick(line.product, 'product_id', 'product_type'),
  ...describeLine(line),
  ActiveSku: { stock: line.sku.stock },
})

/** Goods that are for sale no more lie there as sold out; a combination that there is no more is gone. */
function linesInCart(world: World, entry: CartEntry) {
  // Withdrawn goods are tried first. The stock of 0 is what makes cartOf list them under `fail`.
  const product = world.withdrawn.find(({ product }) => product.product_id === entry.product_id)?.product
  const sku = product?.new_sku.find(({ unique }) => unique === entry.product_attr_unique)
  if (product && sku) return [{ ...entry, product, sku: { ...sku, stock: 0 } }]
  try {
    return [wantedOf(world, entry)]
  } catch (error) {
    // Only a refusal hides the line, and the entry itself stays in person.cart. Other errors are
    // passed on, so that real failures don't look like an empty cart.
    if (error instanceof Refusal) return []
    throw error
  }
}

export function cartOf(world: World, person: Person): Cart {
  const goods = person.cart.filter(({ is_new }) => !is_new).flatMap((entry) => linesInCart(world, entry))
  // All lines are priced in one call, and only afterwards split by stock into the stores' lists
  // and `fail`.
  const { lines } = priceOrder(buyerOf(world, person), goods, world.now())
  const stores = byStore(lines.filter(({ sku }) => sku.stock))
  const offers = offersFor(world, person)
  return {
    list: stores.map(([mer_id, own]) => ({
      mer_id,
      mer_name: world.merchants.find((merchant) => merchant.mer_id === mer_id)!.mer_name,
      hasCoupon: offers.filter((offer) => offer.mer_id === mer_id && !offer.type).length,
      list: own.map(cartLine),
    })),
    fail: lines.filter(({ sku }) => !sku.stock).map(cartLine),
  }
}
