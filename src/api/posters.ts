import { get, type Id, postToRead } from '@/services/request'
import { readPosters } from './readers/commission'
import { taking } from './readers/fill'
import type { InvitationPosters } from './records/commission'
import type { ShareConfig } from './records/content'

export const shareConfig = (data: { type: string; id?: Id }, isLoading?: boolean) =>
  get<ShareConfig>('/api/common/share_config', data, isLoading)
export const salesPoster = (data: { type: 'h5' }, isLoading?: boolean) =>
  get<InvitationPosters>('/api/user/v2/spread_image', data, isLoading).then(taking(readPosters))
export const posterQrcode = (data: { redirect_url: string }, isLoading?: boolean) =>
  get<{ image: string }>('/api/store/merchant/qrcode2', data, isLoading)
export const posterQrcode2 = (data: { redirect_url: string }, isLoading?: boolean) =>
  get<{ image: string }>('/api/store/merchant/qrcode3', data, isLoading)
export const createBase64Image = (data: { image: string }, isLoading?: boolean) =>
  postToRead<{ image: string }>('/api/common/base64', data, isLoading)
