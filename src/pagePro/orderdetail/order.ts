import { ref, shallowRef } from 'vue'
import { duigongConfig, express, orderdetail } from '@/api/mall'
import type { Order, ParcelTrack, TransferAccount } from '@/api/records/order'
import { useClosedOrder } from '@/components/order/closed'
import { useCountdown } from '@/composables/countdown'
import { events } from '@/platform/bus'
import { showLoading } from '@/platform/messages'
import { hasParcel } from './status'

/** An order, its parcel's way, and the time until its deadline. */
export function useOrder(order_id: string) {
  const info = shallowRef<Order>()
  const failed = ref(false)
  const companyBankConfig = shallowRef<TransferAccount>()
  const expressIcon = ref('')
  const options = shallowRef<ParcelTrack['express']>([])
  let newest = 0

  const closeOrder = useClosedOrder()
  const { start, running } = useCountdown(async () => {
    // Other deadlines have brought the order to its next state.
    if (info.value?.paid !== 0 || info.value.is_del === 1) return getorderdetail(true)
    await closeOrder()
    events.emit('uploadList')
  })

  /** `quiet` leaves a message on the screen alone. */
  async function getorderdetail(quiet = false) {
    const request = ++newest
    const isLatest = () => request === newest
    if (!quiet) showLoading()
    failed.value = false
    try {
      const { data: order } = await orderdetail(order_id)
      if (!isLatest()) return
      info.value = order
      start(order.cancel_unix * 1000)
      void duigongConfig({ mer_id: order.mer_id }, true).then(({ data }) => {
        if (isLatest()) companyBankConfig.value = data
      })
      options.value = hasParcel(order) ? [{ status: '卖家已发货', time: order.create_time }] : []
      if (!hasParcel(order)) return
      const { data: parcel } = await express(order_id, true)
      if (!isLatest()) return
      expressIcon.value = parcel.order.icon
      options.value = [...parcel.express.slice(0, 1), ...options.value]
    } catch (error) {
      failed.value = isLatest() && !info.value
      throw error
    }
  }

  return { info, failed, companyBankConfig, expressIcon, options, running, getorderdetail }
}
