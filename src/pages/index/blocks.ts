import { reactive } from 'vue'
import { newAdposition } from '@/api/advertising'
import { getCategoryList } from '@/api/categories'
import { companyCouponList } from '@/api/coupons'
import { homeinfo } from '@/api/home'
import { hotranking, searchList } from '@/api/products'
import type { Coupon } from '@/api/records/coupon'
import type { Ad, MenuEntry } from '@/api/records/home'
import type { ProductCategory, ProductRow, RankedProduct } from '@/api/records/product'
import { lineBack } from '@/platform/network'
import { isLost, withoutWord, type Reply } from '@/services/request'

const ALL = { store_category_id: 0, cate_name: '推荐' }
const BANNER = 3
const SLIDER = 4

/** What the home tab shows above its feeds. */
export function useBlocks() {
  const blocks = reactive({
    tablist: [ALL] as Pick<ProductCategory, 'store_category_id' | 'cate_name'>[],
    banner: [] as Ad[],
    /** These two have their places before they are there. */
    cateinfo: undefined as MenuEntry[] | undefined,
    rank: undefined as RankedProduct[] | undefined,
    seckill: [] as { image: string }[],
    sliderBanner: [] as Ad[],
    coupon: undefined as Coupon | undefined,
    /** Goods of the chosen category; their places are held until they come. */
    classifyGoodsList: [] as ProductRow[] | undefined,
  })

  const newest = new Map<string, unknown>()
  /** A gap in the line has cost some of them; what fails once more waits for the user. */
  let isSecond = false

  /** Takes over what a request brings, unless it has been sent again since. After a failure the block stays. */
  async function fill<Data>(name: string, request: Promise<Reply<Data>>, read: (data: Data) => Partial<typeof blocks>) {
    newest.set(name, request)
    try {
      const { data } = await request
      if (newest.get(name) === request) Object.assign(blocks, read(data))
    } catch (error) {
      if (isLost(error) && !isSecond) {
        isSecond = true
        void lineBack().then(loadBlocks)
      }
      throw error
    }
  }

  function loadBlocks() {
    void fill('categories', getCategoryList(), ({ list }) => ({
      tablist: [ALL, ...list.map(({ store_category_id, cate_name }) => ({ store_category_id, cate_name }))],
    }))
    void fill('banner', newAdposition(BANNER), (banner) => ({ banner }))
    void fill('menu', homeinfo(), ({ cateinfo, seckill }) => ({
      cateinfo: cateinfo.list,
      seckill: seckill.list,
    })).finally(() => {
      blocks.cateinfo ??= []
    })
    void fill('ranking', hotranking({}), ([first]) => ({ rank: first?.list ?? [] })).finally(() => {
      blocks.rank ??= []
    })
    void fill('slider', newAdposition(SLIDER), (sliderBanner) => ({ sliderBanner }))
    // Some servers give no coupons to guests, who came for the rest of the tab.
    const coupons = withoutWord(() => companyCouponList({ page: 1, limit: 1 }))
    void fill('coupon', coupons, ({ list: [coupon] }) => (coupon ? { coupon } : {}))
  }

  return {
    blocks,
    loadBlocks,
    loadCategoryGoods(cate_pid: number) {
      blocks.classifyGoodsList = undefined
      const goods = searchList({ page: 1, limit: 6, keyword: '', cate_pid })
      void fill('goods', goods, ({ list }) => ({ classifyGoodsList: list })).finally(() => {
        if (newest.get('goods') === goods) blocks.classifyGoodsList ??= []
      })
    },
  }
}

export type Blocks = ReturnType<typeof useBlocks>['blocks']
