import type { Booth, Exhibitor, SaleLot } from '@/api/records/exhibition'
import { openStandIn, visitStore } from '@/components/fair/exhibitors'
import { isForSale } from '@/components/plan/card'
import { open } from '@/platform/pages/stack'

const visit = (product_id: string, exhibitor: Exhibitor) =>
  exhibitor.is_platform === 1 ? visitStore(product_id, exhibitor) : openStandIn(exhibitor)

/** Leads from a booth, or from a lot of it, to its purchase or to who stands there. */
export function buyOrVisit(id: string, booth: Booth, lot?: SaleLot) {
  if (isForSale(booth) && lot?.is_sale !== 1) {
    return open('/pagepublic/exhibition/booth/index', { id, unique: booth.unique, lot: lot?.value })
  }
  const exhibitor = (lot ?? booth).czs_info
  return exhibitor && visit(id, exhibitor)
}
