import { spreadProductList2 } from '@/api/user'
import { usePagedList } from '@/composables/pagedList'

export const usePartnerGoods = () =>
  usePagedList((paging: { page: number; limit: number }) =>
    spreadProductList2({ ...paging, order_type: 'extension' }, true),
  )
export type PartnerGoods = ReturnType<typeof usePartnerGoods>
