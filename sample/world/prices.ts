import type { CouponChoice } from '../../src/api/records/order'
import type { Product, Sku } from '../../src/api/records/product'
import type { CartEntry } from './cart'
import { couponFits, type HeldCoupon } from './coupons'
import { share, sum, toCents, toText } from './money'
import { GROUP_BUY, ORDINARY, PRESALE } from './offers'

/** Goods in the cart, as they are sold in the way that their `product_type` tells. */
export interface Wanted extends CartEntry {
  product: Product
  sku: Sku
}

/** A line with its price; all of it in cents. */
export interface PricedLine extends Wanted {
  /** One piece: on the market, in this store, for this member, and with the limited-time offer. */
  market: number
  sale: number
  member: number
  price: number
  /** What coupons and points take off the whole line, and the freight that it adds. */
  merchantCoupon: number
  platformCoupon: number
  integral: number
  postage: number
  /** What a presale leaves to be paid later. */
  balance: number
}

export interface CouponUse {
  coupon: HeldCoupon
  checked: boolean
  disabled: boolean
}

export interface PricedOrder {
  lines: PricedLine[]
  /** The coupons that fit these lines, whoever gives them. */
  coupons: CouponUse[]
  /** The most points that this order takes. */
  mostPoints: number
}

export interface Buyer {
  /** Whose prices apply: 1 `svip_price`, 2 `m_svip_price`. */
  tier: number
  integral: number
  coupons: HeldCoupon[]
}

export interface Choices {
  coupons?: CouponChoice
  usesPoints?: boolean
  /** Where the goods go. */
  province?: string
}

const STORE_COUPON = 0
const PRODUCT_COUPON = 1
/** What a presale takes at once, per cent. */
const DEPOSIT = 20
/** A point is worth a cent, and pays this much of an order at most, per cent. */
const POINTS_PAY = 10
/** Freight costs this much more there, and is never free. */
const FAR = ['新疆维吾尔自治区', '西藏自治区', '青海省', '内蒙古自治区']
const FAR_FREIGHT = 3

function priceLine({ tier }: Buyer, wanted: Wanted, now: number): PricedLine {
  const { product, sku } = wanted
  const isOrdinary = product.product_type === ORDINARY
  const sale = toCents(sku.price)
  const member = (isOrdinary && toCents([0, sku.svip_price, sku.m_svip_price][tier])) || sale
  const offer = isOrdinary && product.is_discount ? product.product_prefer : undefined
  const runs = offer && offer.start_time * 1000 <= now && now < offer.end_time * 1000
  const price = runs ? Math.round((member * offer.discount_rate!) / 100) : member
  return {
    ...wanted,
    sale,
    member,
    price,
    market: Math.max(toCents(sku.ot_price), sale),
    balance: product.product_type === PRESALE ? Math.round((price * (100 - DEPOSIT)) / 100) * wanted.cart_num : 0,
    merchantCoupon: 0,
    platformCoupon: 0,
    integral: 0,
    postage: 0,
  }
}

const goodsOf = ({ price, cart_num }: PricedLine) => price * cart_num
const restOf = (line: PricedLine) => goodsOf(line) - line.merchantCoupon - line.platformCoupon - line.integral
/** What is to be paid for a line now. */
export const dueOf = (line: PricedLine) => restOf(line) + line.postage - line.balance

/** Takes an amount off some lines, from each by what it still costs. */
function takeOff(lines: PricedLine[], amount: number, from: 'merchantCoupon' | 'platformCoupon' | 'integral') {
  const rests = lines.map(restOf)
  const parts = share(Math.min(amount, sum(rests, Number)), rests)
  lines.forEach((line, place) => (line[from] += parts[place]!))
}

/** Uses the chosen coupon of one kind, or the best when nothing was chosen. */
function useCoupon(lines: PricedLine[], held: HeldCoupon[], chosen?: number[]) {
  const fitting = held.flatMap((coupon) => {
    const on = lines.filter(({ product }) => product.product_type === ORDINARY && couponFits(coupon.offer, product))
    const disabled = sum(on, goodsOf) < toCents(coupon.offer.use_min_price)
    return on.length ? [{ coupon, on, disabled, value: toCents(coupon.offer.coupon_price) }] : []
  })
  const [best] = fitting
    .filter(({ coupon, disabled }) => !disabled && (!chosen || chosen.includes(coupon.coupon_user_id)))
    .sort((a, b) => b.value - a.value)
  if (best) takeOff(best.on, best.value, best.coupon.offer.mer_id ? 'merchantCoupon' : 'platformCoupon')
  return fitting.map((use): CouponUse => ({ coupon: use.coupon, disabled: use.disabled, checked: use === best }))
}

function addFreight(lines: PricedLine[], province = '') {
  const parcel = lines.find(({ product }) => Number(product.send_info.sned_price) > 0)
  if (!parcel) return
  const { is_baoyou, baoyou_money, send_info } = parcel.product
  const isFar = FAR.includes(province)
  const isFree = !isFar && is_baoyou && sum(lines, goodsOf) >= toCents(baoyou_money)
  if (!isFree) parcel.postage = toCents(send_info.sned_price) * (isFar ? FAR_FREIGHT : 1)
}

/** The lines of each store, in the order in which the stores come up. */
export function byStore<Line extends Pick<Wanted, 'product'>>(lines: Line[]) {
  const stores = new Map<number, Line[]>()
  for (const line of lines) stores.set(line.product.mer_id, [...(stores.get(line.product.mer_id) ?? []), line])
  return [...stores]
}

/** Presales and group buys take roads of their own after the payment, so their goods are orders of their own. */
const roadOf = ({ product: { product_type: type } }: Pick<Wanted, 'product'>) =>
  type === PRESALE || type === GROUP_BUY ? type : ORDINARY

/** The lines of each order that is made of these. */
export const byOrder = <Line extends Pick<Wanted, 'product'>>(lines: Line[]) =>
  byStore(lines).flatMap(([, own]) =>
    [ORDINARY, PRESALE, GROUP_BUY]
      .map((road) => own.filter((line) => roadOf(line) === road))
      .filter(({ length }) => length),
  )

/** One store coupon and one product coupon for each store, then one of the platform, then points. */
export function priceOrder(buyer: Buyer, goods: Wanted[], now: number, choices: Choices = {}): PricedOrder {
  const lines = goods.map((wanted) => priceLine(buyer, wanted, now))
  const chosenOf = (giver: number) => {
    const chosen = choices.coupons?.[giver]
    return chosen === undefined ? undefined : [chosen].flat().map(Number)
  }
  const held = (giver: number, type?: number) =>
    buyer.coupons.filter(({ offer }) => offer.mer_id === giver && (type ?? offer.type) === offer.type)

  const coupons = byStore(lines).flatMap(([store, own]) => {
    addFreight(own, choices.province)
    return [PRODUCT_COUPON, STORE_COUPON].flatMap((type) => useCoupon(own, held(store, type), chosenOf(store)))
  })
  coupons.push(...useCoupon(lines, held(0), chosenOf(0)))

  const mostPoints = Math.floor(Math.min(buyer.integral, (sum(lines, restOf) * POINTS_PAY) / 100))
  if (choices.usesPoints) takeOff(lines, mostPoints, 'integral')
  return { lines, coupons, mostPoints }
}

/** The amounts that carts, previews and orders show. The market price less all savings, and the freight, is due. */
export function totalsOf(lines: PricedLine[]) {
  const total = (value: (line: PricedLine) => number) => toText(sum(lines, value))
  return {
    market: total(({ market, cart_num }) => market * cart_num),
    marketSaving: total(({ market, sale, cart_num }) => (market - sale) * cart_num),
    sale: total(({ sale, cart_num }) => sale * cart_num),
    memberSaving: total(({ sale, member, cart_num }) => (sale - member) * cart_num),
    offerSaving: total(({ member, price, cart_num }) => (member - price) * cart_num),
    goods: total(goodsOf),
    merchantCoupon: total(({ merchantCoupon }) => merchantCoupon),
    platformCoupon: total(({ platformCoupon }) => platformCoupon),
    integral: total(({ integral }) => integral),
    rest: total(restOf),
    postage: total(({ postage }) => postage),
    balance: total(({ balance }) => balance),
    due: total(dueOf),
  }
}
