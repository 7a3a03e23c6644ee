import { get, type Id, type Listed, type Params, path, post, postToRead } from '@/services/request'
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

export const zzList = (data?: Params, isLoading?: boolean) =>
  get<Listed<MagazineRow>>('/api/qiugou/zzlist', data, isLoading).then(takingList(readIssue))
export const zzDetail = (zzId: Id, isLoading?: boolean) =>
  get<Issue>(path`/api/zz/zzdetail/${zzId}`, undefined, isLoading).then(taking(readIssueDetail))
export const zzPagesList = (zzId: Id, isLoading?: boolean) =>
  get<IssuePages>(path`/api/zz/getzzPages/${zzId}`, undefined, isLoading).then(taking(readIssuePages))
export const zzContentCetail = (data?: Params, isLoading?: boolean) =>
  get<IssuePageContent>('/api/zz/zzcontentdetail', data, isLoading).then(taking(readPageContent))

// Subscriptions
export const zzDy = (data: SubscriptionRequest, isLoading?: boolean) => post('/api/zz/dyzztc', data, isLoading)
export const zzDyRecordList = (data?: Params, isLoading?: boolean) =>
  get<SubscriptionRecord[]>('/api/zz/dyrecord', data, isLoading).then(taking(readSubscriptions))
export const zzDyDetail = (dyId: Id, isLoading?: boolean) =>
  get<SubscriptionRecord>(path`/api/zz/dydetail/${dyId}`, undefined, isLoading).then(taking(readSubscription))
export const zzDySendList = (dyId: Id, isLoading?: boolean) =>
  get<MagazineParcel[]>(path`/api/zz/dysendlist/${dyId}`, undefined, isLoading).then(taking(readParcels))
export const zzDySendExpress2 = (data: { delivery_sn: string; delivery_company: string }, isLoading?: boolean) =>
  postToRead<ParcelTrack['express']>('/api/order/express2', data, isLoading).then(taking(readTrack))
