import type { CardOwner, CompanyDetail } from '@/api/records/company'
import StorePoster from '@/components/posters/StorePoster.vue'
import { showOver } from '@/platform/pages/lifecycle'

/** Shows the card of somebody who works for a company; who has no number of his own is called at the company's. */
export function showCard(info: CompanyDetail, { nickname, account }: Partial<CardOwner>) {
  const qrUser = { nickname: nickname ?? '', account: account || info.service_phone }
  showOver(StorePoster, { info: { ...info, category_name: info.category_name ?? '', qrUser } })
}
