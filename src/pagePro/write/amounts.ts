import type { OrderPreview, PreviewStore } from '@/api/records/order'
import { PRESALE } from '@/components/variants/goods'
import { fromCents, toCents } from '@/utils/money'

/** The amounts of a preview by which its price comes about. */
type Amounts = Pick<
  OrderPreview,
  | 'jiesuan'
  | 'total_shichang_price'
  | 'total_youhui_price'
  | 'order_total_postage'
  | 'order_coupon_price'
  | 'total_platform_coupon_price'
  | 'order_total_integral_price'
>

interface AmountRow {
  name: string
  amount: string
  /** Taken off. */
  isOff?: boolean
}

const isSome = (amount: string) => Number(amount) > 0
/** What the server says of the whole order, unless the store's own goods tell. */
export type Delivery = Pick<OrderPreview, 'delivery_type' | 'send_time'>
export function deliveryOf({ list }: Pick<PreviewStore, 'list'>, { delivery_type, send_time }: Delivery): Delivery {
  const own = list[0]?.product.send_info
  return { delivery_type: own?.send_way || delivery_type, send_time: own?.send_time || send_time }
}

/** What presale goods leave to be paid later: all that the other amounts come to, less what is due now. */
export function laterDue({ jiesuan, ...order }: Amounts & Pick<OrderPreview, 'order' | 'order_price'>) {
  if (!order.order.some(({ list }) => list.some(({ product_type }) => product_type === PRESALE))) return undefined
  const savings = [
    jiesuan.vip_price_discount,
    jiesuan.xianshi_discount,
    order.order_coupon_price,
    order.total_platform_coupon_price,
    order.order_total_integral_price,
  ]
  const whole = savings.reduce(
    (rest, saving) => rest - toCents(saving),
    toCents(jiesuan.total_price) + toCents(order.order_total_postage),
  )
  const later = whole - toCents(order.order_price)
  return later > 0 ? fromCents(later) : undefined
}

const off = (name: string, amount: string): AmountRow => ({ name, amount, isOff: true })

/** What the page itself lists, up to the platform's coupon. */
export function settlementRows({ jiesuan, ...order }: Amounts) {
  const { total_shichang_price: market } = order
  const rows: AmountRow[] = [
    { name: '商品金额', amount: isSome(market) ? market : jiesuan.total_price },
    off('商品优惠', order.total_youhui_price),
    { name: '运费', amount: order.order_total_postage },
    off('VIP优惠', jiesuan.vip_price_discount),
    off('商户优惠信息', order.order_coupon_price),
    off('限时折扣优惠', jiesuan.xianshi_discount),
  ]
  return rows.filter(({ amount, isOff }) => !isOff || isSome(amount))
}

/** What the details take off the goods and their freight. */
export const savingRows = ({ jiesuan, ...order }: Amounts) =>
  [
    off('VIP优惠', jiesuan.vip_price_discount),
    off('品类券（平台）', order.total_platform_coupon_price),
    off('商户优惠券', order.order_coupon_price),
    off('限时折扣优惠', isSome(jiesuan.xianshi_discount) ? jiesuan.xianshi_discount : ''),
    off('积分抵扣', order.order_total_integral_price),
  ].filter(({ amount }) => amount)
