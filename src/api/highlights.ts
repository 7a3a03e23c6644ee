import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readAlbum, readAlbumPage, readOwnHighlight } from './readers/magazines'
import type { Album, AlbumPage, OwnHighlight } from './records/highlight'

export const titbitsList = (data: Paging & { year: string }, isLoading?: boolean) =>
  get<Listed<Album>>('/api/store/product/huaxv_lst', data, isLoading).then(takingList(readAlbum))
export const titbitsInfoList = (data: Paging & { type: number; type2: Id }, exhibitionId: Id, isLoading?: boolean) =>
  get<AlbumPage>(path`/api/store/product/zh_huaxv2/${exhibitionId}`, data, isLoading).then(taking(readAlbumPage))
export const titbitsAddCount = (data: { type: 'star_count' | 'download_count' }, huaxvId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/huaxv_add_count/${huaxvId}`, data, isLoading)
export const titbitsUploadList = (data: Paging, isLoading?: boolean) =>
  get<Listed<OwnHighlight>>('/api/store/product/huaxv_upload_lst', data, isLoading).then(takingList(readOwnHighlight))
