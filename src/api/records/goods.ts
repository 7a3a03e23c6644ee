import type { Id } from '@/services/request'
import type { Product } from './product'
import type { Region } from './region'

/** A category that goods can be sorted into. Those at the end of the tree have no children. */
export interface CategoryNode {
  value: number
  label: string
  children?: CategoryNode[] | null
}

/** One of the lists in which a store manages its goods, as the server sorts them. */
export interface GoodsTab {
  name: string
  type: number
  num: number
}

export interface ManagedGoods extends Pick<
  Product,
  'product_id' | 'product_type' | 'image' | 'store_name' | 'price' | 'ot_price' | 'stock' | 'sales' | 'is_yijia'
> {
  /** 1: sold in several variants. */
  spec_type: number
  /** 1: on the shelf. */
  is_show: number
  /** 1: reviewed by the platform. */
  status: number
  /** 1: in the recycle bin. */
  is_del: number
}

/** Typed amounts are texts. */
type Amount = number | string

/** What a product costs, or one combination of its variants. */
export interface PriceRow {
  /** 1: the price is given on request. */
  is_yijia: number
  price: Amount
  /** What the store itself pays. */
  cost: Amount
  /** The market price. */
  ot_price: Amount
  stock: Amount
  bar_code: string
  weight: Amount
  volume: Amount
  image: string
  /** What a promoter gets of it, and who brought them. */
  extension_one?: Amount
  extension_two?: Amount
  /** The value of each attribute that makes up the combination. */
  detail?: Record<string, string>
}

/** An attribute such as a size, with its values. */
export interface Attribute {
  value: string
  detail: string[]
}

/** Where only its name is told. */
export interface BrandName {
  brand_id: Id
  brand_name: string
}
export type FreightName = Required<Pick<FreightTemplate, 'shipping_template_id' | 'name'>>

/** Attributes that a store uses for several products. */
export interface SpecificationTemplate {
  attr_template_id: Id
  template_name: string
  mer_id: Id
  template_value: Attribute[]
}

/** What the store enters of them. */
export type SpecificationEntry = Pick<SpecificationTemplate, 'template_name' | 'template_value'>

/** What a store says of a product first. */
export interface GoodsForm {
  imageList: string[]
  specification: string
  /** The first picture, and then the others. */
  image: string
  slider_image: string[]
  store_name: string
  store_info: string
  keyword: string
  brand_id: Id
  brand_name: string
  cate_id: Id
  cate_name: string
  mer_cate_id: Id[] | ''
  mer_cate_name: string
  unit_name: string
  /** "0": one variant, "1": several. */
  spec_type: string
  attr: Attribute[]
  /** What the rows of the variants and of the prices say once they are set. */
  specifica: string
  setSpecificaValue: string
  setSpecificaValue2: string
  /** "1": fetched at the store, "2": sent. */
  delivery_way: string[]
  /** "1": without freight. */
  delivery_free: string
  temp_id: Id
  tempName: string
  product_id?: Id
}

/** What it says next. */
export interface GoodsExtras {
  /** 1: shown before the store's other goods. */
  is_good: number
  is_gift_bag: number
  sort: Amount
  /** How many a buyer may have. */
  once_count: Amount
  video_link: string
}

/** All of it, as it is sent. */
export interface GoodsEntry extends GoodsForm, GoodsExtras {
  /** The description in HTML. */
  content: string
  attrValue: PriceRow[]
  /** "1": for a company at a trade fair. */
  is_czs?: string
}

/** A product as its store gets it back to change it. */
export interface GoodsRecord
  extends
    Omit<GoodsForm, 'imageList' | 'cate_name' | 'mer_cate_name' | 'brand_name' | 'tempName' | 'specifica'>,
    GoodsExtras {
  product_id: Id
  content: string
  attrValue: PriceRow[]
  storeCategory: { cate_name: string } | null
  merCateId: { category: { cate_name: string } | null }[]
  brand: { brand_name: string } | null
  temp: { name: string } | null
}

/** How a store's goods may reach their buyers. */
export interface GoodsConfig {
  delivery_way: Id[]
}

interface Zone {
  /** The regions, or words for them; an empty entry stands for the whole country. */
  city_name: (Region | never[])[] | string
  /** Those of mere words nobody knows. */
  city_id?: number[]
}

/** Where the freight costs so much. */
export interface FreightZone extends Zone {
  title: string
  /** Stands where other zones can be deleted. */
  label?: string
  first: number
  first_price: number
  continue: number
  continue_price: number
}

/** Where there is none, from so many pieces and such an amount on. */
export interface FreeZone extends Zone {
  number: number
  price: number
}

export interface FreightTemplate {
  shipping_template_id?: Id
  name: string
  info: string
  /** Charged by 0 the piece, 1 weight, 2 volume. */
  type: number | string
  /** 1: free in some regions. */
  appoint: number
  /** 1: not sent to the regions of `undelives`, 2: only to those of `region`, 0: everywhere. */
  undelivery: number | string
  sort: string
  region: FreightZone[]
  free: FreeZone[]
  undelives: Partial<Zone>
}
