import { communityFansList, communityFocusList } from '@/api/community'
import type { FanRow, FocusRow } from '@/api/records/community'
import type { Paging, Reply } from '@/services/request'

/** Somebody whom the user follows or who follows the user. */
export interface KnownPerson {
  /** Undefined for one whose page can't be opened. */
  uid?: number
  nickname: string
  avatar: string
  fans: number
  /** Left out where that can't be changed. */
  is_fans?: boolean
}

export interface PeopleKind {
  title: string
  /** All are marked as followed; one can neither follow nor leave them here. */
  isFollowed?: true
  fetch(paging: Paging): Promise<Reply<{ list: KnownPerson[]; count: number }>>
}

const GONE = '用户已注销'

/** The server marks those whom the user no longer follows. */
export const followedPerson = ({ focus, right_id, is_fans }: FocusRow): KnownPerson =>
  focus
    ? { uid: right_id, nickname: focus.nickname, avatar: focus.avatar, fans: focus.count_fans, is_fans: !is_fans }
    : { nickname: GONE, avatar: '', fans: 0 }

export const fan = ({ fans, focus }: FanRow): KnownPerson => ({
  uid: focus?.uid,
  nickname: fans?.nickname ?? GONE,
  avatar: fans?.avatar ?? '',
  fans: focus?.count_fans ?? 0,
})

const listing =
  <Row>(ask: (paging: Paging) => Promise<Reply<{ list: Row[]; count: number }>>, read: (row: Row) => KnownPerson) =>
  async (paging: Paging) => {
    const reply = await ask(paging)
    return { ...reply, data: { ...reply.data, list: reply.data.list.map(read) } }
  }

export const FOLLOWED: PeopleKind = { title: '我的关注', fetch: listing(communityFocusList, followedPerson) }
export const FANS: PeopleKind = { title: '我的粉丝', isFollowed: true, fetch: listing(communityFansList, fan) }
