/*
 * Pages through the goods that the server lists for the order type `extension`, with the paging
 * added to each request.
 */
import { spreadProductList2 } from '@/api/commission'
import { usePagedList } from '@/composables/pagedList'

export const usePartnerGoods = () =>
  usePagedList((paging) => spreadProductList2({ ...paging, order_type: 'extension' }))
export type PartnerGoods = ReturnType<typeof usePartnerGoods>
