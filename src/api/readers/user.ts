import type { GlobalConfig } from '../records/home'
import type { User } from '../records/user'
import { fill, type Empty } from './fill'

// What the server says about the user and the app. What it doesn't say stays unknown, save whether the user is a member.

const user: Empty<Partial<User>> = {
  uid: 0,
  mer_id: 0,
  is_msvip: 0,
  svip_type: 0,
  is_promoter: 0,
  is_msvip_spread: 0,
}
export const readUser = (record: Partial<User>) => fill(record, user)

type Shown = Pick<GlobalConfig, 'value' | 'is_show_hehuo' | 'is_show_zz' | 'is_show_zh'>
const shown: Empty<Shown> = { value: '', is_show_hehuo: '', is_show_zz: '', is_show_zh: '' }
export const readConfig = (record: GlobalConfig): GlobalConfig => ({ ...record, ...fill<Shown>(record, shown) })
