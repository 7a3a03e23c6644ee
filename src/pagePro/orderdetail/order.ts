import { ref, watch } from 'vue'
import { duigongConfig, express, orderdetail } from '@/api/orders'
import type { Order, ParcelTrack, TransferAccount } from '@/api/records/order'
import { useClosedOrder } from '@/components/order/closed'
import { isTransferred, isUnpaid, stageOf } from '@/components/order/stage'
import { togetherWith } from '@/components/order/together'
import { ASKING, useCountdown } from '@/composables/countdown'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { tellChange } from '@/platform/pages/changes'
import { known } from '@/services/request'
import { hasParcel } from './status'

/** Which orders are paid with this one, and where a transfer for them goes: to the store, or to the platform for several. */
async function findPayment(order: Order): Promise<{ together: Order[]; account?: TransferAccount }> {
  if (!isUnpaid(order) && !isTransferred(order)) return { together: [] }
  const together = await togetherWith(order)
  const { data: account } = await duigongConfig(together.length ? {} : { mer_id: order.mer_id })
  return { together, account }
}

async function findTrack(order: Order) {
  if (!hasParcel(order)) return { icon: '', events: [] }
  const shipped = { status: '卖家已发货', time: order.create_time }
  const parcel = await express(order.order_id)
    .then(({ data }) => data)
    .catch((): ParcelTrack | undefined => undefined)
  return { icon: parcel?.order.icon ?? '', events: [...(parcel?.express.slice(0, 1) ?? []), shipped] }
}

/** An order with all that goes with it: its payment, its parcel's way, and the time until its deadline. */
export function useOrder(order_id: string) {
  const order = useRecord(() => orderdetail(order_id))
  const payment = useRecord(async () => known(await findPayment(order.data!)))
  const track = ref<{ icon: string; events: ParcelTrack['express'] }>({ icon: '', events: [] })

  const closeOrder = useClosedOrder()
  /** The time to pay has run out. Other deadlines bring the order to its next state. */
  let isLate = false
  const { start, stop, running } = useCountdown(() => {
    isLate = !!order.data && isUnpaid(order.data)
    return order.load()
  }, ASKING)
  async function tellClosed() {
    isLate = false
    await closeOrder()
    tellChange('orders')
  }

  const readTrack = latestOnly(findTrack)
  watch(
    () => order.data,
    (data) => {
      if (!data) return stop()
      if (isLate && stageOf(data) === 'cancelled') void tellClosed()
      start(data.cancel_unix * 1000)
      void readTrack(data).then((found) => found && (track.value = found))
      void payment.load()
    },
  )

  return { order, payment, track, running }
}
