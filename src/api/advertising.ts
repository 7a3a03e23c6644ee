/*
 * Requests for ads by position and for counting taps; only the ads themselves go through a reader,
 * row by row, as their reply is a bare array.
 */
import { get, type Id, type Paging, path } from '@/services/request'
import { readAd } from './readers/advertising'
import { takingRows } from './readers/fill'
import type { Ad } from './records/home'

export const newAdposition = (position: Id, data?: Paging) =>
  get<Ad[]>(path`/api/article/gg/${position}`, data).then(takingRows(readAd))
export const adposition = () => get('/api/common/adposition')
/** A GET that counts one tap on an ad. */
export const ggVisit = (data: { gg_id: Id }) => get('/api/article/gg_visit', data)
