import { get, type Id, type Listed, type Params, path } from '@/services/request'
import { takingList } from './readers/fill'
import { readInvitation, readParticipant } from './readers/passes'
import type { FairNotice, Invitation } from './records/home'
import type { FairInvitation, Participant } from './records/pass'

/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data: { yq_id: Id; status: number }, isLoading?: boolean) =>
  get('/api/store/product/jieshou_yq', data, isLoading)
/** A GET that sends an invitation to an exhibitor. */
export const CZSYQ = (data: { uid: Id; czs_id: Id }, exhibitionId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/czs_yq/${exhibitionId}`, data, isLoading)
export const CZSMyYQ = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/my_yq', data, isLoading).then(takingList(readInvitation))
export const exhibitorList2 = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/czs_lst2', data, isLoading).then(takingList(readInvitation))
export const exhibitorList3 = (data?: Params, isLoading?: boolean) =>
  get<Listed<Participant>>('/api/store/product/czs_lst3', data, isLoading).then(takingList(readParticipant))
export const yhbyq = (data?: Params, isLoading?: boolean) =>
  get<Invitation[]>('/api/store/product/my_yq2', data, isLoading)
export const storeZhPush = (data?: Params, isLoading?: boolean) =>
  get<FairNotice[]>('/api/store/product/zh_tanchuang2', data, isLoading)
