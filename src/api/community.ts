/*
 * Sends the community requests for posts, replies, authors, followers, topics and linkable goods,
 * and shapes the answers before a page sees them. A typical read runs from get through a taking
 * step, which applies a reader from ./readers to a whole reply or to its rows. Single posts and
 * authors pass through an identified step first, so the requested id is at hand before the reader
 * runs. Writes go out through post and return its result untouched. The functions share no state.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { readCommunityUser, readFan, readFocus, readGoods, readPostDetail, readReplies } from './readers/community'
import { identified, taking, takingList, takingRows } from './readers/fill'
import { readPastActivity, readPost, readTopics } from './readers/posts'
import type { CommunityUser, FanRow, FocusRow, LinkableGoods, NewPost, ReplyList } from './records/community'
import type { PastActivity, Post, PostDetail, PostFilter, TopicCategory } from './records/post'

/**
 * The filter travels with the paging fields in one object.
 */
export const communityList = (data: Paging & PostFilter) =>
  get<Listed<Post>>('/api/community/lst', data).then(takingList(readPost))
export const companyCommunity = communityList
/**
 * is_fans stands after the spread, so 1 replaces whatever readPost returned: a post read with
 * is_fans 0 comes out with 1. Putting it before the spread would let the read value win.
 */
export const focusList = (data: Paging & { keyword?: string }) =>
  get<Listed<Post>>('/api/community/focuslst', data).then(
    takingList<Post>((post) => ({ ...readPost(post), is_fans: 1 })),
  )
export const communityInfo = (communityId: Id) =>
  get<PostDetail>(path`/api/community/show/${communityId}`)
    .then(identified({ community_id: communityId }))
    .then(taking(readPostDetail))
export const communityCreate = (data: NewPost) => post<{ community_id: number }>('/api/community/create', data)
export const communityDel = (communityId: Id) => post(path`/api/community/delete/${communityId}`)
/**
 * The body comes first and the id second, as in the other writes here that take both.
 */
export const companyStart = (data: { status: number }, communityId: Id) =>
  post(path`/api/community/start/${communityId}`, data)
export const articlePush = () => get('/api/article/xuanfu')

// Replies
export const communityReplyList = (communityId: Id, data: Paging & { type?: number }) =>
  get<ReplyList>(path`/api/community/${communityId}/reply`, data).then(taking(readReplies))
export const communityReply = (data: { content: string; reply_id: number; type?: number }, communityId: Id) =>
  post(path`/api/community/reply/create/${communityId}`, data)
/**
 * The id in the address is that of the reply, not of the post it belongs to.
 */
export const communityReplyStart = (data: { status: number; type?: number }, replyId: Id) =>
  post(path`/api/community/reply/start/${replyId}`, data)

// Authors and their readers
export const communityUserInfo = (uid: Id) =>
  get<CommunityUser>(path`/api/community/user/info/${uid}`)
    .then(identified({ uid }))
    .then(taking(readCommunityUser))
export const communityUserList = (data: Paging & { is_type?: string }, uid: Id) =>
  get<Listed<Post>>(path`/api/community/user/community/${uid}`, data).then(takingList(readPost))
/**
 * is_type is required here, while communityUserList leaves it optional; this address carries no
 * uid either.
 */
export const communityStartList = (data: Paging & { is_type: string }) =>
  get<Listed<Post>>('/api/community/start/lst', data).then(takingList(readPost))
export const communityFans = (data: { status: number }, uid: Id) => post(path`/api/community/fans/${uid}`, data)
export const communityFansList = (data: Paging) =>
  get<Listed<FanRow>>('/api/community/fans/lst', data).then(takingList(readFan))
export const communityFocusList = (data: Paging) =>
  get<Listed<FocusRow>>('/api/community/focus/lst', data).then(takingList(readFocus))

// Topics, and the goods that a post links to
export const findClassList = () => get<TopicCategory[]>('/api/community/category/lst').then(takingRows(readTopics))
/**
 * No reader is applied, so callers get what get resolves with and must check fields themselves.
 */
export const zhTopicList = (exhibitionId: Id) => get(path`/api/community/topicList/${exhibitionId}`)
export const zhuantiList = (data: Paging) =>
  get<Listed<PastActivity>>('/api/community/category/zhuanti_list', data).then(takingList(readPastActivity))
/**
 * The double u in commuunity is part of the address, and exhibition.ts spells it the same way;
 * changing it would request a different address.
 */
export const hotKeywordList = () =>
  get<{ group_data_id: number; keyword: string }[]>('/api/common/commuunity/hot_keyword').then(takingRows())
/**
 * This list and the two below share readGoods and the row type, so a change to that reader reaches
 * all three.
 */
export const payProductList = (data: Paging & { keyword: string }) =>
  get<Listed<LinkableGoods>>('/api/community/pay_product/lst', data).then(takingList(readGoods))
export const relaProductList = (data: Paging & { keyword: string }) =>
  get<Listed<LinkableGoods>>('/api/community/rela_product/lst', data).then(takingList(readGoods))
export const histProductList = (data: Paging & { keyword: string }) =>
  get<Listed<LinkableGoods>>('/api/community/hist_product/lst', data).then(takingList(readGoods))
