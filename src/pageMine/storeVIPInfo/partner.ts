import { computed } from 'vue'
import { usePartnerShare } from '@/components/share/partner'
import { useStore } from '@/store/app'

/** Partners of a city earn by each membership that is sold through their links. */
export function usePartner() {
  const store = useStore()
  const { openShare } = usePartnerShare()
  return {
    isPartner: computed(() => store.userInfo.is_msvip_spread === 1 && store.globalConfig.is_show_hehuo === '1'),
    openQRCodeShare: () => openShare('storeVIPInfo'),
  }
}
