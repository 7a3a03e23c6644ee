/*
 * Brings a store's goods, categories and freight templates into the form that their types promise.
 * Each reader hands its record to fill with a pattern. The result is a new record: a missing or
 * null field takes the pattern's value, one of another type is converted, and fields that the
 * pattern doesn't name are copied as sent.
 */
import type {
  Attribute,
  BrandName,
  CategoryNode,
  FreeZone,
  FreightName,
  FreightTemplate,
  FreightZone,
  GoodsRecord,
  GoodsTab,
  ManagedGoods,
  PriceRow,
  SpecificationTemplate,
} from '../records/goods'
import { fill, optional, type Empty } from './fill'

// What a store's goods and templates hold where the server says nothing.

const managed: Empty<ManagedGoods> = {
  image: '',
  store_name: '',
  price: '',
  ot_price: '',
  stock: 0,
  sales: 0,
  is_yijia: 0,
  spec_type: 0,
  is_show: 0,
  status: 0,
  is_del: 0,
  product_type: 0,
}
export const readManaged = (record: ManagedGoods) => fill(record, managed)

const node: Empty<CategoryNode> = {
  value: 0,
  label: '',
  // Those at the end of the tree have none.
  get children() {
    // This has to be a getter, since node doesn't exist yet while its own literal is evaluated.
    // fill asks for it again at each level and stops where children is null or missing, so the
    // tree may have any depth.
    return optional([node] as [typeof node])
  },
}
export const readNode = (record: CategoryNode) => fill(record, node)
export const readTab = (record: GoodsTab) => fill(record, { name: '', type: 0, num: 0 })
export const readName = (record: BrandName) => fill(record, { brand_name: '' })
export const readFreightName = (record: FreightName) => fill(record, { name: '' })

/**
 * Details that come as 'red,blue' are split into ['red', 'blue'].
 */
const attribute: Empty<Attribute> = { value: '', detail: [''] }
export const readTemplate = (record: SpecificationTemplate) =>
  fill(record, { template_name: '', template_value: [attribute] })

/** New goods begin with it, too. */
export const noPrice = {
  is_yijia: 0,
  price: '',
  cost: '',
  ot_price: '',
  stock: '',
  bar_code: '',
  weight: '',
  volume: '',
  image: '',
} satisfies Empty<Omit<PriceRow, 'detail' | `extension_${string}`>>
const priceRow: Empty<PriceRow> = {
  ...noPrice,
  extension_one: optional(''),
  extension_two: optional(''),
  detail: optional({}),
}
const named = optional({ cate_name: '' })
/**
 * The pattern '0' turns a 1 into '1', so spec_type and delivery_free are compared as texts. A bare
 * [] takes entries as they come, but still splits a text: delivery_way '1,2' gives ['1', '2'].
 */
export const readGoods = (record: GoodsRecord) =>
  fill(record, {
    image: '',
    store_name: '',
    store_info: '',
    keyword: '',
    specification: '',
    unit_name: '',
    spec_type: '0',
    delivery_free: '0',
    content: '',
    is_good: 0,
    is_gift_bag: 0,
    sort: '',
    once_count: '',
    video_link: '',
    slider_image: [],
    attr: [attribute],
    delivery_way: [],
    attrValue: [priceRow],
    setSpecificaValue: '',
    setSpecificaValue2: '',
    merCateId: [{ category: named }],
    storeCategory: named,
    brand: optional({ brand_name: '' }),
    temp: optional({ name: '' }),
  } satisfies Empty<GoodsRecord>)

/** The regions of a zone have names, or are words already. */
const zone: Empty<Omit<FreightZone, 'city_name'>> = {
  title: '',
  label: optional(''),
  first: 0,
  first_price: 0,
  continue: 0,
  continue_price: 0,
}
/**
 * The pattern for region lacks city_name, hence the cast; fill passes that field on as it was
 * sent. Prices are numbers here: first_price '12.50' becomes 12.5.
 */
export const readFreight = (record: FreightTemplate) =>
  fill(record, {
    name: '',
    info: '',
    type: 0,
    appoint: 0,
    undelivery: 0,
    sort: '',
    region: [zone as Empty<FreightZone>],
    free: [{ number: 0, price: 0 } as Empty<FreeZone>],
    undelives: {} as Empty<FreightTemplate['undelives']>,
  })
