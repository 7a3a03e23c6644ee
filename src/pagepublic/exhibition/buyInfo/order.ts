import { ref } from 'vue'
import { ordercheck, ordercreate } from '@/api/orders'
import type { BoothDetail } from '@/api/records/exhibition'
import type { FormQuestion } from '@/api/records/form'
import { followOrder } from '@/components/fair/order'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import { useTimer } from '@/composables/timer'
import { showLoading } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { isRefusal } from '@/services/request'
import { backToPlan } from '../taken'

/** Says which lot of open ground is bought, under the organiser's number. */
export function markOf({ mer_id, sale_zuhe }: Pick<BoothDetail, 'mer_id' | 'sale_zuhe'>, place: number) {
  const lot = sale_zuhe?.[place]
  return lot ? { [mer_id]: lot.value } : {}
}

/** As long as the server's reason shows, in ms. */
const MESSAGE = 1500

/** Has the order of a booth priced, and makes it. */
export function useBoothOrder(id: string, cart_id: string, isStillFree: () => Promise<boolean>) {
  const { leave } = useLeaving()
  const message = useTimer()
  const price = ref('')
  const failed = ref(false)
  let key = ''

  async function check() {
    failed.value = false
    showLoading('加载中')
    try {
      const reply = await ordercheck({ cart_id: [cart_id] })
      if (!reply) return
      key = reply.data.key
      price.value = reply.data.order_price
    } catch (error) {
      // Such a booth can't be had any more; another may be.
      if (isRefusal(error)) {
        message.start(() => leave(() => backToPlan(id)), MESSAGE)
      } else failed.value = true
    }
  }

  const { busy, submit } = useSubmit(async (mark: Record<string, string>, extend: FormQuestion[]) => {
    showLoading('提交中...')
    if (!(await isStillFree())) return
    showLoading('提交中...')
    const order = { mark, order_type: '0', pay_type: 'weixin', key, extend, cart_id: [cart_id] }
    const reply = await ordercreate(order)
    if (!reply) return
    tellChange('orders')
    await leave(() => followOrder(reply))
  }, 1000)

  return { price, failed, check, busy, submit }
}
