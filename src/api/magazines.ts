/*
 * Lists magazine issues, opens their pages and articles, and handles subscriptions and the parcels
 * sent for them. Replies pass through a reader, as one record, a page or plain rows. A
 * subscription is followed by its id: from the record list to one record, then to its parcels, and
 * from a parcel to its tracking.
 */
import { get, type Id, type Listed, type Paging, path, post, postToRead } from '@/services/request'
import { taking, takingList, takingRows } from './readers/fill'
import {
  readIssueDetail,
  readIssuePages,
  readPageContent,
  readParcel,
  readSubscription,
  readTrack,
} from './readers/magazines'
import { readIssue } from './readers/posts'
import type {
  Issue,
  IssuePageContent,
  IssuePages,
  MagazineParcel,
  SubscriptionRecord,
  SubscriptionRequest,
} from './records/magazine'
import type { ParcelTrack } from './records/order'
import type { MagazineRow } from './records/post'

export const zzList = (data: Paging & { date?: string; keyword?: string; is_command?: number }) =>
  get<Listed<MagazineRow>>('/api/qiugou/zzlist', data).then(takingList(readIssue))
export const zzDetail = (zzId: Id) => get<Issue>(path`/api/zz/zzdetail/${zzId}`).then(taking(readIssueDetail))
export const zzPagesList = (zzId: Id) => get<IssuePages>(path`/api/zz/getzzPages/${zzId}`).then(taking(readIssuePages))
/**
 * Needs both ids in the data, the issue's and the article's, where the calls above take one id in
 * the path.
 */
export const zzContentCetail = (data: { zz_id: number; zz_article_id: number }) =>
  get<IssuePageContent>('/api/zz/zzcontentdetail', data).then(taking(readPageContent))

// Subscriptions
export const zzDy = (data: SubscriptionRequest) => post('/api/zz/dyzztc', data)
/**
 * Shares readSubscription with zzDyDetail, so a list row and a single record have the same shape.
 */
export const zzDyRecordList = () => get<SubscriptionRecord[]>('/api/zz/dyrecord').then(takingRows(readSubscription))
export const zzDyDetail = (dyId: Id) =>
  get<SubscriptionRecord>(path`/api/zz/dydetail/${dyId}`).then(taking(readSubscription))
export const zzDySendList = (dyId: Id) =>
  get<MagazineParcel[]>(path`/api/zz/dysendlist/${dyId}`).then(takingRows(readParcel))
/**
 * Posts only to fetch data, hence postToRead, whose result is chained directly. The reply is just
 * the express part of a ParcelTrack, and this readTrack reads one row of it; the readTrack in
 * mall.ts comes from another module and takes the whole track.
 */
export const zzDySendExpress2 = (data: { delivery_sn: string; delivery_company: string }) =>
  postToRead<ParcelTrack['express']>('/api/order/express2', data).then(takingRows(readTrack))
