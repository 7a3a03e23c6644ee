import type { MerchantRow } from '@/api/records/company'
import type { Post } from '@/api/records/post'
import type { ProductRow } from '@/api/records/product'
import type { PurchaseRow } from '@/api/records/purchase'
import type { EverythingFound, FoundFair } from '@/api/records/search'
import { datesOf, daysToOpening } from '@/components/fair/times'
import { present } from '@/platform/clock'

/** A row of the results, with what it is. */
export type Found =
  | { kind: 'goods'; row: ProductRow }
  | { kind: 'store'; row: MerchantRow }
  | { kind: 'purchase'; row: PurchaseRow }
  | { kind: 'post'; row: Post }
  | { kind: 'fair'; row: FoundFair }

/** The first rows of one kind, among those of all kinds. */
export interface Block {
  kind: 'block'
  title: string
  tip?: string
  /** The tab with all of them. */
  tab: number
  rows: Found[]
}

export const tabs = ['全部', '商城', '商家库', '求购', '行业头条', '展博会']

interface Kind {
  kind: Found['kind']
  field: keyof EverythingFound
  title(count: number): string
  tip?: string
}
/** In the order of the tabs behind the first. */
const kinds: Kind[] = [
  { kind: 'goods', field: 'product_list', title: (count) => `商城(${count}条)`, tip: '在商城里搜到的结果' },
  { kind: 'store', field: 'merchant_list', title: (count) => `商家库(${count}条)`, tip: '在商家库里搜到的结果' },
  { kind: 'purchase', field: 'qiugou_list', title: (count) => `求购(${count}条)`, tip: '在求购里搜到的结果' },
  { kind: 'post', field: 'article_list', title: (count) => `热议动态（${count}条）`, tip: '在热议动态里搜到的结果' },
  { kind: 'fair', field: 'zh_list', title: (count) => `展博会（${count}条）` },
]

export const inKind = (kind: Found['kind'], rows: object[] = []) => rows.map((row) => ({ kind, row }) as Found)

/** A kind of which nothing was found has no block. */
export const blocksOf = (found: Partial<EverythingFound> | null): Block[] =>
  kinds
    .map(({ kind, field, title, tip }, place): Block => {
      const { list, count } = found?.[field] ?? {}
      return { kind: 'block', title: title(count ?? 0), tip, tab: place + 1, rows: inKind(kind, list) }
    })
    .filter(({ rows }) => rows.length)

/** When a fair is, and in how many days it opens; 0 once it is too late to join. */
export function fairTime({ product }: FoundFair, now = present()) {
  const times = product?.zh_data
  if (!times) return { left: 0 }
  return { left: daysToOpening(times, now), span: datesOf(times) }
}
