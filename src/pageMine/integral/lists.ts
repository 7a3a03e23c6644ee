import { integralGoodsRanking } from '@/api/points'
import type { PointsList, RankedRow } from '@/api/records/points'
import { usePagedList } from '@/composables/pagedList'

/** The lists of the shop in which points raise a product. */
export const POSITIONS: { title: string; short: string; status: PointsList }[] = [
  { title: '首页列表', short: '首页', status: 'index_point' },
  { title: '分类页列表', short: '分类', status: 'cate_point' },
  { title: '搜索页列表', short: '搜索', status: 'search_point' },
]

/** The user's products in one of them; it comes as a whole. */
export const useRanking = () =>
  usePagedList(({ type }: { type: PointsList }) => integralGoodsRanking({ type }), {
    read: (rows: RankedRow[] | null) => ({ list: rows, count: rows?.length }),
  })
