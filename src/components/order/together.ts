import { orderlist } from '@/api/orders'
import type { Order } from '@/api/records/order'
import { fromCents, toCents } from '@/utils/money'
import { isUnpaid } from './stage'

const ALL = '-2'
const UNPAID = '-3'
/** More than anybody orders while a payment is open or under review. */
const MOST = 50

const latestOrders = async (status: string) =>
  (await orderlist({ status, page: 1, limit: MOST, keyword: '' })).data.list

/** The user's orders that wait for their payment. */
export const unpaidOrders = () => latestOrders(UNPAID)

/** 1 once one of the orders that are paid in one go is so, such as paid. */
export const hasOrder = async (group_order_id: string | number, isSo: (order: Order) => boolean) =>
  Number(
    (await latestOrders(ALL)).some((order) => isSo(order) && String(order.group_order_id) === String(group_order_id)),
  )

/** All that was ordered in one go, an order for each store, is paid and cancelled in one go. Empty for one alone. */
export function togetherOf(orders: Order[], group_order_id: string | number) {
  const own = orders.filter((order) => String(order.group_order_id) === String(group_order_id))
  return own.length > 1 ? own : []
}

/** The same for one order, also while its transfer is under review. */
export const togetherWith = async (order: Order) =>
  togetherOf(await latestOrders(isUnpaid(order) ? UNPAID : ALL), order.group_order_id)

export const sumOf = (orders: Pick<Order, 'pay_price'>[]) =>
  fromCents(orders.reduce((sum, { pay_price }) => sum + toCents(pay_price), 0))
