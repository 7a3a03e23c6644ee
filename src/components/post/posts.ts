import { reactive } from 'vue'
import type { Post, PostAuthor } from '@/api/records/post'
import { share, shareLink } from '@/components/share'
import { open } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { useStore } from '@/store/app'

export const openPost = ({ community_id }: Pick<Post, 'community_id'>) =>
  open('/pagepublic/community/communityInfo/index', { id: community_id })

/** A post may stand for a purchase request; this leads there. */
export const openSubject = (post: Pick<Post, 'community_id' | 'qiugou_id'>) =>
  post.qiugou_id ? open('/pagePro/qiugou/qiugouInfo/index', { id: post.qiugou_id }) : openPost(post)

export const openAuthor = ({ uid }: Pick<PostAuthor, 'uid'>) =>
  open('/pagepublic/community/communityUser/index', { id: uid })

/** Nobody follows himself. */
export const isFollowable = (author?: PostAuthor) => String(author?.uid) !== String(useStore().userInfo.uid)

export const sharePost = ({ community_id }: Pick<Post, 'community_id'>) =>
  share(shareLink('communityInfo', { id: community_id }), { type: 'community', id: community_id })

/** Only null says that the user hasn't. */
export const isLiked = ({ relevance_id }: Pick<Post, 'relevance_id'>) => relevance_id !== null

/** Posts that the user has deleted leave every list that still has them. */
const deleted = reactive(perRun(() => ({ posts: [] as number[] })))
export const forgetPost = ({ community_id }: Pick<Post, 'community_id'>) => void deleted.posts.push(community_id)
export const isDeleted = ({ community_id }: Pick<Post, 'community_id'>) => deleted.posts.includes(community_id)
