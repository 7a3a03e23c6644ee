import type { MerchantRow } from '@/api/records/company'
import type { User } from '@/api/records/user'
import { toDate } from '@/utils/common'

/** How the user's own store stands above the others: still to be completed, or with its goods. */
export function ownCard(
  store: Partial<MerchantRow> | undefined,
  isComplete: unknown,
): 'complete' | 'store' | undefined {
  if (!store?.mer_id) return undefined
  if (!isComplete) return 'complete'
  return Number(isComplete) === 1 && store.mer_avatar ? 'store' : undefined
}

/** What the membership allows, for those whom the next one would help. */
export function goodsHint({ is_msvip = 0, five_endtime }: Partial<User>, now: number) {
  if (is_msvip > 1) return ''
  const end = five_endtime ? toDate(five_endtime).getTime() : 0
  const [edition, goods] = is_msvip === 1 && end > now ? ['标准版', 5] : ['体验版', 1]
  return `当前${edition}只能发布${goods}个商品！专业版会员可上传50个商品，让客户主动来找你 >>`
}
