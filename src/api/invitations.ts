/*
 * Lists fair invitations and participants, sends invitations and answers them. Every request here
 * is a GET, including those that change something, so repeating a call can repeat its effect.
 * Lists are read row by row.
 */
import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { takingList } from './readers/fill'
import { readInvitation, readParticipant } from './readers/passes'
import type { FairInvitation, Participant, ParticipantFilter } from './records/pass'

/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data: { yq_id: Id; status: number }) => get('/api/store/product/jieshou_yq', data)
/** A GET that sends an invitation to an exhibitor. */
export const CZSYQ = (data: { uid: Id; czs_id: Id }, exhibitionId: Id) =>
  get(path`/api/store/product/czs_yq/${exhibitionId}`, data)
export const CZSMyYQ = (data: Paging & { keyword: string }) =>
  get<Listed<FairInvitation>>('/api/store/product/my_yq', data).then(takingList(readInvitation))
/**
 * Reads its rows with readInvitation, just as CZSMyYQ does, and adds czs_type to the filter.
 */
export const exhibitorList2 = (data: Paging & { keyword: string; czs_type: number }) =>
  get<Listed<FairInvitation>>('/api/store/product/czs_lst2', data).then(takingList(readInvitation))
/**
 * Rows are Participant, not FairInvitation, so a list built on exhibitorList2 needs other fields
 * here.
 */
export const exhibitorList3 = (data: Paging & ParticipantFilter) =>
  get<Listed<Participant>>('/api/store/product/czs_lst3', data).then(takingList(readParticipant))
