/*
 * Builds full product records from the short notes in Goods. createProduct does the assembling: it
 * looks up the category, picks the pictures, hands the first of them to the SKUs, and adds up the
 * stock of those SKUs for the product. Amounts are worked out as numbers in yuan and leave as text
 * with two decimals, while yes-or-no fields leave as 1 or 0. Nothing is kept between calls: sale
 * times hang on the `now` passed in, and the choice of pictures on `turn`.
 */
import type { Merchant } from '../../../src/api/records/company'
import type { Guarantee, Offer, Product, Sku } from '../../../src/api/records/product'
import { badgePicture, productPicture, sampleVideo } from '../../pictures'
import { allCategories } from '../categories'
import { couponFits, couponOffers } from '../coupons'
import { CONFERENCE, FAIR } from '../fairs'
import { FLASH_SALE, GROUP_BUY, ORDINARY, PRESALE } from '../offers'
import { provinces } from '../regions'
import { roundStart } from '../rounds'
import { DAY, midnight } from '../time'
import type { Goods } from './goods'

/**
 * A missing amount becomes "0.00", so optional prices need no check by the caller.
 */
export const money = (yuan = 0) => yuan.toFixed(2)
const flag = (value: unknown) => (value ? 1 : 0)
/** Whole yuan for what is dear, cents for what is cheap. */
const rounded = (yuan: number) => (yuan < 100 ? Math.round(yuan * 100) / 100 : Math.round(yuan))

/** The pictures that show a whole product; those of one kind take turns, so that they don't look the same. */
const FRONTS = [1, 6, 3, 8, 5, 9]
const DETAILS = [2, 4, 5, 3, 7]

/**
 * The front picture comes first and is taken out of the details, so that it isn't shown twice.
 * With three pictures, turn 1 gives 6, 2, 4 and turn 2 gives 3, 2, 4; turn 6 starts again with
 * front 1.
 */
function picturesOf({ picture, pictures = 3 }: Goods, turn: number) {
  const front = FRONTS[turn % FRONTS.length]!
  return [front, ...DETAILS.filter((number) => number !== front)]
    .slice(0, pictures)
    .map((number) => productPicture(picture, number))
}

/** One SKU for every way of taking an option from each group. */
function skusOf(product_id: number, goods: Goods, image: string): Sku[] {
  // Starts with one choice that has no options, so that goods without option groups still get one
  // SKU. Each group then multiplies the choices: groups of 2 and 3 options make 6, with the last
  // group changing fastest.
  let choices = [{ texts: [] as string[], extra: 0 }]
  for (const group of Object.values(goods.options ?? {})) {
    choices = choices.flatMap(({ texts, extra }) =>
      Object.entries(group).map(([text, more]) => ({ texts: [...texts, text], extra: extra + more })),
    )
  }
  // The place in this order goes into `unique` and `bar_code`, so reordering options or groups
  // gives the SKUs other identifiers. Entries in `missing` must spell the option texts in group
  // order, joined by commas without spaces.
  return choices.map(({ texts, extra }, place) => {
    const sku = texts.join(',')
    // Rounded first, because the other prices and the commission are worked out from it. With a
    // base price of 100, a market price of 150 and an extra of 20, the SKU costs 120.00 and its
    // market price is 180.00. The base price must not be 0, as `alike` divides by it.
    const price = rounded(goods.price + extra)
    /** The other prices keep their distance to the ordinary one. */
    const alike = (other = 0) => money(rounded((price * other) / goods.price))
    // Stock is split evenly and rounded up: 100 over 3 choices gives 34 each. A sold-out choice
    // gets 0, and its share doesn't go to the others.
    return {
      sku,
      unique: `${product_id}-${place + 1}`,
      stock: goods.missing?.includes(sku) ? 0 : Math.ceil(goods.stock / choices.length),
      price: money(price),
      ot_price: alike(goods.market),
      svip_price: alike(goods.vip),
      m_svip_price: alike(goods.member),
      image,
      bar_code: `VT${product_id}${String(place + 1).padStart(2, '0')}`,
      is_yijia: flag(goods.onRequest),
      extension_one: money((price * (goods.commission ?? 0)) / 100),
    }
  })
}

/** Flash sales that run now have done so for long: some of the past orders come from them. */
const beginOf = ({ flashSale, begins }: Goods, now: number) =>
  begins ? roundStart(now, begins) : midnight(now) - (flashSale ? 60 * DAY : 0)

function offerOf(goods: Goods, now: number): Offer | undefined {
  // A flash sale wins over a discount. Its rate of 100 leaves the prices as they are, so the offer
  // then only tells the times.
  const rate = goods.flashSale ? 100 : goods.discount
  if (!rate) return undefined
  // Yuan times per cent gives cents, which are rounded before going back to yuan: 120 at 85 is
  // 10200 cents, or "102.00".
  const part = (price = 0) => money(Math.round(price * rate) / 100)
  // Times are in seconds, as priceLine multiplies them by 1000 before comparing. The end is
  // counted from today's midnight, not from the start.
  return {
    price: part(goods.price),
    svip_price: part(goods.vip),
    m_svip_price: part(goods.member),
    discount_rate: rate,
    start_time: beginOf(goods, now) / 1000,
    end_time: (midnight(now) + (goods.flashSale ? 2 : 7) * DAY) / 1000,
  }
}

/**
 * The badge is made from the first character of the name, so a name must not be empty.
 */
const promises = (...texts: [name: string, info: string][]) =>
  texts.map(([guarantee_name, guarantee_info]): Guarantee => ({
    guarantee_name,
    guarantee_info,
    image: badgePicture(guarantee_name[0]!),
  }))
const HONEST = promises(
  ['正品保障', '店铺承诺与描述一致，假一赔三'],
  ['专票开具', '付款后三个工作日内开具增值税专用发票'],
)
const FOR_MACHINES = promises(
  ['整机质保', '自签收起质保十二个月，易损件除外'],
  ['上门安装', '工程师到厂安装、调试，并培训两名操作工'],
)
const FOR_SUPPLIES = promises(
  ['极速发货', '现货当天下午四点前付款，当天发出'],
  ['七天退换', '未拆封、未加工的商品七天内可以退换'],
)
const FOR_FAIRS = promises(['延期保留', '展会延期时，门票和展位自动转到新的日期'])

/**
 * A detail with the name of a parameter replaces its value but keeps its place in the table. The
 * first picture is left out of the description.
 */
const describe = (goods: Goods, pictures: string[]) =>
  [
    ...goods.text.map((text) => `<p>${text}</p>`),
    '<table><tbody>',
    ...Object.entries({ ...goods.parameters, ...goods.details }).map(
      ([name, value]) => `<tr><th>${name}</th><td>${value}</td></tr>`,
    ),
    '</tbody></table>',
    '<p style="text-align: center;">实物图片</p>',
    ...pictures.slice(1).map((picture) => `<p><img src="${picture}" alt=""></p>`),
    '<p><iframe src="https://player.example.com/video/1" width="640" height="360" allowfullscreen=""></iframe></p>',
  ].join('')

/** "浙江宁波", and "上海" only once. */
const regionOf = ({ province_id, city }: Merchant) =>
  [
    ...new Set([provinces.find(({ id }) => id === province_id)?.name ?? '', city].map((name) => name.slice(0, -1))),
  ].join('')

const toParameters = (texts: Record<string, string> = {}) =>
  Object.entries(texts).map(([name, value]) => ({ name, value }))

/** What is sold by these units is a machine or a whole line. */
const MACHINE_UNITS = ['台', '条']
/**
 * Text like the other amounts. addFreight compares it with what all lines of the store cost
 * together, and reaching it exactly is enough.
 */
const FREE_DELIVERY = '500.00'
/**
 * Store numbers. A product is marked for the exhibition only if its store is listed here and the
 * product itself is `chosen`.
 */
const EXHIBITORS = [201, 207, 212, 224]

/** All that the server tells about a product. `turn` counts those with the same kind of pictures. */
export function createProduct(
  product_id: number,
  goods: Goods,
  merchant: Merchant,
  turn: number,
  now: number,
): Product {
  const { mer_id } = merchant
  // Only level 3 counts, so a category of the same name on another level is passed over.
  const category = allCategories.find(({ cate_name, level }) => cate_name === goods.category && level === 3)
  // Stops at once on a misspelt category, since the coupon check and the record both need its id.
  if (!category) throw new Error(`${product_id}: no category ${goods.category}`)
  const slider_image = picturesOf(goods, turn)
  const [image] = slider_image as [string]
  const new_sku = skusOf(product_id, goods, image)
  const isMachine = MACHINE_UNITS.includes(goods.unit)
  // Being for a fair is asked first, so a ticket or stand never gets the machine promises,
  // whatever its unit.
  const care = goods.fair ? FOR_FAIRS : isMachine ? FOR_MACHINES : FOR_SUPPLIES
  const send_region = regionOf(merchant)
  // Taken from the base price, whereas each SKU works out its commission from its own price.
  const commission = money((goods.price * (goods.commission ?? 0)) / 100)
  const cate_id = category.store_category_id
  // The first match sets product_type: flash sale, presale, group buy, then ordinary. For machines
  // and fair goods sned_price is a word, which Number turns into NaN, so addFreight never picks
  // them as the parcel to charge for. The total stock can exceed the noted one through rounding:
  // 100 over 3 choices becomes 102.
  return {
    product_id,
    product_type: goods.flashSale ? FLASH_SALE : goods.presale ? PRESALE : goods.groupBuy ? GROUP_BUY : ORDINARY,
    type: flag(goods.fair),
    sys_labels: goods.fair ? [goods.category === '论坛会议' ? CONFERENCE : FAIR.label] : [],
    mer_id,
    cate_id,
    image,
    slider_image,
    video_link: goods.filmed ? sampleVideo : '',
    video_first_url: goods.filmed ? `${sampleVideo}?x-oss-process=video/snapshot,t_1` : '',
    store_name: goods.name,
    store_info: goods.info,
    unit_name: goods.unit,
    price: money(goods.price),
    ot_price: money(goods.market),
    svip_price: money(goods.vip),
    m_svip_price: money(goods.member),
    svip_image: badgePicture('SVIP价'),
    m_svip_image: badgePicture('企业价'),
    is_yijia: flag(goods.onRequest),
    is_discount: flag(goods.discount),
    product_prefer: offerOf(goods, now),
    is_coupon: flag(
      couponOffers.some((coupon) => coupon.mer_id && couponFits(coupon, { product_id, mer_id, cate_id })),
    ),
    is_group: flag(goods.groupBuy),
    is_seckill: flag(goods.flashSale),
    seckillActive: goods.flashSale && { active_id: product_id, ...goods.flashSale },
    is_new: flag(goods.fresh),
    is_good: flag(goods.chosen),
    stock: new_sku.reduce((sum, { stock }) => sum + stock, 0),
    sales: goods.sold ?? 0,
    browse: goods.seen ?? 0,
    once_min_count: goods.least ?? 0,
    once_max_count: goods.most ?? 0,
    attr: Object.entries(goods.options ?? {}).map(([attr_name, group]) => ({
      attr_name,
      attr_value: Object.keys(group).map((attr) => ({ attr })),
    })),
    new_sku,
    platform_params: toParameters(goods.parameters),
    mer_params: toParameters(goods.details),
    content: { content: describe(goods, slider_image) },
    send_region,
    send_info: {
      send_region,
      send_time: goods.fair ? '付款后立即出票' : isMachine ? '7天内发出' : '48小时内发出',
      send_way: goods.fair ? '电子凭证' : isMachine ? '专车物流' : '快递/物流',
      sned_price: isMachine || goods.fair ? '包邮' : '12.00',
    },
    send_desc: isMachine ? '机器送到厂门口，卸车需自备叉车或行车，也可以加购吊装服务。' : '',
    is_baoyou: flag(!isMachine && !goods.fair),
    baoyou_money: FREE_DELIVERY,
    guaranteeTemplate: [...HONEST, ...care],
    guaranteeTemplate_1: care,
    guaranteeTemplate_2: HONEST,
    is_exhibition: flag(EXHIBITORS.includes(mer_id) && goods.chosen),
    exhibition_name: '华东国际塑料工业展',
    is_extension: flag(goods.commission),
    extension_price: commission,
    max_extension: commission,
    extension_self: flag((goods.commission ?? 0) >= 3),
  }
}
