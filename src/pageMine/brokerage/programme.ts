import { computed, watch } from 'vue'
import { speProduct } from '@/api/articles'
import { readPartnerOffer } from '@/api/readers/commission'
import { taking } from '@/api/readers/fill'
import type { PartnerOffer } from '@/api/records/partner'
import { useRecord } from '@/composables/record'
import { onChange } from '@/platform/pages/changes'
import { onLoad } from '@/platform/pages/lifecycle'
import { useStore } from '@/store/app'
import { refreshUser } from '@/store/session'
import { usePartnerRanking } from './ranking'

const OFFER = 1058

/** What the page of the partners' programme shows, and whether the user takes part in it. */
export function useProgramme() {
  const store = useStore()
  const info = useRecord(() => speProduct<PartnerOffer>(OFFER).then(taking(readPartnerOffer)))
  const ranking = usePartnerRanking()
  function init() {
    if (store.vuex_token) void refreshUser()
    void info.load()
    void ranking.list.refresh()
  }
  onLoad(init)
  onChange(['session', 'withdrawals'], init)
  const isPartner = computed(() => store.userInfo.is_msvip_spread === 1)
  // Who has just become one is in the ranking, too.
  watch(isPartner, () => void ranking.list.refresh())
  return { isPartner, info, ranking }
}
