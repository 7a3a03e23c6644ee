import type { Address } from '../../src/api/records/address'
import type { Order, OrderProduct, OrderRequest, Pass } from '../../src/api/records/order'
import type { World } from '.'
import { assignBooth, exhibitorNumber } from './booths'
import { describeLine } from './cart'
import { BOOTH_SIGN, isStand } from './fairs'
import { askForInvoice } from './invoices'
import { sum, toCents, toText } from './money'
import { PRESALE } from './offers'
import type { PayType } from './payments'
import type { Person } from './people'
import { dueOf, totalsOf, type PricedLine } from './prices'
import { CENTS_A_POINT } from './promises'
import { pick } from './rows'
import { DAY, seconds, timeText } from './time'

/** What comes of a line besides its goods. The amounts are those of one piece, in cents. */
export interface Gains {
  /** Whose link has led to it, 0 for nobody's. */
  sharer: number
  /** What it brings the buyer once it has arrived, and as much to who has led him to it. */
  bonus: number
  /** What the buyer's membership has saved. */
  saved: number
  /** Who earns by it, since it was paid. */
  earned: { uid: number; level: 1 | 2; cents: number }[]
  /** How many pieces have brought the buyer their bonus, and how many were returned. */
  rewarded: number
  returned: number
}

/** A line of an order as it is kept; what depends on refunds is worked out when it is sent. */
export interface PlacedProduct extends Omit<OrderProduct, 'refund_num' | 'is_refund' | 'refundOrder' | 'zh_data'> {
  /** What was paid for all of it, in cents, and the freight in that. */
  cost: number
  postage: number
  /** What coupons and points took off it, in cents. */
  takenOff: number
  gains: Gains
}

export interface PlacedOrder extends Omit<Order, 'merchant' | 'orderProduct' | 'refund_status'> {
  uid: number
  /** Times in ms; 0 until then. */
  created: number
  shipped: number
  received: number
  /** What has been paid, and how: a presale is paid in two parts. */
  payments: { type: PayType; cents: number }[]
  orderProduct: PlacedProduct[]
}

const PAYMENT_TIME = DAY
/** From when to when the balance of a presale can be paid, counted from the order. */
const BALANCE_TIME = [10 * DAY, 15 * DAY]
export const balanceTimes = (now: number) => BALANCE_TIME.map((wait) => timeText(now + wait)) as [string, string]

function amountsOf(lines: PricedLine[]) {
  const totals = totalsOf(lines)
  return {
    total_num: sum(lines, ({ cart_num }) => cart_num),
    pay_price: totals.due,
    total_price: totals.goods,
    old_price: totals.sale,
    total_shichang_price: totals.market,
    total_youhui_price: totals.marketSaving,
    pay_postage: totals.postage,
    total_postage: totals.postage,
    coupon_price: toText(toCents(totals.merchantCoupon) + toCents(totals.platformCoupon)),
    discount_price: toText(toCents(totals.memberSaving) + toCents(totals.offerSaving)),
    integral: toCents(totals.integral),
    integral_price: totals.integral,
    give_integral: Math.floor(toCents(totals.due) / CENTS_A_POINT),
  }
}

/** The answer to the first question that holds a word. */
const answerTo = ({ extend = [] }: OrderRequest, word: string) =>
  extend.find(({ title }) => title.includes(word))?.value ?? ''

/** A ticket admits whoever is named with the order. */
function passesOf(order_id: number, count: number, zhanwei_no: string, request: OrderRequest) {
  const name = answerTo(request, '姓名') || answerTo(request, '联系人')
  const holders = request.form3?.length ? request.form3 : [{ name, companyName: answerTo(request, '公司') }]
  return Array.from({ length: Math.max(count, holders.length) }, (_, place): Pass => {
    const { name = '', companyName = '' } = holders[place] ?? holders[0]!
    const qrcode = `/pictures/qr.svg?text=VELTORA-PASS-${order_id}-${place + 1}`
    return { czs_name: name, company_name: companyName, qrcode, zhanwei_no }
  })
}

/** What a fair's questions were answered. The sign over a booth names the company, unless told otherwise. */
const answersOf = (request: OrderRequest) =>
  (request.extend ?? []).map(({ title, value, require }) => ({
    key: title,
    value: value || (title === BOOTH_SIGN ? answerTo(request, '公司') : ''),
    require,
  }))

/** The whole address in one text; a city that is a province is named once. */
const placeOf = ({ province = '', city = '', district = '', street = '', detail = '' }: Partial<Address> = {}) =>
  [...new Set([province, city, district, street, detail])].join('')

/** Makes the order of one store's lines. */
export function placeOrder(
  world: World,
  { user, svip }: Person,
  group_order_id: number,
  lines: PricedLine[],
  request: OrderRequest,
  address?: Address,
): PlacedOrder {
  const now = world.now()
  const order_id = world.nextId()
  const [{ product }] = lines as [PricedLine]
  const isPresale = product.product_type === PRESALE
  const isVirtual = product.type > 0
  const stand = isStand(product) ? assignBooth(world, lines[0]!.sku.unique, request.mark?.[product.mer_id]) : ''
  const title = request.receipt_data?.[product.mer_id]
  const amounts = amountsOf(lines)
  const [opens, closes] = balanceTimes(now)
  return {
    ...amounts,
    // One of the buyers' benefits.
    give_integral: amounts.give_integral * (svip.end > now ? 2 : 1),
    ...pick(product, 'mer_id', 'baoyou_money'),
    is_baoyou: String(product.is_baoyou),
    uid: user.uid,
    created: now,
    shipped: 0,
    received: 0,
    payments: [],
    order_id,
    group_order_id,
    group_order_id2: order_id,
    order_sn: `VT${timeText(now).replace(/\D/g, '')}${order_id}`,
    create_time: timeText(now),
    cancel_unix: seconds(now + PAYMENT_TIME),
    status: 0,
    paid: 0,
    pay_time: '',
    pay_type: 0,
    is_del: 0,
    quxiao_reason: '',
    mark: request.mark?.[product.mer_id] ?? '',
    real_name: address?.real_name ?? '',
    user_phone: address?.phone ?? '',
    user_address: placeOf(address),
    is_xvni: isVirtual,
    delivery_type: isVirtual ? '3' : '1',
    delivery_name: '',
    delivery_id: '',
    send_time: product.send_info.send_time.replace('发出', ''),
    activity_type: isPresale ? 2 : 0,
    presellOrder: isPresale
      ? { pay_price: totalsOf(lines).balance, final_start_time: opens, final_end_time: closes }
      : undefined,
    duigong_aduit: 0,
    duigong_pingzheng: '',
    order_extend: answersOf(request),
    receipt: title && askForInvoice(world, title),
    refund_price: '0.00',
    hetong_url: stand && `/uploads/contract/${crypto.randomUUID()}.pdf`,
    gz_list: product.sys_labels.length ? passesOf(order_id, amounts.total_num, stand, request) : [],
    is_czs: stand !== '',
    is_piliang: 0,
    orderProduct: lines.map((line) => ({
      ...pick(line.product, 'product_id', 'product_type', 'guaranteeTemplate'),
      order_id,
      order_product_id: world.nextId(),
      product_num: line.cart_num,
      product_sku: line.sku.unique,
      sys_labels: line.product.sys_labels[0] ?? '',
      svg_id: isVirtual ? stand || 'menpiao' : '',
      isMenpiao: isVirtual && !stand,
      czs_id: stand ? exhibitorNumber(world, user.uid) : 0,
      activity_id: line.group_buying_id ?? 0,
      send_time: line.product.send_info.send_time,
      cart_info: describeLine(line),
      cost: dueOf(line),
      postage: line.postage,
      takenOff: line.merchantCoupon + line.platformCoupon + line.integral,
      gains: {
        sharer: line.spread_uid ?? Number(request.spread_uid ?? 0),
        bonus: line.product.is_extension ? toCents(line.sku.extension_one) : 0,
        saved: line.sale - line.member,
        earned: [],
        rewarded: 0,
        returned: 0,
      },
    })),
  }
}
