import { ref, shallowRef } from 'vue'
import { grouporderdetail, orderdetail, orderpay, orderPresellpay } from '@/api/mall'
import { showLoading } from '@/platform/messages'
import { resolveAddress } from '@/platform/network'
import type { Failure } from '@/utils/request'
import { balanceDue, orderDue, type Due } from './due'

export const ORDERS = '/pagePro/order/index'

/** What is owed for an order, or as the balance of a presale, and the request to pay it. */
export function usePayment(id: string, isPresale: boolean) {
  const due = shallowRef<Due>()
  /** Why nothing can be paid. */
  const failure = ref('')

  async function getdetail() {
    showLoading()
    failure.value = ''
    try {
      due.value = isPresale ? balanceDue((await orderdetail(id)).data) : orderDue((await grouporderdetail(id)).data)
    } catch (error) {
      const { status, message } = error as Failure
      due.value = undefined
      failure.value = status ? message : '当前网络不佳哦~'
    }
  }

  async function pay(type: string) {
    const send = isPresale ? orderPresellpay : orderpay
    try {
      return await send(id, { return_url: resolveAddress(ORDERS), type })
    } catch (error) {
      // Without an answer the order may be paid all the same.
      if (!(error as Failure).status) void getdetail()
      throw error
    }
  }

  return { due, failure, getdetail, pay }
}
