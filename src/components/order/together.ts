import { orderlist } from '@/api/orders'
import type { Order } from '@/api/records/order'
import { accAdd } from '@/utils/money'

const ALL = '-2'
const UNPAID = '-3'
/** More than anybody orders while a payment is open or under review. */
const MOST = 50

const latestOrders = async (status: string) =>
  (await orderlist({ status, page: 1, limit: MOST, keyword: '' })).data?.list ?? []

/** The user's orders that wait for their payment. */
export const unpaidOrders = () => latestOrders(UNPAID)

/** All that was ordered in one go, an order for each store, is paid and cancelled in one go. Empty for one alone. */
export function togetherOf(orders: Order[], group_order_id: string | number) {
  const own = orders.filter((order) => String(order.group_order_id) === String(group_order_id))
  return own.length > 1 ? own : []
}

/** The same for one order, also while its transfer is under review. */
export const togetherWith = async ({ paid, group_order_id }: Order) =>
  togetherOf(await latestOrders(paid === 0 ? UNPAID : ALL), group_order_id)

export const sumOf = (orders: Pick<Order, 'pay_price'>[]) =>
  orders.reduce((sum, { pay_price }) => accAdd(sum, Number(pay_price)), 0).toFixed(2)
