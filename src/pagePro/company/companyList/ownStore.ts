import type { MerchantRow } from '@/api/records/company'
import type { User } from '@/api/records/user'
import { goodsLimit } from '@/store/goodsLimit'

/** How the user's own store stands above the others: still to be completed, or with its goods. */
export function ownCard(
  store: Partial<MerchantRow> | undefined,
  isComplete: unknown,
): 'complete' | 'store' | undefined {
  if (!store?.mer_id) return undefined
  if (!Number(isComplete)) return 'complete'
  return Number(isComplete) === 1 && store.mer_avatar ? 'store' : undefined
}

/** What the membership allows, for those whom the next one would help. */
export function goodsHint(user: Partial<User>, now: number) {
  if (Number(user.is_msvip) > 1) return ''
  const { edition, goods } = goodsLimit(user, now)
  return `当前${edition}只能发布${goods}个商品！专业版会员可上传50个商品，让客户主动来找你 >>`
}
