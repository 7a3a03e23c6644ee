import { get } from '@/services/request'
import type { Activity, HomeBlocks } from './records/home'

export const homeinfo = () => get<HomeBlocks>('/api/common/homeinfo')
export const userMessages = () => get<Activity[]>('/api/store/product/category/messages')
export const companyMessages = () => get('/api/store/product/category/messages2')
