import type { PostDetail } from '@/api/records/post'
import { RECOMMENDED } from '@/components/feeds/placeholders'
import type { Destination } from '@/platform/pages/stack'

function storeOf({ is_ruzhu, author }: Pick<PostDetail, 'is_ruzhu' | 'author'>): Destination | undefined {
  if (is_ruzhu === 1 && author?.mer_id) return ['/pagePro/company/companyInfo/index', { merchantId: author.mer_id }]
}

/** Where the topic of a post leads: to its author's company, or to other posts about it. */
export const topicTarget = (post: Pick<PostDetail, 'is_ruzhu' | 'author' | 'topic'>): Destination =>
  storeOf(post) ?? ['/pagepublic/find/searchResult/index', { tabbarIndex: RECOMMENDED, topicId: post.topic?.topic_id }]

/** Where its text leads, if anywhere: to its author's company, or to an exhibitor. */
export function textTarget(post: Pick<PostDetail, 'is_ruzhu' | 'author' | 'tiaozhuan_id'>): Destination | undefined {
  const store = storeOf(post)
  if (store || !(post.tiaozhuan_id > 0)) return store
  return ['/pagepublic/exhibition/company/index', { id: post.tiaozhuan_id }]
}
