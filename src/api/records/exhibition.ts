/** The days of a fair. */
interface FairDays {
  kz_start_time: string
  kz_end_time: string
}

/** An outline on a plan picture, in px of that picture. */
export type Outline =
  | { type: 'rect'; x: number; y: number; w: number; h: number }
  | { type: 'circle'; cx: number; cy: number; r: number }
  | { type: 'polygon'; points: { x: number; y: number }[] }

/** Who holds a booth. */
export interface Exhibitor {
  czs_id: number
  czs_name: string
  svg_id: string
  phone: string
  category_name: string
  /** 1: it has a store here, and this is its number. */
  is_platform: number
  mer_id: number
  /** 1 when the signed-in user follows that store. */
  is_care: number
}

/** A part of an open-ground booth that is sold by itself. */
export interface SaleLot {
  name: string
  /** Goes back with the order. */
  value: string
  unit_price: string
  /** 1: sold. */
  is_sale: number
  czs_info?: Exhibitor
}

/** What every plan tells about a booth. Money is a text with two decimals. */
export interface Booth {
  /** Its key among the fair's goods. */
  unique: string
  /** The same on all plans. */
  svg_id: string
  /** Its number as people say it, and where it lies. */
  sku_name3: string
  sku: string
  price: string
  /** Square metres, and what one of them costs. */
  volume: number | string
  unit_price: string
  volume_unit: string
  /** Above 0: for sale. */
  stock: number | string
  is_sale: number
  /** "标展", "特展" or "光地", and how many sides are open, empty for one. */
  zhanwei_type: string
  zhanwei_type2: string
  /** What the open sides cost more, per cent of the price. */
  extra_price_rate: number
  is_butie: number
  thumb_image: string
  /** The title of its hall. */
  area_no: string
  sale_zuhe?: SaleLot[]
  czs_info?: Exhibitor
}

/** What a plan picture shows at a place. */
export interface PlanMark extends Partial<Booth> {
  ccords?: Outline
  /** Set for a booth; other marks with a number of their own are not drawn. */
  is_zhanwei?: number | boolean
  no?: number
  /** The picture shows the exhibitor's name there. */
  is_company_logo?: number | boolean
}

/** An area of a fair: a hall, or a part of one. */
export interface AreaRecord {
  title: string
  no: number
  /** Its plan, empty without one. */
  image: string
  pid?: number
  level?: number
  /** Where it lies on the plan of the area around it. */
  ccords?: Outline
  children?: AreaRecord[]
}

/** What lies in one area: booths, or further areas. */
export interface AreaContent {
  sku_list?: PlanMark[]
  children?: AreaRecord[]
}

export interface FairPlan {
  store_name: string
  zh_data: FairDays & { pingmian_image: string }
  zh_area_select: AreaRecord[]
}

/** An element of a vector plan. */
export interface PlanNode {
  tagName: string
  attr?: Record<string, string | number>
  children?: PlanNode[]
  /** The text of a "tspan". */
  html?: string
}

export interface Hall {
  title: string
  width: number
  height: number
  url: string
}

/** A fair with its plan as a drawing, its halls by the ids of their nodes, its booths by their numbers. */
export interface VectorPlan {
  store_name: string
  zh_data: FairDays & { exhibitionAreaList?: Record<string, Hall> }
  exhibitionAreaList?: Record<string, Hall>
  svgWidth: number
  svgHeight: number
  svg_url: string
  /** Between these times booths are sold. */
  xg_start_time: string
  xg_end_time: string
  sku: Record<string, Booth>
}

/** A booth on its own page. */
export interface BoothDetail extends Pick<
  Booth,
  'unique' | 'svg_id' | 'sku_name3' | 'price' | 'volume' | 'zhanwei_type2' | 'extra_price_rate' | 'stock' | 'sale_zuhe'
> {
  image: string
  mer_id: number
  /** What the ground costs, and the amount that the subsidy is reckoned by. */
  cost: string
  ot_price: string
  /** Subsidies of the platform and of the province, per cent. */
  butie_rate: number
  shengshi_rate: number
  zhanwei_peitao: string
}

/** A row of the search for an exhibitor's place. */
export interface ExhibitorPlace {
  czs_id: number
  czs_avatar: string
  czs_name: string
  sku: string
  svg_id: string
  area_no: number
  /** 1: it has no booth on the plan. */
  is_not_redirect: number
}
