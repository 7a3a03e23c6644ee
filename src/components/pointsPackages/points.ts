import { ref } from 'vue'
import { integralPayList } from '@/api/points'
import type { PointsOffer } from '@/api/records/points'
import { useSubmit } from '@/composables/submit'
import { $showToast } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { topUpFault } from '@/services/amount'
import { purchaseOf } from './purchase'

interface Options {
  /** Which package is chosen at first. */
  chosen?: number
  /** Passed on to the cashier, which then knows where to return to. */
  type?: string
}

/** Points packages, and the way to their cashier. */
export function usePointsPackages({ chosen: first, type = '' }: Options = {}) {
  const offer = ref<PointsOffer>()
  const failed = ref(false)
  const chosen = ref(first)
  const amount = ref('')

  async function load() {
    failed.value = false
    try {
      offer.value = (await integralPayList()).data
    } catch (error) {
      failed.value = !offer.value
      throw error
    }
  }

  /** Without a chosen package it does nothing. */
  const { submit: buy } = useSubmit(async (opened?: () => void) => {
    const { list = [], rate = 0 } = offer.value ?? {}
    const wanted = list[chosen.value ?? -1]
    if (!wanted) return
    const purchase = purchaseOf(wanted, amount.value, rate)
    if (!purchase) return void $showToast(topUpFault(amount.value) || '充值金额不能小于0')
    await open('/pageMine/integral/integralCashier/index', { ...purchase, type })
    opened?.()
  })

  return { offer, failed, chosen, amount, load, buy }
}

export type PointsPackages = ReturnType<typeof usePointsPackages>
