import { grouporderdetail, orderdetail, orderpay, orderPresellpay } from '@/api/mall'
import { unpaidOrders } from '@/components/order/together'
import { useRecord, type RecordState } from '@/composables/record'
import { resolveAddress } from '@/platform/network'
import { Failure, type Reply } from '@/utils/request'
import { balanceDue, groupDue, type OrderDue } from './due'

export const ORDERS = '/pagePro/order/index'
/** The status of a presale whose balance can still be paid. */
const BALANCE_OPEN = 10

async function findGroup(id: string): Promise<Reply<OrderDue>> {
  const [reply, unpaid] = await Promise.all([grouporderdetail(id), unpaidOrders()])
  const orders = unpaid.filter(({ group_order_id }) => String(group_order_id) === id)
  return { ...reply, data: groupDue(reply.data, orders) }
}

async function findBalance(id: string): Promise<Reply<OrderDue>> {
  const reply = await orderdetail(id)
  // Paid meanwhile, or too late.
  if (reply.data.status !== BALANCE_OPEN) throw new Failure({ status: 400, message: '订单尾款已支付或已超时' })
  return { ...reply, data: balanceDue(reply.data) }
}
/** What is owed for what was ordered in one go, or as the balance of a presale, and the request to pay it. */
export function usePayment(id: string, isPresale: boolean) {
  const due: RecordState<OrderDue> = useRecord(() => (isPresale ? findBalance(id) : findGroup(id)))

  async function pay(type: string) {
    const send = isPresale ? orderPresellpay : orderpay
    try {
      return await send(id, { return_url: resolveAddress(ORDERS), type })
    } catch (error) {
      // Without an answer the order may be paid all the same, and after a refusal it is not what it seemed.
      void due.load()
      throw error
    }
  }

  return { due, pay }
}
