import type { User } from '@/api/records/user'
import type { Query } from '@/platform/pages/paths'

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

/** What the opener hands over; a page that nobody gave anything starts with what is known of the user. */
export const startProfile = (query: Query, user: Partial<User>): Profile => ({
  avatar: query.avatar ?? user.avatar ?? '',
  nickname: query.nickname ?? user.nickname ?? '',
  sex: query.sex ?? String(user.sex ?? ''),
  birthday: query.birthday ?? user.birthday ?? '',
})

const OLDEST = 100

/** Between which days somebody may be born. */
export function birthdayBounds(today = new Date()) {
  const min = new Date(today)
  min.setFullYear(today.getFullYear() - OLDEST)
  return { min, max: today }
}
