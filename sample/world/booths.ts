import type { Booth, BoothDetail, Exhibitor, SaleLot } from '../../src/api/records/exhibition'
import type { Sku } from '../../src/api/records/product'
import { productPicture } from '../pictures'
import type { World } from '.'
import { isStand } from './fairs'
import { HALL, type FairCompany, type FairHall, type Lot, type Stand } from './halls'
import { nameOf, type Person } from './people'
import type { PlacedOrder } from './placing'
import { BOOTH_SUBSIDY } from './promises'
import { demand } from './refusal'

/** Yuan for a square metre, and what open sides and the platform's subsidy change, per cent. */
const RATES = { 标展: 1400, 特展: 1300, 光地: 1000 }
const SURCHARGES = { '': 0, 双开口: 10, 三开口: 20, 四开口: 25 }
const SUBSIDY = 10
const PROVINCE_SUBSIDY = 20
const PICTURES = { 标展: 1, 特展: 3, 光地: 5 }
const EQUIPMENT = {
  标展: '楣板、洽谈桌一张、折椅两把、射灯两盏、220V 插座一个、地毯',
  特展: '地毯、三相电源接口、施工证四张',
  光地: '',
}

const text = (yuan: number) => yuan.toFixed(2)

/** The ground, less the subsidy, and the surcharge, which is a part of the whole price. */
function priceOf({ type, volume, opening, isSubsidised }: Stand) {
  const cost = RATES[type] * volume
  const rate = isSubsidised ? SUBSIDY : 0
  const price = Math.round((cost * (1 - rate / 100)) / (1 - SURCHARGES[opening] / 100))
  return { cost, rate, price }
}

const uniqueOf = ({ id }: Stand) => `stand-${id}`
const standsOf = ({ halls }: Pick<World, 'halls'>) =>
  halls.flatMap((hall) => hall.stands.map((stand) => ({ hall, stand })))
const find = (world: World, matches: (stand: Stand) => boolean) => standsOf(world).find(({ stand }) => matches(stand))

const placeOf = (id: string, lot = '') => `${id} ${lot}`

/** At the trade fair users have their own numbers; with each further booth they have another, which is so much higher. */
const NEXT_BOOTH = 100_000
export const isOfUser = (czs_id: number, uid: number) => czs_id % NEXT_BOOTH === uid

/** The number that a user gets with the next booth. */
export function exhibitorNumber({ orders }: World, uid: number) {
  const used = orders.flatMap(({ orderProduct }) => orderProduct.map(({ czs_id }) => czs_id))
  let number = uid
  while (used.includes(number)) number += NEXT_BOOTH
  return number
}

/** A booth is sold once it is paid, or the receipt of a transfer is there. */
const isTaken = ({ paid, duigong_aduit, is_del }: PlacedOrder) =>
  !is_del && (paid === 1 || (paid === 2 && duigong_aduit === 0))

/** What users of the app have bought: the holder by the booth, and by the lot for open ground. */
function ordersByPlace({ orders, people }: World) {
  const holders = new Map<string, FairCompany>()
  for (const { uid, mark, order_extend, orderProduct } of orders.filter(isTaken)) {
    const { user } = people.get(uid)!
    for (const { svg_id, czs_id, gains } of orderProduct) {
      if (!svg_id.includes('-') || gains.returned) continue
      const name = order_extend.find(({ key }) => key.includes('公司'))?.value || nameOf(user)
      const company = { czs_id, name, logo: user.avatar, phone: user.phone, category: '', mer_id: user.mer_id }
      holders.set(placeOf(svg_id), company).set(placeOf(svg_id, mark), company)
    }
  }
  return holders
}

const exhibitorOf = (company: FairCompany, svg_id: string, person?: Person): Exhibitor => ({
  czs_id: company.czs_id,
  czs_name: company.name,
  svg_id,
  phone: company.phone,
  category_name: company.category,
  is_platform: company.mer_id ? 1 : 0,
  mer_id: company.mer_id,
  is_care: person?.follows.includes(company.mer_id) ? 1 : 0,
})

/** Everybody who has a booth or a lot of open ground at this moment. */
export function boothHolders(world: World) {
  const ordered = ordersByPlace(world)
  return standsOf(world).flatMap(({ hall, stand }) => {
    const holders = stand.lots.length
      ? stand.lots.map(({ value, company }) => company ?? ordered.get(placeOf(stand.id, value)))
      : [stand.company ?? ordered.get(placeOf(stand.id))]
    return holders.flatMap((company) => (company ? [{ hall, stand, company }] : []))
  })
}

/** Tells about booths as they are sold at this moment. */
export function describeBooths(world: World, person?: Person) {
  const ordered = ordersByPlace(world)

  function lotOf(stand: Stand, { value, company }: Lot): SaleLot {
    const holder = company ?? ordered.get(placeOf(stand.id, value))
    return {
      name: `${value} ${stand.volume}㎡`,
      value,
      unit_price: text(RATES[stand.type]),
      is_sale: holder ? 1 : 0,
      czs_info: holder && exhibitorOf(holder, stand.id, person),
    }
  }

  return (hall: FairHall, stand: Stand): Booth => {
    const { id, volume, type, opening, isSubsidised } = stand
    const lots = stand.lots.map((lot) => lotOf(stand, lot))
    const holder = lots.length ? undefined : (stand.company ?? ordered.get(placeOf(id)))
    const stock = lots.length ? lots.filter(({ is_sale }) => !is_sale).length : holder ? 0 : 1
    const { price } = priceOf(stand)
    return {
      unique: uniqueOf(stand),
      svg_id: id,
      sku_name3: id,
      sku: `${hall.title} ${id.slice(3)}`,
      price: text(price),
      volume,
      unit_price: text(RATES[type]),
      volume_unit: text(price / volume),
      stock,
      is_sale: stock ? 0 : 1,
      zhanwei_type: type,
      zhanwei_type2: opening,
      extra_price_rate: SURCHARGES[opening],
      is_butie: isSubsidised ? 1 : 0,
      thumb_image: productPicture('booth', PICTURES[type]),
      area_no: hall.title,
      sale_zuhe: lots.length ? lots : undefined,
      czs_info: holder && exhibitorOf(holder, id, person),
    }
  }
}

export function boothDetail(world: World, unique: string, person?: Person): BoothDetail {
  const found = find(world, (stand) => uniqueOf(stand) === unique)
  demand(found, '该展位不存在')
  const { hall, stand } = found
  const { cost, rate } = priceOf(stand)
  const booth = describeBooths(world, person)(hall, stand)
  const { svg_id, sku_name3, price, volume, zhanwei_type2, extra_price_rate, sale_zuhe, stock } = booth
  return {
    unique,
    svg_id,
    sku_name3,
    price,
    volume,
    zhanwei_type2,
    extra_price_rate,
    sale_zuhe,
    // Else a booth that was sold meanwhile would be offered until somebody orders it.
    stock,
    image: productPicture('booth', PICTURES[stand.type]),
    mer_id: standProduct(world).mer_id,
    cost: text(cost),
    ot_price: text(cost),
    butie_rate: rate,
    shengshi_rate: PROVINCE_SUBSIDY,
    zhanwei_peitao: EQUIPMENT[stand.type],
  }
}

const standProduct = ({ products }: World) => products.find(isStand)!

/** A booth as goods that can be put into the cart; undefined for anything else. */
export function boothGoods(world: World, unique: string) {
  const found = unique.startsWith('stand-') && find(world, (stand) => uniqueOf(stand) === unique)
  if (!found) return undefined
  const booth = describeBooths(world)(found.hall, found.stand)
  const none = '0.00'
  const subsidised = text(Math.max(Number(booth.price) - BOOTH_SUBSIDY, 0))
  const sku: Sku = {
    sku: `${booth.zhanwei_type} ${booth.svg_id} ${booth.volume}㎡`,
    unique,
    stock: Number(booth.stock),
    price: booth.price,
    ot_price: booth.price,
    svip_price: none,
    m_svip_price: subsidised,
    image: booth.thumb_image,
    bar_code: booth.svg_id,
    is_yijia: 0,
    extension_one: none,
  }
  return { product: standProduct(world), sku }
}

/** The booth that an order gets: the chosen one, or any free standard booth where only its kind was chosen. */
export function assignBooth(world: World, unique: string, mark = '') {
  const describe = describeBooths(world)
  const chosen = find(world, (stand) => uniqueOf(stand) === unique)
  if (!chosen) {
    // Whoever takes any booth gets none that somebody else is about to pay.
    const wanted = world.orders.flatMap(({ is_del, orderProduct }) => (is_del ? [] : orderProduct))
    const free = standsOf(world).find(
      ({ hall, stand }) =>
        stand.type === '标展' &&
        stand.id > 'N1-K' &&
        describe(hall, stand).stock &&
        !wanted.some(({ svg_id }) => svg_id === stand.id),
    )
    demand(free, '展位已售完')
    return free.stand.id
  }
  const { sale_zuhe: lots } = describe(chosen.hall, chosen.stand)
  if (lots) {
    const lot = lots.find(({ value }) => value === mark)
    demand(lot, '请选择展位组合')
    demand(!lot.is_sale, '该展位组合已售出，请重新选择')
  }
  return chosen.stand.id
}

/** Refuses the payment for a booth that somebody else has paid meanwhile. */
export function checkBooth(world: World, { mark, orderProduct }: PlacedOrder) {
  const taken = ordersByPlace(world)
  for (const { svg_id } of orderProduct) {
    const hasLots = find(world, ({ id }) => id === svg_id)?.stand.lots.length
    demand(!taken.has(placeOf(svg_id, hasLots ? mark : '')), '该展位已售出，请重新选择')
  }
}

/** The part of a hall's plan, in px, that an area shows. */
export function areaOf({ halls }: World, no: number) {
  for (const hall of halls) {
    if (hall.no === no) return { hall, top: 0, bottom: HALL.height }
    const zone = hall.zones.find((zone) => zone.no === no)
    if (zone) return { hall, ...zone }
  }
  return undefined
}
