/*
 * Builds the tickets and sponsors' packages of fairs and conferences out of fixed tables each time
 * they are asked for, and stores none of them. The SKU ties the steps together: ticketKinds writes
 * the event's number and two table positions into it, ticketGoods finds the ticket by it for the
 * cart, and productOfLine and eventOfOrder read the event back from the line of an order. World
 * state is only read here; what is left of an offer follows from world.orders at that moment.
 */
import type { Ticket, TicketKind } from '../../src/api/records/fair'
import type { FairOfOrder } from '../../src/api/records/order'
import type { Sku } from '../../src/api/records/product'
import { fairPicture, productPicture } from '../pictures'
import type { World } from '.'
import { createFairCalendar, isConference, type FairEvent } from './fairCalendar'
import { FAIR } from './fairs'
import { sum } from './money'
import type { Person } from './people'
import type { PlacedProduct } from './placing'
import { demand } from './refusal'
import { timeText } from './time'

/** What the mall sells for these events, by product. */
const EVENT_OF: Record<number, number> = { 22601: FAIR.product_id, 22602: FAIR.product_id }

/** A fair or conference, by its own number or that of its tickets and stands. */
export function eventOf(world: World, id: string | number | undefined): FairEvent {
  // A mall product such as 22601 turns into the fair's number, and any other id counts as the
  // event's own. An undefined id becomes NaN, which equals no product_id, so it ends at the demand
  // below like an unknown number.
  const number = EVENT_OF[Number(id)] ?? Number(id)
  const event = createFairCalendar(world.now()).find(({ product_id }) => product_id === number)
  demand(event, '展会不存在或已下架')
  return event
}

/** Yuan for members and for others, and how many come with it. */
interface Offer {
  tag: string
  name: string
  /**
   * Members pay this; `other` is the price for everybody else and falls back to this one when left
   * out.
   */
  price: number
  other?: number
  people?: number
  /**
   * Left out, it means STOCK; an explicit 0 stays 0, because a destructuring default replaces
   * undefined only, and so marks an offer as sold out from the start.
   */
  stock?: number
}

interface Kind {
  tag: string
  desc: string
  picture: string
  /** Visitors' tickets; the others are packages for sponsors. */
  isPass?: true
  offers: Offer[]
}

/**
 * Positions in this table and in its offers become part of each SKU. Append new entries at the
 * end: moving one would make the SKUs in existing orders name a different ticket, and shift the
 * sold counts with them.
 */
const FAIR_KINDS: Kind[] = [
  {
    tag: '专业观众',
    desc: '三天通行，凭二维码直接入场，可参加现场发布',
    picture: productPicture('ticket', 1),
    isPass: true,
    offers: [{ tag: '观众', name: '三日通行证', price: 0 }],
  },
  {
    tag: '贵宾观众',
    desc: '含午餐、会刊和贵宾休息区，有专人带看展位',
    picture: productPicture('ticket', 6),
    isPass: true,
    offers: [
      { tag: '单日', name: '任选一天，含一次午餐', price: 180, other: 220 },
      { tag: '三日', name: '三天通行，含会刊和午餐', price: 380, other: 480 },
      { tag: '晚宴', name: '三天通行加首日欢迎晚宴', price: 680, other: 780, stock: 0 },
    ],
  },
  {
    tag: '新品发布与冠名',
    desc: '在登录大厅的舞台上介绍您的新品，会后发布到照片直播',
    picture: fairPicture(4),
    offers: [
      { tag: '演讲', name: '二十分钟新品发布', price: 6800, other: 8800, people: 2 },
      { tag: '冠名', name: '欢迎晚宴冠名', price: 38000, other: 45000, people: 4 },
      { tag: '展台', name: '大厅样机展台 6 平方米', price: 12000, other: 15000, people: 3 },
    ],
  },
]

const CONFERENCE_KINDS: Kind[] = [
  {
    tag: '参会票',
    desc: '全天会议、午餐和讲稿，座位按付款顺序分配',
    picture: productPicture('ticket', 3),
    isPass: true,
    offers: [{ tag: '参会', name: '全天会议', price: 380, other: 480 }],
  },
  {
    tag: '团体席位',
    desc: '同一家公司三位同事，坐在一起',
    picture: productPicture('ticket', 8),
    offers: [
      { tag: '三人', name: '三个相邻座位', price: 980, other: 1280, people: 3 },
      { tag: '六人', name: '一张圆桌，含晚宴', price: 2580, other: 2980, people: 6 },
    ],
  },
  {
    tag: '会议赞助',
    desc: '演讲、冠名或会场外展台，名额有限',
    picture: fairPicture(7),
    offers: [
      { tag: '演讲', name: '主论坛十五分钟', price: 9800, other: 12800, people: 2 },
      { tag: '冠名', name: '茶歇冠名', price: 16000, other: 19800, people: 2 },
      { tag: '展台', name: '会场外展台', price: 5800, other: 6800, people: 2, stock: 0 },
    ],
  },
]

const STOCK = 300
const PASS = 'menpiao'
const PACKAGE = 'zanzhu'

/**
 * Adds up the units of one SKU over all orders that aren't deleted, paid or not, so an order that
 * still waits for its money already takes stock.
 */
const soldOf = ({ orders }: World, unique: string) =>
  sum(
    orders.filter(({ is_del }) => !is_del),
    ({ orderProduct }) =>
      sum(orderProduct, ({ product_sku, product_num }) => (product_sku === unique ? product_num : 0)),
  )

/**
 * The third offer of the second kind gets the SKU menpiao-<event>-1-2, since both positions count
 * from 0, while fenlei_id counts from 1. With 300 in stock and 4 sold, 296 are left; the count
 * stops at 0 when more were sold than there are.
 */
export function ticketKinds(world: World, event: FairEvent): TicketKind[] {
  return (isConference(event) ? CONFERENCE_KINDS : FAIR_KINDS).map((kind, number) => {
    const svg_id = kind.isPass ? PASS : PACKAGE
    const list = kind.offers.map(({ tag, name, price, other = price, people = 1, stock = STOCK }, place): Ticket => {
      const unique = `${svg_id}-${event.product_id}-${number}-${place}`
      return {
        unique,
        tag,
        svg_id,
        num: people,
        zhanwei_type: name,
        zhanwei_type2: kind.isPass ? '1' : '2',
        price: price.toFixed(2),
        ot_price: other.toFixed(2),
        stock: Math.max(stock - soldOf(world, unique), 0),
      }
    })
    // The stock of a kind is the sum over its offers: the three for 贵宾观众 start with 300 + 300 + 0
    // = 600.
    const stock = sum(list, ({ stock }) => stock)
    // `desc` only adds what a ticket includes: the pages stand without it.
    return { image: kind.picture, tag: kind.tag, desc: kind.desc, stock, svg_id, fenlei_id: number + 1, list }
  })
}

/** What a ticket's SKU says: its event, behind the kind of ticket. */
const SKU = new RegExp(`^(?:${PASS}|${PACKAGE})-(\\d+)-`)
type Line = Pick<PlacedProduct, 'product_id' | 'product_sku'>

/** The product to which a line of an order leads: that of a ticket is its event. */
export function productOfLine({ product_id, product_sku }: Line) {
  // A SKU of another form gives null here, and the empty array then leaves `event` undefined, so
  // that the line's own product_id is used.
  const [, event] = SKU.exec(product_sku) ?? []
  return Number(event ?? product_id)
}
/**
 * The mapping is applied after the SKU is read, so a line that names its event in the SKU and one
 * that carries only the mall's product number lead to the same event.
 */
const eventOfLine = (line: Line) => EVENT_OF[productOfLine(line)] ?? productOfLine(line)

/** A ticket as goods that can be put into the cart; undefined for anything else. */
export function ticketGoods(world: World, unique: string) {
  // The pattern has no g flag, so test keeps no position between calls and the shared SKU can be
  // used again and again.
  if (!SKU.test(unique)) return undefined
  // The 0 is never used as a product: the test above has made sure that the SKU holds the event's
  // number.
  const event = eventOf(world, eventOfLine({ product_id: 0, product_sku: unique }))
  // The kinds are built anew and compared by the whole SKU, so a position that the tables don't
  // have finds nothing, and the stock is the current one.
  const found = ticketKinds(world, event)
    .flatMap(({ list, ...kind }) => list.map((ticket) => ({ kind, ticket })))
    .find(({ ticket }) => ticket.unique === unique)
  demand(found, '门票不存在或已停售')
  const { kind, ticket } = found
  // Tickets are sold under a product of the mall, one for conferences and one for fairs;
  // world.products must hold both, as the lookup below doesn't check.
  const sold = isConference(event) ? 22603 : 22601
  const product = world.products.find(({ product_id }) => product_id === sold)!
  // The ticket's two prices change places in name: what others pay becomes the price, and the
  // members' price goes into the svip fields. The three-day ticket for 380 and 480 gets price
  // 480.00 and svip_price 380.00.
  const sku: Sku = {
    sku: ticket.zhanwei_type,
    unique,
    stock: ticket.stock,
    price: ticket.ot_price,
    ot_price: ticket.ot_price,
    svip_price: ticket.price,
    m_svip_price: ticket.price,
    extension_one: '0.00',
    image: kind.image,
    bar_code: unique,
    is_yijia: 0,
  }
  const store_name = `${event.store_name} ${kind.tag}`
  // The product is spread into a new object, so the ticket's name and picture don't end up in
  // world.products.
  return { product: { ...product, store_name, image: kind.image, once_max_count: 0 }, sku }
}

/** What an order tells of the event, where that is not one of the two of the mall. */
export function eventOfOrder(
  world: World,
  line: Pick<PlacedProduct, 'sys_labels' | 'product_id' | 'product_sku'>,
): FairOfOrder | undefined {
  // The label picks the fair's record; a line without one gives undefined, and a line whose SKU
  // isn't a ticket's keeps that record as it is.
  const own = world.fairs[line.sys_labels]
  if (!own || !SKU.test(line.product_sku)) return own
  const { store_name, start, end, product } = eventOf(world, eventOfLine(line))
  // The part after the first space is the hall; a region without a space serves as the hall too.
  const [region = '', hall = region] = product.send_region.split(' ')
  if (store_name === own.zhanhui_name) return own
  return {
    ...own,
    zhanhui_name: store_name,
    zhanhui_name_en: '',
    zgmc: hall,
    zgdz: product.send_region,
    kz_start_time: timeText(start),
    kz_end_time: timeText(end),
  }
}

/** The paid orders with which people come to an event. */
export const ordersOf = ({ orders }: World, { product_id }: FairEvent) =>
  orders.filter(
    ({ paid, is_del, status, orderProduct }) =>
      paid === 1 &&
      !is_del &&
      status >= 0 &&
      orderProduct.some((line) => line.isMenpiao && eventOfLine(line) === product_id),
  )

/**
 * The first match counts when somebody has several orders. Without a person the comparison is with
 * undefined, so no order with a uid matches.
 */
export const ticketOf = (world: World, event: FairEvent, person?: Person) =>
  ordersOf(world, event).find(({ uid }) => uid === person?.user.uid)
