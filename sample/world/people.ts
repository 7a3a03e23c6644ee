import type { AddressDetail } from '../../src/api/records/address'
import type { InvoiceTitle } from '../../src/api/records/invoice'
import type { User } from '../../src/api/records/user'
import type { Bill } from '../../src/api/records/wallet'
import { avatarPicture, facePicture } from '../pictures'
import { addressRow } from './addresses'
import type { CartEntry } from './cart'
import { heldCoupons } from './coupons'
import type { Svip } from './membership'
import { DAY, dateText, timeText } from './time'
import type { KeptBill } from './wallet'

/** A user's record as far as it is kept; the counts in it are worked out when it is sent. */
type Kept = Omit<User, 'total_coupon' | 'total_collect_product' | 'default_address'>

export interface Person {
  user: Kept
  password: string
  /** Products, the latest first. */
  favourites: number[]
  visited: number[]
  /** Stores. */
  follows: number[]
  /** The coupons that the user has received, and the orders that have used them. */
  coupons: { coupon_user_id: number; coupon_id: number; received: number; usedBy?: number }[]
  cart: CartEntry[]
  addresses: AddressDetail[]
  invoiceTitles: InvoiceTitle[]
  /** Movements of money and of points, the latest first. */
  bills: KeptBill[]
  pointBills: Bill[]
  /** The notices that were read. */
  read: number[]
  /** Who brought this user here. */
  spread_uid: number
  /** When this user came, in ms; 0 for who has always been here. */
  joined: number
  /** The month for which a member has got free unlocks last, as "2024-05". */
  unlocksOf: string
  /** The buyer's own membership. */
  svip: Svip
  /** Where push notices go. */
  device?: { deviceId: string; device_type: string }
}

export const createPerson = (
  uid: number,
  phone: string,
  { user, ...known }: Partial<Omit<Person, 'user'>> & { user?: Partial<Kept> } = {},
): Person => ({
  user: {
    uid,
    phone,
    nickname: '',
    avatar: '',
    sex: 0,
    birthday: '',
    mer_id: 0,
    is_msvip: 0,
    msvip_z_endtime: '',
    svip_type: 0,
    integral: 0,
    now_money: '0.00',
    cate_ids: '',
    is_promoter: 0,
    is_msvip_spread: 0,
    is_tongzhi: 0,
    is_show_yinsi: 1,
    brokerage_price: '0.00',
    spread_products: 0,
    community_num: 0,
    qiugou_phone_num: 0,
    ...user,
  },
  password: '',
  favourites: [],
  visited: [],
  follows: [],
  coupons: [],
  cart: [],
  addresses: [],
  invoiceTitles: [],
  bills: [],
  pointBills: [],
  read: [],
  spread_uid: 0,
  joined: 0,
  unlocksOf: '',
  svip: { end: 0, orders: [] },
  ...known,
})

const PASSWORD = 'veltora123'

/** Nicknames of those who write reviews and appear in the tickers. */
const OTHERS =
  '宁波陈工 调机老周 苏州包装-刘姐 慈溪小家电阿强 顺德模具李师傅 台州吹瓶王 东莞阿珍 昆山采购Amy 温岭鞋材老蔡 汕头玩具林生 ' +
  '余姚塑化小徐 常州改性张工 青岛海边的注塑人 中山灯饰何生 天津管道赵经理 武汉再生老谭 厦门卫浴吴工 嘉兴箱包沈姐 郑州农膜老郭 成都机修小杨 ' +
  '无锡家电孙工 佛山门窗梁生 长沙食品包装小唐 合肥汽配程工 杭州日化包材周周 金华杯壶厂丽丽 徐州再生颗粒老孟 泉州管件苏老板 南通周转箱顾工 惠州电子壳体阿峰 沧州瓶盖老韩'

export function createPeople(now: number) {
  const known = [
    createPerson(1, '13800000001', {
      user: {
        nickname: '王建国',
        company: '上海建国塑料制品有限公司',
        avatar: avatarPicture(1),
        sex: 1,
        birthday: '1982-06-15',
        integral: 1260,
        now_money: '8650.50',
        cate_ids: '101,201,403',
        is_promoter: 1,
        is_tongzhi: 1,
        brokerage_price: '326.80',
        spread_products: 4,
        community_num: 7,
        qiugou_phone_num: 12,
      },
      password: PASSWORD,
      favourites: [20101, 20701, 22701, 21301, 20706, 20801, 21201, 22401, 21701, 22301, 20203, 21601],
      follows: [201, 207, 212],
      visited: [20706, 20101, 21401, 20102, 22101, 20601, 20801, 21901, 20703, 22701, 22302, 21203, 20401],
    }),
    createPerson(2, '13800000002', {
      user: {
        nickname: '李梅',
        avatar: avatarPicture(2),
        sex: 2,
        birthday: '1988-11-03',
        mer_id: 208,
        is_msvip: 3,
        msvip_z_endtime: timeText(now + 300 * DAY),
        msvip_q_endtime: timeText(now + 300 * DAY),
        svip_save_money: '12860.00',
        free_unlock_num: 5,
        svip_type: 2,
        integral: 5820,
        now_money: '23180.00',
        cate_ids: '801,802,803',
        is_promoter: 1,
        is_msvip_spread: 1,
        is_tongzhi: 1,
        is_show_yinsi: 2,
        brokerage_price: '1890.00',
        spread_products: 11,
        community_num: 23,
        qiugou_phone_num: 3,
      },
      password: PASSWORD,
      favourites: [21201, 22001],
      follows: [212, 220, 213, 221],
      visited: [22001, 21201],
      unlocksOf: dateText(now).slice(0, 7),
    }),
    createPerson(3, '13800000003', { password: PASSWORD, joined: now }),
  ]
  const others = OTHERS.split(' ').map((nickname, place) =>
    createPerson(place + 4, `13${place % 10}${String(41750263 + place * 1284397).slice(-8)}`, {
      user: { nickname, avatar: facePicture(place + 4, nickname), cate_ids: '101', is_show_yinsi: place % 3 ? 2 : 1 },
    }),
  )
  return new Map([...known, ...others].map((person) => [person.user.uid, person]))
}

/** Whose store it is; those of most stores are no users. */
export const ownerOf = ({ people }: { people: ReadonlyMap<number, Person> }, mer_id: number) =>
  mer_id ? [...people.values()].find(({ user }) => user.mer_id === mer_id) : undefined

/** What others call a user who has not named himself. */
export const nameOf = ({ nickname, phone }: Pick<User, 'nickname' | 'phone'>) => nickname || `用户${phone.slice(-4)}`

/** How others see a user. */
export const named = (user: Pick<User, 'avatar' | 'nickname' | 'phone'>) => ({
  avatar: user.avatar,
  nickname: nameOf(user),
})

export const isMobile = (phone: string) => /^1[3-9]\d{9}$/.test(phone)

/** "138****0001" */
export const masked = (phone: string) => `${phone.slice(0, 3)}****${phone.slice(-4)}`

/** The record that the app gets. */
export function recordOf(person: Person, now: number): User {
  const home = person.addresses.find(({ is_default }) => is_default)
  return {
    ...person.user,
    total_integral: person.user.integral,
    total_coupon: heldCoupons(person, now).length,
    total_collect_product: person.favourites.length,
    default_address: home && addressRow(home),
  }
}
