import { computed } from 'vue'
import { posterQrcode2 } from '@/api/user'
import InvitationPoster from '@/components/posters/InvitationPoster.vue'
import { share, shareLink } from '@/components/share'
import { hideLoading, showLoading } from '@/platform/messages'
import { isOnTop, showOver, usePage } from '@/platform/pages/lifecycle'
import { useStore } from '@/store/indexNew'
import { tellFailure } from '@/utils/request'

/** Partners of a city earn by each membership that is sold through their links. */
export function usePartner() {
  const page = usePage()
  const store = useStore()

  const linkOf = (query: { uid?: number }) =>
    shareLink('storeVIPInfo', { ...query, spread_uid: store.userInfo.uid }, '/pageMine/storeVIPInfo/index')

  async function poster() {
    showLoading('')
    try {
      const { data } = await posterQrcode2({ redirect_url: linkOf({ uid: store.userInfo.uid }) })
      if (isOnTop(page)) showOver(InvitationPoster, { qrcodeImage: data.image })
    } catch (error) {
      hideLoading()
      tellFailure(error)
    }
  }

  return {
    isPartner: computed(() => store.userInfo.is_msvip_spread === 1 && store.globalConfig.is_show_hehuo === '1'),
    // The sheet adds who shares it.
    openQRCodeShare: () => share(linkOf({}), { type: 'hehuo' }, { poster, isQRCode: true }),
  }
}
