import type { PurchaseDetail } from '@/api/records/purchase'
import { $asteriskPhoneNumber } from '@/utils/texts'

type Told = Pick<
  PurchaseDetail,
  'category_id' | 'cate_name' | 'content' | 'qiugou_num' | 'company' | 'address' | 'linker' | 'phone' | 'email'
>

/** What is known of a request, by name. The number is what an unlock pays for. */
export function fieldsOf(purchase: Told, showsPhone: boolean) {
  const { phone } = purchase
  const fields = {
    规格参数: purchase.content,
    产品分类: purchase.category_id && purchase.cate_name,
    求购数量: purchase.qiugou_num,
    公司名称: purchase.company,
    交割地址: purchase.address,
    联系人: purchase.linker,
    联系手机: showsPhone || !phone || phone.includes('*') ? phone : $asteriskPhoneNumber(phone),
    邮箱: purchase.email,
  }
  return Object.entries(fields).filter(([, value]) => value)
}
