import { get, post } from '@/services/request'
import type { UploadPolicy } from './records/upload'

export const aliyunUploadFileKey = (_?: undefined, isLoading?: boolean) =>
  get<UploadPolicy>('/api/temp_key', undefined, isLoading)
export const uploadVideo = (data: Record<string, string>) => post('/api/upload/video', data)
