import { ref } from 'vue'
import { ordernumber } from '@/api/orders'
import type { OrderCounts } from '@/api/records/user'
import { useAds } from '@/composables/ads'
import { useTimer } from '@/composables/timer'
import { onShow } from '@/platform/pages/lifecycle'
import { tellFailure } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { refreshUser } from '@/store/session'

/** Advertisements for guests, users and store members. */
const ADS = { guest: 30, user: 31, member: 32 }
const GUEST_PULL = 1000

/** What the tab shows of the user, fetched anew each time that it shows or is pulled down. */
export function useAccount() {
  const store = useStore()
  /** Whether somebody was signed in when the page last looked. */
  const token = ref(false)
  const order = ref<Partial<OrderCounts>>({})
  function adPosition() {
    if (!token.value) return ADS.guest
    return Number(store.userInfo.is_msvip) > 0 ? ADS.member : ADS.user
  }
  const { ads: banner, areComing, load: loadAds } = useAds(adPosition)
  const pulled = ref(false)

  async function loadUser() {
    if (!$getStorage('token')) return
    await refreshUser().finally(() => void loadAds())
  }
  async function loadOrderCounts() {
    order.value = (await ordernumber()).data
  }

  onShow(() => {
    token.value = Boolean($getStorage('token'))
    if (token.value) {
      void loadOrderCounts()
      void loadUser()
    } else {
      order.value = {}
      void loadAds()
    }
    void store.cartnumber()
  })

  const { start } = useTimer()
  const release = () => {
    pulled.value = false
  }
  function refresh() {
    token.value = Boolean($getStorage('token'))
    if (!token.value) return start(release, GUEST_PULL)
    void loadOrderCounts()
    void loadUser().catch(tellFailure).finally(release)
  }

  return { token, order, banner, areComing, pulled, loadUser, refresh }
}
