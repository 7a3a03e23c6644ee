import type { OrderPreview } from '@/api/records/order'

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

export interface AmountRow {
  name: string
  amount: string
  /** Taken off. */
  isOff?: boolean
}

const isSome = (amount: string) => Number(amount) > 0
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
