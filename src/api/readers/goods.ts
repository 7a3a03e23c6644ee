import type { Attribute, FreightTemplate, GoodsRecord, ManagedGoods, SpecificationTemplate } from '../records/goods'
import { fill, type Empty } from './fill'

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

const attribute: Empty<Attribute> = { value: '', detail: [] }
export const readTemplate = (record: SpecificationTemplate) =>
  fill(record, { template_name: '', template_value: [attribute] })

export const readGoods = (record: GoodsRecord) =>
  fill(record, {
    image: '',
    store_name: '',
    store_info: '',
    keyword: '',
    brand_id: '',
    cate_id: '',
    mer_cate_id: '',
    specification: '',
    unit_name: '',
    spec_type: '0',
    delivery_free: '0',
    temp_id: '',
    content: '',
    is_good: 0,
    is_gift_bag: 0,
    sort: '',
    once_count: '',
    video_link: '',
    slider_image: [],
    attr: [attribute],
    delivery_way: [],
    attrValue: [],
    merCateId: [],
  } satisfies Empty<GoodsRecord>)

export const readFreight = (record: FreightTemplate) =>
  fill(record, {
    name: '',
    info: '',
    type: 0,
    appoint: 0,
    undelivery: 0,
    sort: '',
    region: [],
    free: [],
    undelives: { city_id: [] },
  })
