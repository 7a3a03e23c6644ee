import { ref } from 'vue'
import { useLeaving } from '@/composables/leaving'
import { useTimer } from '@/composables/timer'
import { showDialog, showLoading } from '@/platform/messages'
import { Failure } from '@/utils/request'
import { fetchSale, FLASH_SALE, GROUP_BUY, type Sale } from './sale'

/** How long the user may read why there is no such offer, in ms. */
const READING = 1500

/** The product that the page shows. Without its offer, the page ends by itself. */
export function useProduct(id: string, type: string) {
  const { leave } = useLeaving()
  const { start: later } = useTimer()
  /** It is sold by a flash sale or a group buy, and in no other way. */
  const isOffer = [FLASH_SALE, GROUP_BUY].includes(Number(type))

  const sale = ref<Sale>()
  const isOver = ref(false)
  /** The server could not be reached. */
  const failed = ref(false)
  let newest = 0

  async function end() {
    isOver.value = true
    await showDialog({ title: '提示', content: '活动已结束', showCancel: false })
    leave()
  }

  /** Shows the product as it is now; false when it is being fetched again already. */
  async function fetchProduct() {
    const request = ++newest
    failed.value = false
    showLoading('加载中...', false)
    try {
      const fetched = await fetchSale(id, type)
      if (request !== newest) return false
      sale.value = fetched
    } catch (error) {
      if (request !== newest) throw error
      if (isOffer) later(() => leave(), READING)
      else failed.value = !sale.value && error instanceof Failure && error.status === undefined
      throw error
    }
    if (isOffer && sale.value.end && sale.value.end <= Date.now()) leave(end)
    return true
  }

  return { isOffer, sale, isOver, failed, end, fetchProduct }
}
