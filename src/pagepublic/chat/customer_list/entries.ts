import type { ChatEntry } from '@/api/records/chat'

type Texts = Record<number, string>
const BOTH: Texts = { 2: '[表情]', 3: '[图片]', 4: '[商品]', 5: '[订单]', 6: '[订单]' }
const PREVIEWS = { user: { ...BOTH, 11: '[展会]' } as Texts, store: { ...BOTH, 7: '[商品]' } as Texts }

export interface EntryLines {
  avatar: string
  name: string
  preview: string
  time: string
}

/** How a conversation reads in the list of a user, or of a store's people; undefined where it isn't shown. */
export function linesOf({ merchant, user, last }: ChatEntry, isStore: boolean): EntryLines | undefined {
  if (!isStore && !merchant) return undefined
  const text = last?.msn_type === 1 ? String(last.msn) : PREVIEWS[isStore ? 'store' : 'user'][last?.msn_type ?? 0]
  return {
    avatar: (isStore ? user?.avatar : merchant?.mer_avatar) || '/static/img/default-avatar.svg',
    name: (isStore ? user?.nickname : merchant?.mer_name) ?? '',
    preview: text ?? '',
    time: last?.create_time.split(' ')[1] ?? '',
  }
}
