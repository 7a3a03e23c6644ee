/*
 * Gives a new world its past by running the ordinary rules for carts, orders, payments, refunds
 * and reviews against a clock that is set back. createPast binds a world and a person to helpers
 * that take a number of days, and liveThrough passes them to the functions that each play one
 * group of stories. All of them write to the same world, and later steps need earlier ones:
 * addresses before orders, money before purchases by balance. The stories overlap in time, so the
 * logs are sorted once they have run, and then the first user's balance and points are brought
 * back to their initial values.
 */
import type { OrderRequest } from '../../src/api/records/order'
import type { ReviewRequest } from '../../src/api/records/review'
import { parcelPicture, receiptPicture } from '../pictures'
import type { World } from '.'
import { addressRow } from './addresses'
import { addresses, invoiceTitles } from './belongings'
import { addToCart } from './cart'
import { talk } from './chats'
import { discuss } from './community'
import { notifyGuests } from './invitations'
import { askForPastInvoices } from './invoices'
import { createIssues, subscribe } from './magazine'
import { toCents } from './money'
import { closeOrder, payByTransfer, payOrders, reviewTransfer, shipOrder, takeDelivery, unpaidOrders } from './orders'
import { settlePayment, type PayType } from './payments'
import type { Person } from './people'
import type { PlacedOrder } from './placing'
import { collectPoints } from './points'
import { createPreviewed, previewOrder } from './previews'
import {
  agreeToRefund,
  applyForRefund,
  completeRefund,
  refundableOf,
  refuseRefund,
  sendBack,
  withdrawRefund,
  type RefundRequest,
} from './refunds'
import { createReviews, reviewOrder } from './reviews'
import { DAY, HOUR, midnight, MINUTE } from './time'
import { sellOften } from './trade'
import { moveMoney } from './wallet'

export type Goods = [product_id: number, sku: string, cart_num: number]

/** Does things by the rules that hold today, only so many days ago. */
function createPast(world: World, person: Person) {
  // Read once, so that all steps of this past count back from the same moment even if the clock
  // moves on meanwhile.
  const start = world.now()
  /** Further back than a day, things happen while factories work; a fraction is earlier on the same day. */
  const timeOf = (days: number) => {
    // The whole part picks the day and the fraction moves the time back from 17:00, by eight hours
    // for a full one; the day adds up to 49 minutes. So 47.5 is 13:39 and 47 is 17:39 on the same
    // day. Below one day the time simply counts back from now, as the working hours of today may
    // still lie ahead.
    const day = Math.floor(days)
    const minutes = (17 - (days - day) * 8) * 60 + ((day * 37) % 50)
    return day ? midnight(start - day * DAY) + minutes * MINUTE : start - days * DAY
  }
  // A shallow copy: its lists, maps and nextId are those of the real world, so whatever is pushed
  // there stays. A field assigned on the copy itself would be lost.
  const ago = (days: number): World => ({ ...world, now: () => timeOf(days) })

  // The product and the exact text of its sku must exist, or this throws. An empty text is looked
  // up like any other.
  function put(days: number, [product_id, text, cart_num]: Goods, is_new = 1) {
    const { new_sku, product_type } = world.products.find((product) => product.product_id === product_id)!
    const product_attr_unique = new_sku.find(({ sku }) => sku === text)!.unique
    return addToCart(ago(days), person, { product_id, product_attr_unique, cart_num, product_type, is_new }).cart_id
  }

  return {
    ago,
    put,

    /** Orders goods, and pays for them when a way is named. */
    buy(days: number, goods: Goods[], type?: PayType, more: Partial<OrderRequest> = {}) {
      // Goes the whole way of a real buyer: cart, preview, order, payment. The person needs an
      // address by now. cart_id and key come after the spread, so more cannot replace them.
      const then = ago(days)
      const cart_id = goods.map((wanted) => put(days, wanted))
      const { key } = previewOrder(then, person, { cart_id, address_id: person.addresses[0]!.address_id })
      const [order] = createPreviewed(then, person, { ...more, cart_id, key }) as [PlacedOrder]
      const { group_order_id } = order
      // A bank transfer only hands in a receipt here, and reviewTransfer decides on it later. The
      // other ways are settled at once if payOrders returns a config; without a type the order
      // stays unpaid.
      if (type === 'duigong') payByTransfer(then, unpaidOrders(then, person, group_order_id), receiptPicture)
      else if (type) {
        const { config } = payOrders(then, person, group_order_id, type).result
        if (config) settlePayment(then, config)
      }
      return order
    },

    ship: (days: number, order: PlacedOrder) => shipOrder(ago(days), order),
    /** Ships an order, which arrives two days later. */
    deliver(days: number, order: PlacedOrder) {
      // Needs at least two days, or the parcel would arrive in the future. Refunds and reviews
      // have to come after the arrival: what is shipped at 39 arrives at 37.
      shipOrder(ago(days), order)
      takeDelivery(ago(days - 2), order)
    },

    review(days: number, order: PlacedOrder, comment: string, more: Partial<ReviewRequest> = {}) {
      const same = { comment, pics: [], postage_score: 5, product_score: 5, service_score: 5, ...more }
      // Every line of the order gets the same words and scores, five each unless more says
      // otherwise.
      const entries = order.orderProduct.map(({ order_product_id }) => ({ id: order_product_id, ...same }))
      reviewOrder(ago(days), person, order, entries)
    },

    /** Wants the money back for some pieces of the first line. */
    refund(days: number, order: PlacedOrder, num: number, refund_message: string, more: Partial<RefundRequest> = {}) {
      const [line] = order.orderProduct as [PlacedOrder['orderProduct'][0]]
      // The share of num pieces, rounded down to a cent so that it never exceeds what is left: 2
      // of 3 pieces for 1000 cents give 666, which is 6.66. A line with no pieces left would
      // divide by zero.
      const { pieces, cents } = refundableOf(world, order, line)
      return applyForRefund(ago(days), order, line, {
        refund_type: order.status === 0 ? 1 : 2,
        refund_price: Math.floor((cents * num) / pieces) / 100,
        num,
        refund_message,
        mark: '',
        pics: [],
        ...more,
      })
    },
  }
}

/** Open teams, by the number of the group buy: who is in them, and for how many hours they wait for others. */
const TEAMS: Record<number, [uids: number[], hours: number][]> = {
  22702: [
    [[8, 15], 5],
    [[11], 20],
    [[27], 31],
  ],
  21803: [
    [[6, 7, 19], 9],
    [[10], 22],
  ],
  22232: [
    [[12, 20], 3],
    [[9, 14, 23], 7],
    [[18], -2],
  ],
  22233: [[[16], 26]],
  21732: [[[21, 5], 12]],
}

function openTeams({ groupBuys, teams, nextId, now }: World) {
  for (const { product_group_id, buying_count_num } of groupBuys) {
    for (const [uids, hours] of TEAMS[product_group_id] ?? []) {
      // Negative hours give a team whose time is already over, like that of user 18. The uids are
      // copied so that whoever joins does not end up in TEAMS.
      const end = now() + hours * HOUR
      teams.push({ group_buying_id: nextId(), product_group_id, buying_count_num, uids: [...uids], end })
    }
  }
}

export type Past = ReturnType<typeof createPast>

/** Orders that have come far, with refunds in every state. */
function buyAndReturn({ ago, buy, deliver, review, refund }: Past) {
  const dryer = buy(62, [[20701, '50KG,带磁力架', 1]], 'balance')
  deliver(61, dryer)
  const praise = '装在 160 吨上用了几天，料干得透，水口没有银丝了。磁力架很实用，吸出来两颗螺丝。'
  review(57, dryer, praise, { pics: [parcelPicture] })

  const heaters = buy(48, [[21901, '110mm,60mm,220V', 6]], 'balance')
  agreeToRefund(ago(47), refund(47.5, heaters, 6, '信息填错了，重新拍'))

  // The one refund that runs to its end: bought at 40, arrived at 37, claimed at 36, agreed to at
  // 35.5, sent back at 35, completed at 32 and reviewed at 31. Each number has to be smaller than
  // the one before, or the steps swap their times.
  const boxes = buy(40, [[22302, '565×420×330,蓝色,不带盖', 20]], 'weixin')
  deliver(39, boxes)
  const proof = { mark: '有五个箱子角裂了，照片见附件。', pics: [parcelPicture] }
  const broken = refund(36, boxes, 5, '收到商品损坏了', proof)
  agreeToRefund(ago(35.5), broken)
  sendBack(ago(35), broken, { delivery_type: '石桥快运', delivery_id: 'SQ7720158344' })
  completeRefund(ago(32), broken)
  review(31, boxes, '箱子厚实，四十公斤没问题。有几个路上磕坏了，客服当天就同意退，不推诿。', { postage_score: 3 })

  const screws = buy(14, [[20403, '50机,48,右旋', 8]], 'weixin')
  deliver(13, screws)
  const unwanted = refund(10, screws, 2, '其它原因', { mark: '买多了两件' })
  refuseRefund(ago(9), unwanted, '螺纹元件已按图加工，不支持无理由退货。')

  const valves = buy(13, [[22001, '换向阀', 3]], 'weixin')
  deliver(12, valves)
  withdrawRefund(ago(8.5), refund(9, valves, 1, '与描述不符'))

  const nozzles = buy(11, [[21203, '', 2]], 'alipay')
  deliver(10, nozzles)
  const wrong = refund(6, nozzles, 1, '与描述不符', { mark: '球径发成 SR15 了，我要的是 SR10。' })
  agreeToRefund(ago(5), wrong)
  sendBack(ago(2), wrong, { delivery_type: '飞驼速运', delivery_id: 'FT3391002781' })

  const bearings = buy(9, [[20803, '6205', 4]], 'balance')
  deliver(8, bearings)
  // Stops after the consent, so the goods still have to be sent back; the nozzles above are one
  // step further.
  agreeToRefund(ago(1), refund(2, bearings, 2, '收货地址填错了'))
}

/** Presales after, in and before the window of their balance. */
function buyAhead({ buy }: Past) {
  buy(30, [[20708, '', 2]], 'weixin')
  buy(12, [[22103, '12丝', 6]], 'alipay')
  buy(3, [[20708, '', 3]], 'weixin')
}

/** A conference ticket, visitor tickets and a stand at a fair. */
function joinFairs({ ago, buy }: Past) {
  const companyName = '上海建国塑料制品有限公司'
  const extend = [
    { title: '参会人姓名', value: '王建国', require: true },
    { title: '手机号', value: '13800000001', require: true },
    { title: '身份证件号码', value: '310117198206150031', require: true },
    { title: '公司名称', value: companyName, require: false },
  ]
  // Two names for the two passes of the last order below, one for each.
  const form3 = ['王建国', '陈小兵'].map((name) => ({ name, companyName }))
  const stand = buy(8, [[22602, '注塑馆,单开口', 1]], 'duigong', { extend })
  reviewTransfer(ago(7.5), stand, true)
  buy(5, [[22603, '', 1]], 'weixin', { extend })
  buy(4, [[22601, '两日通票', 2]], 'alipay', { extend, form3 })
}

/** Orders that wait: for the buyer, the seller, the carrier or other buyers. */
function buyLately({ ago, buy, ship, deliver, refund }: Past) {
  // Never paid, and closed later on the same day: 20.2 is about 16:04 and 20 is 17:40.
  closeOrder(ago(20), buy(20.2, [[21703, 'ABS,珠光', 25]]), '商品错选/多选')
  deliver(17, buy(18, [[20804, '', 1]], 'alipay'))
  const spares: Goods[] = [
    [20801, '40,氮化钢', 2],
    [20802, '', 6],
  ]
  deliver(6, buy(7, spares, 'weixin'))
  ship(1.2, buy(2, [[21401, '黑色,25公斤/包', 250]], 'weixin', { mark: { 214: '送到后门仓库，下午三点前' } }))
  refund(0.1, buy(1, [[21902, '2米', 50]], 'balance'), 10, '信息填错了，重新拍')
  buy(0.8, [[21101, '四点,气动', 1]], 'alipay', { receipt_data: { 211: invoiceTitles[0]! } })
  buy(0.3, [[20706, '5匹,风冷', 1]], 'duigong')
  // This receipt is turned down, while the transfer in the line above stays without a decision.
  reviewTransfer(ago(0.5), buy(0.9, [[22701, '120-250吨,双臂', 1]], 'duigong'), false)
  buy(0.15, [[22702, '', 1]], 'alipay')
  const forgotten: Goods[] = [
    [20704, '100KG,碳钢烤漆', 1],
    [21801, '', 10],
  ]
  buy(0.02, forgotten)
}

/** One subscription that runs, and one that has ended. */
function readMagazines({ ago }: Past, person: Person) {
  const { province, city, district, street, detail, real_name, phone } = addressRow(person.addresses[0]!)
  for (const [days, tc_type_name] of [
    [66, '本期'],
    [65, '半年刊'],
  ] as const) {
    // The issues are made for that day, so each subscription starts with the one that was the
    // latest then.
    const then = ago(days)
    const [latest] = createIssues(then.now())
    subscribe(then, person, {
      tc_id: 1,
      zz_id: latest!.zz_id,
      tc_num: 1,
      start_month: latest!.date,
      tc_type_name,
      address: [province, city, district, street, detail].filter(Boolean).join(' '),
      nickname: real_name,
      mobile: phone,
      email: 'wang.jg@example.com',
    })
  }
}

/** Lines of three stores, and one that has sold out since. */
function fillCart(world: World, person: Person, { put }: Past) {
  put(1, [22101, '3公斤,透明', 30], 0)
  put(2, [20801, '40,氮化钢', 4], 0)
  put(3, [20701, '50KG,带磁力架', 2], 0)
  const gone = { product_id: 21403, product_attr_unique: '21403-1', product_type: 0 }
  // Goes straight into the cart, because put would first look for the product and its sku among
  // the goods on sale.
  person.cart.push({ ...gone, cart_id: world.nextId(), cart_num: 50, is_new: 0 })
}

/** By coupon: how many days ago the user received it. The last has expired. */
const COUPONS = { 1: 3, 2: 2, 3: 2, 4: 1, 6: 5, 7: 1, 12: 40 }

/** Gives the world a past: reviews, open teams, and a first user who has orders in every state. */
export function liveThrough(world: World) {
  talk(world)
  discuss(world)
  world.reviews.push(...createReviews(world))
  openTeams(world)
  // Cloned, so that changes in this world do not reach the shared samples. This has to precede the
  // purchases, which use the first address.
  for (const [uid, own] of Object.entries(addresses)) world.people.get(Number(uid))!.addresses = structuredClone(own)

  const person = world.people.get(1)!
  const { user } = person
  // Remembered before both are set to zero, so that the bills can begin with nothing and still end
  // at these values. The deposit at 75 days comes before the first purchase by balance, at 62.
  const { now_money, integral } = user
  const past = createPast(world, person)
  person.invoiceTitles = structuredClone(invoiceTitles)
  user.now_money = '0.00'
  user.integral = 0
  moveMoney(past.ago(75), person, 10_000_00, 2, '账户充值', '微信支付')
  const store = world.people.get(2)!
  // The balance is split into two deposits that add up to it again, so it has to be above
  // 20,000.00 for the second one to be positive.
  const held = toCents(store.user.now_money)
  store.user.now_money = '0.00'
  moveMoney(past.ago(61), store, 20_000_00, 2, '账户充值', '微信支付')
  moveMoney(past.ago(12), store, held - 20_000_00, 2, '账户充值', '支付宝')
  buyAndReturn(past)
  buyAhead(past)
  joinFairs(past)
  buyLately(past)
  askForPastInvoices(world, person)
  // Each buyer gets a past of their own, as the helpers are bound to one person.
  sellOften(world, (buyer) => createPast(world, buyer))
  notifyGuests(world)

  // Compares the times as text, which needs a format that sorts like the time itself. The sort is
  // necessary because the stories ran one after another: buyAndReturn ends one day ago and
  // buyAhead starts again at 30.
  const latest = (a: { create_time: string }, b: { create_time: string }) => b.create_time.localeCompare(a.create_time)
  for (const log of [world.orders, world.refunds, person.bills, person.pointBills]) log.sort(latest)
  // What the user holds today is the end of both logs.
  moveMoney(past.ago(0.01), person, toCents(now_money) - toCents(user.now_money), 2, '账户充值', '支付宝')
  user.integral = integral
  readMagazines(past, person)
  // Set once more, so that any points the subscriptions moved are undone before collectPoints
  // runs.
  user.integral = integral
  collectPoints(world, past.ago)

  // Numeric keys come in ascending order, whatever their order in COUPONS, so coupon 12 is the
  // seventh, gets coupon_user_id 7 and was received 40 days ago.
  person.coupons = Object.entries(COUPONS).map(([id, days], place) => ({
    coupon_user_id: place + 1,
    coupon_id: Number(id),
    received: world.now() - days * DAY,
  }))
  fillCart(world, person, past)
}
