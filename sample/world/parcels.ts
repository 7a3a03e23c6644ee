import type { ParcelTrack } from '../../src/api/records/order'
import { carrierPicture, parcelPicture } from '../pictures'
import type { PlacedOrder } from './placing'
import { HOUR, timeText } from './time'

/** In the order of their pictures. */
export const carriers = ['飞驼速运', '蓝雁物流', '石桥快运', '橙蜂专线', '星渡货运', '象力大件']

/** What happens to a parcel, so many hours after its dispatch. */
const WAY: [hours: number, status: string][] = [
  [0, '电子面单已打印，等待快递员揽收'],
  [1, '快件已揽收，正发往转运中心'],
  [9, '快件已到达始发转运中心，完成分拣'],
  [26, '快件已到达目的地转运中心'],
  [33, '快件到达派送网点，请保持电话畅通'],
  [36, '快递员正在为您派件'],
]

/** How the store's own people bring the goods, or somebody within the city. */
const OWN_WAY: typeof WAY = [[0, '商家已安排专人送货，请保持电话畅通']]

type Sent = Pick<PlacedOrder, 'shipped' | 'received' | 'delivery_name' | 'delivery_id'>

/** How far the parcel has come by now. */
export function trackOf({ shipped, received, ...order }: Sent, now: number): ParcelTrack {
  const until = received || now
  const carrier = carriers.indexOf(order.delivery_name)
  const way = carrier < 0 ? OWN_WAY : WAY
  const steps = way.map(([hours, status]) => ({ status, at: shipped + hours * HOUR })).filter(({ at }) => at <= until)
  if (received) steps.push({ status: '您的快件已签收，感谢使用', at: received })
  return {
    order: {
      icon: carrier < 0 ? parcelPicture : carrierPicture(carrier + 1),
      delivery_name: order.delivery_name,
      delivery_id: order.delivery_id,
    },
    express: shipped ? steps.reverse().map(({ status, at }) => ({ status, time: timeText(at) })) : [],
  }
}
