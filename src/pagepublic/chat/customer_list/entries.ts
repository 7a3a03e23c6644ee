import type { ChatEntry } from '@/api/records/chat'
import { KIND, MOST_SIGNS } from './kinds'

const PLATFORM = 0

type Texts = Record<number, string>
const BOTH: Texts = {
  [KIND.emoji]: '[表情]',
  [KIND.picture]: '[图片]',
  [KIND.product]: '[商品]',
  [KIND.order]: '[订单]',
  [KIND.refund]: '[订单]',
}
const USERS: Texts = { ...BOTH, [KIND.fair]: '[展会]' }
const STORES: Texts = { ...BOTH, [KIND.presale]: '[商品]' }

export interface EntryLines {
  avatar: string
  name: string
  preview: string
  time: string
}

/** How a conversation reads in the list of a user, or of a store's people; undefined where it isn't shown. */
export function linesOf({ mer_id, merchant, user, last }: ChatEntry, isStore: boolean): EntryLines | undefined {
  // The platform is no store, and may have no record of one.
  const isPlatform = !isStore && mer_id === PLATFORM
  if (!isStore && !merchant && !isPlatform) return undefined
  const text = last?.msn_type === KIND.text ? String(last.msn) : (isStore ? STORES : USERS)[last?.msn_type ?? 0]
  return {
    avatar:
      (isStore ? user?.avatar : merchant?.mer_avatar) ||
      (isPlatform ? '/static/logo.svg' : '/static/img/default-avatar.svg'),
    name: (isStore ? user?.nickname : merchant?.mer_name) || (isPlatform ? '平台客服' : ''),
    preview: text?.slice(0, MOST_SIGNS) ?? '',
    time: last?.create_time.split(' ')[1] ?? '',
  }
}
