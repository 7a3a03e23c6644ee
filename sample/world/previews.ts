/*
 * Prices the chosen cart lines of a buyer for a look before ordering, and later turns the same
 * choice into orders. Both paths go through one pricing helper, so they count alike. A preview
 * leaves its request and the due amount in world.previews under a random key. Submitting needs
 * that key: the request is priced afresh, the amounts are compared, the orders are made, and then
 * the key is removed, so it serves for one successful submission.
 */
import type { Address } from '../../src/api/records/address'
import type {
  CouponChoice,
  ExtensionField,
  OrderCoupon,
  OrderPreview,
  OrderRequest,
  PreviewStore,
} from '../../src/api/records/order'
import type { World } from '.'
import { addressRow } from './addresses'
import { buyerOf, describeLine, takeLines } from './cart'
import { toCents, toText } from './money'
import { createOrders } from './orders'
import type { Person } from './people'
import { byStore, priceOrder, totalsOf, type CouponUse, type PricedLine } from './prices'
import { storeOf } from './records'
import { demand } from './refusal'
import { timeText } from './time'

/** What a preview is asked for with. */
interface PreviewRequest {
  cart_id: (string | number)[]
  address_id?: number | ''
  use_coupon?: CouponChoice | ''
  use_integral?: boolean | ''
}

/** What was shown under a key, so that the order costs the same. */
export interface KeptPreview {
  request: PreviewRequest
  price: string
}

/** What the buyer of a ticket or service tells. */
const QUESTIONS: [title: string, require: boolean][] = [
  ['参会人姓名', true],
  ['手机号', true],
  ['身份证件号码', true],
  ['公司名称', false],
]

/**
 * Number makes NaN of a missing id, which equals no address, so the result is undefined. Pricing
 * then has no province and charges ordinary freight.
 */
const addressOf = ({ addresses }: Person, id?: number | ''): Address | undefined =>
  addresses.filter(({ address_id }) => address_id === Number(id)).map(addressRow)[0]

function price(world: World, person: Person, { cart_id, address_id, use_coupon, use_integral }: PreviewRequest) {
  // An empty use_coupon becomes {}, which leaves the choice open for every giver, so priceOrder
  // takes the best usable coupon of each kind. An empty list under a giver's number would instead
  // use none of that giver's coupons.
  return priceOrder(buyerOf(world, person), takeLines(world, person, cart_id), world.now(), {
    coupons: use_coupon || {},
    usesPoints: !!use_integral,
    province: addressOf(person, address_id)?.province,
  })
}

/**
 * The rest spread carries checked and disabled over as they are.
 */
const orderCoupon = ({ coupon: { coupon_user_id, offer, start, end }, ...use }: CouponUse): OrderCoupon => ({
  ...use,
  coupon_user_id,
  mer_id: offer.mer_id,
  coupon_title: offer.title,
  coupon_price: offer.coupon_price,
  use_min_price: offer.use_min_price,
  start_time: timeText(start),
  end_time: timeText(end),
  coupon: { type: offer.type },
})

/** A giver's coupons, unless none of them can be used here. */
function couponsOf(coupons: OrderCoupon[], giver: number) {
  const own = coupons.filter(({ mer_id }) => mer_id === giver)
  // One usable coupon is enough to show the whole list, so the disabled ones stay beside it.
  return own.some(({ disabled }) => !disabled) ? own : []
}

function previewStore(world: World, mer_id: number, lines: PricedLine[], coupons: OrderCoupon[]): PreviewStore {
  const { mer_name, mer_open_receipt } = storeOf(world, mer_id)
  // byStore makes an entry only together with its first line, so there is one here. Its product
  // gives the free-freight terms shown for the whole store.
  const [{ product }] = lines as [PricedLine]
  return {
    mer_id,
    mer_name,
    coupon: couponsOf(coupons, mer_id),
    order: { coupon_price: totalsOf(lines).merchantCoupon },
    is_baoyou: String(product.is_baoyou),
    baoyou_money: product.baoyou_money,
    openReceipt: Number(mer_open_receipt),
    list: lines.map((line) => ({
      cart_num: line.cart_num,
      product_type: line.product.product_type,
      postage_price: toText(line.postage),
      ...describeLine(line),
    })),
  }
}

export function previewOrder(world: World, person: Person, request: PreviewRequest): OrderPreview {
  const priced = price(world, person, request)
  const totals = totalsOf(priced.lines)
  const coupons = priced.coupons.map(orderCoupon)
  // Platform coupons are those with mer_id 0; previewStore picks each store's own from the same
  // list.
  const platformCoupon = couponsOf(coupons, 0)
  // Needs at least one priced line. The first one decides for the whole order about the questions,
  // the send time and the delivery type.
  const [{ product }] = priced.lines as [PricedLine]
  const isVirtual = product.type > 0
  const key = crypto.randomUUID()
  world.previews.set(key, { request, price: totals.due })
  return {
    key,
    order: byStore(priced.lines).map(([mer_id, lines]) => previewStore(world, mer_id, lines, coupons)),
    platformCoupon,
    usePlatformCouponId: platformCoupon.find(({ checked }) => checked)?.coupon_user_id ?? 0,
    total_platform_coupon_price: totals.platformCoupon,
    order_price: totals.due,
    total_shichang_price: totals.market,
    total_youhui_price: totals.marketSaving,
    order_total_postage: totals.postage,
    order_coupon_price: totals.merchantCoupon,
    jiesuan: {
      total_price: totals.sale,
      vip_price_discount: totals.memberSaving,
      xianshi_discount: totals.offerSaving,
    },
    openIntegral: true,
    order_total_integral: toCents(totals.integral),
    order_total_integral_price: totals.integral,
    order_total_integral2: person.user.integral,
    order_total_integral_price2: toText(priced.mostPoints),
    send_time: product.send_info.send_time,
    delivery_type: product.send_info.send_way,
    order_extend: isVirtual ? QUESTIONS.map(([title, require]): ExtensionField => ({ title, require, value: '' })) : [],
  }
}

/** Makes the order that was previewed, at the price that was shown. */
export function createPreviewed(world: World, person: Person, request: OrderRequest) {
  const preview = world.previews.get(request.key)
  demand(preview, '订单已提交或已过期，请重新确认')
  // The kept address steps in only when the request's own is undefined. Another address can change
  // the freight: 12.00 becomes 36.00 for a province in FAR, and the comparison of amounts below
  // then fails.
  const { address_id = preview.request.address_id } = request
  const priced = price(world, person, { ...preview.request, address_id })
  const address = addressOf(person, address_id)
  demand(address || priced.lines[0]!.product.type > 0, '请选择收货地址')
  // Both sides are texts made by totalsOf. They can differ even for an unchanged request, as when
  // a limited-time offer ends between preview and submission.
  demand(totalsOf(priced.lines).due === preview.price, '订单金额有变化，请重新确认')
  const orders = createOrders(world, person, priced, request, address)
  // Comes after createOrders, so that a throw in any step above leaves the key in place for
  // another try.
  world.previews.delete(request.key)
  return orders
}
