/*
 * Fetches the cart count and the default address and reports the visit whenever the page is shown,
 * so changes made on other pages appear on return.
 */
import { ref } from 'vue'
import { addVisit, cartcount } from '@/api/mall'
import type { Address } from '@/api/records/address'
import { user } from '@/api/user'
import { onShow } from '@/platform/pages/lifecycle'
import { $getStorage } from '@/utils/storage'

/** What the page tells a signed-in user about himself. */
export function useVisitor(id: string) {
  const cartCount = ref(0)
  const default_address = ref<Address>()

  async function countCart() {
    const { data } = await cartcount(true)
    cartCount.value = data?.[0]?.count ?? 0
  }
  async function fetchAddress() {
    const { data } = await user(true)
    default_address.value = data?.default_address
  }

  onShow(() => {
    // For a guest no request goes out, and both values stay as they are.
    if (!$getStorage('token')) return
    void countCart()
    void fetchAddress()
    void addVisit({ page: `pagePro/detail/index?id=${id}` }, true)
  })

  return { cartCount, default_address, countCart }
}
