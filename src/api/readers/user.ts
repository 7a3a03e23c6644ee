import type { GlobalConfig } from '../records/home'
import type { User, WeChatSignIn } from '../records/user'
import { address } from './addresses'
import { fill, optional, type Empty } from './fill'

// What the server says about the user and the app. What it doesn't say stays unknown, save whether the user is a member.

const user: Empty<Partial<User>> = {
  uid: 0,
  phone: optional(''),
  nickname: optional(''),
  real_name: optional(''),
  company: optional(''),
  mer_id: 0,
  is_msvip: 0,
  svip_type: 0,
  is_promoter: 0,
  is_msvip_spread: 0,
  is_tongzhi: optional(0),
  is_show_yinsi: optional(0),
  integral: optional(0),
  total_integral: optional(0),
  free_unlock_num: optional(0),
  now_money: optional(''),
  brokerage_price: optional(''),
  hongbao: optional(''),
  cate_ids: optional(''),
  default_address: optional(address),
}
export const readUser = (record: Partial<User>) => fill(record, user)
export const readWeChat = (record: WeChatSignIn) => fill(record, { is_bind: optional(0), unionid: '' })

type Shown = Pick<GlobalConfig, 'status' | 'value' | 'is_show_hehuo' | 'is_show_zz' | 'is_show_zh'>
const shown: Empty<Shown> = { status: optional(false), value: '', is_show_hehuo: '', is_show_zz: '', is_show_zh: '' }
export const readConfig = (record: GlobalConfig): GlobalConfig => ({ ...record, ...fill<Shown>(record, shown) })
