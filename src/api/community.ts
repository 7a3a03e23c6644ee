import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { readCommunityUser, readFan, readFocus, readGoods, readPostDetail, readReplies } from './readers/community'
import { demanding, readEntries, taking, takingList } from './readers/fill'
import { readPastActivity, readPost, readTopics } from './readers/posts'
import type { CommunityUser, FanRow, FocusRow, LinkableGoods, NewPost, ReplyList } from './records/community'
import type { PastActivity, Post, PostDetail, TopicCategory } from './records/post'

export const communityList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Post>>('/api/community/lst', data, isLoading).then(takingList(readPost))
export const companyCommunity = communityList
export const focusList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Post>>('/api/community/focuslst', data, isLoading).then(
    takingList<Post>((post) => ({ ...readPost(post), is_fans: 1 })),
  )
export const communityInfo = (communityId: Id, isLoading?: boolean) =>
  get<PostDetail>(path`/api/community/show/${communityId}`, undefined, isLoading)
    .then(demanding(({ community_id }) => community_id !== undefined))
    .then(taking(readPostDetail))
export const communityCreate = (data: NewPost, isLoading?: boolean) =>
  post<{ community_id: number }>('/api/community/create', data, isLoading)
export const communityDel = (communityId: Id, isLoading?: boolean) =>
  post(path`/api/community/delete/${communityId}`, undefined, isLoading)
export const companyStart = (data: { status: number }, communityId: Id) =>
  post(path`/api/community/start/${communityId}`, data)
export const articlePush = (isLoading?: boolean) => get('/api/article/xuanfu', undefined, isLoading)

// Replies
export const communityReplyList = (communityId: Id, data?: Params, isLoading?: boolean) =>
  get<ReplyList>(path`/api/community/${communityId}/reply`, data, isLoading).then(taking(readReplies))
export const communityReply = (data: { content: string; reply_id: number; type?: number }, communityId: Id) =>
  post(path`/api/community/reply/create/${communityId}`, data)
export const communityReplyStart = (data: { status: number; type?: number }, replyId: Id) =>
  post(path`/api/community/reply/start/${replyId}`, data)

// Authors and their readers
export const communityUserInfo = (uid: Id, isLoading?: boolean) =>
  get<CommunityUser>(path`/api/community/user/info/${uid}`, undefined, isLoading)
    .then(demanding(({ uid }) => uid !== undefined))
    .then(taking(readCommunityUser))
export const communityUserList = (data: Params, uid: Id) =>
  get<Listed<Post>>(path`/api/community/user/community/${uid}`, data).then(takingList(readPost))
export const communityStartList = (data?: Params) =>
  get<Listed<Post>>('/api/community/start/lst', data).then(takingList(readPost))
export const communityFans = (data: { status: number }, uid: Id) => post(path`/api/community/fans/${uid}`, data)
export const communityFansList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FanRow>>('/api/community/fans/lst', data, isLoading).then(takingList(readFan))
export const communityFocusList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FocusRow>>('/api/community/focus/lst', data, isLoading).then(takingList(readFocus))

// Topics, and the goods that a post links to
export const findClassList = (data?: Params, isLoading?: boolean) =>
  get<TopicCategory[]>('/api/community/category/lst', data, isLoading).then(taking(readTopics))
export const zhTopicList = (data: Params, exhibitionId: Id, isLoading?: boolean) =>
  get(path`/api/community/topicList/${exhibitionId}`, data, isLoading)
export const zhuantiList = (data?: Params, isLoading?: boolean) =>
  get<Listed<PastActivity>>('/api/community/category/zhuanti_list', data, isLoading).then(takingList(readPastActivity))
export const hotKeywordList = (isLoading?: boolean) =>
  get<{ group_data_id: number; keyword: string }[]>('/api/common/commuunity/hot_keyword', undefined, isLoading).then(
    taking(readEntries),
  )
export const payProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/pay_product/lst', data, isLoading).then(takingList(readGoods))
export const relaProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/rela_product/lst', data, isLoading).then(takingList(readGoods))
export const histProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/hist_product/lst', data, isLoading).then(takingList(readGoods))
