import { share, shareLink } from '@/components/share'
import { formatPath } from '@/platform/pages/paths'

/** "2.50M" */
export const megabytes = (bytes: number) => `${(bytes / 1024 / 1024).toFixed(2)}M`

export function shareAlbum(id: number | string, title: string) {
  const path = formatPath('pagepublic/titbits/titbitListInfo/index', { id, title })
  return share(shareLink('titbitListInfo', { id }, path), { type: 'huaxu', id })
}
