import { ref } from 'vue'
import { addVisit, cartcount } from '@/api/mall'
import type { Address } from '@/api/records/address'
import { user } from '@/api/user'
import { onShow } from '@/platform/pages/lifecycle'
import { $getStorage } from '@/utils/storage'

/** What the page tells a signed-in user about himself. */
export function useVisitor(id: string) {
  const cartnum = ref(0)
  const default_address = ref<Address>()

  async function getcart() {
    const { data } = await cartcount(true)
    cartnum.value = data[0]?.count ?? 0
  }
  async function getuser() {
    const { data } = await user(true)
    default_address.value = data.default_address
  }

  onShow(() => {
    if (!$getStorage('token')) return
    void getcart()
    void getuser()
    void addVisit({ page: `pagePro/detail/index?id=${id}` }, true)
  })

  return { cartnum, default_address, getcart }
}
