import type { CardRequest, FairCard } from '../../src/api/records/pass'
import type { World } from '.'
import { boothRowsOf } from './exhibits'
import { createFairCalendar, isConference, type FairEvent } from './fairCalendar'
import { FAIR } from './fairs'
import type { Person } from './people'
import { demand } from './refusal'
import { eventOf, ordersOf } from './tickets'
import { timeText } from './time'

/** Admits one of an exhibitor's staff. */
interface KeptCard extends Omit<CardRequest, 'product_id' | 'czs_id' | 'mer_id'> {
  czs_card_id: number
  product_id: number
  czs_id: number
  mer_id: number
  /** Who asked for it, and for whom, 0 for somebody who has no account. */
  uid: number
  holder: number
  /** The order of the stand, 0 without one. */
  order_id: number
}

const STORE = { product_id: FAIR.product_id, czs_id: 208, mer_id: 208, uid: 2, order_id: 0 }
const staff = (czs_card_id: number, holder: number, name: string, phone: string, job: string): KeptCard => ({
  ...STORE,
  czs_card_id,
  holder,
  name,
  phone,
  job,
  card_no: `3101151988${String(czs_card_id * 7919).padStart(8, '0')}`,
  email: `${phone}@example.com`,
})

export const createCards = () => [
  staff(413, 2, '李梅', '13800000002', '店长'),
  staff(412, 0, '周启明', '13611720485', '技术支持'),
  staff(411, 0, '许文静', '15921306674', '销售工程师'),
]

const codeOf = (text: string) => `/pictures/qr.svg?text=${encodeURIComponent(text)}`

/** Whether an order is for a stand at this event, which its user has paid. */
const isStandOrder =
  (world: World, event: FairEvent, { user }: Person) =>
  (order: World['orders'][number]) =>
    order.uid === user.uid &&
    order.paid === 1 &&
    !order.is_del &&
    order.is_czs &&
    eventOf(world, order.orderProduct[0]!.product_id).product_id === event.product_id

export interface NewCard extends Omit<CardRequest, 'card_no'> {
  card_no?: string
}

/** Makes cards for people of one company. Those who bought its stand here get them with that order. */
export function addCards(world: World, person: Person, requests: NewCard[]) {
  const [first] = requests
  demand(first, '请填写参展人信息')
  const event = eventOf(world, first.product_id)
  const exhibitor = boothRowsOf(world, event).find(({ czs_id }) => czs_id === Number(first.czs_id))
  demand(exhibitor, '该公司没有参加本届展会')
  const complete = requests.every(({ name, phone, email }) => name && phone && email)
  demand(complete, '请将参展人信息填写完整')
  const order = world.orders
    .filter(isStandOrder(world, event, person))
    .find(({ orderProduct }) => orderProduct.some(({ czs_id }) => czs_id === exhibitor.czs_id))
  const cards = requests.map(({ name, card_no = '', phone, email, job = '' }): KeptCard => {
    const { uid } = person.user
    // Whoever asks for a card at somebody else's stand asks for himself.
    const isOwn = !order && requests.length === 1
    return {
      name,
      card_no,
      phone,
      email,
      job,
      uid,
      czs_card_id: world.nextId(),
      product_id: event.product_id,
      czs_id: exhibitor.czs_id,
      mer_id: Number(first.mer_id),
      holder: isOwn ? uid : (world.findUser(phone)?.user.uid ?? 0),
      order_id: order?.order_id ?? 0,
    }
  })
  if (order) order.is_piliang = 1
  world.fairCards.unshift(...cards.reverse())
}

/** What a card says of its fair. */
export const fairOf = (event: FairEvent, { fairs }: World) => ({
  product_id: event.product_id,
  zhanhui_name: event.store_name,
  zhanhui_name_en: event.product_id === FAIR.product_id ? fairs[FAIR.label]!.zhanhui_name_en : '',
  kz_start_time: timeText(event.start),
  image: event.image,
  middle_image: '',
})

/** Cards as the app gets them. */
export function describeCards(world: World, cards: KeptCard[]): FairCard[] {
  const exhibitors = new Map<number, ReturnType<typeof boothRowsOf>>()
  return cards.map((card) => {
    const event = eventOf(world, card.product_id)
    const rows = exhibitors.get(event.product_id) ?? boothRowsOf(world, event)
    exhibitors.set(event.product_id, rows)
    const { czs_card_id, czs_id, name, job, card_no, phone, email } = card
    const exhibitor = rows.find((row) => row.czs_id === czs_id)
    return {
      czs_card_id,
      czs_id,
      name,
      job,
      card_no,
      phone,
      email,
      order_extend: {},
      ...fairOf(event, world),
      czs_name: exhibitor?.czs_name ?? '',
      qrcode: codeOf(`VELTORA-CARD-${czs_card_id}`),
      svg_id: exhibitor?.svg_id ?? '',
    }
  })
}

/** Whoever has paid for a stand has the passes that come with it. */
function standPasses(world: World, { user }: Person): FairCard[] {
  const orders = world.orders.filter(
    ({ uid, paid, is_del, is_czs }) => uid === user.uid && paid === 1 && !is_del && is_czs,
  )
  return orders.flatMap(({ order_id, gz_list, orderProduct: [line] }) =>
    gz_list.map((pass, place) => ({
      czs_card_id: order_id * 10 + place,
      czs_id: line!.czs_id,
      name: pass.czs_name,
      job: '',
      card_no: '',
      phone: place ? '' : user.phone,
      email: '',
      order_extend: {},
      ...fairOf(eventOf(world, line!.product_id), world),
      czs_name: pass.company_name,
      qrcode: pass.qrcode,
      svg_id: pass.zhanwei_no,
    })),
  )
}

/** The passes that a user has asked for, holds or has bought. */
export const exhibitorPasses = (world: World, person: Person) => [
  ...describeCards(
    world,
    world.fairCards.filter(({ uid, holder }) => uid === person.user.uid || holder === person.user.uid),
  ),
  ...standPasses(world, person),
]

/** Everybody whom the user's tickets admit to fairs, the next fair first. */
export function visitorPasses(world: World, { user }: Person): FairCard[] {
  const fairs = createFairCalendar(world.now()).filter((event) => !isConference(event))
  return fairs.flatMap((event) =>
    ordersOf(world, event)
      .filter(({ uid }) => uid === user.uid)
      .flatMap(({ order_id, gz_list }) =>
        gz_list.map((pass, place): FairCard => ({
          czs_card_id: order_id * 10 + place,
          czs_id: 0,
          name: pass.czs_name,
          job: '',
          card_no: '',
          phone: place ? '' : user.phone,
          email: '',
          czs_name: pass.czs_name,
          svg_id: 'menpiao',
          ...fairOf(event, world),
          qrcode: pass.qrcode,
          order_extend: { '联系人名称 ': pass.czs_name, '公司名称 ': pass.company_name },
        })),
      ),
  )
}
