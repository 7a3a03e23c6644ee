import { ref, shallowRef, toValue, type MaybeRefOrGetter } from 'vue'
import { ggVisit, newAdposition } from '@/api/advertising'
import type { Ad } from '@/api/records/home'
import { SHARE_URL } from '@/config/settings'
import { logDebug } from '@/platform/log'
import { resolveAddress } from '@/platform/network'
import { openBrowser, openLink } from '@/platform/pages/links'
import { open, redirect } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { $checkLogin } from '@/services/request'
import { useStore } from '@/store/app'
import { latestOnly } from './latest'
import { useLoader } from './loader'

/** What differs between the pages that show advertisements. */
export interface AdRules {
  /** The page has ads for the server's lottery. */
  lottery?: boolean
  /** The linked page takes the place of the one on top. */
  replace?: boolean
  /** While the server wants them hidden, ads don't show, and lead nowhere. */
  hideable?: boolean
  /** Only signed-in users may follow one; others are sent to sign in. */
  signedIn?: boolean
}

const BROWSER = 3
const MINI_PROGRAM = 66
const LOTTERY = 99

/** Reports the tap on an advertisement and follows its link. One without an id is only a picture. */
export function tapAd(ad: Ad, { lottery, replace, hideable, signedIn }: AdRules = {}) {
  if (!ad.gg_id || (hideable && useStore().hidesSelling) || (signedIn && !$checkLogin())) return
  void ggVisit({ gg_id: ad.gg_id })
  if (ad.type === BROWSER) openBrowser(ad.target_link)
  else if (ad.type === MINI_PROGRAM)
    vendors()
      .wechat?.openMiniProgram(ad.target_xcx_link ?? '')
      .catch(logDebug)
  else if (ad.type === LOTTERY && lottery) {
    const page = { url: resolveAddress(`${SHARE_URL}/lottery/index`), title: 'Veltora' }
    void (replace ? redirect : open)('/pages/webview/index', page)
  } else void openLink(ad.target_link, { from: 'server', replace })
}

/** The advertisements at one place of the app; those of an earlier run may stand in until they are there. */
export function useAds(position: MaybeRefOrGetter<number>, kept: Ad[] = []) {
  const ads = shallowRef(kept)
  /** Nobody knows yet whether there are any. */
  const areComing = ref(!kept.length)
  const fetch = latestOnly(newAdposition)
  const load = useLoader(async () => {
    try {
      const reply = await fetch(toValue(position))
      if (reply) ads.value = reply.data
    } finally {
      areComing.value = false
    }
  })
  return { ads, areComing, load }
}
