import { computed, shallowRef } from 'vue'
import { msvipSpreadRank } from '@/api/commission'
import type { RankedPartner } from '@/api/records/partner'
import { usePagedList } from '@/composables/pagedList'
import { useStore } from '@/store/app'
import { maskMiddle } from '@/utils/texts'

/** The partners who have sold most, and the user's own row. */
export function usePartnerRanking() {
  const store = useStore()
  const my = shallowRef<RankedPartner>()
  const list = usePagedList(async (paging) => {
    const reply = await msvipSpreadRank({ ...paging, uid: store.userInfo.uid ?? '' })
    my.value = reply.data?.my?.account ? reply.data.my : undefined
    return reply
  })
  return { list, my, first: computed(() => list.state.data[0]) }
}
export type PartnerRanking = ReturnType<typeof usePartnerRanking>

/** Other people's numbers show less than the user's own does elsewhere. */
export const maskAccount = (account: string) => account.replace(/\d{11}/, (phone) => maskMiddle(phone, 3, 3))
