/*
 * Builds the web link and the in-app path of a product from one query, for the share dialog and
 * for the poster.
 */
import type { Ref } from 'vue'
import type { ProductDetail } from '@/api/records/product'
import ProductPoster from '@/components/posters/ProductPoster.vue'
import { prepareShare, share, shareLink } from '@/components/share'
import { onLoad, showOver } from '@/platform/pages/lifecycle'
import { formatPath } from '@/platform/pages/paths'
import { useStore } from '@/store/app'

/** Lets the user share the product; whoever buys it then is counted as brought by him. */
export function useSharing(id: string, product: Ref<ProductDetail | undefined>) {
  const store = useStore()
  const texts = { type: 'product', id }
  onLoad(() => prepareShare(texts))

  const query = () => ({ id, type: product.value!.product_type, product_id: id })
  // The `uid` is read at each call, so a user who signs in after the page has loaded is still
  // credited.
  const appPath = () => formatPath('pagePro/detail/index', { ...query(), spread_uid: store.userInfo.uid ?? '' })

  // Needs a loaded product; unlike `openShare`, it doesn't check for one itself.
  const openPosterShare = () => showOver(ProductPoster, { info: product.value!, route: appPath() })
  function openShare() {
    if (!product.value) return
    const link = shareLink('goodsDetails', query(), appPath())
    void share(link, texts, { poster: openPosterShare, evenWithoutTexts: true })
  }

  return { openShare, openPosterShare }
}
