import { companyDetail } from '@/api/companies'
import { Failure } from '@/services/request'

/** A company for its own pages; one without a number is none. */
export async function fetchCompany(merchantId: string) {
  const reply = await companyDetail(merchantId, true)
  if (!reply.data?.mer_id) throw new Failure({ status: 400, message: '店铺不存在' })
  return reply
}
