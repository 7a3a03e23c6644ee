import { computed, ref } from 'vue'
import { FLASH_SALE, GROUP_BUY } from '@/components/variants/goods'
import { onReturn } from '@/composables/absence'
import { useLeaving } from '@/composables/leaving'
import { useRecord } from '@/composables/record'
import { useTimer } from '@/composables/timer'
import { now } from '@/platform/clock'
import { showDialog } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { Failure } from '@/services/request'
import { fetchSale } from './sale'

/** How long the user may read why there is no such offer, in ms. */
const READING = 1500
/** The server's clock is known to a second. */
const EXACT = 1000

/** The product that the page shows. Without its offer, the page ends by itself. */
export function useProduct(id: string, type: string) {
  const { leave } = useLeaving()
  const { start: later } = useTimer()
  const record = useRecord(() => fetchSale(id, type))
  const sale = computed(() => record.data)
  const isOver = ref(false)

  const time = ref(now())
  /** When the offer begins, while that is still to come. */
  const opens = computed(() => {
    const { start = 0 } = sale.value ?? {}
    return start > time.value ? start : undefined
  })

  /** It is sold by a flash sale or a group buy, and in no other way. */
  const isOffer = computed(() => [FLASH_SALE, GROUP_BUY].includes(sale.value?.kind ?? Number(type)))

  async function end() {
    if (isOver.value) return
    isOver.value = true
    tellChange('gone')
    await showDialog({ title: '提示', content: '活动已结束', showCancel: false })
    leave()
  }

  async function read() {
    try {
      await record.load()
      time.value = now()
    } catch (error) {
      // Who could not reach the server may try again.
      if (isOffer.value && error instanceof Failure && error.status) later(() => leave(), READING)
      throw error
    }
  }
  async function load() {
    await read()
    const until = sale.value?.end
    if (isOffer.value && until && until <= now()) leave(end)
  }
  /** Its time is up. The server may have given it more, as a flash sale that goes on in the next round. */
  async function askEnd() {
    await read()
    const until = sale.value?.end
    if (!until || until + EXACT <= now()) leave(end)
  }

  // Where the offer has ended meanwhile, the page's countdown asks.
  onReturn(() => !(sale.value?.end && sale.value.end <= now()) && load())

  return { record, sale, isOffer, isOver, opens, askEnd, load }
}
