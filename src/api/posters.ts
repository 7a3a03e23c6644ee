/*
 * Fetches what sharing needs: settings, invitation posters, QR codes and base64 images. Settings
 * and posters pass through readers, while the other calls resolve to an object with an `image`
 * string, unread.
 */
import { get, type Id, postToRead } from '@/services/request'
import { readPosters } from './readers/commission'
import { readSharing } from './readers/content'
import { taking } from './readers/fill'
import type { InvitationPosters } from './records/commission'
import type { ShareConfig } from './records/content'

export const shareConfig = (data: { type: string; id?: Id }) =>
  get<ShareConfig>('/api/common/share_config', data).then(taking(readSharing))
export const salesPoster = (data: { type: 'h5' }) =>
  get<InvitationPosters>('/api/user/v2/spread_image', data).then(taking(readPosters))
export const posterQrcode = (data: { redirect_url: string }) =>
  get<{ image: string }>('/api/store/merchant/qrcode2', data)
/**
 * Differs from posterQrcode in the path alone, and the numbers are offset: posterQrcode calls
 * `qrcode2`, this one `qrcode3`.
 */
export const posterQrcode2 = (data: { redirect_url: string }) =>
  get<{ image: string }>('/api/store/merchant/qrcode3', data)
export const createBase64Image = (data: { image: string }) => postToRead<{ image: string }>('/api/common/base64', data)
