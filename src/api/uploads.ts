import { get, type Params, post } from '@/services/request'
import type { UploadPolicy } from './records/upload'

export const aliyunUploadFileKey = (data?: Params, isLoading?: boolean) =>
  get<UploadPolicy>('/api/temp_key', data, isLoading)
export const uploadVideo = (data?: Params, isLoading?: boolean) => post('/api/upload/video', data, isLoading)
