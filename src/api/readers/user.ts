/*
 * Completes the user, the answer to a WeChat sign-in and the settings of the app. Most fields are
 * optional, so that a partial answer leaves gaps instead of blanks that look like facts. `user`
 * serves both on its own and inside the sign-in.
 */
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
  avatar: optional(''),
  sex: optional(0),
  birthday: optional(''),
  msvip_z_endtime: optional(''),
  msvip_q_endtime: optional(''),
  five_endtime: optional(''),
  svip_save_money: optional(''),
  spread_products: optional(0),
  community_num: optional(0),
  total_coupon: optional(0),
  total_collect_product: optional(0),
  qiugou_phone_num: optional(0),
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
/**
 * Takes a partial user: ids and the flags for membership and promoters become 0 where they are
 * missing, while a balance or a phone number stays absent.
 */
export const readUser = (record: Partial<User>) => fill(record, user)
/**
 * `user` is optional, so a sign-in that brings no user doesn't produce one with `uid` 0. The cast
 * is needed because the table is typed for a partial user.
 */
export const readWeChat = (record: WeChatSignIn) =>
  fill(record, {
    is_bind: optional(0),
    unionid: '',
    token: optional(''),
    user: optional(user as Empty<User>),
  })

type Slogan = 'youshang_image' | 'youshang_word' | 'youshang_url'
// Its `value` stays as it comes: only the text hides anything.
type Shown = Pick<GlobalConfig, 'status' | 'is_show_hehuo' | 'is_show_zz' | 'is_show_zh' | Slogan>
const shown: Empty<Shown> = {
  status: optional(false),
  is_show_hehuo: '',
  is_show_zz: '',
  is_show_zh: '',
  youshang_image: '',
  youshang_word: '',
  youshang_url: '',
}
/**
 * Completes only the fields named in `Shown`; the raw record is spread first, so every other
 * setting goes through unchanged.
 */
export const readConfig = (record: GlobalConfig): GlobalConfig => ({ ...record, ...fill<Shown>(record, shown) })
