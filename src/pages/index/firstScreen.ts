import type { FeedEntry } from '@/components/productList/card'
import { useTimer } from '@/composables/timer'
import { onHide, onUnload } from '@/platform/pages/lifecycle'
import { $getStorage, $setStorage } from '@/services/storage'
import type { Blocks } from './blocks'
import type { Feed } from './feeds'

const KEY = 'pageIndex'
const CACHED = ['tablist', 'banner', 'cateinfo', 'rank', 'seckill', 'sliderBanner'] as const
/** More of a feed than the first screens show would only slow the next start. */
const ENTRIES = 10

const PAUSE = 500

type Cache = Partial<Pick<Blocks, (typeof CACHED)[number]>> & { dataList?: { data: FeedEntry[] }[] }

/** Shows what the page showed last until the answers are there, and keeps it for the next start. */
export function useFirstScreen(blocks: Blocks, feeds: Feed[]) {
  const cache: Cache = $getStorage<Cache>(KEY) || {}
  for (const name of CACHED) if (cache[name]) Object.assign(blocks, { [name]: cache[name] })
  feeds.forEach(({ standIn }, place) => standIn(cache.dataList?.[place]?.data ?? []))

  function save() {
    const shown = Object.fromEntries(CACHED.map((name) => [name, blocks[name]]))
    $setStorage(KEY, { ...shown, dataList: feeds.map(({ rows }) => ({ data: rows.value.slice(0, ENTRIES) })) })
  }
  const later = useTimer()
  // A page that comes over this one comes first; an app that leaves the front may never get to it.
  onHide(() => (document.hidden ? save() : later.start(save, PAUSE)))
  onUnload(save)
}
