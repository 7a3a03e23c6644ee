import type { GoodsQuery } from '@/api/records/search'

/** The rows of the first menu. Sales and price stand beside it, and are no rows of it. */
export const sortRows = [
  { title: '综合', order: '' },
  { title: '评分', order: 'rate' },
  { title: '新品', order: 'is_new' },
] as const

export interface Sorting {
  /** As the server knows it. */
  order: GoodsQuery['order']
  /** The chosen row of the menu, if one is. */
  row?: number
}

export const unsorted: Sorting = { order: '', row: 0 }
export const bySales: Sorting = { order: 'sales' }

/** Cheap first, then dear first, then no matter. */
export function nextByPrice({ order }: Sorting): Sorting {
  if (order === 'price_asc') return { order: 'price_desc' }
  return { order: order === 'price_desc' ? '' : 'price_asc' }
}
