import type { Exhibit, Merchant } from '../../src/api/records/company'
import type { ExhibitorDetail, ExhibitorRow, FairExhibit } from '../../src/api/records/fair'
import { productPicture, storePicture, type ProductKind } from '../pictures'
import { dice } from '../pictures/svg'
import type { World } from '.'
import { isOwnersWork } from './applications'
import { boothHolders, isOfUser } from './booths'
import { aboutCompany, companyDetail } from './companyPages'
import { createFairCalendar, type FairEvent } from './fairCalendar'
import { FAIR } from './fairs'
import { boxOf, type FairCompany, type FairHall, type Stand } from './halls'
import { letterOf } from './letters'
import { ownerOf, type Person } from './people'
import { postRow } from './posts'
import { demand } from './refusal'
import { pick } from './rows'
import { holds } from './words'

/** An exhibit that a user has entered. */
export interface KeptExhibit extends Omit<FairExhibit, 'czs_id' | 'czs_name'> {
  /** Who has entered it, for an exhibitor without a store. */
  uid: number
  mer_id: number
  product_id: number
}

interface Presence {
  company: FairCompany
  /** Where they stand, if that is known. */
  booth?: { hall: FairHall; stand: Stand }
}

/** Exhibitors have the numbers of their stores at the trade fair, and others elsewhere. */
export const numberAt = (product_id: number, mer_id: number) =>
  product_id === FAIR.product_id ? mer_id : product_id * 1000 + mer_id

function presentAt(world: World, event: FairEvent): Presence[] {
  if (event.product_id === FAIR.product_id) {
    return boothHolders(world).map(({ hall, stand, company }) => ({ company, booth: { hall, stand } }))
  }
  const random = dice(event.product_id)
  return world.merchants
    .filter((store) => random() < 0.6 && !isOwnersWork(store))
    .map(({ mer_id, mer_name: name, mer_avatar: logo, service_phone: phone, category_name: category }) => ({
      company: { czs_id: numberAt(event.product_id, mer_id), name, logo, phone, category, mer_id },
    }))
}

/** The phone of a store's owner is that of its exhibitor. */
const phoneOf = (world: World, { mer_id, phone }: FairCompany) => ownerOf(world, mer_id)?.user.phone ?? phone

function rowOf(world: World, event: FairEvent, { company, booth }: Presence, person?: Person): ExhibitorRow {
  const { czs_id, name, logo, category, mer_id } = company
  const { y = 0 } = booth ? boxOf(booth.stand) : {}
  const zone = booth?.hall.zones.find(({ top, bottom }) => y >= top && y < bottom)
  return {
    czs_id,
    czs_avatar: logo,
    czs_name: name,
    cate_name: category,
    first_zimu: letterOf(name),
    product_id: event.product_id,
    sku: booth ? `${booth.hall.title} ${booth.stand.id}` : '',
    svg_id: booth?.stand.id ?? '',
    area_no: (zone ?? booth?.hall)?.no ?? 0,
    phone: phoneOf(world, company),
    mer_id,
    is_platform: mer_id ? 1 : 0,
    is_care: person?.follows.includes(mer_id) ? 1 : 0,
    is_not_redirect: booth ? 0 : 1,
  }
}

/** Everybody who stands there. */
export const boothRowsOf = (world: World, event: FairEvent, person?: Person) =>
  presentAt(world, event).map((presence) => rowOf(world, event, presence, person))

/** Those whose name, stand or trade holds a word. */
export const findExhibitors = (rows: ExhibitorRow[], word: string) =>
  rows.filter(({ czs_name, svg_id, cate_name }) => holds(`${czs_name} ${svg_id} ${cate_name}`, word))

/** Whether a company at a fair is the user's. */
export const isOwn = ({ mer_id, czs_id }: Pick<FairCompany, 'mer_id' | 'czs_id'>, { user }: Person) =>
  mer_id ? mer_id === user.mer_id : isOfUser(czs_id, user.uid)

export const isExhibitorAt = (world: World, event: FairEvent, person?: Person) =>
  !!person && presentAt(world, event).some(({ company }) => isOwn(company, person))

type Novelty = [ProductKind, name: string, about: string]
const LAUNCH: Novelty = ['robot', '新品首发 现场演示', '带料来试，当场看周期和电表']
const NOVELTIES: Record<string, Novelty[]> = {
  注塑机械: [['injection-machine', '伺服注塑机 现场开机', '带料来试，当场看周期和电表']],
  挤出机械: [['extruder', '管材挤出线 整线演示', '开机四十分钟到稳定产量']],
  吹塑机械: [['blow-machine', '双工位吹瓶机', '一人看两台，换模二十分钟']],
  模具制造: [['mould', '薄壁餐盒模具', '十六腔热流道，周期四秒半']],
  塑料原料: [['pp', '高流动聚丙烯', '现场拿样，次日到厂']],
  色母助剂: [['masterbatch', '食品级色母', '来样配色，三天出色板']],
  回收再生: [['crusher', '低噪粉碎机', '料头随机回用，不出车间']],
  包装制品: [['bottle', '轻量化瓶', '减重两克，跌落不破']],
  配件耗材: [['screw', '双合金螺杆', '寿命按产量承诺']],
  辅机设备: [['dryer', '除湿干燥机', '露点零下四十度，省电三成']],
}

/** How many of its goods a store takes to a fair. */
const TAKEN = 3

/** What a company shows: what it has entered, the latest first, some of its goods, and a novelty. */
function exhibitsOf(
  world: World,
  { czs_id, name, mer_id, category }: Pick<FairCompany, 'czs_id' | 'name' | 'mer_id' | 'category'>,
  event?: FairEvent,
) {
  const own = { czs_id, czs_name: name, video: '', video_first_url: '', old_product_id: 0 }
  const entered = world.exhibits.filter(
    (exhibit) =>
      (mer_id ? exhibit.mer_id === mer_id : isOfUser(czs_id, exhibit.uid)) &&
      (!event || exhibit.product_id === event.product_id),
  )
  const goods = world.products.filter((product) => product.mer_id === mer_id && !product.product_type).slice(0, TAKEN)
  const novelties = goods.length ? [LAUNCH] : mer_id ? [] : (NOVELTIES[category] ?? [])
  return [
    ...entered.map((exhibit) => ({ ...own, ...exhibit })),
    ...goods.map((product) => ({
      ...own,
      image: product.image,
      image2: product.slider_image,
      store_name: product.store_name,
      desc: product.store_info,
      price: product.price,
      is_yijia: product.is_yijia,
      video: product.video_link,
      video_first_url: product.video_link && product.image,
      content: `<p>${product.store_info}</p><p><img src="${product.slider_image.at(-1)}" alt=""></p>`,
      old_product_id: product.product_id,
    })),
    ...novelties.map(([kind, store_name, desc]) => ({
      ...own,
      image: productPicture(kind, (czs_id % 9) + 1),
      image2: [1, 4].map((number) => productPicture(kind, number + (czs_id % 5))),
      store_name,
      desc,
      price: '0.00',
      is_yijia: 1,
      content: `<p>${desc}。</p>`,
    })),
  ] satisfies (FairExhibit & Exhibit)[]
}

/** What a company's own page shows of all that it takes to fairs. */
export const companyExhibits = (
  world: World,
  { mer_id, mer_name: name, category_name: category }: Merchant,
): Exhibit[] =>
  exhibitsOf(world, { czs_id: mer_id, mer_id, name, category }).map((exhibit) =>
    pick(exhibit, 'image', 'store_name', 'price', 'is_yijia', 'old_product_id'),
  )

/** At a fair nothing says which of the store's goods an exhibit is. */
const shownAt = (world: World, company: FairCompany, event: FairEvent) =>
  exhibitsOf(world, company, event).map(({ old_product_id: _old, ...exhibit }): FairExhibit => exhibit)

export const exhibitsAt = (world: World, event: FairEvent) =>
  presentAt(world, event)
    .sort((a, b) => Number(Boolean(b.company.mer_id)) - Number(Boolean(a.company.mer_id)))
    .flatMap(({ company }) => shownAt(world, company, event))

/** A company at a fair, whose page this is. */
export function exhibitorDetail(world: World, id: string, person?: Person): ExhibitorDetail {
  const czs_id = Number(id)
  const events = createFairCalendar(world.now())
  const event = events.find(({ product_id }) => product_id === Math.floor(czs_id / 1000))
  const fair = event ?? events.find(({ product_id }) => product_id === FAIR.product_id)!
  const presence = presentAt(world, fair).find(({ company }) => company.czs_id === czs_id)
  demand(presence, '展商不存在')
  const { company } = presence
  const { mer_id, name, category } = company
  const row = rowOf(world, fair, presence, person)
  const store = world.merchants.find((merchant) => merchant.mer_id === mer_id)
  const detail = store && companyDetail(world, store, person)
  return {
    czs_id,
    product_id: fair.product_id,
    zhanhui_name: fair.store_name,
    zhanwei_no: row.svg_id,
    area_no: row.area_no,
    mer_id,
    mer_name: name,
    mer_address: detail?.mer_address ?? '',
    lat: detail?.latitude ?? '',
    long: detail?.longitude ?? '',
    mer_xiangce: detail?.mer_xiangce ?? [1, 4].map((number) => storePicture((czs_id % 30) + number)),
    video1: detail?.video1 ?? '',
    video_first_image1: detail?.video_first_image1 ?? '',
    cate_name: category,
    phone: row.phone,
    is_care: row.is_care === 1,
    browse: store?.visit_num ?? 60 + ((czs_id * 37) % 900),
    about_us: store
      ? aboutCompany(world, store).about_us
      : `<p>${name}专注${category}，欢迎到展位面谈，现场有样品和报价。</p>`,
    zhanpin_list: shownAt(world, company, fair),
    community_list: {
      list: world.posts
        .filter((post) => mer_id && post.mer_id === mer_id && post.status === 1)
        .slice(0, 10)
        .map((post) => postRow(world, post, person)),
    },
  }
}
