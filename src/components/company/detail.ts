import { companyDetail } from '@/api/companies'
import { refusal } from '@/services/request'

/** A company for its own pages; one without a number is none. */
export async function fetchCompany(merchantId: string) {
  const reply = await companyDetail(merchantId)
  if (!reply.data?.mer_id) throw refusal('店铺不存在')
  return reply
}
