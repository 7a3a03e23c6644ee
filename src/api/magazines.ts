import { get, type Id, type Listed, type Paging, path, post, postToRead } from '@/services/request'
import { taking, takingList } from './readers/fill'
import {
  readIssueDetail,
  readIssuePages,
  readPageContent,
  readParcels,
  readSubscription,
  readSubscriptions,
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

export const zzList = (data: Paging & { date?: string; keyword?: string; is_command?: number }, isLoading?: boolean) =>
  get<Listed<MagazineRow>>('/api/qiugou/zzlist', data, isLoading).then(takingList(readIssue))
export const zzDetail = (zzId: Id, isLoading?: boolean) =>
  get<Issue>(path`/api/zz/zzdetail/${zzId}`, undefined, isLoading).then(taking(readIssueDetail))
export const zzPagesList = (zzId: Id) => get<IssuePages>(path`/api/zz/getzzPages/${zzId}`).then(taking(readIssuePages))
export const zzContentCetail = (data: { zz_id: number; zz_article_id: number }, isLoading?: boolean) =>
  get<IssuePageContent>('/api/zz/zzcontentdetail', data, isLoading).then(taking(readPageContent))

// Subscriptions
export const zzDy = (data: SubscriptionRequest) => post('/api/zz/dyzztc', data)
export const zzDyRecordList = (_?: undefined, isLoading?: boolean) =>
  get<SubscriptionRecord[]>('/api/zz/dyrecord', undefined, isLoading).then(taking(readSubscriptions))
export const zzDyDetail = (dyId: Id) =>
  get<SubscriptionRecord>(path`/api/zz/dydetail/${dyId}`).then(taking(readSubscription))
export const zzDySendList = (dyId: Id, isLoading?: boolean) =>
  get<MagazineParcel[]>(path`/api/zz/dysendlist/${dyId}`, undefined, isLoading).then(taking(readParcels))
export const zzDySendExpress2 = (data: { delivery_sn: string; delivery_company: string }, isLoading?: boolean) =>
  postToRead<ParcelTrack['express']>('/api/order/express2', data, isLoading).then(taking(readTrack))
