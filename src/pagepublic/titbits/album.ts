/*
 * Writes file sizes in megabytes of 1024 * 1024 bytes, and shares albums by id.
 */
import { share, shareLink } from '@/components/share'

/** "2.50M" */
export const megabytes = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(2)}M`

export const shareAlbum = (id: number | string) => share(shareLink('titbitListInfo', { id }), { type: 'huaxu', id })
