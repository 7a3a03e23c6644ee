import { get, type Params } from '@/services/request'
import type { Activity, HomeBlocks } from './records/home'

export const homeinfo = (data?: Params) => get<HomeBlocks>('/api/common/homeinfo', data)
export const userMessages = (data?: Params) => get<Activity[]>('/api/store/product/category/messages', data)
export const companyMessages = (data?: Params) => get('/api/store/product/category/messages2', data)
