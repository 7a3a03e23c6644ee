import type { OrderCoupon } from '@/api/records/order'

const KINDS: Record<number, string> = { 0: '店铺券', 1: '商品券', 10: '通用券', 11: '品类券', 12: '跨店券' }

/** Those that an order may use. */
export const usableCoupons = (coupons: OrderCoupon[]) => coupons.filter(({ disabled }) => !disabled)

/** What a coupon is good for. */
export const kindName = (type: number | undefined, other: string) => KINDS[type ?? -1] ?? other
