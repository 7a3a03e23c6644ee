import { ref } from 'vue'
import { newAdposition } from '@/api/advertising'
import { ordernumber } from '@/api/orders'
import type { Ad } from '@/api/records/home'
import type { OrderCounts } from '@/api/records/user'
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
  const banner = ref<Ad[]>([])
  /** Nobody knows yet whether there are any advertisements. */
  const areComing = ref(true)
  const pulled = ref(false)

  let wanted = 0
  async function loadAds(position: number) {
    wanted = position
    const { data } = await newAdposition(position).finally(() => (areComing.value = false))
    if (wanted === position) banner.value = data
  }
  async function loadUser() {
    if (!$getStorage('token')) return
    const user = await refreshUser().catch((error: unknown) => {
      areComing.value = false
      throw error
    })
    if (user) void loadAds(user.is_msvip > 0 ? ADS.member : ADS.user)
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
      void loadAds(ADS.guest)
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
