import { ref, shallowRef, watch } from 'vue'
import { duigongConfig, express, orderdetail } from '@/api/orders'
import type { Order, ParcelTrack, TransferAccount } from '@/api/records/order'
import { useClosedOrder } from '@/components/order/closed'
import { togetherWith } from '@/components/order/together'
import { useCountdown } from '@/composables/countdown'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { tellChange } from '@/platform/pages/changes'
import { hasParcel } from './status'

const NOBODY = { together: [] as Order[], account: undefined as TransferAccount | undefined }

/** Which orders are paid with this one, and where a transfer for them goes: to the store, or to the platform for several. */
async function findPayment(order: Order) {
  if (order.is_del === 1 || order.paid === 1) return NOBODY
  const together = await togetherWith(order)
  const { data: account } = await duigongConfig(together.length ? {} : { mer_id: order.mer_id }, true)
  return { together, account }
}

async function findTrack(order: Order) {
  if (!hasParcel(order)) return { icon: '', events: [] }
  const shipped = { status: '卖家已发货', time: order.create_time }
  const parcel = await express(order.order_id, true)
    .then(({ data }) => data)
    .catch((): ParcelTrack | undefined => undefined)
  return { icon: parcel?.order.icon ?? '', events: [...(parcel?.express.slice(0, 1) ?? []), shipped] }
}

/** An order with all that goes with it: its payment, its parcel's way, and the time until its deadline. */
export function useOrder(order_id: string) {
  const order = useRecord(() => orderdetail(order_id))
  const payment = shallowRef(NOBODY)
  const track = ref<{ icon: string; events: ParcelTrack['express'] }>({ icon: '', events: [] })

  const closeOrder = useClosedOrder()
  const { start, stop, running } = useCountdown(async () => {
    // Other deadlines have brought the order to its next state.
    if (order.data?.paid !== 0 || order.data.is_del === 1) return order.load()
    await closeOrder()
    tellChange('orders')
  })

  const readPayment = latestOnly(findPayment)
  const readTrack = latestOnly(findTrack)
  watch(
    () => order.data,
    async (data) => {
      if (!data) return stop()
      start(data.cancel_unix * 1000)
      void readTrack(data).then((found) => found && (track.value = found))
      payment.value = (await readPayment(data)) ?? payment.value
    },
  )

  return { order, payment, track, running }
}
