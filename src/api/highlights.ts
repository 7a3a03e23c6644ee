/*
 * Lists fair albums and the user's own uploads, opens the album page of one fair, and counts stars
 * and downloads. Lists are read row by row, whereas an album page is read as one record.
 */
import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readAlbum, readAlbumPage, readOwnHighlight } from './readers/magazines'
import type { Album, AlbumPage, OwnHighlight } from './records/highlight'

export const titbitsList = (data: Paging & { year: string }) =>
  get<Listed<Album>>('/api/store/product/huaxv_lst', data).then(takingList(readAlbum))
/**
 * The data comes first and the fair id second, the reverse of titbitsAddCount's kind of id-last
 * call only in meaning: here the id is a fair's, there an album entry's.
 */
export const titbitsInfoList = (data: Paging & { type: number; type2: Id }, exhibitionId: Id) =>
  get<AlbumPage>(path`/api/store/product/zh_huaxv2/${exhibitionId}`, data).then(taking(readAlbumPage))
export const titbitsAddCount = (data: { type: 'star_count' | 'download_count' }, huaxvId: Id) =>
  get(path`/api/store/product/huaxv_add_count/${huaxvId}`, data)
export const titbitsUploadList = (data: Paging) =>
  get<Listed<OwnHighlight>>('/api/store/product/huaxv_upload_lst', data).then(takingList(readOwnHighlight))
