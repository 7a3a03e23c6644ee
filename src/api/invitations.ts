import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { takingList } from './readers/fill'
import { readInvitation, readParticipant } from './readers/passes'
import type { FairNotice, Invitation } from './records/home'
import type { FairInvitation, Participant, ParticipantFilter } from './records/pass'

/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data: { yq_id: Id; status: number }) => get('/api/store/product/jieshou_yq', data)
/** A GET that sends an invitation to an exhibitor. */
export const CZSYQ = (data: { uid: Id; czs_id: Id }, exhibitionId: Id) =>
  get(path`/api/store/product/czs_yq/${exhibitionId}`, data)
export const CZSMyYQ = (data: Paging & { keyword: string }, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/my_yq', data, isLoading).then(takingList(readInvitation))
export const exhibitorList2 = (data: Paging & { keyword: string; czs_type: number }, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/czs_lst2', data, isLoading).then(takingList(readInvitation))
export const exhibitorList3 = (data: Paging & ParticipantFilter, isLoading?: boolean) =>
  get<Listed<Participant>>('/api/store/product/czs_lst3', data, isLoading).then(takingList(readParticipant))
export const yhbyq = (_?: undefined, isLoading?: boolean) =>
  get<Invitation[]>('/api/store/product/my_yq2', undefined, isLoading)
export const storeZhPush = (_?: undefined, isLoading?: boolean) =>
  get<FairNotice[]>('/api/store/product/zh_tanchuang2', undefined, isLoading)
