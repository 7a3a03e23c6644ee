import type { PromotedProduct } from '@/api/records/commission'
import { formatPath } from '@/platform/pages/paths'

/** What a friend is shown of shared goods. Whoever buys them from there buys through the sharer. */
export function describeShared(product: PromotedProduct, spread_uid?: number) {
  const { product_id: id, store_name, store_info, price, is_yijia, image } = product
  return {
    query: { id, type: 0 },
    appPath: formatPath('pagePro/detail/index', { id, type: 0, spread_uid: spread_uid ?? '' }),
    texts: {
      title: `【自留好货推荐】${store_name}`,
      summary: `￥${is_yijia === 1 ? '欢迎询价' : price}#${store_info}`,
      imageUrl: `${image}?x-oss-process=image/resize,w_100,h_100`,
    },
  }
}
