import { useRecord } from '@/composables/record'
import { usePage } from '@/platform/pages/lifecycle'
import { known, type Reply } from '@/utils/request'

/** The opener speaks as soon as the page stands. */
const PATIENCE = 100

/**
 * What the page's opener hands over under this name. Nobody does for a page that was opened by its address: that one
 * fetches it, and without a way to do so there is nothing to show.
 */
export function useHandOver<Data>(name: string, fetch?: () => Promise<Reply<Data>>) {
  const { channel } = usePage()
  const handed = new Promise<Data | undefined>((resolve) => {
    channel.once<Data>(name, resolve)
    setTimeout(() => resolve(undefined), PATIENCE)
  })
  return useRecord<Data>(async () => {
    const data = await handed
    if (data !== undefined || !fetch) return known(data as Data)
    return fetch()
  })
}
