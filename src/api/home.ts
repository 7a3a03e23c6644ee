import { get } from '@/services/request'
import { taking, takingRows } from './readers/fill'
import { readBlocks, readHomeActivity } from './readers/home'
import type { Activity, HomeBlocks } from './records/home'

export const homeinfo = () => get<HomeBlocks>('/api/common/homeinfo').then(taking(readBlocks))
export const userMessages = () =>
  get<Activity[]>('/api/store/product/category/messages').then(takingRows(readHomeActivity))
export const companyMessages = () => get('/api/store/product/category/messages2')
