import type { Booth } from '@/api/records/exhibition'
import { isForSale } from '@/components/plan/card'

export type Filter = 'all' | 'bt' | 'bz' | 'gd' | 'tz' | 'dkk'

interface Rule {
  type: Filter
  title: string
  /** Which booths it lists, and what the user reads when there are none. */
  lists(booth: Booth): boolean
  nothing: string
  /** Which it colours, where those are others. */
  colours?(booth: Booth): boolean
}

const none = (kind: string) => `啊哦~！这个展会没有${kind}出售`

export const FILTERS: Rule[] = [
  { type: 'all', title: '全部', lists: () => false, nothing: '' },
  {
    type: 'bt',
    title: '有补贴',
    lists: ({ is_butie }) => is_butie > 0,
    colours: ({ is_butie }) => is_butie === 1,
    nothing: none('特价补贴展位'),
  },
  { type: 'bz', title: '标准展位', lists: ({ zhanwei_type }) => zhanwei_type === '标展', nothing: none('标准展位') },
  { type: 'gd', title: '光地', lists: ({ zhanwei_type }) => zhanwei_type === '光地', nothing: none('光地') },
  { type: 'tz', title: '特装展位', lists: ({ zhanwei_type }) => zhanwei_type === '特展', nothing: none('特装展位') },
  { type: 'dkk', title: '多开口', lists: ({ zhanwei_type2 }) => zhanwei_type2 !== '', nothing: none('多开口展位') },
]

export const ruleOf = (filter: Filter) => FILTERS.find(({ type }) => type === filter)!

const FREE = '#d81417'

export function colourOf(booth: Booth, filter: Filter, isChosen: boolean) {
  if (isChosen) return '#18B74E'
  if (!isForSale(booth)) return '#afafaf'
  const { lists, colours = lists } = ruleOf(filter)
  return colours(booth) ? '#a9c344' : FREE
}
/** What can be read on it. */
export const inkOn = (colour: string) => (colour === FREE ? '#fff' : '#222')

export type PriceOrder = '' | 'asc' | 'desc'

/** By the price of a square metre; equal ones stay as they are. */
export function sorted(booths: Booth[], order: PriceOrder) {
  const direction = order === 'desc' ? -1 : 1
  return [...booths].sort((a, b) => direction * (Number(a.volume_unit) - Number(b.volume_unit)))
}
