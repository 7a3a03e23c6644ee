import type { CategoryCount, ContactPerson, Seat } from '../../src/api/records/fair'
import { avatarPicture, facePicture } from '../pictures'
import { dice } from '../pictures/svg'
import type { World } from '.'
import { merchantCategories } from './companies'
import { isConference, type FairEvent } from './fairCalendar'
import { nameOf } from './people'
import { registeredGuests } from './registrations'
import { ordersOf } from './tickets'

/** Somebody who comes to a fair or sits in a conference. */
export interface Guest {
  czs_id: number
  /** The user of this app, 0 for others. */
  uid: number
  name: string
  job: string
  phone: string
  avatar: string
  company: string
  /** The store of that company, 0 without one. */
  mer_id: number
  /** What they look for, joined by commas. */
  cate_name: string
}

const SURNAMES = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗']
const NAMES =
  '伟 芳 娜 敏 静 丽 强 磊 军 洋 勇 艳 杰 娟 涛 明 超 秀兰 霞 平 刚 建华 文博 雨桐 志远 晓东 海燕 国栋 丽萍 思源'.split(
    ' ',
  )
const JOBS = '采购经理 工艺工程师 总经理 生产厂长 技术总监 设备主管 质量经理 研发工程师'.split(' ')
const TOWNS =
  '合肥 滁州 芜湖 宁波 慈溪 余姚 台州 昆山 太仓 嘉兴 湖州 常熟 顺德 中山 惠州 青岛 潍坊 郑州 武汉 重庆'.split(' ')
const SIGNS = '安达 宏图 永信 佳美 东和 新盛 立丰 德润 华启 联创 恒通 瑞鑫'.split(' ')
const FACTORIES =
  '汽车饰件有限公司 家电配件厂 日用制品有限公司 医疗器械有限公司 包装制品厂 管业有限公司 电子壳体厂 玩具制品厂'.split(
    ' ',
  )

const COUNTS = { conference: 46, fair: 118 }
const FIRST_ID = 50_000
/** The number of one of those who have registered elsewhere. */
export const guestNumber = (product_id: number, place: number) => FIRST_ID + (product_id % 1000) * 200 + place

const phoneOf = (number: number) =>
  `139${String(number * 7907)
    .padStart(8, '0')
    .slice(-8)}`

/** Those who have registered elsewhere, and those who bought their tickets here. */
export function guestsOf(world: World, event: FairEvent): Guest[] {
  const random = dice(event.product_id)
  const one = <Entry>(list: Entry[]) => list[Math.floor(random() * list.length)]!
  const categories = merchantCategories.map(({ category_name }) => category_name)
  const known = Array.from({ length: isConference(event) ? COUNTS.conference : COUNTS.fair }, (_, place): Guest => {
    const czs_id = guestNumber(event.product_id, place)
    const store = random() < 0.3 ? one(world.merchants) : undefined
    const name = one(SURNAMES) + one(NAMES)
    return {
      czs_id,
      uid: 0,
      name,
      job: one(JOBS),
      phone: phoneOf(czs_id),
      avatar: facePicture(czs_id, name),
      company: store?.mer_name ?? one(TOWNS) + one(SIGNS) + one(FACTORIES),
      mer_id: store?.mer_id ?? 0,
      cate_name: [...new Set([one(categories), one(categories)])].join(','),
    }
  })
  const buyers = ordersOf(world, event).flatMap((order) => {
    const { user } = world.people.get(order.uid)!
    const contacts = world.contactPersons.get(order.uid) ?? []
    return order.gz_list.map((pass, place): Guest => {
      const contact = contacts.find(({ linker }) => linker === pass.czs_name)
      return {
        czs_id: order.order_id * 10 + place,
        uid: place ? 0 : user.uid,
        name: pass.czs_name || nameOf(user),
        job: contact?.job ?? '',
        phone: contact?.phone ?? (place ? '' : user.phone),
        avatar: user.avatar || avatarPicture(order.order_id),
        company: pass.company_name || user.company || '',
        mer_id: place ? 0 : user.mer_id,
        cate_name: categories[order.order_id % categories.length]!,
      }
    })
  })
  return [...registeredGuests(world, event), ...buyers, ...known]
}

/** How many rows name each category. */
export function countCategories(rows: { cate_name: string }[]): CategoryCount[] {
  return merchantCategories
    .map(({ merchant_category_id, category_name }) => ({
      cate_name: category_name,
      category_id: merchant_category_id,
      czs_count: rows.filter(({ cate_name }) => cate_name.includes(category_name)).length,
    }))
    .filter(({ czs_count }) => czs_count)
}

/** Keeps the rows of a category; all of them without one. */
export function inCategory<Row extends { cate_name: string }>(rows: Row[], id?: string) {
  const wanted = merchantCategories.find(({ merchant_category_id }) => merchant_category_id === Number(id))
  return wanted ? rows.filter(({ cate_name }) => cate_name.includes(wanted.category_name)) : rows
}

const PER_ROW = 12
const PER_TABLE = 10

/** Where each guest of a conference sits: in the hall, and at dinner for those who stay. */
export function seatsOf(guests: Guest[], name: string): [hall: Seat, dinner: Seat] {
  // The first has come last.
  const place = guests.length - 1 - guests.findIndex((guest) => guest.name === name)
  const isKnown = place < guests.length
  const dines = isKnown && place % 4 !== 3
  return [
    { name, zuowei_no: isKnown ? `${Math.floor(place / PER_ROW) + 1}排${(place % PER_ROW) + 1}座` : '' },
    { name, zuowei_no: dines ? `${Math.floor(place / PER_TABLE) + 1}号桌` : '' },
  ]
}

const person = (lianxi_id: number, company_name: string, linker: string, phone: string, job: string) => ({
  lianxi_id,
  company_name,
  company_name_en: '',
  linker,
  linker_en: '',
  phone,
  job,
  email: '',
})

/** For whom the users buy tickets, the latest first. */
export const createContactPersons = () =>
  new Map<number, ContactPerson[]>([
    [
      1,
      [
        person(83, '上海建国塑料制品有限公司', '王建国', '13800000001', '总经理'),
        person(82, '上海建国塑料制品有限公司', '沈晓燕', '13916620458', '采购经理'),
        person(81, '上海建国塑料制品有限公司', '陆志强', '13564017722', '设备主管'),
      ],
    ],
    [2, [person(84, '上海梅川塑机配件有限公司', '李梅', '13800000002', '店长')]],
  ])
