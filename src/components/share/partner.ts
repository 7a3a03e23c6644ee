import { posterQrcode2 } from '@/api/posters'
import { whileBusy } from '@/platform/messages'
import { isOnTop, showOver, usePage } from '@/platform/pages/lifecycle'
import type { QueryInput } from '@/platform/pages/paths'
import { tellFailure } from '@/services/request'
import { useStore } from '@/store/app'
import InvitationPoster from '../posters/InvitationPoster.vue'
import { share, shareLink } from './index'

/** What partners share: the memberships, by whose sale they earn, or the invitation to become a partner too. */
export const PARTNER_SHARES = {
  storeVIPInfo: { path: '/pageMine/storeVIPInfo/index', texts: 'hehuo' },
  partner: { path: '/pageMine/brokerage/brokerageApplyForm/index', texts: 'hehuo2' },
}
type PartnerShare = keyof typeof PARTNER_SHARES

export function usePartnerShare() {
  const page = usePage()
  const store = useStore()

  const linkTo = (kind: PartnerShare, query: QueryInput) => shareLink(kind, query, PARTNER_SHARES[kind].path)
  /** The link that a code holds names the sharer itself. */
  const codeLink = (kind: PartnerShare) => {
    const { uid = '' } = store.userInfo
    return linkTo(kind, { uid, spread_uid: uid })
  }

  async function showPoster(kind: PartnerShare) {
    try {
      const { data } = await whileBusy('', () => posterQrcode2({ redirect_url: codeLink(kind) }))
      if (isOnTop(page)) showOver(InvitationPoster, { qrcodeImage: data.image })
    } catch (error) {
      tellFailure(error)
    }
  }

  return {
    codeLink,
    /** The sheet adds who shares it. */
    openShare(kind: PartnerShare, query: QueryInput = {}) {
      const sharer = kind === 'storeVIPInfo' ? { spread_uid: store.userInfo.uid } : {}
      const poster = () => void showPoster(kind)
      return share(
        linkTo(kind, { ...query, ...sharer }),
        { type: PARTNER_SHARES[kind].texts },
        { poster, isQRCode: true },
      )
    },
  }
}
