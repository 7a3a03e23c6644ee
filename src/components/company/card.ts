import type { CardOwner, CompanyDetail } from '@/api/records/company'
import StorePoster from '@/components/posters/StorePoster.vue'
import { showOver } from '@/platform/pages/lifecycle'

/** Shows the card of somebody who works for a company. */
export const showCard = (info: CompanyDetail, qrUser: CardOwner) =>
  showOver(StorePoster, { info: { ...info, category_name: info.category_name ?? '', qrUser } })
