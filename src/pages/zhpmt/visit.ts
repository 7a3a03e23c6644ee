import type { Booth, Exhibitor, SaleLot } from '@/api/records/exhibition'
import { openStandIn, visitStore } from '@/components/fair/exhibitors'
import { isForSale } from '@/components/plan/card'
import { open } from '@/platform/pages/stack'
import { useStore } from '@/store/indexNew'

const visit = (product_id: string, exhibitor: Exhibitor) =>
  exhibitor.is_platform === 1
    ? visitStore(product_id, exhibitor)
    : openStandIn(product_id, exhibitor, exhibitor.category_name)

/** Leads from a booth, or from a lot of it, to its purchase or to who stands there. */
export function buyOrVisit(id: string, mer_id: number, booth: Booth, lot?: SaleLot, place = -1) {
  if (isForSale(booth)) {
    useStore().SET_EXHIBITTION_SKU({ ...booth })
    const { unique } = booth
    return open('/pagepublic/exhibition/booth/index', { id, mer_id, unique, selectSkuIndex: place })
  }
  const exhibitor = (lot ?? booth).czs_info
  return exhibitor && visit(id, exhibitor)
}
