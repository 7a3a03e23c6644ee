/*
 * Fetches the policy for direct uploads and posts videos, with both replies unread.
 */
import { get, post } from '@/services/request'
import type { UploadPolicy } from './records/upload'

export const aliyunUploadFileKey = () => get<UploadPolicy>('/api/temp_key')
export const uploadVideo = (data: Record<string, string>) => post('/api/upload/video', data)
