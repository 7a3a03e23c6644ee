import type { User } from '@/api/records/user'
import { today } from '@/utils/dates'

export interface Profile {
  avatar: string
  nickname: string
  /** One of `SEXES`, or whatever else the server has. */
  sex: string
  /** "1982-06-15", or the empty text. */
  birthday: string
}

export const SEXES = [
  { text: '男', value: '1' },
  { text: '女', value: '2' },
  { text: '保密', value: '0' },
]

export const startProfile = ({ avatar = '', nickname = '', sex, birthday = '' }: Partial<User>): Profile => ({
  avatar,
  nickname,
  sex: String(sex ?? ''),
  birthday,
})

const OLDEST = 100

/** Between which days somebody may be born. */
export function birthdayBounds(max = today()) {
  const [year, ...day] = max.split('-')
  return { min: [Number(year) - OLDEST, ...day].join('-'), max }
}
