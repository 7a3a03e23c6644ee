/*
 * Builds the product feeds of the home tab. Each feed pages through its own request, and each
 * page's advertisements and ranking are fetched beside it and filed under the page's first
 * product. The rows are computed from both, so inserts appear when they arrive without the
 * products waiting for them. useFeeds holds the chosen feed and category and turns them into the
 * filter for a reload.
 */
import { computed, reactive, shallowReactive, toRaw } from 'vue'
import { newAdposition } from '@/api/advertising'
import { hotranking, hotregio, msvip, recommendIsGoods } from '@/api/products'
import type { Ad } from '@/api/records/home'
import type { ProductRow, RankedProduct } from '@/api/records/product'
import type { FeedEntry, FeedStatus } from '@/components/productList/card'
import { locateCity } from '@/composables/city'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'
import type { Paging } from '@/services/request'
import { useStore } from '@/store/app'

/**
 * The order counts: a feed is addressed by its place here, and SAME_CITY is the place of 同城购.
 */
export const productTab = [
  { title: '甄选好物', subTitle: '多维度配比', fetch: recommendIsGoods, status: '' },
  { title: '同城购', subTitle: '极速送达', fetch: hotregio, status: '' },
  { title: '会员专享', subTitle: '击穿底价', fetch: msvip, status: 'msvip' },
] satisfies { status: FeedStatus; [field: string]: unknown }[]

interface Filter {
  cate_pid: number | ''
  region?: string
}

const LIMIT = 8
const IN_FEED = 5
const INSERTED = 3

/** What goes with the products of one page: advertisements before them, a ranking after them. */
interface Inserts {
  ads?: { banner: Ad[] }
  ranking?: { group: RankedProduct[] }
}

/** Puts the pages' products and what goes with them into one row. */
function mixFeed(products: ProductRow[], insertsOf: (first: ProductRow) => Inserts | undefined): FeedEntry[] {
  const entries: FeedEntry[] = []
  // Steps from page to page: 20 products are cut at 0, 8 and 16, and the products at these places
  // are the keys for the inserts.
  for (let from = 0; from < products.length; from += LIMIT) {
    const { ads, ranking } = insertsOf(products[from]!) ?? {}
    entries.push(...(ads ? [ads] : []), ...products.slice(from, from + LIMIT), ...(ranking ? [ranking] : []))
  }
  return entries
}

function useFeed(fetch: typeof recommendIsGoods) {
  /** By the first product of their page, so that those of a dropped answer are never seen. */
  const inserts = new WeakMap<ProductRow, Inserts>()
  let adsLeft = true

  async function fetchInserts(page: number, found: Inserts) {
    const range = { limit: INSERTED, page }
    // The new reply has not been handed to the list yet, so rows can still begin with the
    // advertisements of the former run. They fill the place until the new ones come.
    const [former] = rows.value
    const held = page === 1 && former && 'banner' in former ? former.banner : []
    // Their place is kept, so that the products don't jump.
    if (page === 1 || adsLeft) found.ads = reactive({ banner: held })
    const ads = await newAdposition(IN_FEED, range).catch(() => undefined)
    const banner = ads?.data ?? []
    // Fewer than three mean that the advertisements have run out, so later pages hold no place for
    // them. A failed request counts as none.
    adsLeft = banner.length === INSERTED
    found.ads = banner.length ? Object.assign(found.ads ?? {}, { banner }) : undefined
    const ranking = await hotranking(range).catch(() => undefined)
    const group = ranking?.data[0]?.list ?? []
    if (group.length) found.ranking = { group }
  }

  const list = usePagedList(
    async (params: Filter & Paging) => {
      const reply = await fetch(params)
      const rows = reply.data.list
      // A short page gets inserts only if it is the first: 5 products on page 1 do, 5 on page 3
      // don't. An empty page has no product to file them under.
      if (rows.length === LIMIT || (rows.length && params.page === 1)) {
        const found = shallowReactive<Inserts>({})
        inserts.set(rows[0]!, found)
        // Not awaited, so the products show at once. Both requests inside catch their own
        // failures.
        void fetchInserts(params.page, found)
      }
      return reply
    },
    { limit: LIMIT, busy: 'loading-text' },
  )

  // The list hands out reactive proxies, while the inserts are filed under the raw rows. Without
  // toRaw no key would match.
  const rows = computed(() => mixFeed(list.state.data, (first) => inserts.get(toRaw(first))))

  /** Shows entries of the last run until there are others. */
  function standIn(entries: FeedEntry[]) {
    const products = entries.filter((entry) => 'product_id' in entry).slice(0, LIMIT)
    const ads = entries.find((entry) => 'banner' in entry)
    const ranking = entries.find((entry) => 'group' in entry)
    // Files the kept inserts under the first product, as a fetched page does, so that mixFeed puts
    // them back in their places.
    if (products[0]) inserts.set(products[0], { ads, ranking })
    list.standIn(products)
  }

  return { list, rows, standIn }
}

export type Feed = ReturnType<typeof useFeed>

const SAME_CITY = 1

/** The home tab's feeds, of which one shows at a time. */
export function useFeeds() {
  const store = useStore()
  const feeds = productTab.map(({ fetch }) => useFeed(fetch))
  const chosenFeed = kept('feed', 0)
  let category = 0

  // 未定位 marks a place not known yet and must not be sent as the name of a city.
  const region = () => (store.location.name === '未定位' ? '' : (store.location.name ?? ''))
  const filter = (): Filter => ({
    cate_pid: category || '',
    region: chosenFeed.value === SAME_CITY ? region() : undefined,
  })
  const reloadFeed = () => feeds[chosenFeed.value]!.list.refresh(filter())

  return {
    feeds,
    chosenFeed,
    reloadFeed,
    async chooseFeed(place: number, byTap: boolean) {
      chosenFeed.value = place
      // Only a tap asks for the position, and only while no city is known.
      if (place === SAME_CITY && byTap && !region()) await locateCity()
      // Locating can take a while. If the user has moved to another feed by then, this one is not
      // loaded.
      if (chosenFeed.value === place) await feeds[place]!.list.show(filter())
    },
    chooseCategory(id: number) {
      category = id
      return reloadFeed()
    },
  }
}
