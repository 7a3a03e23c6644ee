import { grouporderdetail, orderdetail } from '@/api/orders'
import type { GroupOrder, Order } from '@/api/records/order'
import type { Due } from '@/components/cashier/due'
import { offer, ONLINE, type PayWay } from '@/components/cashier/ways'
import { balanceWindow } from '@/components/order/rules'
import { isPaid, isSettled, stageOf } from '@/components/order/stage'
import { hasOrder, unpaidOrders } from '@/components/order/together'
import { useRecord } from '@/composables/record'
import { refusal, type Reply } from '@/services/request'

/** What has to be paid, and until when. */
export interface OrderDue extends Due {
  /** What the wallet must hold for it. */
  total: string
  /** In ms of the clock, or as a text for the balance of a presale. */
  deadline: { until: number } | { finalEndTime: string }
  /** All that is paid in one go. */
  orders: Order[]
}

const groupDue = ({ pay_price, total_price, cancel_unix }: GroupOrder, orders: Order[]): OrderDue => ({
  price: pay_price,
  total: total_price,
  deadline: { until: cancel_unix * 1000 },
  orders,
})

function balanceDue(order: Order): OrderDue {
  const price = order.presellOrder?.pay_price ?? ''
  return { price, total: price, deadline: { finalEndTime: balanceWindow(order).finalEndTime }, orders: [order] }
}

async function findGroup(id: string): Promise<Reply<OrderDue>> {
  const [reply, unpaid] = await Promise.all([grouporderdetail(id), unpaidOrders()])
  const orders = unpaid.filter(({ group_order_id }) => String(group_order_id) === id)
  return { ...reply, data: groupDue(reply.data, orders) }
}

async function findBalance(id: string): Promise<Reply<OrderDue>> {
  const reply = await orderdetail(id)
  // Paid meanwhile, or too late.
  if (stageOf(reply.data) !== 'balance') throw refusal('尾款已付清，或已过支付时间')
  return { ...reply, data: balanceDue(reply.data) }
}

/** What is owed for what was ordered in one go, or as the balance of a presale. */
export const useOrderDue = (id: string, isBalance: boolean) =>
  useRecord(() => (isBalance ? findBalance(id) : findGroup(id)))

/** Rises once it is paid. */
export const paidSoFar = async (id: string, isBalance: boolean) =>
  isBalance ? Number(isSettled((await orderdetail(id)).data)) : hasOrder(id, isPaid)

/** What the wallet lacks; nothing when it holds enough. */
export function shortfall(total: string, money: string | number) {
  const missing = Number(total) - Number(money)
  return missing > 0 ? missing.toFixed(2) : undefined
}

const online = ONLINE.map(({ type }) => offer(type, { note: '（免手续费）' }))

/** The balance of a presale can't be transferred, and a wallet that holds too little can't be chosen. */
export const payWays = (isPresale: boolean, isShort: boolean): PayWay[] => [
  ...(isPresale ? [] : [offer('duigong')]),
  ...online,
  offer('balance', { disabled: isShort }),
]
