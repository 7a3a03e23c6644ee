import { get, type Id, known, type Listed, type Paging, path, withoutWord } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { takingList, takingRows } from './readers/fill'
import { readFairNotice, readStandInvitation } from './readers/home'
import { readInvitation, readParticipant } from './readers/passes'
import type { FairNotice, Invitation } from './records/home'
import type { FairInvitation, Participant, ParticipantFilter } from './records/pass'

/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data: { yq_id: Id; status: number }) => get('/api/store/product/jieshou_yq', data)
/** A GET that sends an invitation to an exhibitor. */
export const CZSYQ = (data: { uid: Id; czs_id: Id }, exhibitionId: Id) =>
  get(path`/api/store/product/czs_yq/${exhibitionId}`, data)
export const CZSMyYQ = (data: Paging & { keyword: string }) =>
  get<Listed<FairInvitation>>('/api/store/product/my_yq', data).then(takingList(readInvitation))
export const exhibitorList2 = (data: Paging & { keyword: string; czs_type: number }) =>
  get<Listed<FairInvitation>>('/api/store/product/czs_lst2', data).then(takingList(readInvitation))
export const exhibitorList3 = (data: Paging & ParticipantFilter) =>
  get<Listed<Participant>>('/api/store/product/czs_lst3', data).then(takingList(readParticipant))

// The app asks for both by itself.

/** Guests have none. */
export const yhbyq = async () =>
  $getStorage('token')
    ? withoutWord(() => get<Invitation[]>('/api/store/product/my_yq2')).then(takingRows(readStandInvitation))
    : known<Invitation[]>([])
export const storeZhPush = () =>
  withoutWord(() => get<FairNotice[]>('/api/store/product/zh_tanchuang2')).then(takingRows(readFairNotice))
